#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include "engine/base/curve.h"
#include "engine/ui/canvas_mesh.h"

namespace engine {
class Image;
}

namespace game {

// Draws the image beside it as a ribbon that grows to a target, bent and widened on its way by curves.
class MeshImageCurve : public Component, public engine::MeshModifier {
    DESCRIBED(MeshImageCurve)
public:
    engine::Curve pathCurve, scaleCurve; // to the side, and the width, over the whole way
    float waypointDistance = 10;         // between two cuts of the ribbon
    float speed = 30;                    // units a second
    Ref<engine::Image> image;
    float totalDistance = 0, curDistance = 0;
    Vector2 forward, startScale;
    Ref<SceneObject> m_target;
    CallBack_Void s_callBack;

    // Calls back at the target.
    void ShowEffect(Ref<SceneObject> target, CallBack_Void callBack);
    void modifyMesh(engine::CanvasMesh& mesh) override;

protected:
    void onWake() override;
    void onFrame() override;

private:
    float along(const engine::Curve& curve, float distance) const;
};

}
