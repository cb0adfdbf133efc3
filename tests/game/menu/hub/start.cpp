// Who may run, and what begins then.
#include "tests/game/run/run_test.h"

#include "game/core/helper/game_helper_panels.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/run/game_run_ui.h"
#include "game/hud/types.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/heroes/ui_main_buy_role.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/ready/ui_ready.h"
#include "game/menu/stage/select_scene_control.h"
#include "game/pickups/spawn_manager.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/scenes/ships_control.h"
#include "game/tasks/board/ui_assignment.h"
#include "game/ui/dialogs/ui_help.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/device/preferences.h"

using namespace game;

namespace {

// Item IDs of two heroes in a new game. The cases need the first to be the one the hub opens on,
// which SetUp asserts, and the second not to be owned.
constexpr int32_t owned = 100, locked = 102;

// Runs in the real Menu scene, with its real stage, so a start can be followed into the run
// itself. Waiting is counted in frames and has a limit, so that a start that never comes fails the
// case instead of hanging it.
struct Start : RunTest {
    void SetUp() override {
        // Folder and seed come before the scene is loaded, so that neither an earlier case's saved
        // data nor chance changes what it starts with.
        engine::files::useFreshPersistentFolder();
        engine::random::seed(1);
        engine::scene::load("Menu");
        engine::scene::step();
        frames(30);
        DataController::instance->initData();
        for (int i = 0; i < 900 && !SelectSceneControl::instance; ++i) frame();
        ASSERT_TRUE(SelectSceneControl::instance);
        UIMain::Show(true, -1, RoleAni::Select, false, false);
        frames(10);
        ASSERT_EQ(hub().roleAttr()->itemID, owned);
    }
    static UIMain& hub() { return *UIMain::instance; }
    // Pages forward until the hero is reached, with 5 frames for each page to settle. The hero
    // must have a page, or the loop doesn't end.
    static void turnTo(int32_t hero) {
        while (hub().roleAttr()->itemID != hero) {
            hub().OnClickNextRole();
            frames(5);
        }
    }
    static int32_t mode() { return GameDataManager::getVali(G_DataType::Game_Mode); }
    static bool isRunBeginning() {
        return SelectSceneControl::instance->curState == SelectSceneControl::IntoRun;
    }
    template <class T> static bool isOpen() { return T::instance && T::instance->object().isActive(); }
};

}

TEST_F(Start, WhoIsNotOwnedIsOfferedFirst) {
    turnTo(locked);
    hub().OnClickStartGame();
    frame();
    ASSERT_TRUE(isOpen<UIMainBuyRole>());
    EXPECT_FALSE(isRunBeginning());
    UIMainBuyRole::instance->OnClose();
    // Closing the offer also turns the hub back to a hero who is owned, and that takes some
    // frames.
    frames(30);
    EXPECT_FALSE(isOpen<UIMainBuyRole>());
    EXPECT_EQ(hub().roleAttr()->itemID, owned) << "somebody who may run";

    turnTo(locked);
    hub().OnclickStartPKRun(); // refused: the next run is no race
    EXPECT_NE(mode(), static_cast<int32_t>(GameModel::PK模式));
}

TEST_F(Start, WhoIsOnTrialTakesThePlaceOfTheLocked) {
    RoleManager::instance().setCurFreeRoleID(103);
    turnTo(locked);
    // The first click only turns from the locked hero to the one on trial. It takes the second
    // click to begin the run, with 103 as the current hero.
    hub().OnClickStartGame();
    frames(5);
    EXPECT_EQ(hub().roleAttr()->itemID, 103);
    EXPECT_FALSE(isRunBeginning());
    hub().OnClickStartGame();
    EXPECT_TRUE(isRunBeginning());
    EXPECT_EQ(RoleManager::instance().ICurrentID(), 103);
}

TEST_F(Start, ANewcomerRunsAtOnce) {
    // A value left from earlier, which the start has to set back to 0.
    engine::preferences().setInt("Resurrection", 3);
    const int32_t runs = DataController::TotalEnterGameTimes();
    // Nothing has marked the tutorial as ended, so the click leads straight into the run and
    // UIReady stays closed.
    hub().OnClickStartGame();
    EXPECT_TRUE(isRunBeginning());
    EXPECT_FALSE(isOpen<UIReady>());
    EXPECT_EQ(DataController::TotalEnterGameTimes(), runs + 1);
    EXPECT_EQ(engine::preferences().getInt("Resurrection"), 0);
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), -9999);
    EXPECT_EQ(mode(), static_cast<int32_t>(GameModel::冒险模式));
    for (int i = 0; i < 1200 && !Master::IsGameRun(); ++i) frame();
    EXPECT_TRUE(Master::IsGameRun());
}

TEST_F(Start, OffersComeOneAfterTheOther) {
    std::string shown;
    hub().Offer([&] { shown += 'a'; }); // nothing that covers the hub
    hub().Offer([&] { UIHelp::Show(), shown += 'b'; });
    hub().Offer([&] { shown += 'c'; });
    // The first offer leaves the hub uncovered, so the second follows within these frames. Its
    // help window then holds back the third until it is closed.
    frames(30);
    EXPECT_EQ(shown, "ab");
    UIHelp::instance->OnClose();
    frames(60);
    EXPECT_EQ(shown, "abc");
}

TEST_F(Start, WhatWasJustGivenIsSeenAndRuns) {
    SpawnManager::Instance()->isStartedByCover = true; // no run begins by itself
    GameHelper::initPoor(UIManager::instance, "UI");
    UIMain::Show(false, 1, RoleAni::Select, false, false);
    frames(10);
    // Adds each thing and sets it to level 1, then waits for the hub and the models to follow. The
    // order of the list is the order of the gifts.
    const auto give = [](std::initializer_list<int32_t> things) {
        for (const int32_t item : things) {
            ItemManager::instance->AddItem(item, 1);
            ItemManager::instance->UpgradeItemTo(item, 1);
        }
        frames(10);
    };
    const ShipsControl& models = *PlayerControl::Instance()->shipsContrl;
    // Searches the present model at each call, so the answer stays right after the hero was
    // changed.
    const auto hasWings = [&] { return models.Boat->findDepthFirst("Wings") != nullptr; };
    EXPECT_FALSE(hasWings());
    give({1500, 1501});
    EXPECT_TRUE(hasWings());
    // Both wings are new, but wings don't turn the page; only a new hero does.
    EXPECT_EQ(hub().m_roleIndex, 1);

    give({101, 37}); // a pack's
    EXPECT_EQ(hub().m_roleIndex, 2);
    // playerId counts from 0, so page 2 is 1. The wings 1501 were given before their hero and are
    // worn as soon as he appears.
    EXPECT_EQ(models.playerId, 1);
    EXPECT_TRUE(hasWings());
    EXPECT_TRUE(models.Pet);
    turnTo(owned);
    ItemManager::instance->UpgradeItemTo(101, 2);
    frames(10);
    EXPECT_EQ(hub().m_roleIndex, 1) << "an old one stays where he is";

    DataController::setIsForceTutorialEnd(true);
    hub().OnClickStartGame();
    frames(60);
    ASSERT_TRUE(isOpen<UIReady>());
    // Gifts count on the ready screen too: 103 takes over there, gets the wings 1503 and is the
    // one who runs.
    give({103});
    EXPECT_EQ(models.playerId, 3);
    give({1503});
    UIReady::instance->OnClickStartGame1();
    for (int i = 0; i < 1800 && !Master::IsGameRun(); ++i) frame();
    ASSERT_TRUE(Master::IsGameRun());
    EXPECT_EQ(GameDataManager::getCurrentRoleId(), 103);
    EXPECT_TRUE(DataController::s_isShowWing);
    EXPECT_TRUE(hasWings());
}

TEST_F(Start, ARunFromTheTaskBoardHasADisplay) {
    turnTo(locked);
    hub().OnClickTask();
    // The start on the board is clicked after every frame, because the first clicks may come
    // before it can act. The loop ends with the run or after 600 frames.
    for (int i = 0; i < 600 && !isRunBeginning(); ++i) {
        frame();
        UIAssignment::instance->OnClickStartGame();
    }
    ASSERT_TRUE(isRunBeginning());
    EXPECT_EQ(mode(), static_cast<int32_t>(GameModel::冒险模式));
    EXPECT_EQ(GameDataManager::getCurrentRoleId(), owned) << "nobody runs with a stranger";
}

TEST_F(Start, TheFirstTurnBasedLevelThatIsLeftComesNext) {
    const char* names[] = {"回合游戏503", "回合游戏504", "回合游戏505", "回合游戏506"};
    // Each pass marks one more level as won, and the marks add up. With 2 won, 503 and 504 are
    // done and 505 comes next; with all 4 won it begins again at 503.
    for (int32_t won = 0; won <= 4; ++won) {
        if (won > 0) PlayerUtils::Save(std::string("modellevelmanage_") + names[won - 1], 1);
        hub().callback_turnbased();
        EXPECT_EQ(ModelLevelManager::instance().CurLevelID(), won == 4 ? 503 : 503 + won);
    }
    EXPECT_EQ(mode(), static_cast<int32_t>(GameModel::回合模式));
}

TEST_F(Start, WhoAssistedIsMetAfterTheRun) {
    // The first pass is helped by 103 and has to end on his page. The second is helped by the hero
    // who ran, so the page stays.
    for (const auto& [assistant, shown] : {std::pair{103, 103}, {owned, owned}}) {
        hub().OnClickStartGame();
        // Once a start has been counted, the ready screen comes in between and needs a click of
        // its own.
        if (DataController::SelectStartButtonClickTimes() > 0) UIReady::instance->OnClickStartGame1();
        for (int i = 0; i < 1200 && !Master::IsGameRun(); ++i) frame();
        ASSERT_TRUE(Master::IsGameRun());
        DataController::setHighBestScore(1'000'000);
        // The helper is kept as an index from 0, so 103 becomes 3. Closing the results must set it
        // to -1, or the same helper would still be noted after the next run.
        GameRunUI::instance->setCurGameFirstHelpRoleIndex(assistant - 100);
        UIGameOver::Show();
        frames(5);
        UIGameOver::instance->OnClose();
        frames(5);
        EXPECT_EQ(hub().roleAttr()->itemID, shown);
        EXPECT_EQ(GameRunUI::instance->curGameFirstHelpRoleIndex(), -1);
        // Back to a hero who may run, so the next pass can start.
        turnTo(owned);
    }
}
