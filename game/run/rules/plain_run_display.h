#pragma once

#include "game/engine.h"

namespace engine {
class CanvasGroup;
}

namespace game {

// What a run that was started without the menus begins behind, and how to steer it.
class PlainRunDisplay : public Component {
    DESCRIBED(PlainRunDisplay)
public:
    Ref<engine::CanvasGroup> curtain; // until the opening
    Ref<SceneObject> controls;

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;

private:
    void MoveCurtain() const;
};

}
