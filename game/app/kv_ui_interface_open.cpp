#include "game/app/kv_ui_interface.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

int32_t KVUIInterface::GetPlayerSingleRoundCurrencyWithAdd(ItemID) { engine::notBuilt("KVUIInterface::GetPlayerSingleRoundCurrencyWithAdd"); return {}; }
int32_t KVUIInterface::GetPlayerRunScoreWithAdd() { engine::notBuilt("KVUIInterface::GetPlayerRunScoreWithAdd"); return {}; }
int32_t KVUIInterface::GetNextCardDistance() { engine::notBuilt("KVUIInterface::GetNextCardDistance"); return {}; }
int32_t KVUIInterface::getRoleBlood(int32_t) { engine::notBuilt("KVUIInterface::getRoleBlood"); return 5; }
void KVUIInterface::StartRelay(int32_t) { engine::notBuilt("KVUIInterface::StartRelay"); }
void KVUIInterface::ResetRoleView(int32_t) { engine::notBuilt("KVUIInterface::ResetRoleView"); }
void KVUIInterface::UnlockRole(int32_t, bool) { engine::notBuilt("KVUIInterface::UnlockRole"); }
bool KVUIInterface::IsRoleUnlock(int32_t) { engine::notBuilt("KVUIInterface::IsRoleUnlock"); return {}; }
bool KVUIInterface::IsAllRoleUnlock() { engine::notBuilt("KVUIInterface::IsAllRoleUnlock"); return {}; }
int32_t KVUIInterface::GetRoleLevel(int32_t) { engine::notBuilt("KVUIInterface::GetRoleLevel"); return {}; }
bool KVUIInterface::IsAllRoleUpgradeToMax() { engine::notBuilt("KVUIInterface::IsAllRoleUpgradeToMax"); return {}; }
void KVUIInterface::UpgradeRole(int32_t) { engine::notBuilt("KVUIInterface::UpgradeRole"); }
void KVUIInterface::UpgradeMax(int32_t) { engine::notBuilt("KVUIInterface::UpgradeMax"); }
Ref<SceneObject> KVUIInterface::GetMaxRoleModel() { engine::notBuilt("KVUIInterface::GetMaxRoleModel"); return {}; }
Ref<SceneObject> KVUIInterface::GetBoatModelByLevel(int32_t) { engine::notBuilt("KVUIInterface::GetBoatModelByLevel"); return {}; }
bool KVUIInterface::ShowTipUI(bool) { engine::notBuilt("KVUIInterface::ShowTipUI"); return {}; }
void KVUIInterface::OpenMenu(int32_t) { engine::notBuilt("UIMain, UIActivity, SelectModelUI"); }
void KVUIInterface::CountVipResurrect() { engine::notBuilt("VIPManager::AddResurrectd"); }

}
