/*
 * Connects the settings buttons to the music switch, the legal pages and the account and help
 * services, and shows two small panels of its own. Most clicks pass straight to another class; the
 * state kept here is just the text of the labels. The licence number is filled in on waking, the
 * about text whenever that panel is enabled.
 */
#include "game/menu/settings/setting_ui.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/common_api.h"
#include "game/server/payment_sdk.h"
#include "game/ui/dialogs/ui_help.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(SettingUI, Component,
         FIELDS(MusicBtnText, RecordNumber)
             METHODS(Show, Music, Privacy, UserAgreement, PersonalInfo, SDKList, OnClickLogOut,
                     OnClickHelpBtn, OnClickAboutBtn, OnClose))
DESCRIBE(AboutUI, Component, FIELDS(other) METHODS(Show, OnClose))
DESCRIBE(CUUserPanel, Component, METHODS(Show, OnClose, OnClickConfirm))

namespace {

void click() {
    MusicManager::PlayButtonClick();
}

}

void SettingUI::Show() {
    UIManager::instance->ShowPanel(c_name, 0);
}

void SettingUI::onWake() {
    Panel::onWake();
    SetRecordNumber();
}

void SettingUI::RefreshMusic() {
    // With music on the label reads 关, which is what the next click brings; with music off it
    // reads 开.
    MusicBtnText->text = GameHelper::GetStrByCHS(MusicManager::isMusic() ? "音乐：关" : "音乐：开");
}

void SettingUI::SetRecordNumber() {
    RecordNumber->text = LCommonAPI::GetGameLicense();
}

void SettingUI::Music() {
    // Switched before the refresh, because the label is taken from the new state.
    MusicManager::Toogle();
    RefreshMusic();
}

void SettingUI::Privacy() {
    UserJumpAPI::jumpUserprivacyPage();
}

void SettingUI::UserAgreement() {
    UserJumpAPI::jumpUserServerPage();
}

void SettingUI::PersonalInfo() {
    LCommonAPI::ShowPersionInfo("");
}

void SettingUI::SDKList() {
    LCommonAPI::ShowSDKInfo();
}

void SettingUI::OnClickLogOut() {
    // The answer is written to the log and changes nothing in this panel.
    LCommonAPI::AccountCancellation(
        [](bool isAsked) { engine::logGame(isAsked ? "注销申请成功, 退出游戏" : "取消注销"); });
}

void SettingUI::OnClickHelpBtn() {
    click();
    UIHelp::Show();
}

void SettingUI::OnClickAboutBtn() {
    click();
    AboutUI::Show();
}

void AboutUI::onEnabled() {
    other->text = PaymentSDK::getAbout();
}

void CUUserPanel::Show() {
    // Placed 500 above the topmost panel, so it covers whatever is open: a top of 1000 gives 1500.
    UIManager::instance->ShowPanel(c_name, UIManager::instance->GetTopPanelZ() + 500);
}

void CUUserPanel::OnClose() {
    UIManager::instance->HidePanel(c_name, false);
}

}
