#include "game/run/game_control.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

int32_t GameControl::CountryID() const { engine::notBuilt("GameControl::CountryID"); return {}; }
void GameControl::OnRoadLoaded(std::shared_ptr<PreloadingData>) { engine::notBuilt("GameControl::OnRoadLoaded"); }
void GameControl::OnSpawnLoaded() { engine::notBuilt("GameControl::OnSpawnLoaded"); }
void GameControl::StartLoadGame() { engine::notBuilt("GameControl::StartLoadGame"); }
void GameControl::StartGame() { engine::notBuilt("GameControl::StartGame"); }
void GameControl::ResetSomeValue() { engine::notBuilt("GameControl::ResetSomeValue"); }
void GameControl::OnPlayerCreated() { engine::notBuilt("GameControl::OnPlayerCreated"); }
void GameControl::StartCG() { engine::notBuilt("GameControl::StartCG"); }
void GameControl::LoadAttackAttributes() { engine::notBuilt("GameControl::LoadAttackAttributes"); }
void GameControl::StartGameRun() { engine::notBuilt("GameControl::StartGameRun"); }
void GameControl::ShowGameUI() { engine::notBuilt("GameControl::ShowGameUI"); }
void GameControl::ShowStory() { engine::notBuilt("GameControl::ShowStory"); }
void GameControl::StoryCallBack(bool) { engine::notBuilt("GameControl::StoryCallBack"); }
void GameControl::ResetGame() { engine::notBuilt("GameControl::ResetGame"); }
void GameControl::ExitGame() { engine::notBuilt("GameControl::ExitGame"); }
void GameControl::EndPkRunGame() { engine::notBuilt("GameControl::EndPkRunGame"); }
void GameControl::InitPKRun() { engine::notBuilt("GameControl::InitPKRun"); }
void GameControl::InitEndless() { engine::notBuilt("GameControl::InitEndless"); }
void GameControl::PlayRoleAni(RoleAni) { engine::notBuilt("GameControl::PlayRoleAni"); }
void GameControl::CreateRole() { engine::notBuilt("GameControl::CreateRole"); }
void GameControl::ChangeAnimatorControl() { engine::notBuilt("GameControl::ChangeAnimatorControl"); }
void GameControl::CreatePet() { engine::notBuilt("GameControl::CreatePet"); }
void GameControl::CreateMech() { engine::notBuilt("GameControl::CreateMech"); }
void GameControl::CreateMechModelUI() { engine::notBuilt("GameControl::CreateMechModelUI"); }
void GameControl::SetPetShow(bool) { engine::notBuilt("GameControl::SetPetShow"); }
void GameControl::CreateMainModelUI(RoleAni) { engine::notBuilt("GameControl::CreateMainModelUI"); }
void GameControl::SetLoadCameraShow(bool) { engine::notBuilt("GameControl::SetLoadCameraShow"); }
void GameControl::PassiveSkill() { engine::notBuilt("GameControl::PassiveSkill"); }
void GameControl::onShipInit() { engine::notBuilt("GameControl::onShipInit"); }
void GameControl::onFirstFrame() { engine::notBuilt("GameControl::onFirstFrame"); }

}
