#include "game/track/mesh/track_chunk_behavior.h"

#include "game/track/data/extra_sidewall_mesh_generator.h"
#include "game/track/data/road_shoulder_mesh_generator.h"
#include "game/track/data/sidewall_mesh_generator.h"
#include "game/track/data/track_chunk.h"
#include "game/track/data/track_mesh_generator.h"
#include "game/track/data/waypoint_modifier.h"
#include "game/track/mesh/ground_wave.h"
#include "game/track/mesh/mesh_builder.h"
#include "game/track/mesh/track_material.h"

#include "engine/physics/collider.h"
#include "engine/physics/collision_mesh.h"
#include "engine/render/camera.h"
#include "engine/render/debug_draw.h"
#include "engine/render/renderer.h"

#include <utility>

namespace game {

DESCRIBE(TrackChunkBehavior, Component, FIELDS(otherGameObjects))
DESCRIBE(TrackChunkBehaviorPool, Component)

namespace {

// Shared by all chunks, for their memory.
MeshBuilder meshBuilder, colliderMeshBuilder;

std::shared_ptr<engine::CollisionMesh> CollisionMeshOf(const MeshBuilder& builder) {
    if (builder.IsEmpty()) return nullptr;
    return std::make_shared<engine::CollisionMesh>(builder.vertices, builder.triangles, !builder.uvs.empty());
}

SceneObject& CreateChild(const std::string& name, SceneObject& parent) {
    SceneObject& child = SceneObject::create(name);
    child.setParent(&parent, false);
    return child;
}

}

void TrackChunkBehavior::Part::Activate(const std::string& name, SceneObject& parent) {
    if (!object) {
        object = &CreateChild(name, parent);
        object->add<engine::MeshRenderer>().castsShadow = false;
    }
    object->setActive(true);
}

void TrackChunkBehavior::Part::Hide() {
    if (object) object->setActive(false);
}

void TrackChunkBehavior::Part::StartMesh(MeshBuilder& builder) const {
    mesh ? builder.ReuseMesh(mesh) : builder.CreateNewMesh();
}

void TrackChunkBehavior::Part::Show(MeshBuilder& builder, const std::shared_ptr<engine::Material>& material) {
    const auto renderer = object->get<engine::MeshRenderer>();
    if (!builder.IsEmpty()) mesh = builder.GetMesh();
    builder.Clear();
    renderer->setMesh(mesh);
    renderer->setMaterial(material);
    // Thin walls, seen from within: a tunnel keeps the sun out.
    renderer->castsShadow = material && material->shader()->cull == engine::Cull::None;
}

void TrackChunkBehavior::Part::SetCollider(std::shared_ptr<engine::CollisionMesh> shape) {
    object->setLayer("Ground");
    object->getOrAdd<engine::MeshCollider>().setMesh(std::move(shape));
}

bool TrackChunkBehavior::Init(std::shared_ptr<TrackChunk> newChunk,
                              const TrackPointGenerator& pointsGenerator, const TrackChunk* lastChunk,
                              SceneObject* model) {
    chunk = std::move(newChunk);
    if (chunk->waypointModifier) chunk->waypointModifier->Modify(*chunk);
    trackPoints = pointsGenerator.GeneratePoints(chunk->interpolatedWaypoints);
    trackMaterial = TrackMaterialFactory::GetMaterial(chunk->trackType);
    if (!trackMaterial) {
        const auto* name = enumNames(&chunk->trackType).find(static_cast<int64_t>(chunk->trackType));
        engine::logError(
            engine::str("There is no track material for ", name ? name->name : "an unknown type"));
    }

    track.Activate("Track", model ? *model : object());
    track.object->setTag("Track");
    if (auto wave = track.object->get<GroundWave>()) destroyNow(wave);
    if (!trackMaterial || trackPoints.size() < 2) {
        track.StartMesh(meshBuilder);
        track.Show(meshBuilder, nullptr);
        track.SetCollider(nullptr);
        if (roadShoulder) roadShoulder->setActive(false);
        sidewall.Hide();
        extraSidewall.Hide();
        return trackMaterial;
    }
    BuildSurface(lastChunk);
    const auto [leftOffset, rightOffset] = BuildShoulders(lastChunk);
    BuildWalls(lastChunk, leftOffset, rightOffset);
    return true;
}

void TrackChunkBehavior::BuildSurface(const TrackChunk* lastChunk) {
    track.StartMesh(meshBuilder);
    colliderMeshBuilder.CreateNewMesh();
    if (const auto& generator = chunk->trackMeshGenerator) {
        generator->SetColliderMeshCollider(colliderMeshBuilder);
        generator->GenerateMesh(meshBuilder, trackPoints, *trackMaterial, *chunk, lastChunk);
    }
    meshBuilder.SetTrackNormalEndpoints(trackPoints.front().normal, trackPoints.back().normal);
    track.SetCollider(CollisionMeshOf(colliderMeshBuilder.IsEmpty() ? meshBuilder : colliderMeshBuilder));
    track.Show(meshBuilder, trackMaterial->SurfaceMaterial());
}

std::pair<Vector2, Vector2> TrackChunkBehavior::BuildShoulders(const TrackChunk* lastChunk) {
    auto* generator = dynamic_cast<RoadShoulderMeshGeneratorDefult*>(chunk->roadShoulderMeshGenerator.get());
    if (!generator) {
        if (roadShoulder) roadShoulder->setActive(false);
        return {};
    }
    if (!roadShoulder) roadShoulder = &CreateChild("RoadShoulder", object());
    roadShoulder->setActive(true);

    size_t count = 0;
    const auto build = [&](const std::vector<RoadShoulderTextureAttribute>& styles, bool isLeft) {
        Vector2 offset;
        for (size_t i = 0; i < styles.size(); ++i) {
            if (count == shoulders.size()) shoulders.emplace_back();
            Part& shoulder = shoulders[count++];
            shoulder.Activate(engine::str("RoadShoulder", count), *roadShoulder);
            shoulder.StartMesh(meshBuilder);
            generator->SetRoadShoulderAttribute(isLeft, offset, static_cast<int32_t>(i));
            static_cast<RoadShoulderMeshGenerator&>(*generator)
                .GenerateMesh(meshBuilder, trackPoints, *trackMaterial, *chunk, lastChunk);
            if (generator->needMeshCollider)
                shoulder.SetCollider(CollisionMeshOf(meshBuilder));
            else if (auto collider = shoulder.object->get<engine::MeshCollider>())
                collider->setMesh(nullptr);
            shoulder.Show(meshBuilder, trackMaterial->material);
            offset += styles[i].Extent();
        }
        return offset;
    };
    const Vector2 left = build(trackMaterial->leftRoadShoulder, true);
    const Vector2 right = build(trackMaterial->rightRoadShoulder, false);
    for (size_t i = count; i < shoulders.size(); ++i) shoulders[i].Hide();
    return {left, right};
}

void TrackChunkBehavior::BuildWalls(const TrackChunk* lastChunk, Vector2 leftOffset, Vector2 rightOffset) {
    const auto build = [&](Part& part, const char* name, auto* generator, bool isShown) {
        if (isShown)
            part.Activate(name, object());
        else
            part.Hide();
        if (!generator) return;
        // One that shows nothing still ends the walls before it.
        isShown ? part.StartMesh(meshBuilder) : meshBuilder.CreateNewMesh();
        generator->GenerateMesh(meshBuilder, trackPoints, *trackMaterial, *chunk, lastChunk);
        if (isShown) part.Show(meshBuilder, trackMaterial->material);
    };
    auto* wall = chunk->sidewallMeshGenerator.get();
    if (wall) wall->Offset(leftOffset, rightOffset);
    build(sidewall, "Sidewall", wall,
          wall && wall->type != SidewallMeshGeneratorType::None &&
              wall->type != SidewallMeshGeneratorType::Empty);
    auto* hall = chunk->extraSidewallMeshGenerator.get();
    build(extraSidewall, "Extra Sidewall", hall, hall && hall->type != ExtraSidewallMeshGeneratorType::None);
}

void TrackChunkBehavior::AddGroundWave(engine::Camera* mainCamera) {
    track.object->getOrAdd<GroundWave>().SetMainCamera(mainCamera);
}

void TrackChunkBehavior::AddGameObject(SceneObject& go) {
    go.setParent(&object());
    otherGameObjects.emplace_back(&go);
}

void TrackChunkBehavior::Clear() {
    for (const auto& other : otherGameObjects)
        if (other) destroy(other);
    otherGameObjects.clear();
}

void TrackChunkBehavior::onFrame() {
    if (trackMaterial) trackMaterial->DynamicMaterial();
}

void TrackChunkBehavior::OnDrawGizmosSelected() const {
    if (!chunk) return;
    const auto draw = [this](std::initializer_list<Vector3> points, engine::Color color) {
        for (const Vector3* p = points.begin(); p + 1 != points.end(); ++p)
            engine::debugDraw::line(object().pointToWorld(p[0]), object().pointToWorld(p[1]), color);
    };
    const auto& waypoints = chunk->interpolatedWaypoints;
    for (size_t i = 0; i < waypoints.size(); ++i) {
        const TrackWaypoint& w = waypoints[i];
        const Vector3 middle = w.positionMiddle();
        if (i + 1 < waypoints.size())
            draw({middle, waypoints[i + 1].positionMiddle()}, engine::Color::white());
        draw({middle, middle + w.normal() * 3}, {1, 0, 0, 1});
        draw({w.positionLeft(), w.positionSegmentLeft(), w.positionSegmentRight(), w.positionRight()},
             {0, 0, 1, 1});
    }
    for (const TrackPoint& p : trackPoints)
        draw({p.left, p.leftSegment, p.rightSegment, p.right}, {1, 0, 0, 1});
}

TrackChunkBehaviorPool* TrackChunkBehaviorPool::Instance() {
    if (!instance) {
        instance = SceneObject::findComponent<TrackChunkBehaviorPool>();
        if (instance) instance->Initialize();
    }
    return instance;
}

void TrackChunkBehaviorPool::onWake() {
    if (instance) return;
    instance = this;
    Initialize();
}

void TrackChunkBehaviorPool::Initialize() {
    object().setPose({}, {});
    object().setLocalScale(Vector3::one());
}

TrackChunkBehavior& TrackChunkBehaviorPool::GetInstance() {
    while (!pool.empty()) {
        const Ref<TrackChunkBehavior> oldest = pool.front();
        pool.erase(pool.begin());
        if (!oldest) continue;
        oldest->object().setActive(true);
        return *oldest;
    }
    return SceneObject::create("New Game Object", &object()).add<TrackChunkBehavior>();
}

void TrackChunkBehaviorPool::ReturnInstance(TrackChunkBehavior& behavior) {
    behavior.Clear();
    behavior.object().setActive(false);
    pool.emplace_back(&behavior);
}

}
