#include "game/app/kv_ui_interface.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void KVUIInterface::ShowTestPetPanl() { engine::notBuilt("KVUIInterface::ShowTestPetPanl"); }
void KVUIInterface::GotoGameScene() { engine::notBuilt("KVUIInterface::GotoGameScene"); }
void KVUIInterface::GoToLevelModelScene() { engine::notBuilt("KVUIInterface::GoToLevelModelScene"); }
void KVUIInterface::GotoMenuScene(int32_t, bool) { engine::notBuilt("KVUIInterface::GotoMenuScene"); }
float KVUIInterface::GetGameLoadProgress() { engine::notBuilt("KVUIInterface::GetGameLoadProgress"); return {}; }
float KVUIInterface::GetLevelLoadProgress() { engine::notBuilt("KVUIInterface::GetLevelLoadProgress"); return {}; }
int32_t KVUIInterface::GetPlayerSingleRoundCurrency(ItemID) { engine::notBuilt("KVUIInterface::GetPlayerSingleRoundCurrency"); return {}; }
int32_t KVUIInterface::GetPlayerSingleRoundCurrencyWithAdd(ItemID) { engine::notBuilt("KVUIInterface::GetPlayerSingleRoundCurrencyWithAdd"); return {}; }
int32_t KVUIInterface::GetPlayerSingleRoundCurrencyAdd(ItemID) { engine::notBuilt("KVUIInterface::GetPlayerSingleRoundCurrencyAdd"); return {}; }
int32_t KVUIInterface::GetPlayerSingleRoundCurrencyWithoutEncode(ItemID) { engine::notBuilt("KVUIInterface::GetPlayerSingleRoundCurrencyWithoutEncode"); return {}; }
void KVUIInterface::AddPlayerSingleRoundCurrency(ItemID, int32_t) { engine::notBuilt("KVUIInterface::AddPlayerSingleRoundCurrency"); }
int32_t KVUIInterface::GetRuntime() { engine::notBuilt("KVUIInterface::GetRuntime"); return {}; }
std::string KVUIInterface::GetPlayerRunTime() { engine::notBuilt("KVUIInterface::GetPlayerRunTime"); return {}; }
int32_t KVUIInterface::GetPlayerRunScore() { engine::notBuilt("KVUIInterface::GetPlayerRunScore"); return {}; }
int32_t KVUIInterface::GetPlayerRunDistance() { engine::notBuilt("KVUIInterface::GetPlayerRunDistance"); return {}; }
int32_t KVUIInterface::GetPlayerRunScoreWithAdd() { engine::notBuilt("KVUIInterface::GetPlayerRunScoreWithAdd"); return {}; }
int32_t KVUIInterface::GetPlayerRunScoreAdd() { engine::notBuilt("KVUIInterface::GetPlayerRunScoreAdd"); return {}; }
int32_t KVUIInterface::GetPlayerDebris() { engine::notBuilt("KVUIInterface::GetPlayerDebris"); return {}; }
int32_t KVUIInterface::GetItemTotalCount() { engine::notBuilt("KVUIInterface::GetItemTotalCount"); return {}; }
int32_t KVUIInterface::GetNextCardDistance() { engine::notBuilt("KVUIInterface::GetNextCardDistance"); return {}; }
bool KVUIInterface::CanFreeResurrect() { engine::notBuilt("KVUIInterface::CanFreeResurrect"); return {}; }
bool KVUIInterface::isFirstFreeResurrect() { engine::notBuilt("KVUIInterface::isFirstFreeResurrect"); return {}; }
int32_t KVUIInterface::getResurrectCost() { engine::notBuilt("KVUIInterface::getResurrectCost"); return {}; }
void KVUIInterface::PayPlayerResurrection(bool) { engine::notBuilt("KVUIInterface::PayPlayerResurrection"); }
void KVUIInterface::PlayerResurrection() { engine::notBuilt("KVUIInterface::PlayerResurrection"); }
bool KVUIInterface::PauseGame() { engine::notBuilt("KVUIInterface::PauseGame"); return {}; }
void KVUIInterface::ResumeGame(bool) { engine::notBuilt("KVUIInterface::ResumeGame"); }
void KVUIInterface::ResumeGameSimple(bool) { engine::notBuilt("KVUIInterface::ResumeGameSimple"); }
void KVUIInterface::SaveGameStateAndPause() { engine::notBuilt("KVUIInterface::SaveGameStateAndPause"); }
void KVUIInterface::ReverseGameState() { engine::notBuilt("KVUIInterface::ReverseGameState"); }
bool KVUIInterface::IsGameRunState() { engine::notBuilt("KVUIInterface::IsGameRunState"); return {}; }
bool KVUIInterface::IsGamePause() { engine::notBuilt("KVUIInterface::IsGamePause"); return {}; }
void KVUIInterface::OnPlayerHurt(int32_t) { engine::notBuilt("KVUIInterface::OnPlayerHurt"); }
int32_t KVUIInterface::getRoleBlood(int32_t) { engine::notBuilt("KVUIInterface::getRoleBlood"); return {}; }
void KVUIInterface::SetEnemyPosition(Vector3, int32_t) { engine::notBuilt("KVUIInterface::SetEnemyPosition"); }
void KVUIInterface::SetEnemyPosition(int32_t) { engine::notBuilt("KVUIInterface::SetEnemyPosition"); }
void KVUIInterface::SetIsShowEnemy(bool) { engine::notBuilt("KVUIInterface::SetIsShowEnemy"); }
void KVUIInterface::CreateClickItem(Vector3, int32_t, float) { engine::notBuilt("KVUIInterface::CreateClickItem"); }
void KVUIInterface::TapClickItem(int32_t) { engine::notBuilt("KVUIInterface::TapClickItem"); }
void KVUIInterface::ShowBlankView(float) { engine::notBuilt("KVUIInterface::ShowBlankView"); }
void KVUIInterface::ShowBlackView(float) { engine::notBuilt("KVUIInterface::ShowBlackView"); }
void KVUIInterface::ShowWaterView(float) { engine::notBuilt("KVUIInterface::ShowWaterView"); }
void KVUIInterface::HidePropInGameRun() { engine::notBuilt("KVUIInterface::HidePropInGameRun"); }
void KVUIInterface::UsePrivilege() { engine::notBuilt("KVUIInterface::UsePrivilege"); }
void KVUIInterface::ShowTrail(Vector3, int32_t) { engine::notBuilt("KVUIInterface::ShowTrail"); }
void KVUIInterface::SetPropInfo(const std::string&) { engine::notBuilt("KVUIInterface::SetPropInfo"); }
void KVUIInterface::StartRelay(int32_t) { engine::notBuilt("KVUIInterface::StartRelay"); }
void KVUIInterface::ResetRoleView(int32_t) { engine::notBuilt("KVUIInterface::ResetRoleView"); }
void KVUIInterface::UnlockRole(int32_t, bool) { engine::notBuilt("KVUIInterface::UnlockRole"); }
bool KVUIInterface::IsRoleUnlock(int32_t) { engine::notBuilt("KVUIInterface::IsRoleUnlock"); return {}; }
bool KVUIInterface::IsAllRoleUnlock() { engine::notBuilt("KVUIInterface::IsAllRoleUnlock"); return {}; }
int32_t KVUIInterface::GetRoleLevel(int32_t) { engine::notBuilt("KVUIInterface::GetRoleLevel"); return {}; }
bool KVUIInterface::IsAllRoleUpgradeToMax() { engine::notBuilt("KVUIInterface::IsAllRoleUpgradeToMax"); return {}; }
void KVUIInterface::UpgradeRole(int32_t) { engine::notBuilt("KVUIInterface::UpgradeRole"); }
void KVUIInterface::UpgradeMax(int32_t) { engine::notBuilt("KVUIInterface::UpgradeMax"); }
bool KVUIInterface::IsDrevan() { engine::notBuilt("KVUIInterface::IsDrevan"); return {}; }
Ref<SceneObject> KVUIInterface::GetMaxRoleModel() { engine::notBuilt("KVUIInterface::GetMaxRoleModel"); return {}; }
Ref<SceneObject> KVUIInterface::GetBoatModelByLevel(int32_t) { engine::notBuilt("KVUIInterface::GetBoatModelByLevel"); return {}; }
bool KVUIInterface::ShowTipUI(bool) { engine::notBuilt("KVUIInterface::ShowTipUI"); return {}; }
bool KVUIInterface::IsMute() { engine::notBuilt("KVUIInterface::IsMute"); return {}; }
void KVUIInterface::setIsMute(bool) { engine::notBuilt("KVUIInterface::setIsMute"); }
int32_t KVUIInterface::GetTopDepth() { engine::notBuilt("KVUIInterface::GetTopDepth"); return {}; }
void KVUIInterface::PlayPlayerAni() { engine::notBuilt("KVUIInterface::PlayPlayerAni"); }
Routine KVUIInterface::PlayPlayerAnim() { engine::notBuilt("KVUIInterface::PlayPlayerAnim"); co_return; }
void KVUIInterface::PlayPetAnim(int32_t) { engine::notBuilt("KVUIInterface::PlayPetAnim"); }
Routine KVUIInterface::doPlayIdleAni(int32_t) { engine::notBuilt("KVUIInterface::doPlayIdleAni"); co_return; }
Routine KVUIInterface::PlayNeedPetAnim() { engine::notBuilt("KVUIInterface::PlayNeedPetAnim"); co_return; }

}
