#pragma once

#include "game/enemies/enemy_track_info.h"
#include "game/enemies/logics/enemy_attack_behaviour.h"

namespace game {

// Comes from ahead and reaches a point of the road together with the player.
class MeetEnemyLogic : public EnemyAttackBehaviour {
    DESCRIBED(MeetEnemyLogic)
public:
    float distance = 0; // the player's way to the point at first
    std::shared_ptr<EnemyTrackInfo> enemyTrackInfo;
    float curMeetDis = 0;
    int32_t curState = 0;
    bool needFaceToPlayer = false;

    using EnemyAttackBehaviour::EnemyAttackBehaviour;

    void Init(std::shared_ptr<EnemyTrackInfo> enemyTrackInfo, Vector3 target, float distance,
              std::vector<float> backDistance, float meetSpeed, float minMeetAngle, bool needFaceToPlayer);

    void MoveStateFinished() override;
    void MoveStateLogic() override;
    void InitRunState() override;
    void RunStateLogic() override;
    void InitHurtState(float hurtTime) override;
    void HurtStateLogic(bool isFinish, float hurtTime) override;

private:
    void CalcuteInitSpeedMultiple();
    void UpdateEnemyDir();
    float GetCurrentMeetDistance() const { return FindMeetDistance(false); }
    bool GoesOn() const;
};

}
