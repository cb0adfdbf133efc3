/*
 * Follows one pet whose model isn't among the resources through failed downloads, a good one and a
 * new start. The downloads come from file addresses in a temporary folder, so no server is needed.
 * The version kept for the item shows how each attempt was judged, and a listener hears of
 * success.
 */
#include "game/app/game_model_helper.h"
#include "game/core/tables/item_manager.h"

#include "engine/base/files.h"
#include "engine/device/device.h"
#include "engine/resources/pack.h"
#include "engine/scene/frame.h"
#include "engine/web/web.h"

#include <gtest/gtest.h>

using namespace game;

// Waiting for the requests before each frame makes a download take a number of frames, not an
// amount of real time.
static void frames(int count) {
    for (int i = 0; i < count; ++i) {
        ASSERT_TRUE(engine::web::waitForAll(5));
        engine::frame::advance(0.02f);
    }
}

TEST(ModelFamilies, DownloadWhatIsMissing) {
    engine::files::useFreshPersistentFolder();
    const std::string folder = engine::files::makeTemporaryFolder();
    SceneObject::create("Items").add<ItemManager>();
    auto& family = SceneObject::createPrototype("Pets").add<GameModelHelper>();
    family.m_itemIDStart = ItemIDCustom::Pet;
    family.carrierPathName = "Players/Prefab/PetPrefab";
    family.modelPath = "Nowhere/Pet_{0}";
    // For item 32 the {0} becomes 2, so the pack is looked for in "pet2", the file written further
    // down.
    family.assetBundleFileName = "file://" + folder + "/pet{0}";
    engine::clone(family.object());
    GameModelHelper* const pets = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Pet);
    frames(40);
    ASSERT_FALSE(pets->HasModel(32));

    std::vector<int32_t> heard;
    const CallBack_Void_I listener = [&](int32_t itemID) { heard.push_back(itemID); };
    GameModelHelper::addListener(listener);
    const auto download = [&] {
        pets->DownloadAsset(32);
        frames(3);
    };
    // Without a network the version stays 1. A missing file then raises it to 2, and a pack that
    // lacks Pet_2.xml to 3.
    engine::device().networkOverride = engine::Network::None;
    download();
    EXPECT_EQ(pets->getVersionByItemID(32), 1) << "the pack isn't to blame";
    engine::device().networkOverride = engine::Network::Local;
    download();
    EXPECT_EQ(pets->getVersionByItemID(32), 2);
    engine::files::write(folder + "/pet2", engine::writePack({{"Other.xml", "<object/>"}}));
    download();
    EXPECT_EQ(pets->getVersionByItemID(32), 3) << "a pack without the model is as good as none";
    EXPECT_TRUE(heard.empty());

    engine::files::write(folder + "/pet2", engine::writePack({{"Pet_2.xml", "<object/>"}}));
    download();
    EXPECT_EQ(heard, std::vector<int32_t>{32});
    ASSERT_TRUE(pets->HasModel(32));
    EXPECT_TRUE(pets->loadModle(32).modelObj->child("Pet"));
    // The listener refers to `heard`, so it has to go before that vector does.
    GameModelHelper::removeListener(listener);

    // With the source gone and the helper destroyed, the new clone can't download the model again.
    engine::files::remove(folder + "/pet2");
    engine::destroyNow(&pets->object());
    engine::clone(family.object());
    frames(40);
    EXPECT_TRUE(GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Pet)->HasModel(32))
        << "the next start finds what was kept";
    engine::destroyNow(&family.object());
}
