/*
 * Holds the lucky wheel's prizes in one shared list. initData empties it before loading and is
 * also what the loader's callback runs, so a reload replaces the rows instead of adding to them.
 */
#include "game/minigames/wheels/luck_wheel_manager.h"

#include "game/core/tables/file_util.h"

namespace game {

DESCRIBE(LuckWheelConfig, void, FIELDS(itemID, itemNum, itemWeight))
DESCRIBE(LuckWheelManager, void, FIELDS(luckWheelCfgList) METHODS(Instance, initData))

LuckWheelManager& LuckWheelManager::Instance() {
    static LuckWheelManager manager;
    return manager;
}

void LuckWheelManager::initData() {
    luckWheelCfgList.clear();
    FileUtil::loadConfig(c_fileName, luckWheelCfgList, [](const std::string&) { Instance().initData(); });
}

}
