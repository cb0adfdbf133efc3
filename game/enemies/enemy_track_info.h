#pragma once

#include "game/engine.h"

namespace game {

class Ground;

struct TrackIndexAndOffset {
    DESCRIBED(TrackIndexAndOffset)
    int32_t curIndex = 0;    // of the segment's first node
    float deltaDistance = 0; // travelled along it

    void Clone(const TrackIndexAndOffset& data) { *this = data; }
};

// A place on the road: a road piece, a segment of its path, and a way along that. MovementBehaviour moves it.
struct EnemyTrackInfo {
    DESCRIBED(EnemyTrackInfo)
    TrackIndexAndOffset trackPoint;
    Ref<Ground> curGround; // none: beyond the end of the road
    std::vector<Ref<SceneObject>> curGroundNodes;
    // Of the current segment.
    Vector3 start, moveDir;
    float wayPointDis = 0; // its length

    void Clone(const EnemyTrackInfo& trackInfo) { *this = trackInfo; }
    Vector3 GetCurrentPosition() const { return start + moveDir * trackPoint.deltaDistance; }
    // Along the current piece: still to go, and gone.
    float GetLastDistance() const;
    float GetPreDistance() const;
    // To either end of the piece; RefreshGroundNode must follow.
    void Start();
    void End();
};

// How far t1 is ahead of t2 along the road. Not a number when they aren't on the same or on neighbouring
// pieces.
float operator-(const EnemyTrackInfo& t1, const EnemyTrackInfo& t2);

}
