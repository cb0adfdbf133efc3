/*
 * Runs the camera and the effects while the runner drops through a portal. Begin takes the camera
 * from CameraFollow and shows the shaft and streaks. From then on onLateFrame works out how far
 * the view is turned down and Look applies it, until the runner lands or flies and End hands the
 * camera back. isFalling guards the whole cycle, so a second Begin or End does nothing.
 */
#include "game/road/travel/portal_fall.h"

#include "game/presentation/camera/camera_follow.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/character.h"
#include "game/skills/skill_manager.h"

#include "engine/physics/character_controller.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(PortalFall, Component,
         FIELDS(shaft, streaks, shaftDepth, height, widening, clearance, turnTime, turnHeight)
             METHODS(Begin, End))

void PortalFall::onWake() {
    instance = this;
}

void PortalFall::Begin() {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (isFalling || !camera || !camera->target) return;
    isFalling = true;
    time = 0;
    // Kept for the whole fall, since the shaft's height and the provisional bottom are both
    // measured from it.
    entrance = PlayerControl::Instance()->object().position().y;
    camera->Disable();
    // AdjustCameraPos moves the camera, so its place is read first. The difference is what Look
    // adds back and fades out, which keeps the picture from jumping when the fall begins.
    const Vector3 place = camera->tr->position();
    camera->AdjustCameraPos();
    before = place - camera->tr->position();
    shaft->setActive(true);
    streaks->setActive(true);
    RunScope::hold({this, &PortalFall::End});
}

void PortalFall::End() {
    if (!std::exchange(isFalling, false)) return;
    shaft->setActive(false);
    streaks->setActive(false);
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (!camera) return;
    // It goes on from here, without easing down from the old road.
    camera->cam->near = camera->cameraNear;
    camera->ResetSlopeLerp();
    camera->isTrackRecord = false;
    camera->preTargetPosY = camera->target->position().y;
    camera->SetCameraPos(camera->tr->position());
    camera->EnableCamera();
}

// Empty unless he is falling. Before the other road is known the bottom is taken as 150 below the
// entrance: from a height of 10 that is -140.
std::optional<float> PortalFall::Bottom() const {
    if (!isFalling) return {};
    const GroundManager& road = *GroundManager::Instance();
    return road.isTimeTravel ? road.timeTravelEndPos.y : entrance - 150;
}

void PortalFall::onLateFrame() {
    if (!isFalling) return;
    const Character& runner = *PlayerControl::Instance()->character;
    // Time stands still here too, so the turn resumes where it was interrupted.
    if (SkillManager::isYiJiBiSha || runner.isSkillEquip) return; // a close-up has the camera
    time += engine::frame::delta();
    const float left = runner.object().position().y - *Bottom();
    // The first factor turns the view down as the fall starts, the second turns it back near the
    // landing. With the default values, 0.15 seconds in and 25 above the bottom, both are 0.5 and
    // the view is a quarter of the way down.
    Look(engine::smoothStep(0, 1, time / turnTime) * engine::smoothStep(0, 1, left / turnHeight));
    // Or he was carried over it, or flies on.
    const bool isFlying = runner.isFly && !runner.isPlayFlyAni;
    if (!runner.isTimeTravel && (isFlying || runner.characterController->isGrounded())) End();
}

void PortalFall::Look(float down) {
    CameraFollow& camera = *CameraFollow::Instance;
    const SceneObject& runner = PlayerControl::Instance()->object();
    camera.AdjustCameraPos();
    const Vector3 hero = runner.position() + Vector3::up();
    // The camera also stands a little behind him. The runner's forward serves as the up direction
    // of the look, because the world's up would be almost parallel to a view this steep.
    const Vector3 above = hero + Vector3::up() * height - runner.forward() * 1.5f;
    const Quaternion look = Quaternion::lookRotation(hero - above, runner.forward());
    // At time 0 the whole offset is added, which puts the camera where it stood before Begin.
    // After turnTime nothing of it is left.
    const Vector3 behind = camera.tr->position() + before * (1 - engine::smoothStep(0, 1, time / turnTime));
    camera.tr->setPose(lerp(behind, above, down), slerp(camera.tr->rotation(), look, down));
    camera.cam->fieldOfView = camera.fieldOfView + widening * down;
    // The near plane moves three times as fast as the view and has reached clearance when down is
    // a third.
    camera.cam->near = engine::lerp(camera.cameraNear, clearance, std::min(down * 3, 1.0f));
    shaft->setPose({hero.x, entrance - shaftDepth, hero.z}, {});
}

}
