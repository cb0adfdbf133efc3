#pragma once

#include "game/engine.h"

namespace game {

// A runner's place on a segment of a road piece's path.
struct TrackInfo {
    DESCRIBED(TrackInfo)
    Vector3 start, end;
    Vector3 direct;     // from start to end, of length 1
    Vector3 nextDirect; // of the following segment, of any length
    float percent = 0;  // of the segment's length; beyond its ends below 0 and above 1
    int32_t id = 0;     // of the segment's first node

    // Takes over all of `info`.
    void Clone(const TrackInfo& info) { *this = info; }
    Vector3 GetCurrentPosition() const { return start + direct * distance(start, end) * percent; }
};

}
