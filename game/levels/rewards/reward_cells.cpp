/*
 * Fills a row of reward cells from a list of items, reusing the cells that earlier calls left
 * behind.
 */
#include "game/levels/rewards/reward_cells.h"

#include "game/ui/panels/card_list.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/ui/image.h"

namespace game {

void showRewards(std::vector<Ref<RewardItemUI>>& cells, const std::vector<std::shared_ptr<Item>>& items,
                 float offset, std::string_view format) {
    // Without a first cell there is nothing to copy from.
    if (cells.empty() || !cells[0]) return;
    copyCards(cells, items.size(), {offset, 0, 0});
    for (size_t i = 0; i < items.size(); ++i) {
        cells[i]->object().setActive(true);
        cells[i]->init(*items[i], format, false, std::shared_ptr<engine::Sprite>());
    }
    // Surplus cells are hidden, not removed, so a longer list can use them again.
    for (size_t i = items.size(); i < cells.size(); ++i) cells[i]->object().setActive(false);
}

}
