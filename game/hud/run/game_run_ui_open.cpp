#include "game/hud/run/game_run_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunUI::Show() { engine::notBuilt("GameRunUI::Show"); }
void GameRunUI::Hide() { engine::notBuilt("GameRunUI::Hide"); }
void GameRunUI::initBufferPool() { engine::notBuilt("GameRunUI::initBufferPool"); }
std::shared_ptr<Game_EquipmentProperty> GameRunUI::s_equipmentProperty() { engine::notBuilt("GameRunUI::s_equipmentProperty"); return {}; }
bool GameRunUI::s_isRunFirst() { engine::notBuilt("GameRunUI::s_isRunFirst"); return {}; }
void GameRunUI::setS_isRunFirst(bool) { engine::notBuilt("GameRunUI::setS_isRunFirst"); }
std::shared_ptr<RoleAttr> GameRunUI::m_roleAttr() { engine::notBuilt("GameRunUI::m_roleAttr"); return {}; }
std::shared_ptr<ModelLevelMessage> GameRunUI::m_levelMessage() { engine::notBuilt("GameRunUI::m_levelMessage"); return {}; }
float GameRunUI::GetRoleAttrBlood() { engine::notBuilt("GameRunUI::GetRoleAttrBlood"); return {}; }
void GameRunUI::init() { engine::notBuilt("GameRunUI::init"); }
void GameRunUI::initUI() { engine::notBuilt("GameRunUI::initUI"); }
void GameRunUI::RefreshBloods(int32_t) { engine::notBuilt("GameRunUI::RefreshBloods"); }
void GameRunUI::OnPlayerHurt(int32_t) { engine::notBuilt("GameRunUI::OnPlayerHurt"); }
void GameRunUI::RefreshCollectCoin() { engine::notBuilt("GameRunUI::RefreshCollectCoin"); }
void GameRunUI::RefreshEnergyBar() { engine::notBuilt("GameRunUI::RefreshEnergyBar"); }
void GameRunUI::OnclickSpeedUp() { engine::notBuilt("GameRunUI::OnclickSpeedUp"); }
bool GameRunUI::UseSkill() { engine::notBuilt("GameRunUI::UseSkill"); return {}; }
void GameRunUI::SetMechaEndCDTime() { engine::notBuilt("GameRunUI::SetMechaEndCDTime"); }
void GameRunUI::ShowRelay(CallBack_Void) { engine::notBuilt("GameRunUI::ShowRelay"); }
void GameRunUI::SetWordMessage(const std::string&) { engine::notBuilt("GameRunUI::SetWordMessage"); }
void GameRunUI::ShowSurplusDistance(bool) { engine::notBuilt("GameRunUI::ShowSurplusDistance"); }
void GameRunUI::UpdateDistace() { engine::notBuilt("GameRunUI::UpdateDistace"); }
void GameRunUI::UpdateScore() { engine::notBuilt("GameRunUI::UpdateScore"); }
void GameRunUI::setObjectUI(bool) { engine::notBuilt("GameRunUI::setObjectUI"); }
void GameRunUI::SetPauseVisible(bool) { engine::notBuilt("GameRunUI::SetPauseVisible"); }
void GameRunUI::HidePauseUI() { engine::notBuilt("GameRunUI::HidePauseUI"); }
void GameRunUI::HideAllUI() { engine::notBuilt("GameRunUI::HideAllUI"); }
void GameRunUI::HideAllUIExcludeTarget() { engine::notBuilt("GameRunUI::HideAllUIExcludeTarget"); }
void GameRunUI::setVisibleForGame(bool) { engine::notBuilt("GameRunUI::setVisibleForGame"); }
bool GameRunUI::isVisibleForGame() { engine::notBuilt("GameRunUI::isVisibleForGame"); return {}; }
void GameRunUI::Pause(CallBack_Void) { engine::notBuilt("GameRunUI::Pause"); }
void GameRunUI::PauseSimple(CallBack_Void) { engine::notBuilt("GameRunUI::PauseSimple"); }
void GameRunUI::OnClose() { engine::notBuilt("GameRunUI::OnClose"); }
void GameRunUI::objectShow(Ref<SceneObject>) { engine::notBuilt("GameRunUI::objectShow"); }
void GameRunUI::objectHide(Ref<SceneObject>) { engine::notBuilt("GameRunUI::objectHide"); }
void GameRunUI::OnClickSkillPetLog() { engine::notBuilt("GameRunUI::OnClickSkillPetLog"); }
void GameRunUI::OnClickSkillMechLog() { engine::notBuilt("GameRunUI::OnClickSkillMechLog"); }
void GameRunUI::OnCickSkillRoleLog() { engine::notBuilt("GameRunUI::OnCickSkillRoleLog"); }
int32_t GameRunUI::GetTaskCompleteNum() { engine::notBuilt("GameRunUI::GetTaskCompleteNum"); return {}; }
std::vector<int32_t> GameRunUI::fromUI_getDropCalls() { engine::notBuilt("GameRunUI::fromUI_getDropCalls"); return {}; }
void GameRunUI::OnCollectionCoinEvent(const engine::Value&, const GameEvent&) { engine::notBuilt("GameRunUI::OnCollectionCoinEvent"); }
void GameRunUI::OnRoleUpgradeEvent(const engine::Value&, const GameEvent&) { engine::notBuilt("GameRunUI::OnRoleUpgradeEvent"); }
void GameRunUI::NextQuest() { engine::notBuilt("GameRunUI::NextQuest"); }
void GameRunUI::SetMissionGroup() { engine::notBuilt("GameRunUI::SetMissionGroup"); }
void GameRunUI::ResetSomeValue() { engine::notBuilt("GameRunUI::ResetSomeValue"); }
void GameRunUI::InitVal() { engine::notBuilt("GameRunUI::InitVal"); }
void GameRunUI::RefreshCurQuestData() { engine::notBuilt("GameRunUI::RefreshCurQuestData"); }
void GameRunUI::ResetCurQuestStartData() { engine::notBuilt("GameRunUI::ResetCurQuestStartData"); }
void GameRunUI::CheckQuestComplete(std::shared_ptr<Quest>, float) { engine::notBuilt("GameRunUI::CheckQuestComplete"); }
void GameRunUI::OnBoxStartFly() { engine::notBuilt("GameRunUI::OnBoxStartFly"); }
void GameRunUI::ShowBoxProgress(bool) { engine::notBuilt("GameRunUI::ShowBoxProgress"); }
void GameRunUI::RefreshBox() { engine::notBuilt("GameRunUI::RefreshBox"); }
void GameRunUI::SetBoxFlag(int32_t) { engine::notBuilt("GameRunUI::SetBoxFlag"); }
void GameRunUI::ShowBoxFull() { engine::notBuilt("GameRunUI::ShowBoxFull"); }
void GameRunUI::ShowBoxProgressOnComplete() { engine::notBuilt("GameRunUI::ShowBoxProgressOnComplete"); }
void GameRunUI::ResetFlyBox() { engine::notBuilt("GameRunUI::ResetFlyBox"); }
void GameRunUI::OnShowChrisShoesFly(Vector3) { engine::notBuilt("GameRunUI::OnShowChrisShoesFly"); }
int32_t GameRunUI::GetHelpRoleIndex() { engine::notBuilt("GameRunUI::GetHelpRoleIndex"); return {}; }
void GameRunUI::RandomHelpRole(engine::Delegate<void(int32_t)>) { engine::notBuilt("GameRunUI::RandomHelpRole"); }
void GameRunUI::ResetHelpRoleData() { engine::notBuilt("GameRunUI::ResetHelpRoleData"); }
void GameRunUI::game_showPetRelay(CallBack_Void) { engine::notBuilt("GameRunUI::game_showPetRelay"); }
void GameRunUI::callback_petRelay() { engine::notBuilt("GameRunUI::callback_petRelay"); }
void GameRunUI::callback_petRelay1() { engine::notBuilt("GameRunUI::callback_petRelay1"); }
void GameRunUI::onWake() { engine::notBuilt("GameRunUI::onWake"); }
void GameRunUI::onEnabled() { engine::notBuilt("GameRunUI::onEnabled"); }
void GameRunUI::onDisabled() { engine::notBuilt("GameRunUI::onDisabled"); }
void GameRunUI::onFrame() { engine::notBuilt("GameRunUI::onFrame"); }
void GameRunUI::onPaused(bool) { engine::notBuilt("GameRunUI::onPaused"); }

}
