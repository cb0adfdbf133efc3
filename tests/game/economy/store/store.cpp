// The store's pages.
#include "tests/game/economy/shop_test.h"

#include "game/economy/store/store_item_ui.h"
#include "game/economy/store/store_manager.h"
#include "game/economy/store/store_ui.h"

#include "engine/base/text.h"
#include "engine/input/screen.h"

using namespace economy_test;

namespace {

// Turns pages and goods into plain text, so that a whole shelf can be compared in one check. For
// example, 70 of item 1 become "1x70 ".
struct Store : ShopTest {
    static StoreUI& store() { return *StoreUI::instance; }
    static std::string named(const StoreItemModel& item) {
        return engine::str(item.itemId, "x", item.count, " ");
    }
    // Cells that are switched off are left out, because a cell without goods on a short page may
    // still hold an entry from before.
    static std::string shown() {
        std::string goods;
        for (const auto& cell : store().m_listStoreItem)
            if (cell->object().activeSelf()) goods += named(*cell->m_item);
        return goods;
    }
};

}

TEST_F(Store, TurnsItsPagesInACircle) {
    play("gp");
    StoreManager::instance().LoadConfig();
    StoreUI::Show();
    const int32_t last = store().getCountPosition() - 1;
    // Going round needs at least two pages; with one, the checks below would tell nothing.
    ASSERT_GT(last, 0);
    const std::string first = shown();
    // Collects the goods of all pages in the order shown. Compared with the whole table, this
    // finds an entry that is missing, doubled or out of place.
    std::string all = first;
    for (int32_t page = 1; page <= last; ++page) {
        store().OnClickNext();
        all += shown();
    }
    std::string goods;
    for (int32_t i = 0; i < store().getCount(); ++i)
        goods += named(*StoreManager::instance().getStoreItemByIndex(i));
    EXPECT_EQ(all, goods);
    // One step on from the last page is the first, and one step back from there is the last again.
    store().OnClickNext();
    EXPECT_EQ(shown(), first);
    store().OnClickPrevious();
    EXPECT_EQ(store().m_index, last);
    // Showing the open store again must keep its page and not begin at the first.
    StoreUI::Show(); // is open already
    EXPECT_EQ(store().m_index, last);
    // The table may change while the last page is shown.
    store().m_index = last + 8;
    // A page beyond the end becomes the last one: with three pages, last is 2, and 10 turns into
    // 2.
    store().Refresh();
    EXPECT_EQ(store().m_index, last);
}

TEST_F(Store, GivesCurrencyAtOnceAndOpensTheScreensOfPacks) {
    play("domestic");
    StoreManager::instance().LoadConfig();
    StoreUI::Show();
    const auto cell = store().m_listStoreItem[0];
    // Puts an entry made here into the first cell and buys it, so the test doesn't depend on what
    // the table offers or on which page.
    const auto tap = [&](int32_t item, int32_t amount) {
        auto entry = std::make_shared<StoreItemModel>();
        entry->itemId = item;
        entry->count = amount;
        entry->iconName = "coin";
        cell->BindItem(entry);
        cell->OnClickBuy();
    };
    const int32_t diamonds = count(diamond);
    tap(diamond, 60);
    EXPECT_EQ(count(diamond), diamonds + 60);
    EXPECT_EQ(tips(), "恭喜您购买成功!");
    tap(diamond, 10); // a video pays those
    // The click alone must not give the 10: the balance is still the one after the 60.
    EXPECT_EQ(count(diamond), diamonds + 60);
    const auto isOpen = [](const char* panel) {
        // A panel that was never opened may not be found at all, which counts as closed.
        const SceneObject* found = UIManager::instance->GetPanel(panel);
        return found && found->activeSelf();
    };
    tap(128, 1); // has its own place
    EXPECT_FALSE(isOpen("UIPackageWaistBand"));
    tap(124, 1);
    EXPECT_TRUE(isOpen("UIPackageWing"));
}

TEST_F(Store, EveryPackOnItsShelvesCanBeLookedAt) {
    GameHelper::_evtIsHasADS = [](int32_t) { return true; };
    for (const char* profile : {"gp", "ios", "domestic"}) {
        play(profile);
        StoreManager::instance().LoadConfig();
        StoreUI::Show();
        // One cell serves every entry in turn, so the pages needn't be turned.
        const auto cell = store().m_listStoreItem[0];
        for (int32_t i = 0; i < StoreManager::instance().getCount(); ++i) {
            const auto entry = StoreManager::instance().getStoreItemByIndex(i);
            // Currency is given at once and has no screen to look at.
            if (entry->itemId == diamond || entry->itemId == coin) continue;
            cell->BindItem(entry);
            EXPECT_TRUE(cell->object().activeSelf()) << profile << " " << entry->itemId;
            cell->OnClickBuy();
            SceneObject* top = UIManager::instance->GetTopPanel();
            EXPECT_NE(top, &store().object()) << profile << " " << entry->itemId;
            // If no screen opened, the store itself is on top. Closing it then would spoil the
            // checks of all entries that follow.
            if (top != &store().object()) top->send("OnClose");
        }
    }
}
