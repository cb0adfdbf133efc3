#include "game/app/data_controller.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

bool DataController::vipcanTodayResurrec() { engine::notBuilt("DataController::vipcanTodayResurrec"); return {}; }
void DataController::initRender() { engine::notBuilt("DataController::initRender"); }
void DataController::initPoorUI() { engine::notBuilt("DataController::initPoorUI"); }
void DataController::initItemCount() { engine::notBuilt("DataController::initItemCount"); }
void DataController::UpdatePerDay() { engine::notBuilt("DataController::UpdatePerDay"); }
void DataController::initGameData() { engine::notBuilt("DataController::initGameData"); }
void DataController::ShowInitRole(bool, int32_t, RoleAni) { engine::notBuilt("DataController::ShowInitRole"); }
void DataController::SaveGameData(bool, bool, bool) { engine::notBuilt("DataController::SaveGameData"); }
void DataController::SaveUpgradeItemId(DealReason, int32_t, int32_t) { engine::notBuilt("DataController::SaveUpgradeItemId"); }
void DataController::OnItmeAdded(int32_t) { engine::notBuilt("DataController::OnItmeAdded"); }
void DataController::SetAndroidHeight(float) { engine::notBuilt("DataController::SetAndroidHeight"); }
void DataController::SetRankData() { engine::notBuilt("DataController::SetRankData"); }
void DataController::SetPKRankData() { engine::notBuilt("DataController::SetPKRankData"); }
bool DataController::AndroidTestUsePemba() { engine::notBuilt("DataController::AndroidTestUsePemba"); return {}; }
Ref<SceneObject> DataController::InitializeObj(Ref<SceneObject>) { engine::notBuilt("DataController::InitializeObj"); return {}; }
bool DataController::isModelMech() { engine::notBuilt("DataController::isModelMech"); return {}; }
void DataController::QuorlinManager_OnNetErrorShowEvent(bool) { engine::notBuilt("DataController::QuorlinManager_OnNetErrorShowEvent"); }
std::string DataController::GetAnnotateText(std::shared_ptr<PayConfigItem>, bool) { engine::notBuilt("DataController::GetAnnotateText"); return {}; }
void DataController::SendGainLog(int32_t, int32_t, int32_t, int32_t) { engine::notBuilt("DataController::SendGainLog"); }
void DataController::SendUseLog(int32_t, int32_t, int32_t, int32_t, int32_t, int32_t) { engine::notBuilt("DataController::SendUseLog"); }
void DataController::SendLevelLog(int32_t, int32_t, int32_t, int32_t, int32_t) { engine::notBuilt("DataController::SendLevelLog"); }
void DataController::SendBtnClickLog(int32_t, int32_t) { engine::notBuilt("DataController::SendBtnClickLog"); }
void DataController::SendTutorialLog(int32_t, int32_t) { engine::notBuilt("DataController::SendTutorialLog"); }
void DataController::SendPositionLog(int32_t) { engine::notBuilt("DataController::SendPositionLog"); }
void DataController::SendPkLog(int32_t, int32_t, int32_t) { engine::notBuilt("DataController::SendPkLog"); }
void DataController::SendGuideLog(int32_t) { engine::notBuilt("DataController::SendGuideLog"); }
int32_t DataController::GetIntParam(const std::string&, int32_t) { engine::notBuilt("DataController::GetIntParam"); return {}; }
bool DataController::GetBoolParam(const std::string&, bool) { engine::notBuilt("DataController::GetBoolParam"); return {}; }
std::string DataController::GetStringParam(const std::string&, const std::string&) { engine::notBuilt("DataController::GetStringParam"); return {}; }
int32_t DataController::getMainPageJumpRate(int32_t) { engine::notBuilt("DataController::getMainPageJumpRate"); return {}; }
bool DataController::GetIsShowCloseInJumpPage(bool) { engine::notBuilt("DataController::GetIsShowCloseInJumpPage"); return {}; }
int32_t DataController::GetShowCloseButtonTime(int32_t) { engine::notBuilt("DataController::GetShowCloseButtonTime"); return {}; }
int32_t DataController::GetJumpPageShowTimes(int32_t) { engine::notBuilt("DataController::GetJumpPageShowTimes"); return {}; }
bool DataController::GetShowFingerInButton(bool) { engine::notBuilt("DataController::GetShowFingerInButton"); return {}; }
bool DataController::isShowFinger() { engine::notBuilt("DataController::isShowFinger"); return {}; }
int32_t DataController::GetResurrectMax(int32_t) { engine::notBuilt("DataController::GetResurrectMax"); return {}; }
bool DataController::GetCloseAllColliderInVIPUI(bool) { engine::notBuilt("DataController::GetCloseAllColliderInVIPUI"); return {}; }
bool DataController::GetIsTryShowButtonInLevelDescPanel(int32_t) { engine::notBuilt("DataController::GetIsTryShowButtonInLevelDescPanel"); return {}; }
int32_t DataController::GetBackBtnType() { engine::notBuilt("DataController::GetBackBtnType"); return {}; }
int32_t DataController::ChangeButtonAfterTimes(int32_t) { engine::notBuilt("DataController::ChangeButtonAfterTimes"); return {}; }
bool DataController::ShowPlayerLevelUp(bool) { engine::notBuilt("DataController::ShowPlayerLevelUp"); return {}; }
bool DataController::ShowDropBox(bool) { engine::notBuilt("DataController::ShowDropBox"); return {}; }
int32_t DataController::GetFishCount() { engine::notBuilt("DataController::GetFishCount"); return {}; }
int32_t DataController::GetCountryInvitation() { engine::notBuilt("DataController::GetCountryInvitation"); return {}; }
int32_t DataController::GetCountryInvitationCount(int32_t) { engine::notBuilt("DataController::GetCountryInvitationCount"); return {}; }
std::shared_ptr<Item> DataController::GetCardVipReward() { engine::notBuilt("DataController::GetCardVipReward"); return {}; }
int32_t DataController::GetRandomRoleRate(int32_t) { engine::notBuilt("DataController::GetRandomRoleRate"); return {}; }
std::string DataController::GetDropBoxRate() { engine::notBuilt("DataController::GetDropBoxRate"); return {}; }
int32_t DataController::GetRandomSkinRateInMain() { engine::notBuilt("DataController::GetRandomSkinRateInMain"); return {}; }
int32_t DataController::GetRandomRatePackageInMain() { engine::notBuilt("DataController::GetRandomRatePackageInMain"); return {}; }
float DataController::s_randomShow() { engine::notBuilt("DataController::s_randomShow"); return {}; }
bool DataController::s_randomOpen() { engine::notBuilt("DataController::s_randomOpen"); return {}; }
void DataController::onFirstFrame() { engine::notBuilt("DataController::onFirstFrame"); }
void DataController::onFrame() { engine::notBuilt("DataController::onFrame"); }
void DataController::onPaused(bool) { engine::notBuilt("DataController::onPaused"); }
void DataController::onRemoved() { engine::notBuilt("DataController::onRemoved"); }

}
