/*
 * Shows the gift for staying beside a larger paid one, and hands out whichever the player takes.
 * Show ties the panel to a manager, which holds the clock and the present stage; onFrame asks it
 * again every frame and refills the cells when the stage changes. Both ways to a gift tell the
 * manager first and then pass the stage's items to GetRewards, which adds them, names them in a
 * tip and plays the feast.
 */
#include "game/tasks/online/online_reward_panel.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/packs/stage_name.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/online/online_reward_mananger.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_feast.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/canvas.h"
#include "engine/ui/text.h"

#include <cstdlib>

namespace game {

DESCRIBE(Online_Reward_Panel, AutoFitLanguage,
         FIELDS(normalRewards, doubleRewards, remainTime, m_timeFormat, manager, m_buttonDouble, m_stringFist,
                m_stringNotFist, m_objectDouble, ready, take)
             METHODS(RefreshRewards, OnClickNormalRewards, OnClickDoubleRewards, getRewardsDouble,
                     RefreshGetButton, RefreshDouble, OnClickClose, OnClose, m_isFirst, c_payID, Show))

static constexpr int32_t largerGift = 3000;

void Online_Reward_Panel::Show(const Ref<Online_Reward_Mananger>& manager, int32_t depth) {
    // The top panel's Z counts by its size alone: at -300 or at 300 the new depth is 400.
    open(depth < 0 ? std::abs(UIManager::instance->GetTopPanelZ()) + 100 : depth);
    // Has to be set before RefreshRewards, which reads the manager without asking whether there is
    // one.
    instance->manager = manager;
    instance->RefreshRewards();
}

static void fill(const std::vector<Ref<RewardItemUI>>& cells, const OnlineRewardData::Items& items) {
    for (size_t i = 0; i < cells.size(); ++i) {
        cells[i]->object().setActive(i < items.size());
        if (i < items.size()) cells[i]->init(*items[i], "X{0}", false, std::shared_ptr<engine::Sprite>());
    }
}

void Online_Reward_Panel::RefreshRewards() {
    // Remembered even when there is no stage, so that onFrame sees no difference and doesn't
    // refresh again on every frame. The cells then keep what they showed.
    const auto stage = shown = manager->stage();
    if (!stage) return;
    fill(normalRewards, stage->getRewards());
    fill(doubleRewards, stage->getDoubleRewards());
    RefreshGetButton();
    RefreshDouble();
}

void Online_Reward_Panel::onFrame() {
    if (!manager) return;
    if (manager->stage() != shown) RefreshRewards(); // a new day
    const bool isReady = manager->isCanGetFree();
    remainTime->object().setActive(!isReady);
    show(ready, isReady);
    if (take) take->color = isReady ? Color::white() : Color(0.6f, 0.6f, 0.6f, 1);
    if (!isReady)
        remainTime->text = engine::format(GameHelper::GetStrByCHS(m_timeFormat), manager->remainTime->text);
}

void Online_Reward_Panel::OnClickNormalRewards() {
    if (!manager->isCanGetFree())
        return UIManager::instance->showAlertTip(GameHelper::GetStrByCHS("时间未到，不可领取"));
    const auto saved = engine::preferences().group();
    // Taken before the manager is told, so that the items given are those that were on offer, even
    // if the manager moves on.
    const auto stage = manager->stage();
    manager->TrueGetNormalReward();
    GetRewards(stage->getRewards());
    RefreshRewards();
    // Must follow RefreshRewards, whose last step, RefreshDouble, shows or hides the larger gift
    // by the clock. After a free gift it is offered in either case.
    show(m_objectDouble, true);
}

void Online_Reward_Panel::OnClickDoubleRewards() {
    // Nothing is given here: the outcome comes to getRewardsDouble, which does nothing unless it
    // is paid.
    GameHelper::dealPay(largerGift, c_payID(), -1, {this, &Online_Reward_Panel::getRewardsDouble}, 1, 0);
}

void Online_Reward_Panel::getRewardsDouble(bool isPaid) {
    if (!isPaid) return;
    const auto saved = engine::preferences().group();
    manager->TryeGetDoubleReward();
    GetRewards(manager->stage()->getDoubleRewards());
    RefreshGetButton();
}

void Online_Reward_Panel::GetRewards(const OnlineRewardData::Items& items) {
    std::string tip;
    for (const auto& item : items) {
        ItemManager::instance->AddItem(item->itemId, item->Count());
        tip += engine::str(GameHelper::GetStrByKey("KeyRewardGot"), GameHelper::GetStrByCHS(stageName(*item)),
                           " ", item->Count(), GameHelper::GetStrByCHS("个！"), "\n");
    }
    UIManager::instance->showAlertTip(tip);
    MusicManager::PlayGetReward();
    RewardFeast::Show(items);
}

void Online_Reward_Panel::RefreshGetButton() {
    // The pay ID belongs to the stage, so the button is set up again with each refresh.
    m_buttonDouble->init(
        c_payID(), [] { return true; }, m_stringNotFist, m_stringFist, TypeButtonPay::None, 0);
}

void Online_Reward_Panel::RefreshDouble() {
    show(m_objectDouble, !manager->isCanGetFree());
}

int32_t Online_Reward_Panel::c_payID() const {
    // With an empty table there is no stage, and -1 takes the place of an ID.
    const auto stage = manager->stage();
    return stage ? stage->payDoubleID : -1;
}

}
