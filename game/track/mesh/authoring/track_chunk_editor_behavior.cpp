/*
 * Draws a chunk's meshes for authors without building scene objects for them, and sets out its way
 * points as objects with arrows. DrawTrack turns the interpolated way points into track points and
 * lets the chunk's generators fill two mesh builders, one for the road surface and one for all
 * that stands beside it. The sides are built from the road outwards, and the offsets where the
 * shoulders end are handed on to the side walls. InitFromChunk must supply a chunk before the
 * per-frame preview and the gizmo lines show anything.
 */
#include "game/track/mesh/authoring/track_chunk_editor_behavior.h"

#include "game/track/data/extra_sidewall_mesh_generator.h"
#include "game/track/data/road_shoulder_mesh_generator.h"
#include "game/track/data/sidewall_mesh_generator.h"
#include "game/track/data/track_chunk.h"
#include "game/track/data/track_mesh_generator.h"
#include "game/track/mesh/authoring/marks.h"
#include "game/track/mesh/mesh_builder.h"
#include "game/track/mesh/track_material.h"
#include "game/track/mesh/track_point.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/debug_draw.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(TrackChunkEditorBehavior, Component, METHODS(Clear, OnDrawGizmos))
DESCRIBE(ArrowEditorBehavior, Component, METHODS(OnDrawGizmos))

namespace {

// One shoulder behind the other, outwards from the road's edge; returns where they end.
Vector2 addShoulders(MeshBuilder& builder, RoadShoulderMeshGeneratorDefult& generator, bool isLeft,
                     const std::vector<TrackPoint>& points, TrackMaterial& material, TrackChunk& chunk,
                     const TrackChunk* last) {
    Vector2 offset;
    const auto& styles = isLeft ? material.leftRoadShoulder : material.rightRoadShoulder;
    for (size_t i = 0; i < styles.size(); ++i) {
        // The generator keeps side, offset and index as its own state, so they must be set before
        // each mesh. The same generator serves both sides in turn.
        generator.SetRoadShoulderAttribute(isLeft, offset, static_cast<int32_t>(i));
        static_cast<RoadShoulderMeshGenerator&>(generator).GenerateMesh(builder, points, material, chunk,
                                                                        last);
        // Added only after the mesh is made, so each shoulder begins where the one before it ends.
        // With extents (2, 0) and (1, 0.5), the second starts at (2, 0) and (3, 0.5) is returned.
        offset += styles[i].Extent();
    }
    return offset;
}

void draw(MeshBuilder& builder, const TrackChunk& chunk) {
    // When the generators added nothing, no mesh is made or drawn.
    if (builder.IsEmpty()) return builder.Clear();
    const auto mesh = builder.GetMesh();
    // The vertices are local to the chunk, so its pose moves them into the world.
    engine::debugDraw::mesh(*mesh, engine::Matrix::pose(chunk.position, chunk.rotation, Vector3::one()),
                            Color::white());
}

}

void TrackChunkEditorBehavior::DrawTrack(TrackChunk& chunk, const TrackChunk* last) {
    if (!chunk.IsValid()) return;
    if (!TrackMaterialFactory::Instance())
        return engine::logWarning("Track preview works only in 'InGame' scenes");
    const auto points = TrackPointGeneratorDefault().GeneratePoints(chunk.interpolatedWaypoints);
    TrackMaterial* material = TrackMaterialFactory::GetMaterial(chunk.trackType);
    // A surface needs two points at least to stretch between, and the generators take the material
    // by reference, so it must exist.
    if (points.size() < 2 || !material) return;

    MeshBuilder surface, sides;
    surface.CreateNewMesh();
    if (const auto& generator = chunk.trackMeshGenerator)
        generator->GenerateMesh(surface, points, *material, chunk, last);
    draw(surface, chunk);

    sides.CreateNewMesh();
    // These stay as they are when the chunk has no shoulder generator of the type below, and the
    // walls then stand at the road's edge.
    Vector2 left, right;
    if (auto* shoulders =
            dynamic_cast<RoadShoulderMeshGeneratorDefult*>(chunk.roadShoulderMeshGenerator.get())) {
        left = addShoulders(sides, *shoulders, true, points, *material, chunk, last);
        right = addShoulders(sides, *shoulders, false, points, *material, chunk, last);
    }
    if (const auto& walls = chunk.sidewallMeshGenerator) {
        // Has to come before GenerateMesh, as it tells the walls how far out the shoulders on each
        // side reach.
        walls->Offset(left, right);
        walls->GenerateMesh(sides, points, *material, chunk, last);
    }
    if (const auto& hall = chunk.extraSidewallMeshGenerator)
        hall->GenerateMesh(sides, points, *material, chunk, last);
    draw(sides, chunk);
}

void TrackChunkEditorBehavior::onFrame() {
    // Drawn as a chunk on its own, with no predecessor to join.
    if (!engine::frame::isPlaying() && chunk) DrawTrack(*chunk, nullptr);
}

void TrackChunkEditorBehavior::Clear() {
    while (object().childCount() > 0) engine::destroyNow(object().child(object().childCount() - 1));
}

// The chunk must not be null, since its pose is read at once.
void TrackChunkEditorBehavior::InitFromChunk(std::shared_ptr<TrackChunk> newChunk) {
    chunk = std::move(newChunk);
    object().setPose(chunk->position, chunk->rotation);
    // Removes the objects of the chunk shown before, so a second call doesn't leave two sets of
    // way points.
    Clear();
    SceneObject& start = SceneObject::create("Start Position", &object());
    start.setLocalPosition(chunk->startPosition.position);
    start.add<ArrowEditorBehavior>();
    SceneObject& waypoints = SceneObject::create("Waypoints", &object());
    for (size_t i = 0; i < chunk->waypoints.size(); ++i) {
        SceneObject& point = SceneObject::create(engine::str("Waypoint-", i), &waypoints);
        // Way points are stored relative to the chunk. The holder isn't moved from its parent,
        // which has the chunk's pose, so the stored values serve as local ones.
        point.setLocalPosition(chunk->waypoints[i].position);
        point.setLocalRotation(chunk->waypoints[i].rotation);
        point.add<ArrowEditorBehavior>();
    }
}

void TrackChunkEditorBehavior::OnDrawGizmos() const {
    if (!chunk) return;
    // Joins each point to the next, so four points give three lines. The list must hold at least
    // one point, because the end test looks one ahead.
    const auto draw = [this](std::initializer_list<Vector3> points, Color color) {
        for (const Vector3* p = points.begin(); p + 1 != points.end(); ++p)
            engine::debugDraw::line(chunk->TransformLocalPositionToGlobal(p[0]),
                                    chunk->TransformLocalPositionToGlobal(p[1]), color);
    };
    const auto& waypoints = chunk->interpolatedWaypoints;
    for (size_t i = 0; i < waypoints.size(); ++i) {
        const TrackWaypoint& w = waypoints[i];
        const Vector3 middle = w.positionMiddle();
        // The last way point has no next one to be joined to.
        if (i + 1 < waypoints.size()) draw({middle, waypoints[i + 1].positionMiddle()}, Color::white());
        draw({middle, middle + w.normal() * 3}, {1, 0, 0, 1});
        // The cross-section from edge to edge, by way of the two borders of the segment between
        // them.
        draw({w.positionLeft(), w.positionSegmentLeft(), w.positionSegmentRight(), w.positionRight()},
             {0, 0, 1, 1});
    }
}

void ArrowEditorBehavior::OnDrawGizmos() const {
    drawArrow(object(), 3);
}

}
