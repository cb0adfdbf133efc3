/*
 * Keeps isEnable in step with the component being switched on and off, while isClimp is left as
 * set.
 */
#pragma once

#include "game/engine.h"

namespace game {

// Marks where a road is climbed.
class ClimpAnimatorChanger : public Component {
    DESCRIBED(ClimpAnimatorChanger)
public:
    bool isClimp = true;
    bool isEnable = false;

protected:
    void onEnabled() override { isEnable = true; }
    void onDisabled() override { isEnable = false; }
};

}
