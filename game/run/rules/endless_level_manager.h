#pragma once

#include "game/engine.h"

namespace game {

// Ends an endless run when its time is up.
class EndlessLevelManager : public Component {
    DESCRIBED(EndlessLevelManager)
public:
    static inline Ref<EndlessLevelManager> instance;

    float totalTime = 0; // seconds
    bool isGameOver = false;
    float lastTime = 0; // left

    bool IsGameOver() const { return isGameOver; }

protected:
    void onWake() override;
    void onFrame() override;
};

}
