/*
 * Checks the panel that trades fragments for props, and the toy card panel that opens on top of
 * it. Offers are pressed through the buttons of the real interface, and the results are read from
 * the item table. The interface is made anew for each test, after the item table.
 */
#include "game/core/tables/item_manager.h"
#include "game/economy/store/exchange_panel_ui.h"
#include "game/economy/store/toy_exchange_ui.h"

#include "engine/base/files.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

struct Exchange : testing::Test {
    ItemManager* items = nullptr;

    void SetUp() override {
        engine::files::useFreshPersistentFolder();
        items = &SceneObject::create("Items").add<ItemManager>();
        clone(*engine::resources::loadTemplate("Managers/Interface"));
    }
    int count(int32_t id) const { return items->GetItem(id)->Count(); }
    // Offers are counted from 1 and the list from 0. An offer that isn't there throws instead of
    // pressing another.
    static void press(int offer) {
        ExchangePanelUI::instance->items.at(static_cast<size_t>(offer - 1))
            ->getBelow<engine::Button>()
            ->onClick();
    }
};

}

TEST_F(Exchange, TakesTenFragmentsForAPropAsLongAsThereAreEnough) {
    struct {
        // With 25 fragments, three presses pay twice: 25, 15, 5, and the third finds too few. The
        // first offer shows that exactly 10 are enough, the last that 9 are not.
        int offer, fragment, given, has, presses, left, got;
    } const cases[] = {{1, 1040, 20, 10, 2, 0, 1}, {2, 1041, 3, 25, 3, 5, 2}, {3, 1042, 4, 9, 1, 9, 0}};
    ExchangePanelUI::open();
    for (const auto& c : cases) {
        items->AddItem(c.fragment, c.has);
        // Only the gain is compared, so props owned from the start don't disturb the result.
        const int before = count(c.given);
        for (int i = 0; i < c.presses; ++i) press(c.offer);
        EXPECT_EQ(count(c.fragment), c.left) << "offer " << c.offer;
        EXPECT_EQ(count(c.given) - before, c.got) << "offer " << c.offer;
    }
}

TEST_F(Exchange, OpensTheToyCardsOverItselfAndComesBack) {
    items->AddItem(ItemID::ToyCard2, 7);
    ExchangePanelUI::open();
    ExchangePanelUI::instance->OnGoodsReward();
    ASSERT_TRUE(ToyExchangeUI::instance);
    EXPECT_EQ(UIManager::instance->GetTopPanel(), &ToyExchangeUI::instance->object());
    EXPECT_EQ(ToyExchangeUI::instance->toyCard1Num->text, "0");
    EXPECT_EQ(ToyExchangeUI::instance->toyCard2Num->text, "7");
    EXPECT_FALSE(ToyExchangeUI::instance->exchangeLabel->object().activeSelf());
    // Goes to whichever panel is on top, which was checked above to be the toy cards.
    UIManager::instance->GetTopPanel()->send("OnClose");
    // Closing may take time: 30 frames of 0.02 are 0.6 seconds.
    for (int i = 0; i < 30; ++i) engine::frame::advance(0.02f);
    EXPECT_EQ(UIManager::instance->GetTopPanel(), &ExchangePanelUI::instance->object());
    EXPECT_FALSE(ToyExchangeUI::instance->object().activeSelf());
}
