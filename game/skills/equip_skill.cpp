/*
 * Runs the close-up of a skill being equipped: it borrows the run's camera settings, pauses the
 * run and moves a clock from which GetCameraPosition() works out the swing. RotateIn() opens it,
 * RotateOut() only swings back, and OnClose() has to follow to return the camera and resume the
 * run. startGame marks that the settings are borrowed, and it guards both the saving and the
 * giving back.
 */
#include "game/skills/equip_skill.h"

#include "game/presentation/camera/camera_follow.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/types.h"
#include "game/ui/panels/show.h"

#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(CameraAttribute, void, FIELDS(backgroundColor, cullingMask, fieldOfView))
DESCRIBE(EquipSkill, Component,
         FIELDS(target, particle, bg, lightEffect, height, radius, timeIn, timeOut, curTime, cameraAttribute,
                tmpAttribute, startGame, isRotateIn)
             METHODS(RotateIn, RotateOut, OnClose, ChangeCameraAttribute, ResetCameraAttribute,
                     GetCameraPosition))

namespace {

void apply(const CameraAttribute& attribute) {
    engine::Camera& camera = *CameraFollow::Instance->cam;
    camera.background = attribute.backgroundColor;
    camera.mask = attribute.cullingMask;
    camera.fieldOfView = attribute.fieldOfView;
}

}

void EquipSkill::onWake() {
    instance = this;
}

void EquipSkill::ChangeCameraAttribute() {
    // Saves before applying; a second call in a row would save the close-up's own settings as the
    // ones to restore.
    const engine::Camera& camera = *CameraFollow::Instance->cam;
    tmpAttribute.backgroundColor = camera.background;
    tmpAttribute.cullingMask = camera.mask;
    tmpAttribute.fieldOfView = camera.fieldOfView;
    apply(cameraAttribute);
}

void EquipSkill::ResetCameraAttribute() {
    // Needs an earlier ChangeCameraAttribute(); otherwise it applies the defaults of tmpAttribute.
    apply(tmpAttribute);
}

void EquipSkill::RotateIn() {
    // Saved only on the first call, so that swinging in again does not overwrite the run's
    // settings.
    if (!std::exchange(startGame, true)) ChangeCameraAttribute();
    RunScope::hold({this, &EquipSkill::GiveBackCamera});
    isRotateIn = true;
    curTime = 0;
    show(bg, true);
    show(lightEffect, true);
    // hasPaused_ stays unset then, so OnClose() leaves that pause in place.
    if (Master::GameState() == GameState::Pause) return; // the player's own pause
    hasPaused_ = true;
    Master::setGameState(GameState::Pause);
}

void EquipSkill::RotateOut() {
    isRotateIn = false;
    // The way back counts down from timeOut to 0, while the way in counts up to timeIn.
    curTime = timeOut;
    StopParticles();
}

void EquipSkill::OnClose() {
    if (!startGame) return;
    GiveBackCamera();
    // Resumes only a pause made here and still in force; another state set meanwhile is kept.
    if (std::exchange(hasPaused_, false) && Master::GameState() == GameState::Pause)
        Master::setGameState(GameState::Running);
}

// Returns the camera and hides the effects without touching the game state, and does nothing the
// second time.
void EquipSkill::GiveBackCamera() {
    if (!std::exchange(startGame, false)) return;
    ResetCameraAttribute();
    show(bg, false);
    show(lightEffect, false);
    StopParticles();
}

// Does not ask for the game state, because the clock has to run while the run is paused.
void EquipSkill::onFrame() {
    if (!startGame) return;
    const float dt = engine::frame::delta();
    if (!isRotateIn) {
        curTime = std::max(curTime - dt, 0.0f);
    } else if (curTime < timeIn) {
        curTime = std::min(curTime + dt, timeIn);
        // min() lands exactly on timeIn, so the comparison holds: 0.49 plus 0.02 with timeIn 0.5
        // gives 0.5. The next frame no longer enters this branch, so the particles start once.
        if (curTime == timeIn) StartParticles();
    }
}

void EquipSkill::StartParticles() {
    if (!particle) return;
    particle->setActive(true);
    for (engine::ParticleSystem* each : particle->getAllBelow<engine::ParticleSystem>(true)) {
        each->Clear(false);
        each->Play(false);
    }
}

void EquipSkill::StopParticles() {
    if (!particle) return;
    for (engine::ParticleSystem* each : particle->getAllBelow<engine::ParticleSystem>(true)) {
        each->Stop(false);
        each->Clear(false);
    }
    particle->setActive(false);
}

// Half around the target while it swings in, and back again.
Vector3 EquipSkill::GetCameraPosition() const {
    const float whole = isRotateIn ? timeIn : timeOut;
    // Both ways share one scale: halfway is 0.5 and a turn of 90 degrees. The end of the way in
    // and the start of the way back both give 1, or 180 degrees, even if timeIn and timeOut
    // differ.
    const float part = whole > 0 ? curTime / whole : 1;
    const Vector3 way = Quaternion::euler(0, part * 180, 0) * target->forward();
    return target->position() + Vector3::up() * height + target->rotation() * way * radius;
}

}
