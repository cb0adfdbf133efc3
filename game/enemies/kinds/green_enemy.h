/*
 * Declares an enemy that can fade in after an effect, and holds what the fade needs.
 */
#pragma once

#include "game/enemies/kinds/enemy_kind.h"

namespace engine {
class Renderer;
}

namespace game {

// May fade in out of an effect.
class GreenEnemy : public EnemyKind {
    DESCRIBED(GreenEnemy)
public:
    enum class ActionType : int32_t { 无, 特效动画渐显出场 };
    static constexpr int32_t State_Action = 1;

    ActionType actionType = ActionType::无;
    // Counts only the wait before the model appears; the fade goes by the clip.
    float curTime = 0;
    // The one being faded, found by Appear and let go when the fade ends.
    Ref<engine::Renderer> moveRenderer;
    ClipRef actionClip;
    Ref<SceneObject> actionEffect;
    std::shared_ptr<engine::Material> actionMaterial; // with a number "_Alpha"
    float actionDelay = 0;                            // of the effect alone

    // During the entrance it can't be hit.
    bool IsHurtEnabled() override { return curState != State_Action; }
    void Initialization(int32_t actionType) override;
    bool InitGameState(int32_t newState) override;
    bool UpdateGameState() override;
    std::vector<std::string> GetActionType() override;
    float GetActionDelay(int32_t actionType) override;

private:
    void Appear();
    void SetAlpha(float alpha);
};
ENUM_NAMES(GreenEnemy::ActionType)

}
