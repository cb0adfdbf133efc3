#include "game/hud/run/hurt_show.h"

#include "game/run/player/healthy.h"
#include "game/run/rules/run_scope.h"

#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"

namespace game {

DESCRIBE(HurtShow, Component, FIELDS(edge, heart, pause, edgeTime, heartTime, heartSize))

namespace {

constexpr float standstill = 0.01f;

// From 1 at the hit to 0.
float left(float since, float time) {
    return std::max(0.0f, 1 - since / time);
}

}

void HurtShow::onFrame() {
    if (!Healthy::instance) return;
    const Healthy& health = *Healthy::instance;
    const int32_t now = health.HealthyValue();
    sinceHit += engine::frame::unscaledDelta();
    // A new run may begin with fewer hearts; only a hit protects or kills.
    if (now < hearts && (health.IsGod() || now == 0)) {
        sinceHit = 0;
        Pause();
    }
    hearts = now;
    if (sinceHit >= pause) GoOn();
    if (edge) {
        edge->alpha = left(sinceHit, edgeTime);
        edge->object().setActive(edge->alpha > 0);
    }
    if (heart) heart->setLocalScale(Vector3::one() * engine::lerp(1, heartSize, left(sinceHit, heartTime)));
}

// Slow motion and halts of others go before.
void HurtShow::Pause() {
    if (engine::frame::timeScale() != 1) return;
    engine::frame::setTimeScale(standstill);
    isPaused = true;
    RunScope::hold({this, &HurtShow::GoOn}, Until::End);
}

void HurtShow::GoOn() {
    if (isPaused && engine::frame::timeScale() == standstill) engine::frame::setTimeScale(1);
    isPaused = false;
}

}
