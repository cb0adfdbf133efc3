/*
 * Keeps the one frame clock and runs a frame as a fixed sequence of hooks, fixed steps, component
 * handlers, routines and timed calls, then destroys and a possible scene change. Parts of the
 * engine register hooks by phase, and advance calls them in ranges of phases between the other
 * work. The clock is set before any of this runs, so all of a frame sees the same now, while delta
 * differs inside fixed steps.
 */
#include "engine/scene/frame.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/math.h"
#include "engine/scene/costs.h"
#include "engine/scene/scene.h"
#include "engine/scene/world.h"

#include <algorithm>
#include <array>
#include <utility>
#include <vector>

namespace engine::frame {
namespace {

DESCRIBE_ENUM(Phase, Input, Answers, Downloads, Packs, Preloading, Sound, DebugLines, Pointers, Physics,
              Outlines, Tweens, Animators, Sky, Culling, Canvases, Drawing, Gui)

struct Clock {
    float delta = 0, unscaledDelta = 0, scale = 1, untilStep = 0;
    double now = 0, realtime = 0;
    int64_t count = 0;
    int rate = 60;
    bool isPlaying = true, isInFrame = false;
};
Clock clock;

using Calls = std::vector<void (*)()>;
Calls& hooks(Phase phase) {
    // Built at its first use, so that Hook objects that are globals elsewhere can register
    // whatever the order in which globals are set up.
    static std::array<Calls, size_t(Phase::Count)> all;
    return all[static_cast<size_t>(phase)];
}

void runHooks(Phase first, Phase last) {
    for (int phase = int(first); phase <= int(last); ++phase)
        for (auto* call : hooks(Phase(phase))) {
            const costs::Scope cost(enumNames(&first).find(phase)->name);
            guarded("frame", call);
        }
}

void runFixedSteps() {
    clock.untilStep += clock.delta;
    const float frameDelta = clock.delta;
    // Handlers in a step read the step's length from delta(). What is left below one step carries
    // over: 0.015 left and a frame of 0.03 make 0.045, so two steps run and 0.005 stays.
    clock.delta = fixedStep;
    while (clock.untilStep >= fixedStep) {
        clock.untilStep -= fixedStep;
        World::runStarts();
        World::runPhase(Component::FixedStep);
        runHooks(Phase::Physics, Phase::Outlines);
    }
    clock.delta = frameDelta;
}

}

float delta() {
    return clock.delta;
}
double now() {
    return clock.now;
}
double realtime() {
    return clock.realtime;
}
float unscaledDelta() {
    return clock.unscaledDelta;
}
int64_t count() {
    return clock.count;
}
float timeScale() {
    return clock.scale;
}
void setTimeScale(float scale) {
    // A negative scale counts as 0: scaled time stands still rather than running back.
    clock.scale = std::max(0.0f, scale);
}
int targetRate() {
    return clock.rate;
}
void setTargetRate(int framesPerSecond) {
    clock.rate = clamp(framesPerSecond, 1, 1000);
}
bool isPlaying() {
    return clock.isPlaying;
}
void setPlaying(bool playing) {
    clock.isPlaying = playing;
}

Hook::Hook(Phase phase, void (*call)()) {
    hooks(phase).push_back(call);
}

void advance(float seconds) {
    if (std::exchange(clock.isInFrame, true)) {
        logError("frame::advance was called inside a frame: refused");
        return;
    }
    World::freeMemory();
    const costs::Scope cost("the engine");
    clock.realtime += static_cast<double>(seconds);
    // Realtime takes the full seconds, the frame at most longestFrame: after a stall of 3 seconds
    // at scale 2, realtime grows by 3 and now by 0.2.
    clock.unscaledDelta = std::min(seconds, longestFrame);
    clock.delta = clock.unscaledDelta * clock.scale;
    clock.now += static_cast<double>(clock.delta);
    ++clock.count;

    runHooks(Phase::Input, Phase::Pointers);
    World::runStarts();
    runFixedSteps();
    World::runStarts();
    World::runPhase(Component::Frame);
    runHooks(Phase::Tweens, Phase::Tweens);
    runRoutines(Moment::BeforeAnimators);
    runTimedCalls();
    runHooks(Phase::Animators, Phase::Animators);
    runRoutines(Moment::AfterAnimators);
    World::runPhase(Component::LateFrame);
    runHooks(Phase::Sky, Phase::Drawing);
    World::runPhase(Component::Gui);
    runHooks(Phase::Gui, Phase::Gui);
    runRoutines(Moment::EndOfFrame);
    World::runDestroys();
    // A new scene's steps begin anew, so that it runs the same wherever the last one stopped.
    if (scene::step()) clock.untilStep = 0;
    clock.isInFrame = false;
}

void rest(float seconds) {
    clock.realtime += static_cast<double>(seconds);
}

void notifyPaused(bool paused) {
    World::notifyPaused(paused);
}
void notifyQuit() {
    World::notifyQuit();
}

}
