#pragma once

#include "game/engine.h"

namespace game {

// The fragments that can be collected on the road, chosen by weight.
class PickupFragmentGroup : public Component {
    DESCRIBED(PickupFragmentGroup)
public:
    // A row of the table "PickupFragmentList".
    struct PickupFragment {
        DESCRIBED(PickupFragment)
        int32_t Index = 0; // the row's place
        std::string Name;
        int32_t ItemIndex = 0;
        bool IsCoexist = false, IsClear = false;
        float Probability = 0; // percent, of being given once it is drawn
        int32_t weight = 0;
        float MinDistance = 0; // between two of them
        int32_t MaxCount = 0;  // in a run
    };

    static inline Ref<PickupFragmentGroup> instance;

    int32_t totalWeight = 0;
    std::vector<std::shared_ptr<PickupFragment>> pickupFragList;

    void InitCommodity();
    // -1 for none.
    int32_t GetCollectItemByWeight();
    std::shared_ptr<PickupFragment> GetPickupAccordIndex(int32_t index);
    float GetFragmentDistance(int32_t index);
    int32_t GetMaxCount(int32_t index);
    int32_t GetFragmentCount() const { return static_cast<int32_t>(pickupFragList.size()); }

protected:
    void onWake() override;
    void onFirstFrame() override;
};

}
