#pragma once

#include "game/tasks/cards/task_cards_manager.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

class RewardItemUI;

// The present card, with a stamp on each task that is done.
class TaskCardsUI : public Panel<TaskCardsUI> {
    DESCRIBED(TaskCardsUI)
public:
    static constexpr char c_name[] = "TaskCardsUI";

    // One for each task: "Spritestamp" lies below it, maybe a "Text" and a "Count".
    std::vector<Ref<SceneObject>> m_objectTaskItems, m_objectReward;
    Ref<SceneObject> m_buttonGetReward;
    int32_t m_task = 0;
    std::shared_ptr<TaskCardsItem> m_taskItem;

    static void Show();
    void refresh();
    void refreshTask();
    void refreshReward();
    void refreshTaskProgress();
    void onClickGotReward();
    void onClickClose();
    Routine closeLater();

private:
    bool isComplete() const;

    TaskCardsManager::Progress m_taskProgressList;
    bool isLeaving = false;
};

}
