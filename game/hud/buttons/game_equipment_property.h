#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// What the weapon does, with the player's bonuses. The run's display holds the one that counts.
struct Game_EquipmentProperty {
    DESCRIBED(Game_EquipmentProperty)
    float attack = 100, attackDistance = 100, attackSpeed = 150, critAdd = 0.2f;
    int32_t bulletType = 1, bulletNumber = 0;

    void init();
    // The first weapon, for who has none.
    void initFreeWeapon();
};

}
