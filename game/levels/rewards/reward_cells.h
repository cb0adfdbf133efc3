#pragma once

#include "game/engine.h"

#include <memory>
#include <string_view>
#include <vector>

namespace game {

class Item;
class RewardItemUI;

// A row of rewards, "X5" each unless it is said. The first cell is copied as often as needed.
void showRewards(std::vector<Ref<RewardItemUI>>& cells, const std::vector<std::shared_ptr<Item>>& items,
                 float offset, std::string_view format = "X{0}");

}
