/*
 * Defines methods of EquipSkill with bodies that only report their name to engine::notBuilt; the
 * camera and the game state stay untouched.
 */
#include "game/skills/equip_skill.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void EquipSkill::RotateIn() { engine::notBuilt("EquipSkill::RotateIn"); }
void EquipSkill::RotateOut() { engine::notBuilt("EquipSkill::RotateOut"); }
void EquipSkill::OnClose() { engine::notBuilt("EquipSkill::OnClose"); }
void EquipSkill::ChangeCameraAttribute() { engine::notBuilt("EquipSkill::ChangeCameraAttribute"); }
void EquipSkill::ResetCameraAttribute() { engine::notBuilt("EquipSkill::ResetCameraAttribute"); }
// Returns a default vector, not a place computed from the target.
Vector3 EquipSkill::GetCameraPosition() const { engine::notBuilt("EquipSkill::GetCameraPosition"); return {}; }
void EquipSkill::onFrame() { engine::notBuilt("EquipSkill::onFrame"); }

}
