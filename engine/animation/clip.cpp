/*
 * Maps a running time, which may grow past the clip's length or fall below 0, to a place in the
 * clip, and finds the events between two such times. Looping modes divide time into passes of one
 * length; in PingPong the odd passes run backwards.
 */
#include "engine/animation/clip.h"

#include <algorithm>

namespace engine {

DESCRIBE_ENUM(WrapMode, Default, Once, Clamp, Loop, PingPong, ClampForever)

float Clip::placeOf(double time, WrapMode mode) const {
    if (length <= 0) return 0;
    const double round = mode == WrapMode::PingPong ? 2 * length : length;
    // floor() also serves times below 0: with length 2, Loop takes -0.5 to 1.5.
    if (mode == WrapMode::Loop || mode == WrapMode::PingPong) time -= std::floor(time / round) * round;
    if (mode == WrapMode::PingPong && time > length) time = round - time;
    return clamp(static_cast<float>(time), 0.0f, length);
}

void Clip::collectEvents(double from, double to, bool isBeginning, WrapMode mode,
                         std::vector<ClipEvent>& into) const {
    if (events.empty() || (from == to && !isBeginning)) return;
    const bool isForward = to >= from;
    const auto isPassed = [&](double t) {
        // from is left out and to is included, so steps that follow each other report an event
        // once.
        if (t == from) return isBeginning;
        return isForward ? t > from && t <= to : t < from && t >= to;
    };
    int64_t first = 0, last = 0;
    if (length > 0 && (mode == WrapMode::Loop || mode == WrapMode::PingPong)) {
        first = toLong(std::floor(std::min(from, to) / length)) - 1;
        last = toLong(std::floor(std::max(from, to) / length)) + 1;
        // What begins at the edge of a pass has nothing to do with the pass on the other side.
        if (isBeginning && isForward) first = toLong(std::floor(from / length));
        // Starting backwards at 2 with length 2 gives pass 0, which leaves out an event at the
        // start of pass 1.
        if (isBeginning && !isForward) last = toLong(std::ceil(from / length)) - 1;
        // Limits the work to 101 passes, however long the step or short the clip.
        first = std::max(first, last - 100);
    }
    for (int64_t i = first; i <= last; ++i) {
        const int64_t pass = isForward ? i : last - (i - first);
        const bool isMirrored = mode == WrapMode::PingPong && pass % 2 != 0;
        for (size_t k = 0; k < events.size(); ++k) {
            const ClipEvent& event = events[isForward != isMirrored ? k : events.size() - 1 - k];
            const double start = static_cast<double>(pass) * length;
            if (isPassed(isMirrored ? start + length - event.time : start + event.time))
                into.push_back(event);
        }
    }
}

}
