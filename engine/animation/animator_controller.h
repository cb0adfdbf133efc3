#pragma once

#include "engine/animation/clip.h"
#include "engine/base/describe.h"
#include "engine/resources/resources.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

struct AnimatorParameter {
    enum Kind : uint8_t { Int, Float, Bool, Trigger };
    std::string name;
    Kind kind = Int;
    float value = 0; // at the beginning
};

struct AnimatorCondition {
    enum Test : uint8_t { Equal, NotEqual, Above, Below };
    int parameter = 0;
    Test test = NotEqual;
    float value = 0;

    bool holds(float now) const {
        switch (test) {
        case Equal:
            return now == value;
        case NotEqual:
            return now != value;
        case Above:
            return now > value;
        case Below:
            return now < value;
        }
        return false;
    }
};

struct AnimatorTransition {
    int to = 0;                          // a state
    std::vector<AnimatorCondition> when; // all must hold
    float after = 0;                     // normalised time of the present state
    float blend = 0;                     // seconds
    bool isAgain = false;                // leads from any state into itself too
};

struct AnimatorState {
    std::string name, tag;
    std::shared_ptr<const Clip> clip;
    float speed = 1;
    int speedParameter = -1; // multiplies the speed
    bool loops = false;
    std::vector<AnimatorTransition> transitions;
};

// States with clips, and what leads from one to another; docs/content.md tells how the file is written.
class AnimatorController : public Resource {
public:
    std::vector<AnimatorParameter> parameters;
    std::vector<AnimatorState> states;
    std::vector<AnimatorTransition> fromAny;
    int start = 0;

    // -1 for an unknown name.
    int findState(std::string_view name) const;
    int findParameter(std::string_view name) const;
    // In the order of the states, each once.
    std::vector<std::shared_ptr<const Clip>> clips() const;
};

}
