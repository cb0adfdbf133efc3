#pragma once

namespace engine {
class SceneObject;
}

namespace game {

// A wide box on an object, and a green one on the side to which it looks.
void drawArrow(const engine::SceneObject& object, float width);

}
