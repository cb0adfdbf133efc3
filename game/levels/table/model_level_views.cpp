/*
 * Fills the level views from a table row when they are constructed. Texts, rewards and numbers are
 * taken at that moment, so a later change of the row doesn't reach them; views with a Full_Message
 * also share the row itself. The star number passed in picks the goal's text, and the VIP level
 * picks the reward, by a different rule before a level than after it.
 */
#include "game/levels/table/model_level_views.h"

#include "game/core/tables/item.h"
#include "game/levels/rules/model_level_complete_manager.h"

#include <algorithm>

namespace game {

// The names in these lists have to match the members in the header, so a renamed field changes in
// both places.
DESCRIBE(ModelLevelShowMessage, void,
         FIELDS(id, starTargets, starNumber, target, probablyRewardSpriteName, Star_Reward, levelTargetId,
                vipReward, physicalPoint, Full_Message))
DESCRIBE(ChallengeFailedResultMessage, void, FIELDS(targetPoint, spriteName, Unit, gameType, time))
DESCRIBE(ModelLevelSimpleMessage, void,
         FIELDS(id, iconSpriteName, starNumber, target, physicalConsumption, Gift_Package_Reward, isOpen,
                Full_Message))
DESCRIBE(ModelLevelGameMessage, void,
         FIELDS(iconSpriteName, starConditions, targetID, unit, gameRewardTweenIconSpriteName, minNumber,
                levelType))
DESCRIBE(GameOverMessage, void,
         FIELDS(starNumber, vipLevel, bestStarNum, starTarget, rewardItems, Star_Reward, VIP_Reward,
                showLevelName, Full_Message, isSuccess))

ModelLevelShowMessage::ModelLevelShowMessage(const LevelRow& row, int32_t starNumber, int32_t vipLevel)
    : id(row->levelID), starTargets(row->getTargetsDescription()), starNumber(starNumber),
      target(row->getTargetDescription(starNumber)),
      probablyRewardSpriteName(row->getLevelRewardSpriteNames()), Star_Reward(row->getStarReward()),
      levelTargetId(row->levelTargetID), vipReward(row->getVIPRewardByVIPLevel(vipLevel + 1)),
      physicalPoint(row->physicalConsumption), Full_Message(row) {}

// The complete reward is drawn here once. Asking the row again could give other items, so what is
// shown and what is given should both come from rewardItems. VIP level 0 is raised to 1, so such a
// player sees the first level's reward.
GameOverMessage::GameOverMessage(const LevelRow& row, int32_t starNumber, int32_t vipLevel,
                                 int32_t bestStarNum)
    : starNumber(starNumber), vipLevel(vipLevel == 0 ? 1 : vipLevel), bestStarNum(bestStarNum),
      starTarget(row->getTargetsDescription()), rewardItems(row->getLevelCompleteReward()),
      Star_Reward(row->getStarReward()), Full_Message(row) {
    // Without a star VIP_Reward stays empty. The member is named through this because the
    // parameter of the same name may still be 0.
    if (starNumber >= 1) VIP_Reward = row->getVIPRewardByVIPLevel(this->vipLevel);
}

ChallengeFailedResultMessage::ChallengeFailedResultMessage(const ModelLevelMessage& row, int32_t resultNum)
    : targetPoint(resultNum), spriteName(row.iconSpriteName), Unit(row.Unit), gameType(row.levelType),
      time(row.limitTime) {}

// A level is open up to and including the next one to be played: if that is 12, level 12 is open
// and 13 isn't. The answer is fixed here, so the entry has to be built again after progress.
ModelLevelSimpleMessage::ModelLevelSimpleMessage(const LevelRow& row, int32_t starNumber)
    : id(row->levelID), iconSpriteName(row->iconSpriteName), starNumber(starNumber),
      target(row->getTargetDescription(starNumber)), physicalConsumption(row->physicalConsumption),
      Gift_Package_Reward(row->getGiftPackageReward()),
      isOpen(ModelLevelCompleteManager::instance().NextChallengeLevel() >= row->levelID), Full_Message(row) {}

// The parentheses around the size make that many zeros; the conditions' own values aren't copied.
ModelLevelGameMessage::ModelLevelGameMessage(const ModelLevelMessage& row)
    : iconSpriteName(row.iconSpriteName), starConditions(row.getStarCondition().size()),
      targetID(row.levelTargetID), unit(row.Unit), gameRewardTweenIconSpriteName(row.gameTweenIconSprite),
      minNumber(static_cast<float>(row.minNumber)), levelType(row.levelType) {}

}
