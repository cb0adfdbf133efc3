/*
 * Reads obstacles and containers placed in a scene into plain records. Both go the same way: a
 * Create method makes the record, copies the settings all kinds share, then picks the motion by
 * type and copies only what that motion uses. The helpers at the top are templates so that both
 * kinds of record can share them. Order matters, since later steps read the type or the id that
 * the first one stored. Several nested objects are shared with the source by pointer rather than
 * copied.
 */
#include "game/core/log/tobrin_log.h"
#include "game/enemies/types.h"
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/authoring/obstacle_container_field_info.h"
#include "game/obstacles/motion/broken_line_attribute.h"
#include "game/obstacles/motion/keyframe_anim_attribute.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/obstacle_anim_clip.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/obstacles/obstacle/catch_obstacle_info.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/obstacle/trigger_result_data.h"
#include "game/obstacles/obstacle/trigger_target_info.h"
#include "game/obstacles/plans/obstacle_container.h"
#include "game/obstacles/plans/obstacle_group_transition.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/track/data/obstacle_records.h"

#include "engine/base/text.h"
#include "engine/physics/collider.h"

// Records of obstacles and containers that somebody has placed by hand.
namespace game {

namespace {

// Looks at the direct parent only. 0 means there is no container, so a container with the id 0
// can't be told from none.
int32_t containerOf(const SceneObject& object) {
    const ObstacleContainer* container =
        object.parent() ? object.parent()->get<ObstacleContainer>() : nullptr;
    return container ? container->containerId : 0;
}

void capturePlace(auto& info, const SceneObject& object) {
    info.localPosition = object.localPosition();
    info.localRotation = object.localRotation();
    info.localScale = object.localScale();
}

// The object must carry a BoxCollider; there is no fallback.
void captureBox(auto& info, const SceneObject& object) {
    const Ref<engine::BoxCollider> box = object.get<engine::BoxCollider>();
    info.center = box->center();
    info.size = box->size();
}

// The target must be set and have a box of its own, since both its place and its box are read.
std::shared_ptr<TriggerTargetInfo> captureTarget(const Ref<SceneObject>& target) {
    auto info = std::make_shared<TriggerTargetInfo>();
    capturePlace(*info, *target);
    captureBox(*info, *target);
    return info;
}

void captureDistance(auto& info, const auto& attribute) {
    info.activeDistance = attribute.ActiveDistance;
    info.openDistanceMode = attribute.openDistanceMode;
}

// Copies only what the chosen way of starting needs and leaves the other fields at their defaults.
// The keyframe attribute is shared with the obstacle, so a later change to it shows in the record
// too.
void captureActivation(ObstacleComponentFieldInfo& info, const auto& attribute) {
    info.activeType = attribute.activeType;
    if (info.activeType == ActiveType::关键帧激活) info.keyframeAttribute = attribute.keyframeAttribute;
    if (info.activeType == ActiveType::触发器激活)
        info.triggerTargetInfo = captureTarget(attribute.triggerTarget);
    if (info.activeType == ActiveType::距离激活) captureDistance(info, attribute);
}

void captureMove(auto& info, const MoveObstacleAttribute& attribute) {
    info.spaceType = attribute.spaceType;
    // The attribute has both a pointB and a PointB. They are two values and go into two fields, so
    // take care not to merge them.
    info.moveStart = attribute.pointA;
    info.moveEnd = attribute.pointB;
    info.PointB = attribute.PointB;
    info.moveSpeed = attribute.Speed;
    info.isLoop = attribute.isLoop;
    info.rotationSmooth = attribute.RoationSmooth;
}

// The caller words the message, as the record may be an obstacle or a container. Without guide
// points it is logged and the capture goes on with empty lists.
void captureCurve(auto& info, const SplineObstacleAttribute& attribute, const std::string& missing) {
    info.isLoop = attribute.isLoop;
    info.AutoClose = attribute.AutoClose;
    info.moveSpeed = attribute.speed;
    info.splineNodePos.clear();
    info.splineNodeRot.clear();
    if (attribute.mTransforms.empty()) TobrinLog::Log(missing);
    for (const Ref<SceneObject>& point : attribute.mTransforms) {
        info.splineNodePos.push_back(point->localPosition());
        info.splineNodeRot.push_back(point->localRotation());
    }
}

}

// ---------------------------------------------------------------- obstacles

std::shared_ptr<ObstacleComponentFieldInfo>
ObstacleComponentFieldInfo::CreateObstacleComponentInfo(Ref<ObstacleComponent> obstacle) {
    auto info = std::make_shared<ObstacleComponentFieldInfo>();
    info->SetStaticObstacleInfo(obstacle);
    info->SetObstacleAttribute(obstacle);
    // A broken line has already stored its own gravity, which a bounce result would overwrite.
    if (obstacle->type != ObstacleType::折线移动)
        info->SetTriggerResultData(obstacle->triggerResult, *obstacle->triggerData);
    info->SetNPCControlData(obstacle);
    return info;
}

void ObstacleComponentFieldInfo::SetStaticObstacleInfo(Ref<ObstacleComponent> obstacle) {
    const SceneObject& object = obstacle->object();
    containerId = containerOf(object);
    capturePlace(*this, object);
// Works for members that bear the same name on both sides; a new one of that sort only needs
// adding to the list.
#define CAPTURE(member) member = obstacle->member;
    DESCRIBE_EACH(CAPTURE, obstacleID, isRender, totemsAniID, random, randomRate, isFowardPlay, activeAnimDis,
                  animType, standDelay, resurrentType, animClip, activeAnimClip, idleAnimNames,
                  isActiveTargetEffect, particleType, minRandomTime, maxRandomTime, activeParticleDis,
                  cameraParamType, skillProtected, useOwnShowDistance, showFace, showDistance)
#undef CAPTURE
    if (obstacle->resurrectionPoint) resurrectPos = obstacle->resurrectionPoint->localPosition();
    // Lists are cleared and rebuilt with new records, so capturing again into the same record
    // doesn't double them.
    moreDataList.clear();
    for (const auto& step : obstacle->moreDataList)
        moreDataList.emplace_back(std::make_shared<ObstacleMoreData>())->SetData(*step);
    // Filled in place: the constructor has made these four, and the obstacle must have its own.
    obstacleCurved->SetData(*obstacle->obstacleCurved);
    obstacleDebuff->SetData(*obstacle->obstacleDebuff);
    multiAnimDef->SetData(*obstacle->multiAnimDef);
    multiAnimTriggerData->SetData(*obstacle->multiAnimTriggerData);
    multiAnimList.clear();
    for (const auto& step : obstacle->multiAnimList) {
        // This writes to the obstacle itself: the target's present position is stored in the step
        // first, so that SetData finds it up to date.
        if (step->animTarget) step->animTargetPos = step->animTarget->localPosition();
        multiAnimList.emplace_back(std::make_shared<ObstacleMultiAnimData>())->SetData(*step);
    }
    // Without a recorder the pointer isn't touched, and stays null in a new record.
    if (CameraParameterRecorder* recorder = object.get<CameraParameterRecorder>()) {
        cameraParameterRecorderData = std::make_shared<CameraParameterRecorderData>();
        ObstacleGroupTransition::TransCameraParamRecordData(*cameraParameterRecorderData, recorder);
    }
}

// At most one of these applies. Other types have no motion to record.
void ObstacleComponentFieldInfo::SetObstacleAttribute(Ref<ObstacleComponent> obstacle) {
    if (obstacle->type == ObstacleType::两点移动) SetMoveObstacleInfo(*obstacle->moveObstacleAttribute);
    if (obstacle->type == ObstacleType::曲线移动) SetSplineObstacleInfo(*obstacle->splineObstacleAttribute);
    if (obstacle->type == ObstacleType::折线移动) SetBrokenLineObstacleInfo(*obstacle->brokenLineAttribute);
}

void ObstacleComponentFieldInfo::SetMoveObstacleInfo(const MoveObstacleAttribute& attribute) {
    captureMove(*this, attribute);
    captureActivation(*this, attribute);
}

void ObstacleComponentFieldInfo::SetSplineObstacleInfo(const SplineObstacleAttribute& attribute) {
    captureCurve(*this, attribute, engine::str("移动障碍没有设置引导点，obstacleID = ", obstacleID));
    captureActivation(*this, attribute);
}

void ObstacleComponentFieldInfo::SetBrokenLineObstacleInfo(const BrokenLineAttribute& attribute) {
    brokenLinePos.clear();
    for (const Ref<SceneObject>& point : attribute.brokenLinePoints)
        brokenLinePos.push_back(point->localPosition());
    // Copies the list but not the events, which the record and the attribute then share.
    brokenLineAnimEvent = attribute.brokenLineEvent;
    catchObsInfo = std::make_shared<CatchObstacleInfo>();
    catchObsInfo->localPosition = attribute.catchTrans->localPosition();
    // Euler angles here, while capturePlace keeps rotations as quaternions.
    catchObsInfo->localRotation = attribute.catchTrans->localEulerAngles();
    catchObsInfo->localScale = attribute.catchTrans->localScale();
    openType = static_cast<int32_t>(attribute.openType);
    spawnType = static_cast<int32_t>(attribute.spawnType);
    spawnID = attribute.spawnID;
    catchAnimID = attribute.catchAnimID;
    startSpeed = attribute.startSpeed;
    activeType = attribute.activeType;
    gravity = attribute.gravity;
    // Any start other than by distance takes the trigger target, so triggerTarget must be set in
    // those cases.
    if (activeType != ActiveType::距离激活) {
        triggerTargetInfo = captureTarget(attribute.triggerTarget);
        return;
    }
    // Copied by hand because this attribute spells activeDistance with a small letter, while
    // captureDistance reads ActiveDistance.
    activeDistance = attribute.activeDistance;
    openDistanceMode = attribute.openDistanceMode;
}

// Stores only what the given result uses, so accTime, for one, keeps its default of 0.7 unless the
// result changes the speed.
void ObstacleComponentFieldInfo::SetTriggerResultData(TriggerResult result, const TriggerResultData& data) {
    if (result == TriggerResult::加速 || result == TriggerResult::减速) accTime = data.accTime;
    if (result == TriggerResult::生成收集物组) pickupTrigger = data.pickupTrigger;
    // From here on it is a bounce, and its start and target must both be set.
    if (result != TriggerResult::弹跳) return;
    bounceTarget = data.bounceTarget->localPosition();
    bounceStart = data.bounceStart->localPosition();
    flySpeed = data.flySpeed;
    gravity = data.gravity;
    isCanShift = data.isCanShift;
    // Starts from zero since the bits are added up. With mechanisms 1 and 3 active, 2 switched off
    // and 4 not set, the sum is 1 + 4 = 5; the second still gets its position recorded, the fourth
    // doesn't.
    mechanismCount = 0;
    const auto capture = [&](const Ref<SceneObject>& mechanism, Vector3& position, int32_t bit) {
        if (!mechanism) return;
        position = mechanism->localPosition();
        if (mechanism->activeSelf()) mechanismCount += bit;
    };
    capture(data.openMechanism1, openMechanism1, 1);
    capture(data.openMechanism2, openMechanism2, 2);
    capture(data.openMechanism3, openMechanism3, 4);
    capture(data.openMechanism4, openMechanism4, 8);
}

void ObstacleComponentFieldInfo::SetNPCControlData(Ref<ObstacleComponent> obstacle) {
    up = obstacle->up;
    down = obstacle->down;
    left = obstacle->left;
    right = obstacle->right;
    aiType = obstacle->aiType;
}

// ---------------------------------------------------------------- containers

std::shared_ptr<ObstacleContainerFieldInfo>
ObstacleContainerFieldInfo::CreateObstacleContainerInfo(Ref<ObstacleContainer> container) {
    auto info = std::make_shared<ObstacleContainerFieldInfo>();
    // Has to come first: SetObstacleAttribute goes by the record's own type, and the message for a
    // curve without points names its containerId, both of which are set here.
    info->SetStaticObstacleInfo(container);
    info->SetObstacleAttribute(container);
    return info;
}

void ObstacleContainerFieldInfo::SetStaticObstacleInfo(Ref<ObstacleContainer> container) {
    containerId = container->containerId;
    // The search begins at the parent, so this is the container around this one and not its own
    // id, or 0 at the top.
    parentContainerId = containerOf(container->object());
    type = container->type;
    capturePlace(*this, container->object());
    // A container therefore needs a BoxCollider on its own object.
    captureBox(*this, container->object());
}

void ObstacleContainerFieldInfo::SetObstacleAttribute(Ref<ObstacleContainer> container) {
    if (type == ObstacleContainerType::两点移动) SetMoveObstacleInfo(*container->moveObstacleAttribute);
    if (type == ObstacleContainerType::曲线移动) SetSplineObstacleInfo(*container->splineObstacleAttribute);
}

void ObstacleContainerFieldInfo::SetMoveObstacleInfo(const MoveObstacleAttribute& attribute) {
    captureMove(*this, attribute);
    activeType = attribute.activeType;
    // Unlike for obstacles, the distance is stored whatever the active type is, and no trigger
    // target or keyframe goes into the record.
    captureDistance(*this, attribute);
}

void ObstacleContainerFieldInfo::SetSplineObstacleInfo(const SplineObstacleAttribute& attribute) {
    // The lists and the speed are filled just as for an obstacle; only the message differs.
    captureCurve(*this, attribute, engine::str("移动障碍容器没有设置引导点，containerID = ", containerId));
    activeType = attribute.activeType;
    captureDistance(*this, attribute);
}

}
