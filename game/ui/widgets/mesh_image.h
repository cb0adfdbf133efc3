#pragma once

#include "game/engine.h"

#include "engine/ui/canvas_mesh.h"

#include <vector>

namespace engine {
class Image;
class PolygonCollider2D;
class Text;
}

namespace game {

// Cuts the image or text beside it to the outline of the nearest PolygonCollider2D, here or above. What is
// turned is shown whole.
class MeshImage : public Component, public engine::MeshModifier {
    DESCRIBED(MeshImage)
public:
    Ref<engine::PolygonCollider2D> collider;
    std::vector<Vector2> vertices; // its outline
    Vector3 imageScale;            // when the mesh was last made
    Ref<engine::Image> image;
    Ref<engine::Text> text;

    static std::vector<Vector2> GetVertices(const engine::PolygonCollider2D& collider);
    static bool IsPointInRect(Vector2 P, Vector2 R1, Vector2 R2, Vector2 R3, Vector2 R4);
    // What two lines share: nothing, a point, or both ends of a stretch.
    static std::vector<Vector2> Intersection(Vector2 p1, Vector2 p2, Vector2 p3, Vector2 p4);
    static float Cross(Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; }
    static bool IsPointInLine(Vector2 point, Vector2 start, Vector2 end);

    void modifyMesh(engine::CanvasMesh& mesh) override;

protected:
    void onWake() override;
    void onFrame() override;

private:
    using Corners = std::vector<engine::CanvasVertex>;

    Vector3 corner(size_t i) const; // in the graphic's own space
    void cutImage(engine::Color32 color);
    void cutLetter(const engine::CanvasVertex* letter);
    void add(Corners& shape);

    engine::CanvasMesh cut;
    Corners shape;
};

}
