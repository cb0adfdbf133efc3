#pragma once

#include "game/engine.h"

#include <string>

namespace engine {
class Text;
}

namespace game {

class GameRunEquipmentSwitchingButton;

// Announces a new weapon, and holds the button that changes it.
class GameRunEquipmentUI : public Component {
    DESCRIBED(GameRunEquipmentUI)
public:
    // What the road lent in this run: 1 flight, 2 mech, 3 pet, -1 nothing.
    static inline int32_t s_isShowStrenthID = -1;

    Ref<GameRunEquipmentSwitchingButton> m_equipmentSwitchingButton;
    Ref<SceneObject> m_objectEquipmentTips;
    Ref<engine::Text> m_textEquipmentTips;
    std::string m_stringFormat = "恭喜你获得:{0}";
    float m_FTimeTips = 3; // seconds

    void Show();
    void init();
    void Hide();
    void Refresh() { RefreshSwitching(); }
    void RefreshSwitching();
    // A weapon that the player doesn't own yet.
    void ShowTips(int32_t id);
    void invoke_hideTips();
};

}
