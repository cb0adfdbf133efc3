#include "game/pickups/pickup_fragment_group.h"

namespace game {

DESCRIBE(PickupFragmentGroup, Component,
         FIELDS(totalWeight, pickupFragList)
             METHODS(InitCommodity, GetCollectItemByWeight, GetPickupAccordIndex, GetFragmentDistance,
                     GetMaxCount, GetFragmentCount))
DESCRIBE(PickupFragmentGroup::PickupFragment, void,
         FIELDS(Index, Name, ItemIndex, IsCoexist, IsClear, Probability, weight, MinDistance, MaxCount))

void PickupFragmentGroup::onWake() { instance = this; }

}
