/*
 * Starts the managers the menu tests need on a fresh save folder, with data set up before
 * rendering, and lets tests pass time.
 */
#pragma once

#include "game/app/data_controller.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/files.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

// The menus' long-lived objects.
struct ModelsTest : testing::Test {
    ModelsTest() {
        engine::files::useFreshPersistentFolder();
        engine::useProfile("gp");
        for (const char* part : {"Managers/Platform", "Managers/Interface", "Managers/PlayerData"})
            clone(*engine::resources::loadTemplate(part));
        seconds(1);
        game::DataController::instance->initData();
        game::DataController::instance->initRender();
    }
    // Runs frames of 0.02 s; the 0.001 margin keeps a float remainder from adding one, so 0.1
    // gives five frames.
    static void seconds(float time) {
        for (; time > 0.001f; time -= 0.02f) engine::frame::advance(0.02f);
    }
    static std::shared_ptr<game::Item> item(int32_t id) { return game::ItemManager::instance->GetItem(id); }
};
