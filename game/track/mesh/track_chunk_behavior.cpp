/*
 * Turns the data of a track chunk into visible meshes and colliders on child objects, and keeps
 * the used chunks in a pool. Init makes the track points and then builds the surface, the
 * shoulders, the walls and the hall in that order, as the shoulders' extent decides where the
 * walls go. Each part starts a builder, lets its generator fill it, and puts the finished mesh on
 * a renderer. The children and their meshes outlive a chunk and are filled again by the next one.
 * The builders are shared by all chunks, so only one chunk can be built at a time.
 */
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

#include <algorithm>
#include <utility>

namespace game {

DESCRIBE(TrackChunkBehavior, Component,
         FIELDS(otherGameObjects, trackMaterial, trackObj, roadShoulder, sidewall, extraSidewall,
                trackMeshRenderer, sidewallMeshRenderer, extraSidewallMeshRenderer, trackMeshCollider,
                roadShoulderMeshRenderer, roadShoulderCollider))
DESCRIBE(TrackChunkBehaviorPool, Component)

MeshBuilder TrackChunkBehavior::meshBuilder, TrackChunkBehavior::sidewallMeshBuilder,
    TrackChunkBehavior::extraSidewallMeshBuilder, TrackChunkBehavior::colliderMeshBuilder;
// One builder for each shoulder slot. The list grows to the largest number needed so far and
// doesn't shrink.
std::vector<MeshBuilder> TrackChunkBehavior::roadShoulderMeshBuilder;

namespace {

SceneObject& CreateChild(const std::string& name, SceneObject& parent) {
    SceneObject& child = SceneObject::create(name);
    child.setParent(&parent, false);
    return child;
}

// Makes the child when it isn't there yet.
void Activate(Ref<SceneObject>& child, const char* name, SceneObject& parent,
              Ref<engine::MeshRenderer>& renderer) {
    // Child and renderer are made together, so an existing child already has its renderer. The
    // parent matters only when the child is made.
    if (!child) {
        child = &CreateChild(name, parent);
        renderer = &child->add<engine::MeshRenderer>();
    }
    child->setActive(true);
}

void Hide(const Ref<SceneObject>& child) {
    // The child keeps its renderer and can be shown again by Activate.
    if (child) child->setActive(false);
}

void Start(MeshBuilder& builder, const std::shared_ptr<engine::Mesh>& mesh) {
    // The first build of a part has no mesh to refill, so GetMesh will make one.
    mesh ? builder.ReuseMesh(mesh) : builder.CreateNewMesh();
}

// What was collected, or none. The mesh is kept for the next chunk.
std::shared_ptr<engine::Mesh> Finish(MeshBuilder& builder, std::shared_ptr<engine::Mesh>& mesh) {
    // Either the mesh that Start passed in or a new one; storing it here lets the next Start
    // refill it.
    if (!builder.IsEmpty()) return mesh = builder.GetMesh();
    // Lets go of the mesh that was to be refilled. The builder is shared, and the mesh belongs to
    // this chunk.
    builder.Clear();
    return nullptr;
}

void Put(engine::MeshRenderer& renderer, std::shared_ptr<engine::Mesh> mesh,
         std::shared_ptr<engine::Material> material) {
    // Thin walls, seen from within: a tunnel keeps the sun out.
    renderer.castsShadow = material && material->shader()->cull == engine::Cull::None;
    renderer.setMesh(std::move(mesh));
    renderer.setMaterial(std::move(material));
}

std::shared_ptr<const engine::CollisionMesh> CollisionMeshOf(const engine::Mesh* mesh) {
    // A collider without a mesh stands for a part that has no geometry.
    if (!mesh || mesh->positions().empty()) return nullptr;
    return std::make_shared<engine::CollisionMesh>(mesh->positions(), mesh->triangles(),
                                                   !mesh->uvs().empty());
}

}

void TrackChunkBehavior::InitTrackComponents(SceneObject& gameObject) {
    // A model given later doesn't move a track object that is already there.
    Activate(trackObj, "Track", gameObject, trackMeshRenderer);
    // Tag, layer and collider are set up once, as the track object is kept from chunk to chunk.
    if (!trackMeshCollider) {
        trackObj->setTag("Track");
        trackObj->setLayer("Ground");
        trackMeshCollider = &trackObj->add<engine::MeshCollider>();
    }
    Start(meshBuilder, trackMesh);
}

// A reused chunk may need more shoulders than the last one, or fewer.
void TrackChunkBehavior::InitRoadShoulderComponts(size_t count, bool needCollider) {
    if (!roadShoulder) roadShoulder = &CreateChild("RoadShoulder", object());
    roadShoulder->setActive(true);
    // Has to happen before BuildShoulders takes references to the builders, since growing the list
    // may move them.
    roadShoulderMeshBuilder.resize(std::max(roadShoulderMeshBuilder.size(), count));
    // Renderers and colliders are two lists with the same index, so an empty collider is added
    // with each renderer.
    while (roadShoulderMeshRenderer.size() < count) {
        SceneObject& child =
            CreateChild(engine::str("RoadShoulder", roadShoulderMeshRenderer.size() + 1), *roadShoulder);
        roadShoulderMeshRenderer.emplace_back(&child.add<engine::MeshRenderer>());
        roadShoulderCollider.emplace_back();
    }
    roadShoulderMesh.resize(roadShoulderMeshRenderer.size());
    for (size_t i = 0; i < roadShoulderMeshRenderer.size(); ++i) {
        SceneObject& child = roadShoulderMeshRenderer[i]->object();
        // With four children and two shoulders needed, the last two are switched off but kept.
        child.setActive(i < count);
        if (i >= count) continue;
        Start(roadShoulderMeshBuilder[i], roadShoulderMesh[i]);
        // Generators differ in whether shoulders can be driven on, so a collider left by the last
        // chunk may have to go, or a missing one be added.
        if (needCollider && !roadShoulderCollider[i]) {
            child.setLayer("Ground");
            roadShoulderCollider[i] = &child.add<engine::MeshCollider>();
        } else if (!needCollider && roadShoulderCollider[i]) {
            engine::destroyNow(roadShoulderCollider[i]);
        }
    }
}

void TrackChunkBehavior::InitSideWallComponents() {
    Activate(sidewall, "Sidewall", object(), sidewallMeshRenderer);
    Start(sidewallMeshBuilder, sidewallMesh);
}

void TrackChunkBehavior::InitExtraSidewallComponents() {
    Activate(extraSidewall, "Extra Sidewall", object(), extraSidewallMeshRenderer);
    Start(extraSidewallMeshBuilder, extraSidewallMesh);
}

void TrackChunkBehavior::AddMesh(std::shared_ptr<engine::Mesh> mesh,
                                 std::shared_ptr<engine::Material> material,
                                 std::shared_ptr<const engine::CollisionMesh> collider) {
    // The collider's own shape goes before the visible one, which lets a track without a surface
    // still be solid. This must come before Put, as the mesh is moved away there.
    trackMeshCollider->setMesh(collider ? std::move(collider) : CollisionMeshOf(mesh.get()));
    Put(*trackMeshRenderer, std::move(mesh), std::move(material));
}

void TrackChunkBehavior::AddRoadShoulderMesh(std::shared_ptr<engine::Mesh> mesh,
                                             std::shared_ptr<engine::Material> material, size_t index) {
    // Shoulders that need no collider have an empty entry here.
    if (const auto& collider = roadShoulderCollider.at(index)) collider->setMesh(CollisionMeshOf(mesh.get()));
    Put(*roadShoulderMeshRenderer[index], std::move(mesh), std::move(material));
}

void TrackChunkBehavior::AddSidewallMesh(std::shared_ptr<engine::Mesh> mesh,
                                         std::shared_ptr<engine::Material> material) {
    Put(*sidewallMeshRenderer, std::move(mesh), std::move(material));
}

void TrackChunkBehavior::AddExtraSidewallMesh(std::shared_ptr<engine::Mesh> mesh,
                                              std::shared_ptr<engine::Material> material) {
    Put(*extraSidewallMeshRenderer, std::move(mesh), std::move(material));
}

// Returns false only if the track type has no material. A chunk with fewer than two points shows
// nothing but still counts as built.
bool TrackChunkBehavior::Init(std::shared_ptr<TrackChunk> newChunk,
                              const TrackPointGenerator& pointsGenerator, const TrackChunk* lastChunk,
                              SceneObject* model) {
    chunk = std::move(newChunk);
    InitTrackComponents(model ? *model : object());
    // The wave remembers the rest positions and row length of the old surface and would write them
    // into the refilled mesh. AddGroundWave has to be called again after each Init.
    if (auto wave = trackObj->get<GroundWave>()) destroyNow(wave);
    // The modifier changes the chunk first, so that the track points are made from what it leaves.
    if (chunk->waypointModifier) chunk->waypointModifier->Modify(*chunk);
    trackPoints = pointsGenerator.GeneratePoints(chunk->interpolatedWaypoints);
    trackMaterial = TrackMaterialFactory::GetMaterial(chunk->trackType);
    if (!trackMaterial) {
        const auto* name = enumNames(&chunk->trackType).find(static_cast<int64_t>(chunk->trackType));
        engine::logError(
            engine::str("There is no track material for ", name ? name->name : "an unknown type"));
    }
    // A strip needs two rows, and ChunkProgress would divide by zero with a single point.
    if (!trackMaterial || trackPoints.size() < 2) {
        Hide(roadShoulder), Hide(sidewall), Hide(extraSidewall);
        // Nothing was collected, so this takes the old mesh and collision shape off the track
        // object.
        AddMesh(Finish(meshBuilder, trackMesh), nullptr, nullptr);
        return trackMaterial;
    }
    BuildSurface(lastChunk);
    // The offsets say how far the shoulders reach on each side, and the walls start from there.
    const auto [leftOffset, rightOffset] = BuildShoulders(lastChunk);
    BuildWalls(lastChunk, leftOffset, rightOffset);
    BuildHall(lastChunk);
    return true;
}

void TrackChunkBehavior::BuildSurface(const TrackChunk* lastChunk) {
    // This builder isn't tied to a chunk's mesh; its arrays are read directly below.
    colliderMeshBuilder.CreateNewMesh();
    if (const auto& generator = chunk->trackMeshGenerator) {
        // Must come before GenerateMesh, which may write collider rows while it makes the surface.
        generator->SetColliderMeshCollider(colliderMeshBuilder);
        generator->GenerateMesh(meshBuilder, trackPoints, *trackMaterial, *chunk, lastChunk);
    }
    meshBuilder.SetTrackNormalEndpoints(trackPoints.front().normal, trackPoints.back().normal);
    const MeshBuilder& shape = colliderMeshBuilder;
    // Stays null when the generator wrote no collider rows. AddMesh then uses the visible surface.
    colliderMesh = shape.IsEmpty() ? nullptr
                                   : std::make_shared<engine::CollisionMesh>(shape.vertices, shape.triangles,
                                                                             !shape.uvs.empty());
    AddMesh(Finish(meshBuilder, trackMesh), trackMaterial->SurfaceMaterial(), colliderMesh);
}

std::pair<Vector2, Vector2> TrackChunkBehavior::BuildShoulders(const TrackChunk* lastChunk) {
    auto* generator = dynamic_cast<RoadShoulderMeshGeneratorDefult*>(chunk->roadShoulderMeshGenerator.get());
    // Without a generator of this kind the walls get zero offsets.
    if (!generator) {
        Hide(roadShoulder);
        return {};
    }
    const auto &leftStyles = trackMaterial->leftRoadShoulder, &rightStyles = trackMaterial->rightRoadShoulder;
    InitRoadShoulderComponts(leftStyles.size() + rightStyles.size(), generator->needMeshCollider);
    // Counts through both sides, while the style index starts again at 0 on each. With two styles
    // on the left and one on the right, the right one has slot 2 and index 0.
    size_t slot = 0;
    const auto build = [&](const std::vector<RoadShoulderTextureAttribute>& styles, bool isLeft) {
        Vector2 offset;
        for (size_t i = 0; i < styles.size(); ++i, ++slot) {
            MeshBuilder& builder = roadShoulderMeshBuilder[slot];
            // Each style starts where the one before it ended. Extents of (2, 0) and (1, 0.5) put
            // the second style at (2, 0) and return (3, 0.5) for the walls.
            generator->SetRoadShoulderAttribute(isLeft, offset, static_cast<int32_t>(i));
            offset += styles[i].Extent();
            static_cast<RoadShoulderMeshGenerator&>(*generator)
                .GenerateMesh(builder, trackPoints, *trackMaterial, *chunk, lastChunk);
            AddRoadShoulderMesh(Finish(builder, roadShoulderMesh[slot]), trackMaterial->material, slot);
        }
        return offset;
    };
    // The left side must be built first, as its styles take the lower slots.
    const Vector2 left = build(leftStyles, true);
    return {left, build(rightStyles, false)};
}

void TrackChunkBehavior::BuildWalls(const TrackChunk* lastChunk, Vector2 leftOffset, Vector2 rightOffset) {
    SidewallMeshGenerator* walls = chunk->sidewallMeshGenerator.get();
    const bool isShown = walls && walls->type != SidewallMeshGeneratorType::None &&
                         walls->type != SidewallMeshGeneratorType::Empty;
    if (isShown) {
        InitSideWallComponents();
    } else {
        Hide(sidewall);
        // The generator below still runs and needs an empty builder, even if its result isn't
        // shown.
        sidewallMeshBuilder.CreateNewMesh();
    }
    if (!walls) return;
    // Those that show nothing still end the walls before them.
    walls->Offset(leftOffset, rightOffset);
    walls->GenerateMesh(sidewallMeshBuilder, trackPoints, *trackMaterial, *chunk, lastChunk);
    // Walls that aren't shown are never finished; the next reset of the builder drops what they
    // collected.
    if (isShown) AddSidewallMesh(Finish(sidewallMeshBuilder, sidewallMesh), trackMaterial->material);
}

void TrackChunkBehavior::BuildHall(const TrackChunk* lastChunk) {
    ExtraSidewallMeshGenerator* hall = chunk->extraSidewallMeshGenerator.get();
    // Unlike the walls, a hall of type None isn't asked to generate anything.
    if (!hall || hall->type == ExtraSidewallMeshGeneratorType::None) return Hide(extraSidewall);
    InitExtraSidewallComponents();
    hall->GenerateMesh(extraSidewallMeshBuilder, trackPoints, *trackMaterial, *chunk, lastChunk);
    AddExtraSidewallMesh(Finish(extraSidewallMeshBuilder, extraSidewallMesh), trackMaterial->material);
}

void TrackChunkBehavior::ShowQuarter(int32_t decorations, int32_t mapID) {
    // Without quarters the renderers keep the materials they got in Init.
    if (!trackMaterial || trackMaterial->quarters.empty()) return;
    std::vector<const TrackQuarter*> fitting;
    for (const TrackQuarter& quarter : trackMaterial->quarters)
        if (std::ranges::find(quarter.decorations, decorations) != quarter.decorations.end())
            fitting.push_back(&quarter);
    // These stay in place when no quarter fits or the chosen one lacks a material, so an earlier
    // quarter's look is replaced as well.
    auto sides = trackMaterial->material, surface = trackMaterial->SurfaceMaterial();
    if (!fitting.empty()) {
        // The same map gets the same quarter each time: with three that fit, mapID 7 picks index
        // 1.
        const TrackQuarter& quarter = *fitting[static_cast<size_t>(mapID) % fitting.size()];
        if (quarter.material) sides = quarter.material;
        if (quarter.otherMaterial) surface = quarter.otherMaterial;
    }
    trackMeshRenderer->setMaterial(surface);
    // Goes through the hidden shoulders too, which does no harm, as AddRoadShoulderMesh sets their
    // material when they are used again.
    for (const auto& shoulder : roadShoulderMeshRenderer) shoulder->setMaterial(sides);
    if (sidewallMeshRenderer) sidewallMeshRenderer->setMaterial(sides);
}

void TrackChunkBehavior::AddGroundWave(engine::Camera* mainCamera) {
    // Call this after Init: the track object must exist, and the wave reads the surface and the
    // track points when it wakes.
    trackObj->getOrAdd<GroundWave>().SetMainCamera(mainCamera);
}

void TrackChunkBehavior::AddGameObject(SceneObject& go) {
    // From here on the object belongs to this chunk and is destroyed by Clear.
    go.setParent(&object());
    otherGameObjects.emplace_back(&go);
}

void TrackChunkBehavior::Clear() {
    // Some of them may have been destroyed elsewhere in the meantime, so empty references are
    // skipped.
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
        // Draws a line between neighbouring points, so four points give three lines. The points
        // are local to the chunk and are moved into the world here.
        for (const Vector3* p = points.begin(); p + 1 != points.end(); ++p)
            engine::debugDraw::line(object().pointToWorld(p[0]), object().pointToWorld(p[1]), color);
    };
    const auto& waypoints = chunk->interpolatedWaypoints;
    for (size_t i = 0; i < waypoints.size(); ++i) {
        const TrackWaypoint& w = waypoints[i];
        const Vector3 middle = w.positionMiddle();
        if (i + 1 < waypoints.size())
            draw({middle, waypoints[i + 1].positionMiddle()}, engine::Color::white());
        // Waypoints have red normals and blue cross-sections, and a white line joins their
        // middles. The red cross-sections further down are the track points made from them.
        draw({middle, middle + w.normal() * 3}, {1, 0, 0, 1});
        draw({w.positionLeft(), w.positionSegmentLeft(), w.positionSegmentRight(), w.positionRight()},
             {0, 0, 1, 1});
    }
    for (const TrackPoint& p : trackPoints)
        draw({p.left, p.leftSegment, p.rightSegment, p.right}, {1, 0, 0, 1});
}

TrackChunkBehaviorPool* TrackChunkBehaviorPool::Instance() {
    // Covers calls made before the pool has woken. The result is still null if the scene has no
    // pool.
    if (!instance) {
        instance = SceneObject::findComponent<TrackChunkBehaviorPool>();
        if (instance) instance->Initialize();
    }
    return instance;
}

void TrackChunkBehaviorPool::onWake() {
    // The first pool stays in charge. If Instance has already found this one, it is initialized
    // and nothing is left to do.
    if (instance) return;
    instance = this;
    Initialize();
}

void TrackChunkBehaviorPool::Initialize() {
    // Chunks are made as children of the pool, so its own position and scale must not shift or
    // stretch them.
    object().setPose({}, {});
    object().setLocalScale(Vector3::one());
}

// Takes the chunk that has waited longest and makes a new one when none is left. A reused chunk
// still has its old meshes until Init is called.
TrackChunkBehavior& TrackChunkBehaviorPool::GetInstance() {
    while (!pool.empty()) {
        const Ref<TrackChunkBehavior> oldest = pool.front();
        pool.erase(pool.begin());
        // Its object was destroyed while it waited; it is already out of the list, so the search
        // goes on.
        if (!oldest) continue;
        oldest->object().setActive(true);
        return *oldest;
    }
    return SceneObject::create("New Game Object", &object()).add<TrackChunkBehavior>();
}

void TrackChunkBehaviorPool::ReturnInstance(TrackChunkBehavior& behavior) {
    // Destroys the added objects but keeps the children and meshes for the next use. Return a
    // chunk only once, as a second entry would hand it out twice.
    behavior.Clear();
    behavior.object().setActive(false);
    pool.emplace_back(&behavior);
}

}
