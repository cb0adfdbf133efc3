/*
 * Draws one level reward with its items, level and button, and pays it out on a click. init
 * supplies the reward and the player's level; afterwards each item count change redraws the button
 * while it is enabled. Two tests work together: the reward's isGet says it was collected, and
 * m_isGet here says the player's level is the right one.
 */
#include "game/levels/rewards/model_level_reward_button.h"

#include "game/core/helper/game_helper.h"
#include "game/levels/rewards/model_level_reward.h"
#include "game/levels/rewards/reward_cells.h"
#include "game/ui/panels/ui_manager.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/graphic.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(ModelLevelRewardButton, Component,
         FIELDS(m_level, m_objectButton, m_textButton, m_stringGet, m_stringGetNot, m_textLevel, m_listReward,
                m_FOffset, m_tweenAnimation) METHODS(m_isGet, Refresh, OnClickGet))

void ModelLevelRewardButton::onWake() {
    GameHelper::addListenerCount({this, &ModelLevelRewardButton::OnCount});
}

void ModelLevelRewardButton::onRemoved() {
    GameHelper::removeListenerCount({this, &ModelLevelRewardButton::OnCount});
}

void ModelLevelRewardButton::OnCount(int32_t) {
    // Refresh reads m_reward unchecked, so a change that arrives before init has to stop here.
    if (m_reward && GameHelper::isOnEnable(this)) Refresh();
}

void ModelLevelRewardButton::init(const std::shared_ptr<ModelLevelReward>& reward, int32_t level) {
    m_reward = reward;
    m_level = level;
    Refresh();
    // Restarted here and not in Refresh, so count changes don't replay the animation.
    if (m_tweenAnimation) m_tweenAnimation->restart();
}

// Says that the reward is due at this level, not that it was taken.
bool ModelLevelRewardButton::m_isGet() const {
    return m_reward && m_reward->LevelID == m_level;
}

void ModelLevelRewardButton::Refresh() {
    showRewards(m_listReward, m_reward->listItem, m_FOffset);
    if (m_textLevel)
        m_textLevel->text = engine::format(GameHelper::GetStrByCHS("第{0}关"), m_reward->LevelID);
    const bool isCollected = m_reward->isGet();
    m_textButton->text = GameHelper::GetStrByCHS(isCollected ? m_stringGet : m_stringGetNot);
    // White means it can be collected now. For a reward of level 10 the button is grey at level 7,
    // white at 10, and grey again once it is collected.
    const Color color = m_isGet() && !isCollected ? Color::white() : Color(0.5f, 0.5f, 0.5f, 1);
    for (const auto& graphic : m_objectButton->getAllBelow<engine::Graphic>(true)) graphic->color = color;
}

void ModelLevelRewardButton::OnClickGet() {
    // Comes first because m_isGet stays true after collecting, and getReward would pay again.
    if (m_reward->isGet()) return GameHelper::ShowAlertTip("已领取!");
    if (m_isGet()) return m_reward->getReward();
    GameHelper::ShowAlertTipStright(
        engine::format(GameHelper::GetStrByCHS("第{0}关可领取!"), m_reward->LevelID));
}

}
