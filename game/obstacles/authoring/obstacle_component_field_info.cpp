/*
 * Names the record's fields for the engine's type description and builds the four nested records
 * that exist from the start. The constructor sits here because make_shared needs the complete
 * types, which the header only declares. Capturing relies on it: SetStaticObstacleInfo writes
 * straight into these four without testing them for null.
 */
#include "game/obstacles/authoring/obstacle_component_field_info.h"

#include "game/enemies/types.h"
#include "game/obstacles/motion/broken_line_anim_event.h"
#include "game/obstacles/motion/keyframe_anim_attribute.h"
#include "game/obstacles/motion/obstacle_anim_clip.h"
#include "game/obstacles/obstacle/catch_obstacle_info.h"
#include "game/obstacles/obstacle/trigger_target_info.h"
#include "game/obstacles/types.h"
#include "game/track/data/obstacle_records.h"

namespace game {

// The void stands where a class with a base names it. Each data field of the struct is listed, the
// isSpawned and isHide states included, so a new field belongs here as well as in the header. The
// capturing methods are left out.
DESCRIBE(ObstacleComponentFieldInfo, void,
         FIELDS(isSpawned, isHide, containerId, obstacleID, moveSpeed, activeDistance, localPosition,
                localRotation, localScale, colliderRadius, colliderCenter, colliderSize, activeType,
                triggerTargetInfo, spaceType, moveStart, moveEnd, PointB, rotationSmooth, resurrentType,
                resurrectPos, isLoop, AutoClose, splineNodePos, splineNodeRot, openType, brokenLinePos,
                brokenLineAnimEvent, catchObsInfo, spawnType, spawnID, catchAnimID, startSpeed, bounceTarget,
                bounceStart, openMechanism1, openMechanism2, openMechanism3, openMechanism4, mechanismCount,
                isCanShift, upSpeed, flySpeed, gravity, accTime, up, down, left, right, aiType, random,
                randomRate, totemsAniID, activeAnimDis, isFowardPlay, standDelay, isActiveTargetEffect,
                animType, animClip, activeAnimClip, idleAnimNames, moreDataList, obstacleCurved,
                obstacleDebuff, multiAnimDef, multiAnimList, multiAnimTriggerData, minRandomTime,
                maxRandomTime, particleType, activeParticleDis, isRender, openDistanceMode, pickupTrigger,
                keyframeAttribute, cameraParamType, cameraParameterRecorderData, skillProtected,
                useOwnShowDistance, showDistance, showFace))

ObstacleComponentFieldInfo::ObstacleComponentFieldInfo()
    : obstacleCurved(std::make_shared<ObstacleComponentCurvedVO>()),
      obstacleDebuff(std::make_shared<ObstacleComponentDebuffVO>()),
      multiAnimDef(std::make_shared<ObstacleMultiAnimData>()),
      multiAnimTriggerData(std::make_shared<ObstacleMultiAnimTriggerData>()) {}

}
