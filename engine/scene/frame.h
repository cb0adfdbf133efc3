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
// deferred destroys. `seconds` is real time.
void advance(float seconds);

enum class Phase { Input, Physics, Tweens, Animators, Culling, Drawing, Gui, Count };
// Parts of the engine hook themselves in: `static const frame::Hook hook{Phase::Physics, step};`
struct Hook {
    Hook(Phase phase, void (*call)());
};

// To active components; also sent when the program ends.
void notifyPaused(bool paused);
void notifyQuit();

}
