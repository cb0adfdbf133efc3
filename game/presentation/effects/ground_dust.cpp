#include "game/presentation/effects/ground_dust.h"

#include "game/run/rules/master.h"
#include "game/run/runner/character.h"

#include "engine/physics/character_controller.h"
#include "engine/render/particles.h"

namespace game {

DESCRIBE(GroundDust, Component, FIELDS(character, steps, slide, landing))

void GroundDust::onFrame() {
    const bool wasSliding = isSliding, wasGrounded = isGrounded;
    isGrounded = character->characterController->isGrounded();
    const bool isRunning = isGrounded && Master::IsGameRun(); // not below who flies, nor in a pause
    isSliding = isRunning && character->isRoll;
    if (steps->isPlaying() != isRunning) isRunning ? steps->Play() : steps->Stop();
    if (isSliding != wasSliding) isSliding ? slide->Play() : slide->Stop();
    if (isGrounded && !wasGrounded) {
        landing->Stop();
        landing->Play();
    }
}

}
