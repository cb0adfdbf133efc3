/*
 * Plays whole races against two rivals, from the start panel through the search for rivals and the
 * countdown to the results, and checks the white and rainbow covers along the way. Race loads the
 * real scene in "pk" mode and steps it frame by frame, while the tests press buttons by calling
 * the panels' handlers. PKRunStartPanel opens PKRunReady, which finds the rivals and sells help,
 * and PKGameOver gives out cups and coins. NPCManager::CurRunningNPCList and GameHelper::isPkEnd
 * are static and outlive a race, so each race has to leave them clean.
 */
#include "game/app/data_controller.h"
#include "game/arena/pk/pk_game_over.h"
#include "game/arena/pk/pk_names.h"
#include "game/arena/pk/pk_run_ready.h"
#include "game/arena/pk/pk_run_start_panel.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "game/enemies/npc_control.h"
#include "game/enemies/npc_looks.h"
#include "game/enemies/npc_manager.h"
#include "game/hud/death/ui_resurrection.h"
#include "game/run/events.h"
#include "game/skills/skill_control.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/white_screen_ui.h"
#include "tests/game/run/run_test.h"

#include "engine/base/options.h"
#include "engine/render/renderer.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

#include <set>

using namespace game;
using engine::Ref;
using engine::SceneObject;

// A race, as "--mode pk" starts it.
struct Race : RunTest {
    void SetUp() override {
        engine::files::useFreshPersistentFolder();
        // Mode and seed are set before the scene loads, so that it opens as a race and the random
        // draws repeat from run to run.
        engine::options::set("mode", "pk");
        engine::random::seed(5);
        Master::SetState(GameState::None);
        engine::scene::load("Game");
        for (int i = 0; i < 300 && !isOpen(PKRunStartPanel::c_name); ++i) frame();
        ASSERT_TRUE(isOpen(PKRunStartPanel::c_name));
    }
    // The mode is global and would turn the scenes of later tests into races.
    void TearDown() override { engine::options::set("mode", ""); }

    // Copes with a UIManager that isn't there yet, since SetUp asks from before the first frame. A
    // hidden panel may still exist, so it has to be active too.
    static bool isOpen(const char* panel) {
        const SceneObject* found = UIManager::instance ? UIManager::instance->GetPanel(panel) : nullptr;
        return found && found->isActive();
    }
    static void until(GameState wanted, float seconds) {
        for (int i = 0; i < static_cast<int>(seconds * 60) && Master::GameState() != wanted; ++i) frame();
        // A failure here leaves just this helper; the calling test goes on.
        ASSERT_EQ(Master::GameState(), wanted);
    }
    // Just before the finish.
    static void nearTheEnd() {
        const Ref<GroundManager> road = GroundManager::Instance();
        while (road->LastRoadDistance() - road->roadOffset > 27) {
            // Renewed before each frame, so that no hit can end the run before the finish is near.
            state().isInvicinble = true;
            frame();
        }
    }
    static int32_t count(ItemID item) { return ItemManager::instance->GetItem(item)->Count(); }
};

TEST_F(Race, EndsForWhoDeclinesARevival) {
    PKRunStartPanel::instance->OnClickStartGame();
    until(GameState::Running, 15);
    frames(240);
    while (state().healthy->IsGod()) frame();
    const CharacterGetHurtEvent hurt(99);
    GameEventDispatcher::dispatcherEvent({}, &hurt);
    until(GameState::Pause, 3);
    ASSERT_TRUE(isOpen(UIResurrection::c_name));
    EXPECT_FALSE(UIResurrection::instance->m_objDistance->isActive());
    // Two presses, as from an impatient player; the second mustn't bring anything more.
    UIResurrection::instance->OnClose();
    UIResurrection::instance->OnClose();
    frames(150);
    EXPECT_FALSE(isOpen(UIResurrection::c_name));
    EXPECT_FALSE(isOpen("UIGameOver"));
    // Either the way back has been made or the game is no longer paused. What may not happen is a
    // pause with no panel to leave it by.
    EXPECT_TRUE(isOpen(PKRunStartPanel::c_name) || Master::GameState() != GameState::Pause);
}

TEST_F(Race, IsRunAgainstTwoRivalsForCupsAndCoins) {
    // The finish is crossed on foot, in flight and as a mecha, because each moves the hero
    // differently and all three have to end the race.
    void (*const ways[])() = {[] {}, [] { player().skillControl->StartFly(6, 0); },
                              [] { player().StartChangeToMecha(9); }};
    for (const auto cross : ways) {
        const int32_t cups = PKGameOver::PKTotalScore(), coins = count(ItemID::Coin);
        PKRunStartPanel::instance->OnClickStartGame();
        EXPECT_EQ(NPCManager::CurRunningNPCList.size(), 2u);
        until(GameState::Running, 15);
        EXPECT_FALSE(isOpen(PKRunStartPanel::c_name));
        frames(240);
        EXPECT_FALSE(isOpen(PKRunReady::c_name));
        nearTheEnd();
        cross();
        until(GameState::PKEnd, 20);
        frames(300);
        ASSERT_TRUE(isOpen(PKGameOver::c_name));
        PKGameOver& result = *PKGameOver::instance;
        const int32_t place = result.CurPlayerRank;
        // Three cups for the first place, two for the second, one for the third.
        EXPECT_EQ(PKGameOver::PKTotalScore(), cups + 4 - place);
        // The entries are in the order of arrival and 0 is the player, so his place and his entry
        // have to agree. The set below shows that nobody is listed twice.
        EXPECT_EQ(PKGameOver::PKRunRankItem.at(static_cast<size_t>(place - 1)), 0);
        EXPECT_EQ(std::set(PKGameOver::PKRunRankItem.begin(), PKGameOver::PKRunRankItem.end()).size(), 3u);
        result.OnClickContinue();
        // Pressed again and then closed, yet the coins compared below are those of a single
        // reward.
        result.OnClickContinue();
        result.OnClose();
        EXPECT_EQ(count(ItemID::Coin) - coins, place == 1 ? 500 : place == 2 ? 300 : 150);
        EXPECT_TRUE(NPCManager::CurRunningNPCList.empty());
        // If this stayed true, the next race would count as finished from its start.
        EXPECT_FALSE(GameHelper::isPkEnd);
        runAgain(true);
        for (int i = 0; i < 120 && !isOpen(PKRunStartPanel::c_name); ++i) frame();
    }
}

TEST_F(Race, WhoPassesTheLineFirstHasWon) {
    PKRunStartPanel::instance->OnClickStartGame();
    until(GameState::Running, 15);
    nearTheEnd();
    const auto& rivals = NPCManager::CurRunningNPCList;
    while (!GameHelper::isPkEnd) {
        // Both rivals are set 8 behind before each frame, so the player is the first to cross.
        for (const Ref<NPCControl>& rival : rivals)
            rival->object().setPosition(position() - engine::Vector3{0, 0, 8});
        frame();
    }
    const float time = DynamicData::RunTime() - frameLength; // the line is met within the frame
    frames(120);
    // They have overtaken him by now, so the place has to come from the moment of crossing and not
    // from where they stand when the results open.
    EXPECT_GT(rivals[0]->object().position().z, position().z) << "they run on while he cheers";
    frames(180);
    EXPECT_EQ(PKGameOver::instance->CurPlayerRank, 1);
    EXPECT_EQ(PKGameOver::instance->RoleTime_All[0]->text, PKGameOver::sec_to_hms(time));
}

TEST_F(Race, RivalsAreDrawnAnewAfterTheWayBack) {
    PKRunStartPanel& start = *PKRunStartPanel::instance;
    // Fifty draws make it unlikely that a repeated rival or one out of range goes unnoticed.
    for (int i = 0; i < 50; ++i) {
        const std::vector<int32_t> ids = start.getRandomNPCId();
        ASSERT_EQ(ids.size(), 2u);
        EXPECT_NE(ids[0], ids[1]);
        for (const int32_t id : ids) EXPECT_TRUE(id >= 2 && id <= 6) << "hero 1 is the player's";
    }
    start.OnClickStartGame();
    // A Ref turns empty when its object is destroyed, which is how the check after the second
    // start can tell a rival that is gone from one that is hidden.
    const Ref<SceneObject> first = start.npcList[0];
    for (int i = 0; i < 4 * 60 && !first->isActive(); ++i) frame();
    EXPECT_TRUE(first->isActive()) << "found within 3.5 seconds";
    PKRunReady::instance->OnClose();
    EXPECT_FALSE(first->isActive());
    EXPECT_TRUE(isOpen(PKRunStartPanel::c_name));
    start.OnClickStartGame();
    // One frame is given for the old rivals to go. The list then holds two and not four.
    frame();
    EXPECT_FALSE(first);
    EXPECT_EQ(NPCManager::CurRunningNPCList.size(), 2u);
    until(GameState::Running, 15);
}

TEST_F(Race, HelpCostsAVideoOrDiamonds) {
    PKRunStartPanel::instance->OnClickStartGame();
    PKRunReady& ready = *PKRunReady::instance;
    // Brings the count to exactly 14, whatever was there. At 5 for each help that pays for two and
    // leaves 4, one too few for a third.
    ItemManager::instance->AddItem(ItemID::Diamond, 14 - count(ItemID::Diamond));
    ready.OnClickPriceShield();
    EXPECT_EQ(count(ItemID::Diamond), 9);
    EXPECT_TRUE(ready.CheckFlagShield->activeSelf());
    EXPECT_TRUE(ready.PriceBtnEnergy->activeSelf());
    EXPECT_FALSE(ready.VideoBtnEnergy->activeSelf());
    ready.OnclickPriceEnergu();
    EXPECT_EQ(count(ItemID::Diamond), 4);
    EXPECT_TRUE(ready.CheckFlagEnergy->activeSelf());
    EXPECT_TRUE(ready.CheckFlagShield->activeSelf());

    // Too few: the rivals wait until the question is gone, however it goes.
    ready.OnClickPriceShield();
    EXPECT_EQ(count(ItemID::Diamond), 4);
    EXPECT_TRUE(ready.isPauseCoroutine);
    // Longer than the first rival takes to be found, so the empty list shows that the search
    // really stands still.
    frames(5 * 60);
    EXPECT_TRUE(ready.npcList.empty());
    // Hidden from outside and not by its own buttons, as any way of closing the question has to
    // let the search go on.
    UIManager::instance->HidePanel("UIUniversalView", false);
    EXPECT_FALSE(ready.isPauseCoroutine);
    until(GameState::Running, 15);
    EXPECT_TRUE(state().isShield) << "the wait before the race isn't counted";
}

TEST_F(Race, AShieldThatWasGivenBackCutsNoOtherShort) {
    PKRunStartPanel::instance->OnClickStartGame();
    // Enough for one shield at the price of 5.
    ItemManager::instance->AddItem(ItemID::Diamond, 5);
    PKRunReady::instance->OnClickPriceShield();
    EXPECT_TRUE(state().isShield);
    PKRunReady::instance->OnClose();
    EXPECT_FALSE(state().isShield);
    PKRunStartPanel::instance->OnClickStartGame();
    until(GameState::Running, 15);
    // The shield bought earlier was taken back on closing. If its timer were still running, it
    // would end this one early or change the time left.
    player().skillControl->EquipShield(20);
    EXPECT_FLOAT_EQ(player().skillControl->TimeLeft(SkillType::SHIELD), 20);
}

TEST_F(Race, OnceBothRivalsAreThereNothingIsOffered) {
    PKRunStartPanel::instance->OnClickStartGame();
    PKRunReady& ready = *PKRunReady::instance;
    for (int i = 0; i < 8 * 60 && ready.npcList.size() < 2; ++i) frame();
    ASSERT_EQ(ready.npcList.size(), 2u);
    const int32_t diamonds = count(ItemID::Diamond);
    // With both rivals found the race is about to begin: neither diamonds nor a video buy
    // anything, and no question opens.
    ready.OnClickPriceShield();
    ready.OnclickVideoSpeedUp();
    EXPECT_EQ(count(ItemID::Diamond), diamonds);
    EXPECT_FALSE(isOpen("UIUniversalView"));
    EXPECT_FALSE(ready.CheckFlagShield->activeSelf() || ready.CheckFlagEnergy->activeSelf());
}

TEST_F(Race, TheBackKeyPausesWhoRuns) {
    PKRunStartPanel::instance->OnClickStartGame();
    for (int i = 0; i < 15 * 60 && Master::GameState() != GameState::Running; ++i) {
        // Pressed in every frame of the countdown, and the race still has to start.
        if (PKRunReady::instance->CountDownObj->activeSelf()) PKRunReady::instance->OnClose();
        frame();
    }
    ASSERT_EQ(Master::GameState(), GameState::Running) << "no way back from the countdown";
    // The same handler means something else once the race runs: it pauses and doesn't lead back to
    // the start panel.
    PKRunReady::instance->OnClose();
    EXPECT_EQ(Master::GameState(), GameState::Pause);
    EXPECT_TRUE(isOpen("GamePausePanel"));
    EXPECT_FALSE(isOpen(PKRunStartPanel::c_name));
    KVUIInterface::instance->mInf->EndGame();
    EXPECT_FALSE(isOpen(PKRunReady::c_name)) << "it would put the next race's opening away";
}

TEST(RaceTexts, TimesAndNames) {
    // Minutes, seconds and thousandths, with at least two digits each and whole hours dropped:
    // 3725.5 is 62 minutes and 5.5 seconds, written as 02:05:500. It is rounded to thousandths
    // before being split, so 59.9996 becomes a full minute and not 60 seconds.
    for (const auto& [seconds, text] : {std::pair{65.25f, "01:05:250"},
                                        {7.05f, "00:07:50"},
                                        {59.9996f, "01:00:00"},
                                        {3725.5f, "02:05:500"},
                                        {0.0f, "00:00:00"}})
        EXPECT_EQ(PKGameOver::sec_to_hms(seconds), text);
    const auto names = [&](engine::Language of) {
        languageManager::instance->curLanguageType = of;
        return pkNames::lines("玩家12345");
    };
    // No scene is loaded for this test, so it brings its own manager unless one is there already.
    if (!languageManager::instance)
        languageManager::instance = &SceneObject::create("Texts").add<languageManager>();
    // The given prefix stays in simplified Chinese and becomes "Player" in the other two
    // languages, traditional Chinese among them. A name without it is left as it is.
    EXPECT_EQ(names(engine::Language::Chinese), "玩家\n12345");
    EXPECT_EQ(names(engine::Language::ChineseTraditional), "Player\n12345");
    EXPECT_EQ(names(engine::Language::Russian), "Player\n12345");
    EXPECT_EQ(pkNames::lines("Ann"), "Ann");
}

TEST_F(Race, ACoverHidesTheChange) {
    int calls = 0;
    WhiteScreenUI::Show([&] { ++calls; }, 1);
    // Two frames short of the second that the cover takes to close; four frames later the callback
    // has run. Opening again takes as long.
    frames(58);
    EXPECT_EQ(calls, 0);
    frames(4);
    EXPECT_EQ(calls, 1);
    EXPECT_TRUE(isOpen(WhiteScreenUI::c_name));
    frames(62);
    EXPECT_FALSE(isOpen(WhiteScreenUI::c_name));
    // The 9 has no effect on the time: the callback comes after 1.5 seconds, and the cover is gone
    // 1.5 seconds later.
    WhiteScreenUI::RainFadeInShow([&] { ++calls; }, 9);
    frames(92);
    EXPECT_EQ(calls, 2) << "after its own half second and one more";
    frames(92);
    EXPECT_FALSE(isOpen(WhiteScreenUI::c_name));
    // An empty callback is allowed.
    WhiteScreenUI::Show({}, 0.1f);
    frames(15);
    EXPECT_FALSE(isOpen(WhiteScreenUI::c_name));
}

TEST_F(Race, ACoverComesToItsEndWhileAnotherOneGoes) {
    int calls = 0;
    WhiteScreenUI::Show({}, 0.5f);
    // Three quarters of a second in, the first cover is already opening again. The second one has
    // to run its callback and close the panel by itself, whatever is left of the first.
    frames(45);
    WhiteScreenUI::Show([&] { ++calls; }, 0.5f);
    frames(70);
    EXPECT_EQ(calls, 1);
    EXPECT_FALSE(isOpen(WhiteScreenUI::c_name));
}

TEST_F(Race, ARainbowGoesOnUnderAWhiteScreen) {
    int calls = 0;
    const auto isRainbow = [] { return WhiteScreenUI::instance->m_rainbowAnimation->object().isActive(); };
    WhiteScreenUI::RainFadeOutShow({}, 1);
    frames(10);
    WhiteScreenUI::Show([&] { ++calls; }, 0.4f);
    // The white view needs 0.4 seconds each way, 48 frames in all, and the rainbow about 90 from
    // its start. After 70 frames the first is over and the second isn't, so the panel has to stay
    // open.
    frames(60);
    EXPECT_EQ(calls, 1);
    EXPECT_TRUE(isRainbow()) << "the white view has gone";
    EXPECT_TRUE(isOpen(WhiteScreenUI::c_name));
    frames(25);
    EXPECT_FALSE(isOpen(WhiteScreenUI::c_name));
    // A new white cover mustn't bring back the rainbow that was shown before it.
    WhiteScreenUI::Show({}, 0.1f);
    EXPECT_FALSE(isRainbow());
    frames(20);
    EXPECT_FALSE(isOpen(WhiteScreenUI::c_name));
}

TEST_F(Race, WhoRunsBeforeTheCameraCanBeSeenThrough) {
    PKRunStartPanel::instance->OnClickStartGame();
    until(GameState::Running, 15);
    frames(60);
    NPCControl& rival = *NPCManager::CurRunningNPCList.at(0);
    const auto alpha = [&] {
        return rival.object().getBelow<NPCShaderAlpha>(true)->maaterials.at(0)->material()->number("_Alpha");
    };
    // Four behind the hero is between him and the camera, where a rival fades to 0.35. The last
    // pair puts him ahead again, to show that he becomes solid once more.
    for (const auto& [ahead, seen] : {std::pair{12.0f, 1.0f}, {-4.0f, 0.35f}, {6.0f, 1.0f}}) {
        rival.object().setPosition(position() + engine::Vector3{-3, 0, ahead});
        frame();
        EXPECT_FLOAT_EQ(alpha(), seen) << ahead;
    }
}
