#pragma once

#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

// Somebody who comes flying two seconds later.
class StartSceneMonkey : public Component {
    DESCRIBED(StartSceneMonkey)
public:
    Ref<engine::ClipPlayer> ani; // "fly", on an object that is inactive till then

protected:
    void onEnabled() override;

private:
    Routine Appear();
};

}
