#pragma once

#include "game/engine.h"

#include "engine/render/camera.h"

namespace game {

// The main camera shows black for a moment.
class PropMatchCameraEventReceiver : public Component {
    DESCRIBED(PropMatchCameraEventReceiver)
public:
    engine::ClearMode camFlags = engine::ClearMode::Color; // as it was before

    void playScreenFlash();
    Routine doScreenFlash();

protected:
    void onDisabled() override { Restore(); }

private:
    void Restore();

    Ref<engine::Camera> flashed_;
    Color background_;
};

}
