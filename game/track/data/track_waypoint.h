#pragma once

#include "game/track/data/record.h"

namespace game {

// A point of the road's middle line with the road's frame and cross-section. Across the road the surface is a
// line through four points: the left edge, leftSegment, rightSegment and the right edge.
struct TrackWaypoint : IDataSerializable {
    DESCRIBED(TrackWaypoint)
    Vector3 position;
    Quaternion rotation = unset;
    float halfWidth = 5;
    float height = 17;                 // of the ceiling
    Vector2 leftSegment, rightSegment; // x to the right, y up
    engine::Color32 trackColor{255, 255, 255, 255}, sidewallColor{255, 255, 255, 255};

    // Not stored, but set by interpolation and by the road's builder.
    bool dontTrackCamera = false;
    float trackDistanceNormalized = 0; // along the chunk, from 0 to 1
    float trackDistanceAbsolute = 0;   // from the chunk's start; of its last authored point: the length
    int32_t interpolatedStartAt = 0;   // of an authored point: where its stretch begins in the dense list
    Vector3 modelPosition;
    Quaternion modelRotation = unset;

    // Without any extent, as answers that found nothing.
    static TrackWaypoint Zero();

    Vector3 normal() const { return rotation * Vector3::up(); }
    Vector3 forward() const { return rotation * Vector3::forward(); }
    Vector3 tangent() const { return rotation * Vector3::right(); }
    Vector3 positionLeft() const { return position - tangent() * halfWidth; }
    Vector3 positionRight() const { return position + tangent() * halfWidth; }
    Vector3 positionSegmentLeft() const { return At(leftSegment); }
    Vector3 positionSegmentRight() const { return At(rightSegment); }
    Vector3 positionMiddle() const { return GetTrackPosition(0); }
    Vector3 ModelPosition() const { return modelPosition; }
    void setModelPosition(Vector3 v) { modelPosition = v; }
    Quaternion ModelRotation() const { return modelRotation; }
    void setModelRotation(Quaternion v) { modelRotation = v; }

    // Of the surface at a distance to the right of the middle line; beyond the edges its slope goes on.
    Vector3 GetTrackPosition(float tangentDistance) const;
    Vector3 GetTrackNormal(float tangentDistance) const;
    void GetTrackPositionAndNormal(float tangentDistance, Vector3& position, Vector3& normal) const;
    Vector3 GetTrackTangent(float tangentDistance) const; // in the waypoint's own frame
    Quaternion GetTrackRotation(float tangentDistance) const;
    Vector3 GetCeilPosition(float tangentDistance) const { return At({tangentDistance, height}); }
    float GetFloorCeilDistance(float tangentDistance) const;

    // Is the cross-section with its colours the same?
    bool EqualsIgnoringPositionAndRotation(const TrackWaypoint& waypoint) const;
    void Transform(Vector3 tPosition, Quaternion tRotation);
    TrackWaypoint Transformed(Vector3 tPosition, Quaternion tRotation) const;

private:
    // One of the three parts of the surface, from left to right.
    struct Piece {
        Vector2 from, to;
    };
    Piece PieceAt(float tangentDistance) const;
    Vector3 At(Vector2 offset) const { return position + normal() * offset.y + tangent() * offset.x; }
};

}
