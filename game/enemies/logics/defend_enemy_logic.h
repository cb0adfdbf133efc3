/*
 * Declares the logic of an enemy that closes in on a player at rest and strikes him at intervals.
 * The enemy's states call the overrides, while the flags carry the progress of the fight from
 * frame to frame.
 */
#pragma once

#include "game/enemies/logics/enemy_attack_behaviour.h"

namespace game {

// Held only by pointer here, so code that reads its members must include the full definition.
struct DefendEnemyData;

// Attacks the player who was brought to a halt.
class DefendEnemyLogic : public EnemyAttackBehaviour {
    DESCRIBED(DefendEnemyLogic)
public:
    std::shared_ptr<BezierUtil> runBezier; // none: it runs straight
    std::shared_ptr<DefendEnemyData> defendEnemyData;
    // Place in the last frame, from which the direction of travel is taken.
    Vector3 pre_pos;
    // On runBezier until a hit interrupts; the first swing has begun.
    bool isCurveMove = false, isAttackState = false;
    bool isHurt = false;      // a blow is on its way
    bool isEnemyStop = false; // struck, and comes no nearer
    bool needFaceToPlayer = false;
    // Where this logic stands, kept apart from enemy->curState so that a hit can tell what it
    // broke into.
    int32_t curState = 0;
    float waitAfterShowTimer = 0;

    using EnemyAttackBehaviour::EnemyAttackBehaviour;

    void Init(std::shared_ptr<BezierUtil> runBezier, std::shared_ptr<DefendEnemyData> data,
              bool needFaceToPlayer);
    void WaitAfterShowStateLogic();
    bool isHitObstacale() const;
    bool IsSkillProtected() const;
    bool CheckEnemyData() const { return defendEnemyData != nullptr; }

    void MoveStateFinished() override;
    void MoveStateLogic() override;
    void InitRunState() override;
    void RunStateLogic() override;
    void InitHurtState(float hurtTime) override;
    void HurtStateLogic(bool isFinish, float hurtTime) override;

private:
    void StartRun();
    void UpdateDirect();
    void Attack();
    void Stand();
    // True when a hit doesn't stop the way in: the enemy keeps moving and isn't knocked back.
    bool GoesOn() const { return !isHurtInterrupt && curState == -1; }
};

}
