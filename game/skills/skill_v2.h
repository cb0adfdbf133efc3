#pragma once

#include "game/economy/deals/item_record.h"
#include "game/skills/types.h"

#include "engine/base/describe.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

struct AdditionCount;

// A skill that a button fires: a row of "skillConfig". Lists hold a value for each level.
class SkillV2 : public ItemRecord {
    DESCRIBED(SkillV2)
public:
    int32_t skillID = 1;
    int32_t itemID = 5001;
    int32_t gameSkillID = 1; // which object a run makes for it
    int32_t minLevel = 1, maxLevel = 5;
    SkillTypeV2 skillTypeV2 = SkillTypeV2::None;
    int32_t skillType = 0; // what the table says
    int32_t unlockPayConfigId = 0, quickUpgradePayConfigId = 0;
    std::string upgradePayConfigIDs;
    float cdTs = 10; // where the type has no levels
    std::string skillName;
    std::string cdTimeStr, durationStr, countStr, distanceStr, fightingStr, hurtStr;

    void Init(); // reads the lists
    // Of whoever has the skill: the pet's skill, the mech or the skill itself.
    int32_t getThisLevel() const;
    float cdTime() const;
    float nextcdTime() const; // a pet's at its next level
    float duration() const { return getDurationByLevel(getThisLevel()); }
    float cdTimeWith(const AdditionCount& ac) const;
    float durationWith(const AdditionCount& ac) const;
    float getCDTimeByLevel(int32_t level) const;
    float getDurationByLevel(int32_t level) const;
    float getDistanceByLevel(int32_t level) const;

    // Values of one level, kept by initByLevel; bonuses change them.
    void initByLevel(int32_t level);
    void add_count(const AdditionCount& ac);
    float distance() const { return _distance; }
    int32_t count() const { return _count; }
    float fighting() const { return _fighting; }
    float hurt() const { return _hurt; }
    float cachedCdTime() const { return _cdTime; }
    float cachedDuration() const { return _duration; }
    std::shared_ptr<SkillV2> Clone() const;

    bool isTryUse() const; // for a video
    void setIsTryUse(bool isTrial);
    int32_t getUpgradePayConfigID(int32_t level) const;
    static int32_t getRebornOffset() { return 0; }
    int32_t getPropertyDataByLevel(int32_t level) const; // throws: a skill brings no bonuses

    void dealSuccess(DealReason reason, int32_t toLevel) override;
    int32_t getPayConfigIDUnlock() const override { return unlockPayConfigId; }
    int32_t getPayConfigIDUpgradeByLevel(int32_t level) const override {
        return getUpgradePayConfigID(level);
    }
    int32_t getPayConfigIDQuickUpgrade() const override { return quickUpgradePayConfigId; }
    int32_t getMaxLevel() const override { return maxLevel; }
    int32_t getMinLevel() const override { return minLevel; }

protected:
    int32_t ownItemID() const override { return itemID; }

private:
    std::shared_ptr<IPayData> owner() const; // of a pet's or mech's skill; none without such a record
    float cdTimeLater(int32_t petLevels) const;

    float _cdTime = 10, _duration = 2, _distance = 50;
    int32_t _count = 8;
    float _fighting = 10, _hurt = 10;
    std::vector<float> cdTimeList, durationList, distanceList, fightingList, hurtList;
    std::vector<int32_t> countList;
};

}
