#pragma once

#include "engine/base/math.h"

#include <array>
#include <vector>

namespace engine {

class Camera;
class Canvas;
class CanvasGroup;
class Graphic;
class Mask;
class SceneObject;

// What a canvas needs to know of an object, gathered in one pass over its components.
struct CanvasNode {
    const CanvasGroup* group = nullptr;
    const Mask* mask = nullptr;
    std::array<Graphic*, 4> graphics{}; // in order; what is beyond isn't drawn
    bool hasModels = false;

    explicit CanvasNode(const SceneObject& object);
};

// From the world to a camera's pixels.
class ScreenMap {
public:
    explicit ScreenMap(const Camera& camera);
    Vector2 operator()(Vector3 point) const;
    // The corners of a rectangle of the object, in order around it.
    std::array<Vector2, 4> corners(const SceneObject& object, const Rect& rect) const;
    Rect bounds(const SceneObject& object, const Rect& rect) const;
    float pixelsPerUnit() const { return pixelsPerUnit_; } // of the world, with a flat camera

private:
    Matrix matrix_;
    Rect screen_;
    float pixelsPerUnit_ = 1;
};

bool isFlat(const SceneObject& object); // a scale of 0
bool isInside(const std::array<Vector2, 4>& corners, Vector2 point);

// The canvases that a camera shows, lowest first.
const std::vector<Canvas*>& canvasesOf(const Camera& camera);

}
