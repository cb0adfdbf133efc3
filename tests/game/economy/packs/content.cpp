// What the tables of prices, packs, VIP levels and the store name must be there.
#include "tests/game/economy/shop_test.h"

#include "game/core/tables/file_util.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/economy/store/store_manager.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/ui/localisation/lang_version_item.h"

#include "engine/base/text.h"

#include <set>

using namespace economy_test;

namespace {

// Loads the game's tables and checks that what a row names is there: items, pay rows, sprites and
// texts. SetUp gathers the language table into two sets, then fills the pay rows and the bonuses,
// which the tests read without loading them themselves. Prices, packs, VIP levels and store
// entries all pass the items they name through expectItem, which calls expectSprite for the
// pictures.
struct ShopContent : ShopTest {
    std::set<std::string> texts, keys;

    void SetUp() override {
        ShopTest::SetUp();
        std::vector<LangVersionItem> table;
        FileUtil::loadConfig("languageConfig", table);
        // Both inserts belong to the loop. Item texts are looked up by their CHS wording, store
        // prices and VIP descriptions by their key, hence two sets.
        for (const LangVersionItem& text : table) texts.insert(text.CHS), keys.insert(text.langKey);
        PayConfigManager::Initialize();
        AdditionManager::instance().init();
    }
    void expectItem(int32_t id) const {
        // ASSERT leaves only this function, so the caller goes on with its next check. Without it,
        // GetItem would be asked for an id that the table lacks.
        ASSERT_TRUE(items->getItems().contains(id)) << id;
        EXPECT_NE(id, static_cast<int32_t>(ItemID::Magnet)) << "runs use the plain one";
        const auto item = items->GetItem(id);
        // Each text is cut at | and then at ;, and each line is looked up by itself: "a;b|c" asks
        // for a, b and c.
        for (const std::string& text : {item->name, item->description})
            for (const std::string& part : engine::split(text, "|"))
                for (const std::string& line : engine::split(part, ";"))
                    EXPECT_TRUE(texts.contains(line)) << id << ": no text for " << line;
        for (const std::string& name : engine::split(item->spriteName, "|")) expectSprite(name);
    }
    static void expectSprite(const std::string& name) {
        EXPECT_FALSE(engine::resources::findFile("Sprites/Common/" + name, ".png").empty()) << name;
    }
};

}

TEST_F(ShopContent, EveryPriceCanBePaid) {
    ASSERT_FALSE(PayConfigManager::configs.empty());
    for (const auto& [id, row] : PayConfigManager::configs) {
        const bool isForFragments = row->buyInFragmentId != -1;
        // Both sides must agree. A row with fragment id 5 and price 0 fails, and so does one with
        // id -1 and price 3.
        EXPECT_EQ(isForFragments, row->priceInFragment > 0) << id;
        if (isForFragments) expectItem(row->buyInFragmentId);
        EXPECT_EQ(row->priceInMoney, 0) << id << " can't be earned";
    }
    for (const int32_t id : {42, 43, 100}) EXPECT_TRUE(PayConfigManager::getPayConfig(id)) << id;
}

TEST_F(ShopContent, PacksAndVIPLevelsHoldWhatThereIs) {
    for (const auto& record : PackageManager::instance().IData()) {
        const auto pack = std::dynamic_pointer_cast<PackageConfigUI>(record);
        expectItem(pack->itemID);
        EXPECT_TRUE(PayConfigManager::getPayConfig(pack->unlockPayID)) << pack->itemID;
        for (const auto& gift : pack->listItemReward()) expectItem(gift->itemId);
        const size_t gifts = pack->listItemReward().size();
        EXPECT_TRUE(pack->itemID == 800 || (gifts >= 3 && gifts <= 5))
            << pack->itemID << " can't say what it gives";
        // Nothing has been bought in this test, so isGet must still be false. Pack 800 is let off,
        // as it counts as owned even with no gifts.
        EXPECT_TRUE(pack->itemID == 800 || !pack->isGet()) << pack->itemID << " can't be bought";
    }
    for (const auto& record : VIPManager::instance().IData()) {
        const auto level = std::dynamic_pointer_cast<VipMessage>(record);
        expectItem(level->itemID), expectItem(level->bindItemId);
        for (const auto& gift : level->getRewards()) expectItem(gift->itemId);
        EXPECT_TRUE(PayConfigManager::getPayConfig(level->unlock)) << level->itemID;
        const auto bonus = AdditionManager::instance().GetAddition(level->additionId);
        EXPECT_EQ(bonus->privilegeAddValue, 1) << "another try after a lost level";
        const std::vector<std::string> privileges = engine::split(bonus->desc, "|");
        for (size_t i = 0; i < privileges.size(); ++i) {
            // The part before the first ; names the sprite. The place in the list picks the key,
            // counted from 1: i = 0 asks for KeyVipDesc1.
            expectSprite(engine::split(privileges[i], ";").front());
            EXPECT_TRUE(keys.contains(engine::str("KeyVipDesc", i + 1)));
        }
    }
}

TEST_F(ShopContent, TheStoreSellsWhatThereIs) {
    GameHelper::_evtIsHasADS = [](int32_t) { return true; };
    engine::device().simCarrier = "CM";
    for (const char* profile : {"gp", "ios", "domestic"}) {
        engine::useProfile(profile);
        StoreManager& store = StoreManager::instance();
        // The manager is shared by all rounds, so it must load again after the profile changes, or
        // later rounds would check the entries of an earlier one.
        store.LoadConfig();
        // An empty store would let the loop below pass without checking anything.
        ASSERT_GT(store.getCount(), 0) << profile;
        for (int32_t i = 0; i < store.getCount(); ++i) {
            const auto entry = store.getStoreItemByIndex(i);
            expectItem(entry->itemId), expectSprite(entry->iconName);
            EXPECT_TRUE(texts.contains(entry->desc)) << entry->desc;
            EXPECT_TRUE(keys.contains(entry->price)) << entry->price;
        }
    }
}
