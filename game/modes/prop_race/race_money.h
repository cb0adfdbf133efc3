#pragma once

#include "game/engine.h"

namespace game {

class CharacterControl;
class RewardItem;

// What the racers have won, where the road pays.
namespace raceMoney {

// None where it doesn't.
Ref<RewardItem> payer();
inline bool isPaid() {
    return payer() != nullptr;
}
int32_t of(const CharacterControl& racer);
int32_t ofPlayer();

}

}
