#pragma once

#include "game/engine.h"

namespace engine {
class TrailRenderer;
}

namespace game {

// A trail before the camera that follows the finger.
class ScreenLineRender : public Component {
    DESCRIBED(ScreenLineRender)
public:
    bool isStart = false;
    Ref<SceneObject> mTrans;
    Ref<engine::TrailRenderer> liner;
    Ref<SceneObject> cameraTrans;

    void startTrail();
    void stopTrail();
    void destroyThis();

protected:
    void onFrame() override;

private:
    void follow();
};

}
