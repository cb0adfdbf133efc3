/*
 * Keeps one static map of skill records for the whole program, filled by Initialize and again when
 * the table named CFG_NAME is updated.
 */
#pragma once

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>

namespace game {

class SkillV2;

// All skills by id. Everyone shares the records.
class SkillConfigManager {
    DESCRIBED(SkillConfigManager)
public:
    static constexpr char CFG_NAME[] = "skillConfig";

    static inline engine::OrderedMap<int32_t, std::shared_ptr<SkillV2>> skills;

    static void Initialize() { LoadCfg(); }
    // Null for an id that isn't in the map.
    static std::shared_ptr<SkillV2> getSkill(int32_t skillId);
    static void LoadCfg();
    static void OnCfgUpdateResult(const std::string& cfgName);
};

}
