/*
 * Follows a target with numbered sets of distance, height, shift and look height, easing from one
 * set to the next. Choosing a set replaces curAttribute; onLateFrame then draws the current values
 * towards it, places positionTransform and turns it to the look point. onFrame adds a short bob
 * and the shift with the lane. Routines time the speed particles and the enemy's close view, and
 * openEnemy holds off most other sets while that view lasts. Set 0 must exist before Init.
 */
#include "game/presentation/camera/camera_follow_sc.h"

#include "game/presentation/animation/enemy_anim_sc.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"

#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE_ENUM(CameraFollowSc::CameraState, normal, enemy, special)
DESCRIBE(CameraFollowSc, Component,
         STATICS(self)
             FIELDS(attributes, curAttribute, target, positionTransform, Cam, Self, SkyBox, distance, height,
                    lookAtHeight, shiftAngle, heightDamping, rotationDamping, shiftDamping, distanceDamping,
                    currentHeight, currentDistance, currentShift, currentLookatHeight, camPos, isSmoothLook,
                    lookPosition, maxShift, PingPong, EnabledPingPong, h, time, AccParticle, openEffect,
                    Enemy, enemyAnim, healthy, openEnemy, cameraStates)
                 METHODS(Init, SetCameraAttri, SetCameraAttriDirect, SetSmoothLook, StartSpeedEffect,
                         StopSpeedEffect, SpeedEffect, EnemyClose, HideEnemy, GetCurve))

static bool isResting() {
    return Master::GameState() == GameState::Pause || Master::GameState() == GameState::Die;
}

void CameraFollowSc::onWake() {
    self = this;
}

void CameraFollowSc::Init() {
    Self = &object();
    isSmoothLook = false;
    curAttribute = attributes.at(0);
    currentDistance = curAttribute.distance;
    currentHeight = curAttribute.height;
    shiftAngle = curAttribute.shiftAngle;
    lookAtHeight = curAttribute.lookAtHeight;
}

void CameraFollowSc::GetCurve() {
    PingPong = {{{0, 0}, {0.25f, 0.5f}, {0.75f, -0.5f}, {1, 0}},
                engine::CurveEnd::PingPong,
                engine::CurveEnd::PingPong};
}

// ---------------------------------------------------------------- sets

void CameraFollowSc::SetCameraAttri(int32_t id) {
    // While the enemy is close only set 3 gets through; other requests are dropped, not kept for
    // later.
    if (openEnemy && id != 3) return;
    curAttribute = attributes.at(static_cast<size_t>(id));
    // A higher number catches up faster: in a frame of 0.02, height closes 8 percent of its gap at
    // 4 but only 2 percent at 1. onLateFrame uses it for the look height too.
    heightDamping = id == 3 ? 1.0f : id == 2 ? 2.0f : 4.0f;
}

void CameraFollowSc::SetCameraAttriDirect(int32_t id) {
    curAttribute = attributes.at(static_cast<size_t>(id));
    currentDistance = curAttribute.distance;
    currentHeight = curAttribute.height;
    currentShift = curAttribute.shiftAngle;
    lookAtHeight = curAttribute.lookAtHeight;
    // camPos is the point onLateFrame eases from, so it has to jump as well, or the camera would
    // glide over from its old place.
    camPos = target->position() - target->forward() * currentDistance + target->right() * currentShift;
    camPos.y = currentHeight;
    positionTransform->setPosition(camPos);
}

void CameraFollowSc::SetSmoothLook(int32_t sceneId) {
    isSmoothLook = sceneId == 2;
    // Starts from the present look point, so the easing doesn't sweep in from one left over from
    // earlier.
    if (isSmoothLook) lookPosition = target->position() + target->up() * currentLookatHeight;
}

// ---------------------------------------------------------------- effects

void CameraFollowSc::StartSpeedEffect(float duration) {
    stopRoutines("SpeedEffect");
    // Started by name, so the string has to match the method.
    startRoutine("SpeedEffect", duration);
}

void CameraFollowSc::StopSpeedEffect() {
    if (!openEffect) return;
    stopRoutines("SpeedEffect");
    openEffect = false;
    AccParticle->setActive(false);
}

Routine CameraFollowSc::SpeedEffect(float duration) {
    openEffect = true;
    AccParticle->setActive(true);
    co_await engine::seconds(duration);
    openEffect = false;
    AccParticle->setActive(false);
}

// Holds set 1 for 6 seconds, then goes back to set 0 and lets other sets in again. The enemy stays
// visible for one more second while the camera draws away.
Routine CameraFollowSc::EnemyClose() {
    curAttribute = attributes.at(1);
    openEnemy = true;
    ShowEnemy(true);
    // Plays 2 only if healthy is present and its value is below 1; without it, 1.
    if (enemyAnim) enemyAnim->PlayID = healthy && healthy->HealthyValue() < 1 ? 2 : 1;
    co_await engine::seconds(6);
    openEnemy = false;
    curAttribute = attributes.at(0);
    co_await engine::seconds(1);
    ShowEnemy(false);
}

void CameraFollowSc::HideEnemy() {
    stopRoutines("EnemyClose");
    // The stopped routine can't clear this any more, and SetCameraAttri would go on refusing sets.
    openEnemy = false;
    ShowEnemy(false);
}

void CameraFollowSc::ShowEnemy(bool isShown) {
    for (SceneObject* child : Enemy->children()) child->setActive(isShown);
    Enemy->setActive(isShown);
}

// ---------------------------------------------------------------- each frame

void CameraFollowSc::onFrame() {
    if (isResting()) return;
    const float dt = engine::frame::delta();
    if (EnabledPingPong) {
        // The curve's keys reach 0.5 either way, which the factor 0.2 turns into steps of 0.1.
        // They are added to the position each frame until half a second has passed.
        h = PingPong.evaluate(static_cast<float>(engine::frame::now()) * 50) * 0.2f;
        object().setPosition(object().position() + Vector3::up() * h);
        time += dt;
        if (time > 0.5f) {
            EnabledPingPong = false;
            time = 0;
        }
    }
    if (!Cam) return;
    const auto lane = static_cast<float>(PlayerControl::Instance()->character->trackId);
    // Lane 1 with a maxShift of 0.5 heads for a local x of -0.5.
    Cam->object().setLocalPosition(
        lerp(Cam->object().localPosition(), Vector3(-lane * maxShift, 0, 0), 5 * dt));
}

void CameraFollowSc::onLateFrame() {
    if (isResting() || !target) return;
    const float dt = engine::frame::delta();
    const Vector3 place = target->position();
    currentHeight = engine::lerp(currentHeight, place.y + curAttribute.height, heightDamping * dt);
    currentShift = engine::lerp(currentShift, curAttribute.shiftAngle, rotationDamping * dt);
    currentDistance = engine::lerp(currentDistance, curAttribute.distance, distanceDamping * dt);
    currentLookatHeight = engine::lerp(currentLookatHeight, curAttribute.lookAtHeight, heightDamping * dt);
    const Vector3 wanted = place - target->forward() * currentDistance + target->right() * currentShift;
    camPos = lerp(camPos, wanted, 3 * dt);
    // Replaces the height just eased with the rest, so height follows heightDamping alone.
    camPos.y = currentHeight;
    positionTransform->setPosition(camPos);
    const Vector3 look = place + target->up() * currentLookatHeight;
    if (isSmoothLook) lookPosition = lerp(lookPosition, look, 10 * dt);
    // Turned after it has been moved, so that the aim fits the new place.
    positionTransform->lookAt(isSmoothLook ? lookPosition : look);
    if (SkyBox) SkyBox->setPosition(object().position());
}

}
