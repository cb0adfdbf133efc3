#pragma once

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"
#include "game/hud/types.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/hub/ui_main.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/run/runner/lanes.h"
#include "game/run/runner/running.h"

#include "engine/base/files.h"
#include "engine/base/options.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/input/input.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <gtest/gtest.h>

#include <chrono>

// The endless run as it starts without the menus.
struct RunTest : testing::Test {
    static constexpr float frameLength = 1.0f / 60;

    // Over these pieces again and again, with their n-th plan of obstacles; without any as the game lays
    // them.
    void begin(const std::vector<int32_t>& pieces = {}, float speed = 20, uint64_t seed = 1, int32_t plan = 0,
               int32_t theme = 1) {
        engine::files::useFreshPersistentFolder();
        knowLessons();
        beginHere(pieces, speed, seed, plan, theme);
    }
    // Else the first river, snowball and weapon stop the run to explain themselves.
    static void knowLessons() {
        for (const char* lesson : {"isFirstSwim", "isFirstSnowBall"}) engine::preferences().setInt(lesson, 1);
        game::PlayerUtils::Save("ShootIntrodution", 1);
    }
    // With what is saved.
    void beginHere(const std::vector<int32_t>& pieces = {}, float speed = 20, uint64_t seed = 1,
                   int32_t plan = 0, int32_t theme = 1) {
        loadRun(seed);
        auto& lists = road().mapContentArrList;
        if (!pieces.empty()) {
            lists.resize(1);
            lists[0].mapContents.clear();
            lists[0].SceneID = theme;
        }
        for (const int32_t piece : pieces)
            lists.at(0)
                .mapContents.emplace_back(game::MapType::指定, piece, plan, speed, speed, isLevel(), 1, true)
                .speed2 = speed;
        startRun();
    }
    // Between these two its road() can still be changed.
    static void loadRun(uint64_t seed) {
        engine::random::seed(seed);
        game::Master::SetState(game::GameState::None);
        if (game::KVUIInterface::instance) chooseAgain();
        engine::scene::load("Game");
        engine::scene::step();
    }
    static void startRun() {
        for (int i = 0; i < 600 && !game::Master::IsGameRun(); ++i) frame();
        ASSERT_TRUE(game::Master::IsGameRun()) << "the run never starts";
        state().healthy->setHealthyValue(5); // whatever the hero's table says
    }
    static bool isLevel() { return engine::options::get("mode") == "level"; }
    // A level has a road of its own, with scenery: the gate is a part of that.
    static game::MapRandom& road() {
        const engine::SceneObject& roads = game::GroundManager::Instance()->object();
        const engine::SceneObject* own =
            isLevel() ? roads.child("Level" + engine::options::get("level")).get() : nullptr;
        return *(own ? *own : roads).get<game::MapRandom>();
    }
    // Only a program's first run follows its options. Later ones follow what a screen has chosen.
    static void chooseAgain() {
        game::KVUIInterface::instance->loadScene = isLevel() ? 2 : 1;
        if (!isLevel()) return;
        const int32_t level = engine::parseInt(engine::options::get("level"), 1);
        game::GameDataManager::setVal(game::G_DataType::Game_Level, level);
        game::ModelLevelManager::instance().setCurLevelID(level);
    }
    // Scenes load in real time, however many frames that takes.
    template <class Condition> static bool reaches(const Condition& isThere) {
        const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(30);
        while (!isThere() && std::chrono::steady_clock::now() < end) frame();
        return isThere();
    }
    // Another run of the same kind, once the menus are there.
    static void runAgain(bool isRace = false) {
        const auto isHome = [] {
            return game::UIMain::instance && game::UIMain::instance->object().isActive();
        };
        ASSERT_TRUE(reaches(isHome));
        game::UIMain::Hide();
        game::UIInterface& run = *game::KVUIInterface::instance->mInf;
        if (isRace) game::GameDataManager::SetGameMode(static_cast<int32_t>(game::GameModel::PK模式));
        isRace ? run.InitPKRun() : run.InitEndless();
        run.StartLoadGame();
    }
    static void frame() { engine::frame::advance(frameLength); }
    static void frames(int count) {
        while (count-- > 0) frame();
    }
    // Seen by the game in the next frame.
    static void press(engine::Key key) {
        engine::input::feedKey(key, true);
        engine::input::feedKey(key, false);
    }

    static game::PlayerControl& player() { return *game::PlayerControl::instance; }
    static game::Character& state() { return *player().character; }
    static game::Running& running() { return *player().running; }
    static engine::Vector3 position() { return player().object().position(); }
    // To the right of the road's middle.
    static float offset() {
        const game::TrackInfo& track = *running().groundTrackInfo;
        return game::offsetFromTrack(position(), track.start, track.direct);
    }
    // Between two worlds, through a portal.
    static bool isTravelling() {
        return state().isTimeTravel || (game::GroundManager::Instance()->isTimeTravel && !isGrounded());
    }
    static bool isGrounded() { return state().characterController->isGrounded(); }
    // From the ground straight below.
    static float heightOfFeet() {
        engine::physics::Hit hit;
        const engine::Ray down{position() + engine::Vector3::up(), -engine::Vector3::up()};
        return engine::physics::raycast(down, 100, hit, engine::layers::mask({"Ground"})) ? hit.distance - 1
                                                                                          : 100;
    }
};
