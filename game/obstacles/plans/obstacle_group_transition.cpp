/*
 * Copies fields between stored records and the infos built from them, in either direction. Each
 * public operation hands its pair to a take… helper, and the order of the arguments decides which
 * side is written. Obstacles need more than that: their nested parts pass through live() on
 * loading and stored() on storing, and these two choose the fitting take() overload by the record
 * type. Nothing is kept between calls.
 */
#include "game/obstacles/plans/obstacle_group_transition.h"

#include "game/enemies/types.h"
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/authoring/obstacle_container_field_info.h"
#include "game/obstacles/motion/broken_line_anim_event.h"
#include "game/obstacles/motion/keyframe_anim_attribute.h"
#include "game/obstacles/motion/obstacle_anim_clip.h"
#include "game/obstacles/obstacle/catch_obstacle_info.h"
#include "game/obstacles/obstacle/trigger_target_info.h"
#include "game/pickups/prop_spawn_info.h"
#include "game/run/props/buff_prop_info.h"
#include "game/track/data/obstacle_records.h"

#include "engine/animation/clip.h"

// Obstacles, containers and props: what the plan keeps as records. Both sides name their members alike, so
// one function serves both ways.
namespace game {

namespace {

// The cast goes to the declared type of the target's member, so an enum on one side and an integer
// on the other convert both ways. Nothing checks the range: a stored number without an enumerator
// still becomes an enum value. Wherever it is used, `to` and `from` must be in scope.
#define TAKE(member) to.member = static_cast<decltype(to.member)>(from.member);

// The unnamed third parameter only selects the overload. `to` and `from` are both generic and swap
// roles between loading and storing, so neither could tell the compiler which list of members
// applies; the record type is the same in both directions.
void take(auto& to, const auto& from, const TriggerTargetData&) {
    DESCRIBE_EACH(TAKE, localPosition, localRotation, localScale, center, size)
}

void take(auto& to, const auto& from, const BrokenLineAnimEventData&) {
    DESCRIBE_EACH(TAKE, type, animName, animSpeed, loop, moveSpeed, isExpend)
}

void take(auto& to, const auto& from, const CatchObstacleInfoData&) {
    DESCRIBE_EACH(TAKE, localPosition, localRotation, localScale)
}

void take(auto& to, const auto& from, const ObstacleAnimClipData&) {
    DESCRIBE_EACH(TAKE, name, speed, wrapMode)
}

void take(auto& to, const auto& from, const KeyframeAnimAttributeData&) {
    DESCRIBE_EACH(TAKE, keyframeAnimType, keyframe, totalFrame, time, runAnimName, keyframeAnimName,
                  playerSpeed, wayPointIndex, deltaDistance, position)
}

// Gives the target its own objects: each record is rebuilt in a new T through SetData, so a later
// change to one side's element does not replace the other's. Entries are dereferenced unchecked
// and must not be null.
template <class T> Records<T> copyOf(const Records<T>& records) {
    Records<T> copies;
    for (const auto& record : records) copies.emplace_back(std::make_shared<T>())->SetData(*record);
    return copies;
}

void takeObstacle(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, isSpawned, isHide, containerId, obstacleID, moveSpeed, activeDistance, localPosition,
                  localRotation, localScale, colliderRadius, colliderCenter, colliderSize, activeType,
                  spaceType, moveStart, moveEnd, PointB, rotationSmooth, resurrectPos, isLoop, AutoClose,
                  splineNodePos, splineNodeRot, openType, brokenLinePos, spawnType, spawnID, catchAnimID,
                  startSpeed, bounceTarget, bounceStart, openMechanism1, openMechanism2, openMechanism3,
                  openMechanism4, mechanismCount, isCanShift, upSpeed, flySpeed, gravity, accTime, up, down)
    DESCRIBE_EACH(TAKE, left, right, aiType, random, randomRate, totemsAniID, activeAnimDis, isFowardPlay,
                  standDelay, isActiveTargetEffect, animType, idleAnimNames, minRandomTime, maxRandomTime,
                  particleType, activeParticleDis, isRender, openDistanceMode, cameraParamType,
                  cameraParameterRecorderData, skillProtected, useOwnShowDistance, showDistance, showFace)
    to.obstacleCurved->SetData(*from.obstacleCurved);
    to.obstacleDebuff->SetData(*from.obstacleDebuff);
    to.multiAnimDef->SetData(*from.multiAnimDef);
    to.multiAnimTriggerData->SetData(*from.multiAnimTriggerData);
    // Assigning a whole new list drops what the target held before. Loading two records into a
    // target that had five leaves two, not seven.
    to.moreDataList = copyOf(from.moreDataList);
    to.multiAnimList = copyOf(from.multiAnimList);
}

// A flat copy. containerId and parentContainerId travel as plain ids, so whoever needs the parent
// container itself has to look it up.
void takeContainer(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, containerId, parentContainerId, type, spaceType, localPosition, localRotation,
                  localScale, openDistanceMode, center, size, activeType, activeDistance, moveSpeed,
                  moveStart, moveEnd, PointB, rotationSmooth, isLoop, AutoClose, splineNodePos, splineNodeRot)
}

void takeProp(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, localPosition, localRotation, localScale, spawnID, duration, colliderRadius, showRate,
                  isShow, turnBasedEnergy)
}

void takeBuffProp(auto& to, const auto& from) {
    DESCRIBE_EACH(TAKE, type, localPosition, localRotation, localScale, spawnID, buffKeepDuration, showRate,
                  colliderSize, isShow)
}

#undef TAKE

// A stored record, or none, for a live one.
template <class Data, class Live> std::shared_ptr<Data> stored(const std::shared_ptr<Live>& live) {
    if (!live) return nullptr;
    auto data = std::make_shared<Data>();
    // The new record appears twice: first as the target to fill, then merely as the tag that
    // selects the overload.
    take(*data, *live, *data);
    return data;
}

// Without a stored record a new one.
template <class Live, class Data> std::shared_ptr<Live> live(const std::shared_ptr<Data>& data) {
    auto result = std::make_shared<Live>();
    // Here the record is both source and tag. When it is null the copy is skipped and the result
    // keeps the values Live is constructed with.
    if (data) take(*result, *data, *data);
    return result;
}

}

void ObstacleGroupTransition::TransObstacleComponentFiledInfo(ObstacleComponentFieldInfo& info,
                                                              const ObstacleComponentFieldInfoData& data) {
    takeObstacle(info, data);
    // Set by hand because the two sides spell this member differently, which TAKE cannot bridge.
    info.resurrentType = static_cast<ResurrectionType>(data.resurrectionType);
    // The one nested part that stays null when the record has none, since live() alone would
    // create a default object and the absence of a target would be lost.
    info.triggerTargetInfo =
        data.triggerTargetInfo ? live<TriggerTargetInfo>(data.triggerTargetInfo) : nullptr;
    // The events are appended, so the old ones must go first. A null entry in the record turns
    // into a default event, which keeps the count and the positions of the others.
    info.brokenLineAnimEvent.clear();
    for (const auto& event : data.brokenLineAnimEvent)
        info.brokenLineAnimEvent.push_back(live<BrokenLineAnimEvent>(event));
    // These four are non-null after loading, even where the record has nothing. A null animClip
    // therefore does not survive a round trip: it loads as a default clip and is then stored as a
    // record of default values.
    info.catchObsInfo = live<CatchObstacleInfo>(data.catchObsInfo);
    info.animClip = live<ObstacleAnimClip>(data.animClip);
    info.activeAnimClip = live<ObstacleAnimClip>(data.activeAnimClip);
    info.keyframeAttribute = live<KeyframeAnimAttribute>(data.keyframeAttribute);
}

void ObstacleGroupTransition::TransObstacleComponentFiledInfoData(ObstacleComponentFieldInfoData& data,
                                                                  const ObstacleComponentFieldInfo& info) {
    takeObstacle(data, info);
    data.resurrectionType = static_cast<int32_t>(info.resurrentType);
    // On this side absence is kept: stored() answers null for a null part, and a null event
    // becomes a null entry at the same position.
    data.triggerTargetInfo = stored<TriggerTargetData>(info.triggerTargetInfo);
    data.brokenLineAnimEvent.clear();
    for (const auto& event : info.brokenLineAnimEvent)
        data.brokenLineAnimEvent.push_back(stored<BrokenLineAnimEventData>(event));
    data.catchObsInfo = stored<CatchObstacleInfoData>(info.catchObsInfo);
    data.animClip = stored<ObstacleAnimClipData>(info.animClip);
    data.activeAnimClip = stored<ObstacleAnimClipData>(info.activeAnimClip);
    data.keyframeAttribute = stored<KeyframeAnimAttributeData>(info.keyframeAttribute);
}

void ObstacleGroupTransition::TransObstacleContainerFieldInfo(ObstacleContainerFieldInfo& info,
                                                              const ObstacleContainerFieldInfoData& data) {
    takeContainer(info, data);
}

void ObstacleGroupTransition::TransObstacleContainerFieldInfoData(ObstacleContainerFieldInfoData& data,
                                                                  const ObstacleContainerFieldInfo& info) {
    takeContainer(data, info);
}

void ObstacleGroupTransition::TransPropSpawnInfo(PropSpawnInfo& info, const PropSpawnInfoData& data) {
    takeProp(info, data);
}

void ObstacleGroupTransition::TransPropSpawnInfoData(PropSpawnInfoData& data, const PropSpawnInfo& info) {
    takeProp(data, info);
}

void ObstacleGroupTransition::TransBuffPropInfo(BuffPropInfo& info, const BuffPropInfoData& data) {
    takeBuffProp(info, data);
}

void ObstacleGroupTransition::TransBuffPropInfoData(BuffPropInfoData& data, const BuffPropInfo& info) {
    takeBuffProp(data, info);
}

}
