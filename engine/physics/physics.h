#pragma once

#include "engine/physics/collider.h"

#include <span>

// Questions to the colliders that are on, triggers included, as the world stands at the call.
namespace engine::physics {

struct Hit {
    Ref<Collider> collider;
    Vector3 point, normal;
    float distance = 0;
};

inline constexpr LayerMask allLayers{};

// The nearest hit. A ray doesn't hit a collider that it starts inside. `ignored` leaves out an object and all
// below it.
bool raycast(const Ray& ray, float length, Hit& hit, LayerMask layers = allLayers,
             const SceneObject* ignored = nullptr);
bool raycast(const Ray& ray, float length = INFINITY, LayerMask layers = allLayers,
             const SceneObject* ignored = nullptr);

// One hit a collider, nearest first; returns how many. When there are more than places, the nearest are kept.
int raycastAll(const Ray& ray, float length, std::span<Hit> hits, LayerMask layers = allLayers,
               const SceneObject* ignored = nullptr);
// Moves a box of half size `extents`. What it overlaps at the start is a hit at distance 0.
int boxCastAll(Vector3 center, Vector3 extents, Vector3 direction, Quaternion rotation, float length,
               std::span<Hit> hits, LayerMask layers = allLayers, const SceneObject* ignored = nullptr);

std::vector<Collider*> overlapSphere(Vector3 center, float radius, LayerMask layers = allLayers,
                                     const SceneObject* ignored = nullptr);

}
