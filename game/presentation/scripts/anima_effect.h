#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
}

namespace game {

// What appears at a point of an animation.
struct EffectPointTool {
    DESCRIBED(EffectPointTool)
    float animaPoint = 0; // 1 is the state's end
    std::vector<Ref<SceneObject>> effects;
};

// Switches effects on as an animation comes to their points, one after the other.
class AnimaEffect : public Component {
    DESCRIBED(AnimaEffect)
public:
    std::vector<EffectPointTool> effects;
    std::vector<EffectPointTool> cureffects; // still to come
    Ref<engine::Animator> animator;
    float animaInfo = 0; // how far its state is

protected:
    void onEnabled() override { cureffects = effects; }
    void onFrame() override;
};

// Holds the animators on its object and below for a while.
class AnimationDelay : public Component {
    DESCRIBED(AnimationDelay)
public:
    float delay = 0; // seconds
    std::vector<Ref<engine::Animator>> aniamtors;

    Routine Hold();

protected:
    void onEnabled() override;
};

}
