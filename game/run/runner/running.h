/*
 * Holds the state of the lane run, which Move and UpdateLate pass to each other from frame to
 * frame. Move turns speedY and the sideways step into motion; UpdateLate then applies gravity or a
 * landing to speedY. Jumps, bounces and climbs mostly set flags and speeds here and on the
 * character, which those two carry out later. Many fields are working values that outlive the
 * method that fills them.
 */
#pragma once

#include "game/run/runner/character_state.h"
#include "game/track/data/types.h"

#include "engine/base/curve.h"

namespace engine {
class Body;
}

namespace game {

struct TrackInfo;

// The lane run: along the road's nodes, in one of three lanes.
class Running : public CharacterState {
    DESCRIBED(Running)
public:
    Ref<CharacterControl> playerCtrl;
    std::shared_ptr<TrackInfo> groundTrackInfo;            // after a look-up the road's own record
    std::shared_ptr<TrackInfo> preTrackInfo, curTrackInfo; // only id and percent
    // Of unit length once found; keeps its last value where the road gives no direction.
    Vector3 groundMoveDirection;
    float rotSpeed = 10, climpDistance = 2.5f, timeTravelGravity = 100;
    Vector3 moveDir;               // speed of this frame
    Vector3 shiftDir, verticleDir; // ways of this frame
    Vector3 moveDiff;
    Quaternion targetRot;
    // Upwards positive: set by a jump, lowered by gravity and by a slide, 0 again after landing.
    float speedY = 0;
    bool showSpeedEffect = false;
    // sqrRoadWidth is filled by Init; CheckTrack divides by it.
    float bounceSpeed = 0, bounceGravity = 0, shiftTime = 0, sqrRoadWidth = 0;
    Vector3 initPos;
    std::shared_ptr<TrackInfo> tempinfo;
    std::vector<Ref<SceneObject>> temptrackNode;
    float deltaSpeed = 0;
    // Seconds that the turn check looks ahead; at a speedRatio of 2 it uses half of it, 0.05.
    float changeTrackTime = 0.1f;
    Vector3 bounceTarget;
    float balanceX = 0;
    int32_t jumpCount = 0;     // late frames since the jump began
    bool isSelfGround = false; // finds its ground by itself, not through the road builder
    // Matters with isSelfGround only: false keeps the runner standing for the frame.
    bool isFindGround = true;
    Ref<Ground> selfGround;
    float tempang = 0;
    Vector3 moveDir1, O, A, tempdir;
    bool isDrawNPCFindRoad = false;
    Vector3 tempposition;
    int32_t groundPoint1Ind = -1;
    float groundPoint1Dis = 0;
    int32_t groundPoint2Ind = -1;
    float groundPoint2Dis = 0;
    PlebRunState runState = PlebRunState::正常行走;
    std::vector<Ref<SceneObject>> temp_trackNode;
    Vector3 temp_position;
    float temp_currDis = 0;
    bool isGrounded = true; // false after a second in the air
    // Seconds off the ground; each late frame on the ground sets it back to 0.
    float leaveGroundT = 0;
    Vector3 shiftPoint, middlePoint;          // beside the runner: of its lane, and of the road
    engine::Curve shiftCurve, jumpShiftCurve; // lane-change speed over the squared way left in lanes
    // curBalanceX eases towards targetBalanceX; both are shares of roadWidth, negative to the
    // left.
    float curBalanceX = 0, lastBalanX = 0, targetBalanceX = 0, maxBalanceX = 0.8f, limitBalanceX = 0;
    Vector3 tmoveDir, tO, tA, tsp;
    // Adds up while canFall's rays miss, and a fall waits until it reaches fallDelay.
    float curFallTime = 0;
    Ref<CameraParameterRecorder> recorder; // gives the camera back afterwards
    // isClimpStart holds while the wall is still beside him; afterwards the model eases back.
    bool isClimpLeft = false, isClimpStart = false;
    float climpSpeed = 10, cameraTargetHeight = 0;
    Ref<engine::Body> rigidbody;
    float bounceTotalTime = 0, bounceFallTime = 0, curBounceTime = 0;
    bool isBounceFall = false;
    Vector3 bounceStart;
    float bounceTime = 0;
    // Level and of unit length, or zero for a bounce straight up.
    Vector3 bounceDiretion;
    float bounceSpeedY = 0;
    Vector3 tempstartPos;
    float tempSpt = 0, tempspeedY = 0;

    Running();
    void Init() override;
    void Move() override;
    void Dead() override;
    void MechaEndJump() override;
    void StartAcc(float accTime, Ref<CameraParameterRecorder> recorder, bool speedUp,
                  bool isenergySpeed) override;
    void StartEnergyAcc(float speed) override;
    void StopAcc() override;
    void BounceToPosition(Vector3 start, Vector3 target, float speed, float gravity,
                          Ref<CameraParameterRecorder> recorder) override;
    void HandleCriticalHit() override {}
    void HandleDoubleTap() override {}
    void HandleSwipe(SwipeDir swipeDir) override;
    void UpdateLate() override;
    Vector3 GetMoveDirect() override;

    void Reset();
    void UpdateSpeed(float dt);
    void UpdateFlyHeight(float dt);
    void MoveForward(float dt);
    void MovePlayer();
    void MoveNPC();
    void CheckTrack(float dt);
    void RefreshRoadNode();
    // Along the road since the last frame.
    float GetDeltaDistance();
    // Length of segment `id`.
    float GetGroundDistance(const std::vector<Ref<SceneObject>>& trackNode, int32_t id) const;
    void GetMoveDirection();
    void GetGroundPoint(Ref<Ground> ground);
    void GetGroundPointNormal(Ref<Ground> ground);
    void GetGroundPointReverse(Ref<Ground> ground);
    void SetRunState(PlebRunState state) { runState = state; }
    // True when no wall is close on that side.
    bool canBalanceLeft() const;
    bool canBalanceRight() const;
    bool isForwardMove() const;
    bool isPlayer() const;
    void ShowAccEffectBoss();

    void Jump();
    void Roll();
    void TurnLeft();
    void TurnRight();
    bool canJump() const;
    bool canRoll() const;
    Vector3 GetTurnKnockStartPoint();
    // offset is measured to the right of the road's line, negative to the left.
    bool CanTurnLeft(float offset);
    bool CanTurnRight(float offset);
    void HandleSwipeAuto();
    // Counts time as it goes, so one call per frame is the limit.
    bool canFall(float dt);
    // Also fills bounceTotalTime, which BounceToPosition and Bounce read afterwards.
    float GetBounceSpeedY(Vector3 start, Vector3 target, float speed, float gravity);
    void Bounce(float dt);
    void EndBounce();
    void UpdateClimpWall(float dt);
    // More than a test: on a hit it already puts the runner in the middle of his lane and begins
    // the climb.
    bool CheckClimpWall();
    void ForceTargetPoint();
    void FindTrack(); // where he is now

private:
    void EndTransform();
    void RestoreCamera();
    bool WaitsForRightSwipe() const;
    void MoveBalanced(float dt);
    void TurnBody(float dt);
    void TryNode(int32_t node, bool isFirst, int32_t step);
    void TakeSegment();
    void NoteTrack(std::shared_ptr<TrackInfo> found);
    void StartJump(float speed);
    void TurnAside(bool isLeft);
    bool CanTurn(bool isLeft, float offset);
    void FallOn(float dt);
    void Land();
    // Sets trackId by where the runner stands, not by input.
    void TakeLane();
    void ClimbOn(float dt);
};

}
