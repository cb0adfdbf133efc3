/*
 * Registers BuildComponent and its three enums by name, and holds no behaviour.
 */
#include "game/obstacles/build_component.h"

#include "game/obstacles/obstacle_anim_clip.h"

#include "engine/animation/clip_player.h"
#include "engine/scene/scene_object.h"

namespace game {

// The enums are nested in the class, so they are registered under their qualified names. Serialize
// and Deserialize, which take a record, are not among the methods.
DESCRIBE_ENUM(BuildComponent::MoveType, 两点移动, 旋转, 静止)
DESCRIBE_ENUM(BuildComponent::RotateType, X轴, Y轴, Z轴)
DESCRIBE_ENUM(BuildComponent::AnimType, 无, 暂停后播放一次, 待机循环加触发动画)
DESCRIBE(BuildComponent, Component,
         FIELDS(trans, playerTrans, moveType, rotateType, animType, target, speed, acceration, activeDis,
                anim, animClip, activeAnimClip, showEffect, isMoveEnd, isPlayAnim, direction, startSpeed,
                startPos) METHODS(Init, InitAnim, UpdateMoveTowards, UpdateRotation, UpdateAnim))

}
