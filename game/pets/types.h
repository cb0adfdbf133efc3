#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// Items of the pets and their food.
enum class PetItemID : int32_t {
    PetMibo = 30,
    Pet1 = 31,
    Pet2 = 32,
    Pet3 = 33,
    PetMax = 49,
    PetNet = 70,
    Fish1 = 71,
    Fish2 = 72,
    Fish3 = 73,
    Fish4 = 74,
    Fish5 = 75,
    Fish6 = 76,
};

enum class FeedResult : int32_t { InsufficientFood, ReachToMaxLevel, EvoLimited, Success };
enum class EvoResult : int32_t { InsufficientPet, NonQualified, Success };
enum class EvoMode : int32_t { Normal, Advanced };

// What an animator of a pet is told.
enum class AnimatorState : int32_t { Idle, Tap, Feed, Boat, Born, Hungry, Upgrade };
ENUM_NAMES(AnimatorState)

// What the screens are told.
enum class PetAnimState : int32_t {
    UIIdle,
    UIIdle1,
    UIIdle2,
    Idle1,
    Idle2,
    BeTap1,
    BeTap2,
    Feed1,
    Feed2,
    Born,
    OnBoat,
    OutBoat,
    LevelUp,
    Hungry,
    Jump,
    Down,
    Die,
};
ENUM_NAMES(PetAnimState)

// What a draw is made for.
enum class OpenEggFrom : int32_t {
    Normal,
    Exchange_Pet,
    Evolue_Pet,
    Role_Fragment,
    Role_Upgrade_Fragment,
    Weapon_Page,
};
ENUM_NAMES(OpenEggFrom)
enum class EnterPetFrom : int32_t { Normal, BOSS_ACTIVITY, ACTIVITY_LEVEL, Other };
ENUM_NAMES(EnterPetFrom)
enum class EggType : int32_t { Normal = 1, Advanced = 2 }; // one, or ten
ENUM_NAMES(EggType)

}
