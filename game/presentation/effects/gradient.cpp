/*
 * Colours a canvas mesh from bottomColor at its lowest vertex to topColor at its highest, by each
 * vertex's share of the height. The vertices' former colours are overwritten, alpha included.
 */
#include "game/presentation/effects/gradient.h"

namespace game {

using engine::CanvasVertex;
using engine::Color32;

DESCRIBE(Gradient, Component, FIELDS(topColor, bottomColor))

void Gradient::modifyMesh(engine::CanvasMesh& mesh) {
    // An empty mesh has no lowest or highest vertex to read.
    if (mesh.vertices.empty()) return;
    const auto height = [](const CanvasVertex& vertex) { return vertex.position.y; };
    const auto [lowest, highest] = std::minmax_element(
        mesh.vertices.begin(), mesh.vertices.end(),
        [&](const CanvasVertex& a, const CanvasVertex& b) { return height(a) < height(b); });
    const float bottom = height(*lowest), reach = height(*highest) - bottom;
    for (CanvasVertex& vertex : mesh.vertices) {
        // A flat mesh has no height to divide by and takes topColor throughout.
        const float t = reach > 0 ? (height(vertex) - bottom) / reach : 1;
        const auto mix = [t](uint8_t from, uint8_t to) {
            // The difference is taken as int, so it may be negative: from 200 to 100 at 0.25 gives
            // 175.
            return static_cast<uint8_t>(static_cast<float>(from) + static_cast<float>(to - from) * t);
        };
        vertex.color = {mix(bottomColor.r, topColor.r), mix(bottomColor.g, topColor.g),
                        mix(bottomColor.b, topColor.b), mix(bottomColor.a, topColor.a)};
    }
}

}
