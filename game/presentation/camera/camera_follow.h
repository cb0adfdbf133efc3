#pragma once

#include "game/engine.h"
#include "game/presentation/camera/camera_up_down_effect.h"

#include "engine/base/curve.h"
#include "engine/base/delegate.h"
#include "engine/physics/physics.h"

#include <array>

namespace engine {
class Camera;
class Clip;
}

namespace game {

class CameraDollyZoomFx;
class CameraShakeEffects;
class PlayerControl;
struct CameraParam;
struct GameEvent;

// The camera of a run. It follows the runner from behind and eases towards the current set of parameters.
class CameraFollow : public Component {
    DESCRIBED(CameraFollow)
public:
    static inline Ref<CameraFollow> Instance, self;

    float distance = 10, height = 5, shiftAngle = 0;
    float lookHeight = 0; // above the point it looks at
    float heightDamping = 2, shiftDamping = 3, distanceDamping = 10, lerpDamping = 1;
    bool isFollowTarget = true, isAutoRotate = true;
    float targetPosDamping = 0, targetRotDamping = 0, fieldOfViewDamping = 0, farDamping = 0;
    float lowCameraFar = 100; // on weak devices
    int32_t MaxFOV = 70;
    float cameraPercent = 0; // share of the way off the lane's middle that it doesn't follow
    // Height differences below slopMinHeight leave it still.
    float slopMinHeight = 1.5f, slopStartDamping = 0.1f, slopAddDamping = 0.5f;
    engine::Curve fallGroundAnimationCurve;
    float cameraWaitTs = 0; // before `child` springs back

    float flyCameraShiftAngle = -10, flyCameraHeight = 0.2f, flyCameraDistance = 0.6f;
    Vector3 flyCameraTargetPos;
    engine::Curve flyCameraAnimationCurve;
    float flyEndCameraCatchUpSpeed = 2;
    engine::Curve flyzhuijiCameraAnimationCurve, flyHorizentalCameraAnimationCurve,
        flyVerticalCameraAnimationCurve, CameraVerticalAnimationCurve;
    float ShowFlyParticleTimeRate = 0.1f, HideFlyParticleTimeRate = 0;

    float WarpAcceleratorDollyZoomSmoothTime = 0.5f, WarpAcceleratorDollyZoomDistanceMultiplier = 0.35f;
    Vector3 targetFollowDelta{0, 5, -2};
    Ref<CameraDollyZoomFx> dollyZoomFx;

    std::string groundTag = "Ground", obstacleTag = "Obstacle", slopeTag = "slope", trackTag = "Track",
                buildPathTag = "BuildPath";
    int32_t groundLayer = 0, obstacleLayer = 0;
    std::array<engine::physics::Hit, 10> hitAll;
    int32_t hitAllLength = 0;

    Ref<SceneObject> tr;
    Ref<SceneObject> child; // others may move it; it springs back
    Ref<engine::Camera> cam;
    Ref<SceneObject> animTrans; // rolls with the road
    Ref<SceneObject> target;    // what it looks at, carried by the runner
    Ref<PlayerControl> player;
    Ref<CameraShakeEffects> cameraShake;
    CameraUpDownEffect upDownEffect;
    Ref<SceneObject> waterEffect, AccParticle, skyBox;
    Ref<SceneObject> yijibishaBG;                // behind the super skill
    std::vector<Ref<SceneObject>> collidePoints; // for obstacles that fly off
    Color fogColor;

    // As it stands now.
    Vector3 targetPos;
    Quaternion targetRot;
    float fieldOfView = 0, farClipPlane = 0, cameraNear = 0;
    float currentDistance = 0, currentHeight = 0, currentShift = 0, currentRotationAngle = 0;
    float disMulti = 1, heightMulti = 1, targetDisMulti = 1, targetHeightMulti = 1, targetLookHeight = 0;
    Vector3 curTargetPos, preFlyTargetPos, addTargetPos, underGroundTargetPos;
    float preTargetPosY = 0, preTrackY = 0, startSlopeY = 0, heightOffset = 0;
    Vector3 shakeOffset;
    float _currentShift = 0;
    float curTime = 0, curFlyTime = 0, startflytime = 0, transformTime = 0, curFlyDuration = 0, m_time = 0,
          uptime = 0, curCameraPosTime = 0, curCameraPosSpeed = 0, cameraPosSpeed = 0, cameraWaitTime = 0;
    Quaternion startCameraRot;
    float flydistacels = 0, cameraVertialdistacels = 0, fly_HorizentalOffset = 0, fly_VerticalOffset = 0;
    float droptime = 0;
    Vector3 PreZ, DetalMoveZ; // along z, of this frame

    bool Enable = true, closeTarget = false, isResetPos = false, isCameraRecorderChange = false;
    bool isCameraPosLerp = false, isSlopLerp = false, isSlopeLerpInAir = false, isSlopeLerpGrounded = false;
    bool isFallGrounded = false, isFlyEndCatchUp = false, isUnderGround = false, isTrackRecord = false;
    bool isendFly_playRun = false, islock = true;

    std::shared_ptr<CameraParam> initParam, tempParam,
        targetparam; // at first, before the last change, the last
    float initTargetPosDamping = 0, initTargetRotDamping = 0, initShiftDamping = 0, initDistanceDamping = 0,
          initHeightDamping = 0, initFieldOfViewDamping = 0, initFarDamping = 0;
    // Called each frame until it says true.
    engine::Delegate<bool()> cameraSplineEvt;

    void Init();
    void Reset();
    void replaceCameraParam(std::shared_ptr<CameraParam> param, bool isReplace, float keepTime = 0);
    // To initParam; with restoreDemping as fast as `param` says.
    void RestoreCameraParam(std::shared_ptr<CameraParam> param, bool restoreDemping);
    void RestoreTempCameraParam();
    Routine resetParamAfterTime(float keepTime);
    void OnCameraAttriChange(const engine::Value& sender, const GameEvent& evt);
    void ShowWaterEffect();
    void HideWaterEffect();
    void StartSpeedEffect(float duration);
    Routine SpeedEffect(float duration);
    void ShowFog(float delay);
    Routine TweenFog(float delay);
    void ShowSkyBox();
    Routine TweenSkyBox();
    void ShakeCamera();
    void ShakeCameraTurnBased();
    void ShakeCamera(float shakeIntensity, float shakeTime);
    void DisableCamera() { Enable = false; }
    void Disable() { Enable = false; }
    void PlayAnimation(std::shared_ptr<engine::Clip>) { Enable = false; }
    void EnableCamera() { Enable = true; }
    // Whether the player sees through it at all.
    void SetCameraOn(bool isOn);
    void SetCameraParam(Ref<engine::Camera> camera);
    void SetTargetPos(Vector3 targetPos, float height, float distance);
    // Takes over where it stands.
    void SetCameraPos(Vector3 pos);
    // At once.
    void AdjustCameraPos();
    void SetCameraTargetRot();
    Vector3 GetCameraTargetPos();
    void CheckPlayerUnderGround(bool isUnderGround, float offsetY);
    void ChangePath(Vector3 hitPoint);
    void ResetSlopeLerp();
    void SlopeLerpGrounded(bool isFall);
    void StartFly();
    void EndFly();
    // Goes back behind the runner after waitTime.
    void CutSceneEnd(Quaternion startRot, float speed, float waitTime);
    // Takes over the pose of an opening's camera.
    void UpdateChildState(Vector3 pos, Vector3 eulerAngles);
    bool GetGroundTrackY(float& y);
    void UpdateMultiper();
    void UpdateCameraData();
    Routine SmoothToPosition(Quaternion rot);
    void UpdateDollyZoom();
    void SetCameraState(int32_t sceneID, float delay);
    bool HasBoss();
    float getAngle() const { return 0; }
    void UpdatelerpDamping() {}

protected:
    void onWake() override;
    void onFrame() override;
    void onLateFrame() override;
    void onRemoved() override;

public:
    // After the runner has moved.
    static constexpr uint32_t extraHandlers = RunsLast;
    // Sets the goals; nothing jumps.
    void HeadFor(const CameraParam& param);

private:
    CameraParam Snapshot() const;

    Vector3 Aim() const; // straight ahead of the point it looks at, turned by the present angle
    Vector3 FollowPosition(Vector3 from) const;
    Quaternion LookAt(Vector3 point) const;
    void EaseAim(float dt);
    void EaseAngle(float dt);
    void EaseLens(float dt);
    void FollowGround();
    void FollowRunOnGround();
    void StartSlopeEase(bool isInAir);
    void FrameFlight(float dt);
    void FrameLane(float dt);
    float EaseSlope(float y, float dt);
    void Place(Vector3 position, float dt);
    void FlyAlong(Vector3 position, float dt);
    void ReturnFromCutScene(Vector3 position, float dt);
    void Turn(float dt);

    bool isOnSlope_ = false; // has begun to ease for it
    float laneShare_ = 0;    // of the way aside that it leaves to the runner
    float beside_ = 0;       // how far aside it stands
    float lastSide_ = 0;     // where he was
    int64_t lastFrame_ = 0;  // that it followed in
    bool wasFlight_ = false;
};

}
