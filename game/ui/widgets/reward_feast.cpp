/*
 * Puts one short-lived copy of a template above the other screens to present a list of items. Show
 * first removes a copy that is still up, then passes the items to the new one and schedules its
 * end.
 */
#include "game/ui/widgets/reward_feast.h"

#include "game/ui/panels/ui_manager.h"
#include "game/ui/widgets/reward_reveal.h"

#include "engine/base/describe.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(RewardFeast, Component, FIELDS(contents, time))

void RewardFeast::Show(const std::vector<std::shared_ptr<Item>>& items) {
    const Ref<UIManager> screens = UIManager::instance;
    if (items.empty() || !screens || !screens->AlertTipPanel) return;
    // The earlier copy may still have time left, and two would overlap.
    if (current) engine::destroy(&current->object());
    const auto layout = engine::resources::loadTemplate("UI/Rewards/Feast");
    if (!layout) return;
    current = clone(*layout, screens->AlertTipPanel.get()).get<RewardFeast>();
    if (current->contents) current->contents->Show(items);
    engine::destroy(&current->object(), current->time);
}

}
