/*
 * Makes collision meshes out of drawn ones, directly or as a resource kind for .glb and .gltf
 * files.
 */
#include "engine/physics/drawn_mesh.h"

#include "engine/physics/collision_mesh.h"
#include "engine/render/mesh.h"

namespace engine {
namespace {

std::shared_ptr<Resource> read(const std::string& file, const std::string& part) {
    const std::string path = resources::pathOf(file);
    // A named part follows the path after a colon; without a name the path stands alone.
    return toCollisionMesh(resources::load<Mesh>(part.empty() ? path : path + ":" + part).get());
}

const resources::Kind kind{typeid(CollisionMesh), ".glb .gltf", read};

}

std::shared_ptr<CollisionMesh> toCollisionMesh(const Mesh* mesh) {
    if (!mesh) return nullptr;
    return std::make_shared<CollisionMesh>(mesh->positions(), mesh->triangles(), !mesh->uvs().empty());
}

}
