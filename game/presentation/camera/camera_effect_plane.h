#pragma once

#include "game/engine.h"

namespace engine {
class Camera;
class Material;
struct Rect;
}

namespace game {

// Panes that fill the picture: one for drops on the lens, one for the rainbow.
class CameraEffectPlane : public Component {
    DESCRIBED(CameraEffectPlane)
public:
    using Pane = std::shared_ptr<engine::Material>;

    Ref<engine::Camera> Cam;
    Ref<SceneObject> MainCam; // carries the drops
    Ref<SceneObject> WaterDroplet;
    Pane WaterDropletMat;
    Ref<SceneObject> Spe;
    Pane SpeMat;

    // Over a part of the picture, in pixels.
    static Ref<SceneObject> TouchBound(const std::string& name, engine::Rect bound, float deep,
                                       Ref<engine::Camera> camera, const Pane& mat);
    // Corners from the lower left on, clockwise.
    static Ref<SceneObject> CreatPlane(const std::string& name, Vector3 vertices1, Vector3 vertices2,
                                       Vector3 vertices3, Vector3 vertices4, const Pane& mat);
    static Ref<SceneObject> CreateNewPlane();

protected:
    void onWake() override;
};

}
