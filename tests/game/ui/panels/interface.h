/*
 * Gives the panel tests a canvas object with the UI manager and three panels, A, B and C, that
 * fill it. Panels append to a static trace when they are told something, and take() hands it over
 * and empties it.
 */
#pragma once

#include "game/core/helper/game_helper_panels.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/describe.h"
#include "engine/input/input.h"
#include "engine/scene/frame.h"
#include "tests/engine/resources/content.h"

#include <string>
#include <utility>

// The interface's root, and panels that write down what they hear.
struct InterfaceTest : ContentTest {
    static inline std::string trace;
    game::UIManager* ui = nullptr;

    void SetUp() override {
        ContentTest::SetUp();
        engine::files::useFreshPersistentFolder();
        for (const char* name : {"A", "B", "C"})
            write(std::string("UI/") + name + ".xml", R"(<object anchors="fill"><Heard/></object>)");
        ui = &engine::SceneObject::create("Canvas").add<game::UIManager>();
        step();
    }
    static void step(int frames = 1) {
        for (int i = 0; i < frames; ++i) engine::frame::advance(0.02f);
    }
    static void press(engine::Key key) {
        // Down and up get a frame each, so that neither edge is lost within a single frame.
        engine::input::feedKey(key, true);
        step();
        engine::input::feedKey(key, false);
        step();
    }
    static std::string take() { return std::exchange(trace, {}); }
};
