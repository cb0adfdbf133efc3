#pragma once

#include "game/track/mesh/track_point.h"

#include <span>

namespace game {

// The surface's colour at a track point: its own, or red where the road is too steep or turns too far for
// runners.
class RowColor {
public:
    explicit RowColor(std::span<const TrackPoint> points)
        : points(points), heading(Heading(points.front(), points.back()).normalized()) {}

    engine::Color32 operator()(size_t i) const {
        if (i) {
            const engine::Vector2 way = Heading(points[i - 1], points[i]);
            if (way.length() < 0.5f || angle(way, heading) > 75) return {255, 0, 0, 255};
        }
        return points[i].trackColor;
    }

private:
    static engine::Vector2 Heading(const TrackPoint& from, const TrackPoint& to) {
        const Vector3 way = to.position() - from.position();
        return {way.x, way.z};
    }

    std::span<const TrackPoint> points;
    engine::Vector2 heading;
};

}
