#pragma once

#include "game/engine.h"

namespace game {

// Turns its object slowly, so that it is seen from all sides.
class EquipmentRotation : public Component {
    DESCRIBED(EquipmentRotation)
protected:
    void onFrame() override;
};

}
