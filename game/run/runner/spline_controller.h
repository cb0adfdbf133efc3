#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

class SplineInterpolator;

// A timed curve through a row of objects.
class SplineController : public Component {
    DESCRIBED(SplineController)
public:
    Ref<SceneObject> SplineRoot;
    float Duration = 1;
    eOrientationMode OrientationMode = eOrientationMode::NODE;
    eWrapMode WrapMode = eWrapMode::ONCE;
    bool AutoStart = true;
    bool AutoClose = true; // back to the first node
    bool HideOnExecute = true;
    Ref<SplineInterpolator> mSplineInterp;
    std::vector<Ref<SceneObject>> mTransforms;

    void Setup(bool _isRot);
    void SetupSplineInterpolator(Ref<SplineInterpolator> interp, const std::vector<Ref<SceneObject>>& trans);
    // `percent` is a share from 0 to 1.
    Vector3 getPoint(float percent);
    Vector3 getPointAtTime(float time);
    Quaternion getQuaternion(float percent);
    Quaternion GetQuaternionAtTime(float time);
    // pivot01, pivot02 …
    void RenameChildren();
};

}
