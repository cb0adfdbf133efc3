#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

class CharacterManager;
class NpcLevelInfo;

// The goal of the level: how far it is, and what follows when it is met or missed. None outside levels.
class LevelModelManager : public Component {
    DESCRIBED(LevelModelManager)
public:
    static inline Ref<LevelModelManager> Instance;

    LevelType type{};
    int32_t levelID = 0;
    int32_t targetID = 0; // what counts; 0: any
    float curNum = 0, showNum = 0, targetNum = 0;
    float timeLimit = 0, distanceLimit = 0; // 0: none
    bool isLevelFinish = false;
    bool isComplete = false; // nothing is measured any more
    Ref<SceneObject> treaturePrefab;
    Ref<CharacterManager> characterManager;
    std::vector<Ref<NpcLevelInfo>> npcLevelInfos;
    bool isLevelStart = false; // the racers may run
    bool openTresure = false;
    LevelType preType{};
    bool isEnemyTutorial = false;
    float pre_value = -1;
    int32_t cameraId = 0;
    Ref<SceneObject> levelEndPoint;
    bool isClearObs = false;

    void Initialize();
    void InitLevelType();
    // The record of that id in "data/CameraAdjust" for the run camera.
    void AdjustCamera(int32_t cameraId);
    void StartLevelAfterTutorial();
    void InitLevelModelUI() {}
    float GetCurNum() const;
    float Result() const; // what the stars are given for

    void PlayFinishAni(bool isSuccess, float delay);
    void OnLevelComplete(float delay);
    void PlayFinishAniAndMusicOff(float delay);
    // The runner stands at the end point.
    void Completed();
    void EndSkill(); // the player's
    void gameRunFinishForSpecial();
    void OnLevelFail();
    void OnLevelReset(float delay);
    void OnPlayerDie() { OnLevelFail(); }

    bool IsLevelComplete() const { return IsComplete(curNum); }
    bool IsComplete(float num) const;
    bool IsFailed() const;
    bool isNearEndLine() const;
    bool CompareTarget(LevelType levelType, int32_t id) const { return levelType == type && id == targetID; }
    bool CompareEnemyTarget(int32_t id) const;
    void AddTargetProgress(LevelType levelType, int32_t id);
    // Always by 1.
    void AddLevelTargetProgress(int32_t amount);
    bool IsFishLevel() const { return type == LevelType::Fish; }
    bool IsCarrotBoss() const { return type == LevelType::Boss; }
    bool IsCarrotBossRepeat() const { return type == LevelType::BossReapet; }
    bool IsCatBoss() const { return type == LevelType::Boss && targetID == 2; }
    // Levels in which the finger cuts enemies.
    bool IsEnemyLevel() const;
    bool IsRunAfterLevel() const { return type == LevelType::RunAfter; }
    bool isSpecialLevel() const;
    bool IsTurnBased() const;
    bool IsTurnBasedVS() const;

protected:
    void onWake() override;
    void onFrame() override;

private:
    void InitializeAlone();
    // Coins and points that are on their way at the end still arrive.
    bool isStillCounting() const { return type == LevelType::GetCoins || type == LevelType::GetScores; }
    void SaveWin();
    static constexpr float finalTime = 1.9f; // of the words at the end

    Routine FinishDelay(float delay);
    Routine ShowEnd(bool isSuccess);
    Routine MusicOff(float delay);
    Routine FailDelay(float delay);
};

}
