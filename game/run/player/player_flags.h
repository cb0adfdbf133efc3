#pragma once

#include "game/engine.h"

#include <map>

namespace game {

class Item;

// Flags and counts of one run.
class PlayerFlags : public Component {
    DESCRIBED(PlayerFlags)
public:
    static inline Ref<PlayerFlags> instance;

    int32_t singleRoundCoin = 0, disCheck = 1;
    bool isPre1000 = true;
    int32_t resurectCount = 0;
    std::map<int32_t, std::shared_ptr<Item>> costItems; // spent during the run, by item id
    std::string startTime;                              // "2026-03-07 12:00:00"
    bool isRideShark = false, isShield = false, isMagnet = false;
    bool isDoubleCoin = false;
    int32_t beatBossCount = 0;
    std::shared_ptr<Item> acquiredToyCard;
    int32_t acquiredToyCardDistance = 0;

    // For a new run.
    void Init();
    // Runs started outside the tutorial, ever.
    int32_t PlayGameNum() const;
    void setPlayGameNum(int32_t value);
    bool isNewbie() const { return PlayGameNum() < 3; }
    void AddCostItem(int32_t itemID, int32_t num);

protected:
    void onWake() override;
};

}
