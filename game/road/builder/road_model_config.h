#pragma once

#include "game/road/pieces/ground.h"

namespace game {

struct Segment;

// Makes a road piece out of an authored segment: meshes, nodes, its Ground, and its plans.
struct RoadModelConfig {
    // Paths count from 1.
    using SplineSegmentInfo = std::map<int32_t, std::vector<std::vector<int32_t>>>;

    // `parent` is the child of `root` that takes the meshes.
    static void CreateChunkFromSegmentGenerators(std::shared_ptr<Segment> segment, Ref<SceneObject> root,
                                                 Ref<SceneObject> parent);
    // One path, trackId from 0. Empty when it fails.
    static std::vector<TrackWaypoint>
    CreateChunkFromSegmentGenerator(std::shared_ptr<Segment> segment, Ref<SceneObject> root,
                                    Ref<SceneObject> parent, int32_t trackId,
                                    std::vector<TrackChunkInfo>& info, int32_t& keepRoadId,
                                    std::vector<std::vector<int32_t>>& splineInfoList);
    // The same way points without anything built.
    static std::vector<TrackWaypoint> GetTrackWaypoints(Segment& segment, int32_t trackId);
    static Ref<SceneObject> CreateModelObject(Ref<SceneObject> parent, int32_t id, Vector3 position,
                                              Quaternion rotation);
    static void CreateGround(std::shared_ptr<Segment> segment,
                             std::vector<std::vector<TrackWaypoint>> wayPoints, Ref<SceneObject> root,
                             Ref<SceneObject> parent, Ref<SceneObject> wayPointsTrans,
                             std::vector<std::vector<TrackChunkInfo>> trackChunks,
                             std::vector<int32_t> keepRoadIDs, SplineSegmentInfo splineSegmentInfo);
    static Ref<Ground> CreateWayPointsGameObject(std::vector<std::vector<TrackWaypoint>> wayPoints,
                                                 Ref<SceneObject> root, Ref<SceneObject> model,
                                                 Ref<SceneObject> parent, std::shared_ptr<Segment> segment);
    static void CreateObstacles(std::shared_ptr<Segment> segment, Ref<SceneObject> root);
    // In the piece's own space.
    static Vector3 GetWaypointPosition(const TrackWaypoint& waypoint);
    static Quaternion GetWaypointRotation(const TrackWaypoint& waypoint);
};

}
