/*
 * Shows a ladder of rewards and pays one step at a time, after a video or, the very first time,
 * without one. The saved number of steps taken steers it all: it is the index of the next reward,
 * and at five there are none left. Show opens the screen and draws it; a tap goes through
 * OnClickGetReward to GetReward, which pays, raises the number and draws again. The saved day on
 * which the robot was taken decides whether he or his replacement is shown.
 */
#include "game/tasks/ladder/daily_ad_reward_ui.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/menu/hub/ui_main.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_feast.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/date.h"
#include "engine/device/preferences.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(DailyAdRewardUI, RewardLadder,
         FIELDS(anotherSecondReward, anotherSecondRewardData, adConcer)
             METHODS(GetRewardCount, setGetRewardCount, isGetAll, init, RefreshData, RefreshModel,
                     ShowSecondReward, OnClickGetReward, GetReward, OnClose, Show))

static const DeveloperScreens::Entry dailyAdRewardScreen(DailyAdRewardUI::c_name,
                                                         [] { DailyAdRewardUI::Show({}); });

namespace {

constexpr char stepsKey[] = "RefreshDailyAdReward", mechKey[] = "GetSelvoByAd"; // the day of the robot
constexpr int32_t gainLog = 10019;

std::string today() {
    return engine::DateTime::now().text("yyyyMMdd");
}

// A robot taken today still stands on the ladder. He is gone if he was taken here on another day,
// or if there is no such day but the player owns him.
bool isMechGone() {
    const std::string day = PlayerUtils::GetString(mechKey, "");
    return day != today() && (!day.empty() || RewardLadder::isMechOwned());
}

int32_t video() {
    return GameHelper::IsIos() ? -19 : GameHelper::IsGP() ? -22 : -30;
}

}

int32_t DailyAdRewardUI::GetRewardCount() {
    return PlayerUtils::GetInt(stepsKey, 0);
}
void DailyAdRewardUI::setGetRewardCount(int32_t count) {
    PlayerUtils::Save(stepsKey, count);
}
bool DailyAdRewardUI::isGetAll() {
    return GetRewardCount() == static_cast<int32_t>(c_steps);
}

void DailyAdRewardUI::Show(const CallBack_Void& callback) {
    openOnTop(200);
    instance->_callback = callback;
    instance->isOpen = true;
    instance->isWatching = false;
    instance->init();
    MusicManager::PlaySevendayReward();
    DataController::setIsFirstEnterDailyAdToday(false);
}

void DailyAdRewardUI::init() {
    RefreshData();
    RefreshModel();
    const Ref<UIMain> hub = UIMain::instance;
    if (hub && hub->object().isActive()) hub->OnSetTutorialPet(false);
}

void DailyAdRewardUI::RefreshData() {
    // Has to come before the filling, which reads the lists that it changes.
    if (isMechGone()) ShowSecondReward();
    const auto taken = static_cast<size_t>(GetRewardCount());
    const auto fill = [taken](const std::vector<Ref<RewardItemUI>>& cells,
                              const std::vector<SevenDayItem>& rewards) {
        // The second list may be shorter or have empty places. With 2 steps taken, cells 0 and 1
        // are taken, 2 is next, and 3 and 4 come later.
        for (size_t i = 0; i < cells.size() && i < rewards.size(); ++i)
            if (cells[i])
                cells[i]->initDailyAdReward(*rewards[i].Iitem(), "{0}", i<taken, i> taken, i == taken);
    };
    fill(m_listSevenItemData, m_listRewards);
    fill(m_listSevenItemData1, m_listRewards1);
    ShowButton(isGetAll());
    show(adConcer, DataController::isGetFirstDailyAd());
}

void DailyAdRewardUI::RefreshModel() {
    isMechGone() ? HideMech() : ShowMech();
}

void DailyAdRewardUI::ShowSecondReward() {
    // May run at each refresh: from the second time on the list holds the replacement already,
    // which is hidden here and shown again below.
    m_listSevenItemData.at(1)->object().setActive(false);
    m_listRewards.at(1) = anotherSecondReward;
    m_listSevenItemData[1] = anotherSecondRewardData;
    anotherSecondRewardData->object().setActive(true);
}

void DailyAdRewardUI::OnClickGetReward() {
    // Ignores taps on a closed screen, during a video and in the half second after a reward.
    if (!isOpen || isWatching || engine::frame::realtime() < restsUntil) return;
    if (isGetAll()) {
        UIManager::instance->showAlertTip(GameHelper::GetStrByKey("AdRewardGetAll"));
        return OnClose();
    }
    if (!DataController::isGetFirstDailyAd()) {
        // Set before GetReward, whose RefreshData shows adConcer by this flag.
        DataController::setIsGetFirstDailyAd(true);
        return GetReward();
    }
    isWatching = true;
    // Captures nothing and asks for the instance again, as the panel may be gone when the video
    // ends. A video that wasn't watched just lets the player tap again.
    UniversalVideoManager::PlayVideo(video(), 0, 0, [](bool isWatched) {
        if (isWatched && !instance) Show({}); // it was closed meanwhile, on a small device for good
        if (instance) instance->isWatching = false;
        if (isWatched) instance->GetReward();
    });
}

void DailyAdRewardUI::GetReward() {
    // Beyond the last step the lists have no entry, and at() would throw.
    if (isGetAll()) return;
    restsUntil = engine::frame::realtime() + 0.5;
    const auto saved = engine::preferences().group();
    // Fixed for the whole payment, because the saved number rises further down.
    const auto step = static_cast<size_t>(GetRewardCount());
    UniversalVideoManager::SetCameraH(0);
    std::vector<std::shared_ptr<Item>> given{m_listRewards.at(step).Iitem()};
    if (m_listRewards1.at(step).Count > 0) given.push_back(m_listRewards1[step].Iitem());
    UIManager::instance->showAlertTip(Pay(step, gainLog));
    MusicManager::PlayGetReward();
    // Must precede RefreshData. The player owns the robot now, and without today's mark isMechGone
    // could be true at once and swap the reward just taken.
    if (m_listRewards[step].itemID == c_mech) PlayerUtils::Save(mechKey, today());
    setGetRewardCount(GetRewardCount() + 1);
    RefreshData();
    RewardFeast::Show(given);
}

void DailyAdRewardUI::OnClose() {
    // Only the first call after opening gets past this, so the callback runs once.
    if (!std::exchange(isOpen, false)) return;
    const CallBack_Void callback = std::exchange(_callback, {});
    callback();
    close();
}

}
