#pragma once

#include "game/engine.h"

namespace game {

// Offers the mech pack, and to who has it the belt's.
class UIMechWaist : public Component {
    DESCRIBED(UIMechWaist)
public:
    bool m_isMech = true; // what its button opens
    Ref<SceneObject> m_objectMech, m_objectWaist;

    void OnClickBuy();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void Refresh();
    void OnLevel(int32_t itemID);
};

}
