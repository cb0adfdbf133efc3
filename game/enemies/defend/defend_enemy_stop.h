#pragma once

#include "game/engine.h"

namespace game {

class CameraParameterRecorder;
class DefendEnemyObstacle;
class EnemyBase;
class EnemyControl;
class StoryControl;

// Halts the runner: for some time, or until he has fought off the enemies that defend this place.
class DefendEnemyStop : public Component {
    DESCRIBED(DefendEnemyStop)
public:
    int32_t maxEnemyCount = 5; // at once
    float distance = 80;       // what stands nearer belongs to it
    bool justStopPlayer = false;
    float stopPlayerTime = 0;
    bool isPlayerStop = false, isPause = false;   // the runner is there; it's over
    std::vector<Ref<EnemyControl>> enemyCtrlList; // still to come, by time
    float curTime = 0;
    std::vector<Ref<EnemyBase>> enemyList; // alive
    bool isTimeLocked = false;             // until they are gone
    std::vector<Ref<DefendEnemyObstacle>> defendObstacleList;
    std::vector<Ref<CameraParameterRecorder>> cameraParamList;
    std::vector<Ref<StoryControl>> storyControlList;
    float stopTimer = 0;

    void RemoveEnemyEvt(Ref<EnemyBase> enemy);
    static int32_t ComparisonAppearTime(Ref<EnemyControl> a, Ref<EnemyControl> b);

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;

private:
    void HoldRunner(float ahead);
    void CollectStage();
    void RunStage();
    void RunHalt();
    void FireCues();
    void ApplyCameras();
    void Release();
    // The runner has gone: on a rainbow, as a robot, through the air.
    void Abandon();
};

}
