#pragma once

#include "game/engine.h"
#include "game/track/data/random_generator.h"

#include <memory>

namespace game {

class TrackChunkBehavior;
struct Segment;
struct TrackChunk;
struct TrackPointGenerator;

// Makes an endless track chunk by chunk. A subclass chooses the segments. Equal seeds give equal tracks.
class TrackGenerator : public Component {
    DESCRIBED(TrackGenerator)
public:
    TrackGenerator();
    ~TrackGenerator() override;

    void Init() { OnInit(); }
    void Reset(int32_t nextChunkId);
    void SetRandomSeed(int32_t seed);
    void RandomizeSeed();

    // Behind the last chunk, or at the given place without one. None when there is no segment.
    TrackChunkBehavior* GetNextChunk(const TrackChunk* lastChunk, int32_t trackId) {
        return GetNextChunk(lastChunk, {}, {}, trackId);
    }
    TrackChunkBehavior* GetNextChunk(const TrackChunk* lastChunk, Vector3 defaultPosition,
                                     Quaternion defaultRotation, int32_t trackId);
    TrackChunkBehavior* GetStraightChunk(float chunkLenght, const TrackChunk* lastChunk,
                                         Vector3 defaultPosition, Quaternion defaultRotation, bool isForceY);
    // Whole units since the last Reset.
    int32_t DistanceCounter() const { return distanceCounter; }

protected:
    virtual void OnInit() {}
    virtual void OnReset() {}
    virtual std::shared_ptr<Segment> SelectSegmentGenerator() { return nullptr; }

    int32_t randomSeed = 0, nextChunkId = 0, distanceCounter = 0, createdCoins = 0;
    std::shared_ptr<Segment> currentSegment;
    RandomGenerator rndSegmentSelector, rndMisc;

private:
    TrackChunkBehavior* Build(std::shared_ptr<TrackChunk> chunk, const TrackChunk* lastChunk,
                              Vector3 defaultPosition, Quaternion defaultRotation, bool isForceY);

    std::shared_ptr<TrackPointGenerator> trackPointGenerator;
};

}
