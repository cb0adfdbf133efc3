#pragma once

#include "engine/render/canvas_draw.h"

#include <vector>

namespace engine {

// What a graphic draws, in canvas units around its pivot.
struct CanvasMesh {
    std::vector<CanvasVertex> vertices;
    std::vector<uint32_t> triangles;

    void clear() { vertices.clear(), triangles.clear(); }
    // Corners run bottom left, top left, top right, bottom right.
    void addQuad(const Rect& place, const Rect& uv, Color32 color);
    void append(const CanvasMesh& other);
};

// A component beside a graphic that changes its mesh whenever it is built anew. A text has a quad for each
// visible character, in order.
class MeshModifier {
public:
    virtual ~MeshModifier() = default;
    virtual void modifyMesh(CanvasMesh& mesh) = 0;
};

}
