#pragma once

#include "game/engine.h"

#include "engine/base/math.h"

namespace game {

struct CameraAttribute {
    DESCRIBED(CameraAttribute)
    Color backgroundColor;
    engine::LayerMask cullingMask;
    float fieldOfView = 60;
};

// The close-up of a skill that is being equipped: the run pauses, and its camera circles half around the hero
// and back.
class EquipSkill : public Component {
    DESCRIBED(EquipSkill)
public:
    static inline Ref<EquipSkill> instance;
    Ref<SceneObject> target; // the hero
    Ref<SceneObject> particle, bg, lightEffect;
    float height = 0, radius = 0; // of the circle
    float timeIn = 0, timeOut = 0;
    float curTime = 0;
    CameraAttribute cameraAttribute, tmpAttribute; // of the close-up, and from before
    bool startGame = false;                        // it runs
    bool isRotateIn = false;

    void RotateIn();
    void RotateOut();
    void OnClose();
    void ChangeCameraAttribute();
    void ResetCameraAttribute();
    // Of the run camera, while Character::isSkillEquip is set.
    Vector3 GetCameraPosition() const;

protected:
    void onWake() override;
    void onFrame() override;

private:
    void GiveBackCamera();
    void StartParticles();
    void StopParticles();

    bool hasPaused_ = false; // the run
};

}
