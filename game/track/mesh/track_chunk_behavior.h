#pragma once

#include "game/engine.h"
#include "game/track/mesh/track_point.h"

namespace engine {
class Camera;
class CollisionMesh;
class Material;
class Mesh;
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

    // The chunk has its interpolated way points. Along a road the last chunk lets textures and walls go on;
    // `model` takes the surface, by default this object does. False when the chunk's type has no material.
    bool Init(std::shared_ptr<TrackChunk> chunk, const TrackPointGenerator& pointsGenerator,
              const TrackChunk* lastChunk = nullptr, SceneObject* model = nullptr);
    // For rivers, after Init.
    void AddGroundWave(engine::Camera* mainCamera);
    // Something that stands on the chunk and goes with it.
    void AddGameObject(SceneObject& go);
    void Clear();

    // Marks for developers: the way points' frames and cross-sections.
    void OnDrawGizmosSelected() const;

protected:
    void onFrame() override;

private:
    // One mesh on a child of its own.
    struct Part {
        Ref<SceneObject> object;
        std::shared_ptr<engine::Mesh> mesh;

        void Activate(const std::string& name, SceneObject& parent);
        void Hide();
        void StartMesh(MeshBuilder& builder) const;
        void Show(MeshBuilder& builder, const std::shared_ptr<engine::Material>& material);
        void SetCollider(std::shared_ptr<engine::CollisionMesh> shape);
    };

    void BuildSurface(const TrackChunk* lastChunk);
    // Returns where those of each side end: outwards and up from the road's edge.
    std::pair<Vector2, Vector2> BuildShoulders(const TrackChunk* lastChunk);
    void BuildWalls(const TrackChunk* lastChunk, Vector2 leftOffset, Vector2 rightOffset);

    Ref<TrackMaterial> trackMaterial;
    Part track, sidewall, extraSidewall;
    Ref<SceneObject> roadShoulder;
    std::vector<Part> shoulders; // from the left edge outwards, then from the right one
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
