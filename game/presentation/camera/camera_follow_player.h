#pragma once

#include "game/engine.h"

namespace engine {
class Camera;
}

namespace game {

class CameraDollyZoomFx;
class CharacterControl;
struct GameEvent;

// An older chase camera, which turns and moves only so fast. Its owner calls Initialize once and
// UpdateCameraPosition each frame.
class CameraFollowPlayer : public Component {
    DESCRIBED(CameraFollowPlayer)
public:
    static inline Ref<CameraFollowPlayer> instance;

    float CAMERA_SMOOTH_VELOCITY_Y_TIME = 0.3f;
    // From the runner, as the camera looks.
    Vector3 targetFollowDelta, defaultFollowDelta, FollowDelta{0, 3, -8.4f},
        FollowDeltaSprinting{1.5f, 2.5f, -5};
    float FollowDeltaChangeSpeed = 3;
    Vector3 shakeOffset;
    float WarpAcceleratorDollyZoomDistanceMultiplier = 0.35f, WarpAcceleratorDollyZoomSmoothTime = 0.5f;
    float MaxCameraRotationSpeed = 90, MaxCameraMovementSpeed = 200;
    float speedMultiplier = 1; // more in flight
    Ref<CharacterControl> player;
    Ref<engine::Camera> cam;
    Ref<SceneObject> camTransform; // the rig
    Ref<CameraDollyZoomFx> dollyZoomFx;
    bool Enable = true;
    Vector3 playerPosition, lastPlayerPosition, smoothTargetPosition;
    float cameraSmoothVelocityY = 0, tilting = 0, tiltVel = 0;
    float shiftSpeed = 0, localPosX = 0;                         // aside, with the lane
    float localRotX = 0, targetLocalRotX = 0, MaxLocalRotX = -1; // a nod on landing
    float lookHeight = 0;                                        // degrees
    float shiftAngle = 0, curShiftAngle = 0;
    Vector3 moveDirect, moveFward;
    Quaternion lastInterpolatedRotationFromForward;
    bool lastInterpolatedRotationFromForwardValid = false;
    Quaternion lastChunkBelowRotation, previousRotationNoTilting;

    static Ref<CameraFollowPlayer> Instance() { return instance; }
    void Initialize();
    void UpdateCameraPosition();
    void Reset();
    void OnCameraAttriChange(const engine::Value& sender, const GameEvent& evt);
    void OnHitGround() { targetLocalRotX = MaxLocalRotX; }
    void UpdatePlayerDying() {}

protected:
    void onRemoved() override;

private:
    void UpdateDollyZoom();
    void Follow(float dt);
    Quaternion LimitTurn(Quaternion wanted, float dt);
    void MoveRig(Vector3 goal, Quaternion rotation, float dt);
    void MoveWithinRig(float dt);
};

}
