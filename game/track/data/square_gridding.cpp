/*
 * Draws a red wire grid at the object's height while showGizmos is set, using the object's
 * position but not its rotation.
 */
#include "game/track/data/square_gridding.h"

#include "engine/render/debug_draw.h"

namespace game {

DESCRIBE(SquareGridding, Component, FIELDS(row, column, size, showGizmos) METHODS(OnDrawGizmos))

void SquareGridding::OnDrawGizmos() const {
    if (!showGizmos) return;
    const Vector3 origin = object().position();
    // Rows are centred on the object, so 4 rows of size 2 span x from -4 to 4.
    const float side = static_cast<float>(row) * size / 2, depth = static_cast<float>(column) * size;
    const auto line = [&](Vector3 from, Vector3 to) {
        engine::debugDraw::line(origin + from, origin + to, {1, 0, 0, 1});
    };
    // Both loops include the end, as n cells need n + 1 lines.
    for (int32_t i = 0; i <= row; ++i) {
        const float x = static_cast<float>(i) * size - side;
        line({x, 0, 0}, {x, 0, depth});
    }
    for (int32_t i = 0; i <= column; ++i) {
        const float z = static_cast<float>(i) * size;
        line({-side, 0, z}, {side, 0, z});
    }
}

}
