/*
 * Declares the component for one reward card, which stays as the scene set it up until InitReward
 * is given an item and a count.
 */
#pragma once

#include "game/engine.h"

namespace engine {
class Image;
class Text;
class TweenAnimation;
}

namespace game {

class Item;

// The card that rises from a chest.
class BoxRewardItem : public Component {
    DESCRIBED(BoxRewardItem)
public:
    Ref<engine::Image> rewardIcon;
    Ref<engine::Text> rewardNum, rewardname;
    Ref<engine::TweenAnimation> rewardAni;

    void InitReward(const Item& item, int32_t count);
};

}
