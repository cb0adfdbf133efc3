/*
 * Turns the two reward texts of a config row into groups of items and hands out one group at
 * random from either. anaylseData must run after the row is loaded, because the getters read the
 * parsed lists and not the texts.
 */
#include "game/tasks/online/online_reward_data.h"

#include "game/core/tables/item.h"
#include "game/levels/table/model_level_util.h"

#include "engine/base/random.h"
#include "engine/base/record_results.h"

namespace game {

DESCRIBE(OnlineRewardData, void,
         FIELDS(index, time, rewards, doubleRewards, payDoubleID) METHODS(anaylseData)
             RECORDS(getRewards, getDoubleRewards))

static OnlineRewardData::Items oneOf(const std::vector<OnlineRewardData::Items>& groups) {
    // A row without groups gives no items, and pick isn't asked to choose from nothing.
    if (groups.empty()) return {};
    return engine::random::pick(groups);
}

std::vector<OnlineRewardData::Items> OnlineRewardData::explainString(const std::string& text) {
    return ModelLevelUtil::ChangeStringToItemListArray(text);
}

void OnlineRewardData::anaylseData() {
    onlineRewards = explainString(rewards);
    onlineDoubleRewards = explainString(doubleRewards);
}

OnlineRewardData::Items OnlineRewardData::getRewards() const {
    return oneOf(onlineRewards);
}
OnlineRewardData::Items OnlineRewardData::getDoubleRewards() const {
    return oneOf(onlineDoubleRewards);
}

}
