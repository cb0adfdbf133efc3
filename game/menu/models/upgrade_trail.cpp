/*
 * Sends a copy of the spark along a curve to the end of a bar's filling and starts the bar's own
 * tween when the flight time is over.
 */
#include "game/menu/models/upgrade_trail.h"

#include "game/ui/animation/bezier.h"
#include "game/ui/widgets/ui_on_disable_destroy.h"

#include "engine/ui/control.h"

namespace game {

namespace {

constexpr char barTween[] = "m_slider_upgrade";

}

engine::TweenHandle UpgradeTrail::fly(engine::Slider& bar, float to) const {
    SceneObject& flying = engine::clone(*spark, spark->parent());
    flying.setActive(true);
    flying.getOrAdd<UIOnDisableDestroy>().init(flyTime);
    flying.setParent(&bar.object());
    auto& curve = flying.getOrAdd<Bezier>();
    curve.m_duration = flyTime;
    const float width = bar.object().rect().size().x;
    // The target counts from the bar's centre: at width 200 and share 0.75, x is 50.
    curve.initWithVec3(flying.localPosition(), middle, {width * (bar.share() - 0.5f), 0, 0});

    // The id is shared by all bars, so this halts an earlier run before the new one takes it.
    stop();
    return engine::tween::value(bar.value(), to, barTime, {&bar, &engine::Slider::setValue})
        .delay(flyTime)
        .id(barTween);
}

void UpgradeTrail::stop() {
    engine::tween::pause(barTween);
}

}
