#pragma once

#include "game/engine.h"

namespace game {

// Shows or hides the display of the run.
class UICameraShow : public Component {
    DESCRIBED(UICameraShow)
public:
    bool showUI = false;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
