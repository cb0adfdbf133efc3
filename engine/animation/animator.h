#pragma once

#include "engine/animation/animation_player.h"
#include "engine/animation/animator_controller.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Runs through the states of a controller, moved by parameters. A trigger stays set until a transition takes
// it or it is reset. Without controller it stands still and all its values are neutral.
//
//     animator.setTrigger("Jump");
//     animator.advance(0);                    // the new state, its length and its pose hold from here on
//     if (animator.isIn("Jump")) …
class Animator : public AnimationPlayer {
    DESCRIBED(Animator)
public:
    float speed = 1; // 0 pauses; transitions go on

    const std::shared_ptr<AnimatorController>& controller() const { return controller_; }
    // Starts from the beginning, with all parameters as the controller has them.
    void setController(std::shared_ptr<AnimatorController> controller);
    // The same, for a model that has changed.
    void rebind();

    // --- parameters; an unknown name is one warning and does nothing
    void setInt(std::string_view name, int value) { set(name, static_cast<float>(value)); }
    void setFloat(std::string_view name, float value) { set(name, value); }
    void setBool(std::string_view name, bool value) { set(name, value ? 1.0f : 0.0f); }
    void setTrigger(const std::string& name) { set(name, 1); }
    void resetTrigger(const std::string& name) { set(name, 0); }
    int getInt(std::string_view name) const { return toInt(get(name)); }
    float getFloat(std::string_view name) const { return get(name); }
    bool getBool(std::string_view name) const { return get(name) != 0; }

    // --- states
    // At once. The present state goes on when no normalised time is given.
    void play(const std::string& state);
    void play(const std::string& state, float normalizedTime);
    void playAgain(); // the present state from its start
    // Works at once, also while the object is inactive.
    void advance(float seconds);

    // The present state: the one that is blended in, from the moment its transition begins.
    const std::string& stateName() const;
    const std::string& stateTag() const;
    bool isIn(std::string_view state) const { return stateName() == state; }
    bool hasTag(std::string_view tag) const { return stateTag() == tag; }
    float stateLength() const;    // in seconds, at the state's speed
    float normalizedTime() const; // grows past 1
    bool stateLoops() const;

protected:
    void step(float seconds) override;

private:
    // The last one is the present state; those before it fade out.
    struct Playing {
        int state = 0;
        double time = 0;
        float blended = 1, blend = 0; // how far it has come in, and in how many seconds
        bool isBeginning = true;
        int64_t enteredAt = -1;
    };

    bool isReady() const;
    const AnimatorState* state() const;
    float speedOf(const AnimatorState& state) const;
    void set(std::string_view name, float value);
    float get(std::string_view name) const;
    int parameter(std::string_view name) const;
    void enter(int state, float blend, float normalizedTime = 0);
    bool follow(const std::vector<AnimatorTransition>& transitions, bool isFromAny);
    void evaluate(float seconds, bool isFrame);
    void pose();

    std::shared_ptr<AnimatorController> controller_;
    mutable std::shared_ptr<AnimatorController> running_; // what values_ and playing_ belong to
    mutable std::vector<float> values_;
    mutable std::vector<Playing> playing_;
};

}
