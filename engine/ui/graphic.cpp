/*
 * Keeps the mesh a canvas draws for a graphic and builds it anew only when needed. mesh() compares
 * a number made from colour, rectangle, components and describeLook() with that of the last
 * building. On a difference rebuild() collects the layers, lets the modifiers beside the graphic
 * change them, and measures the bounds.
 */
#include "engine/ui/graphic.h"

#include "engine/ui/signature.h"

#include <algorithm>

namespace engine {

DESCRIBE(Graphic, Component, FIELDS(color, fade, takesTaps, material) METHODS(useNativeSize, markDirty))
DESCRIBE(TapArea, Graphic)

void CanvasMesh::addQuad(const Rect& place, const Rect& uv, Color32 color) {
    const uint32_t first = static_cast<uint32_t>(vertices.size());
    vertices.push_back({{place.x, place.y}, {uv.x, uv.y}, color});
    vertices.push_back({{place.x, place.top()}, {uv.x, uv.top()}, color});
    vertices.push_back({{place.right(), place.top()}, {uv.right(), uv.top()}, color});
    vertices.push_back({{place.right(), place.y}, {uv.right(), uv.y}, color});
    for (const uint32_t corner : {0u, 1u, 2u, 2u, 3u, 0u}) triangles.push_back(first + corner);
}

void CanvasMesh::append(const CanvasMesh& other) {
    const uint32_t first = static_cast<uint32_t>(vertices.size());
    vertices.insert(vertices.end(), other.vertices.begin(), other.vertices.end());
    // Corners count from the start of their own mesh, so they move up by the vertices already
    // here: corner 2 behind 4 vertices becomes 6.
    for (const uint32_t corner : other.triangles) triangles.push_back(first + corner);
}

void Graphic::onWake() {
    if (!object().hasRect()) object().setLayout({});
}

uint64_t Graphic::look(const Rect& rect) const {
    Signature look;
    look << color << rect;
    // Modifiers beside it may come, go, or be switched off.
    for (const Component* component : object().components()) look << (component && component->isOn());
    describeLook(look);
    return look.value();
}

const CanvasMesh& Graphic::mesh() {
    const Rect rect = object().rect();
    // Building may itself change what it rests on: letters can begin a new sheet.
    for (int tries = 0; tries < 3 && look(rect) != built_; ++tries) {
        // Noted before building, so a change that building causes shows up in the next comparison;
        // the limit of tries stops a mesh that keeps changing.
        built_ = look(rect);
        rebuild(rect);
    }
    return mesh_;
}

void Graphic::rebuild(const Rect& rect) {
    static CanvasMesh upper;
    mesh_.clear();
    buildUnder(mesh_, rect);
    if (mesh_.vertices.empty()) {
        build(mesh_, rect);
        modify(mesh_);
    } else {
        // The layers are modified apart, so a modifier sees one layer at a time, and the lower one
        // comes first to be drawn first.
        modify(mesh_);
        upper.clear();
        build(upper, rect);
        modify(upper);
        mesh_.append(upper);
    }
    // Measured after the modifiers, as they may move vertices.
    bounds_ = {};
    if (mesh_.vertices.empty()) return;
    Vector3 low = mesh_.vertices[0].position, high = low;
    for (const CanvasVertex& vertex : mesh_.vertices) {
        low = min(low, vertex.position);
        high = max(high, vertex.position);
    }
    bounds_ = {low.x, low.y, high.x - low.x, high.y - low.y};
}

void Graphic::modify(CanvasMesh& mesh) {
    for (Component* component : object().components()) {
        if (!component || component == this || !component->isOn()) continue;
        if (auto* modifier = dynamic_cast<MeshModifier*>(component))
            component->run("modifyMesh", [&](Component&) { modifier->modifyMesh(mesh); });
    }
}

}
