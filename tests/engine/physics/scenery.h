/*
 * Builds the boxes and roads that the physics tests run on. Each named helper creates a scene
 * object, places it, adds a collider and returns that collider; the object stays in the scene
 * until it is destroyed. The unnamed makeRoad() only builds the mesh, which the named one wraps.
 */
#pragma once

#include "engine/physics/collision_mesh.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

#include <functional>
#include <gtest/gtest.h>

// Size is the full edge length, so a box of height 1 centred at -0.5 has its top at 0.
inline engine::BoxCollider& makeBox(const char* name, engine::Vector3 position, engine::Vector3 size,
                                    bool isTrigger = false, engine::SceneObject* parent = nullptr) {
    engine::SceneObject& object = engine::SceneObject::create(name, parent);
    object.setPosition(position);
    auto& box = object.add<engine::BoxCollider>();
    box.setSize(size);
    box.setTrigger(isTrigger);
    return box;
}

// A road along z, `rows` pieces long, four lanes of triangles wide, as high as `height(z)`.
inline std::shared_ptr<engine::CollisionMesh> makeRoad(int rows, float pieceLength, float width,
                                                       const std::function<float(float)>& height) {
    std::vector<engine::Vector3> positions;
    std::vector<uint32_t> corners;
    for (int row = 0; row <= rows; ++row)
        for (int column = 0; column <= 4; ++column) {
            // Height is sampled at the rows only, and the surface is straight between them.
            const float z = static_cast<float>(row) * pieceLength;
            positions.push_back({(static_cast<float>(column) / 4 - 0.5f) * width, height(z), z});
        }
    for (uint32_t row = 0; row < static_cast<uint32_t>(rows); ++row)
        for (uint32_t column = 0; column < 4; ++column) {
            // Each row has 5 points: row 1, column 2 gives a = 7 and b = 12, hence triangles 7,
            // 12, 8 and 8, 12, 13. This winding makes the road face up, and rays from below pass
            // through it.
            const uint32_t a = row * 5 + column, b = a + 5;
            corners.insert(corners.end(), {a, b, a + 1, a + 1, b, b + 1});
        }
    return std::make_shared<engine::CollisionMesh>(std::move(positions), std::move(corners), true);
}

inline engine::MeshCollider& makeRoad(const char* name, engine::Vector3 position, int rows, float pieceLength,
                                      const std::function<float(float)>& height) {
    engine::SceneObject& object = engine::SceneObject::create(name);
    object.setPosition(position);
    auto& road = object.add<engine::MeshCollider>();
    road.setMesh(makeRoad(rows, pieceLength, 12, height));
    return road;
}
