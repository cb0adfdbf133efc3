#pragma once

#include "game/heroes/types.h"

#include "engine/base/describe.h"

#include <cstdint>
#include <string>
#include <vector>

namespace game {

// A row of "additionCfg": what one level of a hero, weapon, pet … adds. A bonus text is "2", "10%" or empty.
class AdditionItem {
    DESCRIBED(AdditionItem)
public:
    int32_t id = 0;
    std::string propTime, propCDTime, skillCDTime;
    std::string skillDurationTimeSpecial; // a skill's item and seconds: "5001,2"
    std::string skillDurationTime, scoreAdd, coinAdd, dropAdd;
    int32_t freeItemID = -1; // given once with this level
    std::string bossAdd, rewardAdd;
    std::string letteryAdd;      // the amount is free draws
    std::string privilegeAdd;    // the amount is free retreats
    std::string resurrectionAdd; // the amount is revivals
    std::string weightAdd, hitAdd, dropProbalityAdd, critAdd;
    bool autoShootAdd = false;
    int32_t luckyAdd = 0;
    int32_t fighting = 0;
    std::string attack, attackDistance, attackSpeed;
    // The fishing gun's.
    int32_t fishCostCoin = 0;
    float bulletSpeeds = 0, bulletNumbers = 0, bulletAngles = 0;
    int32_t bulletType = -1, bulletEffect = -1;
    float bulletInterval = 0, bulletCrazy = 0;
    std::string desc; // lines for the screens with | between, their fields with :

    // Read from the texts by Init.
    AdditionType coinAddType{}, propTimeType{}, propCDTimeType{}, scoreAddType{}, skillCDTimeType{};
    AdditionType skillDurationType{}, dropAddType{}, dropProbalityAddType{}, bossHurtAddType{};
    AdditionType rewardAddType{}, letteryAddType{}, privilegeAddType{}, resurrectionAddType{};
    AdditionType weightAddType{}, hitAddType{}, critAddType{};
    AdditionType attackType{}, attackDistanceType{}, attackSpeedType{};
    float coinAddValue = 0, propTimeValue = 0, propCDTimeValue = 0, scoreAddValue = 0, skillCDTimeValue = 0;
    float skillDurationValue = 0, dropAddValue = 0, dropProbalityAddValue = 0, bossHurtAddValue = 0;
    float rewardAddValue = 0, letteryAddValue = 0, privilegeAddValue = 0, resurrectionAddValue = 0;
    float weightValue = 0, hitValue = 0, critAddValue = 0;
    float attackValue = 0, attackDistanceValue = 0, attackSpeedValue = 0;
    std::vector<std::string> descList;

    void Init();
};

}
