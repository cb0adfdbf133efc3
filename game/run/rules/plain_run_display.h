#pragma once

#include "game/engine.h"

namespace engine {
class CanvasGroup;
class Text;
}

namespace game {

// What a run that was started without the menus begins behind, and what follows its end. Its numbers give way
// to the real display.
class PlainRunDisplay : public Component {
    DESCRIBED(PlainRunDisplay)
public:
    Ref<SceneObject> numbers;
    Ref<engine::Text> distance, coins, health;
    Ref<SceneObject> end;             // shown once the run is over
    Ref<engine::CanvasGroup> curtain; // until the road lies

    void Revive();
    void Again();

protected:
    void onFirstFrame() override;
    void onFrame() override;

private:
    void MoveCurtain() const;
    static void report(); // the run's score and distance
};

}
