#pragma once

#include "game/track/data/track_waypoint.h"
#include "game/track/data/types.h"

namespace game {

// Makes the dense list of way points of a chunk from the few authored ones.
class WaypointInterpolator {
public:
    virtual ~WaypointInterpolator() = default;
    // One point about every `resolution` units. The authored points learn where their stretch begins in the
    // list, the last one the length. With `isForceY` the road does not bank between them. Empty when the
    // points don't serve.
    virtual std::vector<TrackWaypoint> Generate(std::vector<TrackWaypoint>& waypoints, int32_t resolution,
                                                bool isForceY) const = 0;

    static void NormalizeTrackDistance(float distanceAbsolute, std::vector<TrackWaypoint>& waypoints,
                                       std::vector<TrackWaypoint>& interpolatedWaypoints);
    // The road beside `pos`, seen from above. `lastT` is below 0 before the first pair looked at and above 1
    // beyond the last.
    static TrackWaypoint Interpolate(const std::vector<TrackWaypoint>& list, Vector3 pos, float& lastT,
                                     int32_t startAtIndex);
    static TrackWaypoint Interpolate(const std::vector<TrackWaypoint>& list, Vector3 pos);
    // At a share of the chunk's length, from 0 to 1.
    static TrackWaypoint InterpolateFromTrackDistance(const std::vector<TrackWaypoint>& list,
                                                      float trackDistance);
};

struct WaypointInterpolatorFactory {
    static const WaypointInterpolator& GetInterpolator(WaypointInterpolatorType type);
};

}
