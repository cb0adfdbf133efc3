#pragma once

#include "game/track/data/random_generator.h"
#include "game/track/data/track_chunk.h"

namespace game {

struct BuildGroupData;
struct ObstacleGroupData;

// An authored piece of road. Walk one track at a time: Init, then GetNextChunk while HasNextChunk.
struct Segment : IDataSerializable {
    DESCRIBED(Segment)
    SegmentType type;
    float probability = 0;
    std::string id; // the name of its file
    RandomGenerator rnd;

    explicit Segment(SegmentType type = SegmentType::None) : type(type) {}
    void Init(int32_t randomSeed) {
        rnd.Init(randomSeed);
        OnInit();
    }
    virtual bool HasNextChunk(int32_t) const { return true; }
    virtual std::shared_ptr<TrackChunk> GetNextChunk(int32_t) { return nullptr; }
    virtual int32_t GetTrackCount() const { return 0; }
    virtual const Records<ObstacleGroupData>& GetObstacles() const {
        static const Records<ObstacleGroupData> none;
        return none;
    }
    virtual const Records<BuildGroupData>& GetBuilds() const {
        static const Records<BuildGroupData> none;
        return none;
    }

protected:
    virtual void OnInit() {}
};

struct SegmentSequence : Segment {
    DESCRIBED(SegmentSequence)
    std::vector<Records<TrackChunk>> chunks; // of each track
    Records<ObstacleGroupData> obstacles;
    Records<BuildGroupData> builds;
    bool flippable = false; // not stored
    BuildLoadType buildLoadType = BuildLoadType::允许动态加载;
    bool isForceVerticalY = false, defaultPathIDChanged = false, keepPathID = false;
    PipeRoadType pipeType = PipeRoadType::无;

    // Of the walk.
    int32_t chunkOffset = 0, chunkNumber = 0, currentItemSetNumber = 0;
    bool currentFlip = false;

    // The target spacing of way points on a surface. The road's materials put their own answer here.
    static int32_t (*interpolationResolution)(TrackMaterialType);

    SegmentSequence() : Segment(SegmentType::Sequence) {}
    std::string_view EditorName(std::string_view key) const override;
    bool HasNextChunk(int32_t trackId) const override;
    // A copy, to be placed and initialised.
    std::shared_ptr<TrackChunk> GetNextChunk(int32_t trackId) override;
    int32_t GetTrackCount() const override { return static_cast<int32_t>(chunks.size()); }
    const Records<ObstacleGroupData>& GetObstacles() const override { return obstacles; }
    const Records<BuildGroupData>& GetBuilds() const override { return builds; }
    bool SelectFlip();

    static std::shared_ptr<SegmentSequence> GenerateStraightSegment(float length, const TrackChunk* look);
    // Placed and initialised chunks, the first one at the origin; none and -1 when nothing fits or a chunk on
    // the way has less than two way points. Each look-up restarts the walk.
    std::shared_ptr<TrackChunk> FindClosestTrackChunk(Vector3 point, int32_t& number, int32_t trackId);
    std::shared_ptr<TrackChunk> FindClosestTrackChunk(const engine::Bounds& box, int32_t& number,
                                                      int32_t trackId);
    std::shared_ptr<TrackChunk> GetTrackChunkByNumber(int32_t number, bool refuseShort, int32_t trackId);
    std::shared_ptr<TrackChunk> GetTrackChunkByNumber(int32_t number, int32_t trackId) {
        return GetTrackChunkByNumber(number, true, trackId);
    }
    // Of this very chunk object, or -1.
    int32_t GetFirstTrackChunkNumber(const TrackChunk* chunk, int32_t trackId) const;
    int32_t GetMaxChunkNumber(int32_t trackId) const { return static_cast<int32_t>(Row(trackId).size()); }

protected:
    void OnInit() override { chunkOffset = chunkNumber = 0; }

private:
    const Records<TrackChunk>& Row(int32_t trackId) const;
    // Calls visit(chunk, number) with each chunk of the track, placed behind the one before, until that says
    // false. It initialises the chunk itself.
    template <class Visit> void Walk(int32_t trackId, Visit visit);
    void InitChunk(TrackChunk& chunk) const;
};

using SegmentFactory = DefaultDataSerializableFactory<Segment>;

}
