#pragma once

#include "game/arena/screens/eraser_reveal.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

class RoleAttr;
class UIModelHelper;

// Draws the next opponent, shows him after a countdown and starts the match.
class UITurnBasedVS : public Panel<UITurnBasedVS, EraserReveal> {
    DESCRIBED(UITurnBasedVS)
public:
    static constexpr char c_name[] = "UITurnBasedVS";

    Ref<SceneObject> m_objectTime;
    Ref<engine::Text> m_textTime;
    std::string m_stringTimeFormat = "{0}";

    // --- the player
    Ref<UIModelHelper> m_modelRole;
    Ref<engine::Text> m_textRoleName;
    Ref<engine::Image> m_imageRoleName, m_imageRoleIcon;
    std::shared_ptr<RoleAttr> m_roleAttr;

    // --- the opponent
    Ref<UIModelHelper> m_modelRoleVS;
    Ref<engine::Text> m_textRoleNameVS, m_textRoleRegionVS;
    Ref<engine::Image> m_imageRoleIconVS, m_imageRoleNameVS;

    bool m_isLock = false; // nothing can be tapped
    int32_t m_Itime = 0;   // seconds left

    static void Show();
    void init();
    void Refresh() { RefreshAnimation(); }
    void RefreshAnimation();
    void OnClickStart();
    void OnClose();

private:
    Routine RefreshAnimation1();
    void ShowPlayer();
    void ShowOpponent();
};

}
