/*
 * Builds small road sequences in memory and checks what the road tools report or produce for them.
 * The fixture serializes hand-made segments and registers them as resources under the names that
 * the steps of a sequence refer to, so segments have to be added before a calculation runs. The
 * sequence sits on the same object as the GroundManager, and each test fills its lists, libraries
 * and packages before it calls a tool. Preload results are turned into one line of text for
 * comparison, while the enemy counter is read through the captured error log.
 */
#include "game/road/pieces/asset_manager.h"
#include "game/road/pieces/preloading_data.h"
#include "game/road/pieces/preloading_resources.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/sequence/map_random_manager.h"
#include "game/road/tools/combine_map_random.h"
#include "game/road/tools/enemy_counter.h"
#include "game/road/tools/preload_calculation.h"
#include "game/track/data/building_records.h"
#include "game/track/data/data_serializer.h"
#include "game/track/data/enemy_records.h"
#include "game/track/data/obstacle_records.h"
#include "game/track/data/segment.h"
#include "game/track/mesh/track_material.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"

#include <gtest/gtest.h>

using namespace game;
using engine::str;

namespace {

MapLib library(const char* maps) {
    MapLib result;
    result.maps = maps;
    return result;
}

// Each map carries one plan of obstacles, of buildings and of enemies.
struct RoadTools : testing::Test {
    // The sequence is added to this object by the next initializer, so the manager has to be
    // declared before it: members are set up in the order of their declaration.
    SceneObject& manager = SceneObject::create("GroundManager", &SceneObject::create("Managers"));
    MapRandom& sequence = manager.add<MapRandom>();
    std::vector<std::string> errors;

    RoadTools() {
        manager.add<GroundManager>();
        // The fixture itself is the key of the subscription and the target of the callback. Only
        // messages of kind Error are kept, in the order in which they arrive.
        engine::subscribeLog(this,
                             [](void* self, std::string_view text, std::string_view, engine::LogKind kind) {
                                 if (kind == engine::LogKind::Error)
                                     static_cast<RoadTools*>(self)->errors.emplace_back(text);
                             });
    }
    // Ends the subscription made with this pointer, so that no later message reaches a fixture
    // that is gone.
    ~RoadTools() override { engine::unsubscribeLog(this); }

    static void addSegment(int map, const std::vector<float>& obstacles, int houses,
                           std::vector<int32_t> enemies = {}) {
        // The generated segment is copied, and the plans are set on the copy. Each call thus
        // describes one map on its own, 500 long, whatever was added before.
        SegmentSequence segment = *SegmentSequence::GenerateStraightSegment(500, nullptr);
        auto plan = std::make_shared<ObstacleGroupData>();
        for (float z : obstacles) {
            auto& obstacle =
                plan->obstacleInfoList.emplace_back(std::make_shared<ObstacleComponentFieldInfoData>());
            // Each obstacle has the same ID and differs only in its distance along the piece. The
            // preload count therefore ends in one row, whose number depends on how close together
            // they stand.
            obstacle->obstacleID = 7;
            obstacle->localPosition = {0, 0, z};
        }
        for (int32_t id : enemies)
            plan->enemys.emplace_back(std::make_shared<EnemyControlData>())->enemyId = id;
        segment.obstacles = {plan};
        auto buildings = std::make_shared<BuildGroupData>();
        // Houses share one name and get no position here, so the number in a "House" row is the
        // sum over the pieces that are counted together.
        for (int i = 0; i < houses; ++i)
            buildings->buildList.emplace_back(std::make_shared<BuildInfoData>())->buildName = "House";
        segment.builds = {buildings};
        const auto file = std::make_shared<engine::TextFile>();
        // The segment goes through the real serializer, so the tools have to read it back from
        // bytes. The key carries the map number: map 4 is found as "Segments/Road_1_4".
        file->bytes = DataSerializer::Serialize(segment, SegmentFactory::Instance());
        engine::resources::add(str("Segments/Road_1_", map), file);
    }
    static MapContent piece(int map) { return {MapType::指定, map, 1, 15, 0, 1, 1, false}; }
    MapContentArr& addList(std::vector<MapContent> steps) {
        // The reference points into the vector, so adding another list may leave it dangling.
        MapContentArr& list = sequence.mapContentArrList.emplace_back();
        list.mapContents = std::move(steps);
        return list;
    }
    std::string calculate(int32_t step, bool isBuildStatic, const char* name = "Endless") {
        const auto data = PreloadCalculation::Calculate(&sequence, name, step, isBuildStatic);
        // A missing result reads "none", while a result without rows would be an empty string.
        // Buildings come before obstacles: 5 houses and 2 obstacles of ID 7 give "House 5, 7 x 2".
        if (!data) return "none";
        std::vector<std::string> parts;
        for (const auto& row : data->buildDataList) parts.push_back(str(row.buildName, " ", row.count));
        for (const auto& row : data->obstacleDataList) parts.push_back(str(row.obstacleID, " x ", row.count));
        return engine::join(parts, ", ");
    }
};

}

TEST_F(RoadTools, CountWhatIsSeenAtOnce) {
    addSegment(1, {0, 100, 400}, 3);
    addSegment(2, {}, 2);
    addList({piece(1), piece(2)});
    // Of the three obstacles two are near at a time, and so are all houses of a piece: they stand at its
    // start.
    EXPECT_EQ(calculate(-1, true), "House 5, 7 x 2");
    // With the flag off, the houses of neighbouring pieces are not added up: the larger piece
    // alone gives 3, where the pair gave 3 + 2 = 5.
    EXPECT_EQ(calculate(-1, false), "House 3, 7 x 2");
    EXPECT_EQ(calculate(3, true), "none");
}

TEST_F(RoadTools, FollowLoopsSkipsAndLibraries) {
    // Map n has n houses, so an expected sum tells which two pieces were taken as neighbours.
    for (int map = 1; map <= 5; ++map) addSegment(map, {}, map);
    sequence.mapLib = {library("4_1_1,5_1_1")};
    const auto control = [](int32_t code, float count) {
        return MapContent(MapType::特殊, code, 0, count, 0, 0, 1, false);
    };
    const MapContent drawn(MapType::随机, 1, 0, 15, 0, 0, 1, false);
    // The largest pair that can follow one another says how many houses there are.
    addList({piece(1), drawn, piece(3)});
    // The drawn step may become map 4 or 5. The best pair is 5 from the library with the 3 behind
    // it, hence 8; the 1 in front gives at most 6.
    EXPECT_EQ(calculate(-1, true), "House 8");
    // The steps are replaced within the same list, while the library and the registered segments
    // stay. Counting 3 and 5 as neighbours would give 8, so the expected 7 shows that this pair is
    // left out.
    sequence.mapContentArrList[0].mapContents = {piece(3), control(0, 1), piece(5), piece(2)};
    EXPECT_EQ(calculate(-1, true),
              "House 7"); // 5 and 2 stand side by side, though only tutorials see the first
    sequence.mapContentArrList[0].mapContents = {piece(1), control(1, 2), piece(4), piece(5), piece(2)};
    // The 9 comes from 4 and 5; the other neighbours in the list, 1 with 4 and 5 with 2, reach
    // only 5 and 7.
    EXPECT_EQ(calculate(-1, true), "House 9");
    sequence.mapContentArrList[0].mapContents = {piece(5), control(2, 1), piece(1), piece(4)};
    EXPECT_EQ(calculate(-1, true), "House 9"); // over the story
    sequence.mapContentArrList[0].mapContents = {control(2, 1), piece(1), piece(4), piece(2)};
    EXPECT_EQ(calculate(-1, true), "House 6"); // from the end over the story to the front
    MapRandom& behind = SceneObject::create("Behind").add<MapRandom>();
    behind.mapContentArrList = {{.mapContents = {piece(4), piece(5)}}};
    auto& forks = manager.add<MapRandomManager>();
    forks.mapRandomList = {&behind};
    // The fork has no map of its own. The sequence behind it is reached through the manager's
    // list, and its 4 + 5 outweighs the 1 and 2 of the main sequence.
    manager.get<GroundManager>()->mapRandomManager = &forks;
    sequence.mapContentArrList[0].mapContents = {
        piece(1), {MapType::分叉路, 0, 0, 0, 0, 0, 1, false}, piece(2)};
    EXPECT_EQ(calculate(-1, true), "House 9"); // behind the fork
    sequence.mapContentArrList[0].mapContents = {piece(1), piece(99)};
    // No segment is registered for map 99. One such step voids the whole result, although map 1
    // could be counted, and the log names the segment.
    EXPECT_EQ(calculate(-1, true), "none");
    EXPECT_NE(errors.back().find("Road_1_99不存在"), std::string::npos) << errors.back();
}

TEST_F(RoadTools, CountEnemies) {
    addSegment(1, {}, 0, {4, 2, 4});
    // The piece appears twice with the enemies 4, 2, 4, which makes four of ID 4, two of ID 2 and
    // six in all. The random step between them adds nothing but its own message, which comes
    // first.
    addList({piece(1), {MapType::随机, 1, 0, 15, 0, 0, 1, false}, piece(1)});
    manager.add<PreloadingResources>().mapRandomList = {{&sequence, true}};
    manager.add<EnemyCounter>().PrintAllMapRandoms();
    EXPECT_EQ(errors,
              (std::vector<std::string>{"随机未统计", "GroundManager怪物个数: 4 -- 4 | 2 -- 2 | 总数 -- 6"}));
}

TEST_F(RoadTools, CombineSequences) {
    sequence.mapLib = {library("1_1"), library("2_1")};
    sequence.mapPackage = {library("1_1")};
    addList({piece(1)});
    MapRandom& other = SceneObject::create("Other").add<MapRandom>();
    // The libraries differ in size, two in the first sequence and three here, so that a wrong
    // offset picks a different entry.
    other.mapLib = {library("3_1"), library("4_1"), library("5_1")};
    other.mapPackage = {library("6_1")};
    other.mapContentArrList.resize(1);
    other.mapContentArrList[0].SceneID = 2;
    other.mapContentArrList[0].mapContents = {{MapType::随机, 1, 1, 15, 0, 9, 9, true},
                                              {MapType::打组, 1, 1, 15, 0, 1, 1, false},
                                              {MapType::随机组, 1, 1, 15, 0, 1, 1, false}};
    CombineMapRandom& tool = SceneObject::create("Both").add<CombineMapRandom>();
    tool.mapRandoms = {&sequence, &other};
    tool.Combine();
    const MapRandom& both = *tool.object().get<MapRandom>();
    ASSERT_EQ(both.mapContentArrList.size(), 2u);
    const MapContentArr& second = both.mapContentArrList[1];
    EXPECT_EQ(second.SceneID, 2);
    // A mapID counts from one. The step pointed to entry 1 of its own library; behind the two
    // entries of the first sequence that is 3, so index 2 holds "3_1".
    EXPECT_EQ(both.mapLib.at(static_cast<size_t>(second.mapContents[0].mapID - 1)).maps, "3_1");
    // Packages are shifted by their own count: one entry comes first, so 1 turns into 2 and index
    // 1 holds "6_1".
    EXPECT_EQ(both.mapPackage.at(static_cast<size_t>(second.mapContents[1].mapID - 1)).maps, "6_1");
    // A step of this third type keeps its number, because it refers to neither of the two joined
    // arrays.
    EXPECT_EQ(second.mapContents[2].mapID, 1);
    // The step went in with 9, 9 and true as its last values, yet the merged one holds 1 and false
    // here.
    EXPECT_EQ(second.mapContents[0].decorationID, 1);
    EXPECT_FALSE(second.mapContents[0].distanceFlag);
}
