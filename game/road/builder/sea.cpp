/*
 * Builds one flat square of water cells on the first frame, then keeps it under the runner on each
 * late frame. The mesh itself does not change after that; only the object moves, sideways in whole
 * cells and up or down towards a height taken from the road or a portal fall. Both steps depend on
 * the water material, so without it no mesh is made and no frame moves anything.
 */
#include "game/road/builder/sea.h"

#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/travel/portal_fall.h"
#include "game/track/mesh/track_material.h"

#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(Sea, Component, FIELDS(depth, reach, cell, tile))

void Sea::onFirstFrame() {
    water = TrackMaterialFactory::GetMaterial(TrackMaterialType::Water);
    if (!water) return;
    // With reach 320 and cell 20 this gives 32 cells a side, hence 33 by 33 points.
    const int side = engine::ceilToInt(2 * reach / cell);
    std::vector<Vector3> positions;
    std::vector<Vector2> uvs;
    std::vector<uint32_t> corners;
    for (int z = 0; z <= side; ++z)
        for (int x = 0; x <= side; ++x) {
            const Vector2 at{static_cast<float>(x) * cell - reach, static_cast<float>(z) * cell - reach};
            positions.emplace_back(at.x, 0, at.y);
            // A cell of 20 over a tile of 10 spans two whole repeats, so a move by one cell leaves
            // the pattern looking still. Keep cell a multiple of tile for this to hold.
            uvs.push_back(at / tile);
            // The last row and column only close the cells before them and start none of their
            // own.
            if (x == side || z == side) continue;
            const auto corner = static_cast<uint32_t>(z * (side + 1) + x),
                       next = corner + static_cast<uint32_t>(side) + 1;
            // For the first cell with side 32 the indices are 0, 33, 1 and 1, 33, 34. Both
            // triangles turn the same way, with their cross product pointing up like the normals.
            corners.insert(corners.end(), {corner, next, corner + 1, corner + 1, next, next + 1});
        }
    const auto mesh = std::make_shared<engine::Mesh>();
    mesh->setPositions(positions);
    mesh->setNormals(std::vector<Vector3>(positions.size(), Vector3::up()));
    mesh->setUvs(uvs);
    mesh->setTriangles(corners);
    engine::MeshRenderer& renderer = object().getOrAdd<engine::MeshRenderer>();
    renderer.castsShadow = false;
    renderer.setMesh(mesh);
    renderer.setMaterial(water->material);
}

void Sea::onLateFrame() {
    const GroundManager* road = GroundManager::Instance();
    if (!water || !road || !road->player) return;
    water->DynamicMaterial();
    const Vector3 runner = road->player->position(), before = object().position();
    // A bottom given by the portal fall takes precedence over the height of the road.
    const std::optional<float> below = PortalFall::instance ? PortalFall::instance->Bottom() : std::nullopt;
    // Between pieces, with no current ground, the runner's own height serves instead.
    const float level = road->curGround ? road->curGround->object().position().y : runner.y;
    const float height = below.value_or(level) - depth;
    // Floor rounds down on both sides of zero: with cell 20, 47 becomes 40 and -5 becomes -20.
    const auto snapped = [&](float v) { return std::floor(v / cell) * cell; };
    // It follows slopes slowly, and goes along to other worlds at once.
    const float step = std::abs(height - before.y) > 50 ? INFINITY : 2 * engine::frame::delta();
    // A gap of 50 closes at 2 units a second, while a gap of 51 gets an infinite step and lands on
    // the target in this frame.
    object().setPosition({snapped(runner.x), engine::moveTowards(before.y, height, step), snapped(runner.z)});
}

}
