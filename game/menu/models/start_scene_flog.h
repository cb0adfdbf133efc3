#pragma once

#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

// Somebody who jumps out of the water and stays.
class StartSceneFlog : public Component {
    DESCRIBED(StartSceneFlog)
public:
    Ref<engine::ClipPlayer> ani; // "JumpFromWater", "AwaitLocal"
    Ref<SceneObject> child;      // who jumps

protected:
    void onFirstFrame() override;
    void onDisabled() override;

private:
    Routine Jump();
};

}
