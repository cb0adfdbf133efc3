/*
 * Does two independent jobs: onFrame measures the distance to the player and plays the hit
 * animation once, while onTriggerEnter sends whatever has a CharacterControl to lane param.
 */
#include "game/run/player/player_action_utils.h"

#include "game/run/player/player_control.h"

#include "engine/animation/animator.h"
#include "engine/physics/collider.h"

namespace game {

DESCRIBE(PlayerActionUtils, Component,
         FIELDS(actionType, param, turnSpeed, hitAniDistance, ani, player, ishitAni))

void PlayerActionUtils::onWake() {
    ani = object().getBelow<engine::Animator>(true);
    player = PlayerControl::Instance();
}

void PlayerActionUtils::onEnabled() {
    ishitAni = false;
}

void PlayerActionUtils::onFrame() {
    if (!player || ishitAni) return;
    // With the default of 7, a player exactly 7 away already sets it off.
    if (distance(player->object().position(), object().position()) > hitAniDistance) return;
    // Set even without an animator, which ends the measuring until onEnabled.
    ishitAni = true;
    if (ani) ani->setTrigger("IsHit");
}

void PlayerActionUtils::onTriggerEnter(engine::Collider& other) {
    if (CharacterControl* runner = other.object().get<CharacterControl>())
        runner->MoveToTargetTrack(param, turnSpeed);
}

}
