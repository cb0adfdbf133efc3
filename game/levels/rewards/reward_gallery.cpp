/*
 * Registers a developer screen that opens a panel with the reward button and the VIP rewards, both
 * set up for the level after the last one passed.
 */
#include "game/core/helper/game_helper_panels.h"
#include "game/core/tables/item_manager.h"
#include "game/levels/rewards/model_level_reward.h"
#include "game/levels/rewards/model_level_reward_button.h"
#include "game/levels/rewards/ui_reward_model_level_vip.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/ui_manager.h"

namespace game {

static constexpr char c_name[] = "LevelRewardGallery";

// Both parts of other screens, as they stand for the next level.
static const DeveloperScreens::Entry rewardGalleryScreen(c_name, [] {
    // Opened first, because the panel is fetched by name below.
    GameHelper::ShowPanelPoor(UIManager::instance, c_name, 0);
    const int32_t next = ItemManager::instance->GetItem(ItemID::GameLevel)->Count() + 1;
    SceneObject& panel = *UIManager::instance->GetPanel(c_name);
    // The button's init reads the reward unchecked, so it is skipped when no reward is left. The
    // VIP part needs no such test, as its Refresh returns when there is no message.
    if (const auto reward = ModelLevelRewardManage::instance().getRewardByLevel(next))
        panel.getBelow<ModelLevelRewardButton>()->init(reward, next);
    panel.getBelow<UIRewardModelLevelVIP>()->init(ModelLevelManager::instance().getModelLevelMessage(next));
});

}
