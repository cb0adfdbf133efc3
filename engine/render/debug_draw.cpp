/*
 * Collects lines for one frame and draws them as thin quads that face the camera. Boxes, spheres
 * and meshes are broken down into calls of line, while icon adds its marks itself. While the sink
 * is Off nothing is collected; when Recorded, marks are kept for readers of marks() but not drawn.
 * The hook empties the list in each DebugLines phase.
 */
#include "engine/render/debug_draw.h"

#include "engine/render/camera.h"
#include "engine/render/canvas_draw.h"
#include "engine/render/mesh.h"
#include "engine/scene/frame.h"

namespace engine::debugDraw {
namespace {

Sink where = Sink::Off;
std::vector<Mark> all;

const frame::Hook forget{frame::Phase::DebugLines, [] { all.clear(); }};

// Two pixels wide at any distance.
void draw(Camera& camera) {
    if (where != Sink::Drawn || camera.target || camera.hasCanvas) return;
    const Vector3 eye = camera.object().position(), forward = camera.object().forward();
    // The world size of a pixel at distance 1: the view is 2/m[1][1] high there. With m[1][1] 2
    // and 1000 pixels it is 0.001, and 0.01 at distance 10. Each side of the line gets one such
    // pixel.
    const float pixel = 2 / (camera.projection().m[1][1] * std::max(1.0f, camera.screenRect().height));
    for (const Mark& mark : all) {
        const Vector3 side =
            cross(mark.to - mark.from, camera.isOrthographic ? forward : mark.from - eye).normalized();
        const auto width = [&](Vector3 p) {
            return side * (pixel * (camera.isOrthographic ? 1 : camera.depthOf(p)));
        };
        // Behind the eye the depth is negative and would turn the quad over, so a line with one
        // end there is left out whole, not cut.
        if (!camera.isOrthographic && (camera.depthOf(mark.from) < 0 || camera.depthOf(mark.to) < 0))
            continue;
        const Color32 color = mark.color.bytes();
        const CanvasVertex corners[] = {{mark.from - width(mark.from), {}, color},
                                        {mark.from + width(mark.from), {}, color},
                                        {mark.to + width(mark.to), {}, color},
                                        {mark.to - width(mark.to), {}, color}};
        static constexpr uint32_t triangles[] = {0, 1, 2, 0, 2, 3};
        drawCanvas(corners, triangles, nullptr, nullptr, nullptr, {});
    }
}
const CanvasPainter painter{draw};

}

void setSink(Sink sink) {
    where = sink;
}
Sink sink() {
    return where;
}
// The live list, not a copy: later marks may move its elements, and the hook clears it.
const std::vector<Mark>& marks() {
    return all;
}

void line(Vector3 from, Vector3 to, Color color) {
    if (where != Sink::Off) all.push_back({from, to, color, {}});
}

void box(const Matrix& matrix, Color color) {
    if (where == Sink::Off) return;
    const auto corner = [&](int i) {
        // Each bit of i picks the side on one axis: 5 is binary 101 and gives (1, -1, 1).
        return matrix.point({i & 1 ? 1.0f : -1.0f, i & 2 ? 1.0f : -1.0f, i & 4 ? 1.0f : -1.0f});
    };
    for (int i = 0; i < 8; ++i)
        for (const int bit : {1, 2, 4})
            if (!(i & bit)) line(corner(i), corner(i | bit), color);
}

void box(const Bounds& bounds, Color color) {
    // The extents serve as scale, which fits because the other box has half size 1.
    box(Matrix::pose(bounds.center, {}, bounds.extents), color);
}

void sphere(Vector3 center, float radius, Color color) {
    if (where == Sink::Off) return;
    constexpr int corners = 24;
    // A point on the circle around the centre in the plane of `axis` and the next axis. Steps are
    // 15 degrees, and i 24 is back at the start, which closes the circle.
    const auto at = [&](int axis, int i) {
        const float angle = static_cast<float>(i) * 2 * pi / corners;
        Vector3 p;
        p[axis] = std::cos(angle) * radius;
        p[(axis + 1) % 3] = std::sin(angle) * radius;
        return center + p;
    };
    for (int axis = 0; axis < 3; ++axis)
        for (int i = 0; i < corners; ++i) line(at(axis, i), at(axis, i + 1), color);
}

void mesh(const Mesh& mesh, const Matrix& matrix, Color color) {
    if (where == Sink::Off) return;
    const auto& corners = mesh.positions();
    // An incomplete last triangle is ignored, as are edges whose index has no position. Edges
    // shared by two triangles are drawn twice.
    for (size_t i = 0; i + 2 < mesh.triangles().size(); i += 3)
        for (size_t k = 0; k < 3; ++k) {
            const uint32_t from = mesh.triangles()[i + k], to = mesh.triangles()[i + (k + 1) % 3];
            if (from < corners.size() && to < corners.size())
                line(matrix.point(corners[from]), matrix.point(corners[to]), color);
        }
}

void icon(Vector3 place, std::string_view name, Color color) {
    if (where == Sink::Off) return;
    for (int axis = 0; axis < 3; ++axis) {
        Vector3 half;
        half[axis] = 0.15f;
        // The name goes into all three marks of the cross, so a reader meets each icon three
        // times.
        all.push_back({place - half, place + half, color, std::string(name)});
    }
}

}
