/*
 * Copies the pose of a skinned figure into a trigger collider at intervals while enabled. The
 * collider and the mesh that takes each pose are made once, on the first frame.
 */
#include "game/presentation/meshes/real_time_mesh_collider.h"

#include "engine/physics/collider.h"
#include "engine/physics/drawn_mesh.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(RealTimeMeshCollider, Component,
         FIELDS(refreshStep, meshRender, collider, colliderMesh, isStart, stepTime))

void RealTimeMeshCollider::onFirstFrame() {
    meshRender = object().get<engine::SkinnedMeshRenderer>();
    collider = &object().add<engine::MeshCollider>();
    collider->setTrigger(true);
    colliderMesh = std::make_shared<engine::Mesh>();
}

void RealTimeMeshCollider::onFrame() {
    stepTime += engine::frame::delta();
    if (!isStart || stepTime < refreshStep) return;
    // Time beyond the step is dropped: with 0.7 and frames of 0.5 seconds it refreshes once a
    // second.
    stepTime = 0;
    meshRender->pose(*colliderMesh);
    collider->setMesh(engine::toCollisionMesh(colliderMesh.get()));
}

}
