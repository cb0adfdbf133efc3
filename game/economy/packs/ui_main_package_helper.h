#pragma once

#include "game/engine.h"

namespace game {

// The ways to the packs of heroes, mechs and wings, while they aren't owned.
class UIMainPackageHelper : public Component {
    DESCRIBED(UIMainPackageHelper)
public:
    Ref<SceneObject> m_objectRole, m_objectMech;

    virtual void Refresh();
    void OnClickRole();
    void OnClickMech();
    void OnClickWing();

protected:
    void onWake() override;
    void onRemoved() override;

private:
    void OnLevel(int32_t itemID);
};

}
