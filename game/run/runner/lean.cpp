/*
 * Takes the lean from the first source that is in use: tilt, then keys, then a held pointer.
 */
#include "game/run/runner/lean.h"

#include "engine/input/input.h"
#include "engine/input/screen.h"

namespace game {

float leaning() {
    if (const float sensor = engine::input::tilt(); sensor != 0) return sensor * 2;
    if (const float keys = engine::input::axis("Horizontal"); keys != 0) return keys;
    if (!engine::input::isPointerHeld()) return 0;
    // A pointer at three quarters of the width gives 0.5.
    return 2 * engine::input::pointer().x / engine::screen::size().x - 1;
}

}
