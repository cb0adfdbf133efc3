/*
 * Holds one obstacle's settings as plain data, detached from the scene object they were taken
 * from. A single flat struct serves all kinds of motion and trigger results, so a given record
 * fills only some fields and the rest keep their defaults. CreateObstacleComponentInfo makes a
 * record and runs the capturing steps on it; the static settings come first, because a later step
 * reads the record's obstacleID.
 */
#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"
#include "game/track/data/record.h"

namespace game {

// Declarations are enough here, since the struct holds these types only through pointers, lists of
// pointers and references.
class ObstacleComponent;
// An enum with a fixed underlying type may be a member by value even where its enumerators aren't
// known.
enum class AIType : int32_t;
struct BrokenLineAnimEvent;
struct BrokenLineAttribute;
struct CameraParameterRecorderData;
struct CatchObstacleInfo;
struct KeyframeAnimAttribute;
struct MoveObstacleAttribute;
struct ObstacleAnimClip;
struct ObstacleComponentCurvedVO;
struct ObstacleComponentDebuffVO;
struct ObstacleMoreData;
struct ObstacleMultiAnimData;
struct ObstacleMultiAnimTriggerData;
struct SplineObstacleAttribute;
struct TriggerResultData;
struct TriggerTargetInfo;

// An obstacle's place in a plan, with all that sets it apart from others of its kind.
struct ObstacleComponentFieldInfo {
    DESCRIBED(ObstacleComponentFieldInfo)
    ObstacleComponentFieldInfo();

    bool isSpawned = false; // its turn has come since the plan was shown
    bool isHide = false;    // and is over
    int32_t containerId = 0;
    int32_t obstacleID = 0;
    // Both motions along two points and along a curve write moveSpeed.
    float moveSpeed = 0, activeDistance = 0;
    Vector3 localPosition;
    // All zeros is no rotation at all, not the identity; capturing replaces it with the object's
    // own.
    Quaternion localRotation{0, 0, 0, 0};
    Vector3 localScale;
    float colliderRadius = 1;
    Vector3 colliderCenter, colliderSize{3, 3, 1};
    ActiveType activeType = ActiveType::距离激活;
    // Set only when a trigger starts the motion, or for a broken line that isn't started by
    // distance.
    std::shared_ptr<TriggerTargetInfo> triggerTargetInfo;
    MoveSpaceType spaceType = MoveSpaceType::相对世界位置移动;
    Vector3 moveStart, moveEnd, PointB;
    float rotationSmooth = 0;
    ResurrectionType resurrentType = ResurrectionType::原地复活;
    Vector3 resurrectPos;
    bool isLoop = false, AutoClose = true;
    // Filled together with splineNodeRot: entry i of both belongs to the same guide point.
    std::vector<Vector3> splineNodePos;
    std::vector<Quaternion> splineNodeRot;
    int32_t openType = 0; // BrokenLineOpenType
    std::vector<Vector3> brokenLinePos;
    std::vector<std::shared_ptr<BrokenLineAnimEvent>> brokenLineAnimEvent;
    std::shared_ptr<CatchObstacleInfo> catchObsInfo;
    int32_t spawnType = 0; // BrokenLineSpawnType
    int32_t spawnID = 0, catchAnimID = 0;
    float startSpeed = 0;
    // Positions local to each object's own parent. They stay zero unless the result is a bounce.
    Vector3 bounceTarget, bounceStart, openMechanism1, openMechanism2, openMechanism3, openMechanism4;
    // A set of bits in spite of its name: 1, 2, 4 and 8 for the four mechanisms that were active.
    // Mechanisms 1 and 3 give 5.
    int32_t mechanismCount = 0;
    bool isCanShift = false;
    // Two sources can write gravity, the broken line and the bounce; CreateObstacleComponentInfo
    // lets only one of them do so for an obstacle.
    float upSpeed = 15, flySpeed = 15, gravity = 15, accTime = 0.7f;
    bool up = false, down = false, left = false, right = false;
    // Braces because no enumerator can be named here; the value is 0.
    AIType aiType{};
    bool random = false;
    float randomRate = 0;
    int32_t totemsAniID = 1;
    float activeAnimDis = 1; // 1 means 35
    bool isFowardPlay = true;
    float standDelay = 0;
    bool isActiveTargetEffect = true;
    ObstacleAnimType animType = ObstacleAnimType::无;
    std::shared_ptr<ObstacleAnimClip> animClip, activeAnimClip;
    std::vector<std::string> idleAnimNames;
    // Never none, as are the entries of the lists.
    Records<ObstacleMoreData> moreDataList;
    // This and the other three single records are made by the constructor and then filled in
    // place.
    std::shared_ptr<ObstacleComponentCurvedVO> obstacleCurved;
    std::shared_ptr<ObstacleComponentDebuffVO> obstacleDebuff;
    std::shared_ptr<ObstacleMultiAnimData> multiAnimDef;
    Records<ObstacleMultiAnimData> multiAnimList;
    std::shared_ptr<ObstacleMultiAnimTriggerData> multiAnimTriggerData;
    float minRandomTime = 0, maxRandomTime = 0;
    ParticleType particleType = ParticleType::无;
    float activeParticleDis = 0;
    bool isRender = true;
    bool openDistanceMode = false;
    // References to objects in the scene, where most other fields hold copied values.
    std::vector<Ref<SceneObject>> pickupTrigger;
    std::shared_ptr<KeyframeAnimAttribute> keyframeAttribute;
    CameraParamType cameraParamType = CameraParamType::无;
    // Null unless the obstacle carries a CameraParameterRecorder.
    std::shared_ptr<CameraParameterRecorderData> cameraParameterRecorderData;
    bool skillProtected = false;
    bool useOwnShowDistance = false;
    float showDistance = 0;
    bool showFace = false;

    // All below is for authoring.
    static std::shared_ptr<ObstacleComponentFieldInfo>
    CreateObstacleComponentInfo(Ref<ObstacleComponent> obstacle);
    // Must run before SetObstacleAttribute, whose message about missing guide points names the
    // obstacleID set here.
    void SetStaticObstacleInfo(Ref<ObstacleComponent> obstacle);
    void SetObstacleAttribute(Ref<ObstacleComponent> obstacle);
    void SetMoveObstacleInfo(const MoveObstacleAttribute& attribute);
    void SetSplineObstacleInfo(const SplineObstacleAttribute& attribute);
    void SetBrokenLineObstacleInfo(const BrokenLineAttribute& attribute);
    void SetTriggerResultData(TriggerResult result, const TriggerResultData& data);
    void SetNPCControlData(Ref<ObstacleComponent> obstacle);
};

}
