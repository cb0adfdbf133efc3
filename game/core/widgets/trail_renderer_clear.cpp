/*
 * Cuts the trail to almost nothing when an object returns before its old trail has run out, and
 * soon gives it back its length. onDisabled notes the moment of hiding, onEnabled compares it and
 * onFrame restores.
 */
#include "game/core/widgets/trail_renderer_clear.h"

#include "engine/base/describe.h"
#include "engine/render/particles.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(TrailRendererClear, Component)

void TrailRendererClear::onWake() {
    rend = object().get<engine::TrailRenderer>();
    if (!rend) return setEnabled(false);
    time = rend->time;
    hideTime = -time; // it was nowhere before
}

void TrailRendererClear::onDisabled() {
    if (isUpdate && rend) rend->time = time;
    isUpdate = false;
    hideTime = engine::frame::now();
}

void TrailRendererClear::onEnabled() {
    const double shown = engine::frame::now() - time;
    // With a trail of 2 seconds hidden at 10, a return at 11 gives 9 < 10 and shortens it.
    // hideTime becomes 9.02, so onFrame restores the length just after 11.02. A return at 12
    // changes nothing.
    if (shown >= hideTime) return;
    rend->time = 0.01f;
    isUpdate = true;
    hideTime = shown + 0.02;
}

void TrailRendererClear::onFrame() {
    if (!isUpdate || engine::frame::now() - time <= hideTime) return;
    rend->time = time;
    isUpdate = false;
}

}
