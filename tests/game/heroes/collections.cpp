// Backpacks and companions, with the game's own tables.
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/heroes/backpacks/backpack_config.h"
#include "game/heroes/backpacks/backpack_manager.h"
#include "game/heroes/backpacks/ui_backpack.h"
#include "game/heroes/companions/companion_config.h"
#include "game/heroes/companions/companion_manager.h"
#include "game/heroes/companions/companion_up_down.h"
#include "game/heroes/companions/ui_companion.h"
#include "game/heroes/companions/ui_companion_card.h"
#include "game/heroes/companions/ui_companion_main.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/menu/models/ui_model_show.h"
#include "game/ui/widgets/ui_position_point.h"
#include "tests/game/menu/models/models_test.h"

#include "engine/base/text.h"
#include "engine/ui/text.h"

#include <algorithm>

using namespace game;

namespace {

using Team = std::vector<int32_t>;
// Item id of the backpack on page 1. Page n shows item 499 + n, and page 0 is for the gift.
constexpr int32_t firstBag = 500;

struct Collections : ModelsTest {
    // Adds the difference, so the count ends at exactly 1 whatever it was: 0 gets 1 more, 3 gets 2
    // fewer.
    static void give(int32_t id) { ItemManager::instance->AddItem(id, 1 - count(id)); }
    static int32_t count(int32_t id) { return ItemManager::instance->GetItem(id)->Count(); }
    static int32_t level(int32_t id) { return ItemManager::instance->GetItem(id)->Level(); }
    // Fixed amounts let the tests check a price as 100000 minus what was spent.
    static void rich() {
        ItemManager::instance->AddItem(1, 100000 - count(1));
        ItemManager::instance->AddItem(2, 100000 - count(2));
    }
    static bool isShown(const Ref<SceneObject>& object) { return object->isActive(); }
    template <class T> static bool isShown(const Ref<T>& part) { return part->object().isActive(); }

    static BackpackManager& bags() { return BackpackManager::instance(); }
    // Gives the screen half a second to settle. The reference is to the current instance, so it
    // must be fetched again after the screen is closed.
    static UIBackpack& bagScreen(int32_t page) {
        UIBackpack::Show(page);
        seconds(0.5f);
        return *UIBackpack::instance;
    }

    static CompanionManager& friends() { return CompanionManager::instance(); }
    // Pages count from one, as getCompanionByIndex does.
    static int32_t friendID(int32_t page) { return friends().getCompanionByIndex(page)->itemID; }
    // Goes forward from whichever page is open until the wanted one is reached. The page must
    // exist, or the loop would never end.
    static UICompanionMain& friendScreen(int32_t page) {
        UICompanionMain::Show();
        UICompanionMain& screen = *UICompanionMain::instance;
        while (screen.m_index != page) screen.OnClickNext();
        seconds(0.5f);
        return screen;
    }
};

}

// ---------------------------------------------------------------- backpacks

TEST_F(Collections, ABackpacksPriceListGoesOnWithItsLast) {
    BackpackConfig bag;
    bag.upgradePayConfigID = "31,32,33";
    // Levels count from one, so level 2 takes the second price. Level 9 is past the three entries
    // and keeps the last, 33.
    EXPECT_EQ(bag.getPayConfigIDUpgradeByLevel(2), 32);
    EXPECT_EQ(bag.getPayConfigIDUpgradeByLevel(9), 33);
    bag.upgradePayConfigID = "";
    EXPECT_EQ(bag.getPayConfigIDUpgradeByLevel(1), -1);
    BackpackManager::syncBackpackByItemID(501);
    // The stored value is the page, not the item id: 501 is the second backpack and gives 2. An id
    // of -1 gives 0, for none.
    EXPECT_EQ(GameDataManager::getVali(G_DataType::背包), 2);
    BackpackManager::syncBackpackByItemID(-1);
    EXPECT_EQ(GameDataManager::getVali(G_DataType::背包), 0);
}

TEST_F(Collections, BehindTheLastBackpackLiesAGiftWhilePacksAreLeft) {
    const int32_t last = bags().getBackpackCount();
    UIBackpack& screen = bagScreen(last);
    // From the last backpack the next page is 0, the gift, and from there it goes on to 1. There
    // is one point more than there are backpacks.
    screen.OnClickNextBackpack();
    EXPECT_EQ(screen.m_index, 0);
    EXPECT_EQ(screen.m_positionPoint->m_listNode.size(), static_cast<size_t>(last + 1));
    EXPECT_FALSE(isShown(screen.m_objectInfo));
    EXPECT_EQ(UIModelShow::instance->m_model0->m_item->itemId, 120);
    screen.OnClickNextBackpack();
    EXPECT_EQ(screen.m_index, 1);
    screen.OnClickPreviousBackpack();
    EXPECT_EQ(screen.m_index, 0);

    for (const int32_t pack : {120, 122, 123})
        PackageManager::instance().getPackConfigByItemID(pack)->dealSuccess(DealReason::Unlock, 1);
    // Makes sure that other packs are still on offer, so the gift page closes because of these
    // three and not because the whole list is empty.
    ASSERT_FALSE(GameHelper::getListAvailableUnlock(PackageManager::instance()).empty()) << "others are left";
    EXPECT_NE(screen.m_index, 0) << "nothing is left in it";
    // Set by hand to stand on the first backpack. Going back must now skip page 0 and land on the
    // last one.
    screen.m_index = 1;
    screen.OnClickPreviousBackpack();
    EXPECT_EQ(screen.m_index, last);

    for (int32_t i = 0; i < last; ++i) give(firstBag + i);
    bags().setCurBackpackItemID(firstBag + 2);
    UIBackpack::close();
    UIBackpack::Show();
    // Opened without a page, the screen starts at the backpack being worn: item 502 is on page 3.
    EXPECT_EQ(UIBackpack::instance->m_index, 3);
}

TEST_F(Collections, ABoughtBackpackIsShownAndWornAtOnce) {
    rich();
    UIBackpack& screen = bagScreen(1);
    EXPECT_TRUE(isShown(screen.m_listObjectUnlock.front()));
    screen.OnClickUnlockBackpack();
    // The second click comes at once, before the screen could settle, and must not charge another
    // 1500.
    screen.OnClickUnlockBackpack();
    EXPECT_EQ(count(2), 100000 - 1500) << "paid once";
    EXPECT_EQ(bags().getCurBackpackItemID(), firstBag);
    EXPECT_FALSE(isShown(screen.m_listObjectUnlock.front()));
    const auto& lines = screen.m_listLabelUpgradeInformation;
    EXPECT_NE(lines.at(0)->text, lines.at(2)->text) << "the next level is worth its price";
    EXPECT_FALSE(isShown(screen.m_objectCarry));
    // More clicks than needed: the level has to stop at 5, where the button says that the maximum
    // is reached.
    screen.OnClickQuickUpgrade();
    screen.OnClickQuickUpgrade();
    screen.OnClickUpgradeBackpack();
    EXPECT_EQ(level(firstBag), 5);
    EXPECT_TRUE(isShown(screen.m_objectMax));
    EXPECT_EQ(screen.m_buttonUnlock->m_labelButton->text, GameHelper::GetStrByCHS("已满级"));

    // Receiving the second backpack puts it on without a further call. Paging away and back then
    // brings the first one's carry button up to date.
    give(firstBag + 1);
    screen.OnClickPreviousBackpack();
    screen.OnClickNextBackpack();
    EXPECT_TRUE(isShown(screen.m_objectCarry)) << "another one is worn by now";
    screen.OnClickCarry();
    EXPECT_FALSE(isShown(screen.m_objectCarry));
    EXPECT_EQ(bags().getCurBackpackItemID(), firstBag);
}

TEST_F(Collections, AHeroWearsOneBackpack) {
    SceneObject& hero = SceneObject::create("Hero");
    SceneObject& back = SceneObject::create("back", &hero);
    bags().PutOn(hero, 0);
    EXPECT_TRUE(back.children().empty());
    // The same hero is dressed twice. The first backpack must be gone when the second hangs there,
    // so one child remains each time.
    for (const int32_t bag : {firstBag, firstBag + 1}) {
        bags().setCurBackpackItemID(bag);
        bags().PutOn(hero, 2);
        // A frame passes before counting, so that the removal of the old backpack can take effect.
        engine::frame::advance(0.02f);
        EXPECT_EQ(back.children().size(), 1u);
    }
}

// ---------------------------------------------------------------- companions

TEST_F(Collections, AFourthCompanionTakesTheLastPlace) {
    for (int32_t page = 1; page <= 4; ++page) give(friendID(page));
    // Three places are filled in turn, and the fourth companion replaces the third: 1, 2, 4.
    for (int32_t page = 1; page <= 4; ++page) friendScreen(page).OnClickCarry();
    EXPECT_EQ(friends().getCurrentItemIDs(), (Team{friendID(1), friendID(2), friendID(4)}));
    UICompanionMain& screen = friendScreen(1);
    // Carrying someone who is already in the team takes them out. The others move up and the free
    // place, -1, goes to the end.
    screen.OnClickCarry();
    EXPECT_EQ(friends().getCurrentItemIDs(), (Team{friendID(2), friendID(4), -1}));
    EXPECT_TRUE(isShown(screen.m_down));
    EXPECT_FALSE(isShown(screen.m_up));
    // Places count from zero, so this is the second one. A filled place opens its companion's
    // page, here 4.
    screen.OnClickCompanionButton(1);
    EXPECT_EQ(screen.m_index, 4);
    screen.OnClickCompanionButton(2);
    EXPECT_EQ(friends().getCurrentItemIDs(), (Team{friendID(2), friendID(4), -1})) << "he is there already";
}

TEST_F(Collections, AnEmptyPlaceOffersTheCompanionOnThePage) {
    rich();
    UICompanionMain& screen = friendScreen(2);
    screen.RefreshCompanionBattle();
    EXPECT_EQ(friends().getCurrentItemIDs(), (Team{-1, -1, -1})) << "nobody comes along unbought";
    // The third place is empty and the companion on the page isn't owned, so the click opens an
    // offer to buy.
    screen.OnClickCompanionButton(2);
    ASSERT_TRUE(isShown(UIUniversalView::instance));
    UIUniversalView::instance->OnClickOK();
    // A second confirmation must not pay again; the count below allows for 2000 once.
    UIUniversalView::instance->OnClickOK();
    seconds(1);
    EXPECT_EQ(count(2), 100000 - 2000);
    // The bought companion goes to the first free place, not to the one that was clicked.
    EXPECT_EQ(friends().getCurrentItemIDs(), (Team{friendID(2), -1, -1}));
    // The offer may be destroyed or just hidden, and either will do.
    EXPECT_FALSE(UIUniversalView::instance && isShown(UIUniversalView::instance));
    EXPECT_TRUE(isShown(screen.m_listObjectUpgrade.front()));
    EXPECT_EQ(screen.m_listTextPropertyName.front()->text, GameHelper::GetStrByCHS("战斗力"));
    screen.OnClickQuickUpgrade();
    EXPECT_EQ(level(friendID(2)), 5);
    EXPECT_TRUE(isShown(screen.m_objectMax));
    EXPECT_FALSE(isShown(screen.m_listTextProperty.back()));
    EXPECT_FALSE(isShown(screen.m_listTextPropertyName.back())) << "a name without a value";
}

TEST_F(Collections, CompanionsAreChosenBeforeALevel) {
    rich();
    give(friendID(1));
    int starts = 0;
    UICompanion::Show([&] { ++starts; });
    UICompanion& screen = *UICompanion::instance;
    // Two cards across make pages of four. Refresh has to follow for the new width to count.
    screen.width = 2;
    screen.Refresh(true);
    screen.OnClickNext();
    // Counts the cards visible now. Six cards give pages of 4 and 2, and the page after the last
    // is the first again.
    const auto shown = [&] {
        return std::count_if(screen.m_listCompanionCard.begin(), screen.m_listCompanionCard.end(),
                             [](const auto& card) { return isShown(card); });
    };
    EXPECT_EQ(shown(), 2) << "six cards on pages of four";
    screen.OnClickNext();
    EXPECT_EQ(shown(), 4);

    screen.ChooseCompanion(friends().getCompanionByIndex(1));
    EXPECT_EQ(friends().getCurrentFighting(), 0) << "nobody was asked for";
    // Opens the choice for the first place. Without such a click a chosen companion is ignored, as
    // the line above shows.
    screen.OnClickCompanion0();
    screen.m_listCompanionCard[0]->OnClickChoose();
    screen.OnClickCompanion1();
    EXPECT_TRUE(isShown(screen.m_listCompanionCard[1]->m_objectGetNot));
    // This companion isn't owned yet, so choosing it leads to an offer. Confirming that buys it
    // and puts it in the second place.
    screen.m_listCompanionCard[1]->OnClickChoose();
    UIUniversalView::instance->OnClickOK();
    EXPECT_EQ(friends().getCurrentItemIDs(), (Team{friendID(1), friendID(2), -1}));
    EXPECT_FALSE(isShown(screen.m_objectChoosing));
    screen.OnClickCompanion2(); // and then nobody else
    // Starting also ends the choice that is still open and moves the screen aside. Of the two
    // clicks on start, just one may reach the callback.
    screen.OnClickStartGame();
    EXPECT_FALSE(isShown(screen.m_objectChoosing));
    EXPECT_EQ(screen.object().localPosition().x, 9999) << "it hides the level";
    screen.OnClickStartGame();
    EXPECT_EQ(starts, 1);
}
