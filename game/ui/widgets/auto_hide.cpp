/*
 * Counts down each frame, then switches the object off or destroys it. Enabling refills the time
 * from hideTime, which overrides an earlier setVal.
 */
#include "game/ui/widgets/auto_hide.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(AutoHide, Component, FIELDS(hideTime, isDestroy) METHODS(setVal))

void AutoHide::setVal(float time) {
    _time = time;
    isDestroy = true;
}

void AutoHide::onFrame() {
    _time -= engine::frame::delta();
    if (_time > 0) return;
    if (isDestroy)
        engine::destroy(&object());
    else
        object().setActive(false);
}

}
