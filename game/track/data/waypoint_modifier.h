#pragma once

#include "game/track/data/record.h"
#include "game/track/data/types.h"

namespace game {

struct TrackChunk;
struct TrackWaypoint;

// Changes the interpolated way points of a chunk before its meshes are made.
struct WaypointModifier : IDataSerializable {
    DESCRIBED(WaypointModifier)
    WaypointModifierType type;

    explicit WaypointModifier(WaypointModifierType type = WaypointModifierType::None) : type(type) {}
    virtual void Modify(TrackChunk&, std::vector<TrackWaypoint>&) const {}
    void Modify(TrackChunk& chunk) const;
};

// Lamps: single bright cross-sections with darkness between them.
struct WaypointModifierCaveLighting : WaypointModifier {
    DESCRIBED(WaypointModifierCaveLighting)
    WaypointModifierCaveLighting() : WaypointModifier(WaypointModifierType::CaveLighting) {}

    float lightsDistance = 20;
    engine::Color32 lightColor{255, 255, 255, 255}, noLightColor{128, 128, 128, 255};

    void Modify(TrackChunk& chunk, std::vector<TrackWaypoint>& waypoints) const override;
};

using WaypointModifierFactory = DefaultDataSerializableFactory<WaypointModifier>;

}
