/*
 * Measures distances along the road's node paths, within one piece or across the seam of two
 * neighbours. A place is a segment index plus a way along that segment, so a distance is the sum
 * of whole segments between two places, with the parts at both ends added. The subtraction
 * operator chooses the order of the two places and gives the result its sign.
 */
#include "game/enemies/enemy_track_info.h"

#include "game/core/log/tobrin_log.h"
#include "game/road/pieces/ground.h"

#include <limits>

namespace game {

DESCRIBE(TrackIndexAndOffset, void, FIELDS(curIndex, deltaDistance))
DESCRIBE(EnemyTrackInfo, void,
         FIELDS(trackPoint, curGround, curGroundNodes, start, moveDir, wayPointDis)
             METHODS(GetCurrentPosition, GetLastDistance, GetPreDistance, Start, End))

namespace {

// Along the path, from one node to another.
float lengthOf(const std::vector<Ref<SceneObject>>& nodes, int32_t from, int32_t to) {
    // Sums the segments from node from up to node to. When to isn't beyond from the sum is 0,
    // which adjacent segments rely on.
    float length = 0;
    for (auto i = static_cast<size_t>(from); i < static_cast<size_t>(std::max(to, from)); ++i)
        length += (nodes.at(i + 1)->position() - nodes.at(i)->position()).length();
    return length;
}

int32_t lastNode(const EnemyTrackInfo& place) {
    return static_cast<int32_t>(place.curGroundNodes.size()) - 1;
}

// Uses the stored wayPointDis, so that must belong to the segment curIndex names.
float leftOfSegment(const EnemyTrackInfo& place) {
    return place.wayPointDis - place.trackPoint.deltaDistance;
}

// Of one place on a piece to another farther along it, or on the next piece.
float wayWithin(const EnemyTrackInfo& from, const EnemyTrackInfo& to) {
    // From segment 2 to segment 4 this is the rest of 2, all of 3, and the way gone on 4.
    return leftOfSegment(from) + to.trackPoint.deltaDistance +
           lengthOf(from.curGroundNodes, from.trackPoint.curIndex + 1, to.trackPoint.curIndex);
}

float wayToNextPiece(const EnemyTrackInfo& from, const EnemyTrackInfo& to) {
    // No gap is counted between the last node of one piece and the first of the next.
    return leftOfSegment(from) + to.trackPoint.deltaDistance +
           lengthOf(from.curGroundNodes, from.trackPoint.curIndex + 1, lastNode(from)) +
           lengthOf(to.curGroundNodes, 0, to.trackPoint.curIndex);
}

}

float EnemyTrackInfo::GetLastDistance() const {
    // With four nodes 10 apart, curIndex 1 and deltaDistance 4, this gives 20 - 4 = 16, and
    // GetPreDistance 10 + 4 = 14.
    return lengthOf(curGroundNodes, trackPoint.curIndex, lastNode(*this)) - trackPoint.deltaDistance;
}

float EnemyTrackInfo::GetPreDistance() const {
    return lengthOf(curGroundNodes, 0, trackPoint.curIndex) + trackPoint.deltaDistance;
}

void EnemyTrackInfo::Start() {
    trackPoint = {};
}

void EnemyTrackInfo::End() {
    // The last segment starts at the last node but one, so the piece needs at least two nodes.
    trackPoint.curIndex = lastNode(*this) - 1;
    trackPoint.deltaDistance = lengthOf(curGroundNodes, trackPoint.curIndex, lastNode(*this));
}

float operator-(const EnemyTrackInfo& t1, const EnemyTrackInfo& t2) {
    // Comparisons with NaN are false, so a caller's test for nearer or farther fails either way.
    constexpr float unknown = std::numeric_limits<float>::quiet_NaN();
    if (!t1.curGround || !t2.curGround) return unknown;
    if (t1.curGround == t2.curGround) {
        const int32_t i = t1.trackPoint.curIndex, j = t2.trackPoint.curIndex;
        if (i == j) return t1.trackPoint.deltaDistance - t2.trackPoint.deltaDistance;
        // The place behind must go first in wayWithin; the sign then tells which one t1 was.
        return i < j ? -wayWithin(t1, t2) : wayWithin(t2, t1);
    }
    if (t1.curGround->preGround == t2.curGround) return wayToNextPiece(t2, t1);
    if (t1.curGround->nextGround == t2.curGround) return -wayToNextPiece(t1, t2);
    TobrinLog::Error("错误: t1(" + t1.curGround->object().name() + ")和t2(" + t2.curGround->object().name() +
                     ")道路不相连");
    return unknown;
}

}
