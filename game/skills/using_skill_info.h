/*
 * Keeps a skill's id, shared SkillV2, user and duration together.
 */
#pragma once

#include "game/engine.h"

namespace game {

class CharacterControl;
class SkillV2;

struct UsingSkillInfo {
    int32_t id = 0;
    std::shared_ptr<SkillV2> skillInfo;
    Ref<CharacterControl> skillUser;
    float duration = 0;
};

}
