#pragma once

#include <memory>

namespace engine {

class CollisionMesh;
class Mesh;

// The shape of a mesh that is drawn. Templates name it by the path of the model's mesh. None gives none.
std::shared_ptr<CollisionMesh> toCollisionMesh(const Mesh* mesh);

}
