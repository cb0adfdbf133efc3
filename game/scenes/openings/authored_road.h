#pragma once

namespace engine {
class SceneObject;
}

namespace game {

// The road of an opening's set: each segment drawn below `road` gives way to its model, which only the
// opening's cameras see.
void buildAuthoredRoad(engine::SceneObject& road);

}
