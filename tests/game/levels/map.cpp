// The level map, a level's page and what lies beside them, on the game's own tables and layouts.
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/ui_package_companion.h"
#include "game/hud/types.h"
#include "game/levels/bridge/level_model_interface.h"
#include "game/levels/map/button_ship_ui.h"
#include "game/levels/map/level_map_ui.h"
#include "game/levels/map/map_collection.h"
#include "game/levels/map/map_item_turn_based_ui.h"
#include "game/levels/map/map_item_ui.h"
#include "game/levels/map/map_item_ui_special.h"
#include "game/levels/map/map_scroller.h"
#include "game/levels/map/ship_time_system.h"
#include "game/levels/map/ui_map_extra_info.h"
#include "game/levels/page/level_over_reward_ui.h"
#include "game/levels/page/model_level_push_helper.h"
#include "game/levels/page/ui_model_leve_buy_physical_panel.h"
#include "game/levels/page/ui_model_level_show_panel.h"
#include "game/levels/rewards/drop_box_controller.h"
#include "game/levels/rewards/model_level_reward_button.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/models/scenes_preview.h"
#include "game/scenes/stories/ui_speak.h"
#include "game/server/server_data.h"
#include "game/ui/widgets/ui_level_star.h"
#include "tests/game/menu/title/title_test.h"

#include "engine/base/date.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/input/input.h"
#include "engine/scene/frame.h"
#include "engine/ui/control.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"

#include <cmath>

using namespace game;

namespace {

// Counts the calls that would leave the map for a level, the menu or a fight instead of carrying
// them out, so a test can compare the numbers. isDropping is the switch by which a test says
// whether presents are lying about.
struct Bridge : LevelModelInterface {
    int entered = 0, menus = 0, fights = 0;
    CallBack_Void fight;
    bool isDropping = false;

    bool DropBox() override { return isDropping; }
    void EnterModelLevel() override { ++entered; }
    void BackToMenu() override { ++menus; }
    void HideMain() override {}
    void clearFishData() override {}
    void ShowUpgradeAll() override {}
    void ShowTurnBased(CallBack_Void callback) override {
        ++fights;
        // The callback is only kept. A test runs it with bridge->fight() when it wants the fight
        // to begin.
        fight = std::move(callback);
    }
};

// The parameter is the device's memory. What a test expects may therefore not depend on how much
// of it there is.
struct LevelMap : TitleTest, testing::WithParamInterface<int32_t> {
    std::shared_ptr<Bridge> bridge = std::make_shared<Bridge>();

    void SetUp() override {
        // Set before begin(), so that the game already finds this amount of memory when it starts.
        engine::device().memory = GetParam();
        begin();
        ScenesPreview::initPoor();
        // The game and the fixture share one object, so the counters a test reads are the ones the
        // game raises.
        ModelLevelUIController::setModelLevelImpl(bridge);
        // A fixed start for the clock, from which pass() moves on, keeps the timed tests
        // independent of the real time.
        engine::setClock(engine::DateTime::of(2026, 5, 1, 12));
    }
    static int32_t count(ItemID id) { return ItemManager::instance->GetItem(id)->Count(); }
    // Sets the amount instead of adding to it: the difference is negative if the player has more.
    // From 100 stamina, have(ItemID::Physical, 2) adds -98.
    static void have(ItemID id, int32_t wanted) { ItemManager::instance->AddItem(id, wanted - count(id)); }
    // Moves the clock alone and runs no frames. What the game does from frame to frame needs a
    // call of seconds() as well.
    static void pass(double time) { engine::setClock(engine::DateTime::now().plusSeconds(time)); }
    // A panel that was not created yet has no instance, hence the first check.
    template <class T> static bool isOpen() { return T::instance && T::instance->object().isActive(); }

    // With what was said and given on the way.
    static void show(int32_t progress) {
        have(ItemID::GameLevel, progress);
        UIMapManager::instance->ShowMap(false);
        // The panel with a level's extras can't be closed without taking them, so they are taken
        // here. A test that wants to look at that panel must call ShowMap itself.
        if (isOpen<UIMapExtraInfo>()) UIMapExtraInfo::instance->OnClickGet();
        seconds(0.6f);
        if (isOpen<UISpeak>()) UISpeak::instance->OnClickNextStep();
        seconds(0.6f);
    }
    static MapItemUI& level(int32_t number) {
        const auto& page = *LevelMapUI::instance;
        // Turns a level's number, which counts from 1, into its place on the page. Level 34 on the
        // page that starts from 20 is button 34 - 1 - 20 = 13. The level must lie on the page
        // shown now, otherwise at() throws.
        return *page.m_listMapButton.at(static_cast<size_t>(number - 1 - page.m_mapInfo.fromLevel));
    }
    // Opens the level's page by a click on its button, so the map must be on the right page
    // already. The reference is to the single panel, which the next look() fills with another
    // level.
    static UI_ModelLevelShowPanel& look(int32_t number) {
        level(number).OnClickStartGame();
        return *UI_ModelLevelShowPanel::instance;
    }
    // The text the start button's helper was given. The panel's own m_stringStart1 to
    // m_stringStart3 are what it gets compared with.
    static const std::string& startText() {
        return UI_ModelLevelShowPanel::instance->m_objectPushHelper->get<ModelLevelPushHelper>()
            ->m_stringStart;
    }
};

}

INSTANTIATE_TEST_SUITE_P(Memory, LevelMap, testing::Values(4000, 400));

TEST_P(LevelMap, ThePageOfTheNextLevelComesWithAFingerOnIt) {
    // Progress counts the finished levels, so the finger belongs on progress + 1. With 19 done it
    // is level 20, still on the first page; with 20 done it is 21 and the second page opens. After
    // 40 there is no next level: finger 0 matches no button, as numbers begin at 1.
    struct Case {
        int32_t progress, from, finger;
    } const cases[] = {{0, 0, 1}, {19, 0, 20}, {20, 20, 21}, {33, 20, 34}, {40, 20, 0}};
    for (const Case& c : cases) {
        SCOPED_TRACE(c.progress);
        show(c.progress);
        const LevelMapUI& page = *LevelMapUI::instance;
        EXPECT_EQ(page.m_mapInfo.fromLevel, c.from);
        // The arrows follow the page: no way left on the first one, no way right on the second.
        EXPECT_EQ(page.m_buttonLeft->activeSelf(), c.from != 0);
        EXPECT_EQ(page.m_buttonRight->activeSelf(), c.from == 0);
        for (const auto& button : page.m_listMapButton) {
            const int32_t number = button->m_level + 1;
            EXPECT_EQ(button->m_textLevel->text, std::to_string(number));
            // Finished levels and the next one look open. With a progress of 33 these are 21 to 34
            // on this page, while 35 to 40 stay closed.
            EXPECT_EQ(button->m_objectOther->activeSelf(), number <= c.progress + 1);
            EXPECT_EQ(button->m_objectFinger && button->m_objectFinger->isActive(), number == c.finger);
        }
        // Level 34 is the one case here whose button must have been scrolled to the middle. World
        // height 0 is the centre of the screen.
        if (c.finger == 34) {
            EXPECT_NEAR(level(c.finger).object().position().y, 0, 0.1) << "in the middle of the screen";
        }
    }
}

TEST_P(LevelMap, PagesTurnInACircle) {
    show(3);
    UIMapManager& pages = *UIMapManager::instance;
    const int32_t last = static_cast<int32_t>(pages.maps.size()) - 1;
    // From the first page back leads to the last, and from there forward leads to index 0 again.
    pages.ShowPre();
    EXPECT_EQ(pages.curMapIndex, last);
    pages.ShowNext();
    EXPECT_EQ(pages.curMapIndex, 0);
    size_t shown = 0;
    // Adds up booleans, so 1 means that a single page is active among those found and turning left
    // no other one behind.
    for (const LevelMapUI* page : SceneObject::findComponents<LevelMapUI>())
        shown += page->object().isActive();
    EXPECT_EQ(shown, 1u);
    look(2);
    // With a level's page open, closing the map must not leave for the menu. That page has to go
    // first.
    LevelMapUI::instance->OnClose();
    EXPECT_EQ(bridge->menus, 0) << "a finger on a level and one on the way back";
    UI_ModelLevelShowPanel::instance->OnClose();
    seconds(0.6f);
    LevelMapUI::instance->OnClose();
    // The map may need a second close. Whether it does or not, the menu is called a single time.
    if (isOpen<LevelMapUI>()) LevelMapUI::instance->OnClose();
    EXPECT_EQ(bridge->menus, 1);
}

TEST_P(LevelMap, ALevelIsEnteredOnceForItsStamina) {
    show(1);
    // More than the level costs, so a second payment would be possible and would show in the count
    // below.
    have(ItemID::Physical, 100);
    UI_ModelLevelShowPanel& page = look(2);
    EXPECT_FALSE(LevelMapUI::instance->isStarVisible());
    const int32_t cost = page.levelInfo->physicalConsumption;
    page.OnClickStartGame();
    // The second click comes before any frame has run, while the page is still there. It may
    // neither enter again nor take stamina again.
    page.OnClickStartGame();
    EXPECT_EQ(bridge->entered, 1);
    EXPECT_EQ(count(ItemID::Physical), 100 - cost);
    // The chosen level and the mode are left in the game's data for the scene that is entered;
    // 冒险模式 is the adventure mode.
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), 2);
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Mode), static_cast<int32_t>(GameModel::冒险模式));
    seconds(1);
    EXPECT_FALSE(isOpen<UI_ModelLevelShowPanel>());
    EXPECT_FALSE(isOpen<LevelMapUI>());
}

TEST_P(LevelMap, ARefusedLevelSaysWhyAndTakesNothing) {
    // Three levels are finished, so level 2 was played before, level 4 is next and level 6 is out
    // of reach. Each of them has a start text of its own.
    show(3);
    have(ItemID::Physical, 100);
    look(2);
    EXPECT_EQ(startText(), UI_ModelLevelShowPanel::instance->m_stringStart1);
    look(4);
    EXPECT_EQ(startText(), UI_ModelLevelShowPanel::instance->m_stringStart2);
    look(6).OnClickStartGame();
    EXPECT_EQ(startText(), UI_ModelLevelShowPanel::instance->m_stringStart3);
    // Stamina is plentiful at this point, so the refusal of level 6 must not be mistaken for a
    // lack of it.
    EXPECT_FALSE(isOpen<UI_ModelLeveBuyPhysicalPanel>());
    // Now the level itself is allowed and only the stamina falls short, which leads to the panel
    // that sells some. The 2 that are there stay untouched.
    have(ItemID::Physical, 2);
    look(4).OnClickStartGame();
    EXPECT_TRUE(isOpen<UI_ModelLeveBuyPhysicalPanel>());
    EXPECT_EQ(bridge->entered, 0);
    EXPECT_EQ(count(ItemID::Physical), 2);

    // One purchase turns 20 diamonds into 10 stamina: 30 becomes 10 and 2 becomes 12. The second
    // click can't pay another 20, so it takes nothing and opens the shop's view.
    have(ItemID::Diamond, 30);
    UI_ModelLeveBuyPhysicalPanel::instance->OnClickBuyPhysical();
    UI_ModelLeveBuyPhysicalPanel::instance->OnClickBuyPhysical();
    EXPECT_EQ(count(ItemID::Physical), 12) << "there was enough for one";
    EXPECT_TRUE(isOpen<UIUniversalView>()) << "a way to more diamonds";
    EXPECT_EQ(count(ItemID::Diamond), 10);
    // The level's page is still there behind the purchase, and 12 stamina are enough to start from
    // it.
    UI_ModelLevelShowPanel::instance->OnClickStartGame();
    EXPECT_EQ(bridge->entered, 1);
}

TEST_P(LevelMap, WhoReachesALevelGetsItsExtrasOnce) {
    // Opens the map without show(), which would take the extras before they can be looked at.
    have(ItemID::GameLevel, 4);
    UIMapManager::instance->ShowMap(false);
    ASSERT_TRUE(isOpen<UIMapExtraInfo>());
    UIMapExtraInfo& gift = *UIMapExtraInfo::instance;
    const int32_t pet = gift.m_message->listExtraItems().at(0)->itemId;
    gift.OnClose();
    EXPECT_TRUE(isOpen<UIMapExtraInfo>()) << "it must be taken";
    gift.OnClickGet();
    // A second click before the panel has gone must not hand out the pet again; the count below
    // has to be 1.
    gift.OnClickGet();
    EXPECT_EQ(ItemManager::instance->GetItem(pet)->Count(), 1);
    seconds(1);
    // The same progress shown again brings no second gift, so what was taken is remembered beyond
    // the visit.
    UIMapManager::instance->ShowMap(false);
    EXPECT_FALSE(isOpen<UIMapExtraInfo>());

    // Level 10 isn't reached with a progress of 4. Its extras can be looked at, but the button
    // that takes them gives nothing: item 33 stays at 0.
    level(10).OnClickStartGame();
    EXPECT_TRUE(isOpen<UIMapExtraInfo>()) << "a look ahead";
    UIMapExtraInfo::instance->OnClickGet();
    EXPECT_EQ(ItemManager::instance->GetItem(33)->Count(), 0);
}

TEST_P(LevelMap, TheSpecialLevelComesLaterAndRestsAfterEachPlay) {
    show(2);
    EXPECT_FALSE(LevelMapUI::instance->m_mapItemSpecial->object().activeSelf());
    show(7);
    MapItemUISpecial& gate = *LevelMapUI::instance->m_mapItemSpecial;
    ASSERT_TRUE(gate.object().activeSelf());
    // Plays the gate's level if its page opens at all. The double start checks again that one play
    // is one entry.
    const auto play = [&gate] {
        gate.OnClickStartGame();
        if (!isOpen<UI_ModelLevelShowPanel>()) return;
        UI_ModelLevelShowPanel::instance->OnClickStartGame();
        UI_ModelLevelShowPanel::instance->OnClickStartGame();
        seconds(1);
    };
    play();
    EXPECT_EQ(bridge->entered, 1);
    // The special level has a number of its own, far from the map's 1 to 40, and runs in the boss
    // mode.
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), 600);
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Mode), static_cast<int32_t>(GameModel::Boss模式));
    show(7);
    // Read from the instance again, since show() has opened the map anew and the earlier reference
    // may belong to a former page.
    LevelMapUI::instance->m_mapItemSpecial->OnClickStartGame();
    EXPECT_FALSE(isOpen<UI_ModelLevelShowPanel>());
    // Right after a play the gate refuses; 31 minutes later it is open. The two seconds that
    // follow let frames run, because pass() moves the clock alone.
    pass(31 * 60);
    seconds(2);
    LevelMapUI::instance->m_mapItemSpecial->OnClickStartGame();
    EXPECT_TRUE(isOpen<UI_ModelLevelShowPanel>());
}

TEST_P(LevelMap, TheShipPaysOncePerVisit) {
    show(0);
    // Returns the coins gained by one tap, so a tap that pays nothing gives 0.
    const auto tap = [] {
        const int32_t before = count(ItemID::Coin);
        ButtonShipUI::instance->onClickButton();
        return count(ItemID::Coin) - before;
    };
    const auto& label = ButtonShipUI::instance->m_labelTime;
    EXPECT_EQ(tap(), 0);
    // The first wait is 150 seconds. About half a second of it is left here, and the label shows a
    // second that has begun as a whole one, hence 00:01 and not 00:00.
    pass(149.5 - engine::frame::delta());
    tap();
    EXPECT_EQ(label->text, "00:01");
    pass(1);
    // The wait is over: the first tap takes the 100 coins and the next one finds nothing.
    EXPECT_EQ(tap(), 100);
    EXPECT_EQ(tap(), 0);
    // Longer than the five minutes of the next wait, yet a tap right after the clock's jump pays
    // nothing. Frames have to run in between before the ship pays again.
    pass(301);
    EXPECT_EQ(tap(), 0);
    seconds(2.1f);
    pass(600);
    EXPECT_EQ(tap(), 100);
    // A stored time that can't be read must not pay out or break the ship. The wait starts from
    // the beginning.
    engine::preferences().setText("shipTime", "soon");
    EXPECT_EQ(tap(), 0) << "begins anew";

    BallonTimeSystem& balloon = BallonTimeSystem::instance();
    balloon.showAllTime(label);
    EXPECT_EQ(label->text, "02:30");
    // Counted simply, 1000 seconds back would make the wait 150 + 1000 = 1150 seconds, or 19:10.
    // It is kept at its full length of 02:30 instead.
    pass(-1000);
    balloon.showAllTime(label);
    EXPECT_EQ(label->text, "02:30") << "the clock went back";
    // One second more than the first wait, so that the label goes on to the second one of 300
    // seconds.
    pass(151);
    balloon.showAllTime(label);
    EXPECT_EQ(label->text, "05:00");
}

TEST_P(LevelMap, APresentLiesThereOnTheSecondAndThirdVisit) {
    bridge->isDropping = true;
    // The expected answer for the first, second and third visit, in that order.
    for (const bool isThere : {false, true, true}) {
        show(0);
        // Looks up the page at every call, because turning pages changes the instance.
        const auto isLying = [] { return LevelMapUI::instance->m_dropBox->box->activeSelf(); };
        EXPECT_EQ(isLying(), isThere);
        // Turning away and back must not count as a visit. Otherwise the sequence of the loop
        // would be out of step.
        UIMapManager::instance->ShowNext();
        EXPECT_FALSE(isLying()) << "another page is no other visit";
        UIMapManager::instance->ShowPre();
    }
    // With dropping switched off there is no present, whatever the number of the visit.
    bridge->isDropping = false;
    show(0);
    EXPECT_FALSE(LevelMapUI::instance->m_dropBox->box->activeSelf());
}

TEST_P(LevelMap, TheBoxIsEmptiedAndFillsAgain) {
    show(0);
    MapCollection& box = *SceneObject::findComponent<MapCollection>();
    // Equal limits take the chance out of the amount, so each successful click gives 3 coins.
    box.m_minCoin = box.m_maxCoin = 3;
    const int32_t before = count(ItemID::Coin);
    // The box holds 30 portions. Of 35 clicks the last five find it empty, which makes 30 * 3 = 90
    // coins and not 105.
    for (int i = 0; i < 35; ++i) box.OnClickCollection();
    EXPECT_EQ(count(ItemID::Coin) - before, 30 * 3);
    EXPECT_FALSE(box.m_objectGet->activeSelf());
    // A good minute on the clock and a second of frames bring one portion back, so the total rises
    // to 31 * 3 = 93.
    pass(61);
    seconds(1.1f);
    box.OnClickCollection();
    EXPECT_EQ(count(ItemID::Coin) - before, 31 * 3);
}

TEST_P(LevelMap, TheBoxOffersPacksUntilTheirThingsAreOwned) {
    // The server's switch for the offers. It is set before the map is shown.
    ServerData::Dynamicparams["MapCollection_Open"] = "1";
    show(0);
    const auto isOffered = [] {
        // Compares the top panel before and after, so an offer still open from an earlier call
        // doesn't count as a new one.
        const SceneObject* before = UIManager::instance->GetTopPanel();
        SceneObject::findComponent<MapCollection>()->ShowRandomPackage();
        return UIManager::instance->GetTopPanel() != before;
    };
    EXPECT_TRUE(isOffered());
    for (const int32_t pack : {120, 122, 124, 125, 126})
        for (const auto& thing : PackageManager::instance().getPackConfigByItemID(pack)->listItemReward()) {
            // Owning a thing is not all: it is also raised to the level the pack would give, so
            // that the pack has nothing better left to sell.
            ItemManager::instance->AddItem(thing->itemId, 1);
            ItemManager::instance->UpgradeItemTo(thing->itemId, thing->Level());
        }
    EXPECT_FALSE(isOffered());
}

TEST_P(LevelMap, TheBoxOffersNothingToAFingerThatTapsOn) {
    ServerData::Dynamicparams["MapCollection_Open"] = "1";
    show(0);
    MapCollection& box = *SceneObject::findComponent<MapCollection>();
    const SceneObject* map = UIManager::instance->GetTopPanel();
    // With a probability of 1 an offer is certain to be due. If none appears, it is the tapping
    // that held it back.
    box.m_probablity = 1;
    const auto tapElsewhere = [] {
        // Begin and end get a frame each, so the game sees a finger go down and come up again, in
        // the corner away from the box.
        for (const auto phase : {engine::TouchPhase::Begin, engine::TouchPhase::End}) {
            engine::input::feedTouch(0, phase, {1, 1});
            engine::frame::advance(1.0f / 60);
        }
    };
    for (int i = 0; i < 32; ++i) { // the last ones find it empty
        box.OnClickCollection();
        tapElsewhere();
        // After a tap, a second and a half must pass quietly without an offer. The following round
        // taps again and the waiting starts anew.
        seconds(1.5f);
        ASSERT_EQ(UIManager::instance->GetTopPanel(), map);
    }
    // Without another tap, one more second is enough: the offer comes between 1.5 and 2.5 seconds
    // after the last touch.
    seconds(1);
    EXPECT_NE(UIManager::instance->GetTopPanel(), map);
}

TEST_P(LevelMap, FightsInTurnsComeInTheirOrder) {
    show(0);
    for (const auto level :
         {TypeLevelSpecial::回合游戏503, TypeLevelSpecial::回合游戏504, TypeLevelSpecial::回合游戏505}) {
        LevelMapUI::instance->OnClickMapTurnBased();
        // Runs what the map handed to ShowTurnBased. Only this stores the level's number and
        // enters it.
        bridge->fight();
        EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), static_cast<int32_t>(level));
        // Marks the fight as over, which makes the next one in the row the one the map offers.
        // Without it the loop would get 503 again.
        ModelLevelManager::SetTurnBasedOver(level, true);
        show(0);
    }
    LevelMapUI::instance->OnClickMapTurnBased();
    bridge->fight();
    // Once 503 to 505 are over the number is 506. Together with the three fights before, that
    // makes four entries.
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), 506);
    EXPECT_EQ(bridge->entered, 4);
}

TEST_P(LevelMap, TheGiftOfALevelIsHadOnThePageWhereItLies) {
    for (const int32_t level : {25, 40}) {
        SCOPED_TRACE(level);
        // One level short of the gift's level, so that it is the next one. Progress 24 and 39 both
        // open the page from 20, and the chest there must belong to the right level each time.
        show(level - 1);
        // The button is found by its path in the layout, so renaming one of these objects breaks
        // the test.
        LevelMapUI::instance->object().child("Side/Places/Chest/Pack")->get<engine::Button>()->onClick();
        ASSERT_TRUE(isOpen<UIPackageCompanion>());
        const int32_t before = count(ItemID::Coin);
        UIPackageCompanion::instance->m_objectRewardLevel->OnClickGet();
        EXPECT_GT(count(ItemID::Coin), before);
        UIPackageCompanion::instance->OnClose();
    }
}

TEST_P(LevelMap, APresentLeavesTheShipFree) {
    // Positions are in the world and sizes in the layout's units. The distance is multiplied by
    // this before the two are compared.
    constexpr float unitsInWorld = 128;
    bridge->isDropping = true;
    for (int32_t progress = 0; progress < 40; ++progress) {
        SCOPED_TRACE(progress + 1);
        PlayerUtils::Save("LevelMapUI_visits", 1); // the second visit brings one for certain
        have(ItemID::GameLevel, progress);
        UIMapManager::instance->ShowMap(false);
        seconds(0.1f);
        const SceneObject& present = *LevelMapUI::instance->m_dropBox->box;
        const SceneObject& ship = ButtonShipUI::instance->object();
        ASSERT_TRUE(present.isActive() && ship.isActive());
        const Vector3 away = (present.position() - ship.position()) * unitsInWorld;
        // Two boxes don't overlap if their centres are at least half of both sizes apart on one
        // axis. Widths of 100 and 60 would need 80. The ship's width is that of its picture, its
        // height that of the whole button.
        const float beside = (present.sizeDelta().x + ship.child("Picture")->sizeDelta().x) / 2;
        const float below = (present.sizeDelta().y + ship.sizeDelta().y) / 2;
        EXPECT_TRUE(std::abs(away.x) >= beside || std::abs(away.y) >= below) << away.x << " " << away.y;
        // Closes the map so that the next round opens it afresh for another level.
        LevelMapUI::Hide();
    }
}

TEST_P(LevelMap, RewardsAreCollectedOnce) {
    const auto five = ItemManager::instance->CloneItem(2, 5);
    const int32_t before = count(ItemID::Coin);
    int ends = 0;
    // The amount shown is 11, which is 5 * 2 + 1 with the 2 and the 1 passed here. The same 11
    // must arrive as coins.
    LevelOverRewardUI::Show(
        {five}, [&ends] { ++ends; }, true, 2, 1, 0, true);
    EXPECT_EQ(LevelOverRewardUI::scripts.at(0)->labNums->text, "X11");
    LevelOverRewardUI::instance->OnCollect();
    // The second collect may neither pay again nor call the end a second time.
    LevelOverRewardUI::instance->OnCollect();
    EXPECT_EQ(count(ItemID::Coin) - before, 11);
    EXPECT_EQ(ends, 1);
}

TEST_P(LevelMap, TheOfferBesideTheStartIsBoughtOnce) {
    show(0);
    look(1);
    auto& offer = *UI_ModelLevelShowPanel::instance->m_objectPushHelper->get<ModelLevelPushHelper>();
    ASSERT_TRUE(offer.m_payData);
    EXPECT_EQ(offer.m_typeSpcailPush, TypeSpecailPush::None);
    // Enough of both currencies, so the purchase can't fail for its price, whichever one it is in.
    have(ItemID::Coin, 1000000);
    have(ItemID::Diamond, 100000);
    // Held separately, so the check below asks the offer that was clicked, whatever the helper
    // holds by then.
    const auto bought = offer.m_payData;
    offer.OnClickUnlockPetEquipment();
    EXPECT_TRUE(bought->isGet());

    // Sets the same helper up once more, this time to offer heroes instead of equipment.
    offer.init(true, "go", {});
    ASSERT_TRUE(offer.m_isRole) << "there are heroes to unlock";
    const auto hero = offer.m_payData;
    offer.OnClickNextRole();
    offer.OnClickPreRole();
    // One step on and one back must end at the same hero, so the order of the heroes stays the
    // same while browsing.
    EXPECT_EQ(offer.m_payData, hero);
    const int32_t before = bridge->entered;
    // Unlocking a hero must not start the level by itself, so the number of entries stays as it
    // was.
    offer.OnClickUnlockRole();
    EXPECT_EQ(bridge->entered, before) << "he asks first";
}

// Needs neither the map nor the game around it: the scroller sits alone on an empty object.
TEST(MapScroller, StaysWithinItsEnds) {
    auto& scroller = SceneObject::create("Strip").add<MapScroller>();
    const auto frames = [](int count) {
        while (count-- > 0) engine::frame::advance(0.02f);
    };
    // Comes before the strip has its size, and with a plain number in place of a distance. The
    // positions expected below must still be reached.
    scroller.object().send("OnDrag", 5);
    scroller.startRoutine(scroller.generalCollider(0, 2000));
    // A target within the ends is reached as given; 200 frames of 0.02 are four seconds of
    // movement.
    scroller.ScrollTo({0, -300, 0});
    frames(200);
    EXPECT_NEAR(scroller.object().localPosition().y, -300, 1);
    // Far beyond the end. The strip must come to rest at 1300 - 2000 = -700, where 2000 is the
    // length it was given above.
    scroller.OnDrag({0, -5000});
    frames(200);
    EXPECT_NEAR(scroller.object().localPosition().y, 1300 - 2000, 1);
    // While locked, a drag has no effect: the strip stays at -700 and doesn't move up by 500.
    scroller.LockDrag(true);
    scroller.OnDrag({0, 500});
    frames(50);
    EXPECT_NEAR(scroller.object().localPosition().y, 1300 - 2000, 1);
}
