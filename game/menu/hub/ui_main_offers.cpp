/*
 * Brings up the panels that open by themselves, answers the offer buttons and loads absent asset
 * packs. Offer puts a callback at the end of offers_, and ShowNextOffers runs the callbacks in
 * order while the hub is the top panel. onFrame calls it again each frame, so a waiting offer
 * follows once the hub is on top again. Button handlers don't use this queue. Downloading asks the
 * player first and hides its buttons when the last requested pack arrives.
 */
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/app/packs/ui_universal_view_download.h"
#include "game/app/ui_interface.h"
#include "game/arena/rank/ui_rank.h"
#include "game/core/helper/game_helper.h"
#include "game/heroes/records/role_attr.h"
#include "game/hud/results/high_score_scene.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/models/ui_model_show.h"
#include "game/menu/title/select_model_ui.h"
#include "game/minigames/wheels/luck_wheel_ui.h"
#include "game/sdk/ui/ui_share_facebook.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/sdk/wqzsdk.h"
#include "game/tasks/chests/chest_box_panel.h"
#include "game/tasks/ladder/daily_ad_reward_ui.h"
#include "game/tasks/login/seven_day_reward_ui.h"
#include "game/tasks/offers/active_ui.h"
#include "game/tasks/offers/ad_box_ui.h"
#include "game/tasks/offers/super_gift_panel.h"
#include "game/tasks/offers/ui_activity.h"
#include "game/tasks/offers/ui_video_box_reward.h"
#include "game/ui/dialogs/five_star_ui.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

// What the hub offers beside its heroes.
namespace game {

namespace {

constexpr int32_t firstHero = static_cast<int32_t>(ItemIDCustom::Role1);
// The free diamonds id serves both to play the video and to ask whether its ads are open, so the
// button and its action stay in step.
constexpr int32_t freeDiamondsVideo = -2, boxVideo = -13;

void logClick(LogPageId page, LogBtnID button) {
    DataController::instance->SendBtnClickLog(static_cast<int32_t>(page), static_cast<int32_t>(button));
}

void logClick(LogBtnID button) {
    logClick(LogPageId::选人界面, button);
}

// For a panel that opens by itself: a newcomer's pointer waits for its end.
CallBack_Void pointerAgain() {
    const Ref<UIMain> hub = UIMain::instance;
    // Once the saved state has left 0 the pointer isn't touched, and the panel gets an empty
    // callback.
    if (hub->TutorialState() != 0) return {};
    hub->OnSetTutorialPet(false);
    return {hub, [hub] { hub->OnSetTutorialPet(true); }};
}

std::vector<std::string> missingPacks() {
    std::vector<std::string> missing;
    // With low quality the "build" pack doesn't count as absent, so it neither triggers a download
    // nor makes isAnyDataNotDownload true.
    for (const std::string& pack : AppBundleAgent::packageName)
        if (!(pack == "build" && DataController::isQualityLow) &&
            !AppBundleAgent::HasAssetInLocal(pack, pack))
            missing.push_back(pack);
    return missing;
}

}

// ---------------------------------------------------------------- they open by themselves

void UIMain::Offer(const CallBack_Void& show) {
    offers_.push_back(show);
    ShowNextOffers();
}

void UIMain::ShowNextOffers() {
    // Tested again before each offer: a callback that opens a panel over the hub ends the loop,
    // and the rest stay queued. One that opens nothing lets the next run at once.
    while (!offers_.empty() && UIManager::instance->GetTopPanel() == &object()) {
        // Copied and removed before the call, because the callback may itself call Offer. The
        // queue then no longer holds this entry, and a growing vector can't invalidate what is
        // being run.
        const CallBack_Void show = offers_.front();
        offers_.erase(offers_.begin());
        show();
    }
}

void UIMain::ShowADBoxUI() {
    // Only draws up to 30 go on, so roughly three calls in ten get as far as looking at the boxes.
    if (engine::random::range(0, 100) > 30) return;
    adBoxTypeDic.clear();
    const bool isOffered[] = {DataController::isGetRoleADBox(), DataController::isGetMochaADBox(),
                              DataController::isGetPetADBox(), DataController::isGetGoldADBox(),
                              DataController::isGetDiamondADBox()};
    // Counts the switched-off kinds too, so a key is the position in isOffered. With only the pet
    // and diamond boxes on, the map holds 2 and 4. Reordering the array would change the meaning
    // of the keys.
    int32_t kind = 0;
    for (const bool isOn : isOffered) {
        if (isOn) adBoxTypeDic[kind] = true;
        ++kind;
    }
    if (!adBoxTypeDic.empty()) ADBoxUI::Show({});
}

void UIMain::ShowDailyAdUI() {
    // The very first showing brings the newcomer's pointer back when it closes; later ones come at
    // most on the first entry of a day and leave the pointer alone.
    if (!DataController::isGetFirstDailyAd())
        DailyAdRewardUI::Show(pointerAgain());
    else if (DataController::isFirstEnterDailyAdToday())
        DailyAdRewardUI::Show({});
}

void UIMain::ShowSevendayUI() {
    if (SelectModelUI::LoginDays() < 1) SevenDayRewardUI::Show(pointerAgain(), false);
}

bool UIMain::isThirdDay() {
    return SelectModelUI::LoginDays() > 2;
}

// ---------------------------------------------------------------- buttons

void UIMain::OnClickDailyAdReward() {
    DailyAdRewardUI::Show({});
    logClick(LogPageId::游戏UI界面, LogBtnID::每日广告视频按钮);
}

void UIMain::OnClickLuckWheel() {
    LuckWheelUI::Show();
    logClick(LogPageId::游戏UI界面, LogBtnID::每日广告视频按钮);
}

void UIMain::OnClickActivePanel() {
    logClick(LogBtnID::主界面新年活动入口按钮);
    ActiveUI::Show();
}

void UIMain::OnClickActivities() {
    Hide();
    UIActivity::Show();
}

void UIMain::OnClickshowTVVideo() {
    logClick(LogBtnID::宝箱界面入口);
    ChestBoxPanel::Show();
}

void UIMain::OnclickVideoBox() {
    // The reward panel depends on the result: a video that reports false opens nothing.
    UniversalVideoManager::PlayVideo(boxVideo, 0, 0, [](bool isWatched) {
        if (isWatched) UIVideoBoxReward::Show();
    });
}

void UIMain::OnclickCommonFreeVideoBtn() {
    UniversalVideoManager::PlayVideo(freeDiamondsVideo, static_cast<int32_t>(ItemIDCustom::Diamond), 10);
}
void UIMain::OnclickIosFreeVideobtn() {
    OnclickCommonFreeVideoBtn();
}
void UIMain::OnclickGpFreeVideoBtn() {
    OnclickCommonFreeVideoBtn();
}

void UIMain::onFirstFrame() {
    show(CommonVideoBtnConner, true);
    // Off Android the button is always shown, and the ads aren't even asked, since the || stops at
    // the first true part.
    show(CommonVideoBtn, !GameHelper::isAndroid() || UniversalVideoManager::isAdsOpen(freeDiamondsVideo));
}

void UIMain::ShowSuperGift() {
    SuperGiftPanel::Show();
}

void UIMain::ShowUIShareFaceBook() {
    if (GameHelper::IsGP()) UIShareFaceBook::Show(GameHelper::GetStrByKey("KeyShareText01"));
}

void UIMain::ShowFeedBack() {
    if (GameHelper::IsGP()) FiveStarUI::Show();
}

void UIMain::OnclickUIRank() {
    UIRank::Show(false, true);
}

void UIMain::OnclickPkRank() {
    PKUIRank::Show(false, true);
}

void UIMain::showHighScoreUI() {
    KVUIInterface::instance->mInf->SetHighScoreSceneActive(true);
    HighScoreScene::instance->ShowHighScoreScene();
}

void UIMain::OnClickPackgeRoleLog() {
    logClick(LogBtnID::Brimble人物礼包入口);
}
void UIMain::OnClickPackgePembaLog() {
    logClick(LogBtnID::Pemba救援队礼包入口);
}
void UIMain::OnClickPackgeTarroLog() {
    logClick(LogBtnID::Tarro礼包入口);
}
void UIMain::OnClickPackgeMechLog() {
    logClick(LogBtnID::机甲礼包入口);
}

// ---------------------------------------------------------------- events

void UIMain::RefreshActivity() {
    const bool isOpen = DataController::isActivityShow;
    show(activeButton, isOpen && !KVUIInterface::instance->mInf->isInTurial());
    // Called from onFrame on hero pages. The countdown text is still written during the tutorial,
    // when the button is hidden, but not once the activity is closed.
    if (!isOpen) return;
    textTimeCount->text = ActiveUI::TimeLeft();
}

// ---------------------------------------------------------------- packs of the store

bool UIMain::isAnyDataNotDownload() {
    return !missingPacks().empty();
}

void UIMain::OnClickDownloadData() {
    const auto load = [] {
        // Worked out again when the dialog runs this, not when it opens, so a pack that has
        // arrived meanwhile isn't requested twice.
        const std::vector<std::string> missing = missingPacks();
        if (missing.empty()) return;
        // Runs for an arrived pack. If "a" and "b" were requested, "a" only hands over its
        // objects, while "b" or "b_dlc" also hides both buttons.
        const auto take = [last = missing.back()](const std::string& pack, const auto& objects) {
            KVUIInterface::instance->mInf->LoadAssetBundleResources(pack, objects);
            // The hub may be gone by the time a download ends. The objects are handed over before
            // this test, so they aren't lost with it.
            if (!instance || (pack != last && pack != last + "_dlc")) return;
            show(instance->DownLoadBtn1, false);
            show(instance->DownLoadBtn2, false);
        };
        AppBundleAgent::LoadAssetBundles<SceneObject>(DataController::instance, missing, missing, true, true,
                                                      take, {});
    };
    UIUniversalViewDownload::Show(DataController::isQualityLow ? "DownloadInfo4" : "DownloadInfo2",
                                  AppBundleAgent::GetAssetSize(true), load, {});
}

// ---------------------------------------------------------------- questions

bool UIMain::isKivo() {
    // False on a page without a hero, so RefreshFingers shows no upgrade finger there.
    const auto hero = roleAttr();
    return hero && hero->itemID == firstHero;
}

float UIMain::s_randomShow() {
    return DataController::s_randomShow();
}

std::string UIMain::GetCountry() {
    return WQZSDK::getCountryCode();
}

Ref<UIModelShow> UIMain::m_model() {
    return UIModelShow::instance;
}

}
