#pragma once

#include "engine/input/screen.h"
#include "engine/scene/component.h"
#include "engine/tween/tintable.h"

namespace engine {

class Camera;

// The top of an interface: 720 × 1280 units around its centre, 128 of them a unit of the world. What stands
// below is drawn and hit in the order of the tree, later siblings over earlier ones; z only places models.
// Nothing is drawn or hit below a scale of 0.
class Canvas : public Component {
    DESCRIBED(Canvas)
public:
    Ref<Camera> camera; // shows nothing else; one is made when none is given
    float order = 0;    // of several canvases on one camera, higher ones lie over lower ones

    static constexpr Vector2 resolution = screen::canvas;
    // The one above an object, if any.
    static Canvas* of(const SceneObject& object) { return object.getInParents<Canvas>(); }

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
};

// Cuts off what reaches beyond its rectangle, for the eye and for taps.
class Mask : public Component {
    DESCRIBED(Mask)
};

// Rules a panel as a whole.
class CanvasGroup : public Component, public Tintable {
    DESCRIBED(CanvasGroup)
public:
    Color color = Color::white(); // tints everything below
    float alpha = 1;
    // When off, the panel swallows taps: it is closing, say, or waits.
    bool isInteractable = true;
    // When off, taps go to what lies behind.
    bool takesTaps = true;

    // Does a group on the object or above swallow its taps?
    static bool bars(const SceneObject& object);

    Color tint() const override { return color.withAlpha(alpha); }
    void setTint(Color value) override { color = value.withAlpha(1), alpha = value.a; }
};

// A pixel of a camera's screen as a point of a rectangle's plane, in its local units. False when the plane
// can't be seen there.
bool toRectangle(const SceneObject& rectangle, const Camera& camera, Vector2 pixel, Vector2& point);
// The same for a rectangle on a canvas, through the canvas's own camera.
bool toRectangle(const SceneObject& rectangle, Vector2 pixel, Vector2& point);

}
