/*
 * Shows a ladder of five daily rewards and pays the one that is due. Show has getLoginDay work out
 * from the saved LoginRecord which step is next and whether it was collected; init then fills the
 * cells and places the model. While the step is uncollected, a click or leaving the panel ends in
 * collect, which saves, closes and pays in that order. loginDay and isGet are static, so they
 * outlast the panel and can be read before it opens.
 */
#include "game/tasks/login/seven_day_reward_ui.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/title/select_model_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/tasks/login/login_record.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/widgets/reward_feast.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/date.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(SevenDayRewardUI, RewardLadder,
         FIELDS(insteadOfMech, chest) STATICS(loginDay, isGet)
             METHODS(getLoginDay, init, refreshData, RefreshModel, OnClickGetReward, OnClickCloseButton,
                     OnClose, Show))

static const DeveloperScreens::Entry sevenDayRewardScreen(SevenDayRewardUI::c_name,
                                                          [] { SevenDayRewardUI::Show({}, false); });

namespace {

constexpr int32_t lastDay = 5, gainLog = 10001;

}

void SevenDayRewardUI::Show(const CallBack_Void& callback, bool isAutoOpen) {
    if (LoginRecord::load().claimed >= lastDay) return;
    // isGet starts as true, so the panel opens by itself only after an earlier getLoginDay has
    // found a reward to collect.
    if (isAutoOpen && (isGet || (!GameRunUI::s_isRunFirst() && DataController::LoginGameTimes() <= 1)))
        return;
    getLoginDay();
    openOnTop(200);
    instance->_callback = callback;
    instance->isOpen = true;
    instance->init();
    MusicManager::PlaySevendayReward();
}

void SevenDayRewardUI::getLoginDay() {
    const LoginRecord saved = LoginRecord::load();
    const bool isToday = saved.day == engine::DateTime::now().dayOfMonth();
    // With two claims saved on the 14th, the 14th shows step 2 as collected and the 15th step 3 as
    // open. After five claims the next day gives step 6, past the end, which counts as collected.
    loginDay = saved.claimed + (isToday ? 0 : 1);
    isGet = (isToday && saved.isClaimed) || loginDay > lastDay;
}

void SevenDayRewardUI::init() {
    refreshData();
    RefreshModel();
    const Ref<UIMain> hub = UIMain::instance;
    if (hub && hub->object().isActive()) hub->OnSetTutorialPet(false);
}

void SevenDayRewardUI::refreshData() {
    // Replaced in the list itself and before the cells are filled, so that collect later pays the
    // same substitute that is shown.
    if (isMechOwned()) m_listRewards.at(lastDay - 1) = insteadOfMech;
    const auto fill = [](const std::vector<Ref<RewardItemUI>>& cells,
                         const std::vector<SevenDayItem>& rewards) {
        for (size_t i = 0; i < cells.size() && i < rewards.size(); ++i) {
            const auto day = static_cast<int32_t>(i) + 1;
            // On step 3, uncollected, days 1 and 2 are taken, 3 is open, and 4 and 5 are still to
            // come.
            const bool isTaken = day < loginDay || (day == loginDay && isGet);
            if (cells[i])
                cells[i]->initDailyAdReward(*rewards[i].Iitem(), "{0}", isTaken, day > loginDay,
                                            day == loginDay && !isGet);
        }
    };
    fill(m_listSevenItemData, m_listRewards);
    fill(m_listSevenItemData1, m_listRewards1);
    ShowButton(isGet);
}

void SevenDayRewardUI::RefreshModel() {
    if (!isMechOwned()) return ShowMech();
    HideMech();
    // Without the robot beside it the chest moves to the middle; y and z stay.
    const Vector3 place = chest->localPosition();
    chest->setLocalPosition({0, place.y, place.z});
}

// ---------------------------------------------------------------- the claim

void SevenDayRewardUI::OnClickGetReward() {
    if (!isOpen) return;
    if (!isGet) return collect();
    UIManager::instance->showAlertTip(GameHelper::GetStrByKey("KeyYLQ"));
    OnClickCloseButton();
}

void SevenDayRewardUI::collect() {
    const auto saved = engine::preferences().group();
    // Reads the static loginDay at each call, so the second save below stores two claims.
    const auto save = [] { LoginRecord{engine::DateTime::now().dayOfMonth(), loginDay, true}.save(); };
    UniversalVideoManager::SetCameraH(0);
    // Set and saved before closing, because closing runs the caller's callback and refreshes the
    // button in SelectModelUI.
    isGet = true;
    save();
    OnClickCloseButton();
    const auto step = static_cast<size_t>(loginDay) - 1;
    std::vector<std::shared_ptr<Item>> given{m_listRewards.at(step).Iitem()};
    if (m_listRewards1.at(step).Count > 0) given.push_back(m_listRewards1[step].Iitem());
    std::string tip = Pay(step, gainLog);
    // Who has been here before learns at once that it goes on.
    if (loginDay == 1 && DataController::LoginGameTimes() > 1) {
        const SevenDayItem& next = m_listRewards.at(1);
        ItemManager::instance->AddItem(next.itemID, next.Count);
        tip += line(next);
        given.push_back(next.Iitem());
        loginDay = 2;
        save();
    }
    UIManager::instance->showAlertTip(tip);
    MusicManager::PlayGetReward();
    RewardFeast::Show(given);
}

void SevenDayRewardUI::OnClickCloseButton() {
    // Cleared first, so an OnClose during close() finds nothing to collect.
    isOpen = false;
    if (SelectModelUI::s_instance) SelectModelUI::s_instance->RefreshSignBtn();
    const CallBack_Void callback = std::exchange(_callback, {});
    callback();
    close();
}

}
