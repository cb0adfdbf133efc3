#pragma once

#include "engine/base/describe.h"

namespace game {

// Statistics of the run in progress.
class DynamicData {
    DESCRIBED(DynamicData)
public:
    static float RunTime() { return runTime; }
    static void setRunTime(float value) { runTime = value; }
    static float RunDistance() { return runDistance; }
    static void setRunDistance(float value) { runDistance = value; }
    static float RunScore() { return runScore; }
    static void setRunScore(float value) { runScore = value; }
    static float UsePropTime() { return usePropTime; }
    static void setUsePropTime(float value) { usePropTime = value; }
    static void Clear() { runTime = runDistance = runScore = usePropTime = 0; }

private:
    static inline float runTime = 0, runDistance = 0, runScore = 0, usePropTime = 0;
};

}
