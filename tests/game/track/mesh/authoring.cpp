/*
 * Checks the editing side of track data: behaviours that keep a record on a scene object, save it
 * as text, draw it and notice when the object moves. SegmentGeneratorEditorBehavior holds a
 * segment and ChunkHolder a chunk, so one can be nested under the other. A record goes out through
 * SaveEncodedData and comes back through encodedData or LoadEncodedData. The last test looks up
 * fields of records by name and type. editorEvent and the recorded marks are shared by the whole
 * program, so tests set them before relying on them.
 */
#include "tests/game/track/data/errors.h"
#include "tests/game/track/mesh/road.h"

#include "game/track/data/data_serializer.h"
#include "game/track/data/obstacle_records.h"
#include "game/track/data/segment.h"
#include "game/track/mesh/authoring/reflection_utils.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"

#include "engine/render/debug_draw.h"
#include "engine/scene/frame.h"

#include <gmock/gmock.h>

using engine::Vector3;
using testing::ElementsAre;

namespace {

// Shows a single chunk, as a segment's behaviour shows a segment.
class ChunkHolder : public DataSerializableBehavior {
    DESCRIBED(ChunkHolder)
public:
    std::shared_ptr<TrackChunk> record = std::make_shared<TrackChunk>();

    const IDataSerializableFactory* GetFactory() const override { return &TrackChunkFactory::Instance(); }
    std::shared_ptr<IDataSerializable> GetDataSerializable() const override { return record; }
    // The cast is unchecked, so the data must be a TrackChunk, the kind that GetFactory stands
    // for.
    void SetDataSerializable(std::shared_ptr<IDataSerializable> data) override {
        record = std::static_pointer_cast<TrackChunk>(data);
    }
};
DESCRIBE(ChunkHolder, DataSerializableBehavior)

int changes = 0;

}

TEST(SegmentBehavior, HoldsItsSegmentAtOnce) {
    auto& source = SceneObject::create("Source").add<SegmentGeneratorEditorBehavior>();
    EXPECT_EQ(source.segmentGenerator, nullptr);
    EXPECT_EQ(source.SaveEncodedData(), "");
    const auto segment = SegmentSequence::GenerateStraightSegment(200, nullptr);
    segment->isForceVerticalY = true;
    source.segmentGenerator = segment;

    SceneObject& object = SceneObject::create("Road");
    // Kept inactive until encodedData is set, since the segment is expected right after
    // activation, with no call to LoadEncodedData.
    object.setActive(false);
    auto& behavior = object.add<SegmentGeneratorEditorBehavior>();
    behavior.encodedData = source.SaveEncodedData();
    object.setActive(true);
    const auto read = std::dynamic_pointer_cast<SegmentSequence>(behavior.segmentGenerator);
    ASSERT_TRUE(read);
    EXPECT_TRUE(read->isForceVerticalY);
    EXPECT_EQ(read->chunks.at(0).at(0)->waypoints.size(), 2u);
    EXPECT_EQ(behavior.SaveEncodedData(), behavior.encodedData);

    // After text that cannot be read the behaviour must hold nothing, not the segment from before.
    behavior.LoadEncodedData("not Base64!");
    EXPECT_EQ(behavior.segmentGenerator, nullptr);
    // 40 characters are ten groups of Base64, or 30 bytes, so here it is the record that breaks
    // off and not the encoding.
    behavior.LoadEncodedData(behavior.encodedData.substr(0, 40));
    EXPECT_EQ(behavior.segmentGenerator, nullptr);
}

TEST(SegmentBehavior, MarksGoOnAcrossChunks) {
    auto& behavior = SceneObject::create("Road").add<SegmentGeneratorEditorBehavior>();
    const auto segment = SegmentSequence::GenerateStraightSegment(25, nullptr);
    // The same chunk twice makes a road of 50. Marks 10 apart must run on over the joint at 25;
    // starting afresh there would give 25, 35 and 45.
    segment->chunks[0].push_back(segment->chunks[0][0]);
    behavior.segmentGenerator = segment;
    SceneObject::create("Chunks", &behavior.object());
    behavior.useGizmos = true;
    behavior.size = 10;
    engine::debugDraw::setSink(engine::debugDraw::Sink::Recorded);
    behavior.OnDrawGizmos();
    std::vector<int> places;
    for (const auto& mark : engine::debugDraw::marks()) places.push_back(engine::roundToInt(mark.from.z));
    EXPECT_THAT(places, ElementsAre(0, 10, 20, 30, 40));
}

TEST(SegmentBehavior, LaysOutAtMost32Chunks) {
    const auto segment = SegmentSequence::GenerateStraightSegment(25, nullptr);
    segment->chunks[0].resize(40, segment->chunks[0][0]);
    const auto chunks = SegmentGeneratorEditorBehavior::LayOutTrack(*segment, 0, {5, 0, 0}, {});
    ASSERT_EQ(chunks.size(), 32u);
    // The input is one chunk repeated, so this place is right only if the results are separate
    // copies. A shared chunk would carry the place of the last one laid.
    EXPECT_LT(distance(chunks[1]->position, Vector3(5, 0, 25)), 0.001f);
}

TEST(DataSerializableBehavior, MovedObjectsChangeTheirRecord) {
    auto& holder = SceneObject::create("Chunk").add<ChunkHolder>();
    DataSerializableBehavior::editorEvent = [](DataSerializableBehavior&) { ++changes; };
    holder.UpdateInEditor(); // takes over the rotation, which no record begins with
    // The first update may have raised the event itself, so counting starts after it.
    changes = 0;
    holder.object().setLocalPosition({1, 2, 3});
    holder.UpdateInEditor();
    EXPECT_EQ(holder.record->position, Vector3(1, 2, 3));
    holder.UpdateInEditor();
    // As a float this differs from 3, yet it must not count as a move. Together with the idle
    // update before it, that leaves one change.
    holder.object().setLocalPosition({1, 2, 3.000001f});
    holder.UpdateInEditor();
    EXPECT_EQ(changes, 1);

    DataSerializableBehavior::editorEvent = nullptr;
    Errors errors;
    holder.UpdateEncodedDataThroughSerializedObject();
    EXPECT_THAT(errors.lines, ElementsAre("Editor event is not exist!!"));
}

TEST(DataSerializableBehavior, FindsRecordsAbove) {
    auto& above = SceneObject::create("Segment").add<SegmentGeneratorEditorBehavior>();
    above.segmentGenerator = SegmentSequence::GenerateStraightSegment(25, nullptr);
    auto& holder = SceneObject::create("Chunk", &above.object()).add<ChunkHolder>();
    EXPECT_EQ(holder.FindParentDataWithDataOfType<Segment>(), above.segmentGenerator);
    // The holder has a TrackChunk of its own, so the search must begin above it.
    EXPECT_EQ(holder.FindParentDataWithDataOfType<TrackChunk>(), nullptr);
}

TEST(ReflectionUtils, ListsFieldsThatHoldRecords) {
    SegmentSequence segment;
    std::vector<std::string> names;
    for (const auto& info : ReflectionUtils::GetArrayFields(segment)) names.push_back(info.niceFieldName);
    EXPECT_THAT(names, ElementsAre("Chunks", "Obstacles", "Builds"));

    ObstacleGroupData plan;
    for (const auto& info : ReflectionUtils::GetArrayFields(plan))
        EXPECT_FALSE(info.visible) << info.niceFieldName;

    TrackChunk chunk;
    const auto apart = ReflectionUtils::GetNonInlineFields(chunk);
    ASSERT_EQ(apart.size(), 1u);
    EXPECT_EQ(apart[0].niceFieldName, "Start Position");
    // The place points into the chunk itself, so it is good only while the chunk lives.
    EXPECT_EQ(apart[0].place, &chunk.startPosition);

    chunk.keepRoadID = 3;
    EXPECT_EQ(ReflectionUtils::GetFieldValue<int32_t>(&chunk, "keepRoadID", 0), 3);
    // A field of another type gives the fallback, not a converted 3.
    EXPECT_EQ(ReflectionUtils::GetFieldValue<float>(&chunk, "keepRoadID", 7), 7);
    EXPECT_EQ(ReflectionUtils::GetField<int32_t>(&chunk, "nothing"), nullptr);
}
