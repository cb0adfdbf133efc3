#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
class Camera;
class Canvas;
class Image;
}

namespace game {

// A hand that points at a place of the interface.
class TutorialPointer : public Component {
    DESCRIBED(TutorialPointer)
public:
    Ref<engine::Animator> _pointer; // "IsVisible"
    Ref<engine::Camera> _uiCamera;
    Ref<engine::Canvas> _canvas;
    Ref<engine::Image> _icon;

    void Initialize();
    // From the canvas' centre.
    void ShowPointerAt(float x, float y);
    void ShowPointerOver(Ref<SceneObject> element, Vector2 offset = {});
    void Hide();
    static bool IsOnTop(float, float y) { return y > 0; }
    static bool IsOnBottom(float, float y) { return y <= 0; }
    static bool IsOnRight(float x, float) { return x > 0; }
    static bool IsOnLeft(float x, float) { return x <= 0; }

private:
    Vector2 canvasSize;
};

// A finger, where the server wants one.
class UIFinger : public Component {
    DESCRIBED(UIFinger)
protected:
    void onWake() override;
};

}
