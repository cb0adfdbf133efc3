#include "game/scenes/ships_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ShipsControl::Init(OnPlayerInitCallback, int32_t) { engine::notBuilt("ShipsControl::Init"); }
void ShipsControl::initShips() { engine::notBuilt("ShipsControl::initShips"); }
void ShipsControl::createPlayer() { engine::notBuilt("ShipsControl::createPlayer"); }
void ShipsControl::ChangePlayerAnimatorControl() { engine::notBuilt("ShipsControl::ChangePlayerAnimatorControl"); }
void ShipsControl::RestChangePlayerAnimatorControl() { engine::notBuilt("ShipsControl::RestChangePlayerAnimatorControl"); }
void ShipsControl::createPet(bool, Vector3) { engine::notBuilt("ShipsControl::createPet"); }
void ShipsControl::DestoryPet() { engine::notBuilt("ShipsControl::DestoryPet"); }
void ShipsControl::createMech(bool) { engine::notBuilt("ShipsControl::createMech"); }
void ShipsControl::EndMecha() { engine::notBuilt("ShipsControl::EndMecha"); }
void ShipsControl::DestoryMech() { engine::notBuilt("ShipsControl::DestoryMech"); }
void ShipsControl::PlayMechSkill() { engine::notBuilt("ShipsControl::PlayMechSkill"); }
void ShipsControl::RotationModel(float) { engine::notBuilt("ShipsControl::RotationModel"); }
void ShipsControl::ResetRoleMechModel() { engine::notBuilt("ShipsControl::ResetRoleMechModel"); }
void ShipsControl::resetMechEquipmentSkill() { engine::notBuilt("ShipsControl::resetMechEquipmentSkill"); }
void ShipsControl::ShowShip() { engine::notBuilt("ShipsControl::ShowShip"); }
void ShipsControl::startRide() { engine::notBuilt("ShipsControl::startRide"); }
void ShipsControl::endRide() { engine::notBuilt("ShipsControl::endRide"); }
void ShipsControl::HideShip() { engine::notBuilt("ShipsControl::HideShip"); }
void ShipsControl::SetShipSite(int32_t) { engine::notBuilt("ShipsControl::SetShipSite"); }
void ShipsControl::CheckShipRender() { engine::notBuilt("ShipsControl::CheckShipRender"); }
void ShipsControl::UpdateRenders(bool) { engine::notBuilt("ShipsControl::UpdateRenders"); }
void ShipsControl::CheckHitObs() { engine::notBuilt("ShipsControl::CheckHitObs"); }
void ShipsControl::Relay(int32_t) { engine::notBuilt("ShipsControl::Relay"); }
void ShipsControl::DestoryPlayer() { engine::notBuilt("ShipsControl::DestoryPlayer"); }
void ShipsControl::DestroyCutscenes() { engine::notBuilt("ShipsControl::DestroyCutscenes"); }
void ShipsControl::Reset() { engine::notBuilt("ShipsControl::Reset"); }
void ShipsControl::SetBossSpecail(bool) { engine::notBuilt("ShipsControl::SetBossSpecail"); }
void ShipsControl::hideShadow() { engine::notBuilt("ShipsControl::hideShadow"); }
void ShipsControl::showShadow() { engine::notBuilt("ShipsControl::showShadow"); }
void ShipsControl::SetshadowMaterial(float) { engine::notBuilt("ShipsControl::SetshadowMaterial"); }
void ShipsControl::UpdateShadowMaterial(Vector3) { engine::notBuilt("ShipsControl::UpdateShadowMaterial"); }
void ShipsControl::SetMechaUIShadowPos(int32_t) { engine::notBuilt("ShipsControl::SetMechaUIShadowPos"); }
void ShipsControl::ResetMechaUIShadowPos() { engine::notBuilt("ShipsControl::ResetMechaUIShadowPos"); }
void ShipsControl::UpdateRunAfterTransform() { engine::notBuilt("ShipsControl::UpdateRunAfterTransform"); }
void ShipsControl::PlayPetSkillAni() { engine::notBuilt("ShipsControl::PlayPetSkillAni"); }
void ShipsControl::npcInitShips() { engine::notBuilt("ShipsControl::npcInitShips"); }
void ShipsControl::EditorUseShip() { engine::notBuilt("ShipsControl::EditorUseShip"); }
void ShipsControl::EditorRemoveShip() { engine::notBuilt("ShipsControl::EditorRemoveShip"); }
void ShipsControl::onWake() { engine::notBuilt("ShipsControl::onWake"); }

}
