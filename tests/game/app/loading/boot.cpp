// From the first second to a run and home again.
#include "tests/game/core/world.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/loading/load_game_scene_ui.h"
#include "game/app/loading/loading_game_ui.h"
#include "game/app/ui_interface.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/tables/path_config.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/title/select_model_ui.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/road/pieces/preloading_data.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"
#include "game/track/data/xml_reader.h"

#include "engine/base/date.h"
#include "engine/base/options.h"
#include "engine/base/random.h"
#include "engine/base/timer.h"
#include "engine/device/device.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

using namespace game;

// Plays the game from loading to a run and back in stepped time with a fixed random seed, so that
// no test depends on the real clock's pace. Tests call `boot` before `run`, `runLevel` or
// `goHome`, which use `KVUIInterface::instance` without asking whether it is there.
struct Boot : CoreTest {
    Boot() {
        engine::random::seed(3);
        engine::useSteppedTimers();
    }

    // Timers and frames move together in steps of 0.02 seconds; moving only one of them would let
    // the two clocks drift apart.
    static void pass(float time) {
        for (; time > 0; time -= 0.02f) {
            engine::advanceTimers(0.02);
            engine::frame::advance(0.02f);
        }
    }
    // The test is asked before each step, so what already holds costs no time. The default of 20
    // is in game seconds, about 1000 steps.
    template <class Test> static bool comes(Test test, float time = 20) {
        for (; time > 0 && !test(); time -= 0.02f) pass(0.02f);
        return test();
    }
    static bool isTitleOpen() {
        return SelectModelUI::instance && SelectModelUI::instance->object().isActive();
    }
    // A failed ASSERT leaves only this helper, and the test that called it goes on; the same holds
    // for the helpers below.
    static void boot() {
        engine::scene::load(0);
        ASSERT_TRUE(comes(isTitleOpen));
    }
    static void run() {
        GameDataManager::SetGameMode(1);
        KVUIInterface& screens = *KVUIInterface::instance;
        screens.mInf->InitEndless();
        screens.mInf->StartLoadGame();
        ASSERT_TRUE(comes(Master::IsGameRun));
        pass(2);
    }
    // A few frames pass before the title is looked for, so that the answer describes the time
    // after the request and not before it.
    static void goHome() {
        KVUIInterface::instance->mInf->EndGame();
        KVUIInterface::instance->GotoMenuScene(3, true);
        pass(0.1f);
        ASSERT_TRUE(comes(isTitleOpen));
    }
    // The level is written both to the level manager and to the Game_Level slot before the scene
    // is asked for.
    static void runLevel(int32_t level) {
        ModelLevelManager::instance().setCurLevelID(level);
        GameDataManager::setVal(G_DataType::Game_Level, level);
        KVUIInterface::instance->GoToLevelModelScene();
        pass(0.1f);
        // `IsGameRun` alone would also hold for an endless run, so the mode is asked for as well.
        ASSERT_TRUE(comes([] { return GameControl::instance->isLevelMode && Master::IsGameRun(); }));
    }
    // Only lines of the kind Exception count; warnings and errors logged in other ways don't fail
    // these tests.
    int wrongLines() const {
        return static_cast<int>(std::ranges::count_if(
            lines, [](const Line& line) { return line.kind == engine::LogKind::Exception; }));
    }
};

TEST_F(Boot, LeadsANewcomerToTheTitleWithSomethingInHand) {
    engine::scene::load(0);
    pass(0.04f);
    const LoadingGameUI& screen = *SceneObject::findComponent<LoadingGameUI>();
    // After two steps the slider already stands at 0.05 while the text still says 0%.
    EXPECT_EQ(screen.m_textProgress->text, "0%");
    EXPECT_FLOAT_EQ(screen.slider->value(), 0.05f);
    pass(4.5f);
    EXPECT_TRUE(SceneObject::findComponent<LoadingGameUI>()) << "its time is fixed";
    ASSERT_TRUE(comes(isTitleOpen));
    EXPECT_FALSE(SceneObject::findComponent<LoadingGameUI>());

    const auto count = [](int32_t item) { return ItemManager::instance->GetItem(item)->Count(); };
    // Pairs of an item and how many of it a new player must hold, such as 2000 of item 2.
    for (const auto& [item, wanted] : {std::pair{100, 1}, {2, 2000}, {1, 20}, {3, 1}, {4, 1}, {5, 1}})
        EXPECT_EQ(count(item), wanted) << item;
    // Collects the guide steps from the log in the order they were reported: from the first digit
    // after "guide" five characters are taken, so this relies on five-digit steps.
    std::string way;
    for (const Line& line : lines)
        if (const size_t at = line.text.find("\"guide\""); at != line.text.npos)
            way += line.text.substr(line.text.find_first_of("0123456789", at), 5) + " ";
    // The order matters as much as the numbers: 21000 comes between 20032 and 20033.
    EXPECT_EQ(way, "20030 20031 20032 21000 20033 21001 21002 21003 21004 ");
    EXPECT_EQ(wrongLines(), 0);
}

TEST_F(Boot, WarnsChinesePlayersOfCopies) {
    engine::device().channel = "domestic";
    engine::scene::load(0);
    // Early enough that the loading screen is still up; it stays for more than 4.5 seconds.
    pass(0.1f);
    EXPECT_TRUE(SceneObject::findComponent<LoadingGameUI>()->VersionObj->isActive());
}

TEST_F(Boot, GoesOnWithoutNetworkWithADamagedUpdateAndAClockSetBack) {
    engine::device().networkOverride = engine::Network::None;
    engine::setClock(engine::DateTime::of(1999, 1, 1));
    const std::string update = PathConfig::getFilePath(ConfigType::XML, "roleAttrs", true);
    // The text breaks off inside an element, so it can't be read as XML. Booting has to delete the
    // file and go on without logging an exception.
    engine::files::write(update, "<ArrayOfRoleAttr><RoleAttr><itemID>many");
    boot();
    EXPECT_FALSE(engine::files::exists(update));
    EXPECT_EQ(wrongLines(), 0);
    run();
}

// Levels have a scene of their own, with only their obstacles in it.
TEST_F(Boot, RunsAndLevelsFollowEachOtherAsIfTheyWereTheFirst) {
    boot();
    size_t first = 0;
    // The levels alternate as 1, 2, 1, 2, so each is entered again after the other, with an
    // endless run before each.
    for (int round = 0; round < 4; ++round) {
        run();
        EXPECT_FALSE(GameControl::instance->isLevelMode);
        EXPECT_TRUE(SceneObject::findComponent<ObstacleComponent>()) << "a bare road";
        goHome();
        runLevel(1 + round % 2);
        goHome();
        EXPECT_EQ(engine::scene::name(), "Menu");
        // Coming home clears the level slot; otherwise it would still hold the level just played.
        EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), -9999);
        // The first round sets the measure and one more root is allowed. If each round left one
        // behind, the third would stand at first + 2 and fail.
        const size_t roots = SceneObject::roots().size();
        if (round == 0) first = roots;
        EXPECT_LE(roots, first + 1) << "only an advertisement may have come";
    }
    EXPECT_EQ(wrongLines(), 0);
}

TEST_F(Boot, WhatNeedsTheMenusWaitsForTheirScene) {
    boot();
    std::string scenes;
    const auto note = [&] {
        const bool isHubOpen = UIMain::instance && UIMain::instance->object().isActive();
        scenes += engine::scene::name() + (isHubOpen ? "+hub " : " ");
    };
    KVUIInterface& screens = *KVUIInterface::instance;
    // In the menu scene the callback runs at once, before the call returns.
    screens.WhenInMenuScene(note);
    EXPECT_EQ(scenes, "Menu ");
    runLevel(1);
    screens.mInf->EndGame();
    screens.GotoMenuScene(1, false);
    // The way home has only been asked for, so the callback has to wait. When it runs, the hub
    // must already be open, which the "+hub" in the note shows.
    screens.WhenInMenuScene(note);
    EXPECT_EQ(scenes, "Menu ");
    EXPECT_TRUE(comes([&] { return scenes == "Menu Menu+hub "; }));
}

TEST_F(Boot, TheWayIntoALevelNamesItAndNeverStandsStill) {
    boot();
    KVUIInterface& screens = *KVUIInterface::instance;
    screens.loadScene = 2;
    // Level 0 is shown as 1. The empty numeral is found in any text, so for -1 only the hidden
    // title is really tested.
    const std::pair<int32_t, const char*> titles[] = {{0, "1"}, {4, "4"}, {35, "35"}, {-1, ""}};
    for (const auto& [level, numeral] : titles) {
        ModelLevelManager::instance().setCurLevelID(level);
        LoadGameSceneUI::open();
        EXPECT_NE(LoadGameSceneUI::instance->m_textTitle->text.find(numeral), std::string::npos);
        EXPECT_EQ(LoadGameSceneUI::instance->m_textTitle->object().isActive(), level >= 0);
        LoadGameSceneUI::close();
    }
    // Nine still has a numeral of its own; ten is out of range and gives an empty text.
    EXPECT_EQ(LoadGameSceneUI::getStringByInt(9), "九");
    EXPECT_EQ(LoadGameSceneUI::getStringByInt(10), "");
}

TEST_F(Boot, HousesFromTheStoreBringTheirRoadsObstacles) {
    // Set before booting, so that the game starts without the pack of buildings.
    engine::options::set("packs", "store");
    boot();
    ASSERT_TRUE(QualityManager::isResourceLow) << "the pack isn't there yet";
    KVUIInterface::instance->mInf->LoadAssetBundleResources("build", {});
    EXPECT_FALSE(QualityManager::isResourceLow);
    // The plan names the obstacles of the endless road; each must have something to spawn once the
    // pack is loaded.
    const auto plan = XMLReader<PreloadingData>::ImportXMLDataInPlayingMode("PreloadingData/Endless");
    for (const PreloadingObstacleData& entry : plan->obstacleDataList)
        EXPECT_TRUE(SpawnManager::Instance()->GetSpawnObject(entry.obstacleID, BuildStyle{}))
            << entry.obstacleID;
}
