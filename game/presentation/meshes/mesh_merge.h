#pragma once

#include "game/engine.h"

namespace engine {
class MeshRenderer;
}

namespace game {

// Many pieces below an object as one mesh on the object itself, so that it is drawn at once. What has another
// material than it stays apart.
struct MeshMerge {
    bool turnsMirrored = false; // keeps the faces of mirrored pieces on the outside

    // Pieces keep their baked light: their second texture coordinates move to their place in the light map.
    // Returns those that are merged; none is changed.
    std::vector<engine::MeshRenderer*> WithLightMap(SceneObject& root) const;
};

// The material of the first piece, if there is any.
bool takePiecesMaterial(SceneObject& root);

}
