/*
 * Turns the bonus texts of a table row into a type and a number, so that later sums needn't parse
 * text. Init must run on a row before it is summed; the texts themselves stay as they were.
 */
#include "game/heroes/bonuses/addition_item.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(AdditionItem, void,
         FIELDS(id, propTime, propCDTime, skillCDTime, skillDurationTimeSpecial, skillDurationTime, scoreAdd,
                coinAdd, dropAdd, freeItemID, bossAdd, rewardAdd, letteryAdd, privilegeAdd, resurrectionAdd,
                weightAdd, hitAdd, dropProbalityAdd, critAdd, autoShootAdd, luckyAdd, fighting, attack,
                attackDistance, attackSpeed, fishCostCoin, bulletSpeeds, bulletNumbers, bulletAngles,
                bulletType, bulletEffect, bulletInterval, bulletCrazy, desc) METHODS(Init))

namespace {

// "10%" or "2". What isn't above 0 is no bonus.
void readBonus(std::string_view text, AdditionType& type, float& value) {
    // "10%" becomes Rate with 10, not 0.1; the division by 100 comes when rows are summed. The
    // sign has to be the last character, because that is the one cut off.
    const bool isRate = text.find('%') != text.npos;
    if (isRate) text.remove_suffix(1);
    value = engine::parseFloat(text, 0.f);
    type = isRate ? AdditionType::Rate : AdditionType::NUMBIC;
    // Zero, a negative number such as "-5%" and NaN all fail this test and end as NONE with 0.
    if (value > 0) return;
    type = AdditionType::NONE;
    value = 0;
}

}

// Overwrites each type and value it reads, so running it twice on a row does no harm.
void AdditionItem::Init() {
    readBonus(coinAdd, coinAddType, coinAddValue);
    readBonus(propTime, propTimeType, propTimeValue);
    readBonus(propCDTime, propCDTimeType, propCDTimeValue);
    readBonus(scoreAdd, scoreAddType, scoreAddValue);
    readBonus(skillCDTime, skillCDTimeType, skillCDTimeValue);
    readBonus(skillDurationTime, skillDurationType, skillDurationValue);
    readBonus(dropAdd, dropAddType, dropAddValue);
    readBonus(dropProbalityAdd, dropProbalityAddType, dropProbalityAddValue);
    readBonus(bossAdd, bossHurtAddType, bossHurtAddValue);
    readBonus(rewardAdd, rewardAddType, rewardAddValue);
    readBonus(letteryAdd, letteryAddType, letteryAddValue);
    readBonus(privilegeAdd, privilegeAddType, privilegeAddValue);
    readBonus(resurrectionAdd, resurrectionAddType, resurrectionAddValue);
    readBonus(weightAdd, weightAddType, weightValue);
    readBonus(hitAdd, hitAddType, hitValue);
    readBonus(critAdd, critAddType, critAddValue);
    readBonus(attack, attackType, attackValue);
    readBonus(attackDistance, attackDistanceType, attackDistanceValue);
    readBonus(attackSpeed, attackSpeedType, attackSpeedValue);
    // The backpack page takes the first two parts as the label and the value of one line.
    descList = engine::split(desc, "|");
}

}
