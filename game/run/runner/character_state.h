#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace engine {
class CharacterController;
class Collider;
}
namespace engine::physics {
struct Hit;
}

namespace game {

class CameraParameterRecorder;
class Character;
class CharacterControl;
class Ground;

// A way of moving a runner: in lanes, along a spline or along a path.
class CharacterState : public Component {
    DESCRIBED(CharacterState)
public:
    Ref<SceneObject> Self;
    Ref<Character> character;
    Ref<engine::CharacterController> characterController;
    // Of all runners; 0 lets them start from standstill.
    static inline float speedMultiplier = 0;
    float shiftSpeed = 20; // between lanes
    bool canControl = true;
    int32_t groundLayer = 0;
    Vector3 temptarget;
    int32_t pathId = 0;
    Ref<Ground> m_groundNPC;
    float theight = 0;

    virtual void Init();
    virtual void Move() {}
    // Each frame while the runner is dead.
    virtual void Dead() {}
    virtual void MechaEndJump() {}
    virtual void StartAcc(float accTime, Ref<CameraParameterRecorder> recorder, bool speedUp,
                          bool isenergySpeed);
    virtual void StartEnergyAcc(float speed);
    virtual void StopAcc() {}
    virtual void BounceToPosition(Vector3 start, Vector3 target, float speed, float gravity,
                                  Ref<CameraParameterRecorder> recorder);
    virtual void HandleCriticalHit() {}
    virtual void HandleDoubleTap() {}
    virtual void HandleSwipe(SwipeDir swipeDir);
    virtual void UpdateLate();
    virtual Vector3 GetMoveDirect() { return Vector3::forward(); }
    virtual void UpdateSpeedMultiper(float target);
    virtual bool PauseActiveModifiers() const { return false; }

    // The number of the path that a ground collider belongs to, -1 when none. The runner remembers the
    // collider.
    int32_t GetPathId(Ref<CharacterControl> playerCtrl, Ref<engine::Collider> collider);
    void CheckGroundPath(Ref<CharacterControl> playerCtrl, bool ignoreShift);
    void CheckGourdPathNPC(Ref<CharacterControl> playerCtrl, bool ignoreShift);
    void ResetTrackId(Vector3 position);
    // 1: change lanes, 0: the road has changed paths instead, -1: blocked.
    int32_t GetTurnChangePathState(Ref<CharacterControl> playerCtrl, bool isLeft);
    bool IsPlayerScoreMultipleOver(Ref<CharacterControl> playerCtrl);

protected:
    void onWake() override;
    // pathId, where this ground belongs to it.
    void TakePath(Vector3 ground);
    bool StaysOnPath(Ref<CharacterControl> playerCtrl, const engine::physics::Hit& nearest);
    bool FindGround(Vector3 origin, Vector3 direction, float length, engine::physics::Hit& hit) const;
};

}
