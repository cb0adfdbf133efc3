#pragma once

#include "game/engine.h"

namespace game {

// A box and its flight: from where it stands when the flight begins, in the world's axes.
struct BoxHitFlyData {
    DESCRIBED(BoxHitFlyData)
    Ref<SceneObject> box;
    float delay = 0, duration = 0;
    Vector3 velocity, acceleration;
    Vector3 angular; // axis of its own; as long as degrees a second
    float angularDrag = 0;
    Vector3 startPos;
    Quaternion startRot;
    bool isRunning = false;
    float curDelay = 0, curTime = 0;

    void Init();
    void OnStart();
    void Reset();
    void OnUpdate(float dt);
    void UpdateParabola(float time);
    void OnDrawGizmos() const;

private:
    Vector3 Way(float time) const;
};

// Boxes that fly off when the runner or his helper comes.
class BoxGroupHitFly : public Component {
    DESCRIBED(BoxGroupHitFly)
public:
    std::vector<BoxHitFlyData> boxes;
    bool isTriggerClosed = false; // only the helper starts them

    void OnStart();
    void CloseTrigger() { isTriggerClosed = true; }
    void Reset();
    void OnDrawGizmos() const;

protected:
    void onDisabled() override; // the next road that it lies on finds it whole
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;
};

}
