/*
 * Gives interface tests a canvas and a finger that moves in canvas units. add puts objects on the
 * canvas, and the touch functions feed input and then run a frame, so a press and its release
 * reach the interface in separate frames. They are static and also work where no Stage has been
 * made.
 */
#pragma once

#include "engine/input/input.h"
#include "engine/input/screen.h"
#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"

#include <gtest/gtest.h>

#include <string>

// A canvas to put things on, and a finger. Places are canvas units around the centre.
struct Stage {
    engine::Canvas& canvas = engine::SceneObject::create("Canvas").add<engine::Canvas>();

    template <class T = engine::Image>
    T& add(const std::string& name, engine::Vector2 place, engine::Vector2 size,
           engine::SceneObject* parent = nullptr) {
        // Without a parent the object goes straight onto the canvas; later ones are drawn over
        // earlier ones.
        engine::SceneObject& object = engine::SceneObject::create(name, parent ? parent : &canvas.object());
        engine::RectLayout layout;
        layout.anchoredPosition = place;
        layout.sizeDelta = size;
        object.setLayout(layout);
        return object.add<T>();
    }

    static void step(int frames = 1) {
        // Frames last a sixtieth of a second, so 60 steps are one second.
        for (int i = 0; i < frames; ++i) engine::frame::advance(1.0f / 60);
    }
    static void touch(engine::TouchPhase phase, engine::Vector2 place) {
        engine::input::feedTouch(0, phase, engine::screen::fromCanvas(place));
        step();
    }
    static void press(engine::Vector2 place) { touch(engine::TouchPhase::Begin, place); }
    static void moveTo(engine::Vector2 place) { touch(engine::TouchPhase::Move, place); }
    static void release(engine::Vector2 place) { touch(engine::TouchPhase::End, place); }
    static void tap(engine::Vector2 place) { press(place), release(place); }
    static void drag(engine::Vector2 from, engine::Vector2 to, int frames = 10) {
        press(from);
        // The press already stands at from, so the moves begin one share further on and the last
        // is exactly at to.
        for (int i = 1; i <= frames; ++i)
            moveTo(engine::lerp(from, to, static_cast<float>(i) / static_cast<float>(frames)));
        release(to);
    }
};
