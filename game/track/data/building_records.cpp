/*
 * Lists the stored fields of the building records for the serializer, from single components up to
 * the group that gathers them. BuildGroupData names its eight lists through DESCRIBE_EACH and adds
 * buildStyle as a plain field. The isSpawned and isHide flags of BuildPathSelectData and
 * BuildHoleControlData are left out, as they are state of the running game and not of the data.
 * RoadSplineData is the one record here based on PlacedRecord, so its list names just what it adds
 * to that base.
 */
#include "game/track/data/building_records.h"

#include "game/track/data/data_serializer.h"
#include "game/track/data/obstacle_records.h"

namespace game {

// The two clips point to a type that building_records.h merely forward-declares, and
// obstacle_records.h is included on this side.
DESCRIBE_RECORD(BuildComponentInfoData, IDataSerializable, BuildComponentFactory,
                FIELDS(moveType, rotateType, cameraParamType, target, speed, acceration, activeDis, animClip,
                       activeAnimClip))
DESCRIBE_RECORD(BuildInfoData, IDataSerializable, BuildInfoFactory,
                FIELDS(buildName, localPosition, localRotation, localScale, buildCompInfo))
DESCRIBE_RECORD(DeadTriggerData, IDataSerializable, DeadTriggerFactory,
                FIELDS(name, localPosition, localRotation, localScale, colliderCenter, colliderSize,
                       resurrectPosition))
DESCRIBE_RECORD(BoxColliderData, IDataSerializable, BoxColliderFactory,
                FIELDS(name, localPosition, localRotation, localScale, colliderCenter, colliderSize))
DESCRIBE_RECORD(RoadChangeData, IDataSerializable, RoadChangeFactory,
                FIELDS(swipeDir, localPosition, localRotation, localScale, colliderCenter, colliderSize))
DESCRIBE_RECORD(RoadSplineData, PlacedRecord, RoadSplineFactory,
                FIELDS(colliderCenter, colliderSize, splineNodesPos, splineNodesRot, speed, trackId))
DESCRIBE_RECORD(FishPushData, IDataSerializable, FishPushFactory,
                FIELDS(type, localPosition, localRotation, localScale, colliderCenter, colliderSize))
DESCRIBE_RECORD(BuildPathSelectData, IDataSerializable, BuildPathSelectFactory,
                FIELDS(buildName, localPosition, localRotation, localScale, pathId))
DESCRIBE_RECORD(BuildHoleControlData, IDataSerializable, BuildHoleControlFactory,
                FIELDS(buildName, localPosition, localRotation, localScale, hideHolesIndex))
DESCRIBE_RECORD(BuildGroupData, IDataSerializable, BuildGroupFactory,
                DESCRIBE_EACH(PLAN_LIST, buildList, deadZone, boxCollider, roadChange, roadSpline, fishPush,
                              buildPathSelect, buildHoleControl) FIELDS(buildStyle))

}
