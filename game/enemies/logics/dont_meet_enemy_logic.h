/*
 * Declares the logic of an enemy that follows its course to the end and is never pushed off it.
 * One of the two Init methods must be called first, and it settles which legs there are.
 */
#pragma once

#include "game/enemies/logics/enemy_logic_base.h"
#include "game/track/data/types.h"

namespace game {

// Crosses the player's way at its own pace, whatever hits it.
class DontMeetEnemyLogic : public EnemyLogicBase {
    DESCRIBED(DontMeetEnemyLogic)
public:
    DontMeetEnemyMoveType dontMeetType = DontMeetEnemyMoveType::仅空中移动;
    // Set only by InitRunExitData; a move-only enemy has neither.
    std::shared_ptr<BezierUtil> runBezier, exitBezier;
    float moveSpeed = 0, runSpeed = 0, exitSpeed = 0; // on its way in, along runBezier, along exitBezier
    Vector3 pre_pos;
    // The leg to go on with after a hit.
    int32_t curState = 0;
    bool needFaceToPlayer = false;

    using EnemyLogicBase::EnemyLogicBase;

    void InitMoveOnlyData(float moveSpeed, bool needFaceToPlayer);
    void InitRunExitData(std::shared_ptr<BezierUtil> runBezier, std::shared_ptr<BezierUtil> exitBezier,
                         float moveSpeed, float runSpeed, float exitSpeed, bool needFaceToPlayer);
    bool IsMoveOnlyType() const { return dontMeetType == DontMeetEnemyMoveType::仅空中移动; }
    void ExitStateLogic();

    void MoveStateFinished() override;
    void MoveStateLogic() override;
    void InitRunState() override;
    void RunStateLogic() override;
    // Empty because a hit neither stops nor pushes this enemy.
    void InitHurtState(float) override {}
    void HurtStateLogic(bool isFinish, float hurtTime) override;

private:
    void Begin(float moveSpeed, bool needFaceToPlayer);
    // Only raises a flag; RunStateLogic changes the state once the enemy has been placed.
    void OnRunBezierFinished(float) { isCurveEnd = true; }
    void OnExitBezierFinished(float) { Leave(); }
    void UpdateDirect();
    void Leave();
};

}
