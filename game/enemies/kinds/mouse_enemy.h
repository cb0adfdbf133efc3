#pragma once

#include "game/enemies/kinds/enemy_kind.h"
#include "game/run/runner/ranges.h"

namespace game {

// Comes in a barrel, which takes the first hit.
class MouseEnemy : public EnemyKind {
    DESCRIBED(MouseEnemy)
public:
    enum class ActionType : int32_t { 无, 变成桶, 特效出场 };
    static constexpr int32_t State_Action = 1, State_Barrel_Dead = 2, State_Barrel_Move = -1,
                             State_Barrel_Run = -2, State_Bomb = -3, State_Barrel_Exit = -5;

    Ref<engine::ClipPlayer> barrelAni, barrelBombAni; // whole and bursting
    ActionType actionType = ActionType::无;
    ClipRef changeClip, appearClip; // into the barrel and out of it
    ClipRef barrelMoveClip, barrelRunClip, barrelExitClip;
    Ref<SceneObject> actionEffect, bombEffect; // of the entrance; of a barrel that the mouse outlives
    float actionDelay = 0;                     // of the entrance with an effect
    FloatRange selfBombRange;
    bool isShowMouse = false; // out of its barrel
    float curTime = 0;
    bool isSelfBomb = false;  // the barrel bursts by itself near the player …
    float curSelfBombDis = 0; // … so near
    bool isPlayBombAni = true;
    bool isBarrelDead = false;     // the mouse dies with its barrel
    bool isBombDeadEffect = false; // that fades

    void SetSpecialData(bool isSelfBomb, bool isBarrelDead);
    // Breaks the barrel and kills the mouse in it. False when it's out, or dead.
    bool MouseBarrelDead();

    bool IsHurtEnabled() override { return curState != State_Action; }
    void Initialization(int32_t actionType) override;
    bool InitGameState(int32_t newState) override;
    bool UpdateGameState() override;
    bool CanLostBlood() override { return isShowMouse; }
    std::vector<std::string> GetActionType() override;
    float GetActionDelay(int32_t actionType) override;

private:
    void KeepMoving();
    void CheckSelfBomb();
    void UpdateEntrance();
    void UpdateBarrelDead();
    void OpenBarrel();
    void DieInBarrel();
    void JumpOut();
};
ENUM_NAMES(MouseEnemy::ActionType)

}
