#pragma once

#include "game/tasks/chains/task_manager.h"
#include "game/ui/panels/panel.h"

#include <string>
#include <vector>

namespace engine {
class Animator;
class Image;
class Text;
}

namespace game {

class RewardItemUI;

// The present task of each chain: accepted here, and paid.
class UITask : public Panel<UITask> {
    DESCRIBED(UITask)
public:
    static constexpr char c_name[] = "UITask";

    std::vector<std::shared_ptr<TaskItem>> m_listTaskItem;
    int32_t m_indexTaskID = 0; // the one that is shown
    Ref<engine::Animator> m_animatorTask;
    std::vector<Ref<RewardItemUI>> m_listRewardItemUI; // the first one is copied
    Vector3 m_offsetReward;
    Ref<engine::Image> m_imageLeft, m_imageRight;
    Ref<engine::Text> m_textLeft, m_textRight; // how far the first two targets are
    std::vector<Ref<SceneObject>> targets;     // what holds them
    Ref<engine::Text> m_textDescription;
    Ref<SceneObject> m_objectFinish, m_objectGet;
    Ref<engine::Text> m_textGet;
    std::string m_stringGet = "领取任务", m_stringGot = "继续任务";

    static void Show();
    void init();
    void Refresh(bool isAnimated);
    void RefreshAnimator(bool isAnimated);
    void RefreshReward();
    void RefreshSprite();
    void RefreshDescription();
    void RefreshProgressText();
    void RefreshButton();
    void OnClickGet();
    void OnClickLeft() { turn(-1); }
    void OnClickRight() { turn(1); }
    void OnClickCards();

private:
    TaskItem& task() const;
    void turn(int32_t step);
};

}
