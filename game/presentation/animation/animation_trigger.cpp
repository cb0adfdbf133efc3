/*
 * Puts another object's default clip at its first pose when switched on, and plays it from there
 * when the player enters. A target that is empty or has no ClipPlayer is passed over.
 */
#include "game/presentation/animation/animation_trigger.h"

#include "game/core/log/tobrin_log.h"

#include "engine/animation/clip_player.h"
#include "engine/physics/collider.h"

namespace game {

using engine::ClipPlayer;

DESCRIBE(AnimationTrigger, Component, FIELDS(target, isTriggerd))

static ClipPlayer* playerOf(const Ref<SceneObject>& target) {
    return target ? target->get<ClipPlayer>().get() : nullptr;
}

void AnimationTrigger::onEnabled() {
    ClipPlayer* player = playerOf(target);
    if (!player) return;
    TobrinLog::Log("resetAnimation!!!!!!!!!!!!!!!!!!!");
    player->defaultState().time = 0;
    player->play();
    // Sampled between play and stop, so the target takes the pose of time 0 and doesn't run on.
    player->sample();
    player->stop();
}

void AnimationTrigger::onTriggerEnter(engine::Collider& other) {
    // Entering doesn't set isTriggerd, so each pass starts the clip over until somebody else sets
    // it.
    if (isTriggerd || other.object().tag() != "Player" || other.object().name() != "Player") return;
    ClipPlayer* player = playerOf(target);
    if (!player) return;
    player->defaultState().time = 0;
    player->play();
}

}
