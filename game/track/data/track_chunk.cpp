/*
 * Places pieces of road one behind the other and answers where a world point lies on them.
 * InitPosition sets the place and the cached inverse rotation, and Init fills the interpolated way
 * points and bounds in the chunk's own space. Questions then bring the world point into that
 * space, find the way point beside it and let HitInfoAt work out the surface, which goes back to
 * world space at the end. Changes to `waypoints`, such as Flip or MatchLastChunkLastWaypoint,
 * belong before Init, since the interpolated points don't follow them.
 */
#include "game/track/data/track_chunk.h"

#include "game/track/data/data_serializer.h"
#include "game/track/data/extra_sidewall_mesh_generator.h"
#include "game/track/data/road_shoulder_mesh_generator.h"
#include "game/track/data/road_system_math_utils.h"
#include "game/track/data/sidewall_mesh_generator.h"
#include "game/track/data/track_mesh_generator.h"
#include "game/track/data/waypoint_interpolator.h"
#include "game/track/data/waypoint_modifier.h"

#include "engine/base/text.h"

#include <algorithm>
#include <cmath>

namespace game {

DESCRIBE_RECORD(TrackChunkStartPosition, IDataSerializable, TrackChunkStartPositionFactory, FIELDS(position))
DESCRIBE_RECORD(TrackChunk, IDataSerializable, TrackChunkFactory,
                FIELD_AS("startPosition", startPosition, EditedApart)
                    FIELDS(waypoints, waypointInterpolatorType, useSpline, trackMeshGenerator,
                           roadShoulderMeshGenerator, sidewallMeshGenerator, extraSidewallMeshGenerator,
                           waypointModifier, trackType, position, rotation, keepRoadID))

namespace {

// Leaves out y, so slopes and bridges don't add to the distance.
float distanceFromAbove(Vector3 a, Vector3 b) {
    return std::hypot(a.x - b.x, a.z - b.z);
}

// The same turn seen in a mirror at x = 0.
Quaternion MirrorRotation(Quaternion q) {
    float degrees;
    Vector3 axis;
    q.toAngleAxis(degrees, axis);
    // A mirror turns a rotation axis around except for its part across the mirror: 30 degrees
    // about up become 30 about down, a turn the other way, while a pitch about x stays as it is.
    return Quaternion::angleAxis(degrees, {axis.x, -axis.y, -axis.z});
}

}

std::string TrackChunkDebugInfo::ToString() const {
    return engine::str("Segment ID: ", segmentId, " Chunk Number: ", chunkNumber,
                       " Item Set Number: ", itemSetNumber, " Flipped: ", flipped);
}

// Copies with the same four values share this id; it tells apart origins, not objects.
std::string TrackChunkDebugInfo::GetUniqueId() const {
    return engine::str(segmentId, "-", chunkNumber, "-", itemSetNumber, "-", flipped);
}

void TrackChunkHitInfo::Clear() {
    hitPlatform = false;
    chunk = nullptr;
    hitPoint = hitNormal = hitForward = {};
    hitDistance = pathTangetDistance = pathPlaneDistance = 0;
}

// Points are turned and moved, directions only turned. The distances stay as they are because
// neither step changes lengths.
void TrackChunkHitInfo::Transform(Vector3 tPosition, Quaternion tRotation) {
    waypoint.Transform(tPosition, tRotation);
    hitPoint = tRotation * hitPoint + tPosition;
    hitNormal = tRotation * hitNormal;
    hitForward = tRotation * hitForward;
}

// The way points are copied, but the generators and the modifier are shared with the original, so
// a change to one shows in both. The place, interpolated points, segment, debug info and absolute
// distance are left at their defaults; the copy needs its own InitPosition and Init.
std::shared_ptr<TrackChunk> TrackChunk::CloneConfiguration() const {
    auto copy = std::make_shared<TrackChunk>();
    copy->startPosition = startPosition;
    copy->waypoints = waypoints;
    copy->waypointInterpolatorType = waypointInterpolatorType;
    copy->keepRoadID = keepRoadID;
    copy->useSpline = useSpline;
    copy->trackMeshGenerator = trackMeshGenerator;
    copy->roadShoulderMeshGenerator = roadShoulderMeshGenerator;
    copy->sidewallMeshGenerator = sidewallMeshGenerator;
    copy->extraSidewallMeshGenerator = extraSidewallMeshGenerator;
    copy->waypointModifier = waypointModifier;
    copy->trackType = trackType;
    copy->bounds = bounds;
    return copy;
}

std::shared_ptr<TrackChunk> TrackChunk::GetStraightChunk(float len, const TrackChunk* chunkCopyLookFrom) {
    auto chunk = std::make_shared<TrackChunk>();
    TrackWaypoint waypoint;
    waypoint.rotation = {};
    if (const TrackChunk* look = chunkCopyLookFrom) {
        // LastWaypoint throws on a chunk without way points, so the model must have at least one.
        const TrackWaypoint last = look->LastWaypoint();
        waypoint.halfWidth = last.halfWidth;
        waypoint.height = last.height;
        waypoint.leftSegment = last.leftSegment;
        waypoint.rightSegment = last.rightSegment;
        chunk->waypointInterpolatorType = look->waypointInterpolatorType;
        chunk->trackMeshGenerator = look->trackMeshGenerator;
        chunk->roadShoulderMeshGenerator = look->roadShoulderMeshGenerator;
        chunk->sidewallMeshGenerator = look->sidewallMeshGenerator;
    } else {
        // The usual cross-section falls from (-17, 0) to (-5, -2), runs level to (5, -2) and rises
        // to (17, 0).
        waypoint.halfWidth = waypoint.height = 17;
        waypoint.leftSegment = {-5, -2};
        waypoint.rightSegment = {5, -2};
        chunk->trackMeshGenerator = std::make_shared<TrackMeshGeneratorDefault>();
        chunk->roadShoulderMeshGenerator = std::make_shared<RoadShoulderMeshGeneratorDefult>();
        chunk->sidewallMeshGenerator = std::make_shared<SidewallMeshGeneratorWall>();
    }
    // Both ends share cross-section and rotation; only the second is moved ahead by `len`.
    chunk->waypoints = {waypoint, waypoint};
    chunk->waypoints[1].position = {0, 0, len};
    return chunk;
}

void TrackChunk::Flip() {
    startPosition.position.x *= -1;
    for (TrackWaypoint& waypoint : waypoints) {
        waypoint.position.x *= -1;
        waypoint.rotation = MirrorRotation(waypoint.rotation);
        // Swapping and negating belong together, so that left keeps the smaller x: left (-5, -2)
        // and right (7, -1) become left (-7, -1) and right (5, -2).
        std::swap(waypoint.leftSegment, waypoint.rightSegment);
        waypoint.leftSegment.x *= -1;
        waypoint.rightSegment.x *= -1;
    }
}

// The last chunk must already be placed and know its length, as its end is taken to world space
// here. Without a last chunk absoluteDistance keeps its value.
void TrackChunk::InitPosition(const TrackChunk* lastChunk, Vector3 defaultPosition,
                              Quaternion defaultRotation) {
    position = defaultPosition;
    rotation = defaultRotation;
    if (lastChunk) {
        const TrackWaypoint end =
            lastChunk->LastWaypoint().Transformed(lastChunk->position, lastChunk->rotation);
        // A last chunk that starts at 200 and is 80 long puts this one at 280.
        absoluteDistance = lastChunk->absoluteDistance + lastChunk->Length();
        position = end.position;
        // Taking only the forward direction drops any roll the last way point had.
        rotation = Quaternion::lookRotation(end.forward());
    }
    // World points are brought into the chunk with this, so whoever sets `rotation` elsewhere must
    // renew it too.
    inverseRotation = rotation.inverse();
}

// Only the first way point changes; the road then blends from the old cross-section to this
// chunk's own over the following points.
void TrackChunk::MatchLastChunkLastWaypoint(const TrackChunk* lastChunk) {
    if (!lastChunk || lastChunk->waypoints.empty() || waypoints.empty()) return;
    const TrackWaypoint last = lastChunk->LastWaypoint();
    TrackWaypoint& first = waypoints.front();
    if (first.EqualsIgnoringPositionAndRotation(last)) return;
    // The assignment below copies the whole way point, so the place and turn are kept aside and
    // put back.
    const Vector3 place = first.position;
    const Quaternion turn = first.rotation;
    first = last;
    first.position = place;
    first.rotation = turn;
}

void TrackChunk::Init(int32_t interpolationResolution, bool isForceY) {
    const auto& interpolator = WaypointInterpolatorFactory::GetInterpolator(waypointInterpolatorType);
    interpolatedWaypoints = interpolator.Generate(waypoints, interpolationResolution, isForceY);
    // Emptied first, so that a chunk without interpolated points doesn't keep old bounds.
    bounds = {};
    if (interpolatedWaypoints.empty()) return;
    // Starts from a real point; starting from zero would stretch the box to the origin.
    Vector3 low = interpolatedWaypoints.front().position, high = low;
    for (const TrackWaypoint& waypoint : interpolatedWaypoints) {
        low = min(low, waypoint.position);
        high = max(high, waypoint.position);
    }
    bounds = engine::Bounds::between(low, high);
}

bool TrackChunk::IsPointInside(Vector3 worldPos) const {
    TrackChunkHitInfo unused;
    return IsPointInside(worldPos, unused, false);
}

// Looks for the first stretch between way points that the point isn't past, and lets the
// interpolated points from there on decide. Needs InitPosition and Init beforehand.
bool TrackChunk::IsPointInside(Vector3 worldPos, TrackChunkHitInfo& hitInfo, bool fillHitInfo) const {
    // Reset before any return, so the hit is empty on failure, and also on success when
    // fillHitInfo is false.
    hitInfo = {};
    if (interpolatedWaypoints.size() < 2) return false;
    const Vector3 p = TransformGlobalPositionToLocal(worldPos);
    const auto isBeyond = [&](Vector3 from, Vector3 to) {
        // The result is 1 at `to`: on a stretch from z = 0 to 10, a point at z = 12 gives 1.2 and
        // is beyond.
        return RoadSystemMathUtils::ProjectPointToLineSegmentIgnoringYAndReturnT(from, to, p) > 1;
    };
    for (size_t i = 0; i + 1 < waypoints.size(); ++i) {
        const TrackWaypoint &a = waypoints[i], &b = waypoints[i + 1];
        // In a bend the inner edge ends before the middle line does.
        if (isBeyond(a.position, b.position) && isBeyond(a.positionLeft(), b.positionLeft()) &&
            isBeyond(a.positionRight(), b.positionRight()))
            continue;
        float lastT;
        const TrackWaypoint waypoint =
            WaypointInterpolator::Interpolate(interpolatedWaypoints, p, lastT, a.interpolatedStartAt);
        // Being behind the start counts only on the first stretch, since later ones have road
        // before them.
        if (lastT > 1 || (lastT < -1 && i == 0)) return false;
        if (fillHitInfo) hitInfo = HitInfoAt(waypoint, p);
        return true;
    }
    return false;
}

// Works in the chunk's own space throughout. The sideways distance comes first, because the
// surface point and its normal are looked up with it, and the height is then measured from that
// surface point.
TrackChunkHitInfo TrackChunk::HitInfoAt(const TrackWaypoint& waypoint, Vector3 localPos) const {
    using Math = RoadSystemMathUtils;
    TrackChunkHitInfo hit;
    hit.chunk = this;
    hit.waypoint = waypoint;
    hit.pathTangetDistance = Math::PointPlaneDistance(localPos, waypoint.tangent(), waypoint.position);
    waypoint.GetTrackPositionAndNormal(hit.pathTangetDistance, hit.hitPoint, hit.hitNormal);
    hit.hitForward = waypoint.forward();
    hit.hitDistance = Math::PointPlaneDistance(localPos, waypoint.normal(), hit.hitPoint);
    hit.pathPlaneDistance = hit.hitDistance;
    // A way point 15 into a chunk that starts at 200 is at 215 on the chain.
    hit.pathDistanceAbsolute = absoluteDistance + waypoint.trackDistanceAbsolute;
    // Must stay last: everything above expects local values.
    hit.Transform(position, rotation);
    return hit;
}

TrackChunkHitInfo TrackChunk::CalculateHitInfo(float distanceAbsolute) const {
    // The interpolator takes a share of the length, so 30 along a chunk of 120 is 0.25. A chunk
    // without length uses its start instead of dividing by zero.
    const TrackWaypoint waypoint = WaypointInterpolator::InterpolateFromTrackDistance(
        interpolatedWaypoints, Length() > 0 ? distanceAbsolute / Length() : 0);
    // The way point's own position stands for the asked point, so the hit lies on the middle line.
    return HitInfoAt(waypoint, waypoint.position);
}

// Doesn't ask whether the point is over this chunk; use IsPointInside first where that matters.
TrackChunkHitInfo TrackChunk::CalculateHitInfo(Vector3 worldPos) const {
    const Vector3 p = TransformGlobalPositionToLocal(worldPos);
    return HitInfoAt(WaypointInterpolator::Interpolate(interpolatedWaypoints, p), p);
}

bool TrackChunk::IntersectsBounds(const engine::Bounds& worldBounds) const {
    return bounds.intersects({TransformGlobalPositionToLocal(worldBounds.center), worldBounds.extents});
}

// Measures to the two ends, not to the road between: halfway along a straight of 100 it gives 50.
float TrackChunk::GetMinDistanceToPosition(Vector3 pos) const {
    const Vector3 p = TransformGlobalPositionToLocal(pos);
    return std::min(distanceFromAbove(p, FirstWaypoint().position),
                    distanceFromAbove(p, LastWaypoint().position));
}

float TrackChunk::GetLastWaypointDistanceToPosition(Vector3 pos) const {
    const Vector3 p = TransformGlobalPositionToLocal(pos);
    const TrackWaypoint last = LastWaypoint();
    // With the largest of the three, a result under some limit means that both edges and the
    // middle are within it.
    return std::max({distanceFromAbove(p, last.positionLeft()), distanceFromAbove(p, last.position),
                     distanceFromAbove(p, last.positionRight())});
}

}
