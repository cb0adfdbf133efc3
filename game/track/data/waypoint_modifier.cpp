#include "game/track/data/waypoint_modifier.h"

#include "game/track/data/data_serializer.h"

namespace game {

DESCRIBE(WaypointModifier, IDataSerializable)
DESCRIBE(WaypointModifierCaveLighting, WaypointModifier, FIELDS(lightsDistance, lightColor, noLightColor))

static const IDataSerializableFactory factory{
    "WaypointModifierFactory",
    {
        {0, "无", &engine::Describe::of<WaypointModifier>},
        {1, "CaveLightning", &engine::Describe::of<WaypointModifierCaveLighting>},
    }};

}
