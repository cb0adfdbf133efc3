/*
 * Loads the fragment table once on the first frame and answers weighted draws from it. The load
 * also gives each row a count and a last position in GroundManager's lists, so one index serves
 * all three lists. GetCollectItemByWeight gives that index, and the other getters look its row up.
 */
#include "game/pickups/pickup_fragment_group.h"

#include "game/core/tables/file_util.h"
#include "game/road/sequence/ground_manager.h"

#include "engine/base/random.h"

namespace game {

DESCRIBE(PickupFragmentGroup, Component,
         FIELDS(totalWeight, pickupFragList)
             METHODS(InitCommodity, GetCollectItemByWeight, GetPickupAccordIndex, GetFragmentDistance,
                     GetMaxCount, GetFragmentCount))
DESCRIBE(PickupFragmentGroup::PickupFragment, void,
         FIELDS(Index, Name, ItemIndex, IsCoexist, IsClear, Probability, weight, MinDistance, MaxCount))

void PickupFragmentGroup::onWake() {
    instance = this;
}

void PickupFragmentGroup::onFirstFrame() {
    InitCommodity();
}

void PickupFragmentGroup::InitCommodity() {
    FileUtil::loadConfig("PickupFragmentList", pickupFragList);
    const Ref<GroundManager> road = GroundManager::Instance();
    totalWeight = 0;
    for (const auto& fragment : pickupFragList) {
        totalWeight += fragment->weight;
        if (!road) continue;
        road->allCollectItemExistNum.push_back(0);
        road->lastCollectItemCreatPos.emplace_back();
    }
}

int32_t PickupFragmentGroup::GetCollectItemByWeight() {
    // With weights 10 and 30, a draw of 25 passes the first sum, 10, and stops at the second, 40.
    const int32_t draw = totalWeight > 0 ? engine::random::range(0, totalWeight) : 0;
    int32_t sum = 0;
    for (const auto& fragment : pickupFragList) {
        sum += fragment->weight;
        if (sum < draw) continue;
        // Being drawn is not enough: with Probability 40 a roll of 39 gives the fragment and a
        // roll of 40 gives -1.
        const bool isGiven = static_cast<float>(engine::random::range(0, 100)) < fragment->Probability;
        return isGiven ? fragment->Index : -1;
    }
    return -1;
}

std::shared_ptr<PickupFragmentGroup::PickupFragment>
PickupFragmentGroup::GetPickupAccordIndex(int32_t index) {
    // An index outside the list, -1 included, throws std::out_of_range.
    return pickupFragList.at(static_cast<size_t>(index));
}

float PickupFragmentGroup::GetFragmentDistance(int32_t index) {
    return GetPickupAccordIndex(index)->MinDistance;
}

int32_t PickupFragmentGroup::GetMaxCount(int32_t index) {
    return GetPickupAccordIndex(index)->MaxCount;
}

}
