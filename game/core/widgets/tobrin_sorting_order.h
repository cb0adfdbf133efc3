#pragma once

#include "game/engine.h"

namespace game {

// Gives the renderers of its object a place among those that lie over each other, once.
class TobrinSortingOrder : public Component {
    DESCRIBED(TobrinSortingOrder)
public:
    int32_t sortingOrder = 200;
    bool autoPlay = true;

    void SetSortingOrder();
    void GetOrder(); // logs it

protected:
    void onWake() override;
};

}
