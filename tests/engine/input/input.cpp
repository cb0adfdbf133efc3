/*
 * Tests input, window focus and the mapping between window and canvas. Fed touches and keys take
 * effect when a frame advances, and what was pressed and released between two frames is spread
 * over several, so that game code can see each stage.
 */
#include "engine/input/input.h"

#include "engine/input/screen.h"
#include "engine/input/window.h"
#include "engine/scene/frame.h"

#include <SDL2/SDL.h>
#include <gtest/gtest.h>

using namespace engine;

TEST(Input, AQuickTapIsSeenDownThenUp) {
    input::feedTouch(0, TouchPhase::Begin, {10, 20});
    input::feedTouch(0, TouchPhase::End, {12, 20});
    input::feedKey(Key::Up, true);
    input::feedKey(Key::Up, false);
    frame::advance(0.02f);
    EXPECT_TRUE(input::isPointerDown());
    EXPECT_FALSE(input::isPointerUp());
    frame::advance(0.02f);
    EXPECT_FALSE(input::isPointerDown());
    EXPECT_TRUE(input::isPointerUp());
    // From x 10 at the start to 12 at the end.
    EXPECT_FLOAT_EQ(input::touches()[0].moved.x, 2);
    EXPECT_TRUE(input::isDown(Key::Up));
    EXPECT_FLOAT_EQ(input::axis("Vertical"), 1);
    // The touch was gone one frame after its end, and the key reports its release only now.
    frame::advance(0.02f);
    EXPECT_TRUE(input::touches().empty());
    EXPECT_TRUE(input::isUp(Key::Up));
    EXPECT_FALSE(input::isHeld(Key::Up));
}

TEST(Input, OnlyTheFirstFingerCountsWithoutMultiTouch) {
    input::setMultiTouch(false);
    input::feedTouch(0, TouchPhase::Begin, {10, 20});
    input::feedTouch(1, TouchPhase::Begin, {30, 20});
    frame::advance(0.02f);
    EXPECT_EQ(input::touches().size(), 1u);
}

TEST(Window, KnowsWhenThePlayerIsElsewhere) {
    ASSERT_TRUE(window::open("tests", window::Kind::Offscreen));
    // Puts a made-up event into the SDL queue and pumps it, so no real window manager has to take
    // part.
    const auto isLeftAfter = [](SDL_WindowEventID what) {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = static_cast<Uint8>(what);
        SDL_PushEvent(&event);
        window::pump();
        return window::isLeft();
    };
    EXPECT_FALSE(isLeftAfter(SDL_WINDOWEVENT_SHOWN)) << "it never had the keyboard";
    // Twice, since coming back has to clear the state for the next time.
    for (int time = 0; time < 2; ++time) {
        EXPECT_FALSE(isLeftAfter(SDL_WINDOWEVENT_FOCUS_GAINED));
        EXPECT_TRUE(isLeftAfter(SDL_WINDOWEVENT_FOCUS_LOST));
        EXPECT_TRUE(isLeftAfter(SDL_WINDOWEVENT_MINIMIZED));
    }
}

TEST(Screen, ThePictureIsLetterboxed) {
    screen::setWindowSize(1920, 1080);
    EXPECT_FLOAT_EQ(screen::size().y, 1080);
    // The canvas is 720 by 1280 around its middle. At a height of 1080 it is 607.5 wide, which
    // leaves (1920 - 607.5) / 2 = 656.25 on each side.
    EXPECT_NEAR(screen::picture().x, 656, 1);
    const Vector2 corner = screen::toCanvas(screen::size());
    EXPECT_FLOAT_EQ(corner.x, 360);
    EXPECT_FLOAT_EQ(corner.y, 640);
    EXPECT_LT(distance(screen::fromCanvas(corner), screen::size()), 0.01f);
}
