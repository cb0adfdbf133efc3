#pragma once

#include "engine/tween/tween_animation.h"

namespace game {

// The rhythm in which panels, windows and tips come and go: a TweenAnimation that lasts as long as all
// others.
class ThemeTween : public engine::TweenAnimation {
    DESCRIBED(ThemeTween)
public:
    static constexpr float time = 0.25f;

    ThemeTween() { duration = time; }
};

}
