/*
 * Plays the log tool's view and the frame rate counter with simulated frames and touches. wait()
 * steps the frames, tap() feeds a touch and gives it frames to be noticed, and open() shows the
 * view. The button test is one chain of taps in which a tap can change what the next ones hit, so
 * their order matters.
 */
#include "game/core/log/tobrin_log.h"
#include "game/core/widgets/tobrin_fps.h"
#include "game/core/widgets/tobrin_tool_view.h"

#include "engine/input/input.h"
#include "engine/input/screen.h"
#include "engine/render/graphics.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

#include <cstdlib>

using namespace game;
namespace frame = engine::frame;

namespace {

// Goes in steps of 0.02 seconds, so wait(0.04f) makes two frames.
void wait(float seconds) {
    for (float t = 0; t < seconds; t += 0.02f) frame::advance(0.02f);
}

// From the picture's top left.
void tap(float x, float y) {
    // Touches count y from the bottom: in a window 1280 high, 20 from the top becomes 1260.
    const engine::Vector2 place{x, engine::screen::size().y - y};
    engine::input::feedTouch(0, engine::TouchPhase::Begin, place);
    wait(0.04f);
    engine::input::feedTouch(0, engine::TouchPhase::End, place);
    wait(0.04f);
}

// The second Show() must find the first view instead of creating another.
TobrinToolView& open() {
    TobrinToolView::Show();
    TobrinToolView::Show();
    EXPECT_EQ(engine::SceneObject::findComponents<TobrinToolView>().size(), 1u);
    wait(0.04f);
    return *TobrinToolView::instance;
}

}

TEST(ToolView, KeepsTheLogInBounds) {
    TobrinToolView::Log("nobody is there");
    TobrinToolView& view = open();
    TobrinLog::hasTime = false;
    TobrinLog::Log("路", 1);
    EXPECT_EQ(view.logText(), "\n[0](路), (1)");
    // With a filter set, a line that doesn't contain it is dropped and takes no number: after sky
    // the next line is still [2].
    view.logFindStr = "ro";
    view.LogSelf("road");
    view.LogSelf("sky");
    EXPECT_EQ(view.logText(), "\n[0](路), (1)\n[1]road");

    view.logFindStr.clear();
    const std::string before = view.logText();
    // Fills the log to 8193 UTF-16 units: 20 are there, the line's break and number take 4, and
    // 8169 x's the rest. The next line cuts 4096 from the front, which leaves 4097 x's.
    view.LogSelf(std::string(8193 - engine::toUtf16(before).size() - 4, 'x'));
    EXPECT_EQ(engine::toUtf16(view.logText()).size(), 8193u);
    view.LogSelf("y");
    EXPECT_EQ(view.logText(), std::string(8193 - 4096, 'x').append("\n[3]y"));
}

TEST(ToolView, ItsButtonsWork) {
    TobrinToolView& view = open();
    ASSERT_EQ(view.btnW, 90);
    ASSERT_EQ(view.btnH, 80);
    const auto press = [](int column, int row = 0) { tap(45.0f + 90.0f * column, 40.0f + 80.0f * row); };
    press(0);
    EXPECT_TRUE(view.isToolMini);
    press(2);
    tap(20, 20);
    EXPECT_FALSE(view.isToolMini);
    press(2);
    press(4, 1);
    EXPECT_EQ(frame::timeScale(), 3.0f);
    press(2);
    EXPECT_EQ(frame::timeScale(), 0.0f);
    // This has to work at time scale 0. Column 1 restores the speed here, but after columns 0 and
    // 3 it switches the frame rate counter.
    press(1);
    EXPECT_EQ(frame::timeScale(), 1.0f);
    press(0);
    press(3);
    press(1);
    EXPECT_TRUE(view.fpsObj);
    press(1);
    EXPECT_FALSE(view.fpsObj);
    press(0);
    press(1);
    TobrinLog::Warning("一行很长的日志 {0}", std::string(100, 'w').append(" and more words to wrap"));
    if (const char* file = std::getenv("TOOL_PICTURE")) wait(0.1f), engine::graphics::savePicture(file);
    press(1);
    EXPECT_FALSE(TobrinLog::IsOpen());
    EXPECT_EQ(view.logText(), "");
    press(1);
    EXPECT_TRUE(TobrinLog::IsOpen());
}

TEST(FrameRate, CountsRealTimeAndTakesQuickTaps) {
    engine::screen::setWindowSize(720, 1280);
    auto& counter = engine::SceneObject::create("fps").add<TobrinFPS>();
    frame::setTimeScale(0.2f);
    wait(1.2f);
    // Steps of 0.02 seconds are 50 frames a second in real time. Counted in scaled time, 0.004 a
    // step, they would be 250.
    EXPECT_NEAR(counter.fpsNum, 50, 2);
    frame::setTimeScale(1);
    EXPECT_NEAR(counter.labRec.width, 151.2f, 0.01f);
    for (int i = 0; i < 3; ++i) tap(50, 20);
    EXPECT_FALSE(counter.speedBln) << "the first only begins the row";
    tap(50, 20);
    EXPECT_TRUE(counter.speedBln);
    EXPECT_EQ(counter.GetSpeedLab(), "\nTS:1");
    // The last of five, 90 wide from 180 on.
    tap(180 + 4 * 99 + 45, 426 + 30);
    EXPECT_EQ(frame::timeScale(), 3.0f);
    if (const char* file = std::getenv("FPS_PICTURE")) engine::graphics::savePicture(file);
}
