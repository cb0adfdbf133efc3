/*
 * Describes the ground types and treats the first and last entries of trackNode as the two ends of
 * a piece. The ends are not stored apart, so any change to the order or length of that list also
 * changes what StartPoint and EndPoint return.
 */
#include "game/road/ground.h"

#include "game/track/data/track_waypoint.h"
#include "game/track/data/types.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(GroundTrackNode, void, FIELDS(nodes, waypoints))
DESCRIBE(TrackChunkInfo, void, FIELDS(isPipeRun, id, isUsed))
DESCRIBE(Ground, Component,
         FIELDS(isDrawGizmos, isSpline, buildLoadType, moveSpeed, pipeMoveSpeed, start, trackNode, trackNodes,
                trackChunks, keepRoadIDs, isOld, isInScene, preGround, nextGround, startNodeId, roadID,
                preRoadID, defaultRoadID, roadBreakPoint, curRoadID, keepRoadID, sceneID, mapID, obstacleID,
                buildID, isDefaultChanged, isStartPos, roadWidth, SceneID, SceneMapId, key, isDistanceFlag,
                trackDistance, pipeType, endPos)
             METHODS(StartPoint, EndPoint, DefaultStartPoint, DefaultEndPoint, Reset, SetTrackNode,
                     SetDefaultTrackNode, IsBreakPoint, GetWaypointIndex, GetSplineNodesInfo, SetOldFlag,
                     CheckOutScene, IsHideGround, HideGround, IsSpline, CreateSplineNode))

Ref<SceneObject> Ground::StartPoint() const {
    // The list needs at least one node before either end is asked for.
    return trackNode.at(0);
}

void Ground::setStartPoint(Ref<SceneObject> value) {
    // This replaces the entry and keeps the length; the object that stood there is not destroyed.
    trackNode.at(0) = value;
}

Ref<SceneObject> Ground::EndPoint() const {
    // With three nodes this is index 2, and with a single node both ends are the same object. For
    // an empty list size() - 1 is no valid index.
    return trackNode.at(trackNode.size() - 1);
}

void Ground::setEndPoint(Ref<SceneObject> value) {
    // With a single node this replaces the start as well, since both ends share index 0.
    trackNode.at(trackNode.size() - 1) = value;
}

}
