/*
 * Draws a debug arrow from two boxes in the object's own space, so that it moves and turns with
 * the object.
 */
#include "game/track/mesh/authoring/marks.h"

#include "engine/render/debug_draw.h"
#include "engine/scene/scene_object.h"

namespace game {

void drawArrow(const engine::SceneObject& object, float width) {
    using engine::Matrix;
    const auto box = [&](engine::Vector3 center, engine::Vector3 size, engine::Color color) {
        engine::debugDraw::box(object.world() * Matrix::pose(center, {}, size / 2), color);
    };
    box({}, {width, 1, 1}, {1, 0, 1, 1});
    // Sits further along z to show the direction; width doesn't affect it.
    box({0, 0, 1}, {0.5f, 0.5f, 1}, {0, 1, 0, 1});
}

}
