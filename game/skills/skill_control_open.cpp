/*
 * Holds the step for a skill's end, taken only when the runner has models with a Pet.
 */
#include "game/run/runner/character_control.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SkillControl::TellPetOfEnd() { if (characterCtrl->shipsContrl && characterCtrl->shipsContrl->Pet) engine::notBuilt("PetModelController::onSkillEnd"); }

}
