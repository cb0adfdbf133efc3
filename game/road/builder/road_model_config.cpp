/*
 * Turns a SegmentSequence into a road piece in the scene. For each track, walkTrack sets the
 * chunks end to end and a visitor builds a model for each; the way points that come back carry the
 * pose of their chunk. CreateGround then makes the nodes and the Ground from all tracks, and adds
 * splines, distortion and the obstacle and building plans. If one track fails, the work stops
 * before any Ground is added.
 */
#include "game/road/builder/road_model_config.h"

#include "game/core/log/tobrin_log.h"
#include "game/obstacles/buildings/build_group.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/obstacles/plans/obstacles.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/effects/distort_control.h"
#include "game/road/sequence/ground_manager.h"
#include "game/track/data/segment.h"
#include "game/track/data/spline.h"
#include "game/track/data/track_chunk.h"
#include "game/track/data/track_mesh_generator.h"
#include "game/track/mesh/track_chunk_behavior.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/renderer.h"

namespace game {

namespace {

SceneObject& createNode(std::string name, SceneObject* parent, Vector3 position = {},
                        Quaternion rotation = {}) {
    SceneObject& node = SceneObject::create(std::move(name), parent);
    node.setLocalPosition(position);
    node.setLocalRotation(rotation);
    return node;
}

// The angles of both, added one by one.
Quaternion addAngles(Quaternion a, Quaternion b) {
    // Angles (10, 90, 0) and (0, 30, 0) give (10, 120, 0). Multiplying the two rotations would in
    // general give something else.
    return Quaternion::euler(a.eulerAngles() + b.eulerAngles());
}

}

Vector3 RoadModelConfig::GetWaypointPosition(const TrackWaypoint& waypoint) {
    // A way point's own position is relative to its chunk: it is turned by the chunk's rotation
    // first and then moved. Without a turn, (0, 0, 5) in a chunk at (0, 0, 20) gives (0, 0, 25).
    return waypoint.ModelRotation() * waypoint.position + waypoint.ModelPosition();
}

Quaternion RoadModelConfig::GetWaypointRotation(const TrackWaypoint& waypoint) {
    return waypoint.rotation * waypoint.ModelRotation();
}

void RoadModelConfig::CreateChunkFromSegmentGenerators(std::shared_ptr<Segment> segment,
                                                       Ref<SceneObject> root, Ref<SceneObject> parent) {
    // Any other kind of segment, and a null one, is left alone. CreateGround relies on this test,
    // as its cast to a SegmentSequence reference would throw.
    if (!dynamic_cast<SegmentSequence*>(segment.get())) return;
    std::vector<std::vector<TrackWaypoint>> wayPoints;
    std::vector<std::vector<TrackChunkInfo>> trackChunks;
    std::vector<int32_t> keepRoadIDs;
    SplineSegmentInfo splineSegmentInfo;
    // wayPoints, trackChunks and keepRoadIDs each grow by one entry per track, so index t means
    // the same track in all three. splineSegmentInfo is keyed by t + 1 and has entries only for
    // tracks with splines.
    for (int32_t t = 0; t < segment->GetTrackCount(); ++t) {
        SceneObject& track = createNode(engine::str("track", t + 1), parent);
        std::vector<std::vector<int32_t>> splines;
        wayPoints.push_back(CreateChunkFromSegmentGenerator(
            segment, root, &track, t, trackChunks.emplace_back(), keepRoadIDs.emplace_back(), splines));
        // The nodes made so far stay under parent, but root gets no start node, Ground or plans
        // from this call.
        if (wayPoints.back().empty()) return; // without this path the piece can't be run on
        if (!splines.empty()) splineSegmentInfo[t + 1] = splines;
    }
    if (!wayPoints.empty())
        CreateGround(segment, std::move(wayPoints), root, parent, &createNode("WayPoints", parent),
                     std::move(trackChunks), std::move(keepRoadIDs), std::move(splineSegmentInfo));
}

// Puts the chunks of a track end to end: visit(chunk, its number, position, rotation). Returns their way
// points, or none when a chunk is broken or refused.
template <class Visit>
static std::vector<TrackWaypoint> walkTrack(Segment& segment, int32_t trackId, Visit visit) {
    const auto* sequence = dynamic_cast<const SegmentSequence*>(&segment);
    // Each walk calls Init again before it asks for a chunk, so several tracks can be walked one
    // after the other on the same segment.
    segment.Init(0);
    std::vector<TrackWaypoint> wayPoints;
    Vector3 position;
    Quaternion rotation;
    std::shared_ptr<TrackChunk> last;
    for (int32_t number = 1; segment.HasNextChunk(trackId); ++number) {
        const std::shared_ptr<TrackChunk> chunk = segment.GetNextChunk(trackId);
        if (!chunk) {
            TobrinLog::Error("Segment generator returned a null chunk!!");
            return {};
        }
        if (!chunk->IsValid()) {
            TobrinLog::Error("Chunk waypoints length < 2");
            return {};
        }
        // The visitor and the lines below work on interpolatedWaypoints, so the chunk is
        // initialised, at the resolution for its track type, before either sees it.
        chunk->Init(SegmentSequence::interpolationResolution(chunk->trackType),
                    sequence && sequence->isForceVerticalY);
        if (last) {
            // Here position and rotation are still those of the chunk before, and its last point
            // placed by them is where this one begins. With unturned chunks that end at (0, 0, 20)
            // and (0, 0, 30), the first three stand at z 0, 20 and 50. The new rotation is built
            // from the forward direction alone, so the roll of that point isn't carried over.
            const TrackWaypoint before = last->LastWaypoint().Transformed(position, rotation);
            position = before.position;
            rotation = Quaternion::lookRotation(before.forward());
        }
        if (!visit(chunk, number, position, rotation)) return {};
        // The points keep their positions relative to the chunk and only note its pose;
        // GetWaypointPosition joins the two.
        for (TrackWaypoint& point : chunk->interpolatedWaypoints) {
            point.setModelPosition(position);
            point.setModelRotation(rotation);
        }
        // The first of each further chunk is the last one before it.
        const auto& points = chunk->interpolatedWaypoints;
        // Leaving out the shared point keeps the path free of doubles: chunks of 11 and 6 points
        // give 16, not 17.
        wayPoints.insert(wayPoints.end(), points.begin() + (last ? 1 : 0), points.end());
        last = chunk;
    }
    return wayPoints;
}

std::vector<TrackWaypoint> RoadModelConfig::GetTrackWaypoints(Segment& segment, int32_t trackId) {
    // The visitor accepts every chunk, so no models are made, but the chunks are still initialised
    // and their way points still get their poses.
    return walkTrack(segment, trackId, [](const auto&...) { return true; });
}

std::vector<TrackWaypoint>
RoadModelConfig::CreateChunkFromSegmentGenerator(std::shared_ptr<Segment> segment, Ref<SceneObject>,
                                                 Ref<SceneObject> parent, int32_t trackId,
                                                 std::vector<TrackChunkInfo>& info, int32_t& keepRoadId,
                                                 std::vector<std::vector<int32_t>>& splineInfoList) {
    // Index of the chunk's first point in the joined path. As neighbours share a point, a chunk
    // starts on the index where the one before ended: with 11 and then 6 points, the ranges are 0
    // to 10 and 10 to 15, which matches the 16 points walkTrack returns.
    int32_t start = 0;
    return walkTrack(
        *segment, trackId,
        [&](const std::shared_ptr<TrackChunk>& chunk, int32_t number, Vector3 position, Quaternion rotation) {
            chunk->segment = segment;
            // The first chunk speaks for the whole track; the ids of later chunks aren't read.
            if (number == 1) keepRoadId = chunk->keepRoadID;
            const int32_t end = start + static_cast<int32_t>(chunk->interpolatedWaypoints.size()) - 1;
            const TrackMeshGenerator* surface = chunk->trackMeshGenerator.get();
            const bool isPipe = surface && surface->type == TrackMeshGeneratorType::Default3D &&
                                chunk->trackType == TrackMaterialType::钢管;
            info.push_back({isPipe, start, false});
            if (chunk->useSpline) splineInfoList.push_back({start, end, 0});
            start = end;
            const Ref<SceneObject> model = CreateModelObject(parent, number, position, rotation);
            TrackChunkBehavior& meshes = model->add<TrackChunkBehavior>();
            // Returning false makes walkTrack give back no points, and with that the whole piece
            // is given up.
            if (!meshes.Init(chunk, TrackPointGeneratorDefault(), nullptr, model)) return false;
            const CameraFollow* camera = CameraFollow::Instance;
            // Without a camera the river still gets its mesh, only no wave.
            if (chunk->trackType == TrackMaterialType::River && camera && camera->cam)
                meshes.AddGroundWave(camera->cam);
            return true;
        });
}

Ref<SceneObject> RoadModelConfig::CreateModelObject(Ref<SceneObject> parent, int32_t id, Vector3 position,
                                                    Quaternion rotation) {
    return &createNode(engine::str("model", id), parent, position, rotation);
}

void RoadModelConfig::CreateGround(std::shared_ptr<Segment> segment,
                                   std::vector<std::vector<TrackWaypoint>> wayPoints, Ref<SceneObject> root,
                                   Ref<SceneObject> parent, Ref<SceneObject> wayPointsTrans,
                                   std::vector<std::vector<TrackChunkInfo>> trackChunks,
                                   std::vector<int32_t> keepRoadIDs, SplineSegmentInfo splineSegmentInfo) {
    const auto& sequence = dynamic_cast<const SegmentSequence&>(*segment);
    // The at() calls throw if the sequence has no first chunk, or the paths no first point,
    // instead of reading past the end.
    const Vector3 startPosition = sequence.chunks.at(0).at(0)->startPosition.position;
    SceneObject& start =
        createNode("start", root, startPosition + parent->localPosition(),
                   addAngles(GetWaypointRotation(wayPoints.at(0).at(0)), parent->localRotation()));
    const Ref<Ground> ground =
        CreateWayPointsGameObject(std::move(wayPoints), root, parent, wayPointsTrans, segment);
    ground->trackChunks = std::move(trackChunks);
    ground->splineSegmentInfo = std::move(splineSegmentInfo);
    ground->keepRoadIDs = std::move(keepRoadIDs);
    ground->start = &start;
    if (!ground->splineSegmentInfo.empty()) root->add<Spline>();
    if (GroundManager* manager = GroundManager::Instance()) {
        // Root may already carry a DistortControl. It is kept and given the renderers found now,
        // or removed if there are none; without a GroundManager it stays as it is.
        const auto renderers = manager->GetAllDistortRenderers(root);
        if (!renderers.empty())
            root->getOrAdd<DistortControl>().distortRenderers = renderers;
        else if (const Ref<DistortControl> before = root->get<DistortControl>())
            engine::destroyNow(before);
    }
    CreateObstacles(segment, root);
}

Ref<Ground> RoadModelConfig::CreateWayPointsGameObject(std::vector<std::vector<TrackWaypoint>> wayPoints,
                                                       Ref<SceneObject> root, Ref<SceneObject> model,
                                                       Ref<SceneObject> parent,
                                                       std::shared_ptr<Segment> segment) {
    const auto& sequence = dynamic_cast<const SegmentSequence&>(*segment);
    std::vector<GroundTrackNode> paths;
    for (std::vector<TrackWaypoint>& points : wayPoints) {
        // Read before emplace_back below, which makes paths non-empty. The group's number also
        // counts on the size before that call.
        const bool isFirst = paths.empty();
        SceneObject& group = createNode(engine::str("WayPoints", paths.size() + 1), parent);
        GroundTrackNode& path = paths.emplace_back();
        for (size_t i = 0; i < points.size(); ++i) {
            const Vector3 position = GetWaypointPosition(points[i]);
            const Quaternion rotation = GetWaypointRotation(points[i]);
            // Only the ends of the first path become Point_A and Point_B. With 16 points these are
            // indices 0 and 15, while 1 to 14, and all points of further paths, go below the
            // path's group.
            const bool isEnd = isFirst && (i == 0 || i + 1 == points.size());
            // The two ends hang on root and so need the model's offset and angles added. The
            // others sit in a group whose parent CreateChunkFromSegmentGenerators puts below the
            // model, so they follow it without that.
            path.nodes.push_back(isEnd ? &createNode(i == 0 ? "Point_A" : "Point_B", root,
                                                     position + model->localPosition(),
                                                     addAngles(rotation, model->localRotation()))
                                       : &createNode(engine::str("point_", i), &group, position,
                                                     Quaternion::euler(rotation.eulerAngles())));
        }
        // Moved only after the loop has read the points. nodes[i] and waypoints[i] belong to the
        // same point.
        path.waypoints = std::move(points);
    }
    Ground& ground = root->add<Ground>();
    ground.trackNodes = std::move(paths);
    const auto& nodes = ground.trackNodes.at(0).nodes;
    // The first path has at least one node here, because CreateChunkFromSegmentGenerators gives up
    // on a track without way points; front() and back() rely on that.
    ground.trackNode = {nodes.front(), nodes.back()};
    ground.isDefaultChanged = sequence.defaultPathIDChanged;
    ground.buildLoadType = sequence.buildLoadType;
    // One id for the whole sequence. The ids by track are a separate list, keepRoadIDs, which
    // CreateGround fills in afterwards.
    ground.keepRoadID = sequence.keepPathID;
    ground.pipeType = sequence.pipeType;
    return &ground;
}

void RoadModelConfig::CreateObstacles(std::shared_ptr<Segment> segment, Ref<SceneObject> root) {
    std::vector<Ref<SceneObject>> obstacles, builds;
    for (const auto& data : segment->GetObstacles()) {
        SceneObject& plan = createNode(engine::str("障碍方案", obstacles.size() + 1), root);
        plan.add<ObstacleGroup>().CreateObstacleGroup(data, true);
        // Each plan is filled and then switched off, so a new piece shows none of them until one
        // is made active. Building plans below are treated the same way.
        plan.setActive(false);
        obstacles.push_back(&plan);
    }
    for (const auto& data : segment->GetBuilds()) {
        SceneObject& plan = createNode(engine::str("装饰方案", builds.size() + 1), root);
        plan.add<BuildGroup>().CreateBuildGroup(data);
        plan.setActive(false);
        builds.push_back(&plan);
    }
    // A segment without plans gets no Obstacles component. Otherwise the lists replace those of an
    // existing one and keep the segment's order, so index 0 is the plan numbered 1.
    if (obstacles.empty() && builds.empty()) return;
    Obstacles& plans = root->getOrAdd<Obstacles>();
    plans.obstacle = std::move(obstacles);
    plans.build = std::move(builds);
}

}
