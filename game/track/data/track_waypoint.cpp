/*
 * Answers where the road surface lies across a way point. The cross-section is three straight
 * pieces, from (-halfWidth, 0) over leftSegment and rightSegment to (halfWidth, 0); PieceAt picks
 * one, and position, tangent and normal are derived from it.
 */
#include "game/track/data/track_waypoint.h"

#include "game/track/data/data_serializer.h"

namespace game {

DESCRIBE_RECORD(TrackWaypoint, IDataSerializable, TrackWaypointFactory,
                FIELDS(position, rotation, halfWidth, height, leftSegment, rightSegment, trackColor,
                       sidewallColor))

TrackWaypoint TrackWaypoint::Zero() {
    TrackWaypoint result;
    // Without a width there is no cross-section to ask about, as PieceAt divides by halfWidth.
    result.halfWidth = result.height = 0;
    result.trackColor = result.sidewallColor = {};
    return result;
}

// Pieces run from left to right, which makes tangents point right and normals up. A corner belongs
// to the middle piece, and distances past the edge use the outer piece extended.
TrackWaypoint::Piece TrackWaypoint::PieceAt(float tangentDistance) const {
    const float side = tangentDistance / halfWidth;
    if (side > rightSegment.x / halfWidth) return {rightSegment, {halfWidth, 0}};
    if (side < leftSegment.x / halfWidth) return {{-halfWidth, 0}, leftSegment};
    return {leftSegment, rightSegment};
}

Vector3 TrackWaypoint::GetTrackPosition(float tangentDistance) const {
    const Piece piece = PieceAt(tangentDistance);
    const Vector2 way = piece.to - piece.from;
    // On a piece from (5, -2) to (17, 0), distance 11 rises by 2 * 6 / 12 = 1, to height -1. An
    // upright piece has no width to divide by and uses its first height.
    const float rise = way.x == 0 ? 0 : way.y * (tangentDistance - piece.from.x) / way.x;
    return At({tangentDistance, piece.from.y + rise});
}

Vector3 TrackWaypoint::GetTrackNormal(float tangentDistance) const {
    const Vector3 slope = GetTrackTangent(tangentDistance);
    // A quarter turn of the tangent: level (1, 0) gives (0, 1).
    return rotation * Vector3(-slope.y, slope.x);
}

void TrackWaypoint::GetTrackPositionAndNormal(float tangentDistance, Vector3& position,
                                              Vector3& normal) const {
    position = GetTrackPosition(tangentDistance);
    normal = GetTrackNormal(tangentDistance);
}

// Stays in the way point's own space, unlike the position and normal; callers apply `rotation`.
Vector3 TrackWaypoint::GetTrackTangent(float tangentDistance) const {
    const Piece piece = PieceAt(tangentDistance);
    return Vector3(piece.to - piece.from).normalized();
}

Quaternion TrackWaypoint::GetTrackRotation(float tangentDistance) const {
    return rotation * Quaternion::fromTo(Vector3::right(), GetTrackTangent(tangentDistance));
}

float TrackWaypoint::GetFloorCeilDistance(float tangentDistance) const {
    // Measured along the way point's normal, not that of a sloping side.
    return dot(normal(), GetCeilPosition(tangentDistance) - GetTrackPosition(tangentDistance));
}

// Compares exactly, which suits cross-sections copied from one another.
bool TrackWaypoint::EqualsIgnoringPositionAndRotation(const TrackWaypoint& waypoint) const {
    return halfWidth == waypoint.halfWidth && height == waypoint.height &&
           leftSegment == waypoint.leftSegment && rightSegment == waypoint.rightSegment &&
           trackColor == waypoint.trackColor && sidewallColor == waypoint.sidewallColor;
}

void TrackWaypoint::Transform(Vector3 tPosition, Quaternion tRotation) {
    position = tRotation * position + tPosition;
    rotation = tRotation * rotation;
}

TrackWaypoint TrackWaypoint::Transformed(Vector3 tPosition, Quaternion tRotation) const {
    TrackWaypoint result = *this;
    result.Transform(tPosition, tRotation);
    return result;
}

}
