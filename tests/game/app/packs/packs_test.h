/*
 * Sets up the phone, the interface and the data controller before the pack engine starts, and then
 * lets some frames pass. The helpers ask the game's own singletons, so a test sees what the game
 * would see.
 */
#pragma once

#include "game/app/data_controller.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/app/packs/ui_asset_bundle_download_tip.h"
#include "platform/phone.h"
#include "tests/game/sdk/platform_test.h"

#include "engine/resources/resources.h"
#include "engine/ui/control.h"

// A phone whose store has all packs, and a game that came without them.
struct PacksTest : PlatformTest {
    PacksTest() {
        platform::Phone::Know("packs", R"({"seconds": 0.5})");
        engine::SceneObject::create("Phone").add<platform::Phone>();
        engine::clone(*engine::resources::loadTemplate("Managers/Interface"));
        // Without this the game would take all packs as included and never ask the phone.
        engine::SceneObject::create("Data").add<game::DataController>().isAllResourcePackage = false;
        game::AppBundleUtils::initEngine();
        frames();
    }

    static bool has(const std::string& pack) { return game::AppBundleAgent::HasAssetInLocal(pack, pack); }
    static game::Component& host() { return *game::DataController::instance; }
    // A tip that was never created counts as closed.
    static bool isTipOpen() {
        const auto tip = game::UIAssetBundleDownloadTip::instance;
        return tip && tip->object().isActive();
    }
};
