/*
 * Defines nine ShipsControl methods that ignore their arguments and just pass their own name to
 * engine::notBuilt. They have the same signatures as the ones in ships_control.cpp, so a program
 * can link only one definition of each.
 */
#include "game/scenes/ships_control.h"

#include "engine/base/log.h"

// What waits for the models of pets, mechs and rides.
// clang-format off
namespace game {

void ShipsControl::createPet(bool, Vector3) { engine::notBuilt("ShipsControl::createPet"); }
void ShipsControl::PlayPetSkillAni() { engine::notBuilt("ShipsControl::PlayPetSkillAni"); }
void ShipsControl::PlayMechSkill() { engine::notBuilt("ShipsControl::PlayMechSkill"); }
void ShipsControl::RotationModel(float) { engine::notBuilt("ShipsControl::RotationModel"); }
void ShipsControl::ResetRoleMechModel() { engine::notBuilt("ShipsControl::ResetRoleMechModel"); }
void ShipsControl::resetMechEquipmentSkill() { engine::notBuilt("ShipsControl::resetMechEquipmentSkill"); }
void ShipsControl::startRide() { engine::notBuilt("ShipsControl::startRide"); }
void ShipsControl::EditorUseShip() { engine::notBuilt("ShipsControl::EditorUseShip"); }
void ShipsControl::npcInitShips() { engine::notBuilt("ShipsControl::npcInitShips"); }

}
