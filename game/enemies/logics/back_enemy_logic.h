#pragma once

#include "game/enemies/enemy_track_info.h"
#include "game/enemies/logics/enemy_attack_behaviour.h"
#include "game/enemies/logics/enemy_path_move.h"
#include "game/track/data/types.h"

namespace game {

// Runs backwards before the player for a while, then rushes at him, flees or stays.
class BackEnemyLogic : public EnemyAttackBehaviour {
    DESCRIBED(BackEnemyLogic)
public:
    static constexpr int32_t State_Near = 1, State_Still = 2, State_Attack = 3, State_Exit = 4;

    std::shared_ptr<EnemyTrackInfo> enemyTrackInfo; // where it is
    BackEnemyAttackType attackType = BackEnemyAttackType::冲向主角;
    float distance = 0;                                 // the player's way to `target` at first
    float stopDistance = 0;                             // and what is left of it when the enemy arrives
    float stillTotalDistance = 0, curStillDistance = 0; // to run backwards: whole, and done
    float trackShift = 0, trackHeight = 0;              // to the right of the road's path, and above it
    int32_t runState = 0;
    EnemyPathMove pathMove;
    bool needFaceToPlayer = false;
    int32_t curState = 0;

    using EnemyAttackBehaviour::EnemyAttackBehaviour;

    void Init(std::shared_ptr<EnemyTrackInfo> enemyTrackInfo, Vector3 target, BackEnemyAttackType attackType,
              float distance, float stopDistance, float stillTotalDistance, std::vector<float> backDistance,
              float meetSpeed, float minMeetAngle, float trackShift, float trackHeight,
              const EnemyControl& eCtrl);
    void InitMovePath();

    void MoveStateFinished() override;
    void MoveStateLogic() override;
    void InitRunState() override;
    void RunStateLogic() override;
    void InitHurtState(float hurtTime) override;
    void HurtStateLogic(bool isFinish, float hurtTime) override;

private:
    void CalcuteInitSpeedMultiple();
    Vector3 GetEnemyTrackPosition() const;
    void RunBackwards();
    void Act();
    void ResetMeetAgain();
    bool GoesOn() const { return !isHurtInterrupt && curState == -1; }
};

}
