#include "game/heroes/wings/wing_manager.h"

#include "game/core/helper/game_helper_files.h"
#include "game/core/values/player_utils.h"
#include "game/heroes/wings/wing_config.h"

namespace game {

DESCRIBE(WingManager, IManager, METHODS(initData, OnCfgUpdateResult, test_wingConfig))

namespace {

constexpr char currentKey[] = "wingManager_current";

}

WingManager& WingManager::instance() {
    static WingManager manager;
    return manager;
}

void WingManager::initData() {
    wings.clear();
    std::vector<std::shared_ptr<WingConfig>> table;
    FileUtil::loadConfig(c_name, table, {this, &WingManager::OnCfgUpdateResult});
    for (const auto& wing : table)
        if (wings.contains(wing->itemID))
            engine::logError(engine::str("The table wingAttr has two rows for ", wing->itemID));
        else
            wings[wing->itemID] = wing;
}

void WingManager::OnCfgUpdateResult(const std::string&) {
    initData();
}

void WingManager::test_wingConfig() {
    GameHelper::writeFile(WingConfig(), c_name, 3);
}

const IManager::Records& WingManager::IData() {
    if (records.size() != wings.size()) {
        records.clear();
        for (const auto& [id, wing] : wings) records.push_back(wing);
    }
    return records;
}

int32_t WingManager::ICurrentID() {
    return PlayerUtils::GetInt(currentKey, 1500);
}
void WingManager::setICurrentID(int32_t id) {
    PlayerUtils::Save(currentKey, id);
}

}
