#pragma once

#include "game/track/data/record.h"
#include "game/track/data/types.h"

namespace engine {
enum class WrapMode : int32_t;
}

namespace game {

struct BossData;
struct DefendEnemyObstacleData;
struct DefendEnemyStopData;
struct EnemyControlData;
struct EnemyTurnBasedControlData;
struct PlebData;
struct TurnBasedStopData;

struct TriggerTargetData : PlacedRecord {
    DESCRIBED(TriggerTargetData)
    Vector3 center, size;
};

struct CatchObstacleInfoData : IDataSerializable {
    DESCRIBED(CatchObstacleInfoData)
    Vector3 localPosition;
    Vector3 localRotation; // degrees
    Vector3 localScale;
};

struct BrokenLineAnimEventData : IDataSerializable {
    DESCRIBED(BrokenLineAnimEventData)
    int32_t type = 0; // changes 0 when the animation has played out, 1 at the corner
    std::string animName;
    float animSpeed = 0;
    bool loop = false;
    float moveSpeed = 0;
    bool isExpend = false;
};

struct ObstacleMoreData : IDataSerializable {
    DESCRIBED(ObstacleMoreData)
    ObstacleMoreState state = ObstacleMoreState::初始化;
    float gapTime = 0; // before the next step
    ObstacleMoreItemType type = ObstacleMoreItemType::显示;
    Vector3 Vec; // end position or angles
    float time = 0;
    std::string str;                         // animation
    engine::Ref<engine::SceneObject> target; // not stored
};

struct ObstacleComponentCurvedVO : IDataSerializable {
    DESCRIBED(ObstacleComponentCurvedVO)
    bool isOpen = true; // false: back to the initial bend
    Vector2 target;
    float distance = 100, duration = 2;
};

struct ObstacleComponentDebuffVO : IDataSerializable {
    DESCRIBED(ObstacleComponentDebuffVO)
    float debuffLifeTime = 2, debuffAddSpeed = 1;
    float debuffRemoveSpeed = 1; // a second, or for each prop of debuffSeflLiveIdList
    float debuffMin = 0, debuffMax = 100, debuffCurr = 50;
    ObstacleDebuffType debuffType = ObstacleDebuffType::NPC;
    int32_t debuffOtherId = 1; // the running boss
    int32_t debuffOtherRemoveDistance = 48;
    std::vector<int32_t> debuffSeflLiveIdList;
};

struct ObstacleAnimClipData : IDataSerializable {
    DESCRIBED(ObstacleAnimClipData)
    std::string name;
    float speed = 1;
    int32_t wrapMode = 0; // engine::WrapMode
};

struct ObstacleMultiAnimData : IDataSerializable {
    DESCRIBED(ObstacleMultiAnimData)
    Vector3 animTargetPos;
    bool isActive = false;
    float nextTime = 0.2; // before the next part
    bool defShow = true, activeShow = true;
    std::string animName;
    float speed = 1;
    engine::WrapMode wrapMode{1}; // Once
    bool isMove = false;
    Vector3 moveVec;
    float moveTime = 0.8;
    bool isRot = false;
    Vector3 rotVec;
    float rotTime = 0.8;
    engine::Ref<engine::SceneObject> animTarget; // not stored, nor is
    engine::Ref<engine::Component> anim;
};

struct ObstacleMultiAnimTriggerData : IDataSerializable {
    DESCRIBED(ObstacleMultiAnimTriggerData)
    float activeTime = 2; // starts closer than the player's speed times this
};

struct KeyframeAnimAttributeData : IDataSerializable {
    DESCRIBED(KeyframeAnimAttributeData)
    int32_t keyframeAnimType = 0; // 0 run loop, 1 run loop and keyframe animation
    int32_t keyframe = 0, totalFrame = 0;
    float time = 0;
    std::string runAnimName, keyframeAnimName;
    float playerSpeed = 0;
    int32_t wayPointIndex = 0;
    float deltaDistance = 0; // past that way point
    Vector3 position;
};

struct CameraParameterRecorderData : IDataSerializable {
    DESCRIBED(CameraParameterRecorderData)
    std::string name;
    Vector3 localPosition;
    Quaternion localRotation = unset;
    Vector3 localScale;
    int32_t type = 0;       // 0 for this plan, 1 for all
    bool useSpline = false; // chooses which of the two groups below is stored
    Vector3 colliderCenter;
    float colliderRadius = 0;
    int32_t moveType = 0; // the path 0 moves with the player, 1 is fixed
    bool AutoClose = false;
    std::vector<Vector3> mTransformsPos;
    std::vector<Quaternion> mTransformsRot;
    std::vector<float> duration; // for each node; none: 1 second
    float startSpeed = 0, endSpeed = 0, distance = 0, height = 0, shiftAngle = 0;
    float distanceDamping = 0, heightDamping = 0, shiftDamping = 0;
    bool isFollowTarget = false;
    float lerpDamping = 0;
    bool isAutoRotate = false;
    bool restorePreParam = false; // back to the camera's initial values
    float fileOfView = 0, farClipPlane = 0;
    Vector3 targetPos, targetRot;
    float targetPosDamping = 0, targetRotDamping = 0, fieldOfViewDamping = 0, farDamping = 0;
    bool restoreDemping = false; // with this record's dampings
    bool isSkillPush = false;
    bool isTimeTrigger = false; // applied by a stop point after appearTime
    float appearTime = 0;

    bool IsStored(const engine::Member& member) const override;
};

struct ObstacleComponentFieldInfoData : IDataSerializable {
    DESCRIBED(ObstacleComponentFieldInfoData)
    bool isSpawned = false, isHide = false;
    int32_t containerId = 0; // of the container that carries it; 0: none
    int32_t obstacleID = 0;
    float moveSpeed = 0;
    float activeDistance = 0; // from the player, for activation by distance
    Vector3 localPosition;
    Quaternion localRotation = unset;
    Vector3 localScale;
    float colliderRadius = 1;
    Vector3 colliderCenter, colliderSize{3, 3, 1};
    int32_t activeType = 0; // 0 by distance, 1 by trigger volume, 2 by keyframe, 3 at the origin, 4 always
    std::shared_ptr<TriggerTargetData> triggerTargetInfo;
    int32_t spaceType = 0; // motion relative to 0 the world, 1 the parent
    Vector3 moveStart, moveEnd, PointB;
    float rotationSmooth = 0;
    bool isLoop = false, AutoClose = true;
    std::vector<Vector3> splineNodePos;
    std::vector<Quaternion> splineNodeRot;
    int32_t openType = 0; // 1: catches what it meets on its broken line
    std::vector<Vector3> brokenLinePos;
    Records<BrokenLineAnimEventData> brokenLineAnimEvent;
    std::shared_ptr<CatchObstacleInfoData> catchObsInfo;
    int32_t spawnType = 0; // with spawnID: what it catches or spawns
    int32_t spawnID = 0, catchAnimID = 0;
    float startSpeed = 0;
    Vector3 bounceTarget, bounceStart, openMechanism1, openMechanism2, openMechanism3;
    Vector3 openMechanism4;
    int32_t mechanismCount = 0; // bit mask of the mechanism points shown; 0: the plain bounce start
    bool isCanShift = false;    // lanes may change during the bounce
    float upSpeed = 15, flySpeed = 15, gravity = 15;
    float accTime = 0.7; // of a speed-up or slow-down
    bool up = false, down = false, left = false, right = false;
    int32_t aiType = 0;  // for computer-run runners: 0 ignore, 1 normal, 2 prop
    bool random = false; // placed only by chance
    float randomRate = 0;
    int32_t totemsAniID = 1; // animation and collider variant: child "Collider_1"
    float activeAnimDis = 1; // 1 is taken as 35
    bool isFowardPlay = true;
    float standDelay = 0;
    bool isActiveTargetEffect = true; // shows its child "Effect" as a level target
    int32_t resurrectionType = 0;     // 0 in place, 1 at resurrectPos
    Vector3 resurrectPos;
    Records<ObstacleMoreData> moreDataList;
    std::shared_ptr<ObstacleComponentCurvedVO> obstacleCurved = std::make_shared<ObstacleComponentCurvedVO>();
    std::shared_ptr<ObstacleComponentDebuffVO> obstacleDebuff = std::make_shared<ObstacleComponentDebuffVO>();
    int32_t animType = 0; // ObstacleAnimType of the obstacle
    std::shared_ptr<ObstacleAnimClipData> animClip;
    std::shared_ptr<ObstacleAnimClipData> activeAnimClip;
    std::vector<std::string> idleAnimNames;
    std::shared_ptr<ObstacleMultiAnimData> multiAnimDef = std::make_shared<ObstacleMultiAnimData>();
    Records<ObstacleMultiAnimData> multiAnimList;
    std::shared_ptr<ObstacleMultiAnimTriggerData> multiAnimTriggerData =
        std::make_shared<ObstacleMultiAnimTriggerData>();
    float minRandomTime = 0, maxRandomTime = 0;
    int32_t particleType = 0; // 0 none, 1 on distance, 2 on collision
    float activeParticleDis = 0;
    bool isRender = true;
    bool openDistanceMode = false; // moves once the player is near, not at once
    std::shared_ptr<KeyframeAnimAttributeData> keyframeAttribute;
    int32_t cameraParamType = 0; // 1: takes cameraParameterRecorderData and gives it back
    std::shared_ptr<CameraParameterRecorderData> cameraParameterRecorderData;
    bool skillProtected = false;     // skills that clear obstacles leave it alone
    bool useOwnShowDistance = false; // showDistance instead of the plan's
    float showDistance = 0;
    bool showFace = false;
};

struct ObstacleContainerFieldInfoData : IDataSerializable {
    DESCRIBED(ObstacleContainerFieldInfoData)
    int32_t containerId = 0;
    int32_t parentContainerId = 0; // above 0: nested in that container
    int32_t type = 0;              // moves 0 between two points, 1 along the spline
    int32_t spaceType = 0;
    Vector3 localPosition;
    Quaternion localRotation = unset;
    Vector3 localScale;
    bool openDistanceMode = false;
    Vector3 center, size;
    int32_t activeType = 0; // as of an obstacle
    float activeDistance = 0, moveSpeed = 0;
    Vector3 moveStart, moveEnd, PointB;
    float rotationSmooth = 0;
    bool isLoop = false, AutoClose = false;
    std::vector<Vector3> splineNodePos;
    std::vector<Quaternion> splineNodeRot;
};

struct PropSpawnInfoData : PlacedRecord {
    DESCRIBED(PropSpawnInfoData)
    int32_t spawnID = 0;
    float duration = 0, colliderRadius = 1, showRate = 1;
    bool isShow = true;
    int32_t turnBasedEnergy = 1;
};

struct BuffPropInfoData : IDataSerializable {
    DESCRIBED(BuffPropInfoData)
    int32_t type = 0; // 1 missile, 2 shield, 3 banana peel, 4 accelerator, 5 bubble, 6 saucer, 7 red envelope
    Vector3 localPosition;
    Quaternion localRotation = unset;
    Vector3 localScale;
    int32_t spawnID = 0;
    float buffKeepDuration = 0, showRate = 1;
    Vector3 colliderSize{1, 1, 1};
    bool isShow = true;
};

struct PickupSpawnGroupData : IDataSerializable {
    DESCRIBED(PickupSpawnGroupData)
    std::string name;
    int32_t containerId = 0;
    Vector3 localPosition;
    Quaternion localRotation = unset;
    Vector3 localScale;
    int32_t spawnGroupType = 0; // 0 along the spline, 1 at the positions
    std::vector<Vector3> position;
    int32_t spawnType = 0, spawnID = 0;
    float fruitRate = 0; // percent
    bool isAllFruit = false;
    int32_t minFruitIndex = 0; // counted from 1
    int32_t maxFruitIndex = 0;
    bool isTriggerCreate = false; // not when the plan is shown
    std::vector<Vector3> splinePointsPos;
    int32_t spawnGroupTriggerType = 0; // 0 at the common distance, 1 at its own, 2 by the box
    int32_t spawnGroupShowType = 0;    // 0 at once, 1 one after another
    int32_t spawnGroupEffectType = 0;  // 0 in place, 1 falling, 2 in a parabola
    float distance = 0, interval = 0, startSpeed = 0, height = 0, time = 0, shift = 0, forward = 0;
    Vector3 colliderCenter, colliderSize;
    bool isAutoAbsorb = false;
};

struct SwitchRoadModeData : PlacedRecord {
    DESCRIBED(SwitchRoadModeData)
    Vector3 center, size;
    int32_t roadType = 0; // 0 street, 1 river, 2 shooting
};

struct StoryControlData : PlacedRecord {
    DESCRIBED(StoryControlData)
    Vector3 center, size;
    int32_t storyID = 0;
    bool openTimeTrigger = false; // opened after time, not by entering
    float time = 0;
};

struct TutorialShowData : PlacedRecord {
    DESCRIBED(TutorialShowData)
    float radius = 0;
    Vector3 center;
    int32_t type = 0; // Gesture
};

struct UICameraShowData : PlacedRecord {
    DESCRIBED(UICameraShowData)
    float radius = 0;
    Vector3 center;
    bool showUI = false;
};

struct ShakeCameraTriggerData : PlacedRecord {
    DESCRIBED(ShakeCameraTriggerData)
    float shakeTime = 0, shakeIntensity = 0;
    Vector3 colCenter, colSize;
};

struct GamePushItemData : PlacedRecord {
    DESCRIBED(GamePushItemData)
    float radius = 0;
    Vector3 center;
    Vector3 size; // not stored
};

struct FlyTriggerData : PlacedRecord {
    DESCRIBED(FlyTriggerData)
    Vector3 colliderCenter, colliderSize;
    int32_t type = 0; // 0 forbids flight, 1 allows it again
};

struct ObstacleSpecialConstantData : PlacedRecord {
    DESCRIBED(ObstacleSpecialConstantData)
    std::string prefabName; // below "Obstacle/Special/"
};

struct ObstacleGroupData : IDataSerializable {
    DESCRIBED(ObstacleGroupData)
    bool canUseDriver = true;
    Records<ObstacleComponentFieldInfoData> obstacleInfoList;
    Records<ObstacleContainerFieldInfoData> obstacleContainerList;
    Records<PropSpawnInfoData> propSpawnInfos;
    Records<BuffPropInfoData> buffPropInfos;
    Records<PickupSpawnGroupData> pickupGroups;
    Records<CameraParameterRecorderData> cameraParameterRecord;
    Records<EnemyControlData> enemys;
    Records<SwitchRoadModeData> roadModes;
    Records<StoryControlData> storyControl;
    Records<TutorialShowData> tutorialShow;
    Records<UICameraShowData> uicameraShow;
    Records<BossData> bossList;
    Records<PlebData> plebs;
    Records<ShakeCameraTriggerData> shakeCameraTriggers;
    Records<DefendEnemyStopData> defendEnemyStop;
    Records<DefendEnemyObstacleData> defendEnemyObstacle;
    Records<GamePushItemData> gamePushItem;
    Records<TurnBasedStopData> turnBasedStop;
    Records<EnemyTurnBasedControlData> enemyTurns;
    Records<FlyTriggerData> flyTriggers;
    Records<ObstacleSpecialConstantData> obstacleSpecials;

    // Shares the records with the source.
    void Clone(const ObstacleGroupData& source);
};

}
