/*
 * Tests how MapRandom turns lists of steps into the pieces of a road. The fixture supplies an
 * empty sequence for each test; addList fills it, ResetMapRandom puts it at the start, and walk
 * writes the following steps as one line of text to compare. Other tests cover jumps, counts, the
 * reading of short step texts and the XML form of PreloadingData.
 */
#include "game/road/pieces/preloading_data.h"
#include "game/road/pieces/preloading_resources.h"
#include "game/road/sequence/map_config.h"
#include "game/road/sequence/map_random.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/resources/record_xml.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

#include <set>

using namespace game;
using engine::str;

namespace {

// A step that names its map directly, with obstacle plan 1, decoration 1 and speed 10.
MapContent piece(int32_t map) {
    return {MapType::指定, map, 1, 10, 0, 1, 1, false};
}

MapContent step(MapType type, int32_t id, bool isFlagged = false) {
    return {type, id, 1, 10, 0, 1, 1, isFlagged};
}

MapLib library(const char* maps) {
    MapLib result;
    result.maps = maps;
    return result;
}

struct RoadSequence : testing::Test {
    MapRandom& sequence = SceneObject::create("Sequence").add<MapRandom>();

    MapContentArr& addList(std::vector<MapContent> steps, int32_t theme = 1) {
        MapContentArr& list = sequence.mapContentArrList.emplace_back();
        list.mapContents = std::move(steps);
        list.SceneID = theme;
        return list;
    }
    // "theme.map_obstacles_decoration" of the following steps.
    std::string walk(int count) {
        // A missing step becomes "none", so that tests can also compare the end of a sequence.
        std::vector<std::string> result;
        for (int i = 0; i < count; ++i) {
            const auto config = sequence.GetNextMapContent();
            result.push_back(config ? str(config->sceneID, ".", config->mapID, "_", config->obstacleID, "_",
                                          config->decorationID)
                                    : "none");
        }
        return engine::join(result, " ");
    }
};

}

TEST_F(RoadSequence, WalksPiecesAndPackagesFromListToListAndAround) {
    // An entry reads map_obstacles_decoration_path. Left out, the decoration is 0 and the path 1,
    // so "1_16" shows up as 1.1_16_0.
    sequence.mapPackage = {library("1_16,1_17_4_2")};
    addList({piece(5), step(MapType::打组, 1)});
    addList({});
    addList({piece(7)}, 2);
    sequence.ResetMapRandom(0, 0);
    // The package takes up two steps, the empty list is passed over, and the seventh step, checked
    // next, already belongs to the second round.
    EXPECT_EQ(walk(6), "1.5_1_1 1.1_16_0 1.1_17_4 2.7_1_1 1.5_1_1 1.1_16_0");
    EXPECT_EQ(sequence.GetNextMapContent()->loop, 1);
    // The empty list counts its round like the others.
    EXPECT_EQ(sequence.sceneLoopCount, (std::vector<int32_t>{1, 1, 1}));
}

TEST_F(RoadSequence, ARandomGroupDrawsOnePackageForEachPass) {
    engine::random::seed(1);
    sequence.mapPackage = {library("1_1,1_2"), library("2_1,2_2")};
    sequence.mapPackageIDsArr = {library("1,2")};
    addList({step(MapType::随机组, 1)});
    sequence.ResetMapRandom(0, 0);
    std::set<std::string> seen;
    for (int i = 0; i < 20; ++i) seen.insert(walk(2));
    // Each walk of two steps is one full pass, so a package drawn anew for every step would show
    // up as a mixed text such as "1.1_1_0 1.2_2_0".
    EXPECT_EQ(seen, (std::set<std::string>{"1.1_1_0 1.1_2_0", "1.2_1_0 1.2_2_0"}));
}

TEST_F(RoadSequence, SecondRoundsMayBeFaster) {
    MapContentArr& list = addList({piece(1)});
    list.useSpeed2 = true;
    list.mapContents[0].speed2 = 25;
    sequence.ResetMapRandom(0, 0);
    EXPECT_EQ(sequence.GetNextMapContent()->speed, 10);
    // The list has a single piece, so the second call already starts the second round and takes
    // speed2.
    EXPECT_EQ(sequence.GetNextMapContent()->speed, 25);
    sequence.isDebug = true;
    // In debug mode the stretch from step 1 to step 1 gives the plain speed again, although the
    // first round is over.
    sequence.mapContentStartID = sequence.mapContentEndID = 1;
    EXPECT_EQ(sequence.GetNextMapContent()->speed, 10);
}

TEST_F(RoadSequence, BuildStylesDecorateByPosition) {
    sequence.sceneBuildIDsCountryArr.resize(1);
    sequence.sceneBuildIDsCountryArr[0].sceneBuildIDsArr = {library("7,8"), library("9")};
    addList({piece(1), piece(2)}).useBuildStyle = true;
    // The second argument picks the build style, counted from 1: here "7,8", whose first entry
    // goes to the first step and whose second goes to the next.
    sequence.ResetMapRandom(0, 1);
    EXPECT_EQ(walk(2), "1.1_1_7 1.2_1_8");
    sequence.ResetMapRandom(0, 2);
    EXPECT_EQ(walk(2), "1.1_1_9 1.2_1_1"); // beyond the style the step's own
}

TEST_F(RoadSequence, AWindowRepeatsAStretch) {
    addList({piece(1), piece(2), piece(3), piece(4)});
    sequence.ResetMapRandom(0, 0);
    walk(1);
    sequence.AddMapData(8, 2);
    sequence.AddMapData(8, 3); // the first one stays
    sequence.SetMapData(8);
    // The window starts at the step that was due, piece 2, and is two steps long. Had the second
    // entry for 8 won, piece 4 would follow piece 3.
    EXPECT_EQ(walk(5), "1.2_1_1 1.3_1_1 1.2_1_1 1.3_1_1 1.2_1_1");
    // No window is stored under 9, so the repeat ends and the walk goes on from where it stands,
    // after piece 2.
    sequence.SetMapData(9);
    EXPECT_EQ(walk(2), "1.3_1_1 1.4_1_1");
}

TEST_F(RoadSequence, EndsWhenThereIsNothingToGive) {
    addList({});
    addList({});
    sequence.ResetMapRandom(0, 0);
    // With nothing but empty lists the search has to give up instead of circling forever.
    EXPECT_EQ(walk(1), "none");
    sequence.mapContentArrList[0].mapContents = {piece(1)};
    // Starts from a position far past the single step, with a window of two that the list cannot
    // fill.
    sequence.SceneMapId = 5;
    sequence.AddMapData(8, 2);
    sequence.SetMapData(8);
    EXPECT_EQ(walk(1), "none"); // no list is as long as the window
}

TEST_F(RoadSequence, GoesToANamedPlaceOnly) {
    addList({piece(1)});
    addList({piece(2), piece(3)}, 2);
    sequence.ResetMapRandom(0, 0);
    // Lists and maps count from 1, so zero is refused just like a number past the end.
    for (const auto& [list, map] : {std::pair{0, 1}, {3, 1}, {1, 0}, {1, 2}})
        EXPECT_FALSE(sequence.GotoNewSceneAndMap(list, map)) << list << " " << map;
    EXPECT_EQ(sequence.GotoNewSceneAndMap(2, 2)->mapID, 3);
    sequence.ResetMapRandom(0, 0);
    // Passes over the only piece of the first list and lands on the first one of the second.
    EXPECT_EQ(sequence.SkipMap(1)->mapID, 2);
}

TEST_F(RoadSequence, GivesAllAlternativesOfAStep) {
    sequence.mapLib = {library("3_1,3_15_4_2")};
    addList({step(MapType::随机, 1), step(MapType::特殊, 1)});
    sequence.ResetMapRandom(0, 0);
    const auto all = sequence.GetNextAllMapContents();
    ASSERT_EQ(all.size(), 2u);
    EXPECT_EQ(all[0]->pathID, 1);
    EXPECT_EQ(all[1]->obstacleID, 15);
    EXPECT_EQ(all[1]->decorationID, 4);
    EXPECT_EQ(all[1]->pathID, 2);
    // The next step is 特殊, which has no alternatives to give. The failed call must leave the
    // position at step 1, where the first call put it.
    EXPECT_THROW(sequence.GetNextAllMapContents(), std::exception);
    EXPECT_EQ(sequence.SceneMapId, 1);
}

TEST_F(RoadSequence, ReadsShortTexts) {
    const auto shown = [](const char* text) {
        const MapContent content{std::string(text)};
        return str(content.type, " ", content.mapID, " ", content.obstacleID, " ", content.speed);
    };
    EXPECT_EQ(shown("A:3_5:20.5"), "指定 3 5 20.5");
    // The first number is the id and the last the speed; the obstacle plan keeps its default of 1.
    EXPECT_EQ(shown("R:2:15"), "随机 2 1 15");
    EXPECT_EQ(shown("Z:4:15"), "打组 4 1 15");
    // The number after Boss goes to the speed, not to an id.
    EXPECT_EQ(shown("Boss:3"), "特殊 1 1 3");
    // Unknown text throws nothing and leaves the defaults, with speed 0.
    EXPECT_EQ(shown("?"), "指定 1 1 0");
}

TEST_F(RoadSequence, Counts) {
    sequence.mapPackage = {library("1_1,1_2"), library("1_1,1_2,1_3")};
    sequence.mapPackageIDsArr = {library("1,2")};
    // Package 3 does not exist, so the counts also have to cope with a step that leads nowhere.
    addList({step(MapType::指定, 1, true), step(MapType::特殊, 2), step(MapType::随机, 1, true),
             step(MapType::打组, 2), step(MapType::打组, 3), step(MapType::随机组, 1)});
    sequence.mapContentArrList[0].mapContents[1].speed = 2.5f;
    EXPECT_EQ(sequence.GetRoadCount(1), 3 + 3 + 5);
    // Two steps are flagged, but they count only once isShowDistanceFlag is set.
    EXPECT_EQ(sequence.GetDistanceRoadCount(), 0);
    sequence.isShowDistanceFlag = true;
    EXPECT_EQ(sequence.GetDistanceRoadCount(), 2);
    EXPECT_EQ(sequence.GetDistanceRoadCount(2), 2);
    sequence.mapContentArrList[0].mapContents[1].distanceFlag = true;
    // The second flagged step was at index 2; with the step at index 1 flagged as well, it is now
    // at index 1.
    EXPECT_EQ(sequence.GetDistanceRoadCount(2), 1);
    // The step with id 2 stands at index 1, and its speed of 2.5 covers three places from there:
    // 1, 2 and 3. No step has id 9, so that adds nothing.
    EXPECT_EQ(sequence.GetSpecialRoadsIndex(0, {2, 9}), (std::vector<int32_t>{1, 2, 3}));
}

TEST_F(RoadSequence, TellsWhichPiecesStandTwiceOnTheRoad) {
    MapRandom& fork = SceneObject::create("Fork").add<MapRandom>();
    fork.mapContentArrList.resize(1);
    fork.mapContentArrList[0].mapContents = {piece(9)};
    fork.mapContentArrList[0].SceneID = 2;
    sequence.mapLib = {library("3_1,5_2"), library("6_1,6_2")};
    addList({step(MapType::随机, 1), piece(5), step(MapType::随机, 2), step(MapType::分叉路, 1)});
    // Of the two numbers only 0 has a sequence in the map passed below; -1 adds no pieces.
    sequence.mapContentArrList[0].mapContents[3].info = "-1,0";
    MapRandom::SceneMapList plan;
    sequence.GetAllMapID(plan, {{0, &fork}});
    std::vector<std::string> shown;
    for (const auto& [theme, maps] : plan)
        for (const auto& [map, info] : maps) shown.push_back(str(theme, ".", map, "x", info.num));
    // Map 5 counts once as an alternative of the first step and once as the step after it, map 6
    // once for each of its two library entries. The fork's piece is listed under the fork's own
    // theme, 2.
    EXPECT_EQ(engine::join(shown, " "), "1.3x1 1.5x2 1.6x2 2.9x1");
}

TEST(PreloadingData, IsStoredAsPlainXml) {
    PreloadingData data;
    data.subMapRandomIDs = {-1, 0};
    data.buildDataList = {{"House", 3}};
    const std::string text = engine::writeXml(data);
    EXPECT_NE(text.find("<int>-1</int>"), text.npos);
    EXPECT_NE(text.find("<buildName>House</buildName>"), text.npos);
    PreloadingData read;
    ASSERT_TRUE(engine::readXml(text, read));
    EXPECT_EQ(read.subMapRandomIDs, data.subMapRandomIDs);
    EXPECT_EQ(read.buildDataList.at(0).count, 3);
    // A list that was empty when written has to come back empty.
    EXPECT_TRUE(read.obstacleDataList.empty());
}
