#pragma once

#include "game/engine.h"

#include <memory>
#include <vector>

namespace game {

class Item;
class RewardReveal;

// What the player was just given jumps up over every screen, with light and sparks, and goes by itself. Taps
// go through.
//     RewardFeast::Show(items);
class RewardFeast : public Component {
    DESCRIBED(RewardFeast)
public:
    Ref<RewardReveal> contents;
    float time = 2; // seconds

    static void Show(const std::vector<std::shared_ptr<Item>>& items);

private:
    static inline Ref<RewardFeast> current; // the next one takes its place
};

}
