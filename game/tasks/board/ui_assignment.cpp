/*
 * Runs the task board from its opening to the start of a run. Show opens the panel and init sets
 * its state, starts the spoken greeting and draws the buttons; onFrame then repeats a reminder
 * while the board stays open. Taps on deliver and refresh go through Pay, which settles the price
 * and calls a follow-up method that changes the missions and redraws. Closing hands control to the
 * hub, the run or the caller. The board may be gone after close(), so what is needed later is
 * copied first.
 */
#include "game/tasks/board/ui_assignment.h"

#include "game/app/data_controller.h"
#include "game/app/debug_log.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/types.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/cost.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/gp_charge_manager.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/title/cover_scene.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/sdk/wqzsdk.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/tasks/board/task_progress.h"
#include "game/tasks/board/tavik_animator_cotroller.h"
#include "game/tasks/board/ui_history_mission.h"
#include "game/tasks/deliveries/collect_flags.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/tasks/login/login_record.h"
#include "game/tasks/offers/ui_no_ads.h"

#include "engine/animation/clip_player.h"
#include "engine/audio/audio_clip.h"
#include "engine/base/random.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"
#include "engine/scene/frame.h"
#include "engine/tween/tween.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

// callLater asks for EndPayment and SetisTavikAnimationOver by their names as text, so keep this
// list, those strings and the methods spelled alike.
DESCRIBE_ENUM(PayType, coin, diamond, ADS)
DESCRIBE(PayItemTask, void, FIELDS(payType, payprice))
DESCRIBE(UIAssignment, AutoFitLanguage,
         STATICS(isTavikAnimationOver, isNewday)
             FIELDS(isShowStartButton, payitemDelivered, payRefresh, NoADSRefresh, NoADSDeliver,
                    initialIntervalTime, _intervalTimes, isPlayWaitSound)
                 FIELDS(lblStart, ObjRefreshMission, BtnRefresh, btnDelivered, deliveredImg, refreshImg,
                        deliveredTxt, refreshTxt, deliveredADS, refreshADS, collectButtonList, startButton,
                        downloadDataButton, downPage, downpageTextTip, collectTransParent)
                     METHODS(Refresh, RefreshButton, RefreshProgressBar, OnClickStartGame, OnClose,
                             OnclickRefreshTask, OnclickComplete, OnClickCollectScore1, OnClickCollectScore2,
                             OnClickCollectScore3, OnClickHaveToCity, OnClickDownloadData, OnclickDownAllData,
                             OnclickCloseDownPage, SetisTavikAnimationOver, HideDownPage, EndPayment, Show,
                             getADSPos, GetrequestCountByCha))

namespace {

constexpr int32_t openingAd = 6;
constexpr int32_t logPage = 10011, startButtonLog = 11013, refreshLog = 1000, deliverLog = 1001;
// RefreshBtnPrice writes the entry at tasksADay - 1, so payitemDelivered must hold at least three
// prices.
constexpr int32_t tasksADay = 3, rewardCoins = 200;
constexpr float handOutTime = 8.6f, voicePause = 0.5f, laterIdleTime = 5, paymentPause = 0.5f;
constexpr float wayTime = 0.35f, fadeTime = 0.25f;
constexpr char pageName[] = "Tavik发布任务界面";

int32_t deliveredCount() {
    return TaskManger::instance().GetTaskCompleteNum();
}

float lengthOf(const char* voice, int32_t index) {
    // Without a clip the length is 0, and Greet then waits just the pause of half a second before
    // it goes on.
    const auto clip = MusicManager::getAudioClip(voice, index, true, true);
    return clip ? clip->length : 0;
}

void showPrice(const PayItemTask& price, const Ref<engine::Image>& icon, const Ref<engine::Text>& number,
               const Ref<SceneObject>& videoMark) {
    const bool isVideo = price.payType == PayType::ADS;
    icon->object().setActive(!isVideo);
    number->object().setActive(!isVideo);
    videoMark->setActive(isVideo);
    // A video has no amount, so the hidden icon and number keep their old content.
    if (isVideo) return;
    GameHelper::SetSpriteCustom(icon, price.payType == PayType::coin ? "coin" : "diamond");
    number->text = engine::str(price.payprice);
}

}

Cost PayItemTask::cost() const {
    // Whatever isn't coin becomes diamond here, ADS too. Pay handles videos before it asks for a
    // cost.
    return {static_cast<int32_t>(payType == PayType::coin ? ItemID::Coin : ItemID::Diamond), payprice};
}

int32_t UIAssignment::GetrequestCountByCha(int32_t type, int32_t shortfall) {
    return GameHelper::GetrequestCountByCha(type, shortfall);
}

// ---------------------------------------------------------------- it opens

void UIAssignment::Show(const CallBack_Void& callback, bool ShowStartButton) {
    open();
    // Everything below needs the panel, so if open() leaves no instance, nothing else is done and
    // the callback is dropped.
    if (!instance) return;
    UIAssignment& board = *instance;
    board.OfferDownload();
    board.isShowStartButton = ShowStartButton;
    KVUIInterface::instance->mInf->StartTask();
    board.init(callback);
    GameHelper::SendGPFirebaseLog("Entergamelog", pageName, false);
    board.startButton->setActive(ShowStartButton);
    // From the third entry of the day on, an opening video is asked for; the first two openings go
    // without.
    if (DataController::todayEnterGameTimes() > 2) UniversalVideoManager::PlayVideo(openingAd, 0, 0);
    if (isNewday && LoginRecord::load().claimed > 1 && DataController::todayEnterGameTimes() > 0) {
        // Cleared before the panel is shown, so the day's offer comes once, until the flag is set
        // again elsewhere.
        isNewday = false;
        UINoADS::Show(false);
    }
    board._intervalTimes = board.initialIntervalTime;
}

void UIAssignment::onEnabled() {
    startRoutine(Appear());
}

// The camera is on its way: nobody taps what isn't to be seen yet.
Routine UIAssignment::Appear() {
    const Ref<engine::CanvasGroup> group = object().get<engine::CanvasGroup>();
    group->alpha = 0;
    group->isInteractable = false;
    co_await engine::seconds(wayTime);
    // Taps count from the start of the fade, 0.35 seconds after the board is enabled, not from its
    // end.
    group->isInteractable = true;
    engine::tween::alpha(*group, 1, fadeTime).id(this);
}

void UIAssignment::init(const CallBack_Void& callback) {
    startGameCallback = callback;
    // A payment left open by an earlier showing must not block this one.
    isPaying = false;
    downloadDataButton->setActive(GameHelper::IsGP() && !missingPacks().empty());
    MusicManager::SetMenuBGMVolume(0.3f);
    // Has to be false before Greet starts: onFrame keeps silent until the greeting sets it, so the
    // two don't talk over each other.
    isPlayWaitSound = false;
    startRoutine(Greet());
    // On the first opening ever the stored value is 0: the flag stays false and turns true 8.6
    // seconds later. The 1 is stored at once, so the next opening reads it and makes nobody wait.
    isTavikAnimationOver = engine::preferences().getInt("TavikAnimationIsShow", 0) != 0;
    if (!isTavikAnimationOver) {
        engine::preferences().setInt("TavikAnimationIsShow", 1);
        callLater("SetisTavikAnimationOver", handOutTime);
    }
    Refresh();
}

// ---------------------------------------------------------------- what is said

Routine UIAssignment::Greet() {
    // The random greeting is kept in a variable because the same index is needed twice, to play
    // the clip and to measure it. The city is also read once, before the waits, so both
    // introductions speak of the same one.
    const int32_t city = AssignmentSceneUI::cityId, hello = engine::random::range(0, 2);
    MusicManager::PlayOneShotUI("missionSayHi", true, hello, true);
    co_await engine::seconds(lengthOf("missionSayHi", hello) + voicePause);
    // With all tasks complete there is nothing to introduce, and the reminders can start right
    // after the greeting.
    if (!TaskManger::instance().IsTaskComplete()) {
        MusicManager::PlayOneShotUI("missionIntroduce", true, city, true);
        co_await engine::seconds(lengthOf("missionIntroduce", city) + voicePause);
        MusicManager::PlayOneShotUI("countryIntroduce", true, city, true);
    }
    isPlayWaitSound = true;
    // The last introduction isn't waited for; the interval starts together with it and has to be
    // long enough to cover it.
    _intervalTimes = initialIntervalTime;
}

void UIAssignment::onFrame() {
    // The order of the test matters: the time is counted down only once the greeting is over. With
    // the default of 10, the first reminder comes 10 seconds after that, and the following ones 15
    // seconds apart.
    if (!isPlayWaitSound || (_intervalTimes -= engine::frame::delta()) > 0) return;
    if (TaskManger::instance().IsTaskComplete())
        MusicManager::PlayOneShotUI("missionPanelMissionComplete", true, engine::random::range(0, 2), true);
    else
        MusicManager::PlayOneShotUI("missionPanelHasMission", true, engine::random::range(0, 3), true);
    _intervalTimes = initialIntervalTime + laterIdleTime;
}

void UIAssignment::onDisabled() {
    // init lowers the menu tune to 0.3 so that the voices are heard; this brings it back to 0.5.
    if (MusicManager::isMenuBGM()) MusicManager::SetMenuBGMVolume(0.5f); // a run's own tune would fall silent
    MusicManager::StopUIAudio();
}

// ---------------------------------------------------------------- how things stand

void UIAssignment::Refresh() {
    RefreshButton();
    RefreshProgressBar();
}

void UIAssignment::RefreshProgressBar() {
    lblStart->text =
        GameHelper::GetStrByKey(TaskManger::instance().IsTaskComplete() ? "KeyRanAdve" : "KeyStartG");
}

void UIAssignment::RefreshButton() {
    const auto tasks = TaskManger::instance().DayMissions();
    const int32_t delivered = deliveredCount();
    // Other deliveries are offered only after the first package is delivered, and then if the
    // current task was entered at least once or all three are done.
    ObjRefreshMission->setActive(DataController::FirstPackageisDeliverd() &&
                                 (DataController::CurTaskEnterTimes() > 0 || delivered >= tasksADay));
    btnDelivered->setActive(delivered < tasksADay);
    RefreshBtnPrice();
    // The size stands for "none left", so the test after the loop tells whether a slot was found.
    size_t next = collectButtonList.size();
    for (size_t i = 0; i < collectButtonList.size(); ++i) {
        // There may be fewer missions than buttons; a slot without a mission counts as not
        // delivered.
        const bool isDelivered = i < tasks.size() && tasks[i]->state == 1;
        collectButtonList[i]->setActive(isDelivered && !collectFlags.at(i).get());
        // Keeps the lowest slot that isn't delivered; the deliver button moves there.
        if (!isDelivered) next = std::min(next, i);
    }
    if (next < collectButtonList.size()) btnDelivered->setPosition(collectButtonList[next]->position());
    // With nothing delivered, next is 0 and this goes to slot 1. After the first delivery the
    // deliver button takes slot 1, so this moves to slot 2. With next at 2, or at 3 when all are
    // done, it is slot 1 again. The list therefore needs three buttons.
    ObjRefreshMission->setPosition(collectButtonList.at(next == 1 ? 2 : 1)->position()); // beside that one
    // Shown once every reward is collected; RefreshCallback clears the flags, which hides it
    // again.
    BtnRefresh->setActive(
        std::ranges::all_of(collectFlags, [](const CollectFlag& flag) { return flag.get(); }));
}

void UIAssignment::RefreshBtnPrice() {
    // If videos are closed, the prices themselves are replaced, not just their display, so Pay
    // charges what the button shows. Of the deliveries just the third is replaced.
    if (!UniversalVideoManager::isAdsOpen(getADSPos())) {
        payRefresh = NoADSRefresh;
        payitemDelivered.at(tasksADay - 1) = NoADSDeliver;
    }
    // After three deliveries there is no price to look up, and the button is hidden anyway.
    if (const int32_t delivered = deliveredCount(); delivered < tasksADay)
        showPrice(payitemDelivered.at(static_cast<size_t>(delivered)), deliveredImg, deliveredTxt,
                  deliveredADS);
    showPrice(payRefresh, refreshImg, refreshTxt, refreshADS);
}

// ---------------------------------------------------------------- what is paid for

// One payment at a time, and a moment to see what it brought.
void UIAssignment::Pay(const PayItemTask& price, int32_t objectItem, void (UIAssignment::*then)()) {
    // A second tap is dropped while a payment is open, as is one that arrives when the board is no
    // longer active.
    if (isPaying || !object().isActive()) return;
    if (price.payType == PayType::ADS) {
        isPaying = true;
        // The flag is lowered whether or not the video was watched, or the buttons would stay dead
        // after a refusal. The reward follows only a watched one.
        const auto answer = [this, then](bool isWatched) {
            isPaying = false;
            if (isWatched) (this->*then)();
        };
        return UniversalVideoManager::PlayVideo(getADSPos(), 0, 0, {this, answer});
    }
    const Cost cost = price.cost();
    // Nothing is taken and isPaying stays false here, so the player can try again after topping
    // up.
    if (!cost.canPay()) {
        // Android with isNoCharge set is the one case that goes to GameHelper; all others go to
        // the charge manager.
        const bool isStore = !GameHelper::isAndroid() || !DataController::instance->isNoCharge;
        return isStore ? GPChargeManager::CostNullCallback(cost.itemId, cost.missingPack())
                       : GameHelper::CostNullCallback(cost.itemId, cost.missingPack());
    }
    // Held until Pay returns, so the taking of the price and what the follow-up method stores
    // belong to the same group.
    const auto saved = engine::preferences().group();
    cost.take();
    cost.log(logPage, objectItem, DataController::LevelId());
    isPaying = true;
    // Unlike with a video, the follow-up runs at once, and it is EndPayment that accepts taps
    // again half a second later.
    callLater("EndPayment", paymentPause);
    (this->*then)();
}

void UIAssignment::OnclickRefreshTask() {
    Pay(payRefresh, refreshLog, &UIAssignment::RefreshCallback);
}

void UIAssignment::OnclickComplete() {
    // The number of deliveries made is also the index of the next price: with one made, entry 1 is
    // charged. With three made, the tap does nothing.
    if (const int32_t delivered = deliveredCount(); delivered < tasksADay)
        Pay(payitemDelivered.at(static_cast<size_t>(delivered)), deliverLog,
            &UIAssignment::DeliveredCallback);
}

void UIAssignment::RefreshCallback() {
    // The missions change first, because the map and the progress display are updated from here
    // next.
    TaskManger::instance().UpdateDailyMissionData();
    if (const Ref<AssignmentSceneUI> map = AssignmentSceneUI::instance) map->AfterRefreshMission();
    if (const Ref<TaskProgress> progress = TaskProgress::instance) progress->InitialCompleteFlag();
    // Must come before AfterPayment, whose redraw reads these flags to decide which collect
    // buttons and which refresh button to show.
    for (const CollectFlag& flag : collectFlags) flag.set(false);
    AfterPayment();
}

void UIAssignment::DeliveredCallback() {
    // Has to come first: the count below must already include this delivery. After the first and
    // second the map refreshes its mission, after the third it calls SetCityId instead.
    TaskManger::instance().DirecCompMission();
    TaskManger::DebugDailyMissData();
    if (const Ref<TaskProgress> progress = TaskProgress::instance) progress->RefreshProgressBar();
    if (const Ref<AssignmentSceneUI> map = AssignmentSceneUI::instance)
        deliveredCount() < tasksADay ? map->AfterRefreshMission() : map->SetCityId();
    AfterPayment();
}

void UIAssignment::AfterPayment() {
    // The getter may hand back an empty callback, so it is tested before the call.
    if (const auto wave = DataController::instance->actTavikSendTaskAni()) wave();
    Refresh();
}

void UIAssignment::Collect(size_t task) {
    const auto tasks = TaskManger::instance().DayMissions();
    // at() runs before the range test on the missions, so the index must fit collectFlags; the
    // three click methods pass 0, 1 and 2.
    const CollectFlag& flag = collectFlags.at(task);
    // A reward is paid once, for a delivered mission whose flag isn't set yet. A second tap ends
    // here.
    if (!object().isActive() || task >= tasks.size() || tasks[task]->state != 1 || flag.get()) return;
    // Puts the flag and the coins in the same group of stored changes, as one without the other
    // would lose the reward or pay it twice.
    const auto saved = engine::preferences().group();
    flag.set(true);
    UIManager::instance->showAlertTip(engine::format(GameHelper::GetStrByKey("KeyGetItem1"),
                                                     GameHelper::GetStrByCHS(GameHelper::s_itemCoin()->name),
                                                     rewardCoins));
    ItemManager::instance->AddItem(ItemID::Coin, rewardCoins);
    MusicManager::PlayAudioNew("MissionRewardClaim", true);
    RefreshButton();
}

// ---------------------------------------------------------------- it closes

bool UIAssignment::isWaitingForTavik() const {
    // Only players in Chinese are held back, until the flag turns true. Asking also shows the tip,
    // so call this just in answer to a tap.
    if (isTavikAnimationOver || !GameHelper::judgeLanType(engine::Language::Chinese)) return false;
    GameHelper::ShowAlertTip("Tavik正在发布任务，请稍后再试！");
    return true;
}

void UIAssignment::OnClickStartGame() {
    if (!object().isActive()) return;
    if (!isShowStartButton) return close();
    if (isWaitingForTavik()) return;
    DataController::instance->SendBtnClickLog(logPage, startButtonLog);
    if (const auto tavik = TavikAnimatorCotroller::Instance()) tavik->playStartGame();
    DebugLog::SendButtonLog(7, 14, "");
    // From close() on, this method uses locals and statics and no member. Keep it so when adding
    // steps.
    const CallBack_Void start = startGameCallback; // where memory is short the board ends here
    close();
    // Without a callback no run begins, so nothing below is counted or logged.
    if (!start) return;
    MusicManager::StopUI();
    DataController::CountRunStart();
    start();
    if (const Ref<CoverScene> cover = CoverScene::instance; cover && cover->startBaseAnim) {
        cover->startBaseAnim->stop();
        cover->startBaseAnim->play("飞行基地开始游戏");
    }
    WQZSDK::SendPageLog(true, pageName, "开始游戏按钮", "");
    static constexpr std::array events{"第一局开始游戏", "第二局开始游戏", "第三局开始游戏"};
    // The count is the index: 0 picks the first event, 2 the third, and from 3 on none is sent.
    const int32_t delivered = TaskManger::missionDeliveredNum();
    if (delivered >= 0 && delivered < std::ssize(events))
        GameHelper::SendGPFirebaseLog("Entergamelog", events[static_cast<size_t>(delivered)], false);
    DataController::setLevelId(1);
    // Counts this click before choosing the step: the first click makes it 1 and takes entry 0,
    // the fourth makes it 4 and logs nothing.
    const int32_t times = DataController::TaskPanelStartButtonClickTime() + 1;
    DataController::setTaskPanelStartButtonClickTime(times);
    static constexpr std::array steps{LogArrive::Tavik展示界面首次点击开始游戏,
                                      LogArrive::Tavik展示界面第二次点击开始游戏,
                                      LogArrive::Tavik展示界面第三次点击开始游戏};
    if (times >= 1 && times <= std::ssize(steps))
        DataController::SendGuideLog(static_cast<int32_t>(steps[static_cast<size_t>(times - 1)]));
}

void UIAssignment::OnClose() {
    if (!object().isActive()) return;
    // The wait applies just to a board with a start button; one opened to look at can be closed at
    // once.
    if (isShowStartButton && isWaitingForTavik()) return;
    // With a start button the callback would start the run, so closing must not call it and the
    // hub opens instead. Both values are read before close(), for the board may not outlive it.
    const CallBack_Void closed = isShowStartButton ? CallBack_Void() : startGameCallback;
    const bool isToHub = isShowStartButton;
    close();
    if (isToHub) UIMain::Show(true, -1, RoleAni::Select, false, false);
    KVUIInterface::instance->mInf->EndTask();
    if (const auto tavik = TavikAnimatorCotroller::Instance()) tavik->ClearAllTrigger();
    if (closed) closed();
}

void UIAssignment::OnClickHaveToCity() {
    UIHistoryMission::Show();
}

}
