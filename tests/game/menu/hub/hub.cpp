// Pages, entrances, guidance and offers of the hub, before a stage that only notes what it is asked for.
#include "game/app/kv_ui_interface.h"
#include "game/app/test_ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/ui_package_helper.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_ui.h"
#include "game/heroes/wings/ui_wing.h"
#include "game/hud/death/tutorial_pointer.h"
#include "game/menu/hub/ui_main.h"
#include "game/ui/dialogs/five_star_ui.h"
#include "game/ui/widgets/ui_timer.h"
#include "tests/game/menu/title/title_test.h"

#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

using namespace game;

namespace {

// The flags and the time are answers that a case sets by hand to steer the hub; the counters go up
// when the hub calls back. Cases hold the same shared pointer as the interface, so they can change
// an answer while the hub is open.
struct Stage : TestUIInterface {
    bool isEntering = false, isLearning = false, knowsAll = false;
    float time = 0;
    int skips = 0, entrances = 0, covers = 0, taps = 0;

    bool isUISelect() override { return isEntering; }
    float normalizedTime() override { return time; }
    void SkipDoCameraEffect() override { ++skips; }
    // Adds 1 for the Select animation and 0 for another one.
    void PlayRoleAni(RoleAni ani) override { entrances += ani == RoleAni::Select; }
    void CreatRole() override {}
    void BackToCoverUI() override { ++covers; }
    void OnClickRoleChange() override { ++taps; }
    bool isInTurial() override { return isLearning; }
    bool GetIsAllToturialFinish() override { return knowsAll; }
};

struct Hub : TitleTest {
    std::shared_ptr<Stage> stage = std::make_shared<Stage>();

    // The stage is handed over before Show, so the hub meets it from its first moment on. The 0.02
    // s at the end count wherever a case measures time since the hub was shown.
    void open(const char* store = "gp") {
        begin(store);
        KVUIInterface::instance->SetUIInterface(stage);
        UIMain::Show(false, -1, RoleAni::Select, false, false);
        seconds(0.02f);
    }
    static UIMain& hub() { return *UIMain::instance; }
    static int32_t role() { return GameDataManager::getVali(G_DataType::Role_Id); }
    // The first object of the list stands for the whole list.
    static bool areControlsShown() { return hub().m_ShowlistObj.front()->activeSelf(); }
    static bool isShown(const Ref<SceneObject>& object) { return object->activeSelf(); }
    // Time passes after each event so that press and release arrive apart. A tap takes 0.04 s in
    // all, which matters where the gap between two taps is tested.
    static void tap(Vector2 at = {360, 640}) {
        engine::input::feedTouch(0, engine::TouchPhase::Begin, at);
        seconds(0.02f);
        engine::input::feedTouch(0, engine::TouchPhase::End, at);
        seconds(0.02f);
    }
};

}

TEST_F(Hub, PagesGoRound) {
    open();
    const int32_t count = RoleManager::instance().getRoleCount();
    EXPECT_EQ(hub().m_roleIndex, 1);
    hub().OnClickPreviousRole();
    // Back from page 1 wraps to the last one. Pages count from 1 and Role_Id from 0, so the same
    // hero is count here and count - 1 below.
    EXPECT_EQ(hub().m_roleIndex, count);
    EXPECT_EQ(role(), count - 1);
    // The first step wraps from the last page to 1, the second reaches 2, whose hero is item 101.
    hub().OnClickNextRole();
    hub().OnClickNextRole();
    EXPECT_EQ(hub().m_roleIndex, 2);
    // One for each of the three page turns above; showing the hub adds none.
    EXPECT_EQ(stage->entrances, 3);
    EXPECT_EQ(UIMain::s_roleItemID(), 101);
    hub().OnClickToUpgrade();
    hub().OnClickNextRole();
    EXPECT_EQ(hub().m_roleIndex, 2) << "not in the upgrade view";
    UIMain::Hide();
    EXPECT_EQ(UIMain::s_roleItemID(), 100) << "the current one, once nobody looks";
}

TEST_F(Hub, ASwipeTurnsThePageAndIsNoTapOnTheHero) {
    open();
    // The finger stays at height 640 and moves only sideways, with a Move between press and
    // release as a real drag has.
    const auto swipe = [](float from, float to) {
        engine::input::feedTouch(0, engine::TouchPhase::Begin, {from, 640});
        seconds(0.02f);
        engine::input::feedTouch(0, engine::TouchPhase::Move, {to, 640});
        seconds(0.02f);
        engine::input::feedTouch(0, engine::TouchPhase::End, {to, 640});
        seconds(0.02f);
    };
    // 260 to the left leads to the next page, and the same way to the right leads back.
    swipe(440, 180);
    EXPECT_EQ(hub().m_roleIndex, 2);
    swipe(180, 440);
    EXPECT_EQ(hub().m_roleIndex, 1);
    EXPECT_EQ(stage->taps, 0);
    // A real tap at the end shows that the counter works, so the 0 above means that the swipes
    // were held back.
    tap();
    EXPECT_EQ(stage->taps, 1);
}

TEST_F(Hub, TheWayBackWaitsAMoment) {
    open();
    seconds(0.4f);
    // 0.42 s after Show, counting the step inside open(), closing is still ignored. At 0.62 s it
    // works, so the wait ends somewhere between the two.
    hub().OnClose();
    EXPECT_TRUE(hub().isOn());
    seconds(0.2f);
    hub().OnClickToUpgrade();
    hub().OnClose();
    EXPECT_TRUE(hub().isOn()) << "first out of the upgrade view";
    hub().OnClose();
    EXPECT_FALSE(hub().isOn());
    // Three calls of OnClose, but one return to the cover: neither the early call nor the one that
    // left the upgrade view may reach the stage.
    EXPECT_EQ(stage->covers, 1);
}

TEST_F(Hub, StepsBackWhileAHeroEnters) {
    open();
    EXPECT_TRUE(areControlsShown());
    stage->isEntering = true;
    // Starts the clock of the entrance anew, so that the time spent in open() doesn't count.
    hub().SetTime(0);
    seconds(0.1f);
    EXPECT_FALSE(areControlsShown());
    EXPECT_TRUE(isShown(hub().m_buttonSkipAni));
    // The stage goes on saying that the hero enters. The controls come back because the hub's own
    // time for the first page, m_selectRoleTimes[0], has run out.
    seconds(hub().m_selectRoleTimes[0]);
    EXPECT_TRUE(areControlsShown());
    EXPECT_FALSE(isShown(hub().m_buttonSkipAni));
}

TEST_F(Hub, TwoQuickTapsSkipTheEntrance) {
    open();
    // So long that the entrance can't end by itself while the taps are made.
    hub().m_selectRoleTimes[0] = 100;
    stage->isEntering = true;
    seconds(0.1f);
    tap();
    // Too long a gap for a pair, so the second tap counts as a new first one. The third follows it
    // at once and makes the pair that skips.
    seconds(0.3f);
    tap();
    EXPECT_EQ(stage->skips, 0);
    tap();
    EXPECT_EQ(stage->skips, 1);
}

TEST_F(Hub, ShownWithoutEntranceItSkipsItOnce) {
    open();
    stage->isEntering = true;
    UIMain::Show(false, 2, RoleAni::Select, true, false);
    EXPECT_EQ(hub().m_roleIndex, 2);
    // isEntering stays true all this time, so a skip that was asked for again and again would push
    // the count above 1.
    seconds(0.2f);
    EXPECT_EQ(stage->skips, 1);
}

TEST_F(Hub, AHeroNamesTheStageEvenIfAnotherOneIsCurrent) {
    open();
    UIMain::Show(false, 3, RoleAni::Select, false, false);
    // Page 3 is Role_Id 2 and item 102, while RoleManager keeps 100 as the current hero: turning
    // to a page doesn't choose who is on it.
    EXPECT_EQ(role(), 2);
    EXPECT_EQ(RoleManager::instance().ICurrentID(), 100);
    // The name in the item table has parts divided by '|'. The title shows the first of them,
    // passed through GetStrByCHS.
    EXPECT_EQ(hub().m_textItemName[0]->text, GameHelper::GetStrByCHS(GameHelper::splitByIndex(
                                                 ItemManager::instance->GetItem(102)->name, 0, '|')));
}

TEST_F(Hub, AnImprovedHeroIsNoLongerOnTrial) {
    open();
    hub().OnClickNextRole();
    RoleManager::instance().setCurFreeRoleID(101);
    // An upgrade of hero 100 must leave the trial of 101 alone. Only the trial hero's own upgrade
    // ends it, and 0 then means that nobody is on trial.
    ItemManager::instance->UpgradeItemTo(100, 2);
    EXPECT_EQ(RoleManager::instance().curFreeRoleID(), 101);
    ItemManager::instance->UpgradeItemTo(101, 2);
    EXPECT_EQ(RoleManager::instance().curFreeRoleID(), 0);
}

TEST_F(Hub, TheCountdownOfPacksRunsToItsEnd) {
    // Set before open(), so the first Show already finds the lessons done.
    stage->knowsAll = true;
    open();
    const engine::DateTime end = hub().m_timerPackage->m_timeFinish;
    const double minutes = (end - engine::DateTime::now()) / 60;
    // The length is checked as a range, not as one value. Time runs on between the start of the
    // countdown and this reading, so the rest may be slightly shorter than at the start.
    EXPECT_GE(minutes, 17.9);
    EXPECT_LE(minutes, 30);
    // Drawing the packs again must not start the countdown again, so the end has to be exactly the
    // same moment.
    hub().Refresh(false, true);
    EXPECT_EQ(hub().m_timerPackage->m_timeFinish, end);
}

TEST_F(Hub, AnotherPackTakesThePlaceOfOneThatWasBought) {
    stage->knowsAll = true;
    open();
    // Gives the first pack whose object is active, or end() if there is none. The loop below reads
    // through the result at once and so needs a pack on show from the start.
    const auto offered = [] {
        return std::ranges::find_if(hub().m_packageList,
                                    [](const auto& pack) { return pack->object().activeSelf(); });
    };
    // Each refresh may put up another pack, so it is repeated until 122 comes. After 200 vain
    // tries the assertion below stops the case.
    for (int i = 0; i < 200 && (*offered())->m_itemID != 122; ++i) hub().Refresh(false, true);
    ASSERT_EQ((*offered())->m_itemID, 122);
    // No Refresh follows the deal. The check asks only that some pack is on show afterwards, not
    // which one.
    PackageManager::instance().getPackConfigByItemID(1003)->dealSuccess(DealReason::Unlock, 1);
    EXPECT_NE(offered(), hub().m_packageList.end());
}

// ---------------------------------------------------------------- after a run

TEST_F(Hub, AsksOnceForARatingAfterAGoodRun) {
    open();
    const auto comeHome = [](float distance, int32_t runs) {
        DynamicData::setRunDistance(distance);
        DataController::setS_enterGameCount(runs);
        // Closes a window left by the call before, so a true answer can come only from the Show
        // below.
        FiveStarUI::close(true);
        seconds(1);
        UIMain::Show(false, -1, RoleAni::Select, true, true);
        return FiveStarUI::instance && FiveStarUI::instance->isOn();
    };
    // The first two calls miss one condition each: 800 is too short a run despite 5 runs, and 1
    // run is too few despite 2000. The third meets both, and the fourth meets them too but comes
    // after the question was asked.
    EXPECT_FALSE(comeHome(800, 5));
    EXPECT_FALSE(comeHome(2000, 1));
    EXPECT_TRUE(comeHome(2000, 2));
    EXPECT_FALSE(comeHome(2000, 3));
}

TEST_F(Hub, WhatOffersItselfComesOneAfterTheOther) {
    open();
    DataController::setIsForceTutorialEnd(true);
    // 2000 and 2 runs are the values that bring up the rating in the case above, so it is due here
    // as well.
    DynamicData::setRunDistance(2000);
    DataController::setS_enterGameCount(2);
    UIMain::Show(false, -1, RoleAni::Select, true, true);
    std::vector<std::string> seen;
    // Ends when nothing lies over the hub any more. The limit of 9 stops the loop if a window
    // refuses to close.
    while (UIManager::instance->GetTopPanel() != &hub().object() && seen.size() < 9) {
        seen.push_back(UIManager::instance->GetTopPanel()->name());
        tap({360, 1270}); // beside the window
        // Time for the window to go and for the next one to take its place.
        seconds(1);
    }
    std::erase(seen, "UIADBox(Clone)"); // it comes now and then
    EXPECT_EQ(seen, (std::vector<std::string>{"FiveStars(Clone)", "DailyAdReward(Clone)",
                                              "SevenDayReward(Clone)"}));
}

TEST_F(Hub, AFinishedDeliveryIsToldOnce) {
    open();
    int told = 0;
    const auto comeHome = [&] {
        UIMain::Hide();
        UIMain::Show(false, -1, RoleAni::Select, true, true);
    };
    UIMain::_MissionEndCallback = [&] { ++told; };
    comeHome();
    EXPECT_EQ(told, 0) << "only to players who know the game a little";
    // This saved value is what tells the hub that the player is no newcomer. The callback isn't
    // set again, so it must have outlived the return on which it was held back.
    PlayerUtils::Save("ShowFiveStar", 1);
    comeHome();
    comeHome();
    // Two returns but one call: once told, the callback has to be dropped.
    EXPECT_EQ(told, 1);
}

TEST_F(Hub, OffersAdBoxesAfterSomeRuns) {
    open();
    DataController::setIsGetPetADBox(false);
    int offers = 0;
    for (int i = 0; i < 1000; ++i) {
        // All four are set again on each turn, and the dictionary is emptied, so that every draw
        // starts from the same state. The pet box, set to false once before the loop, is the one
        // missing below under key 2.
        DataController::setIsGetRoleADBox(true), DataController::setIsGetMochaADBox(true);
        DataController::setIsGetGoldADBox(true), DataController::setIsGetDiamondADBox(true);
        hub().adBoxTypeDic.clear();
        hub().ShowADBoxUI();
        if (hub().adBoxTypeDic.empty()) continue;
        ++offers;
        EXPECT_EQ(hub().adBoxTypeDic.size(), 4u);
        EXPECT_FALSE(hub().adBoxTypeDic.contains(2));
    }
    // About 31 of 100 returns bring boxes; 250 to 370 of the 1000 pass.
    EXPECT_NEAR(offers, 310, 60);
}

// ---------------------------------------------------------------- guidance

TEST_F(Hub, PointsAtThePetsUntilTheyWereSeen) {
    stage->isLearning = true;
    open();
    const auto isPointing = [] { return hub()._pointer->object().isActive(); };
    EXPECT_FALSE(isPointing()) << "one thing after the other";
    EXPECT_TRUE(isShown(hub().firstGameShowNode));
    stage->isLearning = false;
    UIMain::Show(false, -1, RoleAni::Select, true, false);
    hub().OnRefreshTutorial();
    EXPECT_TRUE(isPointing());
    hub().setTutorialState(1);
    // The state only moves forward. The step back to 0 is ignored, otherwise the pointer would
    // return to pets that were already seen.
    hub().setTutorialState(0);
    EXPECT_EQ(hub().TutorialState(), 1);
    hub().OnRefreshTutorial();
    EXPECT_FALSE(isPointing());
}

TEST_F(Hub, OpensItsDoorsWithTheFirstRunAndTheLastLesson) {
    stage->isLearning = true;
    open();
    // Goes through the buttons the scene search finds and counts those below the hub, so buttons
    // of other panels don't matter.
    const auto doors = [] {
        int open = 0;
        for (const engine::Button* door : SceneObject::findComponents<engine::Button>())
            open += door->object().isChildOf(hub().object());
        return open;
    };
    // Hides the hub first, so that the doors are decided by a fresh Show and not left over from
    // the last one.
    const auto comeHome = [&] {
        UIMain::Hide();
        UIMain::Show(false, -1, RoleAni::Select, true, false);
        seconds(0.1f);
        return doors();
    };
    EXPECT_LE(doors(), 5) << "back, the hero, the pages, and into the run";
    stage->isLearning = false;
    const int afterOneRun = comeHome();
    for (const char* door : {"Left/Doors/Column/Gear/Skill", "Right/Shop/Packs", "Right/Free/Videos/Diamonds",
                             "Right/Doors/Robots/Pack/Mech"})
        EXPECT_TRUE(hub().object().child(door)->isActive()) << door << " has a condition of its own";
    for (const Ref<SceneObject>& door : hub().m_listAfterLessons)
        EXPECT_FALSE(door->isActive()) << door->name();
    // With the lessons done, each door of the list opens on the next return, and one more. If the
    // list held 3, the count would have to grow by exactly 4.
    stage->knowsAll = true;
    const size_t last = hub().m_listAfterLessons.size() + 1; // and a way to share
    EXPECT_EQ(comeHome(), afterOneRun + static_cast<int>(last));
    hub().OnClickToUpgrade();
    EXPECT_FALSE(isShown(hub().m_listAfterLessons.back()));
}

TEST_F(Hub, OneFingerAtATimePointsAtRacesThenAtUpgrades) {
    open();
    // Refreshes first, then names the fingers on show. Both at once would read "race upgrade", so
    // a match with one word also proves that the other finger is hidden.
    const auto fingers = [] {
        hub().Refresh(false, false);
        return std::string(isShown(hub().PkTurialFinger) ? "race " : "") +
               (isShown(hub().UpgradeGuidFinger) ? "upgrade" : "");
    };
    EXPECT_EQ(fingers(), "");
    hub().setTutorialState(1);
    DataController::setS_enterGameCount(1);
    EXPECT_EQ(fingers(), "race ");
    hub().OnClickPkButtonTutotial();
    EXPECT_EQ(fingers(), "upgrade");
    // The upgrade finger belongs to the first hero's page and disappears on the next. The case
    // goes back before it clicks, so that the last empty answer is due to the click and not to the
    // page.
    hub().OnClickNextRole();
    EXPECT_EQ(fingers(), "");
    hub().OnClickPreviousRole();
    hub().OnClickRoleUpgrade();
    EXPECT_EQ(fingers(), "");
}

TEST_F(Hub, TheSecondRunBringsOneChest) {
    open();
    const int32_t before = GameHelper::chestboxInGameCount();
    for (int32_t runs = 0; runs < 4; ++runs) {
        DataController::setTotalEnterGameTimes(runs);
        hub().Refresh(false, false);
        // The comparison adds 0, 0, 1, 1 for 0 to 3 runs: the chest comes at 2 and isn't given
        // again at 3.
        EXPECT_EQ(GameHelper::chestboxInGameCount(), before + (runs > 1));
    }
}

TEST_F(Hub, TheEventCountsDown) {
    open();
    const auto shown = [](double left) {
        // The extra half second absorbs the time that passes until the label is read. Without it 9
        // s would already have become 8.999 and could show as 8.
        DataController::instance->activityEndDate = engine::DateTime::now().plusSeconds(left + 0.5);
        DataController::isActivityShow = true;
        engine::frame::advance(0.001f);
        return hub().textTimeCount->text;
    };
    EXPECT_EQ(shown(5 * 3600 + 7 * 60 + 9), "5:7:9");
    // From days on, the label names whole days only and drops the 5 s.
    EXPECT_EQ(shown(3 * 86400 + 5), engine::format(GameHelper::GetStrByKey("KeyDay"), 3));
    EXPECT_EQ(shown(300 * 86400 + 5), engine::format(GameHelper::GetStrByKey("KeyDay"), 300));
    EXPECT_TRUE(hub().textTimeCount->object().isActive());
    DataController::isActivityShow = false;
    seconds(0.02f);
    EXPECT_FALSE(isShown(hub().activeButton));
}

// ---------------------------------------------------------------- doors

struct HubDoors : Hub, testing::WithParamInterface<void (UIMain::*)()> {};
// Each handler becomes a case of its own, with a fresh hub.
INSTANTIATE_TEST_SUITE_P(All, HubDoors,
                         testing::Values(&UIMain::OnClickBackpack, &UIMain::OnClickCommpanioMain,
                                         &UIMain::OnClickLuckWheel, &UIMain::OnclickUIRank));

TEST_P(HubDoors, LeadBack) {
    open();
    (hub().*GetParam())();
    seconds(1);
    // The type of the panel isn't known here, so it is closed by message. A hub that is still on
    // needs no closing.
    if (!hub().isOn()) UIManager::instance->GetTopPanel()->send("OnClose");
    EXPECT_TRUE(hub().isOn());
    EXPECT_EQ(hub().m_roleIndex, 1);
}

TEST_F(Hub, ComesBackOnTheHeroOfWhatWasLookedAt) {
    open();
    hub().OnClickNextRole();
    hub().OnClickWing();
    EXPECT_FALSE(hub().isOn());
    // Wings go with the pages: page 2 has 1501. One step further in the wing panel belongs to page
    // 3, where the hub has to reappear.
    EXPECT_EQ(UIWing::instance->m_itemID, 1501);
    UIWing::instance->OnClickNext();
    UIWing::instance->OnClose();
    EXPECT_TRUE(hub().isOn());
    EXPECT_EQ(hub().m_roleIndex, 3);
    hub().OnClickEquipment();
    // The index of the weapon panel equals the page number, so one step on from 3 brings the hub
    // back on page 4.
    EXPECT_EQ(EquipmentUI::instance->m_index, 3);
    EquipmentUI::instance->OnClickNextEquipment();
    EquipmentUI::instance->OnClose();
    EXPECT_TRUE(hub().isOn());
    EXPECT_EQ(hub().m_roleIndex, 4);
}
