/*
 * Gives the minigame tests a new profile with loaded player data, and helpers that run frames,
 * wait for a state and read what is owned. SetUp runs before each test, so no item carries over to
 * the next.
 */
#pragma once

#include "game/app/data_controller.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/files.h"
#include "engine/base/random.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

// What the player owns and the interface, without a scene.
struct MinigameTest : testing::Test {
    void SetUp() override {
        engine::files::useFreshPersistentFolder();
        engine::useProfile("gp");
        engine::random::seed(7);
        for (const char* part : {"Managers/Platform", "Managers/Interface", "Managers/PlayerData"})
            clone(*engine::resources::loadTemplate(part));
        seconds(1);
        game::DataController::instance->initData();
    }
    static void seconds(float time) {
        for (; time > 0.001f; time -= 1.0f / 60) engine::frame::advance(1.0f / 60);
    }
    // Frames until then; 3000 when it never comes.
    template <class Condition> static int until(Condition&& isThere) {
        // The condition is tested before a frame runs, so a state already reached returns 0. The
        // limit is 50 seconds of game time, and callers compare the result with a smaller number
        // to notice a wait that failed.
        int frames = 0;
        for (; frames < 3000 && !isThere(); ++frames) engine::frame::advance(1.0f / 60);
        return frames;
    }
    static int32_t count(int32_t item) { return game::ItemManager::instance->GetItem(item)->Count(); }
    static void give(int32_t item, int32_t number) { game::ItemManager::instance->AddItem(item, number); }
    static bool isOpen(const char* panel) {
        const engine::SceneObject* found = game::UIManager::instance->GetPanel(panel);
        // A panel that isn't found counts as closed.
        return found && found->isActive();
    }
};
