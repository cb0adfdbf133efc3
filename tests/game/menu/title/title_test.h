/*
 * Clones the managers and the cover scene into an empty profile and lets frames pass, so that a
 * menu test starts from a settled game.
 */
#pragma once

#include "game/app/data_controller.h"
#include "game/menu/title/cover_scene.h"
#include "game/menu/title/select_model_ui.h"

#include "engine/base/files.h"
#include "engine/base/random.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

// The menus' long-lived objects and the flying base, without a road.
struct TitleTest : testing::Test {
    void begin(const char* store = "gp") {
        // Folder, profile and seed are set before the first clone, so whatever the managers read
        // as they start is already the test's own.
        engine::files::useFreshPersistentFolder();
        engine::useProfile(store);
        engine::random::seed(2); // now and then a picture lies on top
        for (const char* part : {"Managers/Platform", "Managers/Interface", "Managers/PlayerData"})
            clone(*engine::resources::loadTemplate(part));
        seconds(1);
        game::DataController::instance->initData();
        clone(*engine::resources::loadTemplate("Scene/CoverScene"));
        seconds(0.5f);
    }
    static void seconds(float time) {
        // Subtracting leaves a tiny rest, which the 0.001 keeps from adding a frame: 0.5 gives 25
        // steps.
        for (; time > 0.001f; time -= 0.02f) engine::frame::advance(0.02f);
    }
    static game::CoverScene& cover() { return *game::CoverScene::instance; }
    static bool isTitleOpen() {
        return game::SelectModelUI::instance && game::SelectModelUI::instance->object().isActive();
    }
};
