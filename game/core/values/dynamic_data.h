/*
 * Holds one set of run statistics for the whole program in static fields, reached through getters
 * and setters without an object. Values stay until they're set again or cleared.
 */
#pragma once

#include "engine/base/describe.h"

namespace game {

// Statistics of the run in progress.
class DynamicData {
    DESCRIBED(DynamicData)
public:
    static float RunTime() { return runTime; }
    static void setRunTime(float value) { runTime = value; }
    // Spent in lessons, which the run's account leaves out.
    static float LessonTime() { return lessonTime; }
    static void setLessonTime(float value) { lessonTime = value; }
    static float RunDistance() { return runDistance; }
    static void setRunDistance(float value) { runDistance = value; }
    static float RunScore() { return runScore; }
    static void setRunScore(float value) { runScore = value; }
    static float UsePropTime() { return usePropTime; }
    static void setUsePropTime(float value) { usePropTime = value; }
    // Without this between two runs, the next one would start from the old numbers.
    static void Clear() { runTime = lessonTime = runDistance = runScore = usePropTime = 0; }

private:
    static inline float runTime = 0, lessonTime = 0, runDistance = 0, runScore = 0, usePropTime = 0;
};

}
