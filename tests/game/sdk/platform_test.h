#pragma once

#include "platform/letter.h"
#include "platform/services.h"
#include "tests/game/core/world.h"

#include "engine/device/bridge.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

// The phone's services stand, and every call to them is kept.
struct PlatformTest : CoreTest {
    PlatformTest() {
        platform::start();
        engine::bridge::recordCalls();
    }

    static void frames(int count = 1) {
        for (int i = 0; i < count; ++i) engine::frame::advance(0.02f);
    }
    // Calls made since the last look, by method and arguments: "initLogT(1)".
    std::string takeCalls() {
        std::string text;
        for (const engine::bridge::Call& call : engine::bridge::recordedCalls())
            text += call.method + platform::Arguments(call.arguments).toText() + "\n";
        engine::bridge::recordCalls();
        return text;
    }
    static void closeLetter() {
        frames();
        engine::SceneObject::findComponent<platform::Letter>()->Close();
        frames();
    }
    static void send(const std::string& object, const std::string& method, const std::string& text) {
        engine::bridge::send(object, method, text);
        frames();
    }
};
