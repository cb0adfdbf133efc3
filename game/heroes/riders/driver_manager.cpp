#include "game/heroes/riders/driver_manager.h"

#include "game/core/tables/file_util.h"

namespace game {

DESCRIBE(DriverConfigInfo, void,
         FIELDS(driverId, driverSkillType, skillCDTime, skillDuration, driverName, driverDescrption,
                isCanUseSkill))
DESCRIBE(DriverManager, Component, FIELDS(driverConfigList) METHODS(init))

void DriverManager::onWake() {
    if (instance) return engine::destroy(&object());
    instance = this;
    object().surviveSceneChange();
    init();
}

void DriverManager::init() {
    FileUtil::loadConfig("DriverConfig", driverConfigList);
}

}
