#pragma once

#include "game/engine.h"

namespace engine {
class Text;
}

namespace game {

// On a result: what was caught, if anything was. A tap shows all of it.
class FishCatchButton : public Component {
    DESCRIBED(FishCatchButton)
public:
    Ref<SceneObject> button;
    Ref<engine::Text> count;

    void Open();

protected:
    void onEnabled() override;
};

}
