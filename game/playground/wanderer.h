/*
 * Declares the walking character, whose walk() updates the motion state that its jumping,
 * animation and sounds read.
 */
#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
class AudioSource;
class CharacterController;
class ParticleSystem;
}

namespace game {

class Thumbstick;

// Walks about by keys or stick, as the camera looks.
class Wanderer : public Component {
    DESCRIBED(Wanderer)
public:
    // Whoever woke last.
    static Ref<Wanderer> instance;

    float speed = 5.5f, jumpHeight = 1.5f;
    float drownsAt = -1.3f; // below it, the way begins anew
    Ref<Thumbstick> stick;
    Ref<engine::ParticleSystem> dust;

    void Jump();
    // Takes a height, not a speed, and works in mid-air too; the check for ground is in Jump().
    void Spring(float height);
    void Cheer();

protected:
    void onWake() override;
    void onFrame() override;

private:
    Vector3 wish() const;
    void walk(float seconds);
    void animate(float seconds);
    void step(float way);
    void say(const std::string& sound, float volume = 1);
    void returnHome();

    Ref<engine::CharacterController> body_;
    Ref<engine::Animator> animator_;
    Ref<engine::AudioSource> voice_;
    Vector3 home_, velocity_; // level
    // Upward speed, seconds since the ground was last touched, and the way walked since the last
    // step sound.
    float rise_ = 0, airTime_ = 0, sinceStep_ = 0;
    int foot_ = 0;
    // From Spring() until the ground is touched; tells a leap from a mere fall.
    bool isLeaping_ = false;
};

}
