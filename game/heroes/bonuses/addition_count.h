/*
 * Plain totals for a set of bonus rows, filled by the add functions in addition_manager.cpp.
 * Percentages and fixed amounts are kept apart, so that whoever applies them can scale first and
 * add afterwards. The defaults are neutral: a sum over no rows changes nothing.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// Several bonus rows in one. A rate of 0.1 is 10 %; the amounts come on top.
struct AdditionCount {
    DESCRIBED(AdditionCount)
    float propTimeRateValue = 0, propTimeNumicValue = 0;
    float cdTimeRateValue = 0, cdTimeNumicValue = 0; // of props
    float scoreAddRateValue = 0, scoreAddNumicValue = 0;
    float coinAddRateValue = 0, coinAddNumicValue = 0;
    float skillDurationTimeRateValue = 0, skillDurationTimeNumicValue = 0;
    float skillCDTimeRateValue = 0, skillCDTimeNumicValue = 0;
    float dropAddRateValue = 0, dropAddNumicValue = 0;
    float bossHurtRateValue = 0, bossHurtNumicValue = 0;
    float rewardRateValue = 0, rewardNumicValue = 0;
    float letteryRateValue = 0, letteryNumicValue = 0;
    float privilegeRateValue = 0, privilegeNumicValue = 0;
    float resurrectionRateValue = 0, resurrectionNumicValue = 0;
    float hitAddRateValue = 0, hitAddNumicValue = 0;
    float dropProbalityAddRateValue = 0, dropPrabalityAddNumicValue = 0;
    float critAddRateValue = 0; // amounts count here too
    float attackRateValue = 0, attackNumicValue = 0;
    float attackDistanceRateValue = 0, attackDistanceNumicValue = 0;
    float attackSpeedRateValue = 0, attackSpeedNumciValue = 0;
    std::vector<std::string> listSkillSpecial; // "5001,2": seconds more for one skill
    // Summed over the rows, like the bullet numbers below except type and effect.
    int32_t fishCostCoinValue = 0;
    float bulletSpeeds = 0, bulletNumbers = 0, bulletAngles = 0;
    // A choice can't be summed, so the last row with a value other than -1 decides; -1 means that
    // no row chose.
    int32_t bulletType = -1, bulletEffect = -1;
    float bulletInterval = 0, bulletCrazy = 0;
    // One row that grants it is enough.
    bool autoShoot = false;
    int32_t luckyAdd = 0;
    int32_t fighting = 0;
};

}
