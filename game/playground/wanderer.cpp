/*
 * Moves a character under its own gravity, steered relative to the camera. Each frame takes a jump
 * first, then walks, then hands the result to the animator, and last brings back a body that fell
 * too low. Level velocity and upward speed are kept apart, and the time off the ground, counted in
 * walk(), decides about landing sounds, late jumps and the falling pose.
 */
#include "game/playground/wanderer.h"

#include "engine/animation/animator.h"
#include "engine/audio/audio_source.h"
#include "engine/input/input.h"
#include "engine/physics/character_controller.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/scene/frame.h"
#include "game/playground/thumbstick.h"

#include <algorithm>
#include <cmath>

namespace game {

DESCRIBE(Wanderer, Component, FIELDS(speed, jumpHeight, drownsAt, stick, dust) METHODS(Jump, Spring, Cheer))

namespace {

constexpr float gravity = 22, acceleration = 34, stepLength = 1.7f;

}

Ref<Wanderer> Wanderer::instance;

void Wanderer::onWake() {
    instance = this;
    // Body and voice are added if absent, so they are used unchecked later; the animator may be
    // missing and is tested each time.
    body_ = &object().getOrAdd<engine::CharacterController>();
    animator_ = object().getBelow<engine::Animator>();
    voice_ = &object().getOrAdd<engine::AudioSource>();
    home_ = object().position();
}

void Wanderer::onFrame() {
    const float seconds = engine::frame::delta();
    if (engine::input::isDown(engine::Key::Space)) Jump();
    walk(seconds);
    animate(seconds);
    if (object().position().y < drownsAt) returnHome();
}

// Where to, on the ground, up to length 1.
Vector3 Wanderer::wish() const {
    Vector2 lean{engine::input::axis("Horizontal"), engine::input::axis("Vertical")};
    if (stick) lean = lean + stick->lean();
    // Two keys at once would give a length of 1.41 and make the diagonal faster.
    if (lean.length() > 1) lean = lean / lean.length();
    const engine::Camera* camera = engine::Camera::main();
    // Only the camera's turn about the upright axis counts; its downward tilt would point the wish
    // into the ground.
    const float turn = camera ? camera->object().eulerAngles().y : 0;
    return Quaternion::euler(0, turn, 0) * Vector3{lean.x, 0, lean.y};
}

void Wanderer::walk(float seconds) {
    // At 34 a second, standing to the full 5.5 takes about 0.16 s.
    velocity_ = moveTowards(velocity_, wish() * speed, acceleration * seconds);
    // Read before the move, as touching the ground clears airTime_. Shorter hops over bumps don't
    // count as landings.
    const bool wasInAir = airTime_ > 0.25f;
    rise_ -= gravity * seconds;
    const uint8_t sides = body_->move((velocity_ + Vector3{0, rise_, 0}) * seconds);
    // Without this, a body under a ceiling would stick there until gravity had used up its rise.
    if (sides & engine::CharacterController::Above) rise_ = std::min(rise_, 0.0f);
    if (body_->isGrounded()) {
        if (wasInAir) {
            say("Audios/land", 0.5f);
            if (dust) dust->Play();
        } else {
            step(velocity_.length() * seconds);
        }
        // Not 0, so that the next move presses down and keeps contact on slopes and small steps.
        rise_ = -2;
        airTime_ = 0;
        isLeaping_ = false;
    } else {
        airTime_ += seconds;
    }
    // Standing still gives no direction to look in, so the last heading stays.
    if (velocity_.length() > 0.2f) {
        const Quaternion ahead = Quaternion::lookRotation(velocity_);
        object().setRotation(lerp(object().rotation(), ahead, 14 * seconds));
    }
}

void Wanderer::animate(float seconds) {
    if (!animator_) return;
    const float pace = velocity_.length() / speed;
    animator_->setBool("isStand", pace < 0.08f);
    animator_->setFloat("SpeedMultiple", std::max(0.45f, pace));
    animator_->setBool("isFall", isLeaping_ || airTime_ > 0.2f);
    if (airTime_ > 0.2f && !isLeaping_ && animator_->stateTag() != "Fall")
        animator_->setTrigger("isFallTrigger");
    // A jump is asked for in one frame and taken back in the next.
    if (airTime_ > seconds) animator_->setBool("IsJump", false);
}

void Wanderer::step(float way) {
    sinceStep_ += way;
    if (sinceStep_ < stepLength) return;
    sinceStep_ = 0;
    // Goes 1, 2, 3 and round again, never 0, to fit the names of the sounds.
    foot_ = foot_ % 3 + 1;
    say("Audios/step" + std::to_string(foot_), 0.3f);
}

void Wanderer::say(const std::string& sound, float volume) {
    voice_->playOneShot(engine::resources::load<engine::AudioClip>(sound), volume);
}

void Wanderer::Jump() {
    // isLeaping_ keeps the forgiven 0.12 s from allowing a second jump in the air.
    if (airTime_ > 0.12f || isLeaping_) return; // an edge forgives a late jump
    say("Audios/jump", 0.6f);
    Spring(jumpHeight);
}

void Wanderer::Spring(float height) {
    // The speed that gravity uses up at that height: for 1.5 it is the root of 2 * 22 * 1.5, about
    // 8.1.
    rise_ = std::sqrt(2 * gravity * height);
    isLeaping_ = true;
    if (animator_) animator_->setBool("IsJump", true);
}

void Wanderer::Cheer() {
    if (animator_ && body_->isGrounded()) animator_->play("Cheer");
}

void Wanderer::returnHome() {
    say("Audios/splash", 0.7f);
    object().setPosition(home_ + Vector3{0, 3, 0});
    velocity_ = {};
    rise_ = 0;
}

}
