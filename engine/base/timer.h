#pragma once

#include "engine/base/delegate.h"

#include <cstdint>

namespace engine {

struct Timer {
    uint64_t id = 0;

    // It won't begin any more; an action already running goes on.
    void stop() const;
};

// Runs the action once after so many milliseconds of real time, on a thread of the timers: it should only
// queue work for the main thread. Give it a plain lambda, not a method of a scene object.
Timer startTimer(int64_t milliseconds, Delegate<void()> action);

// From now on time passes for timers only by `advanceTimers`, and they run inside it: for runs that step
// their own clock.
void useSteppedTimers();
void advanceTimers(double seconds);

}
