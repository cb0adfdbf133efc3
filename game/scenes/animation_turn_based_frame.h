#pragma once

#include "game/engine.h"

namespace game {

struct AnimationTurnBasedFrameName {
    DESCRIBED(AnimationTurnBasedFrameName)
    std::vector<float> frames, framesShake, framesHeal;
    float heal = 0;
};

// A hero's three skills in turn-based fights: when they hit, and with which effects of the model.
struct AnimationTurnBasedFrame {
    DESCRIBED(AnimationTurnBasedFrame)
    std::vector<AnimationTurnBasedFrameName> framesSkill1;
    std::vector<std::string> frameName1, frameEffect1;
    std::vector<AnimationTurnBasedFrameName> framesSkill2;
    std::vector<std::string> frameName2, frameEffect2;
    std::vector<AnimationTurnBasedFrameName> framesSkill3;
    std::vector<std::string> frameName3, frameEffect3;
};

}
