/*
 * Keeps the coin bursts by index for callers that come through instance, which onWake sets to the
 * latest manager woken.
 */
#pragma once

#include "game/engine.h"

namespace game {

class EnemyLostItemGroup;

// The bursts of coins that enemies leave.
class EnemyLostItemManager : public Component {
    DESCRIBED(EnemyLostItemManager)
public:
    static inline Ref<EnemyLostItemManager> instance;

    std::vector<Ref<EnemyLostItemGroup>> lostItemGroups;

    void CreateCoin(int32_t index, Vector3 position, Quaternion rotation);

protected:
    void onWake() override;
};

}
