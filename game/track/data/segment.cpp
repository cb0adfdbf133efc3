/*
 * Steps through the authored chunks of a road segment and answers look-ups by position, box or
 * number. Each step hands out a copy, so placing, flipping and initialising leave the authored
 * data as it was. The look-ups share one walk that places a copy behind the one before and lets a
 * callback initialise it and decide whether to go on. Generation and look-ups use the same walk
 * counters and random generator, so they can't be interleaved on one segment.
 */
#include "game/track/data/segment.h"

#include "game/track/data/building_records.h"
#include "game/track/data/data_serializer.h"
#include "game/track/data/obstacle_records.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(Segment, IDataSerializable)
DESCRIBE(SegmentSequence, Segment,
         FIELDS(chunks, obstacles, builds, buildLoadType, isForceVerticalY, defaultPathIDChanged, keepPathID,
                pipeType))

static const IDataSerializableFactory factory{"SegmentFactory",
                                              {
                                                  {0, "无", &engine::Describe::of<Segment>},
                                                  {1, "序列", &engine::Describe::of<SegmentSequence>},
                                              }};

// The default answer for every material, until another function is assigned.
int32_t (*SegmentSequence::interpolationResolution)(TrackMaterialType) = [](TrackMaterialType) { return 8; };

// The keys must match the field names in DESCRIBE above. An unknown key gives an empty name.
std::string_view SegmentSequence::EditorName(std::string_view key) const {
    static constexpr std::pair<std::string_view, std::string_view> names[] = {
        {"chunks", "路段"},
        {"obstacles", "障碍方案"},
        {"builds", "装饰方案"},
        {"buildLoadType", "装饰加载方式"},
        {"isForceVerticalY", "强制垂直Y轴"},
        {"defaultPathIDChanged", "改变默认路径ID"},
        {"keepPathID", "保持路径ID"},
        {"pipeType", "管道变道类型"},
    };
    for (const auto& [field, name] : names)
        if (field == key) return name;
    return {};
}

// A track number out of range, negative included, yields a shared empty list, so such a track
// simply has no chunks. It is static because a reference to it is returned.
const Records<TrackChunk>& SegmentSequence::Row(int32_t trackId) const {
    static const Records<TrackChunk> none;
    return trackId >= 0 && trackId < GetTrackCount() ? chunks[static_cast<size_t>(trackId)] : none;
}

// There is one offset for all tracks, so call Init before changing to another track.
bool SegmentSequence::HasNextChunk(int32_t trackId) const {
    return chunkOffset < GetMaxChunkNumber(trackId);
}

// Call it only while HasNextChunk is true. currentFlip is not reset by Init, so a flip set earlier
// also applies to the copies that the look-ups see.
std::shared_ptr<TrackChunk> SegmentSequence::GetNextChunk(int32_t trackId) {
    const auto chunk = Row(trackId).at(static_cast<size_t>(chunkOffset))->CloneConfiguration();
    ++chunkOffset;
    if (currentFlip) chunk->Flip();
    chunk->debugInfo.chunkNumber = chunkNumber++;
    chunk->debugInfo.flipped = currentFlip;
    chunk->debugInfo.itemSetNumber = currentItemSetNumber;
    return chunk;
}

// Only draws the answer, without setting currentFlip. The draw comes before the test of flippable,
// so during play the generator advances by one value either way.
bool SegmentSequence::SelectFlip() {
    return engine::frame::isPlaying() && rnd.value() > 0.5f && flippable;
}

// The result has one track holding one chunk, and no obstacles or builds.
std::shared_ptr<SegmentSequence> SegmentSequence::GenerateStraightSegment(float length,
                                                                          const TrackChunk* look) {
    auto segment = std::make_shared<SegmentSequence>();
    segment->chunks = {{TrackChunk::GetStraightChunk(length, look)}};
    return segment;
}

void SegmentSequence::InitChunk(TrackChunk& chunk) const {
    chunk.Init(interpolationResolution(chunk.trackType), isForceVerticalY);
}

// Seeds rnd with 0 as well as resetting the counters, so a walk under way must be started again
// afterwards. The visitor has to initialise a chunk before the next is placed, since that one is
// positioned from it.
template <class Visit> void SegmentSequence::Walk(int32_t trackId, Visit visit) {
    Init(0);
    // Holds the previous copy alive until its successor is placed; the first chunk gets null.
    std::shared_ptr<TrackChunk> last;
    for (int32_t number = 0; HasNextChunk(trackId); ++number) {
        const auto chunk = GetNextChunk(trackId);
        chunk->InitPosition(last.get());
        if (!visit(chunk, number)) return;
        last = chunk;
    }
}

// Goes through the whole track and keeps the nearest of the chunks that contain the point. An
// invalid chunk ends the search and discards even a match found before it.
std::shared_ptr<TrackChunk> SegmentSequence::FindClosestTrackChunk(Vector3 point, int32_t& number,
                                                                   int32_t trackId) {
    std::shared_ptr<TrackChunk> best;
    float bestDistance = 0;
    number = -1;
    Walk(trackId, [&](const std::shared_ptr<TrackChunk>& chunk, int32_t i) {
        if (!chunk->IsValid()) {
            best = nullptr;
            number = -1;
            return false;
        }
        InitChunk(*chunk);
        TrackChunkHitInfo hit;
        if (!chunk->IsPointInside(point, hit)) return true;
        // Squared distances are enough for comparing and save the root. On a tie the earlier chunk
        // stays.
        const float distance = (point - hit.waypoint.position).lengthSquared();
        if (best && distance >= bestDistance) return true;
        best = chunk;
        bestDistance = distance;
        number = i;
        return true;
    });
    return best;
}

// Stops at the first chunk along the track that touches the box, not the nearest one.
std::shared_ptr<TrackChunk> SegmentSequence::FindClosestTrackChunk(const engine::Bounds& box, int32_t& number,
                                                                   int32_t trackId) {
    std::shared_ptr<TrackChunk> found;
    number = -1;
    Walk(trackId, [&](const std::shared_ptr<TrackChunk>& chunk, int32_t i) {
        if (!chunk->IsValid()) {
            number = i;
            return false;
        }
        InitChunk(*chunk);
        if (!chunk->IntersectsBounds(box)) return true;
        found = chunk;
        number = i;
        return false;
    });
    return found;
}

// The chunks before the wanted one are initialised too, because each is needed to place the next.
// With refuseShort off, the wanted chunk itself may be invalid, but none before it may. A number
// beyond the track gives null.
std::shared_ptr<TrackChunk> SegmentSequence::GetTrackChunkByNumber(int32_t number, bool refuseShort,
                                                                   int32_t trackId) {
    std::shared_ptr<TrackChunk> found;
    Walk(trackId, [&](const std::shared_ptr<TrackChunk>& chunk, int32_t i) {
        if (!chunk->IsValid() && (i != number || refuseShort)) return false;
        InitChunk(*chunk);
        if (i == number) found = chunk;
        return i != number;
    });
    return found;
}

// Compares addresses, so pass an authored chunk: the copies from GetNextChunk are not found.
int32_t SegmentSequence::GetFirstTrackChunkNumber(const TrackChunk* chunk, int32_t trackId) const {
    const auto& row = Row(trackId);
    for (size_t i = 0; i < row.size(); ++i)
        if (row[i].get() == chunk) return static_cast<int32_t>(i);
    return -1;
}

}
