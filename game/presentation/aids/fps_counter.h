#pragma once

#include "game/engine.h"

namespace game {

// For developers: frames a second, in the upper right corner.
class FPSCounter : public Component {
    DESCRIBED(FPSCounter)
public:
    float updateInterval = 1; // seconds
    float accum = 0;          // rates of the frames in this interval
    int32_t frames = 0;
    float timeleft = 0;
    float fps = 15;
    double lastSample = 0;
    int32_t gotIntervals = 0;

    std::string Label() const;

protected:
    void onFirstFrame() override;
    void onFrame() override;
    void onGui() override;
};

}
