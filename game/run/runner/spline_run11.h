#pragma once

#include "game/run/runner/character_state.h"

namespace game {

class SplineController;

// Along a curve that takes its time, whatever the runner's speed is. The lane run follows it.
class SplineRun11 : public CharacterState {
    DESCRIBED(SplineRun11)
public:
    Ref<CharacterControl> playerCtrl;
    Quaternion targetRot;
    float y = 0;
    Vector3 moveDir;
    Ref<SplineController> splineCtrl;
    float updateTime = 0; // along the curve
    Ref<SceneObject> playerTransform;
    float rotSpeed = 10;
    Vector3 camMoveDirect;
    Ref<SceneObject> CUBE;
    Vector3 splinePosition, preSplinePosition, moveDirect;
    float shift = 0;  // in lanes, on its way to the runner's lane
    float height = 0; // above the curve
    float curBalanceX = 0;
    Vector3 shiftPoint;
    float jumpTime = 0;
    bool isInAir = false;

    void Init() override;
    void Move() override;
    void StartAcc(float accTime, Ref<CameraParameterRecorder> recorder, bool speedUp,
                  bool isenergySpeed) override;
    void HandleCriticalHit() override {}
    void HandleDoubleTap() override {}
    void HandleSwipe(SwipeDir swipeDir) override;
    Vector3 GetMoveDirect() override;
    void UpdateSpeedMultiper(float target) override;

    void Reset(Ref<SplineController> splineCtrl);
    void MoveForward();
    void Jump();
    void Roll();
    void CheckTrack() {}

private:
    void UpdateHeight(float dt);
    float Aside(float dt);
};

}
