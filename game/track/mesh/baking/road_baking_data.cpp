/*
 * Describes the three kinds of baking records, each with its factory, so that code working through
 * descriptions can reach the fields named here.
 */
#include "game/track/mesh/baking/road_baking_data.h"

#include "game/track/data/data_serializer.h"

namespace game {

DESCRIBE_RECORD(LightmapBakingData, IDataSerializable, LightmapBakingFactory,
                FIELDS(lightmapIndex, lightmapTilingOffset))
DESCRIBE_RECORD(LightmapBakingArrayData, IDataSerializable, LightmapBakingArrayFactory,
                FIELDS(lightmapBakingData))
DESCRIBE_RECORD(RoadBakingData, IDataSerializable, RoadBakingFactory,
                FIELDS(buildId, roadBakingData, buildBakingData))

}
