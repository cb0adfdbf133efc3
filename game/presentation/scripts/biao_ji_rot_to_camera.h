#pragma once

#include "game/engine.h"

namespace game {

// A marker that stays between its centre and the camera.
class BiaoJiRotToCamera : public Component {
    DESCRIBED(BiaoJiRotToCamera)
public:
    Ref<SceneObject> rotCenter;
    Vector3 orilocalPosition; // to which it goes back
    Ref<SceneObject> self;
    float dis = 0; // from the centre
    Ref<SceneObject> camTrans;

protected:
    void onWake() override;
    void onFrame() override;
    void onDisabled() override;
};

}
