#pragma once

#include "game/engine.h"

namespace game {

class AutoSort;

// On a child of an AutoSort: the others close up when it is hidden.
class UISortItem : public Component {
    DESCRIBED(UISortItem)
public:
    Ref<AutoSort> sort;

protected:
    void onWake() override;
    void onEnabled() override { adapt(); }
    void onDisabled() override { adapt(); }

private:
    void adapt();
};

}
