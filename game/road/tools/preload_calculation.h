#pragma once

#include "game/road/sequence/map_random.h"

#include <optional>
#include <set>

namespace game {

struct BuildGroupData;
struct ObstacleGroupData;
struct PreloadingData;
struct SegmentSequence;
struct TrackWaypoint;

// Finds out how many buildings and obstacles of each kind a run needs at a time. It runs over every two
// pieces that can follow each other, with what stands on them, and counts what the runner sees at once.
class PreloadCalculation {
public:
    // `step` -1 takes all lists of a sequence, else that one, from 0. Static buildings stand from the start
    // of their piece to its end; others come and go with the runner. None when something is missing or wrong.
    static std::shared_ptr<PreloadingData> Calculate(MapRandom* mapRandom, const std::string& fileName,
                                                     int32_t step, bool isBuildStatic);

private:
    using Step = std::optional<MapContent>;
    using Steps = std::vector<MapContent>;
    struct Thing {
        std::string name;
        Vector3 position;
    };
    // Instances by name.
    struct Pool {
        engine::OrderedMap<std::string, int32_t> counts, free;
        std::vector<Thing> ahead, shown;

        void Take(const std::string& name);
        void Give(const std::string& name) { ++free[name]; }
        void Pass(Vector3 position, Vector3 forward);
    };

    bool CalculateData(MapRandom* mapRandom, int32_t step, bool isBuildStatic, bool subMapRandom);
    Step GetMapContent(int32_t& sceneID, int32_t index) const;
    Steps VariantsOf(const Step& step) const;
    // Every first one with every second one. Afterwards the last two are the current and the next step.
    void Pair(const Steps& current, const Steps& next);
    void FindNext();
    void CalculateBossSegmentLoop(bool isCurrent);
    void CalculateSegmentSkip(bool isCurrent);
    std::vector<int32_t> GetNextMapIndexBySpecial(int32_t start) const;
    bool IsSkipSpecialRoad(int32_t index) const;

    void CalculateSegment();
    std::shared_ptr<SegmentSequence> ReadSegment(int32_t sceneID, int32_t roadID);
    const std::vector<TrackWaypoint>& GetSegmentWayPoints(SegmentSequence& segment, int32_t trackId);
    std::vector<int32_t> DecorationsOf(const MapContent& step, int32_t sceneID);
    void EnterObstacles(const ObstacleGroupData* plan, Vector3 place);
    void EnterBuilds(const SegmentSequence& segment, const BuildGroupData* plan, Vector3 place);
    void CalculateBuildsStatic(const BuildGroupData* current, const BuildGroupData* next);
    void CalculateBuildStatic(const BuildGroupData* plan);
    void CalculateBuildRecycleStatic(const BuildGroupData* plan);
    void Move(const std::vector<TrackWaypoint>& waypoints, Vector3 place, float speed);
    void Evaluate(Vector3 position, Vector3 direction);

    Ref<MapRandom> mapRandom;
    bool isFirstObstacle = false, oneLoop = false, isBuildStatic = false, isLowest = false;
    int32_t curSceneID = 0, nextSceneID = 0, curMapIndex = 0, nextMapIndex = 0;
    std::vector<int32_t> skipRoadIndex;
    Step curMapContent, nextMapContent;
    Vector3 curSegmentPos, nextSegmentPos;
    std::vector<MapContentArr> mapContentArrList;
    std::map<std::string, std::shared_ptr<SegmentSequence>> segmentList;
    std::map<std::pair<const SegmentSequence*, int32_t>, std::vector<TrackWaypoint>> waypointList;
    Pool builds, obstacles;
    std::vector<int32_t> subMapRandomIDs;
    std::map<std::string, int32_t> loopRoadDict;
    std::set<std::pair<const BuildGroupData*, const BuildGroupData*>> stoodTogether;
};

}
