/*
 * Describes the extra sidewall generators for storage and registers them by number: 0 makes the
 * base, whose mesh hooks add nothing, and 1 the big cave with its four dimensions.
 */
#include "game/track/data/extra_sidewall_mesh_generator.h"

#include "game/track/data/data_serializer.h"

namespace game {

DESCRIBE(ExtraSidewallMeshGenerator, IDataSerializable)
DESCRIBE(ExtraSidewallMeshGeneratorBigCave, ExtraSidewallMeshGenerator,
         FIELDS(width, heightAboveFloor, heightAboveFloorMiddle, heightBelowFloor))

static const IDataSerializableFactory factory{
    "ExtraSidewallMeshGeneratorFactory",
    {
        {0, "无", &engine::Describe::of<ExtraSidewallMeshGenerator>},
        {1, "大洞穴", &engine::Describe::of<ExtraSidewallMeshGeneratorBigCave>},
    }};

}
