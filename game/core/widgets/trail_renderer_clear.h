#pragma once

#include "game/engine.h"

namespace engine {
class TrailRenderer;
}

namespace game {

// Keeps an object that is used again from drawing a streak from its last place.
class TrailRendererClear : public Component {
    DESCRIBED(TrailRendererClear)
protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;

private:
    Ref<engine::TrailRenderer> rend;
    float time = 0; // the trail's own
    double hideTime = 0;
    bool isUpdate = false;
};

}
