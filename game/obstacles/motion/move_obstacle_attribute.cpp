/*
 * Moves a part to and fro between two ends, in one of two ways. For an obstacle or a container,
 * Init and Reset come first, then each Update steps the part itself, turns it and has the player
 * carried along. In the other use, Init with two scene objects finds the ends at once, and
 * UpdateLocalPos runs a clock and only hands out an offset. Both share PointB, Speed and isLoop,
 * but A_B has opposite senses in them.
 */
#include "game/obstacles/motion/move_obstacle_attribute.h"

#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/authoring/obstacle_container_field_info.h"
#include "game/obstacles/motion/keyframe_anim_attribute.h"
#include "game/obstacles/motion/obstacle_motion.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/plans/obstacle_container.h"
#include "game/obstacles/types.h"

#include "engine/animation/clip_player.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <utility>

namespace game {

DESCRIBE(MoveObstacleAttribute, void,
         FIELDS(Self, child, spaceType, PointA, PointB, pointA, pointB, Speed, A_B, dis, MinDis, isLoop,
                TempPos, QTemp, RoationSmooth, activeType, ActiveDistance, openDistanceMode, triggerTarget,
                keyframeAttribute, pathId, enableMove, targetObs, container, time, keyframeAnimPlayed, start,
                moveTimer, Duration) METHODS(Reset, Update, OnBecameVisible, GetLocalPos, KeyFrameAnimLogic))

void MoveObstacleAttribute::Init(Ref<ObstacleComponent> obstacle, Ref<SceneObject> part) {
    targetObs = obstacle;
    Self = &obstacle->object();
    child = part;
}

void MoveObstacleAttribute::Init(Ref<ObstacleContainer> owner) {
    container = owner;
    Self = &owner->object();
    child = Self;
}

void MoveObstacleAttribute::Reset() {
    enableMove = true;
    A_B = false;
    keyframeAnimPlayed = false;
    start = true;
    time = 0;
}

void MoveObstacleAttribute::OnBecameVisible() {
    if (child && Self) child->setPosition(Self->position());
}

// ---------------------------------------------------------------- back and forth

void MoveObstacleAttribute::FindEnds() {
    pointA = Self->position();
    pointB = pointA + Self->rotation() * PointB;
    if (child) child->setPosition(pointA);
}

void MoveObstacleAttribute::Update(float deltaTime) {
    // The ends are found once after a Reset, not each frame: a container is its own moving part,
    // so its ends would otherwise run along with it.
    if (std::exchange(start, false)) FindEnds();
    if (!enableMove || !child) return;
    if (motion::isHeldByKeyframe(*this, deltaTime)) return;
    const bool isLocal = spaceType == MoveSpaceType::相对局部位置移动;
    // Local ends are zero and PointB in the space of the part's parent and so follow it, while
    // world ends stay where FindEnds put them.
    const Vector3 from = isLocal ? Vector3() : pointA, to = isLocal ? PointB : pointB;
    const Vector3 place = Step(from, to, isLocal ? child->localPosition() : child->position(), deltaTime);
    if (isLocal)
        child->setLocalPosition(place);
    else
        child->setPosition(place);
    if (enableMove) Turn(isLocal, deltaTime);
    motion::carryPlayer(targetObs, *child);
    // Step clears enableMove at the end of a single way. Later calls stop at the check above until
    // a Reset, so the obstacle is told once.
    if (enableMove || !targetObs) return;
    targetObs->EndAutoMove();
    targetObs->isOnTargetPos = true;
}

// One step of the way, exact at its ends.
Vector3 MoveObstacleAttribute::Step(Vector3 from, Vector3 to, Vector3 place, float deltaTime) {
    const Vector3 goal = A_B ? from : to, way = A_B ? from - to : to - from;
    place += way.normalized() * (Speed * deltaTime);
    // The goal is still ahead while the rest points along the way. From z 0 to -2 at speed 3, a
    // step of 0.1 seconds takes -1.8 to -2.1; the rest now points against the way, so the part is
    // put at -2 exactly.
    if (dot(way, goal - place) > 0) {
        TempPos = way;
        return place;
    }
    if (!A_B && !isLoop) {
        enableMove = false;
    } else {
        A_B = !A_B;
        TempPos = -way;
    }
    return goal;
}

void MoveObstacleAttribute::Turn(bool isLocal, float deltaTime) {
    if (motion::hasLength(TempPos)) QTemp = Quaternion::lookRotation(TempPos.normalized());
    // An all-zero QTemp means that no heading is known yet. With RoationSmooth 5, a frame of 0.02
    // seconds gives a share of 0.1 of the turn that is left, so the turn slows towards its end.
    if (!(RoationSmooth > 0) || QTemp.isZero()) return;
    const float share = deltaTime * RoationSmooth;
    if (isLocal)
        child->setLocalRotation(lerp(child->localRotation(), QTemp, share));
    else
        child->setRotation(lerp(child->rotation(), QTemp, share));
}

// ---------------------------------------------------------------- records

void MoveObstacleAttribute::TakeWay(const auto& info) {
    spaceType = info.spaceType;
    pointA = info.moveStart;
    pointB = info.moveEnd;
    PointB = info.PointB;
    Speed = info.moveSpeed;
    openDistanceMode = info.openDistanceMode;
    isLoop = info.isLoop;
    activeType = info.activeType;
    RoationSmooth = info.rotationSmooth;
    ActiveDistance = info.activeDistance;
}

void MoveObstacleAttribute::Deserialize(const ObstacleComponentFieldInfo& info, Ref<SceneObject> parent) {
    // This sets activeType, which the check below reads, so it comes first.
    TakeWay(info);
    keyframeAttribute = info.keyframeAttribute;
    if (activeType == ActiveType::触发器激活 && info.triggerTargetInfo)
        motion::placeTriggerBox(triggerTarget, *info.triggerTargetInfo, *parent);
}

void MoveObstacleAttribute::Deserialize(const ObstacleContainerFieldInfo& info) {
    TakeWay(info);
}

// ---------------------------------------------------------------- the way of an enemy

void MoveObstacleAttribute::Init(Ref<SceneObject> tr, Ref<SceneObject> part) {
    Self = tr;
    child = part;
    FindEnds();
    moveTimer = 0;
    // PointB and Speed must be set before this Init, as Duration isn't worked out again. A Speed
    // of 0 gives Duration 0, for which GetLocalPos returns no offset.
    Duration = Speed != 0 ? distance(pointA, pointB) / Speed : 0;
    A_B = true;
}

bool MoveObstacleAttribute::UpdateLocalPos(Vector3& localOffsetPos) {
    moveTimer += A_B ? engine::frame::delta() : -engine::frame::delta();
    if (A_B && moveTimer >= Duration) {
        localOffsetPos = GetLocalPos(Duration);
        // A_B stays true here, so further calls keep returning true with the offset of the far
        // end.
        if (!isLoop) return true;
        A_B = false;
        moveTimer = Duration;
    } else if (!A_B && moveTimer <= 0) {
        localOffsetPos = {};
        A_B = true;
        moveTimer = 0;
    } else {
        localOffsetPos = GetLocalPos(moveTimer);
    }
    return false;
}

Vector3 MoveObstacleAttribute::GetLocalPos(float atTime) const {
    if (!(Duration > 0) || !child) return {};
    // With Duration 2, a time of 0.5 gives a quarter of PointB, turned by the part's present
    // rotation and not the owner's.
    return child->rotation() * PointB * (atTime / Duration);
}

// ---------------------------------------------------------------- authoring

void MoveObstacleAttribute::KeyFrameAnimLogic(Ref<SceneObject> trans, Ref<engine::ClipPlayer> anim) {
    if (!keyframeAttribute) return;
    const float length = Speed > 0 ? distance(pointA, pointB) / Speed : 0;
    const float meeting = motion::meetingTime(*keyframeAttribute, length, anim);
    // The call below reads position, so it must be set by then. A meeting after 0.5 seconds at
    // Speed 3 lies 1.5 along the direction.
    keyframeAttribute->position = (PointB - PointA).normalized() * (meeting * Speed);
    keyframeAttribute->KeyFrameAnimLogic(trans, anim, pathId - 1);
}

}
