#include "game/menu/hub/ui_main.h"

#include "game/menu/models/ui_model_helper.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void UIMain::Show(bool, int32_t, RoleAni, bool, bool) { engine::notBuilt("UIMain::Show"); }
int32_t UIMain::s_roleItemID() { engine::notBuilt("UIMain::s_roleItemID"); return 0; }
void UIMain::Refresh(bool, bool) { engine::notBuilt("UIMain::Refresh"); }
void UIMain::SetTime(float) { engine::notBuilt("UIMain::SetTime"); }
void UIMain::RefreshModel() { engine::notBuilt("UIMain::RefreshModel"); }
void UIMain::OnClickPreviousRole() { engine::notBuilt("UIMain::OnClickPreviousRole"); }
void UIMain::OnClickNextRole() { engine::notBuilt("UIMain::OnClickNextRole"); }
void UIMain::OnClickSkipSelectAni() { engine::notBuilt("UIMain::OnClickSkipSelectAni"); }
void UIMain::OnClose() { engine::notBuilt("UIMain::OnClose"); }
void UIMain::OnClickRoleChange() { engine::notBuilt("UIMain::OnClickRoleChange"); }
void UIMain::OnClickWing() { engine::notBuilt("UIMain::OnClickWing"); }
void UIMain::OnClickSkill() { engine::notBuilt("UIMain::OnClickSkill"); }
void UIMain::OnClickPet() { engine::notBuilt("UIMain::OnClickPet"); }
void UIMain::OnClickMechPlane() { engine::notBuilt("UIMain::OnClickMechPlane"); }
void UIMain::OnClickBackpack() { engine::notBuilt("UIMain::OnClickBackpack"); }
void UIMain::OnClickCommpanioMain() { engine::notBuilt("UIMain::OnClickCommpanioMain"); }
void UIMain::OnClickMech() { engine::notBuilt("UIMain::OnClickMech"); }
void UIMain::ShowADBoxUI() { engine::notBuilt("UIMain::ShowADBoxUI"); }
void UIMain::ShowDailyAdUI() { engine::notBuilt("UIMain::ShowDailyAdUI"); }
void UIMain::ShowSevendayUI() { engine::notBuilt("UIMain::ShowSevendayUI"); }
void UIMain::OnClickDailyAdReward() { engine::notBuilt("UIMain::OnClickDailyAdReward"); }
void UIMain::OnClickLuckWheel() { engine::notBuilt("UIMain::OnClickLuckWheel"); }
void UIMain::OnClickActivePanel() { engine::notBuilt("UIMain::OnClickActivePanel"); }
void UIMain::OnClickshowTVVideo() { engine::notBuilt("UIMain::OnClickshowTVVideo"); }
void UIMain::OnclickVideoBox() { engine::notBuilt("UIMain::OnclickVideoBox"); }
void UIMain::OnclickIosFreeVideobtn() { engine::notBuilt("UIMain::OnclickIosFreeVideobtn"); }
void UIMain::OnclickGpFreeVideoBtn() { engine::notBuilt("UIMain::OnclickGpFreeVideoBtn"); }
void UIMain::OnclickCommonFreeVideoBtn() { engine::notBuilt("UIMain::OnclickCommonFreeVideoBtn"); }
void UIMain::ShowSuperGift() { engine::notBuilt("UIMain::ShowSuperGift"); }
void UIMain::ShowUIShareFaceBook() { engine::notBuilt("UIMain::ShowUIShareFaceBook"); }
void UIMain::ShowFeedBack() { engine::notBuilt("UIMain::ShowFeedBack"); }
void UIMain::OnclickUIRank() { engine::notBuilt("UIMain::OnclickUIRank"); }
void UIMain::OnclickPkRank() { engine::notBuilt("UIMain::OnclickPkRank"); }
void UIMain::showHighScoreUI() { engine::notBuilt("UIMain::showHighScoreUI"); }
void UIMain::OnClickPackgeRoleLog() { engine::notBuilt("UIMain::OnClickPackgeRoleLog"); }
void UIMain::OnClickPackgePembaLog() { engine::notBuilt("UIMain::OnClickPackgePembaLog"); }
void UIMain::OnClickPackgeTarroLog() { engine::notBuilt("UIMain::OnClickPackgeTarroLog"); }
void UIMain::OnClickPackgeMechLog() { engine::notBuilt("UIMain::OnClickPackgeMechLog"); }
int32_t UIMain::TutorialState() const { engine::notBuilt("UIMain::TutorialState"); return 0; }
void UIMain::setTutorialState(int32_t) { engine::notBuilt("UIMain::setTutorialState"); }
void UIMain::OnRefreshTutorial() { engine::notBuilt("UIMain::OnRefreshTutorial"); }
void UIMain::OnSetTutorialPet(bool) { engine::notBuilt("UIMain::OnSetTutorialPet"); }
void UIMain::HideUiPointer() { engine::notBuilt("UIMain::HideUiPointer"); }
void UIMain::ShowUiPointer(Ref<SceneObject>, Vector2) { engine::notBuilt("UIMain::ShowUiPointer"); }
void UIMain::refreshBoxTutorial() { engine::notBuilt("UIMain::refreshBoxTutorial"); }
void UIMain::RefreshFingers() { engine::notBuilt("UIMain::RefreshFingers"); }
void UIMain::OnclickBoxMask() { engine::notBuilt("UIMain::OnclickBoxMask"); }
void UIMain::UIBoxTutorialEnd() { engine::notBuilt("UIMain::UIBoxTutorialEnd"); }
void UIMain::OnclickTutotialBox() { engine::notBuilt("UIMain::OnclickTutotialBox"); }
void UIMain::OnClickPkButtonTutotial() { engine::notBuilt("UIMain::OnClickPkButtonTutotial"); }
void UIMain::initGuid() { engine::notBuilt("UIMain::initGuid"); }
bool UIMain::s_isGuid() { engine::notBuilt("UIMain::s_isGuid"); return false; }
void UIMain::setIsGuid(bool) { engine::notBuilt("UIMain::setIsGuid"); }
bool UIMain::isFirstUpgradeGuid() const { engine::notBuilt("UIMain::isFirstUpgradeGuid"); return false; }
void UIMain::setIsFirstUpgradeGuid(bool) { engine::notBuilt("UIMain::setIsFirstUpgradeGuid"); }
bool UIMain::isAnyDataNotDownload() { engine::notBuilt("UIMain::isAnyDataNotDownload"); return false; }
void UIMain::OnClickDownloadData() { engine::notBuilt("UIMain::OnClickDownloadData"); }
bool UIMain::isKivo() { engine::notBuilt("UIMain::isKivo"); return false; }
float UIMain::s_randomShow() { engine::notBuilt("UIMain::s_randomShow"); return 0; }
std::string UIMain::GetCountry() { engine::notBuilt("UIMain::GetCountry"); return {}; }
Ref<UIModelShow> UIMain::m_model() { engine::notBuilt("UIMain::m_model"); return {}; }
bool UIMain::isThirdDay() { engine::notBuilt("UIMain::isThirdDay"); return false; }
void UIMain::RefreshItemMask(bool) { engine::notBuilt("UIMain::RefreshItemMask"); }
void UIMain::ShowBanner() { engine::notBuilt("UIMain::ShowBanner"); }
void UIMain::init(bool, int32_t, bool) { engine::notBuilt("UIMain::init"); }

}
