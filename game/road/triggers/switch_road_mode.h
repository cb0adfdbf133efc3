#pragma once

#include "game/engine.h"

namespace game {

// Marks where a plan's road becomes another kind of road. Entering it changes nothing.
class SwitchRoadMode : public Component {
    DESCRIBED(SwitchRoadMode)
public:
    enum class RoadType : int32_t { 街道模式, 河流模式, 射击模式 };

    RoadType roadType = RoadType::街道模式;
};
ENUM_NAMES(SwitchRoadMode::RoadType)

}
