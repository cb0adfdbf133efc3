/*
 * Works out where a record stands from its level, its levels per stage and its number of
 * evolutions; getLevel() and getRebornCount() feed the other questions. With 10 levels a stage and
 * 2 evolutions, levels 1 to 10 are stage 0, 11 to 20 stage 1, and the last stage ends at 30.
 */
#include "game/economy/deals/game_helper_levels.h"

#include "game/core/tables/item.h"
#include "game/economy/deals/i_pay_data.h"

#include <algorithm>

namespace game {

namespace {

// At least 1, as it serves as a divisor.
int32_t levelsOfStage(const IPayData& d) {
    return std::max(d.getMaxLevel(), 1);
}

}

int32_t GameHelper::getLevel(const IPayData& d) {
    return std::max(d.Iitem()->Level(), d.getMinLevel());
}

int32_t GameHelper::getRebornCount(const IPayData& d) {
    return getRebornCount(d, getLevel(d));
}

// The - 1 keeps the last level in its own stage: for 10 levels, 10 gives 0 and 11 gives 1.
int32_t GameHelper::getRebornCount(const IPayData& d, int32_t level) {
    return std::min(d.getRebornMaxCount(), std::max(level - 1, 1) / levelsOfStage(d));
}

int32_t GameHelper::getRebornCountByItem(const IPayData& d, const Item& item) {
    return (item.Level() - 1) / levelsOfStage(d);
}

bool GameHelper::isRebornMax(const IPayData& d) {
    return getRebornCount(d) >= d.getRebornMaxCount();
}

int32_t GameHelper::getRebornLevel(const IPayData& d) {
    return d.getMaxLevel() * (getRebornCount(d) + 1);
}

bool GameHelper::isReborn(const IPayData& d) {
    return getLevel(d) >= getRebornLevel(d);
}

bool GameHelper::isRebornLevel(const IPayData& d) {
    return getLevel(d) == getRebornLevel(d) && !isMaxLevel(d);
}

// The offset adds levels past the last stage: 5 on top of 30 puts the end at 35.
bool GameHelper::isMaxLevel(const IPayData& d) {
    return getLevel(d) >= d.getMaxLevelOffset() + getMaxLevelLogic(d);
}

int32_t GameHelper::getMaxLevelLogic(const IPayData& d) {
    return d.getMaxLevel() * (d.getRebornMaxCount() + 1);
}

// Level 13 with 10 levels a stage gives 10 - 3 = 7.
int32_t GameHelper::getButtonSubscript(const IPayData& d) {
    return d.getMaxLevel() - getLevel(d) % levelsOfStage(d);
}

}
