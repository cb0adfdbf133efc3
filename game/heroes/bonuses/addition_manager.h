#pragma once

#include "game/heroes/bonuses/addition_count.h"

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace game {

class AdditionItem;
class SkillV2;

// The bonus rows, and what the player's hero, weapon, pet, wing and VIP level add at this moment.
class AdditionManager {
    DESCRIBED(AdditionManager)
public:
    using Items = std::vector<std::shared_ptr<AdditionItem>>;
    static constexpr char c_name[] = "additionCfg";

    static AdditionManager& instance();

    void init();
    // An unknown id gives a row without bonuses, never none.
    std::shared_ptr<AdditionItem> GetAddition(int32_t additionId) const;
    static AdditionCount CalcAdditions(const Items& items);
    // Of the rows that Reset and AddAdition name.
    AdditionCount CalcAdditions() const;
    void Reset(std::vector<int32_t> ids = {}) { additions = std::move(ids); }
    void AddAdition(int32_t id) { additions.push_back(id); }
    static std::shared_ptr<AdditionCount> CalcCountShipByLevel(int32_t) { return {}; }

    // The hero and the wing always count. Ships and backpacks bring nothing.
    AdditionCount CalcCount(bool pet, bool ship, bool vip, bool equipment, bool backpack) const;

    // Values of the run with the bonuses of now.
    float CalcScoreResult(float score) const;
    float CalcCoinResult(float value) const;
    float CalcRewardResult(float reward) const;
    float CalcRewardNumicResult() const;
    float CalcRewardRateResulet() const;
    float CalcLettryFreeResult() const;
    float CalcPropTimeResult(float value) const;
    float CalcPropCDTimeResult(float value) const;
    float CalcDropAddResult(float value) const;
    int32_t CalcDropResult(int32_t value) const;
    float CalcDropPrababityResult(float value) const; // in percent
    int32_t CalcLuckyResult() const;
    float CalcHitPropbality() const;
    float CalcCritAddResult() const;
    int32_t CalcAttack() const;
    int32_t CalcAttackDistance() const;
    int32_t CalcAttackSpeed() const;
    int32_t CalcResurrection() const;
    float CalcPrivilegeResult() const;
    bool CalcAutoShoot() const;
    int32_t CalcFighting() const;
    float GetBossHurtAddionResult(float value) const;
    AdditionCount CalcAdditionCount() const;
    // What a skill that is fired now gets, by the level of whoever has it.
    float CalcSkillCDTime(const SkillV2& skill) const;
    float CalcSkillDuration(const SkillV2& skill) const;
    // A copy of the skill with the bonuses in its cached values; none for -1 and unknown ids.
    std::shared_ptr<SkillV2> CalcSKillAddition(int32_t skillId, int32_t level) const;

private:
    AdditionManager();
    void LoadConfig();
    void OnCfgUpdateResult(const std::string& name);

    engine::OrderedMap<int32_t, std::shared_ptr<AdditionItem>> rows;
    std::shared_ptr<AdditionItem> none;
    std::vector<int32_t> additions;
};

}
