#pragma once

#include "game/ui/panels/panel.h"

#include <string>
#include <vector>

namespace game {

class ButtonPayConfig;
class RoleAttr;
class UIModelHelper;

// Who fights in the next level of turns? The caller starts it.
//     UITurnBased::Show([] { … });
class UITurnBased : public Panel<UITurnBased> {
    DESCRIBED(UITurnBased)
public:
    static constexpr char c_name[] = "UITurnBased";

    CallBack_Void m_callback;
    Ref<UIModelHelper> m_model;
    int32_t m_index = 1; // the hero's page
    std::shared_ptr<RoleAttr> m_roleAttr;
    Ref<ButtonPayConfig> m_buttonBuy;
    std::string m_stringBuy = "解锁", m_stringBuyNot = "开始";
    std::vector<Ref<SceneObject>> m_listImage; // a mark for each page

    static void Show(const CallBack_Void& callback);
    void init(const CallBack_Void& callback);
    void Refresh();
    void OnClickPre();
    void OnClickNext();
    void OnClickRoleByIndex(int32_t index);
    void OnClickStartGame();
    void OnClickWing();
    void OnClickEquipment();
    void OnClickPet();
    void OnClickVIP();
    void Close(); // with the map
    void OnLevel(int32_t itemID);

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    static void OfferPack();
    CallBack_Void Leave();
};

}
