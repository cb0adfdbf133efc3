/*
 * Checks which entries the store's table has under each of three profiles: those that other offers
 * look up must be there, and those that need a video or a certain SIM card must be missing where
 * these cannot be had. There is one store manager for all cases, so the table is loaded anew after
 * each change of profile. The hook that tells whether there are videos is set before the first
 * loading.
 */
#include "tests/game/economy/shop_test.h"

#include "game/economy/store/store_manager.h"

using namespace economy_test;

TEST(Catalogue, HasWhatTheOffersNeedInEachStore) {
    engine::files::useFreshPersistentFolder();
    SceneObject::create("Items").add<ItemManager>();
    GameHelper::_evtIsHasADS = [](int32_t) { return true; };
    StoreManager& store = StoreManager::instance();
    for (const char* profile : {"gp", "ios", "domestic"}) {
        engine::useProfile(profile);
        store.LoadConfig();
        for (const auto& [id, count] :
             {std::pair{diamond, 70}, {diamond, 180}, {coin, 10000}, {coin, 30000}}) {
            const auto entry = store.getStoreItemByItemIDCount(id, count);
            // Ends the test if the entry is missing, since the next check reads from it.
            ASSERT_TRUE(entry) << profile << " " << count;
            EXPECT_FALSE(entry->iconConfirm().empty());
        }
        EXPECT_TRUE(store.getStoreItemByFish());
        EXPECT_EQ(store.getStoreItemByItemIDCount(diamond, 10)->price, StoreItemModel::forVideo);
        // Indices begin at 0, so the count itself is the first one without an entry.
        EXPECT_FALSE(store.getStoreItemByIndex(store.getCount()));
    }
}

TEST(Catalogue, LeavesOutWhatCannotBeHad) {
    engine::files::useFreshPersistentFolder();
    SceneObject::create("Items").add<ItemManager>();
    GameHelper::_evtIsHasADS = [](int32_t) { return false; };
    StoreManager& store = StoreManager::instance();
    // The hook says no in all three cases, yet ios keeps its entry paid by a video. Item 130 is
    // expected only for domestic with the card CM.
    struct {
        const char *profile, *card;
        bool hasVideo, hasPrivileges;
    } const cases[] = {{"gp", "", false, false}, {"ios", "", true, false}, {"domestic", "CM", false, true}};
    for (const auto& c : cases) {
        engine::useProfile(c.profile);
        engine::device().simCarrier = c.card;
        // Loads by way of the message that a new table has arrived, where the test above calls the
        // loading directly.
        store.OnConfigUpdateResult("shopCfg");
        EXPECT_EQ(store.getStoreItemByItemIDCount(diamond, 10) != nullptr, c.hasVideo) << c.profile;
        EXPECT_EQ(store.getStoreItemByItemIDCount(130, 1) != nullptr, c.hasPrivileges) << c.profile;
    }
}
