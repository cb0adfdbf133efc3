/*
 * Plain values handed to the level screens, so that these needn't work out texts and rewards from
 * a table row. Constructors that take a LevelRow read through it at once, so it must not be null,
 * and they keep it in Full_Message, which holds the row alive as long as the view. Those that take
 * a reference copy what they need and don't hold on to the row.
 */
#pragma once

#include "game/levels/table/model_level_message.h"

namespace game {

using LevelRow = std::shared_ptr<ModelLevelMessage>;

// For the panel that describes a level.
struct ModelLevelShowMessage {
    DESCRIBED(ModelLevelShowMessage)
    int32_t id;
    std::vector<std::string> starTargets;
    // Also selects the text in target.
    int32_t starNumber;
    std::string target;
    std::vector<std::string> probablyRewardSpriteName;
    std::vector<ModelLevelMessage::Items> Star_Reward;
    int32_t levelTargetId;
    // For the VIP level above the player's: at level 2 this is the reward of level 3.
    ModelLevelMessage::Items vipReward;
    int32_t physicalPoint;
    LevelRow Full_Message;

    ModelLevelShowMessage(const LevelRow& row, int32_t starNumber, int32_t vipLevel);
};

// The result of a level.
struct GameOverMessage {
    DESCRIBED(GameOverMessage)
    int32_t starNumber, vipLevel, bestStarNum;
    std::vector<std::string> starTarget;
    // Drawn once by the constructor; copies of this message carry the same items.
    ModelLevelMessage::Items rewardItems;
    std::vector<ModelLevelMessage::Items> Star_Reward;
    // Empty when the level brought no star.
    ModelLevelMessage::Items VIP_Reward;
    // The constructor leaves this empty; whoever needs the name sets it.
    std::string showLevelName;
    LevelRow Full_Message;
    // Not derived from starNumber: it stays false until it is set after construction.
    bool isSuccess = false;

    GameOverMessage(const LevelRow& row, int32_t starNumber, int32_t vipLevel, int32_t bestStarNum);
};

// A level that was failed or left.
struct ChallengeFailedResultMessage {
    DESCRIBED(ChallengeFailedResultMessage)
    int32_t targetPoint;
    std::string spriteName, Unit;
    // The row's levelType and limitTime.
    int32_t gameType, time;

    ChallengeFailedResultMessage(const ModelLevelMessage& row, int32_t resultNum);
};

// A small entry on the map.
struct ModelLevelSimpleMessage {
    DESCRIBED(ModelLevelSimpleMessage)
    int32_t id;
    std::string iconSpriteName;
    int32_t starNumber;
    std::string target;
    int32_t physicalConsumption;
    ModelLevelMessage::Items Gift_Package_Reward;
    // As of construction; it doesn't follow later progress.
    bool isOpen;
    LevelRow Full_Message;

    ModelLevelSimpleMessage(const LevelRow& row, int32_t starNumber);
};

// The goal, in short.
struct ModelLevelGameMessage {
    DESCRIBED(ModelLevelGameMessage)
    std::string iconSpriteName;
    std::vector<int32_t> starConditions; // zeros, one for each star
    int32_t targetID;
    std::string unit, gameRewardTweenIconSpriteName;
    float minNumber;
    int32_t levelType;

    explicit ModelLevelGameMessage(const ModelLevelMessage& row);
};

// Hints after a level.
struct LevelModelTipAttribute {
    // Unlike the views above, this has no constructor that reads a row: the fields start at zero
    // or empty and are filled from outside.
    int32_t m_LevelId = 0, IsRandom = 0, m_SuccessTipModel = 0, m_FailTipModel = 0, m_PetId = 0, m_RoleId = 0;
    std::string m_SuccessTipInfo, m_FailTipInfo;
    int32_t m_ItemId = 0;
    float m_sendRoleRate = 0;
};

}
