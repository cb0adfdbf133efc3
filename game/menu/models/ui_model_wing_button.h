#pragma once

#include "game/menu/models/ui_model_wing.h"

namespace game {

// The wings hold still on their button, once the hero has them.
class UIModelWingButton : public UIModelWing {
    DESCRIBED(UIModelWingButton)
public:
    Ref<SceneObject> m_obejctShow;

protected:
    void onEnabled() override;
};

}
