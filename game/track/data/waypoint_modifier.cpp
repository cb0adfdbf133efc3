/*
 * Paints lamps into the dense way points of a chunk by setting their colours, and registers the
 * modifier classes under the ids of WaypointModifierType. It reads trackDistanceAbsolute, so the
 * interpolation must have run before.
 */
#include "game/track/data/waypoint_modifier.h"

#include "game/track/data/data_serializer.h"
#include "game/track/data/track_chunk.h"

namespace game {

DESCRIBE(WaypointModifier, IDataSerializable)
DESCRIBE(WaypointModifierCaveLighting, WaypointModifier, FIELDS(lightsDistance, lightColor, noLightColor))

void WaypointModifier::Modify(TrackChunk& chunk) const {
    Modify(chunk, chunk.interpolatedWaypoints);
}

void WaypointModifierCaveLighting::Modify(TrackChunk&, std::vector<TrackWaypoint>& waypoints) const {
    if (waypoints.size() < 2) return;
    const float start = waypoints[0].trackDistanceAbsolute;
    float lastLight = 0;
    for (TrackWaypoint& waypoint : waypoints) {
        const float distance = waypoint.trackDistanceAbsolute - start;
        // Counted from the last lit point and strictly greater: with lamps every 20 and points
        // every 10, those at 0, 30 and 60 are lit.
        const bool isLit = &waypoint == &waypoints[0] || distance > lastLight + lightsDistance;
        if (isLit) lastLight = distance;
        waypoint.trackColor = waypoint.sidewallColor = isLit ? lightColor : noLightColor;
    }
}

static const IDataSerializableFactory factory{
    "WaypointModifierFactory",
    {
        {0, "无", &engine::Describe::of<WaypointModifier>},
        {1, "CaveLightning", &engine::Describe::of<WaypointModifierCaveLighting>},
    }};

}
