/*
 * Turns a road piece's segment into a row of chunk objects for baking and later switches the piece
 * back to editing. CreateRoadModel saves the proxies, lets CreateSegments lay the chunks of each
 * track end to end, then messages the plan picked by buildId. SaveRoadModel is its counterpart and
 * looks for the same "Chunks" child.
 */
#include "game/track/mesh/baking/road_baking_tools.h"

#include "game/track/data/segment.h"
#include "game/track/mesh/authoring/data_serializable_array_behavior.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"
#include "game/track/mesh/track_chunk_behavior.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(RoadBakingTools, Component,
         FIELDS(buildId) METHODS(CreateRoadModel, SaveRoadModel, GetBuildGroupCount))

void RoadBakingTools::CreateSegments(std::shared_ptr<Segment> segment, SceneObject& parent) {
    for (int32_t track = 0; track < segment->GetTrackCount(); ++track)
        CreateSegment(segment, SceneObject::create(engine::str("track", track + 1), &parent), track);
}

void RoadBakingTools::CreateSegment(std::shared_ptr<Segment> segment, SceneObject& parent, int32_t trackId) {
    segment->Init(0);
    const auto* sequence = dynamic_cast<const SegmentSequence*>(segment.get());
    Vector3 position;
    Quaternion rotation;
    std::shared_ptr<TrackChunk> last;
    for (int32_t number = 1; segment->HasNextChunk(trackId); ++number) {
        const auto chunk = segment->GetNextChunk(trackId);
        // Either error ends this track at once. Chunk objects made before it stay under parent,
        // and CreateSegments still goes on to the next track.
        if (!chunk) return engine::logError("Segment generator returned a null chunk!!");
        if (!chunk->IsValid()) return engine::logError("Chunk waypoints length < 2");
        chunk->Init(SegmentSequence::interpolationResolution(chunk->trackType),
                    sequence && sequence->isForceVerticalY);
        chunk->segment = segment;
        // Waypoints are local to their chunk, so the pose adds up from chunk to chunk. Without
        // turns, a first chunk ending at z 50 and a second ending at its own z 30 put the third at
        // z 80. Only the forward direction is handed on, so roll at the end waypoint is dropped.
        if (last) {
            const TrackWaypoint end = last->LastWaypoint().Transformed(position, rotation);
            position = end.position;
            rotation = Quaternion::lookRotation(end.forward());
        }
        SceneObject& model = CreateModelObject(parent, number, position, rotation);
        model.add<TrackChunkBehavior>().Init(chunk, TrackPointGeneratorDefault(), nullptr, &model);
        last = chunk;
    }
}

SceneObject& RoadBakingTools::CreateModelObject(SceneObject& parent, int32_t id, Vector3 position,
                                                Quaternion rotation) {
    SceneObject& model = SceneObject::create(engine::str("chunk", id), &parent);
    model.setLocalPosition(position);
    model.setLocalRotation(rotation);
    return model;
}

void RoadBakingTools::CreateRoadModel() {
    SegmentGeneratorEditorBehavior& source = *object().getBelow<SegmentGeneratorEditorBehavior>();
    source.SaveProxyGameObjects(true);
    static_cast<DataSerializableBehavior&>(source).CreateProxyGameObjects();
    CreateSegments(source.segmentGenerator, SceneObject::create("model", &source.object()));
    source.object().child("Chunks")->setActive(false);
    const auto plans = object().child("Builds")->get<DataSerializableArrayBehavior>()->GetSortedProxies();
    // buildId is an index into the sorted proxies and must be below their count; the cast makes a
    // negative one huge, which at() refuses.
    plans.at(static_cast<size_t>(buildId))->object().send("DeserializeBulids");
}

void RoadBakingTools::SaveRoadModel() {
    SegmentGeneratorEditorBehavior& source = *object().getBelow<SegmentGeneratorEditorBehavior>();
    source.object().child("Chunks")->setActive(true);
    source.SaveProxyGameObjects(true);
    source.RemoveProxyGameObjects();
}

int32_t RoadBakingTools::GetBuildGroupCount() const {
    const auto source = object().get<SegmentGeneratorEditorBehavior>();
    // A missing source, an empty segmentGenerator and a segment that is no SegmentSequence all end
    // in a null pointer here, and so in a count of 0.
    const auto* sequence =
        source ? dynamic_cast<const SegmentSequence*>(source->segmentGenerator.get()) : nullptr;
    return sequence ? static_cast<int32_t>(sequence->builds.size()) : 0;
}

}
