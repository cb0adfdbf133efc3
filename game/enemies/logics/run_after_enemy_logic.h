#pragma once

#include "game/enemies/enemy_track_info.h"
#include "game/enemies/logics/enemy_attack_behaviour.h"
#include "game/enemies/logics/enemy_path_move.h"

namespace game {

// Chases the player along the road, keeps pace for a while, then attacks.
class RunAfterEnemyLogic : public EnemyAttackBehaviour {
    DESCRIBED(RunAfterEnemyLogic)
public:
    static constexpr int32_t Run_State_Chase = 0, Run_State_Still = 1, Run_State_Catch = 2,
                             Run_State_AfterHurt = 3;

    std::shared_ptr<EnemyTrackInfo> enemyTrackInfo; // where it is
    float trackShift = 0, trackHeight = 0;          // to the right of the road's path, and above it
    float moveSpeed = 0;                            // on its way in
    float runSpeed = 0;                             // faster than the player
    float stillDuration = 0, stillDistance = 0;     // how long and how far behind it keeps pace
    Vector3 pre_pos;
    int32_t curRunState = 0;
    float totalMeetDis = 0, curMeetDis = 0; // the way to the player's side: whole, and done
    EnemyPathMove pathMove;
    Ref<SceneObject> endTrans;
    bool needFaceToPlayer = false;
    bool isHurtAlongTrack = false; // hits throw it back along the road
    int32_t curState = 0;
    bool isBackTrack = false; // the present hit does
    float initTrackShift = 0, initTrackHeight = 0;

    using EnemyAttackBehaviour::EnemyAttackBehaviour;

    void Init(std::shared_ptr<EnemyTrackInfo> enemyTrackInfo, float trackShift, float trackHeight,
              float moveSpeed, float runSpeed, float stillDuration, float stillDistance,
              std::vector<float> backDistance, float meetSpeed, float minMeetAngle, bool isHurtAlongTrack,
              const EnemyControl& eCtrl);
    void InitMovePath();

    void MoveStateFinished() override;
    void MoveStateLogic() override;
    void InitRunState() override;
    void RunStateLogic() override;
    void InitHurtState(float hurtTime) override;
    void HurtStateLogic(bool isFinish, float hurtTime) override;

private:
    float Gap() const; // of the player before it; not a number when they are too far apart
    Vector3 GetEnemyTrackPosition() const;
    void PlaceOnRoad();
    void Chase(float dt);
    void KeepPace(float dt);
    void Catch(float dt);
    void ResetMeetTrackInfo();
    void ResetMeetInfo();
    bool GoesOn() const { return !isHurtInterrupt && curState == -1; }
};

}
