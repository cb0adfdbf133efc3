/*
 * Sets up canvases and holds the geometry for drawing and hitting what is on them. A canvas takes
 * its fixed size and finds or makes its camera when it wakes, and is in a shared list while
 * enabled; canvasesOf picks a camera's canvases from that list. CanvasNode gathers the parts of an
 * object that matter to a canvas, and ScreenMap takes its rectangles to pixels. toRectangle goes
 * the other way, from a pixel to a point on a rectangle.
 */
#include "engine/ui/canvas.h"

#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/ui/canvas_walk.h"
#include "engine/ui/graphic.h"

#include <algorithm>

namespace engine {

DESCRIBE(Canvas, Component, FIELDS(camera, order))
DESCRIBE(Mask, Component)
DESCRIBE(CanvasGroup, Component, FIELDS(color, alpha, isInteractable, takesTaps))

namespace {

// Enabled canvases in the order they were enabled. The list doesn't own them; onDisabled must take
// each one out.
std::vector<Canvas*> canvases;

Camera& makeCamera(Canvas& canvas) {
    Camera& camera = SceneObject::create("Camera", &canvas.object()).add<Camera>();
    camera.isOrthographic = true;
    // Half the height in world units: 1280 / 2 / 128 = 5.
    camera.orthographicSize = Canvas::resolution.y / 2 / screen::unitsPerWorldUnit;
    camera.clearMode = ClearMode::Depth;
    // Read once, when the camera is made; a later change of the canvas's order doesn't reach the
    // camera.
    camera.order = 100 + canvas.order;
    // Room for the depths of many panels.
    camera.object().setPosition(canvas.object().position() - canvas.object().forward() * 500);
    return camera;
}

}

void Canvas::onWake() {
    // Size, anchors, pivot and scale set in a template are overwritten here; the rest of the
    // layout stays.
    RectLayout layout = object().layout();
    layout.sizeDelta = resolution;
    layout.anchorMin = layout.anchorMax = layout.pivot = {0.5f, 0.5f};
    object().setLayout(layout);
    const float scale = 1 / screen::unitsPerWorldUnit;
    object().setLocalScale({scale, scale, scale});
    if (!camera) camera = &makeCamera(*this);
    // paint skips cameras without this mark.
    camera->hasCanvas = true;
}

void Canvas::onEnabled() {
    canvases.push_back(this);
}
void Canvas::onDisabled() {
    std::erase(canvases, this);
}

const std::vector<Canvas*>& canvasesOf(const Camera& camera) {
    // One list serves all calls, so the next call overwrites the result. Don't call this again
    // while still going through it.
    static std::vector<Canvas*> result;
    result.clear();
    for (Canvas* canvas : canvases)
        if (canvas->camera.get() == &camera) result.push_back(canvas);
    if (result.size() > 1)
        std::stable_sort(result.begin(), result.end(),
                         [](Canvas* a, Canvas* b) { return a->order < b->order; });
    return result;
}

bool toRectangle(const SceneObject& rectangle, const Camera& camera, Vector2 pixel, Vector2& point) {
    const Ray ray = camera.screenRay(pixel);
    Matrix toLocal;
    // Fails for a rectangle squashed to nothing, whose plane has no way back from the world.
    // `point` is left untouched whenever the answer is false.
    if (!rectangle.world().invert(toLocal)) return false;
    const Vector3 origin = toLocal.point(ray.origin), way = toLocal.direction(ray.direction);
    if (way.z == 0) return false;
    // In local space the plane is z = 0. From z = -500 with a way of 2 along z the distance is
    // 250, counted in lengths of `way`, which therefore needn't be of length 1.
    const float distance = -origin.z / way.z;
    // Written as a negation so that NaN is turned down too, along with planes behind the ray.
    if (!(distance >= 0)) return false;
    point = (origin + way * distance).xy();
    return true;
}

bool toRectangle(const SceneObject& rectangle, Vector2 pixel, Vector2& point) {
    const Canvas* canvas = Canvas::of(rectangle);
    return canvas && canvas->camera && toRectangle(rectangle, *canvas->camera, pixel, point);
}

bool CanvasGroup::bars(const SceneObject& object) {
    // One barring group anywhere up to the root is enough; an interactable group nearer to the
    // object doesn't lift it. Groups that are switched off don't count.
    for (const SceneObject* up = &object; up; up = up->parent())
        if (const auto group = up->get<CanvasGroup>(); group && group->isOn() && !group->isInteractable)
            return true;
    return false;
}

// ---------------------------------------------------------------- help for drawing and hitting

CanvasNode::CanvasNode(const SceneObject& object) {
    size_t count = 0;
    for (Component* c : object.components()) {
        if (!c || !c->isOn() || c->isCondemned()) continue;
        const Class& type = c->classOf();
        if (type.isA(Describe::of<Graphic>())) {
            // Graphics after the fourth are dropped. Of several groups or masks on one object, the
            // last one counts.
            if (count < graphics.size()) graphics[count++] = static_cast<Graphic*>(c);
        } else if (type.isA(Describe::of<CanvasGroup>()))
            group = static_cast<CanvasGroup*>(c);
        else if (type.isA(Describe::of<Mask>()))
            mask = static_cast<Mask*>(c);
        else if (type.isA(Describe::of<Renderer>()))
            hasModels = true;
    }
}

ScreenMap::ScreenMap(const Camera& camera)
    : matrix_(camera.projection() * camera.view()), screen_(camera.screenRect()),
      pixelsPerUnit_(screen_.height / 2 / std::max(1e-6f, camera.orthographicSize)) {}

Vector2 ScreenMap::operator()(Vector3 point) const {
    const Vector4 clip = matrix_.project(point);
    // Points at or behind a perspective camera have no positive w; the bound avoids dividing by
    // zero or mirroring them.
    const float w = clip.w > 1e-6f ? clip.w : 1e-6f;
    return {screen_.x + (clip.x / w * 0.5f + 0.5f) * screen_.width,
            screen_.y + (clip.y / w * 0.5f + 0.5f) * screen_.height};
}

std::array<Vector2, 4> ScreenMap::corners(const SceneObject& object, const Rect& rect) const {
    const Matrix& world = object.world();
    return {(*this)(world.point({rect.x, rect.y})), (*this)(world.point({rect.x, rect.top()})),
            (*this)(world.point({rect.right(), rect.top()})), (*this)(world.point({rect.right(), rect.y}))};
}

Rect ScreenMap::bounds(const SceneObject& object, const Rect& rect) const {
    // The upright box around all four corners, so for a turned rectangle it is larger than the
    // rectangle itself.
    const auto at = corners(object, rect);
    Vector2 low = at[0], high = at[0];
    for (const Vector2& p : at) {
        low = {std::min(low.x, p.x), std::min(low.y, p.y)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

bool isFlat(const SceneObject& object) {
    // Looks at the object's own scale only. A walk down the tree has to stop at a flat object to
    // leave out what is below.
    const Vector3 scale = object.localScale();
    return scale.x == 0 || scale.y == 0;
}

bool isInside(const std::array<Vector2, 4>& corners, Vector2 point) {
    // The point is inside when it lies on the same side of all four edges. Either side will do, so
    // rectangles mirrored by a negative scale work too. On an edge `turn` is 0, which counts as
    // inside.
    bool isLeft = false, isRight = false;
    for (size_t i = 0; i < 4; ++i) {
        const Vector2 side = corners[(i + 1) % 4] - corners[i], way = point - corners[i];
        const float turn = side.x * way.y - side.y * way.x;
        isLeft |= turn > 0;
        isRight |= turn < 0;
    }
    return !(isLeft && isRight);
}

}
