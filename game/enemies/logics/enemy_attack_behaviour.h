#pragma once

#include "game/enemies/logics/enemy_logic_base.h"

namespace engine {
class Clip;
}

namespace game {

struct EnemyTrackInfo;

// Enemies that attack: they time the clip, and after a hit, which throws them back, they run to where they
// meet the player.
class EnemyAttackBehaviour : public EnemyLogicBase {
    DESCRIBED(EnemyAttackBehaviour)
public:
    float speedMultiple = 0; // of the player's speed
    float attackKeyTime = 0; // into the clip, when it strikes
    bool isAttack = false;   // the clip plays once the player is near enough
    float attackTotalTime = 0, attackDistance = 0;

    Vector3 target;                          // where they meet
    std::vector<float> backDistance{40, 50}; // a hit throws it so far: lowest and highest
    float curBackDis = 0;                    // the present hit
    float meetSpeed = 0;                     // after a hit
    float minMeetAngle = 0;                  // between its way and the player's

    explicit EnemyAttackBehaviour(EnemyBase& enemy);

    void CalculteAttackDistance(bool isRunAfter);
    void CalculteAttackDistance(float enemySpeed);

protected:
    void UpdateAttack(Vector3 target, bool isRunAfter);
    void UpdateAttackTrack(const EnemyTrackInfo& playerTrackInfo, const EnemyTrackInfo& enemyTrackInfo);
    bool UpdateDefendEnemyAttack(Vector3 target);
    std::string GetAttackName() const;
    const std::shared_ptr<engine::Clip>& AttackClip() const;
    float GetEnemySpeed() const;
    // The speedMultiple that covers `way` while the player runs so far along the road; 0 when he doesn't.
    static float SpeedFor(float way, float playerDistance);

    // How far the player still runs to where this enemy can be at the same time; 0: nowhere. Chasers come
    // from behind, at the player's speed and meetSpeed.
    float FindMeetDistance(bool isRunAfter) const;
    // Sets `target` and the speed that brings it there in time. Returns the distance found.
    float AimAtMeetingPoint(bool isRunAfter);
    void StartKnockBack(float hurtTime);
    // How far the hit throws it in this frame.
    float StepKnockBack(float hurtTime);

private:
    bool CheckAttackDir(bool isRunAfter) const;
    void Attack(bool andRun);
};

}
