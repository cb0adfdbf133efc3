/*
 * Helpers for checking road meshes: they lay out a straight row of track points, put a material
 * into the scene, run a generator over the points and measure what it built. Built takes the
 * results of straight and addMaterial, and areaSeenFrom works on the mesh it holds.
 */
#pragma once

#include "game/track/data/track_chunk.h"
#include "game/track/data/track_mesh_generator.h"
#include "game/track/mesh/mesh_builder.h"
#include "game/track/mesh/track_material.h"
#include "game/track/mesh/track_point.h"

#include <gtest/gtest.h>

using namespace game;
using engine::SceneObject;

// A straight road with a cross-section each 8 units: 12 wide, its dividers 2 from the middle.
inline std::vector<TrackPoint> straight(size_t count, float halfWidth = 6) {
    std::vector<TrackWaypoint> waypoints(count);
    for (size_t i = 0; i < count; ++i) {
        TrackWaypoint& w = waypoints[i];
        w.position = {0, 0, static_cast<float>(i) * 8};
        w.rotation = {};
        w.halfWidth = halfWidth;
        w.leftSegment = {-2, 0};
        w.rightSegment = {2, 0};
        // The road runs along z from 0, so z is also the distance travelled: three waypoints have
        // 0, 8 and 16.
        w.trackDistanceAbsolute = w.position.z;
    }
    return TrackPointGeneratorDefault::GeneratePointsDefault(waypoints);
}

inline TrackMaterial& addMaterial(TrackMaterialType type,
                                  const engine::Class& c = engine::Describe::of<TrackMaterial>()) {
    engine::Ref<SceneObject> factory = SceneObject::find("Materials");
    // The first call makes the factory; later ones find it by its name and hang their material
    // under it.
    if (!factory) {
        factory = &SceneObject::create("Materials");
        factory->add<TrackMaterialFactory>();
    }
    // The cast is unchecked: c has to describe TrackMaterial or a class derived from it.
    auto& material = static_cast<TrackMaterial&>(SceneObject::create("Material", factory).add(c));
    material.type = type;
    return material;
}

// What a generator builds along the points, and the separate collider.
struct Built {
    MeshBuilder mesh, collider;

    template <class Family>
    Built(MeshGenerator<Family>& generator, const std::vector<TrackPoint>& points,
          const TrackMaterial& material, const TrackChunk* last = nullptr) {
        // The collider is handed over before GenerateMesh runs. For another family it stays empty.
        if constexpr (std::is_same_v<Family, TrackMeshGenerator>)
            static_cast<Family&>(generator).SetColliderMeshCollider(collider);
        generator.GenerateMesh(mesh, points, material, TrackChunk(), last);
    }
    std::vector<float> us() const { return list(&engine::Vector2::x); }
    std::vector<float> vs() const { return list(&engine::Vector2::y); }

private:
    std::vector<float> list(float engine::Vector2::*part) const {
        std::vector<float> values;
        for (const engine::Vector2& uv : mesh.uvs) values.push_back(uv.*part);
        return values;
    }
};

// Each triangle looks towards its side of the mesh: the sum over all triangles of their upward area.
inline float areaSeenFrom(const MeshBuilder& mesh, engine::Vector3 direction) {
    float area = 0;
    for (size_t i = 0; i < mesh.triangles.size(); i += 3) {
        const auto at = [&](size_t k) { return mesh.vertices.at(mesh.triangles[i + k]); };
        // Half the cross product is the area, and the dot product keeps the part that faces a
        // direction of length 1. A triangle facing away would count negative, so it is cut to 0.
        // Corners (0,0,0), (0,0,1), (1,0,0) give the cross product (0,1,0): 0.5 from above, 0 from
        // below.
        area += std::max(dot(cross(at(1) - at(0), at(2) - at(0)), direction), 0.0f) / 2;
    }
    return area;
}
