/*
 * Plain data for the buildings along a track and for the zones and paths that go with them.
 * BuildGroupData is the root: it holds one list for each kind of record and a style for the group.
 * A building may carry a component that says how it moves, while the zone records pair a local
 * transform with a collider's center and size.
 */
#pragma once

#include "game/track/data/record.h"

namespace game {

// A forward declaration is enough here, because the clips are held through shared pointers.
struct ObstacleAnimClipData;

struct BuildComponentInfoData : IDataSerializable {
    DESCRIBED(BuildComponentInfoData)
    int32_t moveType = 0;   // 0 moves by target, 1 turns, 2 stands
    int32_t rotateType = 0; // about 0 x, 1 y, 2 z
    int32_t cameraParamType = 0;
    Vector3 target;
    // The unit depends on moveType. For a turning component, 3.14 is about half a turn a second,
    // although localRotation of the building is in degrees.
    float speed = 0; // at the start, or radians a second
    float acceration = 0, activeDis = 0;
    std::shared_ptr<ObstacleAnimClipData> animClip;
    std::shared_ptr<ObstacleAnimClipData> activeAnimClip;
};

struct BuildInfoData : IDataSerializable {
    DESCRIBED(BuildInfoData)
    std::string buildName;
    Vector3 localPosition;
    Vector3 localRotation; // degrees
    Vector3 localScale;
    // Null until a component is assigned, so check it before use.
    std::shared_ptr<BuildComponentInfoData> buildCompInfo;
};

struct DeadTriggerData : IDataSerializable {
    DESCRIBED(DeadTriggerData)
    std::string name;
    Vector3 localPosition;
    // A quaternion here, while BuildInfoData keeps its rotation as angles in degrees; the two
    // cannot be copied into each other without conversion.
    Quaternion localRotation = unset;
    Vector3 localScale, colliderCenter, colliderSize, resurrectPosition;
};

struct BoxColliderData : IDataSerializable {
    DESCRIBED(BoxColliderData)
    std::string name;
    Vector3 localPosition;
    Quaternion localRotation = unset;
    Vector3 localScale, colliderCenter, colliderSize;
};

struct RoadChangeData : IDataSerializable {
    DESCRIBED(RoadChangeData)
    int32_t swipeDir = 0; // 0 up, 1 down, 2 left, 3 right, 4 middle, 5 none
    Vector3 localPosition;
    Quaternion localRotation = unset;
    Vector3 localScale, colliderCenter, colliderSize;
};

struct RoadSplineData : PlacedRecord {
    DESCRIBED(RoadSplineData)
    Vector3 colliderCenter, colliderSize;
    std::vector<Vector3> splineNodesPos;
    // Kept apart from splineNodesPos; the struct itself does not tie the two lengths together.
    std::vector<Quaternion> splineNodesRot;
    float speed = 0;     // spline time a second
    int32_t trackId = 0; // lane at the end
};

struct FishPushData : IDataSerializable {
    DESCRIBED(FishPushData)
    int32_t type = 0;
    Vector3 localPosition;
    Quaternion localRotation = unset;
    Vector3 localScale, colliderCenter, colliderSize;
};

struct BuildPathSelectData : IDataSerializable {
    DESCRIBED(BuildPathSelectData)
    std::string buildName;
    Vector3 localPosition;
    Vector3 localRotation; // degrees
    Vector3 localScale;
    int32_t pathId = 0;
    bool isSpawned = false, isHide = false; // not stored
};

struct BuildHoleControlData : IDataSerializable {
    DESCRIBED(BuildHoleControlData)
    std::string buildName;
    Vector3 localPosition;
    Vector3 localRotation; // degrees
    Vector3 localScale;
    // Both numbers count from 0, so "0_1" is the second child of the first child.
    std::vector<std::string> hideHolesIndex; // "2_0": child 0 of child 2
    bool isSpawned = false, isHide = false;  // not stored
};

struct BuildGroupData : IDataSerializable {
    DESCRIBED(BuildGroupData)
    Records<BuildInfoData> buildList;
    Records<DeadTriggerData> deadZone;
    Records<BoxColliderData> boxCollider;
    Records<RoadChangeData> roadChange;
    Records<RoadSplineData> roadSpline;
    Records<FishPushData> fishPush;
    Records<BuildPathSelectData> buildPathSelect;
    Records<BuildHoleControlData> buildHoleControl;
    int32_t buildStyle = 0; // 0 normal, 1 snow, 2 none
};

}
