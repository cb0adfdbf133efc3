#pragma once

#include "game/engine.h"

namespace engine {
class CanvasGroup;
class Text;
}

namespace game {

// Numbers of a run that was started without the menus, and what follows its end.
class PlainRunDisplay : public Component {
    DESCRIBED(PlainRunDisplay)
public:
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
