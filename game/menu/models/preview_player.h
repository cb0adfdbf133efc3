#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"

namespace engine {
class Camera;
class ParticleSystem;
}

namespace game {

// The hero on the preview stage: he stands, becomes a plane, rises, flies ahead and comes down again. Without
// wings he runs.
class PreviewPlayer : public Component {
    DESCRIBED(PreviewPlayer)
public:
    static inline Ref<PreviewPlayer> instance;

    Ref<SceneObject> m_model;
    int32_t m_roleID = 0;     // his item, -1 for none
    int32_t m_equimnetID = 0; // his weapon's stage
    bool m_isWing = false;
    bool isRunning = false;
    bool isStand = false, isFlyUp = false, isFlyDown = false; // in the air when none of them
    float flyTime = 0;                                        // of the present phase, in seconds
    float flyDownStartSpeed = 0, flyDownGravity = 0;
    float standTime = 1, flyHeight = 2.5f, flyUpSpeed = 50, flySpeed = 28, flyHoldTime = 2,
          flyDownTime = 0.8f;
    engine::Curve flyCameraAnimationCurve; // how far the camera falls back on the way
    Ref<engine::Camera> flyCamera;
    float preoffset = 0, curoffset = 0, rate = 0;
    Ref<SceneObject> TrialPrefab; // template of what he leaves behind him in the air
    Ref<engine::ParticleSystem> FlyTrial;
    Vector3 flyTrialOffset;
    float showTrailtimeRate = 0.1f;

    void init(int32_t roleID, int32_t equipmentID, bool isWing);
    void createModel();
    void destroyModel();
    void PlayerWalk();
    void setSpeed(float f); // 0 holds him
    void playTrial();
    void endTrial();
    Ref<SceneObject> getModel() const { return m_model; }

protected:
    void onWake() override { instance = this; }
    void onEnabled() override;
    void onDisabled() override { destroyModel(); }
    void onLateFrame() override;

private:
    void rise(float dt);
    void fly(float dt);
    void fall(float dt);
    void land();
};

}
