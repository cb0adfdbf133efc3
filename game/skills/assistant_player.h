#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
class ParticleSystem;
class SkinnedMeshRenderer;
}

namespace game {

class BoxGroupHitFly;

// Another hero who comes to help: strikes down beside the runner, while all run slower, knocks boxes away and
// flies ahead to clear the road.
class AssistantPlayer : public Component {
    DESCRIBED(AssistantPlayer)
public:
    Ref<SceneObject> playerPoint; // the hero's model is below it
    float flySpeed = 20, flyDistance = 100;
    // Parts of the entrance, 0 to 1.
    float hitBoxKeyframe = 0;
    float slowSpeed = 0.2f; // of the run, between the two
    float startSlowDownKeyframe = 0, endSlowDownKeyframe = 0;
    float startSpeedUpKeyframe = 0, endSpeedUpKeyframe = 0;
    float speedAudioKeyframe = 0; // part of the flight
    float cameraNear = 1;
    Ref<SceneObject> hitEffect;
    std::vector<Ref<SceneObject>> flyEffects;
    Ref<engine::Animator> m_animator;
    float curTime = 0, totalTime = 0; // of the flight
    bool isHitBox = false, isFlyEffectPlayed = false;
    Ref<BoxGroupHitFly> boxGroupHitFly;
    std::vector<Ref<engine::ParticleSystem>> hitParticles;
    float savedCameraNear = 0;
    Ref<SceneObject> shadowPoint;
    Vector3 shadowFollowPoint, shadowOffset; // from the body's middle
    int32_t musicIndex = 0;                  // the hero
    bool isPlaySpeed = false;

    // boxGroup may be none.
    void OnStart(int32_t playerId, Ref<BoxGroupHitFly> boxGroup);
    void Recycle();

protected:
    void onFrame() override;

private:
    void CreatePlayer(int32_t playerId);
    float TimeScaleAt(float part) const;
    void UpdateSlowMotion();
    void Enter();
    void FlyAhead(float dt);

    static inline Ref<AssistantPlayer> present_; // one at a time
    Ref<engine::SkinnedMeshRenderer> body_;
};

// On the volume that he clears the road with.
class AssistantPlayerTrigger : public Component {
    DESCRIBED(AssistantPlayerTrigger)
protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
