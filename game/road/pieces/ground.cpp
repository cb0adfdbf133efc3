/*
 * Finds where a position lies on a piece of road and which way the road runs there. Reset chooses
 * one of the piece's paths, and TakePath makes it current by filling trackNode, waypoints and
 * roadBreakPoint, which must always change together. The searches then test a position against the
 * quads between neighbouring nodes. MoveDirection passes the segment it finds to SetTrackInfo,
 * which describes it and can move startNodeId forward, so that the next search begins there. The
 * lane of a runner is worked out from the same description.
 */
#include "game/road/pieces/ground.h"

#include "game/bosses/running/pleb_control.h"
#include "game/core/log/tobrin_log.h"
#include "game/road/pieces/ground_util.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/run/runner/spline_controller.h"
#include "game/track/data/track_waypoint.h"
#include "game/track/data/types.h"

#include "engine/base/text.h"
#include "engine/scene/scene_object.h"

#include <algorithm>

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
                     CheckOutScene, IsHideGround, HideGround, IsSpline, CreateSplineNode, OnDrawGizmos))

void Ground::onWake() {
    // No path has this number, so the first valid SetTrackNode is sure to take its path.
    curRoadID = -1;
    const std::vector<std::string> name = engine::split(object().name(), "_");
    const GroundManager* manager = GroundManager::Instance();
    if (name[0] != "Road" || name.size() < 2 || !manager) return;
    // Road_2_5 gives theme 2 and so the second width. A name of another form, or a theme without a
    // width, leaves roadWidth as it was.
    const int32_t theme = engine::parseInt(name[1], 0);
    if (theme > 0 && theme <= static_cast<int32_t>(manager->roadWidth.size()))
        roadWidth = manager->roadWidth[static_cast<size_t>(theme - 1)];
}

Ref<SceneObject> Ground::StartPoint() const {
    return trackNode.at(0);
}

void Ground::setStartPoint(Ref<SceneObject> value) {
    // Changes only the working copy of the path. The nodes in trackNodes stay, and come back when
    // a path is taken again.
    trackNode.at(0) = value;
}

Ref<SceneObject> Ground::EndPoint() const {
    return trackNode.at(trackNode.size() - 1);
}

void Ground::setEndPoint(Ref<SceneObject> value) {
    trackNode.at(trackNode.size() - 1) = value;
}

Ref<SceneObject> Ground::DefaultStartPoint() const {
    // A piece without paths is marked by two children instead, Point_A at its start and Point_B at
    // its end.
    if (trackNodes.empty()) return object().child("Point_A");
    return trackNodes.at(static_cast<size_t>(defaultRoadID - 1)).nodes.at(0);
}

Ref<SceneObject> Ground::DefaultEndPoint() const {
    if (trackNodes.empty()) return object().child("Point_B");
    const auto& nodes = trackNodes.at(static_cast<size_t>(defaultRoadID - 1)).nodes;
    return nodes.at(nodes.size() - 1);
}

void Ground::Reset(int32_t id) {
    isInScene = true;
    startNodeId = 0;
    endPos = EndPoint()->position();
    const bool isValid = id >= 1 && id <= static_cast<int32_t>(trackNodes.size());
    // An id that isn't among the paths leaves roadID and the current path alone. With keepRoadID
    // the next piece is reset too, on the path that follows this one, and it passes the reset on
    // in the same way if its own flag is set.
    if (isValid || trackNodes.empty()) {
        if (keepRoadID && nextGround) nextGround->Reset(FollowingRoadID(id));
        roadID = id;
    }
    SetTrackNode(id);
    for (auto& chunks : trackChunks)
        for (TrackChunkInfo& chunk : chunks) chunk.isUsed = false;
}

int32_t Ground::FollowingRoadID(int32_t id) const {
    // With keepRoadIDs {2, 0}, path 1 leads to 2, path 2 stays 2 because of the 0, and path 3
    // stays 3 because it has no entry. An id of 0 wraps to a huge place and is returned unchanged.
    const auto place = static_cast<size_t>(id - 1);
    return place < keepRoadIDs.size() && keepRoadIDs[place] > 0 ? keepRoadIDs[place] : id;
}

void Ground::SetTrackNode(int32_t id) {
    if (id <= 0 || id > static_cast<int32_t>(trackNodes.size()))
        return TobrinLog::Error(engine::str("路径点配置错误或路径ID无效！ RoadID:", id));
    if (id != curRoadID) {
        curRoadID = id;
        if (isDefaultChanged) defaultRoadID = id;
        TakePath();
    }
    // Measured even when the path stays the same, since the piece's nodes may have moved. Four
    // nodes give three lengths.
    trackDistance.resize(trackNode.size() - 1);
    for (size_t i = 0; i < trackDistance.size(); ++i)
        trackDistance[i] = distance(trackNode[i]->position(), trackNode[i + 1]->position());
}

void Ground::SetDefaultTrackNode(int32_t pathId) {
    // Unlike in SetTrackNode, an id that isn't valid is passed over without a message.
    if (pathId <= 0 || pathId > static_cast<int32_t>(trackNodes.size()) || pathId == defaultRoadID) return;
    defaultRoadID = curRoadID = pathId;
    TakePath();
}

static std::vector<bool> breakPointsOf(const std::vector<Ref<SceneObject>>& nodes) {
    std::vector<bool> result(nodes.size());
    // Entry i tells of the bend at node i + 1, which takes three nodes to judge. The last two
    // entries therefore stay false.
    for (size_t i = 0; i + 2 < nodes.size(); ++i)
        result[i] =
            Ground::IsBreakPoint(nodes[i]->position(), nodes[i + 1]->position(), nodes[i + 2]->position());
    return result;
}

void Ground::TakePath() {
    // Needs a valid curRoadID; both callers check it first.
    const GroundTrackNode& path = trackNodes[static_cast<size_t>(curRoadID - 1)];
    trackNode = path.nodes;
    // Only a view into trackNodes, while the nodes are copied. Changing the size of that path's
    // waypoints, or of trackNodes, would leave the view pointing at freed memory.
    waypoints = path.waypoints;
    roadBreakPoint = breakPointsOf(trackNode);
}

bool Ground::IsBreakPoint(Vector3 A, Vector3 B, Vector3 C) {
    const Vector3 in = B - A, out = C - B;
    // A segment that rises by 1 or more never makes a break, and neither does one with next to no
    // length, where an angle has no meaning. On level ground (0,0,0), (0,0,10), (10,0,10) turn by
    // 90 degrees, which is over 85 and so a break.
    if (in.y >= 1 || out.y >= 1 || in.length() * out.length() < 1e-15f) return false;
    return engine::angle(in, out) > 85;
}

static int32_t findSegment(Vector3 position, int32_t from, const std::vector<Ref<SceneObject>>& nodes,
                           std::span<const TrackWaypoint> waypoints, const std::vector<bool>& breakPoints) {
    // Waypoints are read at the same places as the nodes, so a path that has any needs one for
    // each node.
    if (waypoints.empty()) return -1;
    // The last segment begins at the last node but one: four nodes give segments 0 to 2. With
    // fewer than two nodes the loop doesn't run and the result is -1.
    const int32_t last = static_cast<int32_t>(nodes.size()) - 2;
    for (int32_t i = from; i <= last; ++i) {
        const auto at = static_cast<size_t>(i);
        const Ref<SceneObject>&node = nodes[at], &next = nodes[at + 1];
        const float width = waypoints[at].halfWidth, nextWidth = waypoints[at + 1].halfWidth;
        // Segments are tried in order and the first that holds the position wins, so where quads
        // overlap the earlier one counts.
        if (i == 0 && GroundUtil::IsPointInQuad(position, node, next, width, nextWidth)) return i;
        // The last segment has no node after it, and before a break the node after lies round the
        // corner. Both are tested by their own two nodes alone.
        if (i == last || breakPoints[at])
            if (GroundUtil::IsPointInQuad(position, node->position(), next, width, nextWidth)) return i;
        // Must come before the tests below, which read the node at + 2.
        if (i == last) break;
        // Just after a break the segment is also tested from its far end backwards, so the two
        // widths change places as well.
        if (i > 0 && breakPoints[at - 1] &&
            GroundUtil::IsPointInQuad(position, next->position(), node, nextWidth, width))
            return i;
        if (GroundUtil::IsPointInQuad(position, node->position(), next->position(), nodes[at + 2]->position(),
                                      width, nextWidth))
            return i;
    }
    return -1;
}

int32_t Ground::GetWaypointIndex(Vector3 position) const {
    // Searches the whole current path from its first segment, whatever startNodeId says.
    return findSegment(position, 0, trackNode, waypoints, roadBreakPoint);
}

bool Ground::IsOnPath(int32_t id, Vector3 position) const {
    if (id < 1 || id > static_cast<int32_t>(trackNodes.size())) return false;
    const GroundTrackNode& path = trackNodes[static_cast<size_t>(id - 1)];
    // The break points are worked out anew, because roadBreakPoint belongs to the current path
    // only.
    return findSegment(position, 0, path.nodes, path.waypoints, breakPointsOf(path.nodes)) >= 0;
}

// The path may have been changed for a shorter one since.
int32_t Ground::FirstSegmentAhead() const {
    // With startNodeId 5 and a new path of four nodes the search begins at 0 again; with
    // startNodeId 2 it begins at 2.
    return startNodeId + 1 < static_cast<int32_t>(trackNode.size()) ? startNodeId : 0;
}

int32_t Ground::NearestSegment(Vector3 position, float& away) const {
    int32_t nearest = -1;
    // Stays infinite, with the result -1, when the path has no segment to measure.
    away = INFINITY;
    for (auto i = static_cast<size_t>(FirstSegmentAhead()); i + 1 < trackNode.size(); ++i) {
        const Vector3 start = trackNode[i]->position(), way = trackNode[i + 1]->position() - start;
        // How far along the segment the nearest point lies, held to 0 to 1 below. From (0,0,0) to
        // (0,0,10), the position (3,0,14) gives 1.4, so the end node counts and the distance is 5.
        // The lower bound keeps a segment without length from dividing by zero.
        const float share = dot(position - start, way) / std::max(way.lengthSquared(), 1e-6f);
        const float length = distance(position, start + way * engine::clamp(share, 0.0f, 1.0f));
        if (length >= away) continue;
        away = length;
        nearest = static_cast<int32_t>(i);
    }
    return nearest;
}

bool Ground::MoveDirection(Vector3 position, TrackInfo& info, bool changeStartNode) {
    // Segments before startNodeId aren't searched. Pass changeStartNode as false to ask about a
    // position without moving that mark.
    const int32_t segment = findSegment(position, FirstSegmentAhead(), trackNode, waypoints, roadBreakPoint);
    if (segment < 0) return false;
    SetTrackInfo(segment, position, info, changeStartNode);
    return true;
}

void Ground::SetTrackInfo(int32_t id, Vector3 position, TrackInfo& info, bool changeStartNode) {
    const auto at = static_cast<size_t>(id);
    info.start = trackNode.at(at)->position();
    info.end = trackNode.at(at + 1)->position();
    info.direct = (info.end - info.start).normalized();
    info.id = id;
    // On the last segment the direction comes from the first segment of the next piece's current
    // path, or goes straight on when there is no next piece. Unlike direct, nextDirect isn't
    // brought to length 1.
    if (at + 2 < trackNode.size())
        info.nextDirect = trackNode[at + 2]->position() - info.end;
    else if (!nextGround)
        info.nextDirect = info.end - info.start;
    else
        info.nextDirect = nextGround->trackNode.at(1)->position() - nextGround->trackNode.at(0)->position();
    // The share of the segment already covered: 4 along a length of 10 gives 0.4. It isn't
    // clamped, so a position beyond either end gives less than 0 or more than 1.
    info.percent = dot(info.direct, position - info.start) / distance(info.start, info.end);
    if (changeStartNode) startNodeId = id;
}

// -1 left, 0 middle, 1 right.
static int32_t laneAt(Vector3 position, const TrackInfo& info) {
    // Height is left out, so slopes don't change the lane. For a road along +z the sideways offset
    // is simply x, positive to the right. With a player roadWidth of 3, an offset of 1.5 gives
    // lane 1, and 4.5 gives 3, which is clamped to 1. A segment that runs straight up counts as
    // the middle.
    const Vector3 offset = position - info.start, way(info.direct.x, 0, info.direct.z);
    const float length = way.length();
    const float side = length > 0 ? (offset.x * way.z - offset.z * way.x) / length : 0;
    return engine::clamp(engine::toInt(side / (PlayerControl::Instance()->roadWidth * 0.5f)), -1, 1);
}

void Ground::ResetTrackID(Vector3 position, const TrackInfo& info) {
    // In enemy levels the player's lane is left as it is.
    if (runningLevel::isEnemyLevel()) return;
    PlayerControl::Instance()->character->trackId = laneAt(position, info);
}

void Ground::ResetTrackIDNPC(Vector3 position, const TrackInfo& info, Ref<PlebControl> pleb) {
    pleb->character->trackId = laneAt(position, info);
}

std::vector<int32_t> Ground::GetSplineNodesInfo(int32_t waypointIndex) const {
    // Sections are looked up by roadID, the path of the last reset, not by curRoadID, which
    // SetDefaultTrackNode can change on its own.
    const auto sections = splineSegmentInfo.find(roadID);
    if (sections != splineSegmentInfo.end())
        for (const std::vector<int32_t>& section : sections->second)
            if (section.at(0) <= waypointIndex && waypointIndex < section.at(1) - 1) return section;
    return {};
}

}
