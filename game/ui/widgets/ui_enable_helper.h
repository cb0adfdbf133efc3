/*
 * Keeps a list of objects for its onEnabled to activate.
 */
#pragma once

#include "game/engine.h"

#include <vector>

namespace game {

// Switches others on with itself.
class UIEnableHelper : public Component {
    DESCRIBED(UIEnableHelper)
public:
    std::vector<Ref<SceneObject>> m_listObject;

protected:
    void onEnabled() override;
};

}
