#pragma once

#include "game/engine.h"

#include "engine/tween/tween.h"

namespace engine {
class Slider;
}

namespace game {

// An upgrade that the player sees: a spark flies to the end of the bar's filling, then the bar runs on.
//     upgradeTrail.fly(*m_slider, {this, [this] { … }})
struct UpgradeTrail {
    Ref<SceneObject> spark; // template; it starts where this one stands
    Vector3 middle;         // of its way, seen from the bar
    float flyTime, barTime;

    engine::TweenHandle fly(engine::Slider& bar, float to) const;
    static void stop(); // another page has been turned to
};

}
