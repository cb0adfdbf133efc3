/*
 * Describes the road shoulder generators for storage and registers them by number: 0 makes the
 * base, which adds no mesh, and 1 the default with its three switches.
 */
#include "game/track/data/road_shoulder_mesh_generator.h"

#include "game/track/data/data_serializer.h"

namespace game {

DESCRIBE(RoadShoulderMeshGenerator, IDataSerializable)
DESCRIBE(RoadShoulderMeshGeneratorDefult, RoadShoulderMeshGenerator,
         FIELDS(showLeftShoulder, showRightShoulder, needMeshCollider))

static const IDataSerializableFactory factory{
    "RoadShoulderMeshGeneratorFactory",
    {
        {0, "无", &engine::Describe::of<RoadShoulderMeshGenerator>},
        {1, "默认", &engine::Describe::of<RoadShoulderMeshGeneratorDefult>},
    }};

}
