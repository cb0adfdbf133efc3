/*
 * Each method here just calls engine::notBuilt with its own name; UseSkill's empty braces mean
 * false, "can't now".
 */
#include "game/skills/pet_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool PetControl::UseSkill(int32_t, float) { engine::notBuilt("PetControl::UseSkill"); return {}; }
void PetControl::PetSkillLogic() { engine::notBuilt("PetControl::PetSkillLogic"); }
void PetControl::onLateFrame() { engine::notBuilt("PetControl::onLateFrame"); }

}
