#pragma once

#include "game/enemies/logics/enemy_attack_behaviour.h"
#include "game/enemies/logics/enemy_path_move.h"

namespace game {

// Stands until a hit makes it run at the player.
class StaticEnemyLogic : public EnemyAttackBehaviour {
    DESCRIBED(StaticEnemyLogic)
public:
    std::vector<int32_t> standId; // of the enemy's standClip, in playing order
    float curMeetDis = 0;
    EnemyPathMove pathMove;
    Vector3 oriPos; // its place
    Ref<SceneObject> startTrans;

    using EnemyAttackBehaviour::EnemyAttackBehaviour;

    void Init(Vector3 target, std::vector<float> backDistance, float meetSpeed, float minMeetAngle,
              std::vector<int32_t> standId, const EnemyControl& eCtrl);
    // Once through its stand clips. False when it has none, or runs.
    bool PlayStands();
    float GetMeetSpeed() const { return meetSpeed; }
    void InitMovePath();

    void MoveStateFinished() override {}
    void MoveStateLogic() override {}
    void InitRunState() override;
    void RunStateLogic() override;
    void InitHurtState(float hurtTime) override;
    void HurtStateLogic(bool isFinish, float hurtTime) override;
};

}
