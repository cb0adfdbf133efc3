/*
 * Declares an airborne enemy with a separate dead model.
 */
#pragma once

#include "game/enemies/kinds/enemy_kind.h"

namespace game {

// Stays in the air. Another model shows it dead.
class FlyEnemy : public EnemyKind {
    DESCRIBED(FlyEnemy)
public:
    enum class ActionType : int32_t { 无 };

    ActionType actionType = ActionType::无;
    Ref<engine::ClipPlayer> deadAni;

    void Initialization(int32_t actionType) override;
    int32_t InitAfterDead() override;
    bool UpdateAfterDead() override;
    // Bypasses EnemyKind's version, which would set checkGround when it is hurt, runs or dies.
    bool InitGameState(int32_t) override { return false; }
    std::vector<std::string> GetActionType() override;
};
ENUM_NAMES(FlyEnemy::ActionType)

}
