#pragma once

#include "game/engine.h"

namespace game {

// Begins to load the next theme.
class LoadingGroundTrigger : public Component {
    DESCRIBED(LoadingGroundTrigger)
public:
    int32_t groundId = 1; // the theme

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
