/*
 * Reads the character's footing and roll flag each frame and starts or stops three particle
 * systems when they change.
 */
#include "game/presentation/effects/ground_dust.h"

#include "game/run/runner/character.h"

#include "engine/physics/character_controller.h"
#include "engine/render/particles.h"

namespace game {

DESCRIBE(GroundDust, Component, FIELDS(character, steps, slide, landing))

void GroundDust::onFrame() {
    const bool wasSliding = isSliding, wasGrounded = isGrounded;
    isGrounded = character->characterController->isGrounded();
    isSliding = isGrounded && character->isRoll;
    if (steps->isPlaying() != isGrounded) isGrounded ? steps->Play() : steps->Stop(); // none below who flies
    if (isSliding != wasSliding) isSliding ? slide->Play() : slide->Stop();
    // isGrounded begins as true, so a runner who starts on the ground raises no landing dust.
    if (isGrounded && !wasGrounded) {
        landing->Stop();
        landing->Play();
    }
}

}
