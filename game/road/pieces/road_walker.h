#pragma once

#include "game/engine.h"

namespace game {

struct PreloadingData;

// Begins a run as the program's options say, and then runs along the road by itself: to look at roads, and to
// measure them. The arrow keys change lanes.
class RoadWalker : public Component {
    DESCRIBED(RoadWalker)
public:
    float speed = 0; // 0: as the road says
    int32_t lane = 0;
    float shift = 0; // to the right of the road's middle
    float distance = 0;

protected:
    void onFirstFrame() override;
    void onFrame() override;

private:
    void Begin(std::shared_ptr<PreloadingData> data);

    bool isRunning = false;
};

}
