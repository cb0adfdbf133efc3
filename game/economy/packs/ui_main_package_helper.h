#pragma once

#include "game/engine.h"

namespace game {

// The hub's ways to the packs of heroes, mechs and wings while they aren't owned, to the month cards for
// those whose SIM has one, and to the store.
class UIMainPackageHelper : public Component {
    DESCRIBED(UIMainPackageHelper)
public:
    Ref<SceneObject> m_objectRole, m_objectMech, m_objectMonth;

    virtual void Refresh();
    void OnClickRole();
    void OnClickMech();
    void OnClickWing();
    void OnClickMonth();
    void OnClickStore();

protected:
    void onWake() override;
    void onRemoved() override;

private:
    void OnLevel(int32_t itemID);
};

}
