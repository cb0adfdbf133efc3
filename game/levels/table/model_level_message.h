#pragma once

#include "game/levels/types.h"

#include "engine/base/describe.h"

#include <memory>
#include <string>
#include <utility>
#include <vector>

namespace game {

class Item;

// Something a level may drop.
struct DropItem {
    DESCRIBED(DropItem)
    std::shared_ptr<Item> item;
    float probality = 0; // percent
    std::string background;
};

// A row of "ModelLevelData". Levels 1 to 499 are played in order, the others are special.
class ModelLevelMessage {
    DESCRIBED(ModelLevelMessage)
public:
    using Items = std::vector<std::shared_ptr<Item>>;

    int32_t levelID = 0;
    int32_t levelType = 0;     // a LevelType
    int32_t levelTargetID = 0; // what counts
    std::string iconSpriteName;
    std::string targetDescription;   // X stands for what the next star asks for
    int32_t physicalConsumption = 0; // what an entry costs
    int32_t open_need_starNum = 0;
    std::string Unit;
    std::string finishDescription;
    std::string mapIconSprite, mapIconSpritePassed;
    std::string Star_Condition_Str; // a number for each star: "100#200#300"; falling when less is better
    std::string Star_Reward_Str;    // "item_count,…" for each star
    std::string Gift_Package_Reward_Str;
    std::string level_reward_items_Str, level_reward_probability_Str;
    std::string VIP_Reward_Str; // for each VIP level
    int32_t completeType = 0;   // a LevelCompleteType
    int32_t limitTime = 0;
    int32_t minNumber = 0; // metres, or seconds when it's about time
    int32_t completeCircle = 0;
    float targetValue = 0;
    std::string gameTweenIconSprite; // flies to the goal's display
    int32_t expSuccess = 100, expFailed = 20, expRepeat = 70;
    std::string companionIDs; // "1_2"
    std::string dropItem;     // "item_count_percent_background#…"
    int32_t cameraID = 0;
    int32_t extraSpeakID = 0;
    std::string extraItems; // on the map: "item_count_background,…"
    std::string titleInfo;

    int32_t number = 0; // the last result that counted

    // Reads the lists. False for a row that can't be played.
    bool analyzeData();

    // --- stars
    int32_t getResultStarNum(int32_t score);
    bool isLessBetter() const; // the stars are for the fastest
    int32_t getFinishGameNumber() const;
    const std::vector<int32_t>& getStarCondition() const { return _Star_Condition; }
    int32_t getStartCondition(int32_t star) const; // counted from 1
    int32_t getLimitTime() const { return limitTime; }

    // --- texts
    std::vector<std::string> getTargetsDescription() const;
    std::string getTargetDescription(int32_t starNum) const;
    std::string getTargetSimpleMode(int32_t target) const;

    // --- rewards; no group gives none
    const std::vector<Items>& getStarReward() const { return _Star_Reward; }
    const std::vector<Items>& getVIPReward() const { return _VIP_Reward; }
    const Items& getGiftPackageReward() const { return _Gift_Package_Reward; }
    const std::vector<std::pair<std::shared_ptr<Item>, int32_t>>& getLevelReward() const {
        return _Level_Reward;
    }
    Items getVIPRewardByVIPLevel(int32_t level) const;
    Items getLevelCompleteReward() const; // drawn anew each time
    std::vector<std::string> getLevelRewardSpriteNames() const;
    const std::vector<DropItem>& getDropItemIDs();
    const std::vector<int32_t>& getSkillIDs() const { return companions; }

    // --- extra rewards on the map
    const Items& listExtraItems();
    const std::vector<std::string>& listExtraItemBackground();
    bool isGetExtra();            // does the player have all of them?
    void setIsGetExtra(bool get); // gives them

    // --- saved
    int32_t star() const;
    void setStar(int32_t value);
    LevelStatue mStatue() const;
    void setMStatue(LevelStatue value);
    int32_t successTimes() const;
    void setSuccessTimes(int32_t value);
    int32_t failedTimes() const;
    void setFailedTimes(int32_t value);

    bool isShoot() const;
    bool isFish() const;
    bool isRunEndless() const;
    bool isShootEndless() const;
    bool isTurnBased() const;
    static bool isTouchEnemy();
    static bool isRun();

    bool operator<(const ModelLevelMessage& other) const { return levelID < other.levelID; }

private:
    void readExtras();

    std::vector<int32_t> _Star_Condition, companions;
    std::vector<Items> _Star_Reward, _VIP_Reward;
    Items _Gift_Package_Reward;
    std::vector<std::pair<std::shared_ptr<Item>, int32_t>> _Level_Reward; // no level has any
    std::vector<DropItem> _dropItem;
    Items _listExtraItems;
    std::vector<std::string> _listExtraItemBackground;
    bool hasDrops = false, hasExtras = false; // are these read?
};

}
