/*
 * Draws the present card with its tasks, coins and stamps, and pays the coins out. Opening copies
 * the progress and the card from TaskCardsManager into members, and the refresh methods draw from
 * these copies, so what is gathered later shows only after another refresh. A claim gives the
 * coins, calls on the manager for the next card and for cleared progress, and lets the panel go
 * one frame later. isLeaving is shared by both buttons and lets the first tap win.
 */
#include "game/tasks/cards/task_cards_ui.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_feast.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(TaskCardsUI, AutoFitLanguage,
         FIELDS(m_objectTaskItems, m_objectReward, m_buttonGetReward, m_task)
             METHODS(Show, refresh, refreshTask, refreshReward, refreshTaskProgress, onClickGotReward,
                     onClickClose, closeLater, OnClose) FIELD_AS("m_taskItem", m_taskItem, engine::NotStored))

static const DeveloperScreens::Entry taskCardsScreen(TaskCardsUI::c_name, TaskCardsUI::Show);

void TaskCardsUI::Show() {
    open();
    // Closing leaves isLeaving true, so an instance that is shown again would ignore both buttons
    // without this line.
    instance->isLeaving = false;
    instance->refresh();
}

void TaskCardsUI::refresh() {
    const TaskCardsManager& cards = TaskCardsManager::intance();
    m_taskProgressList = cards.getCompleteTaskCardsProgressList();
    m_task = cards.m_curTask();
    m_taskItem = cards.getTaskCards(m_task);
    // The three methods below read through m_taskItem, so an id without a card ends here and
    // leaves the panel as it was drawn before.
    if (!m_taskItem) return;
    refreshTask();
    refreshReward();
    refreshTaskProgress();
}

void TaskCardsUI::refreshTask() {
    const auto write = [](const Ref<SceneObject>& place, const char* name, const std::string& text) {
        if (const Ref<SceneObject> label = place->child(name)) label->get<engine::Text>()->text = text;
    };
    // The card's own lists are read with the same index, so they need an entry for each record
    // that has a place here.
    for (size_t i = 0; i < m_objectTaskItems.size() && i < m_taskProgressList.size(); ++i) {
        const int32_t id = m_taskItem->m_taskItemIDList[i], target = m_taskItem->m_taskNumberList[i];
        write(m_objectTaskItems[i], "Text", GameHelper::GetStrByCHS(m_taskItem->m_taskInfoList[i]));
        // The count is capped for display: 14 gathered of 10 reads "10/10".
        write(m_objectTaskItems[i], "Count",
              engine::str(std::min(m_taskProgressList[i].itemNumber, target), '/', target));
        if (const Ref<RewardItemUI> cell = m_objectTaskItems[i]->get<RewardItemUI>())
            cell->init(id, target, "", false);
    }
}

// Only coins are paid, so only they are shown.
void TaskCardsUI::refreshReward() {
    // Rewards keep their places: if just the second one is coins, the first place is hidden and
    // the second is shown.
    for (size_t i = 0; i < m_objectReward.size(); ++i) {
        const bool isPaid = i < m_taskItem->m_rewardNumberList.size() &&
                            m_taskItem->m_rewardItemIDList[i] == static_cast<int32_t>(ItemID::Coin);
        show(m_objectReward[i], isPaid);
        if (isPaid)
            m_objectReward[i]->get<RewardItemUI>()->init(m_taskItem->m_rewardItemIDList[i],
                                                         m_taskItem->m_rewardNumberList[i], "X{0}", false);
    }
}

bool TaskCardsUI::isComplete() const {
    for (size_t i = 0; i < m_taskProgressList.size(); ++i)
        if (m_taskProgressList[i].itemNumber < m_taskItem->m_taskNumberList[i]) return false;
    // Without records the loop finds nothing short, so an empty list has to be refused here or it
    // would count as complete.
    return !m_taskProgressList.empty();
}

void TaskCardsUI::refreshTaskProgress() {
    for (size_t i = 0; i < m_objectTaskItems.size() && i < m_taskProgressList.size(); ++i)
        show(m_objectTaskItems[i]->child("Spritestamp"),
             m_taskProgressList[i].itemNumber >= m_taskItem->m_taskNumberList[i]);
    show(m_buttonGetReward, isComplete());
}

// ---------------------------------------------------------------- the way out

void TaskCardsUI::onClickGotReward() {
    // m_taskItem is tested before isComplete, which reads the targets through it.
    if (isLeaving || !m_taskItem || !isComplete()) return;
    // Held until the method returns, so the coins, the next card and the cleared progress fall
    // into one group of preferences.
    const auto saved = engine::preferences().group();
    // Closing comes first because it sets isLeaving, which turns a second tap away before it can
    // pay again. The panel itself goes in a later frame, so m_taskItem can still be read below.
    onClickClose();
    std::vector<std::shared_ptr<Item>> paid;
    constexpr auto coin = static_cast<int32_t>(ItemID::Coin);
    const size_t rewards =
        std::min(m_taskItem->m_rewardItemIDList.size(), m_taskItem->m_rewardNumberList.size());
    for (size_t i = 0; i < rewards; ++i) {
        if (m_taskItem->m_rewardItemIDList[i] != coin) continue;
        const int32_t count = m_taskItem->m_rewardNumberList[i];
        ItemManager::instance->AddItem(coin, count);
        paid.push_back(ItemManager::instance->CloneItem(coin, count));
    }
    TaskCardsManager& cards = TaskCardsManager::intance();
    cards.AddTaskID();
    cards.resetCompleteTaskCardProgressList();
    MusicManager::PlayGetReward();
    RewardFeast::Show(paid);
}

void TaskCardsUI::onClickClose() {
    // std::exchange hands back the old value: the first call gets false and starts the routine,
    // later ones get true and start none.
    if (std::exchange(isLeaving, true)) return;
    startRoutine(closeLater());
}

Routine TaskCardsUI::closeLater() {
    co_await engine::nextFrame();
    OnClose();
}

}
