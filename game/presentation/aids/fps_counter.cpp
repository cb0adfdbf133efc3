/*
 * Averages the frame rate over an interval and draws it in a box beside the name of the quality
 * level. Each frame adds its own rate; once the interval is used up, the mean is stored and the
 * sums start again.
 */
#include "game/presentation/aids/fps_counter.h"

#include "game/ui/panels/developer_screens.h"

#include "engine/base/text.h"
#include "engine/input/screen.h"
#include "engine/render/scene_settings.h"
#include "engine/scene/frame.h"
#include "engine/ui/gui.h"

#include <utility>

namespace game {

DESCRIBE(FPSCounter, Component,
         FIELDS(updateInterval, accum, frames, timeleft, fps, lastSample, gotIntervals) METHODS(Label))

static const DeveloperScreens::Entry fpsCounterScreen("FPSCounter", DeveloperScreens::Toggle<FPSCounter>);

void FPSCounter::onFirstFrame() {
    timeleft = updateInterval;
    lastSample = engine::frame::realtime();
}

void FPSCounter::onFrame() {
    const double now = engine::frame::realtime();
    const auto passed = static_cast<float>(now - std::exchange(lastSample, now));
    // Two equal readings of the clock would divide by zero below.
    if (passed <= 0) return;
    ++frames;
    timeleft -= passed;
    accum += 1 / passed;
    if (timeleft > 0) return;
    // A mean of rates, not frames over time: frames of 0.01 s and 0.04 s give (100 + 25) / 2 =
    // 62.5, though two frames in 0.05 s make 40 a second.
    fps = accum / static_cast<float>(frames);
    ++gotIntervals;
    accum = 0;
    frames = 0;
    timeleft = updateInterval;
}

std::string FPSCounter::Label() const {
    return engine::format("{0:0.00} | QSetting: {1}", fps, engine::qualityName(engine::qualityLevel()));
}

void FPSCounter::onGui() {
    engine::gui::style().size = 14;
    engine::gui::box({engine::screen::size().x - 160, 10, 150, 40}, Label());
}

}
