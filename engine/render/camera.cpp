/*
 * Keeps the list of enabled cameras and converts points between world, viewport and screen. Screen
 * points pass through the viewport form, which screenRect scales and shifts, and viewport points
 * pass through projection and the object's pose. In each form z is the distance along the camera's
 * forward axis, so a converted point can be turned back.
 */
#include "engine/render/camera.h"

#include "engine/input/screen.h"

#include <algorithm>

namespace engine {

DESCRIBE_ENUM(ClearMode, Sky, Color, Depth, Nothing)
DESCRIBE(Camera, Component,
         FIELDS(order, fieldOfView, near, far, isOrthographic, orthographicSize, clearMode, background, mask,
                viewport, target, hour, effect, replacement))

namespace {

// Never freed, so cameras disabled while the program shuts down still find a list.
std::vector<Camera*>& cameras() {
    static auto* all = new std::vector<Camera*>;
    return *all;
}

}

void Camera::onEnabled() {
    cameras().push_back(this);
}
void Camera::onDisabled() {
    std::erase(cameras(), this);
}

Camera* Camera::main() {
    for (Camera* camera : cameras())
        if (camera->object().tag() == "MainCamera") return camera;
    return nullptr;
}

std::vector<Camera*> Camera::all() {
    std::vector<Camera*> sorted = cameras();
    // Stable, so cameras of equal order draw in the order in which they were enabled.
    std::stable_sort(sorted.begin(), sorted.end(), [](Camera* a, Camera* b) { return a->order < b->order; });
    return sorted;
}

void Camera::setSees(int layer, bool sees) {
    const uint32_t bit = uint32_t(1) << clamp(layer, 0, 31);
    mask.bits = sees ? mask.bits | bit : mask.bits & ~bit;
}

Vector2 Camera::screenSize() const {
    if (!target) return screen::size();
    return {static_cast<float>(target->width()), static_cast<float>(target->height())};
}

Rect Camera::screenRect() const {
    const Vector2 size = screenSize();
    // Clamps the edges, not the size: x 0.5 with width 1 on a screen 800 wide gives 400 to 800.
    const float left = clamp01(viewport.x), bottom = clamp01(viewport.y);
    return {left * size.x, bottom * size.y, (clamp01(viewport.right()) - left) * size.x,
            (clamp01(viewport.top()) - bottom) * size.y};
}

Matrix Camera::view() const {
    return Matrix::pose(object().position(), object().rotation(), Vector3::one()).inverse();
}

Matrix Camera::projection() const {
    const Rect rect = screenRect();
    const float aspect = rect.height > 0 ? rect.width / rect.height : 1;
    if (isOrthographic) {
        const float width = orthographicSize * aspect;
        return Matrix::orthographic(-width, width, -orthographicSize, orthographicSize, near, far);
    }
    return Matrix::perspective(fieldOfView, aspect, near, far);
}

float Camera::depthOf(Vector3 point) const {
    return dot(point - object().position(), object().forward());
}

Vector3 Camera::worldToViewport(Vector3 point) const {
    const Vector4 clip = (projection() * view()).project(point);
    // A point in the plane of the eye has w 0 and would divide by zero.
    const float w = clip.w == 0 ? 1e-6f : clip.w;
    return {clip.x / w * 0.5f + 0.5f, clip.y / w * 0.5f + 0.5f, depthOf(point)};
}

Vector3 Camera::viewportToWorld(Vector3 point) const {
    const Matrix lens = projection();
    const float distance = isOrthographic ? 1 : point.z;
    // Undoes the projection's scale. With orthographicSize 5, m[1][1] is 1/5, so y 1 lands 5 above
    // the middle at any depth; in perspective the offset grows with z.
    const Vector3 seen{(point.x * 2 - 1) * distance / lens.m[0][0],
                       (point.y * 2 - 1) * distance / lens.m[1][1], point.z};
    return object().position() + object().rotation() * seen;
}

Vector3 Camera::worldToScreen(Vector3 point) const {
    const Rect rect = screenRect();
    const Vector3 p = worldToViewport(point);
    return {rect.x + p.x * rect.width, rect.y + p.y * rect.height, p.z};
}

Vector3 Camera::screenToWorld(Vector3 point) const {
    const Rect rect = screenRect();
    if (rect.width <= 0 || rect.height <= 0) return object().position();
    return viewportToWorld({(point.x - rect.x) / rect.width, (point.y - rect.y) / rect.height, point.z});
}

Ray Camera::screenRay(Vector2 pixel) const {
    // Two depths under the same pixel give the direction for both projections: spreading rays in
    // perspective, parallel ones otherwise.
    const Vector3 from = screenToWorld({pixel.x, pixel.y, near}),
                  to = screenToWorld({pixel.x, pixel.y, near + 1});
    return {from, (to - from).normalized()};
}

}
