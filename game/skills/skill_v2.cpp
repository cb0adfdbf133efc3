/*
 * Reads a skill's values for each level and works out which level applies. Init turns the table's
 * texts into lists and has to come first, as an empty list yields 0. Values can then be had in two
 * ways: cdTime and duration look up the current level on every call, while initByLevel keeps one
 * level's values, which add_count changes by the bonuses. The level of a pet's or mech's skill
 * comes from its owner's side, that of others from the skill itself. Successful deals raise the
 * skill's own level through dealSuccess.
 */
#include "game/skills/skill_v2.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/types.h"
#include "game/heroes/bonuses/addition_count.h"
#include "game/heroes/level_values.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/pets/records/pet_manager.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"

#include <algorithm>
#include <stdexcept>

namespace game {

DESCRIBE(SkillV2, IPayData,
         FIELDS(skillID, itemID, gameSkillID, minLevel, maxLevel, skillTypeV2, skillType, unlockPayConfigId,
                quickUpgradePayConfigId, upgradePayConfigIDs, cdTs, skillName, cdTimeStr, durationStr,
                countStr, distanceStr, fightingStr, hurtStr)
             METHODS(isGet, getThisLevel, cdTime, duration, distance, count, fighting, hurt, nextcdTime,
                     getCDTimeByLevel, getDurationByLevel, getDistanceByLevel, initByLevel, cachedCdTime,
                     cachedDuration, isTryUse, setIsTryUse, getUpgradePayConfigID, getPropertyDataByLevel,
                     Init, getRebornOffset) RECORDS(Clone))

namespace {

// Pet n has the skill 10 + n, mech n the skill 19 + n.
constexpr int32_t petSkills = 10, mechSkills = 19, petSkillItems = 1000;

void readList(std::string_view text, std::vector<float>& list) {
    // Numbers are added to what the list holds, so Init is for a freshly read record; a second
    // call would double these lists.
    if (text.empty()) return;
    // A part that isn't a number is logged and left out, which moves later levels down: "12,x,8"
    // becomes 12 and 8, and level 2 gets 8.
    for (const std::string& part : engine::split(text, ","))
        if (const auto number = engine::parseFloat(part))
            list.push_back(*number);
        else
            TobrinLog::Error("解析技能信息出错");
}

void readWholeNumbers(std::string_view text, std::vector<float>& list) {
    for (int32_t number : readNumbers(text, "解析技能信息出错")) list.push_back(static_cast<float>(number));
}

// Levels count from 1 and are held within the list: of 12, 10, 8, level 2 gives 10, level 0 gives
// 12 and level 9 gives 8. An empty list gives 0.
template <class T> T valueOf(const std::vector<T>& list, int32_t level) {
    if (list.empty()) return 0;
    return list[static_cast<size_t>(std::clamp(level - 1, 0, static_cast<int32_t>(list.size()) - 1))];
}

// The rate works first, then the fixed seconds: 10 with a rate of 0.2 and 1 second off gives 7. It
// never falls below 0.
float shortened(float cdTime, const AdditionCount& ac) {
    return std::max(0.f, cdTime * (1 - ac.skillCDTimeRateValue) - ac.skillCDTimeNumicValue);
}

// A duration of 5 with a rate of 0.2 and 1 fixed second gives 7. A special entry "5001,2" adds 2
// more for item 5001 alone; an entry without a second part is passed over, and an unreadable
// number adds 0.
float lengthened(float duration, int32_t itemID, const AdditionCount& ac) {
    float result = ac.skillDurationTimeNumicValue + duration * (ac.skillDurationTimeRateValue + 1);
    for (const std::string& special : ac.listSkillSpecial) {
        const std::vector<std::string> parts = engine::split(special, ",");
        if (parts.size() > 1 && parts[0] == engine::str(itemID)) result += engine::parseFloat(parts[1], 0.f);
    }
    return result;
}

}

void SkillV2::Init() {
    // Set here from the table's plain number, because owner and the level lookups choose by
    // skillTypeV2.
    skillTypeV2 = static_cast<SkillTypeV2>(skillType);
    readList(cdTimeStr, cdTimeList);
    readList(durationStr, durationList);
    readList(distanceStr, distanceList);
    countList = readNumbers(countStr, "解析技能信息出错");
    readWholeNumbers(fightingStr, fightingList);
    readWholeNumbers(hurtStr, hurtList);
}

// Skill 13 leads to pet 3 and skill 21 to mech 2. Any type but PetSkill is looked up among the
// mechs, so callers ask only for those two types.
std::shared_ptr<IPayData> SkillV2::owner() const {
    if (skillTypeV2 == SkillTypeV2::PetSkill)
        return PetManager::instance().getPetAttributeByIndex(skillID - petSkills);
    return MechManage::instance().getMechByIndex(skillID - mechSkills);
}

int32_t SkillV2::getThisLevel() const {
    switch (skillTypeV2) {
    case SkillTypeV2::PetSkill: {
        const auto pet = owner();
        // The skill's level is kept in an item of its own, 1000 above the pet's: a pet with item
        // 2001 has its skill's level in item 3001.
        return pet ? ItemManager::instance->GetItem(pet->Iitem()->itemId + petSkillItems)->Level() : minLevel;
    }
    case SkillTypeV2::Mech: {
        engine::logInfo(engine::str("skillID == ", skillID));
        const auto mech = owner();
        return mech ? GameHelper::getLevel(*mech) : minLevel;
    }
    case SkillTypeV2::Fly:
        break;
    default:
        // An unknown type is logged and then treated like Fly, by the skill's own level.
        engine::logInfo(engine::str("type is wrong", skillTypeV2));
    }
    return GameHelper::getLevel(*this);
}

float SkillV2::cdTime() const {
    return cdTimeLater(0);
}

float SkillV2::nextcdTime() const {
    // Only a pet's skill looks a level ahead; for the other types this equals cdTime. At the end
    // of the list a pet's value stays the same too.
    return cdTimeLater(1);
}

// The cool-down follows the pet's own level, the duration that of the pet's skill.
float SkillV2::cdTimeLater(int32_t petLevels) const {
    switch (skillTypeV2) {
    case SkillTypeV2::PetSkill: {
        const auto pet = owner();
        return pet ? getCDTimeByLevel(GameHelper::getLevel(*pet) + petLevels) : cdTs;
    }
    case SkillTypeV2::Mech: {
        const auto mech = owner();
        return mech ? getCDTimeByLevel(GameHelper::getLevel(*mech)) : cdTs;
    }
    case SkillTypeV2::Fly:
        return getCDTimeByLevel(GameHelper::getLevel(*this));
    default:
        engine::logError("type is wrong");
        // Without a known type there is no level to go by, so the table's fixed value serves.
        return cdTs;
    }
}

float SkillV2::getCDTimeByLevel(int32_t level) const {
    return valueOf(cdTimeList, level);
}
float SkillV2::getDurationByLevel(int32_t level) const {
    return valueOf(durationList, level);
}
float SkillV2::getDistanceByLevel(int32_t level) const {
    return valueOf(distanceList, level);
}

// Overwrites all the kept values, bonuses included, so add_count has to follow it.
void SkillV2::initByLevel(int32_t level) {
    _duration = valueOf(durationList, level);
    _cdTime = valueOf(cdTimeList, level);
    _distance = valueOf(distanceList, level);
    _count = valueOf(countList, level);
    _fighting = valueOf(fightingList, level);
    _hurt = valueOf(hurtList, level);
}

// Works on the kept values themselves, so call it once after each initByLevel: with a rate of 0.2,
// a cool-down of 10 becomes 8, and a second call would make it 6.4.
void SkillV2::add_count(const AdditionCount& ac) {
    _duration = lengthened(_duration, itemID, ac);
    _cdTime = shortened(_cdTime, ac);
}

// Starts from the current level's value and leaves the kept one alone, so it can be asked
// repeatedly.
float SkillV2::cdTimeWith(const AdditionCount& ac) const {
    return shortened(cdTime(), ac);
}
float SkillV2::durationWith(const AdditionCount& ac) const {
    return lengthened(duration(), itemID, ac);
}

// Carries over only the fields named here. The copy's skillTypeV2 stays None, so read its kept
// values or ask by level; cdTime() on it would log an error and return the default cdTs.
std::shared_ptr<SkillV2> SkillV2::Clone() const {
    auto copy = std::make_shared<SkillV2>();
    copy->skillID = skillID;
    copy->itemID = itemID;
    copy->gameSkillID = gameSkillID;
    copy->_cdTime = _cdTime;
    copy->_duration = _duration;
    copy->_count = _count;
    copy->_hurt = _hurt;
    copy->skillName = skillName;
    copy->cdTimeStr = cdTimeStr;
    copy->durationStr = durationStr;
    copy->cdTimeList = cdTimeList;
    copy->durationList = durationList;
    copy->fightingList = fightingList;
    return copy;
}

bool SkillV2::isTryUse() const {
    // Kept for each item under a key such as "isTryUse5001"; a missing entry reads as false.
    return PlayerUtils::GetInt(engine::str("isTryUse", itemID), 0) == 1;
}

void SkillV2::setIsTryUse(bool isTrial) {
    engine::logInfo(engine::str("isTryUse+", itemID, "is ", isTrial));
    PlayerUtils::Save(engine::str("isTryUse", itemID), isTrial ? 1 : 0);
}

int32_t SkillV2::getUpgradePayConfigID(int32_t level) const {
    return valueOfLevel(upgradePayConfigIDs, level);
}

int32_t SkillV2::getPropertyDataByLevel(int32_t) const {
    throw std::logic_error("A skill brings no bonuses");
}

void SkillV2::dealSuccess(DealReason reason, int32_t toLevel) {
    switch (reason) {
    // Only an unlock also takes ownership; both kinds of upgrade just raise the level to the one
    // the caller passes.
    case DealReason::Unlock:
        own();
        raiseTo(toLevel);
        tell(GameHelper::GetStrByCHS("恭喜您解锁 {0}"));
        break;
    case DealReason::Upgrade:
        GameHelper::ShowAlertTip("恭喜您升级成功");
        raiseTo(toLevel);
        break;
    case DealReason::QuickUpgrade:
        GameHelper::ShowAlertTip("恭喜您一键升级成功");
        raiseTo(toLevel);
        break;
    // These reasons change nothing. They are listed instead of a default so that a compiler can
    // warn when a new reason isn't handled.
    case DealReason::QuickReborn:
    case DealReason::Other:
    case DealReason::UnlockExtended:
        break;
    }
}

}
