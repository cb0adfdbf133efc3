/*
 * Replaces a graphic's mesh with one cut to a collider's outline. modifyMesh clears cut, lets
 * cutImage or cutLetter gather corners in shape, and add turns these into triangles in cut, which
 * is then swapped with the mesh. The outline passes from the collider's space through the world
 * into the graphic's, so onFrame asks for a new mesh when the world scale changes. Both cut and
 * shape are reused, and each user clears them first.
 */
#include "game/ui/widgets/mesh_image.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/physics/polygon_collider_2d.h"
#include "engine/ui/image.h"
#include "engine/ui/polygon.h"
#include "engine/ui/text.h"

#include <cmath>
#include <stdexcept>

namespace game {

DESCRIBE(MeshImage, Component, FIELDS(collider, vertices, imageScale, image, text))

using engine::CanvasVertex;
using engine::Rect;

namespace {

// The squared distance is compared, so places less than 0.00001 apart count as one.
bool isSame(Vector3 a, Vector3 b) {
    return (a - b).lengthSquared() < 1e-10f;
}

bool isTurned(const SceneObject& object) {
    const Vector3 angles = object.localEulerAngles();
    // The remainder takes whole turns away: 359.9995 becomes -0.0005 and counts as not turned.
    for (const float angle : {angles.x, angles.y, angles.z})
        if (std::abs(std::remainder(angle, 360.0f)) > 0.001f) return true;
    return false;
}

void removeDoubles(std::vector<CanvasVertex>& shape) {
    // The outline is a closed loop, but std::unique compares neighbours only, so the last corner
    // is checked against the first here.
    if (shape.size() > 1 && isSame(shape.front().position, shape.back().position)) shape.pop_back();
    const auto same = [](const CanvasVertex& a, const CanvasVertex& b) {
        return isSame(a.position, b.position);
    };
    shape.erase(std::unique(shape.begin(), shape.end(), same), shape.end());
}

// Corners at which the outline turns back along one edge.
void removeSpikes(std::vector<CanvasVertex>& shape) {
    // Pushing an outline into the picture can lay several corners on one border, where it then
    // runs back over itself. Exact comparison finds these, because Axis::inside gives the same
    // value for places beyond the same border. With x equal throughout and y going 0, 5, 2, the
    // corner at 5 goes.
    const auto isSpike = [](float a, float b, float c) { return (b > a && b > c) || (b < a && b < c); };
    for (size_t i = 0; i < shape.size();) {
        const Vector3 before = shape[(i + shape.size() - 1) % shape.size()].position,
                      here = shape[i].position, next = shape[(i + 1) % shape.size()].position;
        const bool isUpright = before.x == here.x && here.x == next.x && isSpike(before.y, here.y, next.y),
                   isLevel = before.y == here.y && here.y == next.y && isSpike(before.x, here.x, next.x);
        if (isUpright || isLevel)
            shape.erase(shape.begin() + static_cast<std::ptrdiff_t>(i));
        else
            ++i;
    }
}

// Of the picture's ways across and up: where a place lies in the texture, and how far the picture reaches.
struct Axis {
    float low, high, offset, scale;

    Axis(float low, float high, float length, float pivot)
        : low(low), high(high), offset((low + high) * pivot), scale(length > 0 ? (high - low) / length : 0) {}
    float coordinate(float place) const { return offset + scale * place; }
    // With low 0, high 1, length 100 and pivot 0.5, offset is 0.5 and scale 0.01. Place 80 has
    // coordinate 1.3, above high, so it is pulled back to 50, the picture's edge.
    float inside(float place) const {
        if (coordinate(place) < low) return (low - offset) / scale;
        return coordinate(place) > high ? (high - offset) / scale : place;
    }
};

}

void MeshImage::onWake() {
    image = object().get<engine::Image>();
    text = object().get<engine::Text>();
    collider = object().getInParents<engine::PolygonCollider2D>();
    // The outline is copied once; a later change to the collider's path or offset doesn't reach
    // vertices.
    if (collider) vertices = GetVertices(*collider);
    imageScale = object().worldScale();
}

void MeshImage::onFrame() {
    if (isSame(imageScale, object().worldScale())) return;
    imageScale = object().worldScale();
    if (const auto graphic = object().get<engine::Graphic>()) graphic->markDirty();
}

std::vector<Vector2> MeshImage::GetVertices(const engine::PolygonCollider2D& collider) {
    std::vector<Vector2> result = collider.path;
    for (Vector2& point : result) point = point + collider.offset;
    return result;
}

// The index wraps, so corner(c + 1) closes the outline at its last edge. Needs a collider and at
// least one vertex, which modifyMesh checks before cutting.
Vector3 MeshImage::corner(size_t i) const {
    return object().pointToLocal(collider->object().pointToWorld(Vector3(vertices[i % vertices.size()])));
}

void MeshImage::modifyMesh(engine::CanvasMesh& mesh) {
    // Returning here leaves the mesh as it came, so the graphic is shown uncut.
    if (vertices.empty() || !collider || isTurned(object())) return;
    cut.clear();
    if (image) {
        cutImage(image->color.bytes());
    } else if (text) {
        // Four vertices make a letter; fewer than four left at the end are dropped.
        for (size_t letter = 0; letter + 4 <= mesh.vertices.size(); letter += 4)
            cutLetter(&mesh.vertices[letter]);
    } else {
        const engine::Graphic& other = *Ref<engine::Graphic>(object().get<engine::Graphic>());
        throw std::runtime_error(
            engine::str("不支持", engine::Class::find(typeid(other))->name, "组件，仅支持Image和Text组件"));
    }
    std::swap(mesh, cut);
}

void MeshImage::add(Corners& shape) {
    if (shape.size() < 3) return;
    std::vector<Vector2> outline;
    for (const CanvasVertex& corner : shape) outline.push_back(corner.position.xy());
    // The triangulation counts from this outline's first corner, so its places are shifted by the
    // vertices already in cut: after 8 of them, place 2 becomes 10. This must be read before the
    // new ones are appended.
    const auto first = static_cast<uint32_t>(cut.vertices.size());
    for (const uint32_t place : engine::triangulate(outline)) cut.triangles.push_back(first + place);
    cut.vertices.insert(cut.vertices.end(), shape.begin(), shape.end());
}

// The outline, pushed into the picture.
void MeshImage::cutImage(engine::Color32 color) {
    const Rect rect = object().rect();
    const Vector2 pivot = object().layout().pivot;
    const auto sprite = image->sprite;
    // Without a sprite low, high and scale are 0 on both axes, so Axis::inside pushes nothing and
    // never divides by the scale.
    const Rect uv = sprite ? sprite->coordinates() : Rect{0, 0, 0, 0};
    // The sprite keeps its proportions by the width: 200 by 100 in a rect 50 wide is 25 high,
    // whatever the rect's own height.
    const float height =
        sprite && sprite->size().x > 0 ? rect.width * sprite->size().y / sprite->size().x : rect.height;
    const Axis across(uv.x, uv.right(), rect.width, pivot.x), up(uv.y, uv.top(), height, pivot.y);
    shape.clear();
    for (size_t i = 0; i < vertices.size(); ++i) {
        const Vector3 place = corner(i);
        // The pushed place serves for both position and texture, so corners move to the border
        // without stretching the picture.
        const float x = across.inside(place.x), y = up.inside(place.y);
        shape.push_back({{x, y, place.z}, {across.coordinate(x), up.coordinate(y)}, color});
    }
    removeDoubles(shape);
    removeSpikes(shape);
    add(shape);
}

// Walks round the letter's four sides, keeping corners inside the collider and adding outline
// points where a side passes from inside to outside or back. The order of the walk is the order of
// the new shape.
void MeshImage::cutLetter(const CanvasVertex* letter) {
    const Vector2 low = letter[0].position.xy(), size = letter[2].position.xy() - low;
    // Finds the texture place between the opposite corners 0 and 2, which takes the letter's sides
    // to run along the axes. If u goes from 0.2 to 0.4 over a width of 10, a place 5 along gets
    // 0.3. A side of length 0 keeps corner 0's value instead of dividing by it.
    const auto at = [&](Vector2 place) {
        const Vector2 uv = letter[0].uv, way = letter[2].uv - uv, from = place - low;
        return CanvasVertex{Vector3(place),
                            {uv.x + (size.x != 0 ? way.x * from.x / size.x : 0),
                             uv.y + (size.y != 0 ? way.y * from.y / size.y : 0)},
                            letter[0].color};
    };
    bool isInside[4];
    for (int i = 0; i < 4; ++i) isInside[i] = collider->contains(object().pointToWorld(letter[i].position));
    shape.clear();
    for (int i = 0; i < 4; ++i) {
        const int next = (i + 1) % 4;
        if (isInside[i]) shape.push_back(letter[i]);
        if (isInside[i] == isInside[next]) continue;
        for (size_t c = 0; c < vertices.size(); ++c) {
            const Vector2 from = corner(c).xy(), to = corner(c + 1).xy();
            if (IsPointInRect(from, letter[0].position.xy(), letter[1].position.xy(), letter[2].position.xy(),
                              letter[3].position.xy()))
                shape.push_back(at(from));
            for (const Vector2 shared :
                 Intersection(letter[i].position.xy(), letter[next].position.xy(), from, to))
                shape.push_back(at(shared));
        }
    }
    removeDoubles(shape);
    add(shape);
}

bool MeshImage::IsPointInRect(Vector2 P, Vector2 R1, Vector2 R2, Vector2 R3, Vector2 R4) {
    // Each product's sign tells on which side of an edge P lies. Inside, all four agree; either
    // sign will do, so the corners may run either way round. A point on an edge gives 0 and counts
    // as inside.
    const float sides[] = {Cross(R1 - R4, P - R4), Cross(R2 - R1, P - R1), Cross(R3 - R2, P - R2),
                           Cross(R4 - R3, P - R3)};
    return std::ranges::all_of(sides, [](float side) { return side >= 0; }) ||
           std::ranges::all_of(sides, [](float side) { return side <= 0; });
}

bool MeshImage::IsPointInLine(Vector2 point, Vector2 start, Vector2 end) {
    return dot(point, start) * dot(point, end) <= 0;
}

std::vector<Vector2> MeshImage::Intersection(Vector2 p1, Vector2 p2, Vector2 p3, Vector2 p4) {
    const Vector2 way = p2 - p1, other = p4 - p3;
    const float area = Cross(way, other);
    if (area != 0) {
        // Here s and t are the shares of the way along the second and first line. For (0,0)–(4,0)
        // and (1,-1)–(1,3) the area is 16 and both are 0.25, which gives (1,0). Outside 0 to 1 the
        // crossing lies beyond an end.
        const float s = Cross(way, p1 - p3) / area, t = Cross(p3 - p1, other) / area;
        if (s < 0 || s > 1 || t < 0 || t > 1) return {};
        return {p1 + way * t};
    }
    // The lines are parallel from here on. If all four ends lie on one line, both products are 0;
    // otherwise nothing is shared.
    if (Cross(p3 - p1, p4 - p2) != 0 || Cross(p4 - p1, p3 - p2) != 0) return {};
    std::vector<Vector2> shared;
    const auto take = [&](Vector2 point, Vector2 start, Vector2 end) {
        if (IsPointInLine(point, start, end) && std::ranges::find(shared, point) == shared.end())
            shared.push_back(point);
    };
    take(p1, p3, p4);
    take(p2, p3, p4);
    take(p3, p1, p2);
    take(p4, p1, p2);
    if (shared.size() > 2) throw std::logic_error("逻辑出错，需要修改");
    // Ordered from p1 toward p2, so that cutLetter adds them in the direction it walks the side.
    if (shared.size() == 2 && dot(way, shared[1] - shared[0]) < 0) std::swap(shared[0], shared[1]);
    return shared;
}

}
