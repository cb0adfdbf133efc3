#pragma once

#include "engine/base/math.h"

#include <algorithm>
#include <cstdint>
#include <span>

// Flat drawing for panels. Triangles may run either way; drawing order is calling order. Neighbouring calls
// with the same material, texture and clip become one draw call, so many small calls are fine.
namespace engine {

class Camera;
class Material;
class SceneObject;
class Texture;

struct CanvasVertex {
    Vector3 position;
    Vector2 uv;
    Color32 color;
};

// The smallest one that holds both.
inline Rect around(const Rect& a, const Rect& b) {
    const float left = std::min(a.x, b.x), bottom = std::min(a.y, b.y);
    return {left, bottom, std::max(a.right(), b.right()) - left, std::max(a.top(), b.top()) - bottom};
}

// Called for each camera once its scene is drawn: an interface that belongs to this camera is drawn now.
//     static const CanvasPainter painter{[](Camera& camera) { … drawCanvas(…) … }};
struct CanvasPainter {
    explicit CanvasPainter(void (*paint)(Camera& camera));
};

// Called at the end of a frame, over everything: vertices are pixels of the picture from its bottom left.
struct OverlayPainter {
    explicit OverlayPainter(void (*paint)());
};

// Only inside a painter. `transform` leads from the vertices to the world. Without a material: the texture
// (or white) times the colour. `clip` is in pixels of the camera's screen, from its bottom left.
void drawCanvas(std::span<const CanvasVertex> vertices, std::span<const uint32_t> triangles,
                const Material* material, const Texture* texture, const Rect* clip, const Matrix& transform);

// Draws the renderers on an object of the interface and below, over what was painted so far, tinted as one
// picture.
void drawModels(SceneObject& top, const Rect* clip = nullptr, Color tint = Color::white());

}
