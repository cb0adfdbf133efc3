#pragma once

#include <cstdint>

// The frame clock and the order of a frame.
namespace engine::frame {

// Scaled seconds since the last frame; inside a fixed step the step's length.
float delta();
// Scaled seconds since the start.
double now();
// Unscaled seconds since the start.
double realtime();
float unscaledDelta();
int64_t count();
inline constexpr float fixedStep = 0.02f;

float timeScale();
void setTimeScale(float scale);
int targetRate();
void setTargetRate(int framesPerSecond);
// A slower frame counts as this long.
inline constexpr float longestFrame = 0.1f;

// False in the authoring tool, where only classes marked RunsInAuthoring get their steps.
bool isPlaying();
void setPlaying(bool playing);

// Starts, fixed steps with physics, frame handlers, routines, animators, late handlers, culling, drawing,
// deferred destroys. `seconds` is real time. Not for handlers: a frame can't run inside a frame.
void advance(float seconds);
// Real time that passes while everything stands still.
void rest(float seconds);

// Parts of the engine hook themselves in: `static const frame::Hook hook{Phase::Physics, step};` They run in
// this order, so each has a phase of its own.
enum class Phase {
    // before anything else
    Input,
    Answers, // of the phone
    Downloads,
    Packs,
    Preloading,
    Sound,
    DebugLines,
    Pointers,
    // after a fixed step's handlers
    Physics,
    Outlines,
    // after onFrame
    Tweens,
    Animators,
    // after onLateFrame
    Sky,
    Culling,
    Canvases,
    Drawing,
    Gui, // after onGui
    Count
};
struct Hook {
    Hook(Phase phase, void (*call)());
};

// To active components; also sent when the program ends.
void notifyPaused(bool paused);
void notifyQuit();

}
