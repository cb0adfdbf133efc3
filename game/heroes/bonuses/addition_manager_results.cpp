/*
 * Adds up the bonus rows in force at this moment and applies the sum to values of the run.
 * CalcCount picks the rows by the current hero, VIP level, weapon, pet and wing, and CalcAdditions
 * makes one AdditionCount of them. The other methods get a new sum on each call, so a change of
 * hero or weapon counts from the next call on and no cache has to be cleared. The ids kept by
 * Reset and AddAdition play no part here.
 */
#include "game/heroes/bonuses/addition_manager.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/wings/wing_config.h"
#include "game/hud/buttons/game_run_equipment_ui.h"
#include "game/pets/records/pet_manager.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_v2.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/math.h"

#include <algorithm>

namespace game {

namespace {

// The row of the level that it has now.
template <class Record> int32_t rowOf(const Record& record) {
    return record.getPropertyDataByLevel(GameHelper::getLevel(record));
}

// A weapon on trial in this run counts as if it had reached that stage.
int32_t rowOfWeapon(const EquipmentConfig& weapon) {
    // Stages 1 and 2 can be a trial, and only while the panel "GAME" is in the state asked for
    // here. Other stages fall through to the weapon's own level.
    const int32_t stage = GameRunEquipmentUI::s_isShowStrenthID;
    const bool isTrial = (stage == 1 || stage == 2) && GameHelper::isPoorState(UIManager::instance, "GAME");
    // The trial must never lower a weapon, so it counts only while the weapon has been reborn less
    // often than the stage needs. With a maximum level of 10, stage 2 and no rebirth, 0 < 1 holds
    // and the row is that of level 10 * 1 + 1 = 11. After one rebirth the weapon's own level
    // counts again.
    if (isTrial && GameHelper::getRebornCount(weapon) < stage - 1)
        return weapon.getPropertyDataByLevel(weapon.getMaxLevel() * (stage - 1) + 1);
    return rowOf(weapon);
}

// Pet, VIP and weapon are switched on. The two flags left false, ship and backpack, are ignored by
// CalcCount anyway.
AdditionCount countAll() {
    return AdditionManager::instance().CalcCount(true, false, true, true, false);
}

// Attack, distance, speed, drops and resurrections go through this one conversion, so they turn
// fractions into whole numbers alike.
int32_t whole(float value) {
    return engine::toInt(value);
}

}

// Each source is optional: one that is switched off, not chosen or not found adds no row, and the
// sum is made of the rest. GetAddition gives a row even for an unknown id, so the list holds no
// null entries.
AdditionCount AdditionManager::CalcCount(bool pet, bool, bool vip, bool equipment, bool) const {
    Items items;
    const auto add = [&](int32_t id) { items.push_back(GetAddition(id)); };

    const auto hero = RoleManager::instance().getRoleAttr(GameDataManager::getCurrentRoleId());
    if (hero) add(rowOf(*hero));
    if (vip && VIPManager::isVip())
        if (const auto level = VIPManager::getMessage(-1)) add(level->additionId);
    // The id -1 means that no weapon is chosen. The flag and the id are both checked before the
    // record is looked up.
    if (const int32_t id = GameDataManager::getVali(G_DataType::Weapon_Id); equipment && id != -1)
        if (const auto weapon = EquipmentManage::instance().getEquipmentByItemID(id))
            add(rowOfWeapon(*weapon));
    if (const int32_t id = GameDataManager::getCurrentPetId(); pet && id != -1)
        if (const auto record = PetManager::instance().getPetAttributeByItemID(id)) add(rowOf(*record));
    // The wing belongs to the hero's record, so without a hero there is no wing either, whatever
    // s_isShowWing says.
    if (DataController::s_isShowWing && hero)
        if (const auto wing = hero->wingConfig()) add(rowOf(*wing));
    return CalcAdditions(items);
}

// Rates are fractions, and the fixed part is added after the rate, so the rate does not enlarge
// it. A score of 200 with a rate of 0.5 and a fixed 30 gives 30 + 1.5 * 200 = 330.
float AdditionManager::CalcScoreResult(float score) const {
    const AdditionCount sum = countAll();
    return sum.scoreAddNumicValue + (1 + sum.scoreAddRateValue) * score;
}

float AdditionManager::CalcCoinResult(float value) const {
    const AdditionCount sum = countAll();
    return sum.coinAddNumicValue + (1 + sum.coinAddRateValue) * value;
}

float AdditionManager::CalcRewardResult(float reward) const {
    const AdditionCount sum = countAll();
    const float result = sum.rewardNumicValue + (1 + sum.rewardRateValue) * reward;
    TobrinLog::Log(engine::str("奖品加成: ", reward, "------", result));
    return result;
}

// The fixed part alone. Together with CalcRewardRateResulet it gives the two numbers that
// CalcRewardResult combines.
float AdditionManager::CalcRewardNumicResult() const {
    return countAll().rewardNumicValue;
}

float AdditionManager::CalcRewardRateResulet() const {
    return countAll().rewardRateValue;
}

float AdditionManager::CalcLettryFreeResult() const {
    return countAll().letteryNumicValue;
}

// Unlike score and coins, the fixed part is added first and is then enlarged by the rate: 10 with
// a fixed 2 and a rate of 0.5 gives (10 + 2) * 1.5 = 18, not 17.
float AdditionManager::CalcPropTimeResult(float value) const {
    const AdditionCount sum = countAll();
    const float result = (value + sum.propTimeNumicValue) * (1 + sum.propTimeRateValue);
    TobrinLog::Log(engine::str("道具持续时间由 ", value, " 加成到 ", result));
    return result;
}

// Bonuses shorten this time: the rate is taken off first, then the fixed part. 10 with a rate of
// 0.2 and a fixed 1 gives 0.8 * 10 - 1 = 7.
float AdditionManager::CalcPropCDTimeResult(float value) const {
    const AdditionCount sum = countAll();
    const float result = (1 - sum.cdTimeRateValue) * value - sum.cdTimeNumicValue;
    TobrinLog::Log(engine::str("道具CD时间由 ", value, " 加成到 ", result));
    // Large bonuses could push the time below zero, so it stops at 0. The log line above shows the
    // value before this limit.
    return std::max(0.f, result);
}

float AdditionManager::CalcDropAddResult(float value) const {
    const AdditionCount sum = countAll();
    const float result = sum.dropAddNumicValue + (1 + sum.dropAddRateValue) * value;
    TobrinLog::Log(engine::str("关卡掉落物品由 ", value, " 加成到 ", result));
    return result;
}

// Same formula as CalcDropAddResult, but for whole counts. The conversion comes last, so fractions
// of the rate and the fixed part still add up: 3 with a rate of 0.5 and a fixed 1 is 5.5 before
// whole.
int32_t AdditionManager::CalcDropResult(int32_t value) const {
    const AdditionCount sum = countAll();
    const int32_t result =
        whole(sum.dropAddNumicValue + (1 + sum.dropAddRateValue) * static_cast<float>(value));
    TobrinLog::Log(engine::str("掉落加成: ", value, "-------", result));
    return result;
}

float AdditionManager::CalcDropPrababityResult(float value) const {
    // The rate is a fraction while the value is in percent, hence the factor of 100. It adds
    // points and does not scale the value: 20 with a rate of 0.05 becomes 25.
    const float result = value + countAll().dropProbalityAddRateValue * 100;
    TobrinLog::Log(engine::str("关卡掉落概率加成:", value, " ---- ", result));
    return result;
}

int32_t AdditionManager::CalcLuckyResult() const {
    const int32_t luck = countAll().luckyAdd;
    TobrinLog::Log(engine::str("幸运值加成: ", luck));
    return luck;
}

float AdditionManager::CalcHitPropbality() const {
    const float result = countAll().hitAddRateValue;
    TobrinLog::Log(engine::str("命中基础概率: ", result));
    return result;
}

float AdditionManager::CalcCritAddResult() const {
    const float result = countAll().critAddRateValue;
    TobrinLog::Log(engine::str("暴击加成: ", result));
    return result;
}

// There is no value passed in: the base is the fixed part of the rows themselves. A fixed 100 with
// a rate of 0.2 gives 120, and without a fixed part the rate alone yields nothing. Distance and
// speed work the same way.
int32_t AdditionManager::CalcAttack() const {
    const AdditionCount sum = countAll();
    const int32_t result = whole(sum.attackNumicValue * (1 + sum.attackRateValue));
    TobrinLog::Log(engine::str("攻击加成: ", result));
    return result;
}

int32_t AdditionManager::CalcAttackDistance() const {
    const AdditionCount sum = countAll();
    const int32_t result = whole(sum.attackDistanceNumicValue * (1 + sum.attackDistanceRateValue));
    TobrinLog::Log(engine::str("攻击距离加成: ", result));
    return result;
}

int32_t AdditionManager::CalcAttackSpeed() const {
    const AdditionCount sum = countAll();
    const int32_t result = whole(sum.attackSpeedNumciValue * (1 + sum.attackSpeedRateValue));
    TobrinLog::Log(engine::str("攻击速度加成: ", result));
    return result;
}

int32_t AdditionManager::CalcResurrection() const {
    // The third flag is false, so the VIP row does not count for resurrections, unlike in
    // countAll.
    return whole(CalcCount(true, false, false, true, false).resurrectionNumicValue);
}

float AdditionManager::CalcPrivilegeResult() const {
    return countAll().privilegeNumicValue;
}

bool AdditionManager::CalcAutoShoot() const {
    const bool result = countAll().autoShoot;
    TobrinLog::Log(engine::str("自动射击: ", result));
    return result;
}

int32_t AdditionManager::CalcFighting() const {
    return countAll().fighting;
}

float AdditionManager::GetBossHurtAddionResult(float value) const {
    const AdditionCount sum = countAll();
    return sum.bossHurtNumicValue + (1 + sum.bossHurtRateValue) * value;
}

AdditionCount AdditionManager::CalcAdditionCount() const {
    // With all flags false only the hero and the wing are left, so these bullet values take
    // nothing from weapon, pet or VIP.
    const AdditionCount sum = CalcCount(false, false, false, false, false);
    TobrinLog::Log(engine::str("CalcAdditionCount--  fishCostCoinValue :", sum.fishCostCoinValue,
                               " bulletSpeeds :", sum.bulletSpeeds, " bulletNumbers :", sum.bulletNumbers,
                               " bulletAngles :", sum.bulletAngles, " bulletType :", sum.bulletType,
                               " bulletEffect :", sum.bulletEffect, " bulletInterval :", sum.bulletInterval,
                               " bulletCrazy :", sum.bulletCrazy));
    return sum;
}

// The skill does the arithmetic itself and gets only the sum from here, as with the duration
// below.
float AdditionManager::CalcSkillCDTime(const SkillV2& skill) const {
    return skill.cdTimeWith(countAll());
}
float AdditionManager::CalcSkillDuration(const SkillV2& skill) const {
    return skill.durationWith(countAll());
}

std::shared_ptr<SkillV2> AdditionManager::CalcSKillAddition(int32_t skillId, int32_t level) const {
    // The id -1 means no skill and is not looked up at all.
    const auto shared = skillId == -1 ? nullptr : SkillConfigManager::getSkill(skillId);
    if (!shared) return nullptr;
    SkillV2 skill = *shared; // a button may hold the record at its own level
    skill.initByLevel(level);
    // The bonuses go into a second copy, after the level is set. The first keeps its values
    // without bonuses, so the log can show both.
    const std::shared_ptr<SkillV2> result = skill.Clone();
    result->add_count(countAll());
    TobrinLog::Log(engine::str("技能__", skillId, "__CD时间由 ", skill.cachedCdTime(), " 加成到 ",
                               result->cachedCdTime(), "  技能__", skillId, "__持续时间由 ",
                               skill.cachedDuration(), " 加成到 ", result->cachedDuration()));
    return result;
}

}
