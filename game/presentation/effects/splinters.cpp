/*
 * Throws small spinning boxes from a model's vertices, in the colours found there. Of makes an
 * object for them and calls collect, which chooses the pieces and sets colours and triangles once.
 * After that onFrame moves the pieces and draw rewrites positions and normals until their life is
 * over. All of it relies on 24 corners a piece, in the order of forCorners.
 */
#include "game/presentation/effects/splinters.h"

#include "game/run/rules/run_scope.h"

#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <array>

namespace game {

DESCRIBE(Splinters, Component)

namespace {

constexpr size_t most = 18;
constexpr float life = 0.8f, gravity = 20;

engine::RandomSource chance; // for looks alone

constexpr std::array<Vector3, 3> axes{Vector3{1, 0, 0}, Vector3{0, 1, 0}, Vector3{0, 0, 1}};

// Each side of a box has corners of its own.
template <class Call> void forCorners(const Call& call) {
    for (size_t axis = 0; axis < 3; ++axis)
        for (const float side : {-1.0f, 1.0f})
            for (const auto& [a, b] : {std::pair{-1.0f, -1.0f}, {-side, side}, {side, -side}, {1.0f, 1.0f}}) {
                // The two middle corners trade places with the sign of side, so one triangle
                // pattern winds outwards on opposite sides alike.
                const Vector3 normal = axes[axis] * side;
                call(normal + axes[(axis + 1) % 3] * a + axes[(axis + 2) % 3] * b, normal);
            }
}

}

void Splinters::Of(const SceneObject& thing, Vector3 speed) {
    SceneObject::create("Splinters", &RunScope::things()).add<Splinters>().collect(thing, speed);
}

// From places all over its model.
void Splinters::collect(const SceneObject& thing, Vector3 speed) {
    std::vector<engine::Color32> colors;
    const std::vector<engine::MeshRenderer*> models = thing.getAllBelow<engine::MeshRenderer>();
    for (const engine::MeshRenderer* model : models) {
        const engine::Mesh* shape = model->shape();
        // Pieces take their colours from the vertices, so a model without any gives none.
        if (!shape || shape->colors().empty() || !model->object().isActive()) continue;
        // All pieces are one mesh with one material: that of the last model to get this far.
        object().getOrAdd<engine::MeshRenderer>().setMaterial(model->sharedMaterial());
        // Four models give 18 / 4 = 4 pieces each. With more than 18 models each would give one,
        // until the limit in the loop is reached.
        const size_t count = shape->colors().size(), wanted = std::max<size_t>(1, most / models.size());
        for (size_t i = 0; i < wanted && pieces_.size() < most; ++i) {
            // The middle of equal stretches of the vertex list: 100 vertices and 4 pieces give 12,
            // 37, 62 and 87.
            const size_t corner = (i * count + count / 2) / wanted;
            const Vector3 place = model->object().pointToWorld(shape->positions()[corner]);
            pieces_.push_back(
                {place,
                 speed * chance.range(0.9f, 1.5f) + chance.onUnitSphere() * 4 + Vector3::up() * 2,
                 {chance.range(0.12f, 0.4f), chance.range(0.08f, 0.18f), chance.range(0.05f, 0.1f)},
                 chance.onUnitSphere(),
                 chance.range(300.0f, 900.0f)});
            colors.insert(colors.end(), 24, shape->colors()[corner]);
        }
    }
    if (pieces_.empty()) return engine::destroy(&object());
    mesh_ = std::make_shared<engine::Mesh>();
    draw();
    std::vector<uint32_t> triangles;
    // Side 2 starts at corner 8 and gives the triangles 8, 10, 9 and 9, 10, 11.
    for (uint32_t side = 0; side < pieces_.size() * 6; ++side)
        for (const uint32_t corner : {0, 2, 1, 1, 2, 3}) triangles.push_back(side * 4 + corner);
    mesh_->setColors(colors);
    mesh_->setTriangles(triangles);
    object().get<engine::MeshRenderer>()->setMesh(mesh_);
}

void Splinters::draw() {
    std::vector<Vector3> corners, normals;
    // Full size for the first two thirds of the life, then shrinking to nothing; at 0.6 seconds it
    // is 0.75.
    const float size = std::min(1.0f, 3 * (1 - age_ / life));
    for (const Piece& piece : pieces_) {
        const Quaternion turned = Quaternion::angleAxis(piece.turn * age_, piece.axis);
        forCorners([&](Vector3 corner, Vector3 normal) {
            const Vector3 half = piece.halfSize * size;
            corners.push_back(piece.place +
                              turned * Vector3{corner.x * half.x, corner.y * half.y, corner.z * half.z});
            normals.push_back(turned * normal);
        });
    }
    mesh_->setPositions(corners);
    mesh_->setNormals(normals);
}

void Splinters::onFrame() {
    if (!mesh_) return; // nothing broke: it goes at the end of this frame
    const float dt = engine::frame::delta();
    age_ += dt;
    // Leaving before draw keeps the size from falling below zero.
    if (age_ >= life) return engine::destroy(&object());
    for (Piece& piece : pieces_) {
        piece.speed.y -= gravity * dt;
        piece.place += piece.speed * dt;
    }
    draw();
}

}
