/*
 * Lets the player leaf through the present task of each chain, accept it and collect its reward.
 * init takes the list from TaskManager and chooses the task to show, and Refresh draws all parts
 * from task(). One button serves the whole life of a task: it accepts, then closes the panel while
 * the task runs, then pays. Refresh and its parts need a list that isn't empty, which init,
 * OnClickGet and turn check beforehand.
 */
#include "game/tasks/chains/ui_task.h"

#include "game/core/helper/game_helper.h"
#include "game/levels/rewards/reward_cells.h"
#include "game/tasks/cards/task_cards_ui.h"
#include "game/tasks/chains/task_item.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/animation/animator.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(UITask, AutoFitLanguage,
         FIELDS(m_indexTaskID, m_animatorTask, m_listRewardItemUI, m_offsetReward, m_imageLeft, m_imageRight,
                m_textLeft, m_textRight, m_textDescription, m_objectFinish, m_objectGet, m_textGet,
                m_stringGet, m_stringGot, targets)
             METHODS(Show, init, Refresh, RefreshAnimator, RefreshReward, RefreshSprite, RefreshDescription,
                     RefreshProgressText, RefreshButton, OnClickGet, OnClickLeft, OnClickRight, OnClickCards,
                     OnClose) FIELD_AS("m_listTaskItem", m_listTaskItem, engine::NotStored))

static const DeveloperScreens::Entry taskScreen(UITask::c_name, UITask::Show);

void UITask::Show() {
    open();
    instance->init();
}

void UITask::init() {
    // A list of shared pointers taken now: if the table is loaded again, the panel keeps the old
    // tasks until the next init.
    m_listTaskItem = TaskManager::instance->getCurrentTask();
    const auto accepted = std::find_if(m_listTaskItem.begin(), m_listTaskItem.end(),
                                       [](const auto& task) { return task->isStart(); });
    // Opens on the first accepted task, or on the first of the list when none is accepted.
    m_indexTaskID = accepted == m_listTaskItem.end()
                        ? 0
                        : static_cast<int32_t>(std::distance(m_listTaskItem.begin(), accepted));
    if (!m_listTaskItem.empty()) Refresh(false);
}

TaskItem& UITask::task() const {
    // at() throws when the index lies outside the list, where [] would read past its end.
    return *m_listTaskItem.at(static_cast<size_t>(m_indexTaskID));
}

// ---------------------------------------------------------------- what is shown

void UITask::Refresh(bool isAnimated) {
    RefreshAnimator(isAnimated);
    RefreshReward();
    RefreshSprite();
    RefreshDescription();
    RefreshProgressText();
    RefreshButton();
}

void UITask::RefreshAnimator(bool isAnimated) {
    if (m_animatorTask) m_animatorTask->play(m_animatorTask->stateName(), isAnimated ? 0.0f : 1.0f);
}

void UITask::RefreshReward() {
    showRewards(m_listRewardItemUI, task().listReward, m_offsetReward.x);
}

void UITask::RefreshSprite() {
    GameHelper::SetSpriteCustom(m_imageLeft, task().spriteNameLeft);
    GameHelper::SetSpriteCustom(m_imageRight, task().spriteNameRight);
}

void UITask::RefreshDescription() {
    m_textDescription->text = GameHelper::GetStrByCHS(task().description);
}

void UITask::RefreshProgressText() {
    const auto progress = task().progress();
    const Ref<engine::Text> texts[] = {m_textLeft, m_textRight};
    // There are two texts, so a third target isn't written. With fewer targets a text keeps its
    // old words, and the loop below hides its holder.
    for (size_t i = 0; i < std::size(texts) && i < progress.size(); ++i)
        texts[i]->text = engine::str(progress[i].current, '/', progress[i].count);
    for (size_t i = 0; i < targets.size(); ++i) show(targets[i], i < progress.size());
}

void UITask::RefreshButton() {
    const bool isFinished = task().isFinish();
    show(m_objectFinish, isFinished);
    show(m_objectGet, !isFinished);
    // isFinish implies isStart, so a finished task gets the same label as a running one.
    m_textGet->text = GameHelper::GetStrByCHS(task().isStart() ? m_stringGot : m_stringGet);
}

// ---------------------------------------------------------------- buttons

void UITask::OnClickGet() {
    if (m_listTaskItem.empty()) return;
    // Asked before isStart, because a finished task is also a started one: the other way round,
    // the panel would close without paying.
    if (task().isFinish()) {
        task().getReward();
        // getReward has moved the chain on, but the list still holds the paid task, so it has to
        // be fetched anew.
        return init();
    }
    if (task().isStart()) return OnClose();
    task().setIsStart(true);
    // A task whose items are owned already is finished once it is accepted, so this may show the
    // finished state at once.
    Refresh(false);
}

void UITask::OnClickCards() {
    TaskCardsUI::Show();
}

void UITask::turn(int32_t step) {
    const auto count = static_cast<int32_t>(m_listTaskItem.size());
    if (count == 0) return;
    // In C++ the remainder of a negative number is negative, so count is added first. With 4
    // tasks, a step of -1 from 0 gives 3, and a step of 1 from 3 gives 0.
    m_indexTaskID = (m_indexTaskID + step + count) % count;
    Refresh(true);
}

}
