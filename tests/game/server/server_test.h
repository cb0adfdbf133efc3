/*
 * Shared ground for the server tests: it brings up the server client from its template and records
 * what the player would be shown. Screens is registered as the client's interface and joins each
 * message, panel and note into one text, which take hands over and clears.
 */
#pragma once

#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "tests/game/sdk/platform_test.h"

#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"

// What the player is told.
struct Screens : game::UIInf {
    std::string told;
    void ShowAlertTip(const std::string& message) override { told += message + "|"; }
    void ShowPanel(const std::string& name, int32_t depth) override {
        told += engine::str("panel ", name, " ", depth, "|");
    }
    game::Ref<game::SceneObject> getPanel(const std::string& name) override {
        return game::SceneObject::find(name);
    }
    void showNotePanel(game::NOTE_FROM from, game::NOTE_REASON reason, const std::string&) override {
        told += engine::str("note ", from, " ", reason, "|");
    }
    std::string take() { return std::exchange(told, {}); }
};

// The server client as the game brings it up.
struct ServerTest : PlatformTest {
    Screens screens;

    void start() {
        engine::clone(*engine::resources::loadTemplate("Managers/Server")).surviveSceneChange();
        // The manager's instance comes with the template, so registering has to follow the clone.
        game::QuorlinManager::instance->RegisterUIInf(screens);
        // Lets the answers of the start-up arrive, then drops its calls so that a test sees just
        // its own.
        frames(2);
        takeCalls();
    }
    void startInEditor() {
        // Set before the client exists, so that it starts up as in the editor.
        engine::device().editor = true;
        start();
    }
    static game::QuorlinSDK& sdk() { return *game::QuorlinManager::instance->quorlinSDK; }
    static int32_t count(int32_t id) { return game::ItemManager::instance->GetItem(id)->Count(); }
    static int32_t level(int32_t id) { return game::ItemManager::instance->GetItem(id)->Level(); }
    using CoreTest::count;
};
