#pragma once

#include "game/track/data/track_waypoint.h"
#include "game/track/data/types.h"

namespace game {

struct ExtraSidewallMeshGenerator;
struct RoadShoulderMeshGenerator;
struct Segment;
struct SidewallMeshGenerator;
struct TrackChunk;
struct TrackMeshGenerator;
struct WaypointModifier;

struct TrackChunkStartPosition : IDataSerializable {
    DESCRIBED(TrackChunkStartPosition)
    Vector3 position;
};

// Where a chunk came from.
struct TrackChunkDebugInfo {
    std::string segmentId = "unknown";
    int32_t chunkNumber = 0, itemSetNumber = 0;
    bool flipped = false;

    std::string ToString() const;
    std::string GetUniqueId() const;
};

// The road below or above a point, in world space.
struct TrackChunkHitInfo {
    bool hitPlatform = false;
    Vector3 hitPoint, hitNormal, hitForward;
    float hitDistance = 0;             // height of the point above the surface
    const TrackChunk* chunk = nullptr; // as long as that lives
    TrackWaypoint waypoint = TrackWaypoint::Zero();
    float pathTangetDistance = 0; // to the right of the middle line
    float pathPlaneDistance = 0;
    float pathDistanceAbsolute = 0; // from the start of the chain of chunks

    void Clear(); // all but waypoint and pathDistanceAbsolute
    void Transform(Vector3 tPosition, Quaternion tRotation);
};

// A piece of road: a few way points in its own space, and what is made around them. A segment hands out
// copies; place one with InitPosition, then Init it, then ask.
struct TrackChunk : IDataSerializable {
    DESCRIBED(TrackChunk)
    TrackChunkStartPosition startPosition;
    std::vector<TrackWaypoint> waypoints;
    WaypointInterpolatorType waypointInterpolatorType = WaypointInterpolatorType::三次插值样条曲线;
    int32_t keepRoadID = 0;
    bool useSpline = false;
    std::shared_ptr<TrackMeshGenerator> trackMeshGenerator;
    std::shared_ptr<RoadShoulderMeshGenerator> roadShoulderMeshGenerator;
    std::shared_ptr<SidewallMeshGenerator> sidewallMeshGenerator;
    std::shared_ptr<ExtraSidewallMeshGenerator> extraSidewallMeshGenerator;
    std::shared_ptr<WaypointModifier> waypointModifier;
    TrackMaterialType trackType = TrackMaterialType::Snow;
    Vector3 position;
    Quaternion rotation = unset;

    // Not stored.
    int32_t id = -1;
    std::vector<TrackWaypoint> interpolatedWaypoints;
    Quaternion inverseRotation = unset;
    engine::Bounds bounds; // of the interpolated way points
    std::shared_ptr<Segment> segment;
    TrackChunkDebugInfo debugInfo;
    float absoluteDistance = 0; // from the start of the chain of chunks

    explicit TrackChunk(int32_t id = -1) : id(id) {}
    std::shared_ptr<TrackChunk> CloneConfiguration() const;
    // With the cross-section and the generators of another chunk, or with the usual ones.
    static std::shared_ptr<TrackChunk> GetStraightChunk(float len, const TrackChunk* chunkCopyLookFrom);
    // Mirrors it left to right.
    void Flip();

    // Behind the last chunk, level from side to side, or without one at the given place.
    void InitPosition(const TrackChunk* lastChunk, Vector3 defaultPosition = {},
                      Quaternion defaultRotation = {});
    void InitPosition(Vector3 defaultPosition, Quaternion defaultRotation) {
        InitPosition(nullptr, defaultPosition, defaultRotation);
    }
    // Takes over the cross-section in which the last chunk ends.
    void MatchLastChunkLastWaypoint(const TrackChunk* lastChunk);
    void Init(int32_t interpolationResolution, bool isForceY);
    bool IsValid() const { return waypoints.size() > 1; }
    bool CanBeInitialized() const { return IsValid(); }

    TrackWaypoint FirstWaypoint() const { return waypoints.at(0); }
    TrackWaypoint LastWaypoint() const { return waypoints.at(waypoints.size() - 1); }
    float Length() const { return LastWaypoint().trackDistanceAbsolute; }
    Vector3 TransformLocalPositionToGlobal(Vector3 p) const { return rotation * p + position; }
    Quaternion TransformLocalRotationToGlobal(Quaternion q) const { return rotation * q; }
    Vector3 TransformGlobalPositionToLocal(Vector3 p) const { return inverseRotation * (p - position); }
    Quaternion TransformGlobalRotationToLocal(Quaternion q) const { return inverseRotation * q; }

    // Is the point above or below the road? Heights don't count.
    bool IsPointInside(Vector3 worldPos) const;
    bool IsPointInside(Vector3 worldPos, TrackChunkHitInfo& hitInfo, bool fillHitInfo = true) const;
    bool IntersectsBounds(const engine::Bounds& worldBounds) const;
    TrackChunkHitInfo CalculateHitInfo(float distanceAbsolute) const; // along this chunk
    TrackChunkHitInfo CalculateHitInfo(Vector3 worldPos) const;
    // Seen from above, to the nearer end.
    float GetMinDistanceToPosition(Vector3 pos) const;
    // Seen from above, to the farthest of the end's edges and middle.
    float GetLastWaypointDistanceToPosition(Vector3 pos) const;

private:
    TrackChunkHitInfo HitInfoAt(const TrackWaypoint& waypoint, Vector3 localPos) const;
};

using TrackChunkFactory = DefaultDataSerializableFactory<TrackChunk>;

}
