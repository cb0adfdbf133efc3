#pragma once

#include "game/engine.h"

#include <memory>
#include <vector>

namespace game {

class Item;
class RewardItemUI;

// A row of rewards, "X5" each. The first cell is copied as often as needed.
void showRewards(std::vector<Ref<RewardItemUI>>& cells, const std::vector<std::shared_ptr<Item>>& items,
                 float offset);

}
