/*
 * Keeps the table of rides in one manager that outlives scene changes, and hands out rows by id.
 * RideOf finds nothing until onWake has set the instance and loaded the table.
 */
#include "game/heroes/riders/driver_manager.h"

#include "game/core/tables/file_util.h"

namespace game {

DESCRIBE(DriverConfigInfo, void,
         FIELDS(driverId, driverSkillType, skillCDTime, skillDuration, driverName, driverDescrption,
                isCanUseSkill))
DESCRIBE(DriverManager, Component, FIELDS(driverConfigList) METHODS(init))

void DriverManager::onWake() {
    // A later manager destroys its own object here, before it could replace the instance or load
    // the table.
    if (instance) return engine::destroy(&object());
    instance = this;
    object().surviveSceneChange();
    init();
}

void DriverManager::init() {
    FileUtil::loadConfig("DriverConfig", driverConfigList);
}

std::shared_ptr<DriverConfigInfo> DriverManager::RideOf(int32_t driverId) {
    if (!instance) return nullptr;
    // The first row with the id wins.
    for (const DriverConfigInfo& ride : instance->driverConfigList)
        if (ride.driverId == driverId) return std::make_shared<DriverConfigInfo>(ride);
    return nullptr;
}

}
