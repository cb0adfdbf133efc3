#pragma once

#include "game/run/runner/character_state.h"
#include "game/track/data/spline.h"

namespace game {

// Along a road piece's spline, at a distance that grows with the runner's speed.
class SplineRun : public CharacterState {
    DESCRIBED(SplineRun)
public:
    Ref<CharacterControl> playerCtrl;
    Quaternion targetRot;
    Ref<Spline> spline;
    float curDistance = 0;
    Ref<SceneObject> playerTransform;
    float rotSpeed = 10;
    Ref<CameraParameterRecorder> recorder;
    float startSpeed = 0;
    Ref<SceneObject> CUBE;
    Vector3 splinePosition, preSplinePosition, moveDirect;
    float shift = 0;  // in lanes, on its way to the runner's lane
    float height = 0; // above the spline
    float curBalanceX = 0;
    int32_t jumpCount = 0;
    SplineTrackInfo trackInfo; // at curDistance
    Vector3 shiftPoint;
    bool isInAir = false;

    void Init() override;
    void Move() override;
    void Dead() override;
    void MechaEndJump() override;
    void StartAcc(float accTime, Ref<CameraParameterRecorder> recorder, bool speedUp,
                  bool isenergySpeed) override;
    void StopAcc() override;
    void BounceToPosition(Vector3 start, Vector3 target, float speed, float gravity,
                          Ref<CameraParameterRecorder> recorder) override;
    void HandleCriticalHit() override {}
    void HandleDoubleTap() override {}
    void HandleSwipe(SwipeDir swipeDir) override;
    void UpdateLate() override;
    Vector3 GetMoveDirect() override;
    void UpdateSpeedMultiper(float target) override;

    void Reset(Ref<Spline> spline);
    // The node of the whole road that he has passed last.
    int32_t RoadNode() const;
    void MoveForward();
    void Jump();
    void Roll();
    bool canJump() const;
    bool canRoll() const;
    void CheckTrack() {}

private:
    void UpdateHeight(float dt);
    float UpdateShift(float dt);
    void Turn(int32_t side);
    void StartJump(float speed);
};

}
