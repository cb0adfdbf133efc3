/*
 * Keeps the bonus rows of the table by id and adds them up into an AdditionCount. The constructor
 * loads the table, and an update of that table loads it again through OnCfgUpdateResult. Each row
 * goes through Init before it is stored, as the sums use only the parsed types and values. An
 * unknown id yields a shared neutral row, so callers get a row in any case.
 */
#include "game/heroes/bonuses/addition_manager.h"

#include "game/core/tables/file_util.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/skills/skill_v2.h"

#include "engine/base/record_results.h"

namespace game {

DESCRIBE(AdditionCount, void,
         FIELDS(propTimeRateValue, propTimeNumicValue, cdTimeRateValue, cdTimeNumicValue, scoreAddRateValue,
                scoreAddNumicValue, coinAddRateValue, coinAddNumicValue, skillDurationTimeRateValue,
                skillDurationTimeNumicValue, skillCDTimeRateValue, skillCDTimeNumicValue, dropAddRateValue,
                dropAddNumicValue, bossHurtRateValue, bossHurtNumicValue, rewardRateValue, rewardNumicValue,
                letteryRateValue, letteryNumicValue, privilegeRateValue, privilegeNumicValue,
                resurrectionRateValue, resurrectionNumicValue, hitAddRateValue, hitAddNumicValue,
                dropProbalityAddRateValue, dropPrabalityAddNumicValue, critAddRateValue, attackRateValue,
                attackNumicValue, attackDistanceRateValue, attackDistanceNumicValue, attackSpeedRateValue,
                attackSpeedNumciValue, listSkillSpecial, fishCostCoinValue, bulletSpeeds, bulletNumbers,
                bulletAngles, bulletType, bulletEffect, bulletInterval, bulletCrazy, autoShoot, luckyAdd,
                fighting))
DESCRIBE(AdditionManager, void,
         METHODS(Reset, AddAdition, CalcScoreResult, CalcCoinResult, CalcRewardResult, CalcPropTimeResult,
                 CalcPropCDTimeResult, CalcDropResult, CalcDropPrababityResult, CalcLuckyResult,
                 CalcCritAddResult, CalcAttack, CalcResurrection, CalcPrivilegeResult, CalcAutoShoot,
                 CalcFighting, init, CalcRewardNumicResult, CalcRewardRateResulet, CalcLettryFreeResult,
                 CalcDropAddResult, CalcHitPropbality, CalcAttackDistance, CalcAttackSpeed,
                 GetBossHurtAddionResult)
             RECORDS(GetAddition, CalcCount, CalcAdditionCount, CalcSKillAddition)
                 RECORD_OVERLOAD(CalcAdditions, AdditionCount() const))

namespace {

// A rate is stored as a percentage and summed as a fraction: rows of "10%" and "5%" give 0.15,
// added rather than compounded. NONE matches neither test and adds nothing.
void add(AdditionType type, float value, float& rate, float& amount) {
    if (type == AdditionType::Rate) rate += value / 100;
    if (type == AdditionType::NUMBIC) amount += value;
}

// Adds one row on top of what sum already holds. Most fields don't depend on the order of the
// rows; bulletType and bulletEffect do, and listSkillSpecial keeps that order.
void add(const AdditionItem& row, AdditionCount& sum) {
    add(row.propTimeType, row.propTimeValue, sum.propTimeRateValue, sum.propTimeNumicValue);
    add(row.propCDTimeType, row.propCDTimeValue, sum.cdTimeRateValue, sum.cdTimeNumicValue);
    add(row.scoreAddType, row.scoreAddValue, sum.scoreAddRateValue, sum.scoreAddNumicValue);
    add(row.coinAddType, row.coinAddValue, sum.coinAddRateValue, sum.coinAddNumicValue);
    add(row.skillDurationType, row.skillDurationValue, sum.skillDurationTimeRateValue,
        sum.skillDurationTimeNumicValue);
    add(row.skillCDTimeType, row.skillCDTimeValue, sum.skillCDTimeRateValue, sum.skillCDTimeNumicValue);
    add(row.dropAddType, row.dropAddValue, sum.dropAddRateValue, sum.dropAddNumicValue);
    add(row.bossHurtAddType, row.bossHurtAddValue, sum.bossHurtRateValue, sum.bossHurtNumicValue);
    add(row.rewardAddType, row.rewardAddValue, sum.rewardRateValue, sum.rewardNumicValue);
    add(row.letteryAddType, row.letteryAddValue, sum.letteryRateValue, sum.letteryNumicValue);
    add(row.privilegeAddType, row.privilegeAddValue, sum.privilegeRateValue, sum.privilegeNumicValue);
    add(row.resurrectionAddType, row.resurrectionAddValue, sum.resurrectionRateValue,
        sum.resurrectionNumicValue);
    add(row.hitAddType, row.hitValue, sum.hitAddRateValue, sum.hitAddNumicValue);
    add(row.dropProbalityAddType, row.dropProbalityAddValue, sum.dropProbalityAddRateValue,
        sum.dropPrabalityAddNumicValue);
    // Both targets are the same field, so "10%" adds 0.1 and "2" adds 2. The type lets only one of
    // the two additions happen.
    add(row.critAddType, row.critAddValue, sum.critAddRateValue, sum.critAddRateValue);
    add(row.attackType, row.attackValue, sum.attackRateValue, sum.attackNumicValue);
    add(row.attackDistanceType, row.attackDistanceValue, sum.attackDistanceRateValue,
        sum.attackDistanceNumicValue);
    add(row.attackSpeedType, row.attackSpeedValue, sum.attackSpeedRateValue, sum.attackSpeedNumciValue);

    sum.fighting += row.fighting;
    sum.luckyAdd += row.luckyAdd;
    sum.autoShoot |= row.autoShootAdd;
    // Stays as text, one entry for each row that has it; the seconds aren't added up here.
    if (!row.skillDurationTimeSpecial.empty()) sum.listSkillSpecial.push_back(row.skillDurationTimeSpecial);
    sum.fishCostCoinValue += row.fishCostCoin;
    sum.bulletSpeeds += row.bulletSpeeds;
    sum.bulletNumbers += row.bulletNumbers;
    sum.bulletAngles += row.bulletAngles;
    sum.bulletInterval += row.bulletInterval;
    sum.bulletCrazy += row.bulletCrazy;
    // A row with -1 leaves an earlier choice in place. Rows with 3, -1 and 5 end at 5; rows with 3
    // and -1 stay at 3.
    if (row.bulletType != -1) sum.bulletType = row.bulletType;
    if (row.bulletEffect != -1) sum.bulletEffect = row.bulletEffect;
}

}

AdditionManager& AdditionManager::instance() {
    static AdditionManager manager;
    return manager;
}

AdditionManager::AdditionManager() : none(std::make_shared<AdditionItem>()) {
    none->id = -1;
    none->Init();
    LoadConfig();
}

// Loads nothing, since the constructor behind instance() has already done so.
void AdditionManager::init() {
    engine::logInfo("Additon init");
}

void AdditionManager::LoadConfig() {
    Items table;
    // The callback leads back into this method when the table is updated, so the code below must
    // cope with rows that are already filled.
    FileUtil::loadConfig(c_name, table, {this, &AdditionManager::OnCfgUpdateResult});
    // An empty result keeps the rows loaded before instead of wiping all bonuses.
    if (table.empty()) return;
    rows.clear();
    for (const auto& row : table) {
        // The first row with an id wins; a later one is logged and dropped.
        if (rows.contains(row->id)) {
            engine::logError(engine::str("The table additionCfg has two rows for ", row->id));
            continue;
        }
        row->Init();
        rows[row->id] = row;
    }
}

void AdditionManager::OnCfgUpdateResult(const std::string& name) {
    if (name == c_name) LoadConfig();
}

// The result is shared. The neutral row in particular serves all unknown ids, so changing it would
// alter the bonus for each of them. A pointer kept across a reload still refers to the old row.
std::shared_ptr<AdditionItem> AdditionManager::GetAddition(int32_t additionId) const {
    const auto* row = rows.find(additionId);
    return row ? *row : none;
}

AdditionCount AdditionManager::CalcAdditions(const Items& items) {
    AdditionCount sum;
    // Expects no null pointers, and each row must have been through Init.
    for (const auto& row : items) add(*row, sum);
    return sum;
}

AdditionCount AdditionManager::CalcAdditions() const {
    Items items;
    // Ids are looked up at each call, so a reloaded table counts at once, and an id that is no
    // longer in it adds nothing.
    for (int32_t id : additions) items.push_back(GetAddition(id));
    return CalcAdditions(items);
}

}
