/*
 * Moves or turns a building and plays its clips once the player comes near. Enabling prepares the
 * animation; onFrame then waits for the player, calls Init once to fix the direction and end
 * point, and from the next frame on runs the movement and animation. The flags showEffect and
 * isMoveEnd mark these stages, and disabling clears both.
 */
#include "game/obstacles/buildings/build_component.h"

#include "game/obstacles/buildings/build_component_info.h"
#include "game/obstacles/motion/obstacle_anim_clip.h"
#include "game/run/player/player_control.h"

#include "engine/animation/clip_player.h"
#include "engine/render/debug_draw.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE_ENUM(BuildComponent::MoveType, 两点移动, 旋转, 静止)
DESCRIBE_ENUM(BuildComponent::RotateType, X轴, Y轴, Z轴)
DESCRIBE_ENUM(BuildComponent::AnimType, 无, 暂停后播放一次, 待机循环加触发动画)
DESCRIBE(BuildComponent, Component,
         FIELDS(trans, playerTrans, moveType, rotateType, animType, target, speed, acceration, activeDis,
                anim, animClip, activeAnimClip, showEffect, isMoveEnd, isPlayAnim, direction, startSpeed,
                startPos)
             METHODS(Init, InitAnim, UpdateMoveTowards, UpdateRotation, UpdateAnim, OnDrawGizmos))

static bool isNamed(const std::shared_ptr<ObstacleAnimClip>& clip) {
    return clip && !clip->name.empty();
}

void BuildComponent::Serialize(BuildComponentInfo& info) const {
    // Enums are stored as numbers, so changing the order of their values would change the meaning
    // of saved records.
    info.moveType = static_cast<int32_t>(moveType);
    info.rotateType = static_cast<int32_t>(rotateType);
    info.target = target;
    info.speed = speed;
    info.acceration = acceration;
    info.activeDis = activeDis;
    info.animClip = animClip;
}

void BuildComponent::Deserialize(const BuildComponentInfo& info) {
    moveType = static_cast<MoveType>(info.moveType);
    rotateType = static_cast<RotateType>(info.rotateType);
    target = info.target;
    speed = info.speed;
    acceration = info.acceration;
    activeDis = info.activeDis;
    animClip = info.animClip;
    activeAnimClip = info.activeAnimClip;
}

void BuildComponent::onWake() {
    trans = &object();
}

void BuildComponent::onEnabled() {
    InitAnim();
}

void BuildComponent::onDisabled() {
    showEffect = false;
    isMoveEnd = false;
}

void BuildComponent::onFrame() {
    // A standing building never gets as far as UpdateAnim, so its clip stays as InitAnim left it.
    if (moveType == MoveType::静止) return;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player || !player->IsTransformInEffectiveRange(&trans->root())) return;
    if (!showEffect) {
        if (!playerTrans) playerTrans = &player->object();
        // Measures distance along the player's view only. With activeDis 30, a building 50 ahead
        // waits and one 30 ahead starts; one behind gives a negative number and starts too.
        if (dot(playerTrans->forward(), trans->position() - playerTrans->position()) > activeDis) return;
        showEffect = true;
        Init();
    } else if (!isMoveEnd) {
        if (moveType == MoveType::旋转) UpdateRotation();
        if (moveType == MoveType::两点移动) UpdateMoveTowards();
        UpdateAnim();
    }
}

void BuildComponent::Init() {
    if (moveType == MoveType::旋转) {
        // The axis is read once, at activation, and does not follow later turns.
        if (rotateType == RotateType::X轴) direction = trans->right();
        if (rotateType == RotateType::Y轴) direction = trans->up();
        if (rotateType == RotateType::Z轴) direction = trans->forward();
    } else if (moveType == MoveType::两点移动) {
        direction = target.normalized();
        startSpeed = speed;
        // Despite its name this is the end point: target is an offset from where the building
        // stands at activation.
        startPos = trans->position() + target;
    }
}

void BuildComponent::InitAnim() {
    isPlayAnim = false;
    if (animType == AnimType::无 || !isNamed(animClip)) return;
    for (const Ref<engine::ClipPlayer>& player : anim)
        if (player) {
            auto& state = player->state(animClip->name);
            state.time = 0;
            // In play-once mode a speed of zero holds the clip on its first frame until UpdateAnim
            // gives it its real speed.
            state.speed = animType == AnimType::暂停后播放一次 ? 0 : animClip->speed;
            player->play(animClip->name);
        }
}

void BuildComponent::UpdateMoveTowards() {
    const float dt = engine::frame::delta();
    // Distance under constant acceleration, worked out before the speed is raised. With speed 4,
    // acceleration 2 and 0.5 seconds, the step is 2 + 0.25 = 2.25 and the speed then becomes 5.
    const float step = startSpeed * dt + 0.5f * acceration * dt * dt;
    startSpeed += acceration * dt;
    const Vector3 next = trans->position() + direction * step;
    // Zero or less means the next position has reached or passed the end: with the end at 10 and
    // next at 10.5 the product is -0.5. The building is then put exactly on the end point.
    isMoveEnd = dot(direction, startPos - next) <= 0;
    trans->setPosition(isMoveEnd ? startPos : next);
}

void BuildComponent::UpdateRotation() {
    // Speed is in radians per second: 1 over 0.02 seconds gives about 1.15 degrees.
    const float degrees = speed * engine::frame::delta() * engine::radiansToDegrees;
    trans->setLocalRotation(trans->localRotation() * Quaternion::angleAxis(degrees, direction));
}

void BuildComponent::UpdateAnim() {
    if (isPlayAnim || animType == AnimType::无) return;
    // Set before the clip is checked, so a missing clip is not tried again until InitAnim clears
    // the flag.
    isPlayAnim = true;
    const bool isOnce = animType == AnimType::暂停后播放一次;
    // Play-once mode releases the clip that InitAnim paused; the other mode changes from the idle
    // clip to the triggered one.
    const auto& clip = isOnce ? animClip : activeAnimClip;
    if (!isNamed(clip)) return;
    for (const Ref<engine::ClipPlayer>& player : anim)
        if (player) {
            auto& state = player->state(clip->name);
            state.speed = clip->speed;
            if (isOnce) state.wrap = engine::WrapMode::Once;
            player->play(clip->name);
        }
}

void BuildComponent::OnDrawGizmos() const {
    if (moveType != MoveType::两点移动) return;
    // Before activation the end is worked out from the current position; afterwards the fixed end
    // point is used, so the line stays put while the building moves.
    const Vector3 end = showEffect ? startPos : object().position() + target;
    engine::debugDraw::line(end - target, end, {1, 0.92156863f, 0.015686275f, 1});
}

}
