/*
 * Ties the obstacle, pickup, camera and trigger records of a plan to the fields that are stored
 * for them. Each DESCRIBE_RECORD names a class, its base, its factory and the members that take
 * part, and the defaults in the header stand in for keys that a stream lacks. ObstacleGroupData
 * sits at the top: its lists hold the other records, which may nest further ones.
 * CameraParameterRecorderData is the one class here that picks its stored fields by value, through
 * IsStored. The header merely forward-declares the boss, enemy and engine types it refers to, so
 * their full definitions are included here.
 */
#include "game/track/data/obstacle_records.h"

#include "game/track/data/boss_records.h"
#include "game/track/data/data_serializer.h"
#include "game/track/data/enemy_records.h"

#include "engine/animation/clip.h"
#include "engine/scene/component.h"
#include "engine/scene/scene_object.h"

namespace game {

// The second argument must match the base class in the header. Records based on PlacedRecord leave
// localPosition, localRotation and localScale out of FIELDS, while those based directly on
// IDataSerializable list them when they have them. CatchObstacleInfoData is of the second sort, as
// its rotation is a Vector3 in degrees and not a Quaternion. A member missing from the list is not
// stored, as with `size` of GamePushItemData, so a new member needs an entry here as well as in
// the header.
DESCRIBE_RECORD(TriggerTargetData, PlacedRecord, TriggerTargetFactory, FIELDS(center, size))
DESCRIBE_RECORD(CatchObstacleInfoData, IDataSerializable, CatchObstacleInfoFactory,
                FIELDS(localPosition, localRotation, localScale))
DESCRIBE_RECORD(BrokenLineAnimEventData, IDataSerializable, BrokenLineAnimEventFactory,
                FIELDS(type, animName, animSpeed, loop, moveSpeed, isExpend))
DESCRIBE_RECORD(ObstacleMoreData, IDataSerializable, ObstacleMoreDataFactory,
                FIELDS(state, gapTime, type, Vec, time, str, target))
DESCRIBE_RECORD(ObstacleComponentCurvedVO, IDataSerializable, ObstacleComponentCurvedFactory,
                FIELDS(isOpen, target, distance, duration))
DESCRIBE_RECORD(ObstacleComponentDebuffVO, IDataSerializable, ObstacleComponentDebuffFactory,
                FIELDS(debuffLifeTime, debuffAddSpeed, debuffRemoveSpeed, debuffMin, debuffMax, debuffCurr,
                       debuffType, debuffOtherId, debuffOtherRemoveDistance, debuffSeflLiveIdList))
DESCRIBE_RECORD(ObstacleAnimClipData, IDataSerializable, ObstacleAnimClipFactory,
                FIELDS(name, speed, wrapMode))
DESCRIBE_RECORD(ObstacleMultiAnimData, IDataSerializable, ObstacleMultiAnimDataFactory,
                FIELDS(animTargetPos, isActive, nextTime, defShow, activeShow, animName, speed, wrapMode,
                       isMove, moveVec, moveTime, isRot, rotVec, rotTime, animTarget, anim))
DESCRIBE_RECORD(ObstacleMultiAnimTriggerData, IDataSerializable, ObstacleMultiAnimTriggerDataFactory,
                FIELDS(activeTime))
DESCRIBE_RECORD(KeyframeAnimAttributeData, IDataSerializable, KeyframeAnimAttributeFactory,
                FIELDS(keyframeAnimType, keyframe, totalFrame, time, runAnimName, keyframeAnimName,
                       playerSpeed, wayPointIndex, deltaDistance, position))

// clang-format off
#define SPLINE_FIELD(member) FIELD_AS(#member, member, engine::Own1)
#define PARAMETER_FIELD(member) FIELD_AS(#member, member, engine::Own2)
DESCRIBE_RECORD(CameraParameterRecorderData, IDataSerializable, CameraParameterRecorderFactory,
    FIELDS(name, localPosition, localRotation, localScale, type, useSpline, colliderCenter, colliderRadius)
    DESCRIBE_EACH(SPLINE_FIELD, moveType, AutoClose, mTransformsPos, mTransformsRot, duration, startSpeed, endSpeed)
    DESCRIBE_EACH(PARAMETER_FIELD, distance, height, shiftAngle, distanceDamping, heightDamping, shiftDamping,
        isFollowTarget, lerpDamping, isAutoRotate, restorePreParam, fileOfView, farClipPlane, targetPos, targetRot,
        targetPosDamping, targetRotDamping, fieldOfViewDamping, farDamping, restoreDemping)
    FIELDS(isSkillPush, isTimeTrigger, appearTime))
// clang-format on

bool CameraParameterRecorderData::IsStored(const engine::Member& member) const {
    // The mask names the group to leave out, hence the negation. With useSpline true it is Own2:
    // distance carries that mark and is skipped, while moveType carries Own1 and is stored. With
    // useSpline false it is the other way round. Fields with neither mark are stored in both
    // cases. The answer depends on useSpline, so that field has to stay ahead of both groups in
    // the description, or a reader would choose by the default false. Values in the skipped group
    // do not survive storing: distance comes back as 0 for a spline record.
    return !(member.marks & (useSpline ? engine::Own2 : engine::Own1));
}

// Keys absent from a stream keep the header's defaults, so changing a default also changes how
// such data loads. Without colliderRadius an obstacle gets 1, and without AutoClose it gets true,
// whereas a container gets false. Nested records differ too: obstacleCurved, obstacleDebuff,
// multiAnimDef and multiAnimTriggerData start as default objects, but triggerTargetInfo,
// catchObsInfo, animClip, activeAnimClip, keyframeAttribute and cameraParameterRecorderData start
// null and need a check before use.
DESCRIBE_RECORD(ObstacleComponentFieldInfoData, IDataSerializable, ObstacleComponentFieldInfoFactory,
                FIELDS(isSpawned, isHide, containerId, obstacleID, moveSpeed, activeDistance, localPosition,
                       localRotation, localScale, colliderRadius, colliderCenter, colliderSize, activeType,
                       triggerTargetInfo, spaceType, moveStart, moveEnd, PointB, rotationSmooth, isLoop,
                       AutoClose, splineNodePos, splineNodeRot, openType, brokenLinePos, brokenLineAnimEvent,
                       catchObsInfo, spawnType, spawnID, catchAnimID, startSpeed, bounceTarget, bounceStart,
                       openMechanism1, openMechanism2, openMechanism3, openMechanism4, mechanismCount,
                       isCanShift, upSpeed, flySpeed, gravity, accTime, up, down, left, right, aiType, random,
                       randomRate, totemsAniID, activeAnimDis, isFowardPlay, standDelay, isActiveTargetEffect,
                       resurrectionType, resurrectPos, moreDataList, obstacleCurved, obstacleDebuff, animType,
                       animClip, activeAnimClip, idleAnimNames, multiAnimDef, multiAnimList,
                       multiAnimTriggerData, minRandomTime, maxRandomTime, particleType, activeParticleDis,
                       isRender, openDistanceMode, keyframeAttribute, cameraParamType,
                       cameraParameterRecorderData, skillProtected, useOwnShowDistance, showDistance,
                       showFace))
DESCRIBE_RECORD(ObstacleContainerFieldInfoData, IDataSerializable, ObstacleContainerFieldInfoFactory,
                FIELDS(containerId, parentContainerId, type, spaceType, localPosition, localRotation,
                       localScale, openDistanceMode, center, size, activeType, activeDistance, moveSpeed,
                       moveStart, moveEnd, PointB, rotationSmooth, isLoop, AutoClose, splineNodePos,
                       splineNodeRot))
DESCRIBE_RECORD(PropSpawnInfoData, PlacedRecord, PropSpawnInfoFactory,
                FIELDS(spawnID, duration, colliderRadius, showRate, isShow, turnBasedEnergy))
DESCRIBE_RECORD(BuffPropInfoData, IDataSerializable, BuffPropInfoFactory,
                FIELDS(type, localPosition, localRotation, localScale, spawnID, buffKeepDuration, showRate,
                       colliderSize, isShow))
DESCRIBE_RECORD(PickupSpawnGroupData, IDataSerializable, PickupSpawnGroupFactory,
                FIELDS(name, containerId, localPosition, localRotation, localScale, spawnGroupType, position,
                       spawnType, spawnID, fruitRate, isAllFruit, minFruitIndex, maxFruitIndex,
                       isTriggerCreate, splinePointsPos, spawnGroupTriggerType, spawnGroupShowType,
                       spawnGroupEffectType, distance, interval, startSpeed, height, time, shift, forward,
                       colliderCenter, colliderSize, isAutoAbsorb))
DESCRIBE_RECORD(SwitchRoadModeData, PlacedRecord, SwicthRoadModeFactory, FIELDS(center, size, roadType))
DESCRIBE_RECORD(StoryControlData, PlacedRecord, StoryControlFactory,
                FIELDS(center, size, storyID, openTimeTrigger, time))
DESCRIBE_RECORD(TutorialShowData, PlacedRecord, TutorialShowFactory, FIELDS(radius, center, type))
DESCRIBE_RECORD(UICameraShowData, PlacedRecord, UICameraShowFactory, FIELDS(radius, center, showUI))
DESCRIBE_RECORD(ShakeCameraTriggerData, PlacedRecord, ShakeCameraTriggerDataFactory,
                FIELDS(shakeTime, shakeIntensity, colCenter, colSize))
DESCRIBE_RECORD(GamePushItemData, PlacedRecord, GamePushItemFactory, FIELDS(radius, center))
DESCRIBE_RECORD(FlyTriggerData, PlacedRecord, FlyTriggerFactory, FIELDS(colliderCenter, colliderSize, type))
DESCRIBE_RECORD(ObstacleSpecialConstantData, PlacedRecord, ObstacleSpecialConstantFactory, FIELDS(prefabName))
DESCRIBE_RECORD(ObstacleGroupData, IDataSerializable, ObstacleGroupFactory,
                FIELDS(canUseDriver)
                    DESCRIBE_EACH(PLAN_LIST, obstacleInfoList, obstacleContainerList, propSpawnInfos,
                                  buffPropInfos, pickupGroups, cameraParameterRecord, enemys, roadModes,
                                  storyControl, tutorialShow, uicameraShow, bossList, plebs,
                                  shakeCameraTriggers, defendEnemyStop, defendEnemyObstacle, gamePushItem,
                                  turnBasedStop, enemyTurns, flyTriggers, obstacleSpecials))

void ObstacleGroupData::Clone(const ObstacleGroupData& source) {
    canUseDriver = source.canUseDriver;
    // Assigning a vector of shared_ptr copies the pointers, not what they point to. Changing a
    // field of obstacleInfoList[0] afterwards shows in both groups, while adding or removing an
    // entry affects one list alone. The former entries are replaced, not appended to: 3 in the
    // source over 5 here leaves 3, and an empty source list empties this one. Where independent
    // nested records are needed, use SetData.
    obstacleInfoList = source.obstacleInfoList;
    propSpawnInfos = source.propSpawnInfos;
    buffPropInfos = source.buffPropInfos;
}

}
