#pragma once

#include "game/track/data/record.h"
#include "game/track/data/types.h"

namespace game {

// Changes the interpolated way points of a chunk before its meshes are made.
struct WaypointModifier : IDataSerializable {
    DESCRIBED(WaypointModifier)
    WaypointModifierType type;

    explicit WaypointModifier(WaypointModifierType type = WaypointModifierType::None) : type(type) {}
};

struct WaypointModifierCaveLighting : WaypointModifier {
    DESCRIBED(WaypointModifierCaveLighting)
    WaypointModifierCaveLighting() : WaypointModifier(WaypointModifierType::CaveLighting) {}

    float lightsDistance = 20;
    engine::Color32 lightColor{255, 255, 255, 255}, noLightColor{128, 128, 128, 255};
};

using WaypointModifierFactory = DefaultDataSerializableFactory<WaypointModifier>;

}
