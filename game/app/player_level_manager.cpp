/*
 * Keeps the player's level and the experience gathered since the last level, stores both through
 * PlayerUtils after each change, and measures them against a curve of costs per level. The single
 * instance reads the stored progress, installs the built-in curve and then loads the table, which
 * is loaded again when OnCfgUpgradeResult gets that table's name. ExpUp turns experience into a
 * level and tells listeners through GameEventDispatcher.
 */
#include "game/app/player_level_manager.h"

#include "game/core/tables/file_util.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(PlayerLevelExpsCfg, void, FIELDS(maxLevel, exps))

namespace {

// Stored progress is found by these exact spellings; a changed letter would start players again
// from 0.
constexpr char levelKey[] = "player_level____", experienceKey[] = "player_experence____";

}

PlayerLevelManager& PlayerLevelManager::Instance() {
    static PlayerLevelManager instance;
    return instance;
}

PlayerLevelManager::PlayerLevelManager() {
    mAttribute.level = PlayerUtils::GetInt(levelKey, 0);
    mAttribute.experience = PlayerUtils::GetInt(experienceKey, 0);
    Save();
    // The default table comes first so that levelExps already holds costs when getLevelExp calls
    // back(), even if the loaded table has no numbers.
    setCurve({});
    LoadCfg();
}

void PlayerLevelManager::Save() const {
    PlayerUtils::Save(levelKey, mAttribute.level);
    PlayerUtils::Save(experienceKey, mAttribute.experience);
}

void PlayerLevelManager::setLevel(int32_t level) {
    mAttribute.level = level;
    Save();
}

void PlayerLevelManager::setExp(int32_t experience) {
    mAttribute.experience = experience;
    Save();
}

void PlayerLevelManager::LoadCfg() {
    PlayerLevelExpsCfg table;
    FileUtil::loadConfig(PlayerLevelExperience, table, {this, &PlayerLevelManager::OnCfgUpgradeResult});
    setCurve(table);
}

void PlayerLevelManager::setCurve(const PlayerLevelExpsCfg& table) {
    std::vector<int32_t> exps;
    // A part that is no number drops out and later costs move down: "60_x_200" gives 60 for level
    // 0 and 200 for level 1.
    for (const std::string& part : engine::split(table.exps, "_"))
        if (const auto exp = engine::parseInt(part)) exps.push_back(*exp);
    if (exps.empty()) return;
    mAttribute.maxLevel = table.maxLevel;
    mAttribute.levelExps = std::move(exps);
}

void PlayerLevelManager::OnCfgUpgradeResult(const std::string& cfgName) {
    if (cfgName == PlayerLevelExperience) LoadCfg();
}

int32_t PlayerLevelManager::getLevelExp(int32_t level) const {
    const std::vector<int32_t>& exps = mAttribute.levelExps;
    // With costs 60, 100 and 200, level 1 needs 100, and level 3 or higher keeps needing the last
    // cost, 200.
    return level < static_cast<int32_t>(exps.size()) ? exps[static_cast<size_t>(level)] : exps.back();
}

float PlayerLevelManager::ExpProgress() const {
    return static_cast<float>(mAttribute.experience) / static_cast<float>(getLevelExp(mAttribute.level));
}

void PlayerLevelManager::ExpUp(int32_t value, const CallBack_Void_B& onLevelUp) {
    mAttribute.experience += value;
    // The surplus carries over: at level 0 with 50 of 60, adding 30 gives level 1 with 20.
    if (const int32_t need = getLevelExp(mAttribute.level); mAttribute.experience >= need) {
        ++mAttribute.level;
        mAttribute.experience -= need;
        Save();
        mEvent.curLevel = mAttribute.level;
        GameEventDispatcher::dispatcherEvent({}, &mEvent);
    }
    Save();
    onLevelUp(false);
}

}
