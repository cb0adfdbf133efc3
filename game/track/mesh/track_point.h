#pragma once

#include "game/track/data/track_waypoint.h"

namespace game {

// A cross-section of the road as its meshes need it.
struct TrackPoint {
    Vector3 left, right;
    Vector3 normal, tangent; // up, and from left to right
    Vector3 leftSegment, rightSegment;
    float height = 0;
    engine::Color32 trackColor, sidewallColor;

    Vector3 position() const { return left + (right - left) * 0.5f; }
    // Against the running direction.
    Vector3 forward() const { return cross(normal, tangent); }
    float width() const { return distance(left, right); }
};

enum class TrackPointGeneratorType : int32_t { None, Default };

// Turns way points into cross-sections. The plain one gives none.
struct TrackPointGenerator {
    TrackPointGeneratorType type;

    explicit TrackPointGenerator(TrackPointGeneratorType type = TrackPointGeneratorType::None) : type(type) {}
    virtual ~TrackPointGenerator() = default;
    virtual std::vector<TrackPoint> GeneratePoints(const std::vector<TrackWaypoint>&) const { return {}; }
};

struct TrackPointGeneratorDefault : TrackPointGenerator {
    TrackPointGeneratorDefault() : TrackPointGenerator(TrackPointGeneratorType::Default) {}
    std::vector<TrackPoint> GeneratePoints(const std::vector<TrackWaypoint>& waypoints) const override {
        return GeneratePointsDefault(waypoints);
    }
    static std::vector<TrackPoint> GeneratePointsDefault(const std::vector<TrackWaypoint>& waypoints);
};

struct TrackPointGeneratorFactory {
    static std::shared_ptr<TrackPointGenerator> GetGenerator(TrackPointGeneratorType type);
};

}
