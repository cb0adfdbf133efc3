/*
 * Plays the jump, waits out its length, then loops the waiting clip. The first frame also sets the
 * child's place once, and disabling returns it to a fixed spot.
 */
#include "game/menu/models/start_scene_flog.h"

#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(StartSceneFlog, Component, FIELDS(ani, child))

void StartSceneFlog::onFirstFrame() {
    startRoutine(Jump());
    const float length = ani->state("JumpFromWater").length();
    child->setLocalPosition(engine::slerp(child->localPosition(), {}, std::min(length, 1.0f)));
}

Routine StartSceneFlog::Jump() {
    ani->play("JumpFromWater");
    co_await engine::seconds(ani->state("JumpFromWater").length());
    // Set before playing, so that the wait doesn't end with the clip.
    ani->state("AwaitLocal").wrap = engine::WrapMode::Loop;
    ani->play("AwaitLocal");
}

void StartSceneFlog::onDisabled() {
    child->setLocalPosition({1.831609f, -1.529627f, -1.661295f});
}

}
