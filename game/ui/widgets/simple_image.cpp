/*
 * Gives the mesh the four corners of the rectangle, in order around it, as white vertices with
 * alpha 0, so it has an area but no visible colour.
 */
#include "game/ui/widgets/simple_image.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(SimpleImage, engine::Graphic)

void SimpleImage::build(engine::CanvasMesh& mesh, const engine::Rect& rect) {
    for (const Vector2 corner : {Vector2{rect.x, rect.y}, Vector2{rect.x, rect.top()},
                                 Vector2{rect.right(), rect.top()}, Vector2{rect.right(), rect.y}})
        mesh.vertices.push_back({{corner.x, corner.y, 0}, {}, {255, 255, 255, 0}});
}

}
