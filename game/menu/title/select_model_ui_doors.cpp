/*
 * Answers the title screen's buttons, mostly by handing over to another screen, a platform page or
 * an SDK call. The handlers of the first group do nothing unless HasAgreed() is true; the later
 * ones make no such check here. Several platform pages go through server(), which looks up the SDK
 * again on each call. The settings panel is state shared between handlers: OnSetupButtonClick
 * flips it, and OnClose folds it away before it offers to leave the game.
 */
#include "game/menu/title/select_model_ui.h"

#include "game/app/data_controller.h"
#include "game/app/debug_log.h"
#include "game/arena/rank/ui_rank.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/packs/ui_package_equipment.h"
#include "game/economy/packs/ui_vip.h"
#include "game/menu/settings/setting_ui.h"
#include "game/minigames/puzzle/light_puzzle_ui.h"
#include "game/minigames/wheels/ui_big_wheel_main_panel.h"
#include "game/minigames/wheels/ui_big_wheel_manager.h"
#include "game/pets/eggs/open_egg_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/common_api.h"
#include "game/sdk/ui/ui_facebook_group.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/server/payment_sdk.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/server/sdk_instance.h"
#include "game/server/sdk_manager.h"
#include "game/tasks/login/seven_day_reward_ui.h"
#include "game/tasks/offers/active_ui.h"
#include "game/ui/dialogs/exit_ui.h"
#include "game/ui/dialogs/ui_appropriate.h"
#include "game/ui/dialogs/ui_help.h"

// The title's buttons.
namespace game {

namespace {

constexpr int32_t firstInEgg = 101, lastInEgg = 105, eggFragment = 1047;

// Fragments of somebody who is there already would be worth nothing.
int32_t heroInEgg() {
    // Takes the first hero whose item count is below 1: with 101 and 102 owned and 103 not, the
    // answer is 103.
    for (int32_t hero = firstInEgg; hero <= lastInEgg; ++hero)
        if (ItemManager::instance->GetItem(hero)->Count() < 1) return hero;
    // With all five owned the first one is returned, so the caller still gets an id from the
    // range.
    return firstInEgg;
}

// Dereferences without a check, so the manager and its SDK must exist before a button that uses
// this is pressed.
QuorlinSDK& server() {
    return *QuorlinManager::Instance()->quorlinSDK;
}

void countClick(LogBtnID button) {
    DataController::instance->SendBtnClickLog(static_cast<int32_t>(LogPageId::首页),
                                              static_cast<int32_t>(button));
}

}

// ---------------------------------------------------------------- only for who has agreed

void SelectModelUI::OnVIP() {
    if (!HasAgreed()) return;
    // Refresh goes along as a callback, through which the VIP screen can bring the title up to
    // date.
    UIVIP::Show(-1, -1, {this, &SelectModelUI::Refresh});
    countClick(LogBtnID::特权按钮);
    DebugLog::SendButtonLog(1, 0, "");
}

void SelectModelUI::OpenKefu() {
    if (HasAgreed()) server().openKefu();
}

void SelectModelUI::OnSetupButtonClick() {
    if (!HasAgreed()) return;
    // Android gets a separate settings screen. Elsewhere the panel inside the title is toggled, so
    // a second press hides it again.
    if (GameHelper::isAndroid())
        SettingUI::Show();
    else
        settingsPanel->setActive(!settingsPanel->activeSelf());
}

void SelectModelUI::OnClickPuzzle() {
    if (HasAgreed()) LightPuzzleUI::Show(1, PuzzleType::role, {}, false);
}

void SelectModelUI::OnClickPackageLucky() {
    if (!HasAgreed()) return;
    UIPackageLucky::Show();
    DebugLog::SendButtonLog(1, 1, "");
}

// ---------------------------------------------------------------- pages of the platform

void SelectModelUI::OnTask() {
    server().openOldRank("", "normal");
}

void SelectModelUI::GetGiftReward() {
    server().openOldRank("giftReward", "normal");
}

void SelectModelUI::GetNewActivity() {
    // A false result becomes a visible tip, or the press would seem to do nothing.
    if (!server().showActivityPage(false)) GameHelper::ShowAlertTip("数据异常，检查你的网络是否正常！");
}

void SelectModelUI::ShowAbout() {
    LCommonAPI::AccountCancellation({});
}

void SelectModelUI::ShowMoreGame() {
    if (PaymentSDK::haveMoreGame()) PaymentSDK::startMoreGame();
}

void SelectModelUI::Login() {
    SDKManager::Instance()->sdkInstance->Login();
}

void SelectModelUI::OnclickUserPrivacy() {
    UserJumpAPI::jumpUserprivacyPage();
}

void SelectModelUI::OnclickUserServer() {
    UserJumpAPI::jumpUserServerPage();
}

void SelectModelUI::OnClickEmail() {
    UniversalVideoManager::PlayVideo(8, 0, 0);
    server().showMailDialogT("normal");
}

// ---------------------------------------------------------------- screens

void SelectModelUI::OnRankUIShow() {
    if (GameHelper::isAndroid())
        UIManager::instance->showAlertTip(GameHelper::GetStrByKey("KeyRankNotOpen"));
    else
        UIRank::Show(false, true);
}

void SelectModelUI::ShowGameCenter() {
    ActiveUI::Show();
}

void SelectModelUI::OnClickMusic() {
    MusicManager::Toogle();
    // Comes after the switch, so whatever GainFocus does finds the new music setting.
    GainFocus();
}

void SelectModelUI::ShowHelp() {
    UniversalVideoManager::PlayVideo(8, 0, 0);
    UIHelp::Show();
}

void SelectModelUI::OnclickSevendayLogin() {
    ShowSevendayUI(false);
    // Counted even if ShowSevendayUI finds that the reward may not be shown.
    countClick(LogBtnID::签到按钮);
}

void SelectModelUI::ShowSevendayUI(bool isAuto) {
    if (IsCanShowSevenDay()) SevenDayRewardUI::Show({}, isAuto);
}

void SelectModelUI::OnclickShare() {
    UIFacebookGroup::Show();
}

void SelectModelUI::onClickWheels() {
    // The panel opens only when the manager's init returns true; otherwise the title stays as it
    // is.
    if (UIBigWheelManager::instance->init(2, 1, false)) UIBigWheelMainPanel::Show();
}

void SelectModelUI::OnClickOpenEgg() {
    // The hero is looked up at each press, so one gained in the meantime is passed over.
    OpenEggUI::Show({OpenEggFrom::Role_Fragment, heroInEgg(), eggFragment, 100}, -1);
}

void SelectModelUI::OnClickSuitableAge() {
    UIAppropriate::Show();
}

// The phone's back key comes here whatever lies on top.
void SelectModelUI::OnClose() {
    // One press undoes one layer. With another panel lying over open settings, the first press
    // goes to that panel, the next hides the settings once the title is on top again, and the one
    // after opens ExitUI.
    SceneObject* top = UIManager::instance->GetTopPanel();
    if (top && top != &object())
        top->send("OnClose");
    else if (settingsPanel->activeSelf())
        settingsPanel->setActive(false);
    else
        ExitUI::Show();
}

}
