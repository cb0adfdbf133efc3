#pragma once

#include "game/engine.h"
#include "game/track/data/track_waypoint.h"
#include "game/track/data/types.h"

#include <map>
#include <span>

namespace game {

class PlebControl;
struct TrackInfo;

// A path of a piece.
struct GroundTrackNode {
    DESCRIBED(GroundTrackNode)
    std::vector<Ref<SceneObject>> nodes;
    std::vector<TrackWaypoint> waypoints; // one a node
};

// A chunk of a path.
struct TrackChunkInfo {
    DESCRIBED(TrackChunkInfo)
    bool isPipeRun = false;
    int32_t id = 0;      // of its first node
    bool isUsed = false; // the player has come to it
};

// A piece of road. Its paths count from 1.
class Ground : public Component {
    DESCRIBED(Ground)
public:
    bool isDrawGizmos = true;
    bool isSpline = false; // the runner is on a spline of it
    BuildLoadType buildLoadType = BuildLoadType::允许动态加载;
    float moveSpeed = 0, pipeMoveSpeed = 0;
    Ref<SceneObject> start;
    std::vector<Ref<SceneObject>> trackNode; // of the current path
    std::vector<GroundTrackNode> trackNodes;
    std::vector<std::vector<TrackChunkInfo>> trackChunks; // by path
    std::vector<int32_t> keepRoadIDs;                     // by path: the one that follows it; 0: the same
    bool isOld = false;                                   // left behind
    bool isInScene = false;
    Ref<Ground> preGround, nextGround;
    std::span<const TrackWaypoint> waypoints; // of the current path
    int32_t startNodeId = 0;                  // where the runner was last found
    int32_t roadID = 1;                       // path of the last reset
    int32_t preRoadID = 1, defaultRoadID = 1;
    std::vector<bool> roadBreakPoint; // a sharp bend one node on
    int32_t curRoadID = 0;            // path of trackNode
    bool keepRoadID = false;          // the next piece goes on as keepRoadIDs says
    int32_t sceneID = 1, mapID = 0, obstacleID = 0, buildID = 0;
    bool isDefaultChanged = false; // a change of path changes the default too
    bool isStartPos = false;       // lies by its start marker
    float roadWidth = 0;
    int32_t SceneID = 0, SceneMapId = 0; // where its sequence stood
    std::string key;                     // of the story it tells once
    bool isDistanceFlag = false;         // counts for the distance
    std::vector<float> trackDistance;    // lengths of the path's segments
    PipeRoadType pipeType = PipeRoadType::无;
    std::map<int32_t, std::vector<std::vector<int32_t>>>
        splineSegmentInfo; // by path: first node, last node, 0
    Vector3 endPos;

    // Nodes: of the current path, then of the default one.
    Ref<SceneObject> StartPoint() const;
    void setStartPoint(Ref<SceneObject> value);
    Ref<SceneObject> EndPoint() const;
    void setEndPoint(Ref<SceneObject> value);
    Ref<SceneObject> DefaultStartPoint() const;
    Ref<SceneObject> DefaultEndPoint() const;
    // Puts it on the road.
    void Reset(int32_t defaultRoadID);
    void SetTrackNode(int32_t roadID);
    void SetDefaultTrackNode(int32_t pathId);
    static bool IsBreakPoint(Vector3 A, Vector3 B, Vector3 C);
    // The segment at a position, -1 when none.
    int32_t GetWaypointIndex(Vector3 position) const;
    // False, and `info` unchanged, when the position isn't on the path.
    bool MoveDirection(Vector3 position, TrackInfo& info, bool changeStartNode);
    void SetTrackInfo(int32_t id, Vector3 position, TrackInfo& info, bool changeStartNode);
    // Sets the player's lane, or a running boss's.
    void ResetTrackID(Vector3 position, const TrackInfo& info);
    void ResetTrackIDNPC(Vector3 position, const TrackInfo& info, Ref<PlebControl> pleb);
    // Whether one of its paths, not only the current one, holds a position.
    bool IsOnPath(int32_t roadID, Vector3 position) const;
    // The stretch of the current path that passes nearest, of those still ahead; how far away it is.
    int32_t NearestSegment(Vector3 position, float& away) const;
    // The spline with that node; empty when none.
    std::vector<int32_t> GetSplineNodesInfo(int32_t waypointIndex) const;

    // The chain of pieces that is the road. Only these change its links and what is old.
    void Follow(Ref<Ground> before); // none: the road begins here
    void LeaveRoad();
    void SetOldFlag(bool isOld);
    void CheckOutScene();
    bool IsHideGround() const;
    void HideGround();
    bool IsSpline() const { return isSpline; }
    // For authors: nodes along the spline of the SplineController beside it, one a second.
    void CreateSplineNode();
    // Marks its paths.
    void OnDrawGizmos() const;
    // The path of the next piece that goes on from one of this piece's.
    int32_t FollowingRoadID(int32_t id) const;

protected:
    void onWake() override;

private:
    void TakePath();
    int32_t FirstSegmentAhead() const;
};

}
