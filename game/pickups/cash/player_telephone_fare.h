#pragma once

#include "game/engine.h"

namespace game {

class PickupSpawn;

// Drops rows of phone credit ahead of the runner. What he leaves behind wasn't given out.
class PlayerTelephoneFare : public Component {
    DESCRIBED(PlayerTelephoneFare)
public:
    float startDistance = 30, rowDistance = 3; // of the first row, and how far the others follow
    float height = 6, fallTime = 0.6f;
    float timeInterval = 0.4f; // between rows
    std::vector<Ref<PickupSpawn>> telephoneFareList;
    std::vector<bool> isSoundPlayed; // by row

    // Three a row.
    void CreateAllTelephoneFare(std::vector<int32_t> amounts);
    Routine CreateAllTelephoneFareCoroutine(std::vector<int32_t> amounts);
    void CreateATelephoneFare(Vector3 position, int32_t money, int32_t index);
    void ClearFareEvt(Ref<PickupSpawn> pickup);
    void ClearAll();

protected:
    void onFrame() override;
    void onDisabled() override;
};

}
