/*
 * Turns an authored segment into placed track chunks and shows them as preview meshes, objects, a
 * middle line or marks across the road. LayOutTrack is the common source: it draws chunks from the
 * segment one by one and joins each to the one before, and the other functions lay the track out
 * anew whenever they need it. No layout is kept between calls, so a changed segment shows at the
 * next drawing. Each run begins with the segment's Init, so two layouts of one segment must not be
 * interleaved.
 */
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"

#include "game/track/data/data_serializer.h"
#include "game/track/data/segment.h"
#include "game/track/mesh/authoring/track_chunk_editor_behavior.h"
#include "game/track/mesh/track_chunk_behavior.h"

#include "engine/base/text.h"
#include "engine/render/debug_draw.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(SegmentGeneratorEditorBehavior, DataSerializableBehavior,
         FIELDS(useGizmos, size, useTimeLine, interval, speed) METHODS(DrawPreview))

static constexpr size_t mostChunks = 32;

const IDataSerializableFactory* SegmentGeneratorEditorBehavior::GetFactory() const {
    return &SegmentFactory::Instance();
}

std::shared_ptr<IDataSerializable> SegmentGeneratorEditorBehavior::GetDataSerializable() const {
    return segmentGenerator;
}

void SegmentGeneratorEditorBehavior::SetDataSerializable(std::shared_ptr<IDataSerializable> record) {
    // The cast isn't checked at run time, so the record must be a Segment or null.
    segmentGenerator = std::static_pointer_cast<Segment>(record);
}

std::vector<std::shared_ptr<TrackChunk>> SegmentGeneratorEditorBehavior::LayOutTrack(Segment& segment,
                                                                                     int32_t trackId,
                                                                                     Vector3 position,
                                                                                     Quaternion rotation) {
    const auto* sequence = dynamic_cast<const SegmentSequence*>(&segment);
    std::vector<std::shared_ptr<TrackChunk>> chunks;
    segment.Init(0);
    // The limit ends the loop for a segment that always has another chunk.
    while (chunks.size() < mostChunks && segment.HasNextChunk(trackId)) {
        const auto chunk = segment.GetNextChunk(trackId);
        if (!chunk || !chunk->IsValid()) break;
        const TrackChunk* last = chunks.empty() ? nullptr : chunks.back().get();
        // Each chunk is placed and joined to its predecessor before its own Init. The first has
        // none and starts from the given position and rotation.
        chunk->InitPosition(last, position, rotation);
        chunk->MatchLastChunkLastWaypoint(last);
        chunk->Init(SegmentSequence::interpolationResolution(chunk->trackType),
                    sequence && sequence->isForceVerticalY);
        chunks.push_back(chunk);
    }
    return chunks;
}

std::vector<Vector3> SegmentGeneratorEditorBehavior::LineOf(Segment& segment, int32_t trackId,
                                                            Vector3 position, Quaternion rotation) {
    std::vector<Vector3> points;
    for (const auto& chunk : LayOutTrack(segment, trackId, position, rotation)) {
        // Keeps the shared point from appearing twice: chunks of 5 and 4 points give a line of 8.
        if (!points.empty()) points.pop_back(); // each chunk begins where the last one ended
        for (const TrackWaypoint& waypoint : chunk->interpolatedWaypoints)
            points.push_back(chunk->TransformLocalPositionToGlobal(waypoint.position));
    }
    return points;
}

void SegmentGeneratorEditorBehavior::ShowSegment(Segment& segment, SceneObject& parent) {
    for (int32_t track = 0; track < segment.GetTrackCount(); ++track) {
        const auto chunks = LayOutTrack(segment, track, parent.position(), parent.rotation());
        for (size_t i = 0; i < chunks.size(); ++i) {
            // Named by track and index, so "0-1" is the second chunk of the first track.
            SceneObject& object = SceneObject::create(engine::str(track, "-", i), &parent);
            object.setPose(chunks[i]->position, chunks[i]->rotation);
            object.add<TrackChunkBehavior>().Init(chunks[i], TrackPointGeneratorDefault(),
                                                  i ? chunks[i - 1].get() : nullptr);
        }
    }
}

void SegmentGeneratorEditorBehavior::DrawPreview() {
    const auto shown = object().child("Chunks");
    // The test for the child comes first, as a template without "Chunks" has no preview at all.
    if (engine::frame::isPlaying() || !segmentGenerator || !shown || !shown->activeSelf()) return;
    for (int32_t track = 0; track < segmentGenerator->GetTrackCount(); ++track) {
        // Starts again with each track, so the first chunk of one is never joined to the end of
        // another.
        const TrackChunk* last = nullptr;
        const auto chunks = LayOutTrack(*segmentGenerator, track, object().position(), object().rotation());
        for (const auto& chunk : chunks) {
            TrackChunkEditorBehavior::DrawTrack(*chunk, last);
            last = chunk.get();
        }
    }
}

void SegmentGeneratorEditorBehavior::OnDrawGizmos() {
    auto* sequence = dynamic_cast<SegmentSequence*>(segmentGenerator.get());
    if (!sequence) return;
    DrawLine(useGizmos, *sequence, {1, 0, 1, 1}, size);
    // Time becomes distance here: 20 units a second and an interval of 0.5 seconds put a line at
    // every 10 units.
    DrawLine(useTimeLine, *sequence, {0, 1, 0, 1}, speed * interval);
}

void SegmentGeneratorEditorBehavior::DrawLine(bool isOn, SegmentSequence& sequence, Color color,
                                              float spacing) const {
    // The spacing must be above zero, or the inner loop would never get past the end of a stretch.
    // Written as a negation, the test turns away NaN as well.
    if (!isOn || !(spacing > 0) || !object().child("Chunks")) return;
    for (int32_t track = 0; track < sequence.GetTrackCount(); ++track) {
        // Carried over from one chunk to the next, so the spacing runs on across their borders.
        float way = 0; // since the last line
        bool isFirst = true;
        for (const auto& chunk : LayOutTrack(sequence, track, object().position(), object().rotation())) {
            const auto draw = [&](const TrackWaypoint& waypoint, float ahead) {
                const Vector3 shift = waypoint.forward() * ahead;
                engine::debugDraw::line(
                    chunk->TransformLocalPositionToGlobal(waypoint.positionLeft() + shift),
                    chunk->TransformLocalPositionToGlobal(waypoint.positionRight() + shift), color);
            };
            const auto& waypoints = chunk->interpolatedWaypoints;
            // Only the start of the track gets a line of its own. Later chunks go on with the
            // distance left over.
            if (std::exchange(isFirst, false) && !waypoints.empty()) draw(waypoints[0], 0);
            for (size_t i = 0; i + 1 < waypoints.size(); ++i) {
                const float length = distance(waypoints[i].position, waypoints[i + 1].position);
                // With a spacing of 10 and stretches of 4 and 12, the first draws nothing and
                // leaves `way` at 4. In the second, `next` starts at 6, one line is drawn there,
                // 10 from the start, and `way` becomes 12 - (16 - 10) = 6. A line due exactly at
                // the end of a stretch is left to the next one, where it falls at 0.
                float next = spacing - way;
                for (; next < length; next += spacing) draw(waypoints[i], next);
                way = length - (next - spacing);
            }
        }
    }
}

}
