#include "game/hud/death/push_ui.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PushUI::Show(PushPageType, PushTypes, int32_t, bool, int32_t) { engine::notBuilt("PushUI::Show"); }
void PushUI::Hide(bool) { engine::notBuilt("PushUI::Hide"); }
std::shared_ptr<ModelLevelMessage> PushUI::s_levelMessage() { engine::notBuilt("PushUI::s_levelMessage"); return {}; }
bool PushUI::isFreeResurrect() { engine::notBuilt("PushUI::isFreeResurrect"); return {}; }
bool PushUI::isFirstResurrect() { engine::notBuilt("PushUI::isFirstResurrect"); return {}; }
bool PushUI::isHasVideoResurrct() { engine::notBuilt("PushUI::isHasVideoResurrct"); return {}; }
void PushUI::setIsHasVideoResurrct(bool) { engine::notBuilt("PushUI::setIsHasVideoResurrct"); }
bool PushUI::isGuid() { engine::notBuilt("PushUI::isGuid"); return {}; }
std::shared_ptr<PackageConfigUI> PushUI::config() { engine::notBuilt("PushUI::config"); return {}; }
bool PushUI::m_isRole() const { engine::notBuilt("PushUI::m_isRole"); return {}; }
void PushUI::Refresh() { engine::notBuilt("PushUI::Refresh"); }
void PushUI::OnClickContinue() { engine::notBuilt("PushUI::OnClickContinue"); }
void PushUI::OnClickBuy() { engine::notBuilt("PushUI::OnClickBuy"); }
void PushUI::OnClickVIP() { engine::notBuilt("PushUI::OnClickVIP"); }
void PushUI::OnClickVIPShow() { engine::notBuilt("PushUI::OnClickVIPShow"); }
void PushUI::OnclickIosFreeVideobtn() { engine::notBuilt("PushUI::OnclickIosFreeVideobtn"); }
void PushUI::OnclickGpFreeVideoBtn() { engine::notBuilt("PushUI::OnclickGpFreeVideoBtn"); }
void PushUI::FreeResurrection(bool) { engine::notBuilt("PushUI::FreeResurrection"); }
void PushUI::OnResurrection() { engine::notBuilt("PushUI::OnResurrection"); }
void PushUI::OnClose() { engine::notBuilt("PushUI::OnClose"); }
void PushUI::BackFromResurrect() { engine::notBuilt("PushUI::BackFromResurrect"); }
void PushUI::initTypeItemID() { engine::notBuilt("PushUI::initTypeItemID"); }
void PushUI::initTypeItemIDEnemy() { engine::notBuilt("PushUI::initTypeItemIDEnemy"); }
void PushUI::initTypeItemIDNormal() { engine::notBuilt("PushUI::initTypeItemIDNormal"); }
void PushUI::OnItemUpgradeEvent(int32_t) { engine::notBuilt("PushUI::OnItemUpgradeEvent"); }
void PushUI::OnItemCountChangeEvent(int32_t) { engine::notBuilt("PushUI::OnItemCountChangeEvent"); }
void PushUI::onWake() { engine::notBuilt("PushUI::onWake"); }
void PushUI::onEnabled() { engine::notBuilt("PushUI::onEnabled"); }
void PushUI::onDisabled() { engine::notBuilt("PushUI::onDisabled"); }
void PushUI::init(PushPageType, PushTypes, int32_t, bool, bool) { engine::notBuilt("PushUI::init"); }

}
