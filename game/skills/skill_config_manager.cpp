/*
 * Fills the shared skill map from the config table and looks records up by id; an update of that
 * table runs the same load again.
 */
#include "game/skills/skill_config_manager.h"

#include "game/core/tables/file_util.h"
#include "game/skills/skill_v2.h"

#include "engine/base/record_results.h"

namespace game {

DESCRIBE(SkillConfigManager, void, METHODS(Initialize, LoadCfg, OnCfgUpdateResult) RECORDS(getSkill))

std::shared_ptr<SkillV2> SkillConfigManager::getSkill(int32_t skillId) {
    const auto* skill = skills.find(skillId);
    return skill ? *skill : nullptr;
}

void SkillConfigManager::LoadCfg() {
    std::vector<std::shared_ptr<SkillV2>> table;
    FileUtil::loadConfig(CFG_NAME, table, &SkillConfigManager::OnCfgUpdateResult);
    // An empty result leaves the skills of the last load in place.
    if (table.empty()) return;
    skills.clear();
    for (const auto& skill : table) {
        // The first row of an id wins; a later one is logged and skipped before its Init.
        if (skills.contains(skill->skillID)) {
            engine::logError(engine::str("The table skillConfig has two rows for ", skill->skillID));
            continue;
        }
        skill->Init();
        skills[skill->skillID] = skill;
    }
}

void SkillConfigManager::OnCfgUpdateResult(const std::string& cfgName) {
    if (cfgName == CFG_NAME) LoadCfg();
}

}
