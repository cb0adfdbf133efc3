/*
 * Opens the title screen and tries what it decides for itself: who may go on, what is paid back
 * for old pets, which badges show, and what the back key closes. The tests call begin and then
 * open, which starts the cover without its arrival and so brings up SelectModelUI. State that the
 * title reads on opening, such as owned items, has to be in place before open; later changes reach
 * it through Refresh, an event or a press.
 */
#include "tests/game/menu/title/title_test.h"

#include "game/core/tables/item_manager.h"
#include "game/core/tables/md5_code.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/pets/eggs/open_egg_ui.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_manager.h"
#include "game/pets/screens/compensation_pet_ui.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/server/mail_events.h"
#include "game/ui/dialogs/exit_ui.h"

#include "engine/device/preferences.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

using namespace game;

namespace {

struct Title : TitleTest {
    // The default skips the planes' arrival, so 0.1 s is enough for the title to come up. Before
    // that title() has no instance to refer to.
    static void open(bool isFirst = false) {
        CoverScene::isFirstShowCover = isFirst;
        cover().StartCoverScene();
        seconds(0.1f);
    }
    static SelectModelUI& title() { return *SelectModelUI::s_instance; }
};

struct Store {
    const char* name;
    bool isAtHome; // sold there: asks for an agreement
};
struct TitleOf : Title, testing::WithParamInterface<Store> {};

}

TEST_P(TitleOf, LetsInWhoHasAgreed) {
    // The device is set before begin, so that starting up already sees it; the pay area follows
    // afterwards, because it needs the DataController that begin brings.
    if (GetParam().isAtHome) engine::device().isDomesticIos = true;
    begin(GetParam().name);
    if (GetParam().isAtHome) DataController::instance->curPayType = IOSPayArea::国内版;
    open();
    if (GetParam().isAtHome) {
        ASSERT_FALSE(title().privacy->isChecked());
        EXPECT_TRUE(title().privacyArrow->isActive());
        // Without the tick a press only shows the tip. The second press, 2 s later, starts its
        // time again: the tip is still there 2 s after that press and gone after 3.2 s.
        title().OnClickAvantrue();
        seconds(2);
        title().OnClickAvantrue();
        EXPECT_TRUE(isTitleOpen());
        seconds(2);
        EXPECT_TRUE(title().privacyTip->isActive()) << "asked again, it stays longer";
        seconds(1.2f);
        EXPECT_FALSE(title().privacyTip->isActive());
        // Refused presses are counted too.
        EXPECT_EQ(DataController::MainStartButtonClickTimes(), 2);
        title().privacy->setChecked(true);
        seconds(0.1f);
        EXPECT_FALSE(title().privacyArrow->isActive());
    }
    EXPECT_EQ(title().privacyRow->isActive(), GetParam().isAtHome) << "shown to who reads Chinese";
    // Holds for all three stores, including those that show no agreement.
    EXPECT_TRUE(DataController::HasClickPrivacy());
    title().OnClickAvantrue();
    seconds(0.5f);
    EXPECT_FALSE(isTitleOpen());
    EXPECT_TRUE(SelectModelUI::hasReadClick());
}

// The store's name becomes part of the test's name, where googletest takes letters, digits and
// underscores but no spaces or dashes.
INSTANTIATE_TEST_SUITE_P(Stores, TitleOf,
                         testing::Values(Store{"gp", false}, Store{"ios", false}, Store{"domestic", true}),
                         [](const auto& info) { return info.param.name; });

TEST_F(Title, ReturnsWhatOldPetsCost) {
    begin();
    SceneObject::create("Lessons").add<TutorialManager>();
    const auto price = [](int32_t id) { return PayConfigManager::getPayConfig(id); };
    ItemManager& items = *ItemManager::instance;
    items.AddItem(31, 1);
    items.AddItem(40, 1);
    const auto pet = items.GetItem(31);
    const auto unlock = price(PetManager::instance().GetAllPetAttribute().front()->getPayConfigIDUnlock());
    int32_t coins = unlock ? unlock->priceInCoin : 0, diamonds = unlock ? unlock->priceInDiamond : 0;
    // Adds up the steps from level 0 to the one below the pet's level, the first at double price
    // and the rest at triple. With steps of 100, 200 and 300 coins, a pet of level 3 gives 200 +
    // 600 + 900 = 1700 on top of the unlock. Levels without a price row add nothing.
    for (int32_t level = 0; level < pet->Level(); ++level)
        if (const auto row = price(PetAttribute::getOLDPayConfigIDUpgradeByLevel(level))) {
            coins += row->priceInCoin * (level == 0 ? 2 : 3);
            diamonds += row->priceInDiamond * (level == 0 ? 2 : 3);
        }
    open();
    ASSERT_TRUE(CompensationPetUI::instance);
    EXPECT_EQ(CompensationPetUI::instance->coinNum, coins);
    EXPECT_EQ(CompensationPetUI::instance->diamondNum, diamonds);
    EXPECT_TRUE(SelectModelUI::isCanCollectCompensate()) << "offered again until it is taken";
    // Closing the panel is what pays, so the count is taken just before it. Item 2 is where the
    // coins arrive.
    const int32_t before = items.GetItem(2)->Count();
    CompensationPetUI::instance->OnClose();
    EXPECT_FALSE(SelectModelUI::isCanCollectCompensate());
    EXPECT_EQ(items.GetItem(2)->Count(), before + coins);
}

TEST_F(Title, CountsDaysAndMail) {
    begin();
    open();
    engine::Preferences& saved = engine::preferences();
    EXPECT_TRUE(SelectModelUI::IsCanShowSevenDay());
    // The text is stored encoded, as the title expects to read it. A 4 in the middle leaves the
    // button on and a 5 turns it off; text that does not fit the pattern leaves it on.
    for (const auto& [text, isOpen] : {std::pair{"3_4_0", true}, {"3_5_0", false}, {"broken", true}}) {
        saved.setText("loginDay", MD5Code::Encode(text));
        title().Refresh();
        EXPECT_EQ(title().signButton->activeSelf(), isOpen) << text;
    }
    // The event is handled within the dispatch, so the badge can be read right after it. A count
    // of -1 hides the badge just as 0 does, and the number is checked only while the badge shows.
    for (const int32_t count : {3, 0, -1}) {
        OnMailCountChangeEvent mail;
        mail.curCount = count;
        GameEventDispatcher::dispatcherEvent({}, &mail);
        EXPECT_EQ(title().mailBadge->activeSelf(), count > 0);
        if (count > 0) {
            EXPECT_EQ(title().mailCount->text, "3");
        }
    }
}

TEST_F(Title, TheBackKeyClosesWhatLiesOnTop) {
    begin();
    open();
    title().ShowHelp();
    seconds(0.5f);
    // Called on the title although the help lies above it, as the back key would do. The title
    // must close the help first and stay open; the next call, with nothing above, asks about
    // leaving.
    title().OnClose();
    seconds(0.5f);
    EXPECT_FALSE(ExitUI::instance);
    EXPECT_EQ(UIManager::instance->GetTopPanel(), &title().object());
    title().OnClose();
    EXPECT_TRUE(ExitUI::instance);
}

TEST_F(Title, AnEggHoldsSomebodyWhoIsntThereYet) {
    begin();
    open();
    ItemManager::instance->AddItem(101, 1);
    ItemManager::instance->AddItem(103, 1);
    title().OnClickOpenEgg();
    // Items 101 and 103 are already owned, so the egg must show a count that has not begun: none
    // of 100.
    EXPECT_EQ(OpenEggUI::instance->fragments->text, "0/100");
}
