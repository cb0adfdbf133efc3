#pragma once

#include "game/engine.h"

namespace game {

struct EquipInfo {
    DESCRIBED(EquipInfo)
    Ref<SceneObject> equip;
    int32_t equipId = 0; // a bit's number in the equipment mask
};

// The equipment parts of a hero's model.
class EquipModeInfo : public Component {
    DESCRIBED(EquipModeInfo)
public:
    std::vector<EquipInfo> equip_UI, equip_Game;
};

}
