/*
 * Turns each way point into one cross-section in the same order, by going sideways along its
 * tangent and up along its normal.
 */
#include "game/track/mesh/track_point.h"

namespace game {

std::vector<TrackPoint>
TrackPointGeneratorDefault::GeneratePointsDefault(const std::vector<TrackWaypoint>& waypoints) {
    std::vector<TrackPoint> points;
    points.reserve(waypoints.size());
    for (const TrackWaypoint& w : waypoints) {
        const Vector3 t = w.tangent(), n = w.normal();
        // The x of an offset goes right and y goes up: a half width of 3 puts the edges at -3 and
        // 3 along the tangent.
        const auto at = [&](Vector2 offset) { return w.position + t * offset.x + n * offset.y; };
        points.push_back({at({-w.halfWidth, 0}), at({w.halfWidth, 0}), n, t, at(w.leftSegment),
                          at(w.rightSegment), w.height, w.trackColor, w.sidewallColor});
    }
    return points;
}

std::shared_ptr<TrackPointGenerator> TrackPointGeneratorFactory::GetGenerator(TrackPointGeneratorType type) {
    if (type == TrackPointGeneratorType::Default) return std::make_shared<TrackPointGeneratorDefault>();
    // Any other type gets the plain generator, whose list is empty.
    return std::make_shared<TrackPointGenerator>();
}

}
