/*
 * Throws an obstacle's child at a random collide point of the camera, holds it there while a clip
 * plays and then marks the obstacle for recycling. StartCollide picks the point, pauses the
 * obstacle and sets showEffect, without which onFrame does nothing. Hit begins the second phase by
 * setting isFall. Enabling clears both flags, so the same object can be thrown again.
 */
#include "game/obstacles/obstacle/on_collide_camera.h"

#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"
#include "engine/base/random.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(OnCollideCamera, Component,
         FIELDS(rollClip, fallClip, speed, anim, distance, showEffect, isFall, target, curTime, totalTime,
                initPos, obstacle)
             METHODS(StartCollide, GetMoveTotalTime, GetRightDistance, GetUpDistance, CheckCollideScreen))

void OnCollideCamera::onEnabled() {
    if (engine::Collider* collider = object().get<engine::Collider>()) collider->setEnabled(true);
    anim = object().getBelow<engine::ClipPlayer>(true);
    showEffect = isFall = false;
    // The last flight ended at the camera, so the child has to return to its parent's origin.
    object().setLocalPosition({});
    if (const SceneObject* parent = object().parent()) obstacle = parent->get<ObstacleComponent>();
}

void OnCollideCamera::StartCollide() {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (!camera || camera->collidePoints.empty() || !obstacle) return;
    const auto count = static_cast<int32_t>(camera->collidePoints.size());
    target = camera->collidePoints[static_cast<size_t>(engine::random::range(0, count))];
    if (anim && rollClip) anim->play(rollClip->name());
    showEffect = true;
    if (engine::Collider* collider = object().get<engine::Collider>()) collider->setEnabled(false);
    obstacle->isPause = true;
    totalTime = GetMoveTotalTime();
    initPos = object().position();
    curTime = 0;
    // With the parent facing the player, the child's forward axis, along which onFrame moves it,
    // leads towards him.
    object().parent()->setForward(-PlayerControl::Instance()->trans->forward());
}

// Distance along the player's forward axis over the closing speed: 30 ahead at speeds 10 and 20
// takes 1. A target level with the object or beyond it gives zero or less.
float OnCollideCamera::GetMoveTotalTime() const {
    const PlayerControl& player = *PlayerControl::Instance();
    const float ahead = dot(player.trans->forward(), object().position() - target->position());
    return ahead / (player.currentSpeed + speed);
}

// Positive when the object lies to its own right of the target, which is why onFrame subtracts it.
float OnCollideCamera::GetRightDistance() const {
    return dot(object().right(), object().position() - target->position());
}

float OnCollideCamera::GetUpDistance() const {
    return dot(object().up(), object().position() - target->position());
}

bool OnCollideCamera::CheckCollideScreen(Vector3 position) const {
    const Vector3 forward = GameControl::instance->playerControl->trans->forward();
    return dot(forward, object().position() - position) <= 0;
}

void OnCollideCamera::onFrame() {
    if (!showEffect || !target) return;
    if (isFall) {
        // Copied on each frame so that the object stays on the point while that moves.
        object().setPosition(target->position());
        if (anim && anim->isPlaying()) return;
        showEffect = false;
        obstacle->isRecycle = true;
        return;
    }
    // Keeps the division below away from zero.
    if (totalTime <= 0) return Hit();
    curTime = std::min(curTime + engine::frame::delta(), totalTime);
    const float share = curTime / totalTime;
    object().setPosition(initPos + object().forward() * (curTime * speed) -
                         object().right() * (GetRightDistance() * share) -
                         object().up() * (GetUpDistance() * share));
    // Passing the target ends the flight even if time is left.
    if (CheckCollideScreen(target->position())) Hit();
}

void OnCollideCamera::Hit() {
    isFall = true;
    if (anim && fallClip) anim->play(fallClip->name());
    object().setPosition(target->position());
}

}
