/*
 * Builds a track one chunk at a time. The current segment hands out chunk data until it has no
 * more for the asked track, then a subclass selects the next one. Build joins the data to the last
 * chunk, numbers it, interpolates it and gives it to a behavior from the pool. The seed drives the
 * segments' own seeds, so Reset, which seeds again, starts the same sequence over.
 */
#include "game/track/track_generator.h"

#include "game/track/data/segment.h"
#include "game/track/mesh/track_chunk_behavior.h"

#include "engine/base/date.h"
#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(TrackGenerator, Component,
         FIELDS(randomSeed, nextChunkId, distanceCounter, createdCoins)
             METHODS(Init, Reset, SetRandomSeed, RandomizeSeed, DistanceCounter))

TrackGenerator::TrackGenerator() : trackPointGenerator(std::make_shared<TrackPointGeneratorDefault>()) {}
TrackGenerator::~TrackGenerator() = default;

void TrackGenerator::Reset(int32_t firstChunkId) {
    nextChunkId = firstChunkId;
    distanceCounter = createdCoins = 0;
    currentSegment = nullptr;
    // Seeding again with the same number rewinds both generators. OnReset comes after it, so a
    // subclass finds the counters and generators already fresh.
    SetRandomSeed(randomSeed);
    OnReset();
}

void TrackGenerator::SetRandomSeed(int32_t seed) {
    randomSeed = seed;
    rndSegmentSelector.Init(seed);
    rndMisc.Init(seed);
}

void TrackGenerator::RandomizeSeed() {
    // The cast keeps the low 32 bits of the quotient, so the seed may be negative.
    SetRandomSeed(static_cast<int32_t>(engine::DateTime::now().ticks / 10000));
}

TrackChunkBehavior* TrackGenerator::GetNextChunk(const TrackChunk* lastChunk, Vector3 defaultPosition,
                                                 Quaternion defaultRotation, int32_t trackId) {
    // A segment stays current over many calls. A new one takes its seed from the selector, so
    // drawing further numbers from the selector elsewhere would change all later segments.
    if (!currentSegment || !currentSegment->HasNextChunk(trackId)) {
        currentSegment = SelectSegmentGenerator();
        if (currentSegment) currentSegment->Init(rndSegmentSelector.randomSeed());
    }
    if (!currentSegment) return nullptr;
    // Asked again because a segment just selected may have nothing for this track either; that
    // ends in the error below.
    const auto chunk =
        currentSegment->HasNextChunk(trackId) ? currentSegment->GetNextChunk(trackId) : nullptr;
    if (!chunk) {
        engine::logError("Segment generator returned a null chunk!!");
        return nullptr;
    }
    chunk->segment = currentSegment;
    chunk->debugInfo.segmentId = currentSegment->id.empty() ? "unknown" : currentSegment->id;
    // Only a sequence carries this flag; for other kinds of segment it counts as false.
    const auto* sequence = dynamic_cast<const SegmentSequence*>(currentSegment.get());
    return Build(chunk, lastChunk, defaultPosition, defaultRotation, sequence && sequence->isForceVerticalY);
}

// Leaves the current segment where it is, so the next GetNextChunk goes on with it. The chunk
// still takes an id and adds to the distance.
TrackChunkBehavior* TrackGenerator::GetStraightChunk(float chunkLenght, const TrackChunk* lastChunk,
                                                     Vector3 defaultPosition, Quaternion defaultRotation,
                                                     bool isForceY) {
    return Build(TrackChunk::GetStraightChunk(chunkLenght, nullptr), lastChunk, defaultPosition,
                 defaultRotation, isForceY);
}

TrackChunkBehavior* TrackGenerator::Build(std::shared_ptr<TrackChunk> chunk, const TrackChunk* lastChunk,
                                          Vector3 defaultPosition, Quaternion defaultRotation,
                                          bool isForceY) {
    auto* pool = TrackChunkBehaviorPool::Instance();
    // Tested before anything changes, so a failure here uses up no id, no distance and no pooled
    // object.
    if (!pool || !chunk->CanBeInitialized()) {
        engine::logError(pool ? "A chunk has less than two way points"
                              : "The scene has no TrackChunkBehaviorPool");
        return nullptr;
    }
    // The order matters: the chunk is placed and its start matched to the last chunk before Init
    // interpolates, so that the points in between follow from the matched ones.
    chunk->InitPosition(lastChunk, defaultPosition, defaultRotation);
    chunk->id = nextChunkId++;
    chunk->MatchLastChunkLastWaypoint(lastChunk);
    chunk->Init(SegmentSequence::interpolationResolution(chunk->trackType), isForceY);
    // Each length becomes a whole number by itself, so fractions don't add up: three chunks of
    // 10.4 count 30, not 31.
    distanceCounter += engine::toInt(chunk->Length());

    TrackChunkBehavior& behavior = pool->GetInstance();
    std::string name = engine::str(chunk->id);
    // The name reads like "12-" and the segment's id; before any segment is selected it is the
    // number alone.
    if (currentSegment) name += "-" + currentSegment->id;
    behavior.object().setName(name);
    behavior.object().setPose(chunk->position, chunk->rotation);
    behavior.Init(chunk, *trackPointGenerator, lastChunk);
    return &behavior;
}

}
