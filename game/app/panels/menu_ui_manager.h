#pragma once

#include "game/engine.h"

namespace game {

// Panels that stand in a scene and only come and go.
class MenuUIManager : public Component {
    DESCRIBED(MenuUIManager)
public:
    static inline Ref<MenuUIManager> self;

    Ref<SceneObject> MenuUI, SelectRoleUI, UpgradeUI, UpgradeMaxUI, ExitUI;

    void ShowPanel(Ref<SceneObject> obj) { obj->setActive(true); }
    void HidePanel(Ref<SceneObject> obj) { obj->setActive(false); }
    void ShowUpgradeMaxUI();
    void CloseUpgradeMaxUI() { HidePanel(UpgradeMaxUI); }

protected:
    void onWake() override { self = this; }
};

}
