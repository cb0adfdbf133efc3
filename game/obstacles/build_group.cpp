/*
 * Registers the fields and methods of BuildGroup by name, and answers whether the group is
 * restricted to static loading.
 */
#include "game/obstacles/build_group.h"

#include "game/obstacles/build_info.h"
#include "game/obstacles/types.h"
#include "game/track/data/building_records.h"
#include "game/track/data/types.h"

namespace game {

DESCRIBE(BuildGroup, Component,
         FIELDS(buildList, builds, boxCollider, buildPathSelect, buildHoleControl, curBuildSyle,
                buildLoadType, combines)
             METHODS(Init, IsBuildLoadStatic, ShowBuild, ShowBuildInRunning, HideBuildInRunning, DestroyBuild,
                     TransBuildGroup, SerializeBuilds, DeserializeBulids, CheckBuilds, CheckBuildGroup,
                     CreateDeadZone, CreateCollision, CreateRoadChangeTrigger, CreateRoadSplineTrigger,
                     CreateFishPushTirgger))

bool BuildGroup::IsBuildLoadStatic() const {
    // An exact comparison with one value: any other BuildLoadType, including one added later,
    // gives false.
    return buildLoadType == BuildLoadType::仅允许静态加载;
}

}
