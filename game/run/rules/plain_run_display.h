#pragma once

#include "game/engine.h"

namespace engine {
class CanvasGroup;
class Text;
}

namespace game {

// What a run that was started without the menus begins behind. Its numbers give way to the real display.
class PlainRunDisplay : public Component {
    DESCRIBED(PlainRunDisplay)
public:
    Ref<SceneObject> numbers;
    Ref<engine::Text> distance, coins, health;
    Ref<engine::CanvasGroup> curtain; // until the opening

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;

private:
    void MoveCurtain() const;
};

}
