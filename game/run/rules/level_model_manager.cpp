#include "game/run/rules/level_model_manager.h"

#include "game/enemies/npc_level_info.h"
#include "game/run/types.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(LevelModelManager, Component,
         FIELDS(type, levelID, targetID, curNum, showNum, targetNum, timeLimit, distanceLimit, isLevelFinish,
                isComplete, treaturePrefab, npcLevelInfos, isLevelStart, openTresure, preType,
                isEnemyTutorial, pre_value, cameraId, levelEndPoint, isClearObs)
             METHODS(Initialize, InitLevelType, AdjustCamera, StartLevelAfterTutorial, InitLevelModelUI,
                     GetCurNum, PlayFinishAni, OnLevelComplete, PlayFinishAniAndMusicOff, Completed, EndSkill,
                     gameRunFinishForSpecial, OnLevelFail, OnLevelReset, OnPlayerDie, IsLevelComplete,
                     IsComplete, IsFailed, isNearEndLine, CompareTarget, CompareEnemyTarget,
                     AddTargetProgress, AddLevelTargetProgress, IsFishLevel, IsCarrotBoss, IsCarrotBossRepeat,
                     IsCatBoss, IsEnemyLevel, IsRunAfterLevel, isSpecialLevel, IsTurnBased, IsTurnBasedVS))

void LevelModelManager::onWake() {
    Instance = this;
}

bool LevelModelManager::IsComplete(float num) const {
    return type == LevelType::RunDistance || type == LevelType::Boss || type == LevelType::RunAfter ||
           type == LevelType::Run || num >= targetNum;
}

bool LevelModelManager::CompareEnemyTarget(int32_t id) const {
    return type == LevelType::Enemy && (targetID == 0 || targetID == id);
}

bool LevelModelManager::IsEnemyLevel() const {
    return type == LevelType::Enemy || type == LevelType::Boss || type == LevelType::BossReapet ||
           type == LevelType::RunAfter;
}

}
