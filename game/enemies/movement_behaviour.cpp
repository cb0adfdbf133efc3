/*
 * Moves a place along the road, which is a chain of pieces, each with a path of nodes. The place
 * holds its piece, the index of its segment and the distance done on it; MoveForward and MoveBack
 * use up a distance segment by segment and can cross into the neighbouring piece. After each
 * crossing RefreshGroundNode has to recompute start, direction and length before the distance on
 * the new segment is set. The lerp methods read the same place to blend direction and rotation.
 */
#include "game/enemies/movement_behaviour.h"

#include "game/enemies/enemy_track_info.h"
#include "game/road/pieces/ground.h"

#include "engine/base/log.h"

#include <algorithm>

namespace game {

DESCRIBE(MovementBehaviour, Component, )

namespace {

// The checked at() throws for an index past the end, and for a negative one too, as the cast makes
// it huge.
SceneObject& nodeAt(const std::vector<Ref<SceneObject>>& nodes, int32_t index) {
    return *nodes.at(static_cast<size_t>(index));
}

// Segments lie between nodes, so five nodes make four segments and the last index is 3.
int32_t lastSegment(const EnemyTrackInfo& place) {
    return static_cast<int32_t>(place.curGroundNodes.size()) - 2;
}

const std::vector<Ref<SceneObject>>& mainPath(const Ground& ground) {
    return ground.trackNodes.at(0).nodes;
}

// Of the current segment, 0 to 1.
float shareOf(const EnemyTrackInfo& place) {
    // 3 done of a length of 12 gives 0.25. Two nodes at one point give length 0, which must not be
    // divided by.
    return place.wayPointDis > 0 ? std::clamp(place.trackPoint.deltaDistance / place.wayPointDis, 0.0f, 1.0f)
                                 : 0;
}

}

void MovementBehaviour::RefreshGroundNode(EnemyTrackInfo& place) {
    // Needs a node after curIndex. It leaves deltaDistance alone, so whoever changes the index
    // sets that as well.
    const int32_t index = place.trackPoint.curIndex;
    place.start = nodeAt(place.curGroundNodes, index).position();
    const Vector3 way = nodeAt(place.curGroundNodes, index + 1).position() - place.start;
    place.moveDir = way.normalized();
    place.wayPointDis = way.length();
}

Vector3 MovementBehaviour::MoveForward(EnemyTrackInfo& place, float distance, bool checkNextGround) {
    Vector3 moved;
    if (!place.curGround) engine::logError("XXXXXXXXXXXXXXXXXXXXXXXXXXXX==EnemyTrackInfo");
    while (place.curGround) {
        TrackIndexAndOffset& point = place.trackPoint;
        const float rest = place.wayPointDis - point.deltaDistance;
        // With 7 done of 10 and 5 to go, 3 finish this segment and 2 carry over to the next.
        // Landing exactly on the end also moves on, with 0 left.
        if (distance < rest) {
            point.deltaDistance += distance;
            return moved + place.moveDir * distance;
        }
        moved += place.moveDir * rest;
        if (point.curIndex < lastSegment(place)) {
            ++point.curIndex;
        } else if (!checkNextGround) {
            return moved;
        } else if (place.curGround->nextGround) {
            place.curGround = place.curGround->nextGround;
            place.curGroundNodes = mainPath(*place.curGround);
            point.curIndex = 0;
        } else {
            // The road ends here: the place stays at the segment's end and the rest of the
            // distance is dropped. Without a curGround later moves add nothing.
            point.deltaDistance = place.wayPointDis;
            place.curGround = nullptr;
            return moved;
        }
        RefreshGroundNode(place);
        point.deltaDistance = 0;
        distance -= rest;
    }
    return moved;
}

Vector3 MovementBehaviour::MoveBack(EnemyTrackInfo& place, float distance, bool checkPreGround) {
    Vector3 moved;
    while (place.curGround) {
        TrackIndexAndOffset& point = place.trackPoint;
        const float done = point.deltaDistance;
        // Landing exactly on the start stays in this segment, at 0.
        if (distance <= done) {
            point.deltaDistance -= distance;
            return moved + place.moveDir * distance;
        }
        moved += place.moveDir * done;
        if (point.curIndex >= 1) {
            --point.curIndex;
        } else if (!checkPreGround) {
            return moved;
        } else if (place.curGround->preGround) {
            place.curGround = place.curGround->preGround;
            place.curGroundNodes = mainPath(*place.curGround);
            point.curIndex = lastSegment(place);
        } else {
            point.deltaDistance = 0;
            place.curGround = nullptr;
            return moved;
        }
        RefreshGroundNode(place);
        // Enters the earlier segment at its far end; wayPointDis is right only after the refresh.
        point.deltaDistance = place.wayPointDis;
        distance -= done;
    }
    return moved;
}

Vector3 MovementBehaviour::GetNextDirection(const EnemyTrackInfo& place) {
    const int32_t index = place.trackPoint.curIndex;
    if (index < lastSegment(place))
        return (nodeAt(place.curGroundNodes, index + 1).position() -
                nodeAt(place.curGroundNodes, index).position())
            .normalized();
    // With no piece to follow, the blend in GetDirectionLerp runs between two equal directions and
    // so doesn't turn.
    if (!place.curGround || !place.curGround->nextGround) return place.moveDir;
    const auto& next = mainPath(*place.curGround->nextGround);
    return (nodeAt(next, 1).position() - nodeAt(next, 0).position()).normalized();
}

Vector3 MovementBehaviour::GetDirectionLerp(const EnemyTrackInfo& place) {
    return lerp(place.moveDir, GetNextDirection(place), shareOf(place));
}

Quaternion MovementBehaviour::GetNextQuaternoin(const EnemyTrackInfo& place) {
    const int32_t index = place.trackPoint.curIndex;
    if (index < lastSegment(place)) return nodeAt(place.curGroundNodes, index + 1).rotation();
    if (place.curGround && place.curGround->nextGround)
        return nodeAt(mainPath(*place.curGround->nextGround), 1).rotation();
    return place.curGroundNodes.back()->rotation();
}

Quaternion MovementBehaviour::GetQuaternionLerp(const EnemyTrackInfo& place) {
    return lerp(nodeAt(place.curGroundNodes, place.trackPoint.curIndex).rotation(), GetNextQuaternoin(place),
                shareOf(place));
}

}
