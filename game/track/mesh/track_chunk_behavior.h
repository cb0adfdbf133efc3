#pragma once

#include "game/engine.h"
#include "game/track/mesh/track_point.h"

namespace engine {
class Camera;
class CollisionMesh;
class Material;
class Mesh;
class MeshCollider;
class MeshRenderer;
}

namespace game {

class MeshBuilder;
class TrackMaterial;
struct TrackChunk;

// Shows a chunk of the road: the surface with its collider, shoulders, side walls and a hall around them.
// Init it again for another chunk; children and meshes stay.
class TrackChunkBehavior : public Component {
    DESCRIBED(TrackChunkBehavior)
public:
    std::shared_ptr<TrackChunk> chunk;
    std::vector<TrackPoint> trackPoints;
    std::vector<Ref<SceneObject>> otherGameObjects;
    Ref<TrackMaterial> trackMaterial;

    // Shared by all chunks, for their memory: these are built one after the other.
    static MeshBuilder meshBuilder, sidewallMeshBuilder, extraSidewallMeshBuilder, colliderMeshBuilder;
    static std::vector<MeshBuilder> roadShoulderMeshBuilder;

    // Children are made when a chunk first needs them; their meshes are filled again.
    Ref<SceneObject> trackObj, roadShoulder, sidewall, extraSidewall;
    Ref<engine::MeshRenderer> trackMeshRenderer, sidewallMeshRenderer, extraSidewallMeshRenderer;
    std::shared_ptr<engine::Mesh> trackMesh, sidewallMesh, extraSidewallMesh;
    Ref<engine::MeshCollider> trackMeshCollider;
    std::shared_ptr<const engine::CollisionMesh> colliderMesh; // none: the surface itself
    // From the left edge outwards, then from the right one.
    std::vector<Ref<engine::MeshRenderer>> roadShoulderMeshRenderer;
    std::vector<std::shared_ptr<engine::Mesh>> roadShoulderMesh;
    std::vector<Ref<engine::MeshCollider>> roadShoulderCollider; // none without need

    // The chunk has its interpolated way points. Along a road the last chunk lets textures and walls go on;
    // `model` takes the surface, by default this object does. False when the chunk's type has no material.
    bool Init(std::shared_ptr<TrackChunk> chunk, const TrackPointGenerator& pointsGenerator,
              const TrackChunk* lastChunk = nullptr, SceneObject* model = nullptr);
    // Takes a look that its type has beside these decorations, by the piece's number.
    void ShowQuarter(int32_t decorations, int32_t mapID);
    // For rivers, after Init.
    void AddGroundWave(engine::Camera* mainCamera);
    // Something that stands on the chunk and goes with it.
    void AddGameObject(SceneObject& go);
    void Clear();

    // The steps of Init. These make a child, or show it again, and empty its builder.
    void InitTrackComponents(SceneObject& gameObject);
    void InitRoadShoulderComponts(size_t count, bool needCollider);
    void InitSideWallComponents();
    void InitExtraSidewallComponents();
    void AddMesh(std::shared_ptr<engine::Mesh> mesh, std::shared_ptr<engine::Material> material,
                 std::shared_ptr<const engine::CollisionMesh> collider);
    void AddRoadShoulderMesh(std::shared_ptr<engine::Mesh> mesh, std::shared_ptr<engine::Material> material,
                             size_t index);
    void AddSidewallMesh(std::shared_ptr<engine::Mesh> mesh, std::shared_ptr<engine::Material> material);
    void AddExtraSidewallMesh(std::shared_ptr<engine::Mesh> mesh, std::shared_ptr<engine::Material> material);

    // Marks for developers: the way points' frames and cross-sections.
    void OnDrawGizmosSelected() const;

protected:
    void onFrame() override;

private:
    void BuildSurface(const TrackChunk* lastChunk);
    // Returns where those of each side end: outwards and up from the road's edge.
    std::pair<Vector2, Vector2> BuildShoulders(const TrackChunk* lastChunk);
    void BuildWalls(const TrackChunk* lastChunk, Vector2 leftOffset, Vector2 rightOffset);
    void BuildHall(const TrackChunk* lastChunk);
};

// Keeps chunk objects that are not in use.
class TrackChunkBehaviorPool : public Component {
    DESCRIBED(TrackChunkBehaviorPool)
public:
    // Searched in the scene when none has come up; may be none.
    static TrackChunkBehaviorPool* Instance();

    void Initialize();
    TrackChunkBehavior& GetInstance();
    void ReturnInstance(TrackChunkBehavior& behavior);

protected:
    void onWake() override;

private:
    std::vector<Ref<TrackChunkBehavior>> pool; // the longest parked first
    static inline Ref<TrackChunkBehaviorPool> instance;
};

}
