#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// Where a model is shown, which decides what it does there.
enum class TypeModelShow : int32_t {
    Default,
    PackageIronvale,
    MapPet,
    UIPetNext,
    UIPetShowCurrent,
    UIGameSkill,
    UIPetHideParticle,
    MechButton,
    Failure,
    TurnBasedEnemy,
    Develop,
};
ENUM_NAMES(TypeModelShow)

}
