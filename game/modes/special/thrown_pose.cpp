/*
 * Shows a throw as a bounce: Fly starts the bounce and the camera's speed particles, and Land ends
 * both. Both need a living PlayerControl.
 */
#include "game/modes/special/thrown_pose.h"

#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"
#include "game/run/runner/running.h"

namespace game {

DESCRIBE(ThrownPose, Component, METHODS(Fly, Land))

namespace {

void showSpeed(bool isShown) {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (camera && camera->AccParticle) camera->AccParticle->setActive(isShown);
}

}

// As from a trampoline: the camera rises with him.
void ThrownPose::Fly() {
    PlayerControl& player = *PlayerControl::Instance();
    player.character->isBounce = true;
    player.OnBounceJump(0);
    showSpeed(true);
}

void ThrownPose::Land() {
    const PlayerControl& player = *PlayerControl::Instance();
    // The bounce may be over before the clip calls Land(), and is then not ended twice; the
    // particles go off either way.
    if (player.character->isBounce) player.running->EndBounce();
    showSpeed(false);
}

}
