/*
 * Measures the run against the level's goal. Each running frame, onFrame takes a figure from the
 * shared counters into showNum, for display, and into curNum, for the goal; these are the same
 * except where a level shows one thing and asks for another. IsComplete judges curNum, and Result
 * picks the figure that the stars depend on. Progress reported from outside goes into the
 * Collect_Item counter and comes back through GetCurNum.
 */
#include "game/core/helper/game_helper_build.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"

#include <algorithm>

// What the level asks for, and how far it is.
namespace game {

// The four named types have no number to reach: getting to their end is enough. For the others 9
// of 10 isn't enough, 10 is.
bool LevelModelManager::IsComplete(float num) const {
    return type == LevelType::RunDistance || type == LevelType::Boss || type == LevelType::RunAfter ||
           type == LevelType::Run || num >= targetNum;
}

// A limit of 0 switches its test off. Without that guard, a level with no distance limit would
// count as over at distance 0.
bool LevelModelManager::IsFailed() const {
    return (timeLimit > 0 && DynamicData::RunTime() > timeLimit) ||
           (distanceLimit > 0 && DynamicData::RunDistance() >= distanceLimit);
}

// With a distanceLimit of 1000 this is false at 700, where exactly 300 are left, and true from
// just beyond.
bool LevelModelManager::isNearEndLine() const {
    return distanceLimit - DynamicData::RunDistance() < 300;
}

float LevelModelManager::GetCurNum() const {
    switch (type) {
    case LevelType::GetPickup:
    case LevelType::GetObstacle:
    case LevelType::Enemy:
    case LevelType::Fish:
    case LevelType::BossReapet:
        return static_cast<float>(GameDataManager::getVali(G_DataType::Collect_Item));
    case LevelType::GetProp:
        return DynamicData::UsePropTime();
    // Counts down and stops at 0: with a limit of 1000, a distance of 400 gives 600 and 1200 gives
    // 0.
    case LevelType::RunDistance:
    case LevelType::BuffPropMatch:
        return std::max(0.0f, distanceLimit - DynamicData::RunDistance());
    case LevelType::RunTime:
    case LevelType::KillBoss:
    case LevelType::CatchNPC:
    case LevelType::CatchRide:
    case LevelType::BossWar:
        return DynamicData::RunTime();
    case LevelType::GetCoins:
        return static_cast<float>(GameDataManager::getVali(G_DataType::Coin_Collection));
    case LevelType::GetScores:
        return DynamicData::RunScore();
    case LevelType::RunAfter:
    case LevelType::Run:
        // Doesn't depend on the run; it reaches Result through showNum.
        return 3;
    default:
        return 0;
    }
}

void LevelModelManager::onFrame() {
    if (!GameHelper::isFromLoading() || !Master::IsGameRun() || isComplete) return;
    const bool countsKills = type == LevelType::KillBoss || type == LevelType::CatchNPC ||
                             type == LevelType::CatchRide || type == LevelType::BossWar;
    // These types show the time but ask for kills, so curNum is filled here and left alone below.
    // Once the target is met showNum stands still, and Result returns the time of the last frame
    // before that.
    if (countsKills) {
        curNum = static_cast<float>(GameDataManager::getVali(G_DataType::Kill_NPC));
        // The clock doesn't go on for who only has to reach the end.
        if (targetNum > 0 && curNum >= targetNum) return;
    }
    // Reaching the limit exactly already fails. This stands before the update of showNum, so the
    // display keeps the figure of the frame before.
    if (timeLimit > 0 && DynamicData::RunTime() >= timeLimit) {
        OnLevelFail();
        return;
    }
    showNum = GetCurNum();
    if (type == LevelType::BuffPropMatch) // shows the way left, and asks for rivals
        curNum = characterManager ? static_cast<float>(characterManager->RivalsBeaten()) : 0;
    else if (!countsKills)
        curNum = showNum;
}

// Coins and points are read afresh because showNum stops changing when isComplete is set.
// RunDistance turns the way left back into the way run: limit 1000 and showNum 600 give 400, and
// never more than the limit, as showNum isn't below 0.
float LevelModelManager::Result() const {
    if (isStillCounting()) return GetCurNum();
    if (type == LevelType::RunDistance) return distanceLimit - showNum;
    return type == LevelType::BuffPropMatch ? curNum : showNum;
}

// An id of 0 fits whatever target the level has; other ids must equal targetID.
void LevelModelManager::AddTargetProgress(LevelType levelType, int32_t id) {
    if (levelType == type && (id == 0 || id == targetID)) AddLevelTargetProgress(1);
}

// Changes just the shared counter; curNum follows on the next measured frame, for the types whose
// GetCurNum reads it.
void LevelModelManager::AddLevelTargetProgress(int32_t) {
    GameDataManager::addVal(G_DataType::Collect_Item, 1);
}

bool LevelModelManager::CompareEnemyTarget(int32_t id) const {
    return type == LevelType::Enemy && (targetID == 0 || targetID == id);
}

bool LevelModelManager::IsEnemyLevel() const {
    return type == LevelType::Enemy || type == LevelType::Boss || type == LevelType::BossReapet ||
           type == LevelType::RunAfter;
}

// Goes by levelID and not by type, as do the two below, so the answer is right only once the
// level's id is set.
bool LevelModelManager::isSpecialLevel() const {
    return GameHelper::isSpecialLevel(levelID);
}

bool LevelModelManager::IsTurnBased() const {
    return GameHelper::isTurnBased(levelID);
}

bool LevelModelManager::IsTurnBasedVS() const {
    return GameHelper::isTurnBasedVS(levelID);
}

}
