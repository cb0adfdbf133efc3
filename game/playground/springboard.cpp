/*
 * Sends Spring with the height to whatever enters the trigger, and counts, announces and swings
 * the cloth only if somebody took it. The swing runs as a routine over the following frames.
 */
#include "game/playground/springboard.h"

#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

#include <cmath>

namespace game {

DESCRIBE(Springboard, Component, FIELDS(height, cloth, jumps, onThrown) METHODS(Swing))

void Springboard::onTriggerEnter(engine::Collider& other) {
    if (!other.object().send("Spring", height)) return; // nobody there who can jump
    ++jumps;
    onThrown();
    startRoutine(Swing());
}

Routine Springboard::Swing() {
    for (float time = 0; cloth && time < 0.6f; time += engine::frame::delta()) {
        // The swing dies down with time: depth starts at 0.6, which squeezes the cloth to 0.4 of
        // its height, and a negative cosine stretches it above 1.
        const float depth = std::cos(time * 25) * (0.6f - time);
        cloth->setLocalScale({1, 1 - depth, 1});
        co_await engine::nextFrame();
    }
    // The last frame may leave a small rest of the swing.
    if (cloth) cloth->setLocalScale(Vector3::one());
}

}
