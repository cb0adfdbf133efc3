#pragma once

#include "game/engine.h"

namespace engine {
class Animator;
class Camera;
class ClipPlayer;
}

// Small parts of the preview stage.
namespace game {

// Everything that moves below it begins anew whenever it is shown.
class PreviewHelperAnimtion : public Component {
    DESCRIBED(PreviewHelperAnimtion)
public:
    std::vector<Ref<engine::ClipPlayer>> m_animations;
    std::vector<Ref<engine::Animator>> m_animators;

protected:
    void onWake() override;
    void onEnabled() override;
};

class PreviewSetScale : public Component {
    DESCRIBED(PreviewSetScale)
public:
    std::vector<Ref<SceneObject>> m_list;

    void SetScaleZero();
};

class PreviewCamera : public Component {
    DESCRIBED(PreviewCamera)
public:
    Ref<SceneObject> m_shake;
    float duration = 1, strength = 1;
    int32_t vibrato = 10;

    void shake();
};

// Its camera draws DataController's m_render.
class PreviewCameraHelper : public Component {
    DESCRIBED(PreviewCameraHelper)
public:
    Ref<engine::Camera> m_camera;

protected:
    void onEnabled() override;
};

}
