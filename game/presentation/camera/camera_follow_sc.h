#pragma once

#include "game/presentation/camera/camera_target.h"

#include "engine/base/curve.h"

namespace engine {
class Camera;
}

namespace game {

class EnemyAnimSc;
class Healthy;

// An older follow camera: behind and above its target, as one of a few sets says.
class CameraFollowSc : public Component {
    DESCRIBED(CameraFollowSc)
public:
    enum class CameraState : int32_t { normal, enemy, special };

    static inline Ref<CameraFollowSc> self; // the latest

    std::vector<CamareAttribute> attributes; // as usual, an enemy close by, and two special ones
    CamareAttribute curAttribute;
    Ref<SceneObject> target;
    Ref<SceneObject> positionTransform; // the rig
    Ref<engine::Camera> Cam;            // within it, aside with the runner's lane
    Ref<SceneObject> Self, SkyBox;
    float distance = 10, height = 5, lookAtHeight = 0, shiftAngle = 0;
    float heightDamping = 2, rotationDamping = 3, shiftDamping = 3, distanceDamping = 10;
    float currentHeight = 0, currentDistance = 0, currentShift = 0, currentLookatHeight = 0;
    Vector3 camPos;
    bool isSmoothLook = false;
    Vector3 lookPosition;
    float maxShift = 1.5f; // a lane
    engine::Curve PingPong;
    bool EnabledPingPong = false; // a bump
    float h = 0, time = 0;
    Ref<SceneObject> AccParticle;
    bool openEffect = false;
    Ref<SceneObject> Enemy;
    Ref<EnemyAnimSc> enemyAnim;
    Ref<Healthy> healthy;
    bool openEnemy = false; // the enemy is close
    CameraState cameraStates = CameraState::normal;

    void Init();
    void SetCameraAttri(int32_t id);
    // At once.
    void SetCameraAttriDirect(int32_t id);
    void SetSmoothLook(int32_t sceneId);
    void StartSpeedEffect(float duration);
    void StopSpeedEffect();
    Routine SpeedEffect(float duration);
    Routine EnemyClose();
    void HideEnemy();
    void GetCurve();

protected:
    void onWake() override;
    void onFirstFrame() override { Init(); }
    void onFrame() override;
    void onLateFrame() override;

private:
    void ShowEnemy(bool isShown);
};
ENUM_NAMES(CameraFollowSc::CameraState)

}
