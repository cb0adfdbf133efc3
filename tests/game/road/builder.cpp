/*
 * Tests how a road is laid, followed and cleared from a list of steps. The fixture builds a small
 * scene with a disabled player, a start piece 10 long and generated segments for maps 1 to 9, so
 * the first map lies from 10 to 210. begin() hands the steps to the sequence and starts the road;
 * run() moves the runner, lets the road react and returns the numbers of the maps passed. Before
 * begin() is called again, the old road is removed, a frame runs and the runner goes back to the
 * origin.
 */
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_config.h"
#include "game/road/sequence/map_random_manager.h"
#include "game/road/tools/debug_log_panel.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"
#include "game/track/data/data_serializer.h"
#include "game/track/data/segment.h"
#include "game/track/data/track_chunk.h"
#include "game/track/mesh/track_material.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

#include <set>

using namespace game;
using engine::str;

namespace {

// A scene with a runner on a road of straight pieces, 200 long.
struct RoadBuilder : testing::Test {
    SceneObject& player = SceneObject::create("Player");
    Ref<GroundManager> road;
    Ref<MapRandom> sequence;
    std::vector<std::string> errors;
    int warnings = 0; // of the road

    RoadBuilder() {
        engine::files::useFreshPersistentFolder();
        // The callback captures nothing, so the fixture comes back through the void pointer. That
        // is why the destructor must unsubscribe: a later log line would write into a fixture that
        // is gone.
        engine::subscribeLog(
            this, [](void* self, std::string_view text, std::string_view, engine::LogKind kind) {
                const bool isError = kind == engine::LogKind::Error || kind == engine::LogKind::Exception;
                static_cast<RoadBuilder*>(self)->warnings += text.find("left the road") != text.npos;
                if (isError && !text.starts_with("imei"))
                    static_cast<RoadBuilder*>(self)->errors.emplace_back(text);
            });
        player.add<PlayerControl>().setEnabled(false); // it only stands for the runner
        SceneObject& first = SceneObject::create("Start", &SceneObject::create("Grounds"));
        SceneObject& end = SceneObject::create("Point_B", &first);
        end.setLocalPosition({0, 0, 10});
        // Gives the start piece its beginning at 0 and its end at 10. Its map number stays 0, by
        // which run() leaves it out.
        first.add<Ground>().trackNode = {&SceneObject::create("Point_A", &first), &end};
        SceneObject& materials = SceneObject::create("Materials");
        materials.add<TrackMaterialFactory>();
        SceneObject::create("Snow", &materials).add<TrackMaterial>();
        SceneObject& managers = SceneObject::create("Managers");
        SceneObject::create("GameControl", &managers).add<GameControl>().setEnabled(false);
        SceneObject::create("AssetManager", &managers).add<AssetManager>();
        SceneObject& manager = SceneObject::create("GroundManager", &managers);
        sequence = &manager.add<MapRandom>();
        road = &manager.add<GroundManager>();
        road->roadWidth = {3, 3};
        Master::SetState(GameState::Running);
        for (int map = 1; map <= 9; ++map) addSegment(map);
    }
    ~RoadBuilder() override { engine::unsubscribeLog(this); }

    // Two paths run side by side, the second one 20 to the right.
    static void addSegment(int map, int paths = 1) {
        SegmentSequence segment = *SegmentSequence::GenerateStraightSegment(200, nullptr);
        while (static_cast<int>(segment.chunks.size()) < paths) {
            auto chunk = segment.chunks[0][0]->CloneConfiguration();
            for (TrackWaypoint& point : chunk->waypoints) point.position.x += 20;
            segment.chunks.push_back({chunk});
        }
        const auto file = std::make_shared<engine::TextFile>();
        file->bytes = DataSerializer::Serialize(segment, SegmentFactory::Instance());
        engine::resources::add(str("Segments/Road_1_", map), file);
    }

    void begin(std::vector<MapContent> steps) {
        sequence->mapContentArrList.resize(1);
        sequence->mapContentArrList[0].mapContents = std::move(steps);
        road->InitEndlessModel();
        road->Initialize(false);
    }
    // Runs on, and tells the maps it came over.
    std::string run(float way) {
        std::vector<int32_t> maps;
        // Two units per frame. The road is asked for a direction before curGround is read, as that
        // call moves curGround on to the piece under the runner.
        for (float i = 0; i < way; i += 2) {
            player.move({0, 0, 2});
            road->GetMoveDirection(player.position(), true, PlayerControl::Instance());
            engine::frame::advance(0.05f);
            const int32_t map = road->curGround->mapID;
            // The list starts empty on each call, so the piece the runner already stands on is
            // named again: if one call ends on 2, the next begins with 2. Pieces are compared by
            // id and not by map, since one map can be laid several times in a row.
            const bool isNew = maps.empty() || current.id() != road->curGround.id();
            if (isNew && map != 0) maps.push_back(map); // the first piece has no number
            current = road->curGround;
        }
        return engine::join(maps, " ");
    }
    Ref<Ground> current;

    static MapContent piece(int map, int path = 1) { return {MapType::指定, map, 0, 12, 0, 0, path, false}; }
    // A control step carries its code where piece() has the map, and its count where piece() has
    // the speed of 12.
    static MapContent control(int32_t code, float count, int32_t others = 0, float chance = 0) {
        return {MapType::特殊, code, 0, count, chance, others, 1, false};
    }
};

}

TEST_F(RoadBuilder, LaysPiecesEndToEndAndTakesThemBack) {
    begin({piece(1), piece(2), piece(3)});
    // The start piece takes 10 and each map 200, so 1300 lies in the seventh map, which reaches
    // from 1210 to 1410.
    EXPECT_EQ(run(1300), "1 2 3 1 2 3 1");
    const Ref<Ground> ground = road->curGround;
    ASSERT_TRUE(ground->nextGround);
    EXPECT_EQ(ground->nextGround->preGround.get(), ground.get());
    EXPECT_LT(distance(ground->EndPoint()->position(), ground->nextGround->StartPoint()->position()), 0.001f);
    int laid = 0, all = 0;
    for (const Ground* each : SceneObject::findComponents<Ground>()) laid += each->isInScene;
    // Counts the pieces under all roots, laid or not. Seven maps came by, yet there may be no more
    // than the start and one of each of the three maps: pieces are used again.
    for (SceneObject* root : SceneObject::roots())
        all += static_cast<int>(root->getAllBelow<Ground>(true).size());
    EXPECT_LE(laid, 3);
    EXPECT_LE(all, 1 + 3); // each map was built once
    EXPECT_TRUE(errors.empty()) << errors[0];
}

TEST_F(RoadBuilder, PanelsTellDevelopersWhatLiesWhere) {
    sequence->sceneBuildIDsCountryArr.resize(1);
    sequence->sceneBuildIDsCountryArr[0].countryName = "雪国";
    begin({piece(1), piece(2), piece(3)});
    auto& map = SceneObject::create("Map").add<DebugMapInfo>();
    auto& log = SceneObject::create("Log").add<panels::DebugLog>();
    run(220);
    EXPECT_EQ(map.Text(), "上张地图名称: Road_1_1, 障碍ID: 0, 装饰ID: 0, 速度: 12\n"
                          "当前地图名称: Road_1_2, 障碍ID: 0, 装饰ID: 0, 速度: 12\n国家名称: 雪国");
    // At 220 the road ends at 410, 190 ahead, so no further piece is laid yet. At 250 the end is
    // 160 ahead, below the 180 at which the next one is added, and the log can name map 3.
    run(30);
    EXPECT_EQ(log.Text(), "当前地图名称: Road_1_2, 障碍ID: 0, 装饰ID: 0, 速度: 12\n"
                          "下张地图名称: Road_1_3, 障碍ID: 0, 装饰ID: 0, 速度: 12");
    map.type = log.type = DebugMapInfo::DebugType::奔跑距离;
    DynamicData::setRunDistance(123);
    EXPECT_EQ(log.Text(), "当前距离: 123米");
    EXPECT_EQ(map.Text(), log.Text());
}

TEST_F(RoadBuilder, GoesOnWithoutAMissingOrDamagedPiece) {
    const auto damaged = std::make_shared<engine::TextFile>();
    damaged->bytes = "no segment";
    engine::resources::add("Segments/Road_1_98", damaged);
    begin({piece(1), piece(98), piece(99), piece(2)});
    EXPECT_EQ(run(380), "1 2");
    EXPECT_EQ(errors.size(), 2u); // a line each
    // Goes on from 380 to 900: the rest of 2, then 1, 2 and 1. The two bad pieces are left out in
    // each round of the list.
    EXPECT_EQ(run(520), "2 1 2 1");
}

TEST_F(RoadBuilder, TheShowDistanceItselfAddsNothing) {
    begin({piece(1)});
    // The limit is strict: at exactly 180 nothing is added, at 179.9 a piece is.
    road->endPos = player.position() + Vector3(0, 0, 180);
    EXPECT_FALSE(road->IsAddNextRoad());
    road->endPos.z -= 0.1f;
    EXPECT_TRUE(road->IsAddNextRoad());
}

TEST_F(RoadBuilder, ControlStepsChooseWhatComes) {
    using G = GroundManager;
    // 560 covers three maps, and the list starts over when it runs out. A step that passes over
    // the first of two pieces therefore gives 2 2 2. The step with Once lets its piece through in
    // the first round alone: 1 2 2. An unknown code passes over nothing: 1 2 1.
    const struct {
        const char* name;
        std::vector<MapContent> steps;
        int seenStory;
        const char* maps;
    } cases[] = {
        {"not a tutorial", {control(G::Special_Type_Tutorial, 1), piece(1), piece(2)}, 1, "2 2 2"},
        {"story to come", {control(G::Special_Type_SkipStory, 2), piece(1), piece(2), piece(3)}, 0, "1 2 3"},
        {"story known", {control(G::Special_Type_SkipStory, 2), piece(1), piece(2), piece(3)}, 1, "3 3 3"},
        {"once", {control(G::Special_Type_Once, 1), piece(1), piece(2)}, 1, "1 2 2"},
        {"skip to a further control step",
         {control(G::Special_Type_Tutorial, 0), control(G::Special_Type_Tutorial, 1), piece(1), piece(2)},
         1,
         "2 2 2"},
        {"no choice",
         {control(G::Special_Type_Choose, 2, 1), piece(1), piece(2), piece(3), piece(4)},
         1,
         "3 4 3"},
        {"assist", {control(G::Special_Type_Assist, 1), piece(1), piece(2)}, 1, "1 2 1"},
        {"assist before the story", {control(G::Special_Type_Assist, 1), piece(1), piece(2)}, 0, "2 2 2"},
        {"unknown code", {control(77, 1), piece(1), piece(2)}, 1, "1 2 1"},
    };
    for (const auto& each : cases) {
        PlayerUtils::Save("FirstCutScene", each.seenStory);
        // Set back for each case, so that an assist shown in one doesn't decide the next.
        PlayerUtils::Save("IsAssistShowed", 0);
        player.setPosition({});
        begin(each.steps);
        // A code that lays nothing needs the next frame.
        engine::frame::advance(0.02f);
        EXPECT_EQ(run(560), each.maps) << each.name;
        road->RemoveAllRoad();
        engine::frame::advance(0.2f);
    }
}

TEST_F(RoadBuilder, WhatComesOnceComesOnceInEachRun) {
    // The memory of what was shown belongs to one run: the second round begins with 1 again.
    for (int i = 0; i < 2; ++i) {
        player.setPosition({});
        begin({control(GroundManager::Special_Type_Once, 1), piece(1), piece(2)});
        EXPECT_EQ(run(760), "1 2 2 2") << "run " << i;
        road->RemoveAllRoad();
        engine::frame::advance(0.2f);
    }
}

TEST_F(RoadBuilder, OnlyControlStepsAreNoRoad) {
    PlayerUtils::Save("FirstCutScene", 1);
    // A list without any piece could be searched for ever. The search has to end and report an
    // error.
    begin({control(GroundManager::Special_Type_Tutorial, 0)});
    EXPECT_FALSE(errors.empty());
}

TEST_F(RoadBuilder, BossRoadsDrawFromAllAlternatives) {
    sequence->mapLib.resize(1);
    sequence->mapLib[0].maps = "4_1,5_1";
    sequence->sceneBuildIDsCountryArr.resize(1);
    sequence->sceneBuildIDsCountryArr[0].sceneBuildIDsArr.resize(1);
    sequence->sceneBuildIDsCountryArr[0].sceneBuildIDsArr[0].maps = "1,2,3";
    begin(
        {control(GroundManager::Special_Type_Boss, 1), {MapType::随机, 1, 0, 12, 0, 0, 1, false}, piece(9)});
    // The boss road repeats the random step, so the 9 after it isn't reached in 2000. Setting the
    // type to Normal by hand lets the list go on to it.
    EXPECT_EQ(run(2000).find('9'), std::string::npos);
    road->groundType = GroundType::Normal;
    EXPECT_NE(run(600).find('9'), std::string::npos);
}

// Each of these once left the runner without a road.
TEST_F(RoadBuilder, ControlStepsWithoutSenseDontEndTheRoad) {
    using G = GroundManager;
    MapContent fork{MapType::分叉路, 1, 0, 0, 0, 0, 1, false};
    fork.info = "-1";
    const struct {
        const char* name;
        std::vector<MapContent> steps;
        const char* maps;
    } cases[] = {
        {"a boss road of nothing", {control(G::Special_Type_Boss, 0), piece(1), piece(2)}, "1 2 1"},
        {"a boss road without building styles",
         {piece(1), control(G::Special_Type_Boss, 1), piece(2)},
         "1 2 2"},
        {"a choice of one", {control(G::Special_Type_Choose, 1, 1, 1), piece(1), piece(2)}, "2 2 2"},
        {"a fork back to the own sequence", {piece(1), fork, piece(2)}, "1 2 1"},
        {"many control steps", {std::vector<MapContent>(5000, control(G::Special_Type_Endless, 0))}, ""},
    };
    for (const auto& each : cases) {
        PlayerUtils::Save("FirstCutScene", 1);
        player.setPosition({});
        begin(each.steps);
        // For the 5000 control steps, which hold no piece, it is enough that begin() returns.
        if (*each.maps) {
            EXPECT_EQ(run(560), each.maps) << each.name;
        }
        road->RemoveAllRoad();
        engine::frame::advance(0.2f);
    }
}

TEST_F(RoadBuilder, ARestartOnTheFirstPieceKeepsIt) {
    begin({piece(1), piece(2)});
    road->RemoveAllRoad();
    // Started without begin(), so the old steps are used again from their first, and the maps
    // follow the start piece as before.
    road->Initialize(false);
    EXPECT_EQ(run(380), "1 2");
    EXPECT_EQ(road->curGround->preGround.get(), nullptr) << "what lies behind was taken away";
}

TEST_F(RoadBuilder, WhoIsBesideTheRoadKeepsItsDirection) {
    begin({piece(1), piece(2)});
    run(100);
    // 30 to the side is far beyond the road width of 3, yet the way goes on at the runner's z. The
    // calls after it may add no warning of their own.
    const auto way = road->GetMoveDirection({30, -5, 150}, true, PlayerControl::Instance());
    EXPECT_NEAR(way->GetCurrentPosition().z, 150, 1);
    for (int i = 0; i < 90; ++i) road->GetMoveDirection({30, -5, 151}, true, PlayerControl::Instance());
    EXPECT_EQ(warnings, 1);
    road->GetMoveDirection({30, -5, 260}, true, PlayerControl::Instance());
    EXPECT_EQ(road->curGround->mapID, 2);
    const Vector3 before = way->GetCurrentPosition();
    // So far off that no piece can be meant: the last position on the way stays.
    road->GetMoveDirection({0, 900, 20}, true, PlayerControl::Instance());
    EXPECT_EQ(way->GetCurrentPosition(), before) << "another world";
}

TEST_F(RoadBuilder, AForkLeadsWhereThePathSays) {
    MapRandom& other = SceneObject::create("Other").add<MapRandom>();
    other.mapContentArrList.resize(1);
    other.mapContentArrList[0].mapContents = {piece(7)};
    road->mapRandomManager = &road->object().add<MapRandomManager>();
    road->mapRandomManager->mapRandomList = {&other};
    addSegment(8, 2);
    MapContent fork{MapType::分叉路, 1, 0, 0, 0, 0, 1, false};
    // One target per path: path 1 goes on with the own sequence, path 2 with entry 0 of
    // mapRandomList. The piece before the fork puts the runner on path 2, so the other sequence
    // takes over.
    fork.info = "-1,0";
    road->mapRandomLevelMode = sequence;
    begin({piece(8, 2), fork, piece(2), piece(3)});
    engine::frame::advance(0.02f);
    for (int i = 0; i < 2; ++i) { // and in the next run
        run(500);
        EXPECT_EQ(road->mapRandomID, 0);
        EXPECT_EQ(road->mapRandom.get(), &other);
        road->RemoveAllRoad();
        player.setPosition({});
        // A new run begins with the own sequence again, whatever the fork chose before.
        road->Initialize(false);
        EXPECT_EQ(road->mapRandom.get(), sequence.get());
    }
}

TEST_F(RoadBuilder, PathsAreKeptFromPieceToPiece) {
    addSegment(8, 2);
    begin({piece(8), piece(8)});
    Ground& ground = *road->curGround->nextGround;
    ground.keepRoadID = true;
    ground.keepRoadIDs = {0, 1};
    EXPECT_EQ(ground.FollowingRoadID(1), 1);
    EXPECT_EQ(ground.FollowingRoadID(2), 1);
    ground.Reset(2);
    EXPECT_EQ(ground.curRoadID, 2);
    // The paths here are 1 and 2; -1 and 3 are refused, and the last valid number stays.
    ground.Reset(-1);
    ground.Reset(3);
    EXPECT_EQ(ground.curRoadID, 2);
    EXPECT_EQ(ground.roadID, 2);
}

TEST_F(RoadBuilder, ARestartBeginsAtTheBackPoint) {
    begin({piece(1), control(GroundManager::Special_Type_Back, 0), piece(2), piece(3)});
    run(420);
    ASSERT_TRUE(road->backTrans);
    const Vector3 back = road->backTrans->position();
    run(150);
    road->Reset();
    EXPECT_EQ(road->curGround->mapID, 2);
    EXPECT_EQ(road->curGround->object().position(), back);
    EXPECT_EQ(road->curGround->nextGround->mapID, 3);
}

TEST_F(RoadBuilder, TimeTravelLeadsAwayAndBack) {
    MapRandom& away = SceneObject::create("Away").add<MapRandom>();
    away.mapContentArrList.resize(1);
    away.mapContentArrList[0].mapContents = {piece(5), piece(6)};
    road->subMapRandoms = {&away};
    const struct {
        const char* name;
        float start; // of the journey
        float exit;  // so far into the other world; 0: at its end
        const char* maps;
    } cases[] = {{"to the end", 120, 0, "5 6 2 3 1"},
                 {"nothing laid ahead", 10, 0, "5 6 2 3 1"},
                 {"an early exit", 120, 100, "2 3 1 2 3"}};
    for (const auto& each : cases) {
        player.setPosition({});
        begin({piece(1), piece(2), piece(3)});
        run(each.start);
        if (each.start < 100) road->RemoveNextGround();
        const Vector3 target(500, 0, 0), home(900, 0, 0);
        // There is one other sequence, number 0. Asking for 7 has to throw and leave isTimeTravel
        // false, so that the journey below can start from the same road.
        EXPECT_THROW(road->TimeTravelStart(7, target, player.rotation(), TimeTravelExitType::默认),
                     std::exception);
        EXPECT_FALSE(road->isTimeTravel) << "there is no such world";
        road->TimeTravelStart(0, target, player.rotation(), TimeTravelExitType::默认);
        ASSERT_TRUE(road->curGround->nextGround) << each.name;
        EXPECT_EQ(road->curGround->nextGround->mapID, 5);
        player.setPosition(target + Vector3(0, 0, 1));
        if (each.exit > 0) {
            run(each.exit);
            road->TimeTravelExit(home, player.rotation());
            player.setPosition(home + Vector3(0, 0, 1));
        }
        // Map 1 was under the runner at the start, so after the journey the own list goes on with
        // 2. Without an exit the way back comes by itself after 5 and 6, which take 400 of the
        // 900; the exit at 100 leaves out 6.
        EXPECT_EQ(run(900), each.maps) << each.name;
        EXPECT_FALSE(road->isTimeTravel);
        road->RemoveAllRoad();
        engine::frame::advance(0.2f);
    }
}

TEST_F(RoadBuilder, ALoopBeginsUnderTheRunner) {
    begin({piece(1), control(GroundManager::Special_Type_LoopFirstTime, 2), piece(2), piece(3), piece(4)});
    EXPECT_EQ(run(420), "1 4 1");
    const Vector3 before = road->curGround->object().position();
    // Until now the two steps of the loop were passed over: 1 4 1. The call swaps the piece under
    // the runner for the loop's first, in the same place, and from there 2 and 3 repeat.
    road->SetLoopNextTime(GroundManager::Special_Type_LoopFirstTime);
    EXPECT_EQ(road->curGround->object().position(), before);
    run(2);
    EXPECT_EQ(run(760), "2 3 2 3");
}

TEST_F(RoadBuilder, TellsTheDistanceLeft) {
    sequence->isShowDistanceFlag = true;
    MapContent step = piece(1);
    step.distanceFlag = true;
    begin({step, step, step});
    EXPECT_EQ(road->roadCount, 3);
    // Each flagged piece counts 360, not its length of 200. The 10 of the start piece don't count
    // as way, so running 110 takes off 100. At 310 the runner is 100 into the second piece, which
    // leaves 2 * 360 - 100.
    EXPECT_NEAR(road->LastRoadDistance(), 33 + 3 * 360, 0.1f);
    run(110);
    EXPECT_NEAR(road->LastRoadDistance(), 33 + 3 * 360 - 100, 0.5f);
    run(200);
    EXPECT_NEAR(road->LastRoadDistance(), 33 + 2 * 360 - 100, 0.5f);
}

TEST_F(RoadBuilder, PoolsHandOutTheOldestFirst) {
    AssetManager& pools = *AssetManager::instance;
    const Ref<SceneObject> a = pools.GetRoad(1, 1), b = pools.GetRoad(1, 1);
    pools.addObject(b, 1, 1, false);
    pools.addObject(a, 1, 1, false);
    // Given back a second time, which must not store it twice: otherwise two users would get the
    // same object, and the last check would find a once more.
    pools.addObject(a, 1, 1, false);
    EXPECT_EQ(a->parent()->name(), "Map1");
    EXPECT_EQ(a->position(), Vector3(0, 1000, 0));
    EXPECT_EQ(pools.GetRoad(1, 1).get(), b.get());
    EXPECT_EQ(pools.GetRoad(1, 1).get(), a.get());
    EXPECT_FALSE(a->parent());
    EXPECT_NE(pools.GetRoad(1, 1).get(), a.get());
}
