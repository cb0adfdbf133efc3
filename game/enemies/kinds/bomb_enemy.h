#pragma once

#include "game/enemies/kinds/enemy_kind.h"

namespace game {

// Explodes when it has died.
class BombEnemy : public EnemyKind {
    DESCRIBED(BombEnemy)
public:
    enum class ActionType : int32_t { 无 };

    ActionType actionType = ActionType::无;
    Ref<engine::ClipPlayer> dead1Ani, dead2Ani; // the dead one: either of these
    Ref<SceneObject> bombEffect;
    AnimationKeyFrame bomb1KeyFrame, bomb2KeyFrame; // when they explode
    float bombEffectTime = 0;                       // left
    float keyFrameTime = 0, curTime = 0;            // the explosion, and since death
    bool showBombEffect = false;                    // it has exploded
    Ref<engine::ClipPlayer> curDeadAni;
    AnimationKeyFrame curKeyFrame;

    void Initialization(int32_t actionType) override;
    int32_t InitAfterDead() override;
    bool UpdateAfterDead() override;
    std::vector<std::string> GetActionType() override;
};
ENUM_NAMES(BombEnemy::ActionType)

}
