/*
 * Checks the authoring tool that mirrors a road segment as a tree of scene objects: from the
 * segment to the tree, from an edited tree back into the segment, and from lit road pieces into
 * baking records. Each test gets a fresh fixture, which fills a segment, hands it to the generator
 * behaviour and has the proxies created. Tests then edit objects, advance frames so that the
 * editor behaviours react, and compare names and chunk lengths. Play mode, the editor event and
 * the drawing sink are global, so they are put back after use.
 */
#include "tests/game/track/data/errors.h"
#include "tests/game/track/mesh/road.h"

#include "game/obstacles/buildings/build_group.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/track/data/building_records.h"
#include "game/track/data/data_serializer.h"
#include "game/track/data/obstacle_records.h"
#include "game/track/data/segment.h"
#include "game/track/mesh/authoring/data_serializable_array_behavior.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"
#include "game/track/mesh/authoring/track_chunk_editor_behavior.h"
#include "game/track/mesh/baking/road_baking_receiver.h"
#include "game/track/mesh/baking/road_baking_tools.h"

#include "engine/render/debug_draw.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

#include <gmock/gmock.h>

using engine::Vector3;
using testing::ElementsAre;

namespace {

// A road of three chunks in the authoring tool, with a plan of each kind.
struct ProxyObjects : testing::Test {
    SceneObject& road = SceneObject::create("Road_1_99");
    SegmentGeneratorEditorBehavior& source = road.add<SegmentGeneratorEditorBehavior>();
    std::shared_ptr<SegmentSequence> segment = SegmentSequence::GenerateStraightSegment(30, nullptr);
    // Static because the editorEvent lambda captures nothing and still has to count. The number
    // carries over from test to test, so set it to 0 before relying on it.
    static inline int changes = 0;

    ProxyObjects() {
        engine::frame::setPlaying(false);
        // Plays the part of the editor: it stores the new encoding at each change, and the
        // deletion test compares that with a fresh one.
        DataSerializableBehavior::editorEvent = [](DataSerializableBehavior& changed) {
            changed.encodedData = changed.SaveEncodedData();
            ++changes;
        };
        // GenerateStraightSegment has already made a chunk of 30, so the road consists of 30, 40
        // and 50. The lengths differ so that lengths() can tell the chunks apart after a
        // reordering.
        for (const float length : {40.0f, 50.0f})
            segment->chunks[0].push_back(TrackChunk::GetStraightChunk(length, nullptr));
        segment->obstacles = {std::make_shared<ObstacleGroupData>()};
        segment->builds = {std::make_shared<BuildGroupData>()};
        source.segmentGenerator = segment;
        static_cast<DataSerializableBehavior&>(source).CreateProxyGameObjects();
    }
    ~ProxyObjects() override {
        // The hook is static and outlives the fixture; left in place, it would also run for
        // behaviours of later tests.
        DataSerializableBehavior::editorEvent = nullptr;
        engine::frame::setPlaying(true);
    }
    SceneObject& track() const { return *road.child("Chunks/0-Chunks"); }
    std::vector<std::string> names(const SceneObject& parent) const {
        std::vector<std::string> result;
        for (const SceneObject* child : parent.children()) result.push_back(child->name());
        return result;
    }
    // Waypoints lie in the space of their own chunk, so the z of the last one is the length of
    // that chunk and not the distance along the road: 30, 40, 50 rather than 30, 70, 120.
    std::vector<int> lengths() const {
        std::vector<int> result;
        for (const auto& chunk : segment->chunks[0])
            result.push_back(engine::roundToInt(chunk->waypoints.back().position.z));
        return result;
    }
    static void frames(int count) {
        while (count-- > 0) engine::frame::advance(0.02f);
    }
};

}

TEST_F(ProxyObjects, ShowWhatASegmentHolds) {
    EXPECT_THAT(names(road), ElementsAre("Chunks", "Obstacles", "Builds"));
    EXPECT_THAT(names(track()), ElementsAre("0-TrackChunk", "1-TrackChunk", "2-TrackChunk"));
    const SceneObject& chunk = *track().child(1);
    EXPECT_THAT(names(chunk), ElementsAre("Waypoints", "Start Position"));
    EXPECT_EQ(chunk.child("Waypoints/1-TrackWaypoint")->localPosition(), Vector3(0, 0, 40));
    EXPECT_TRUE(road.child("Obstacles/0-ObstacleGroupData")->get<ObstacleGroup>());
    EXPECT_TRUE(road.child("Builds/0-BuildGroupData")->get<BuildGroup>());
}

// After the renaming the chunk of 30 has number 10, that of 40 has none and that of 50 still has
// 2. Without a number comes first, then 2, then 10, which gives 40, 50, 30. Compared as text, 10
// would come before 2.
TEST_F(ProxyObjects, AreSavedInTheOrderOfTheirNumbers) {
    track().child(0)->setName("10-TrackChunk");
    track().child(1)->setName("no number");
    source.SaveProxyGameObjects(false);
    EXPECT_THAT(lengths(), ElementsAre(40, 50, 30));
    EXPECT_EQ(segment->obstacles.size(), 1u);
    EXPECT_EQ(segment->builds.size(), 1u);
}

TEST_F(ProxyObjects, ADeletedOneIsGoneFromTheSegment) {
    // Lets the behaviours settle after their creation, so that the count starts from a quiet
    // state.
    frames(3);
    changes = 0;
    frames(3);
    EXPECT_EQ(changes, 0) << "nobody has changed anything";
    // Takes out the chunk of 30. A single frame has to be enough to notice the loss, save the
    // segment and number the remaining objects from 0 again.
    engine::destroyNow(track().child(0));
    frames(1);
    EXPECT_GE(changes, 1);
    EXPECT_THAT(lengths(), ElementsAre(40, 50));
    EXPECT_THAT(names(track()), ElementsAre("0-TrackChunk", "1-TrackChunk"));
    EXPECT_EQ(source.encodedData, source.SaveEncodedData());

    auto* more = track().get<DataSerializableArrayBehavior>()->AddEmptyProxy();
    EXPECT_EQ(more->object().name(), "2-TrackChunk");
}

TEST_F(ProxyObjects, KeepTheRoadSmooth) {
    frames(3);
    EXPECT_LT(distance(track().child(1)->localPosition(), Vector3(0, 0, 30)), 0.01f);
    // Pulls the second chunk away from the end of the first, which lies at z 30. Both the chunk
    // and the first waypoint inside it have to return, or the road would have a gap.
    track().child(1)->setLocalPosition({7, 0, 0});
    SceneObject &first = *track().child("1-TrackChunk/Waypoints/0-TrackWaypoint"),
                &last = *track().child("2-TrackChunk/Waypoints/1-TrackWaypoint"),
                &before = *track().child("0-TrackChunk/Waypoints/1-TrackWaypoint");
    first.setLocalPosition({3, 0, 0});
    // The last waypoint of the whole road keeps only its turn around y: 10, 30, 5 becomes 0, 30,
    // 0.
    last.setLocalEulerAngles({10, 30, 5});
    // The roll at the end of chunk 0 has to reappear at the start of chunk 1, so that the surface
    // goes on without a twist.
    before.setLocalEulerAngles({0, 0, 20});
    frames(3);
    EXPECT_LT(distance(track().child(1)->localPosition(), Vector3(0, 0, 30)), 0.01f);
    EXPECT_EQ(first.localPosition(), Vector3());
    EXPECT_NEAR(first.localEulerAngles().z, 20, 1e-3f) << "as the chunk before it ends";
    const Vector3 end = last.localEulerAngles();
    EXPECT_LT(distance(end, Vector3(0, 30, 0)), 1e-3f);
}

TEST_F(ProxyObjects, DrawAPreviewThatChunksSwitchesOff) {
    addMaterial(TrackMaterialType::Snow);
    engine::debugDraw::setSink(engine::debugDraw::Sink::Recorded);
    // Advances a frame first, so that a change to the tree has taken effect before the preview is
    // drawn.
    const auto drawn = [&] {
        frames(1);
        source.DrawPreview();
        return engine::debugDraw::marks().size();
    };
    const size_t shown = drawn();
    road.child("Chunks")->setActive(false);
    EXPECT_LT(drawn(), shown);
    engine::debugDraw::setSink(engine::debugDraw::Sink::Off);
}

TEST_F(ProxyObjects, AChunkLaysOutItsWayPoints) {
    auto& view = SceneObject::create("view").add<TrackChunkEditorBehavior>();
    // A leftover child that InitFromChunk has to clear away: the names below no longer contain it.
    SceneObject::create("old", &view.object());
    view.InitFromChunk(segment->chunks[0][1]);
    EXPECT_THAT(names(view.object()), ElementsAre("Start Position", "Waypoints"));
    EXPECT_THAT(names(*view.object().child("Waypoints")), ElementsAre("Waypoint-0", "Waypoint-1"));
}

TEST_F(ProxyObjects, ALitRoadIsRemembered) {
    addMaterial(TrackMaterialType::Snow);
    SceneObject& baking = SceneObject::create("Baking");
    auto& receiver = baking.add<RoadBakingReceiver>();
    for (const int32_t light : {3, 4}) { // the second one has the same name and plan
        SceneObject& piece = SceneObject::create("Road_1_5", &baking);
        piece.add<RoadBakingTools>();
        RoadBakingTools::CreateSegments(segment, SceneObject::create("model", &piece));
        // Collected before the lamp is added, so the first renderer belongs to the road itself.
        const auto renderers = piece.getAllBelow<engine::MeshRenderer>();
        ASSERT_FALSE(renderers.empty());
        renderers[0]->lightmapIndex = light;
        auto& plans = DataSerializableArrayBehavior::CreateDataSerializableArray(
            piece, *IDataSerializableFactory::find("BuildGroupFactory"), "Builds", false);
        SceneObject& plan = plans.AddEmptyProxy()->object();
        SceneObject::create("lamp", &plan).add<engine::MeshRenderer>();
        SceneObject::create("trigger", &plan);
    }
    EXPECT_THAT(names(*baking.child("Road_1_5/model")), ElementsAre("track1"));
    EXPECT_THAT(names(*baking.child("Road_1_5/model/track1")), ElementsAre("chunk1", "chunk2", "chunk3"));
    // Has to exist before SaveData to catch its message, which says that decoration 0 of Road_1_5
    // already exists and is ignored.
    Errors errors;
    receiver.SaveData();
    EXPECT_THAT(errors.lines, ElementsAre("Road_1_5的第0个装饰已存在，忽略"));
    // Saving empties the scene object; what stays is the record, in which the first piece wins
    // with lightmap 3 over the second with 4.
    EXPECT_EQ(baking.childCount(), 0);
    const auto record = RoadBakingReceiver::Instance()->GetRoadBakingData("Road_1_5", 0);
    ASSERT_TRUE(record);
    EXPECT_EQ(record->roadBakingData.at(0)->lightmapIndex, 3);
    EXPECT_EQ(record->buildBakingData.size(), 1u);
    EXPECT_EQ(receiver.GetRoadBakingData("Road_1_5", 1), nullptr);
}
