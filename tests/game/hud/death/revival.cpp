// What follows a death: an offer, and the run or its end.
#include "tests/game/run/run_test.h"

#include "game/app/data_controller.h"
#include "game/app/packs/app_bundle_utils.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/ui_universal_view.h"
#include "game/economy/packs/pack_panels.h"
#include "game/economy/packs/package_panels.h"
#include "game/economy/store/store_ui.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/death/pause_ui.h"
#include "game/hud/death/prop_page_manager.h"
#include "game/hud/death/push_manager.h"
#include "game/hud/death/push_ui.h"
#include "game/hud/death/ui_resurrection.h"
#include "game/hud/run/game_run_relay.h"
#include "game/hud/run/game_run_ui.h"
#include "game/menu/heroes/ui_universal_view_role.h"
#include "game/minigames/puzzle/light_puzzle_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/events.h"
#include "game/sdk/ui/universal_video_manager.h"

#include "engine/audio/audio_source.h"
#include "engine/base/timer.h"
#include "engine/device/device.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "platform/phone.h"

using namespace game;

namespace {

// Item id that stands for VIP standing here: owning one unit turns on the free daily revival, so a
// test grants it with a plain AddItem and needs no purchase.
constexpr int32_t vipItem = 803;

// Shared steps for every test about dying. A test calls beginAs() once, then die(), works the
// panel through offer(), and lets time pass with seconds(). Timers are stepped by hand, so a
// countdown or a video moves on when the test says so and not by the wall clock.
struct Revival : RunTest {
    // The timers and the store profile are set before begin(), so the run is already built under
    // them. Called later, they would leave the start of the run to other settings.
    void beginAs(const std::string& store) {
        engine::useSteppedTimers();
        engine::useProfile(store);
        begin({1});
        // Counting three relays uses up the day's allowance, so a death leads to the revival
        // offer, which the tests read straight after die(), and not to another hero.
        for (int i = 0; i < 3; ++i) RoleManager::instance().SetRelayCount(); // no relay today
    }
    // Waits until the hero can be hurt again before it sends the hit, which matters for a second
    // death soon after a revival. The 110 frames let the death play out until the game is in
    // Pause. A failed ASSERT leaves this function but not the calling test.
    static void die() {
        while (state().healthy->IsGod()) frame();
        const CharacterGetHurtEvent hurt(5);
        GameEventDispatcher::dispatcherEvent({}, &hurt);
        frames(110);
        ASSERT_EQ(Master::GameState(), GameState::Pause);
    }
    // Dereferences the singleton unchecked, so it needs a panel that has been created, as it is
    // after a death. Use isOpen() where the panel may not exist yet.
    static UIResurrection& offer() { return *UIResurrection::instance; }
    static bool isOpen() { return UIResurrection::instance && offer().object().isActive(); }
    // Turns seconds into steps at sixty a second, so 1.5 gives 90, and moves the timers before
    // each frame so the frame sees what has just come due.
    static void seconds(float time) {
        for (int32_t left = engine::toInt(time * 60); left > 0; --left) {
            engine::advanceTimers(frameLength);
            frame();
        }
    }
    static int32_t revivals() { return GameDataManager::getVali(G_DataType::Resurrect_Count); }
    static int32_t diamonds() { return ItemManager::instance->GetItem(ItemID::Diamond)->Count(); }
    // Lets a second pass first, so a click has time to close the panel and restart the run. The
    // count is the total for the run, not the change: after a second revival the caller passes 2.
    static void expectRunning(int32_t count) {
        seconds(1);
        EXPECT_EQ(Master::GameState(), GameState::Running);
        EXPECT_EQ(revivals(), count);
        EXPECT_FALSE(isOpen());
    }
};

// The parameter is the name of the store profile that beginAs() takes. Tests that don't depend on
// the store use Revival directly.
struct RevivalOf : Revival, testing::WithParamInterface<const char*> {};

}

TEST_P(RevivalOf, IsFreeOnceThenCostsAVideo) {
    beginAs(GetParam());
    die();
    offer().OnClickVideoBtn();
    offer().OnClickVideoBtn(); // two taps in one frame
    expectRunning(1);

    // The free revival is spent, so the same button now starts a video. Four seconds in, the offer
    // must still be open with its clock near zero; eight more, twelve in all, see the video
    // through. Two taps again count as one revival, which makes the total 2.
    die();
    offer().OnClickVideoBtn();
    offer().OnClickVideoBtn();
    seconds(4);
    EXPECT_TRUE(isOpen());
    EXPECT_LT(offer().curTimes, 0.5f) << "the time stands still during the video";
    seconds(8);
    expectRunning(2);
}

// The free label tells whether today's VIP revival is left. The first death uses it through the
// continue button, with no diamonds spent; at the second death the label is gone although the item
// is still owned.
TEST_P(RevivalOf, IsFreeForVipsOnceADay) {
    beginAs(GetParam());
    ItemManager::instance->AddItem(vipItem, 1);
    const int32_t before = diamonds();
    die();
    EXPECT_TRUE(offer().reviveFreeText->object().isActive());
    offer().OnClickContinue();
    offer().OnClickContinue();
    expectRunning(1);
    die();
    EXPECT_FALSE(offer().reviveFreeText->object().isActive());
    // Once the free revival is used, the button that revives for diamonds is expected in the
    // domestic profile alone; with gp and ios it stays hidden.
    EXPECT_EQ(offer().resurrectionBtn->isActive(), std::string(GetParam()) == "domestic");
    EXPECT_EQ(diamonds(), before);
}

TEST_P(RevivalOf, AVideoThatNeverAnswersHoldsNobody) {
    beginAs(GetParam());
    // Marks the free first revival as used. Otherwise the click below would revive at once and no
    // video would be asked for.
    UIResurrection::setIsFirstRevive(false);
    die();
    platform::Phone::instance->ads = "never";
    offer().OnClickVideoBtn();
    seconds(20);
    EXPECT_TRUE(isOpen());
    // This first close gives up the waiting video and not the offer, so the countdown goes on from
    // where it stopped. Running Times plus one second then ends it for certain, however little had
    // passed before the click.
    offer().OnClose();
    EXPECT_TRUE(isOpen()) << "the rest of the time is the player's";
    seconds(offer().Times + 1);
    EXPECT_FALSE(isOpen());
    // An offer that runs out goes on to the end of the run: Box reads 1 and no revival is counted.
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Box), 1);
    EXPECT_EQ(revivals(), 0);
}

INSTANTIATE_TEST_SUITE_P(Stores, RevivalOf, testing::Values("gp", "ios", "domestic"));

// A revival costs ten diamonds, and the double tap must charge them once. The second half empties
// the purse and checks that the countdown rests while the store is open and goes on after it
// closes.
TEST_F(Revival, IsPaidWithDiamonds) {
    beginAs("domestic");
    const int32_t before = diamonds();
    ASSERT_GE(before, 10);
    die();
    offer().OnClickContinue();
    offer().OnClickContinue();
    expectRunning(1);
    EXPECT_EQ(diamonds(), before - 10);

    // Adding the negative of the current count brings the diamonds to exactly zero, whatever the
    // first revival left.
    ItemManager::instance->AddItem(ItemID::Diamond, -diamonds());
    die();
    offer().OnClickContinue();
    const float left = offer().curTimes;
    seconds(1);
    EXPECT_TRUE(isOpen());
    // Compared for exact equality on purpose: even one frame of countdown behind the store would
    // change the value.
    EXPECT_EQ(offer().curTimes, left) << "the store is open";
    StoreUI::instance->OnClose();
    seconds(1);
    // curTimes counts upward, so one second after the store closes it has to be nearly one higher.
    // The margin of 0.1 allows for the frames around the closing.
    EXPECT_GT(offer().curTimes, left + 0.9f) << "who can't pay isn't waited for";
    EXPECT_EQ(revivals(), 1);
}

// Two separate things can hold the countdown: the flag set through SetisStopCountdown and an open
// pack panel. Each is kept up for a full Times, long enough to empty the bar if it did not hold,
// and the bar must still stand at one half.
TEST_F(Revival, TheBarRunsOut) {
    beginAs("domestic");
    die();
    const float time = offer().Times;
    // Starts the countdown afresh, because die() keeps running frames after the hit and the offer
    // may have used some of its time by then. The halves below are measured from this point.
    offer().init();
    seconds(time / 2);
    EXPECT_NEAR(offer().progeress->fillAmount, 0.5f, 0.02f);
    offer().SetisStopCountdown(true); // the store
    seconds(time);
    EXPECT_NEAR(offer().progeress->fillAmount, 0.5f, 0.02f);
    offer().SetisStopCountdown(false);
    PackPanels::open(120); // a pack is pushed
    seconds(time);
    EXPECT_NEAR(offer().progeress->fillAmount, 0.5f, 0.02f);
    UIPackageRole::instance->OnClose();
    // The remaining half plus a second of margin closes the offer, which shows that neither pause
    // has eaten or added time.
    seconds(time / 2 + 1);
    EXPECT_FALSE(isOpen());
}

// The second press arrives before the panel has had a frame to react. Box must still read 1, so
// declining twice counts once, and the game stays in Pause since nobody was revived.
TEST_F(Revival, EscapeDeclines) {
    beginAs("domestic");
    die();
    press(engine::Key::Escape);
    press(engine::Key::Escape);
    seconds(1);
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Box), 1);
    EXPECT_EQ(Master::GameState(), GameState::Pause);
}

// Where nothing is charged, the panel that also improves the hero takes the offer's place.
TEST_P(RevivalOf, GoesTheFirstWayThatIsOpen) {
    // Three deaths go through the ways to revive in order of preference: the free first one, the
    // VIP one, and a video. Each becomes reachable when the one before is spent, so the order of
    // the three blocks matters.
    beginAs(GetParam());
    DataController::instance->isNoCharge = true;
    // One death answered on the push panel. The ordinary offer must stay closed, eleven seconds
    // let the advertisement finish before the button is used, and the double tap checks that one
    // answer gives one revival.
    const auto goOn = [] {
        die();
        EXPECT_FALSE(isOpen());
        seconds(11); // an advertisement
        PushUI::instance->OnClickContinue();
        PushUI::instance->OnClickContinue();
    };
    goOn();
    expectRunning(1);
    EXPECT_FALSE(PushUI::instance->object().isActive());
    EXPECT_TRUE(GameRunUI::instance->isVisibleForGame());

    ItemManager::instance->AddItem(vipItem, 1);
    goOn();
    expectRunning(2);

    // The free and the VIP revival are both used by now, so this click starts a video. Twelve
    // seconds cover it, and the diamonds must be untouched: this panel doesn't fall back to
    // charging them.
    const int32_t before = diamonds();
    goOn();
    EXPECT_TRUE(PushUI::instance->isVideoResurrct);
    EXPECT_EQ(PushUI::instance->configId, 0);
    seconds(12);
    expectRunning(3);
    EXPECT_EQ(diamonds(), before);
}

TEST_F(Revival, APauseIsSilent) {
    beginAs("gp");
    const auto hasMusic = [] { return MusicManager::instance->audioGame()->isPlaying(); };
    seconds(1);
    // Asserted first, because a run without music would let the silence check below pass without
    // proving anything.
    ASSERT_TRUE(hasMusic());
    GameRunUI::instance->OnClose();
    seconds(15); // with an advertisement
    EXPECT_FALSE(hasMusic());
    PauseUI::instance->OnClose();
    // A tenth of a second is six steps, so the music has to return almost at once when the pause
    // is closed.
    seconds(0.1f);
    EXPECT_TRUE(hasMusic());
}

// ---------------------------------------------------------------- another hero

struct Relay : Revival {
    // Counts calls of the callback handed to ShowRelay(). It stays 0 while the offer is open or a
    // hero has taken over, and becomes 1 when the offer is refused, runs out or finds nobody to
    // show.
    int32_t declined = 0;
    GameRunRelay& relay() { return *GameRunUI::instance->m_gameRunRelay; }
    // beginAs() has used up the day's relays, so the death brings the revival panel. It is closed
    // here and the relay opened directly, with a callback that records a refusal.
    void offerRelay() {
        die();
        offer().onClosePanel();
        GameRunUI::instance->ShowRelay([this] { ++declined; });
    }
};

// An owned hero needs no trial, so the video button is hidden and the relay button is enough. It
// makes hero 102 the current one and counts as one revival despite the double tap.
TEST_F(Relay, AnOwnedHeroTakesOver) {
    beginAs("domestic");
    ItemManager::instance->AddItem(102, 1);
    offerRelay();
    EXPECT_FALSE(relay().m_commVideoBtn->isActive());
    relay().OnClickRelay();
    relay().OnClickRelay();
    expectRunning(1);
    EXPECT_EQ(GameDataManager::getCurrentRoleId(), 102);
    EXPECT_EQ(declined, 0);
    EXPECT_TRUE(GameRunUI::instance->isVisibleForGame());
}

TEST_F(Relay, WhoIsBoughtTakesOver) {
    beginAs("domestic");
    offerRelay();
    const int32_t hero = relay().curRole->itemID;
    relay().OnClickRelay();
    seconds(1);
    // Without the means, the purchase must leave the hero unowned and bring up the other panel.
    // After 100000 of item 2 are added the same button succeeds, and a count of exactly 1 shows
    // that the double tap bought him once.
    UIUniversalViewRole::instance->OnClickOK(); // too dear
    EXPECT_EQ(ItemManager::instance->GetItem(hero)->Count(), 0);
    EXPECT_TRUE(UIUniversalView::instance->object().isActive());
    ItemManager::instance->AddItem(2, 100000);
    UIUniversalViewRole::instance->OnClickOK();
    UIUniversalViewRole::instance->OnClickOK();
    expectRunning(1);
    EXPECT_EQ(GameDataManager::getCurrentRoleId(), hero);
    EXPECT_EQ(ItemManager::instance->GetItem(hero)->Count(), 1);
    EXPECT_EQ(declined, 0);
}

TEST_F(Relay, WhoComesByTheJigsawIsFetchedFirst) {
    beginAs("gp");
    offerRelay();
    const int32_t hero = relay().curRole->itemID;
    relay().OnClickRelay();
    // Sets up a device that still has to fetch packs, each taking five seconds. The settings come
    // before initEngine(), which starts the pack handling that reads them.
    platform::Phone::Know("packs", R"({"seconds": 5})");
    DataController::instance->isAllResourcePackage = false;
    AppBundleUtils::initEngine();
    UIUniversalViewRole::instance->OnClickShowPuzzle();
    // Gives the hero as a finished jigsaw would. No time passes before the check, so the fetch
    // can't be over: the hero is owned, yet his panel has to stay open and may not hand over the
    // run.
    ItemManager::instance->AddItem(hero, 1);
    LightPuzzleUI::instance->OnClose();
    EXPECT_TRUE(UIUniversalViewRole::instance->object().isActive()) << "he isn't on this device yet";
}

// While the hero's own panel is open the relay's countdown rests, so twenty seconds refuse
// nothing. Closing that panel without buying is the refusal, and a second close must not report it
// again.
TEST_F(Relay, WhoBuysNobodyIsOfferedRevival) {
    beginAs("gp");
    offerRelay();
    relay().OnClickRelay();
    seconds(20); // the clock stands still
    EXPECT_EQ(declined, 0);
    UIUniversalViewRole::instance->OnClose();
    UIUniversalViewRole::instance->OnClose();
    EXPECT_EQ(declined, 1);
    EXPECT_FALSE(relay().object().isActive());
}

// The video lends the hero without giving him: he is the current role and also the free role.
// EndGame() takes the loan back, which leaves the free role at 0.
TEST_F(Relay, AHeroOnTrialCostsAVideo) {
    beginAs("domestic");
    offerRelay();
    const int32_t hero = relay().curRole->itemID;
    relay().OnclickCommFreeVideoBtn();
    seconds(12);
    expectRunning(1);
    EXPECT_EQ(GameDataManager::getCurrentRoleId(), hero);
    EXPECT_EQ(RoleManager::instance().curFreeRoleID(), hero);
    EXPECT_EQ(declined, 0);
    KVUIInterface::instance->mInf->EndGame();
    EXPECT_EQ(RoleManager::instance().curFreeRoleID(), 0);
}

// A trial begun in the hall, hero 103, has to come back after the run. Two relays are needed to
// prove it: if the second one stored the first relay's hero as the one to restore, the last check
// would fail.
TEST_F(Relay, LeavesATrialFromTheHallAsItWas) {
    beginAs("domestic");
    RoleManager::instance().setCurFreeRoleID(103);
    for (int turn = 1; turn <= 2; ++turn) {
        offerRelay();
        relay().OnclickCommFreeVideoBtn();
        seconds(12);
        expectRunning(turn);
        EXPECT_NE(RoleManager::instance().curFreeRoleID(), 103);
    }
    KVUIInterface::instance->mInf->EndGame();
    EXPECT_EQ(RoleManager::instance().curFreeRoleID(), 103);
}

TEST_F(Relay, WhoGivesUpAVideoThatNeverComesHasTheRestOfTheTime) {
    beginAs("domestic");
    offerRelay();
    seconds(1.5f);
    platform::Phone::instance->ads = "never";
    relay().OnclickCommFreeVideoBtn();
    // The displayed time is kept as text and compared after twelve seconds of waiting, which
    // proves the countdown rests for the video. Giving up the video lets it go on, and a full
    // m_totalTs is more than enough since 1.5 seconds were already used.
    const std::string left = relay().m_text->text;
    seconds(12);
    EXPECT_EQ(relay().m_text->text, left);
    relay().OnClickReduice();
    seconds(static_cast<float>(relay().m_totalTs));
    EXPECT_EQ(declined, 1);
}

// Stops 1.5 seconds short of m_totalTs, where the offer must still stand and show 1s, then runs
// two seconds more, which ends half a second past the limit. With no video waiting, the click at
// the start doesn't refuse anything.
TEST_F(Relay, NobodyTakesOverWhenTheTimeIsUp) {
    beginAs("domestic");
    offerRelay();
    relay().OnClickReduice();
    seconds(static_cast<float>(relay().m_totalTs) - 1.5f);
    EXPECT_EQ(declined, 0);
    EXPECT_EQ(relay().m_text->text, "1s");
    seconds(2);
    EXPECT_EQ(declined, 1);
    EXPECT_FALSE(relay().object().isActive());
}

TEST_F(Relay, GoesOnUntilNobodyIsLeft) {
    beginAs("gp");
    const int32_t heroes = RoleManager::instance().getRoleCount();
    int32_t relays = 0;
    // Each pass is one death and one hero on trial. The bound on relays ends the loop even if the
    // offers never run out, and a pass is counted only while nobody has declined.
    for (; !declined && relays <= heroes; relays += declined == 0) {
        offerRelay();
        // With no hero left, ShowRelay() calls the callback at once and there is no panel to
        // click. Leaving here keeps that death out of the count.
        if (declined) break;
        press(engine::Key::Escape); // nothing to pause
        seconds(0.5f);
        EXPECT_TRUE(relay().object().isActive());
        EXPECT_FALSE(PauseUI::instance && PauseUI::instance->object().isActive());
        relay().OnclickGpFreeVideoBtn();
        relay().OnclickGpFreeVideoBtn();
        seconds(12);
        expectRunning(relays + 1);
    }
    EXPECT_EQ(declined, 1);
    EXPECT_EQ(relays, heroes - 2) << "all but the first and 101, who is never offered";
    EXPECT_EQ(RoleManager::instance().curFreeRoleID(), 0);
}

// ---------------------------------------------------------------- what is offered beside it

struct RevivalOffers : testing::Test {
    // These tests need tables but no run, so just the item and role managers are set up. The push
    // and page lists are static and would carry rows from one test to the next unless cleared
    // here.
    void SetUp() override {
        engine::files::useFreshPersistentFolder();
        SceneObject::create("Items").add<ItemManager>();
        RoleManager::instance().Initialize();
        PushManager::pushItemsForLevel.clear();
        PushManager::pushNotices.clear();
        PropPageManager::configs.clear();
    }
};

// Each row gives a pushTime and the moments it should fit. The last two arguments of getPushItem
// are won and reviving, and reviving outranks won: pushTime 1 fits a win but gives nothing when
// both are true.
TEST_F(RevivalOffers, FitTheMoment) {
    const auto row = std::make_shared<PushMessage>();
    PushManager::pushItemsForLevel[1] = {row};
    struct {
        int32_t time;
        bool won, lost, reviving;
    } const cases[] = {{0, true, true, true},
                       {1, true, false, false},
                       {2, false, true, false},
                       {3, false, false, true},
                       {4, true, true, false}};
    for (const auto& [time, won, lost, reviving] : cases) {
        row->pushTime = time;
        // A rate of 100 always passes the draw and 0 never does, so chance has no say in the
        // results.
        row->pushRate = 100;
        EXPECT_EQ(PushManager::getPushItem(1, true, false) != nullptr, won) << time;
        EXPECT_EQ(PushManager::getPushItem(1, false, false) != nullptr, lost) << time;
        EXPECT_EQ(PushManager::getPushItem(1, true, true) != nullptr, reviving) << time;
        row->pushRate = 0;
        EXPECT_FALSE(PushManager::getPushItem(1, true, false));
    }
    EXPECT_FALSE(PushManager::getPushItem(2, true, false));
    EXPECT_EQ(row->calcType(), PushTypes::Random);
}

// Pages are added from the weakest claim to the strongest for level 1: another level's page,
// another level's Model page, the level's own page, its own Model page. Each new one must displace
// the last, and because the best group holds a single page every time, the random draw has one
// possible outcome.
TEST_F(RevivalOffers, PagesOfTheLevelComeFirst) {
    const auto add = [](int32_t id, int32_t level, PropConfigType type) {
        const auto page = std::make_shared<PropPageConfig>();
        page->id = id;
        page->levelId = level;
        page->type = type;
        PropPageManager::configs[id] = page;
    };
    const auto drawn = [] { return PropPageManager::getRandomPropConfig(1)->id; };
    EXPECT_FALSE(PropPageManager::getRandomPropConfig(1));
    add(1, 2, PropConfigType::Normal);
    EXPECT_EQ(drawn(), 1);
    add(2, 2, PropConfigType::Model);
    EXPECT_EQ(drawn(), 2);
    add(3, 1, PropConfigType::PropGift);
    EXPECT_EQ(drawn(), 3);
    add(4, 1, PropConfigType::Model);
    EXPECT_EQ(drawn(), 4);

    PropPageConfig page;
    // Entries are separated by commas, and each needs a numeric id and a count joined by an
    // underscore. 1_10 gives ten of item 1; x_3 has no number for an id and 32 has no count, so
    // both are dropped.
    page.message = "1_10,x_3,32";
    page.Init();
    ASSERT_EQ(page.items.size(), 1u);
    EXPECT_EQ(page.items[0]->Count(), 10);
}
