/*
 * Registers the sidewall kinds and their stored fields, and gives the factory a number and an
 * editor label for each.
 */
#include "game/track/data/sidewall_mesh_generator.h"

#include "game/track/data/data_serializer.h"

namespace game {

// Fields missing from these lists are not stored. The hill's two are stored under keys spelled
// differently from the members, so renaming a member must leave its key alone.
DESCRIBE(SidewallMeshGenerator, IDataSerializable)
DESCRIBE(SidewallMeshGeneratorCave, SidewallMeshGenerator, FIELDS(roofWidthPercent, roofHeight, isTopCenter))
DESCRIBE(SidewallMeshGeneratorWall, SidewallMeshGenerator, FIELDS(sideWallHeight))
DESCRIBE(SidewallMeshGeneratorEmpty, SidewallMeshGenerator)
DESCRIBE(SidewallMeshGeneratorHill, SidewallMeshGenerator,
         FIELD_AS("sideWallLength", sidewallLength) FIELD_AS("sideWallAngle", sidewallAngle))

static const IDataSerializableFactory factory{
    "SidewallMeshGeneratorFactory",
    {
        {0, "无", &engine::Describe::of<SidewallMeshGenerator>},
        {2, "洞穴", &engine::Describe::of<SidewallMeshGeneratorCave>},
        {1, "墙壁", &engine::Describe::of<SidewallMeshGeneratorWall>},
        {3, "空", &engine::Describe::of<SidewallMeshGeneratorEmpty>},
        {4, "山坡", &engine::Describe::of<SidewallMeshGeneratorHill>},
    }};

}
