/*
 * Gives PickupFragmentGroup method bodies that only report their own name through
 * engine::notBuilt, load no table and return zero or a null pointer. They define the same
 * functions as pickup_fragment_group.cpp, so one program can link just one of the two.
 */
#include "game/pickups/pickup_fragment_group.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PickupFragmentGroup::InitCommodity() { engine::notBuilt("PickupFragmentGroup::InitCommodity"); }
int32_t PickupFragmentGroup::GetCollectItemByWeight() { engine::notBuilt("PickupFragmentGroup::GetCollectItemByWeight"); return {}; }
std::shared_ptr<PickupFragmentGroup::PickupFragment> PickupFragmentGroup::GetPickupAccordIndex(int32_t) { engine::notBuilt("PickupFragmentGroup::GetPickupAccordIndex"); return {}; }
float PickupFragmentGroup::GetFragmentDistance(int32_t) { engine::notBuilt("PickupFragmentGroup::GetFragmentDistance"); return {}; }
int32_t PickupFragmentGroup::GetMaxCount(int32_t) { engine::notBuilt("PickupFragmentGroup::GetMaxCount"); return {}; }
void PickupFragmentGroup::onFirstFrame() { engine::notBuilt("PickupFragmentGroup::onFirstFrame"); }

}
