#pragma once

#include "game/engine.h"

#include "engine/base/curve.h"

namespace game {

// Scales one model, and goes with it or soon after it is done.
class ModelScaleUtils : public Component {
    DESCRIBED(ModelScaleUtils)
public:
    Ref<SceneObject> targetObj;
    Vector3 targetSize{1, 1, 1};
    bool startScale = false;
    engine::Curve scaleCurve = engine::Curve::ease(); // 0 at the start, 1 when done
    float startTime = 0;
    Vector3 originalScaleVec{1, 1, 1};

    void ScaleModel(Ref<SceneObject> model, Vector3 size);
    void destroyThis();

protected:
    void onFrame() override;
};

// Lets models grow and shrink smoothly. A new size replaces one that is still on its way.
class ModelScaler {
    DESCRIBED(ModelScaler)
public:
    static ModelScaler& instance();

    Ref<SceneObject> scalerObj; // carries what scales

    // Without keys the curve is the usual one, of a second.
    void ScaleMode(Ref<SceneObject> model, Vector3 size, const engine::Curve& animCurve);
    void ScaleComplete(Ref<SceneObject> model);
    void CheckIsNeedBreak(Ref<SceneObject> model);

private:
    ModelScaler();
};

}
