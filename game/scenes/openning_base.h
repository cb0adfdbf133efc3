#pragma once

#include "game/engine.h"

#include "engine/base/delegate.h"

namespace engine {
class Camera;
class ClipPlayer;
}

namespace game {

// On the root of an opening's set: the show before a run.
class OpenningBase : public Component {
    DESCRIBED(OpenningBase)
public:
    Ref<engine::Camera> cam;
    Ref<engine::ClipPlayer> anim; // its default clip is the show's camera
    engine::Delegate<void()> OnOpenningFinished;

    // Type 0 starts the run at the end, others call back.
    void StartCG(int32_t type, engine::Delegate<void()> callback);
    virtual void _InnerStartCG() = 0;

protected:
    // The run camera goes off, and the hero's shadow with it.
    void TakeStage();
    void TakeStage(Vector3 cameraAngles);
    // To the opening's camera.
    void ShowHero(bool isShown);
    // Behind a white flash.
    void Finish();
};

}
