#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

namespace game {

class ButtonPayConfig;
class PreviewHelper;
class UIModelHelper;

// Offers a record's next step, whatever that is, at one price:
//     UIStrenthen::Show(pet, -1, {}, false);
class UIStrenthen : public Panel<UIStrenthen, ItemScreen> {
    DESCRIBED(UIStrenthen)
public:
    static constexpr char c_name[] = "UIStrenthen";

    int32_t m_payPos = -1; // a PayPosCustom, for logs
    Ref<UIModelHelper> m_model;
    std::shared_ptr<IPayData> m_data;
    Ref<ButtonPayConfig> m_buttonUnlockUpgrade;
    std::string m_stringUnlock = "解锁", m_stringUnlockWing = "解锁", m_stringUpgradeMax = "已满级",
                m_stringQuickReborn = "一键进化", m_stringReborn = "进化", m_stringUpgrade = "升级",
                m_stringQuickUpgrade = "一键升级";
    Ref<engine::Text> m_textMessage, m_textName, m_textTitle;
    std::string m_stringPet = "宠物", m_stringWing = "翅膀";
    CallBack_Void_B m_callback;
    bool m_other = false; // shows m_objectOther
    Ref<SceneObject> m_objectOther, m_objectGet;
    Ref<PreviewHelper> m_helper;  // for pets and wings
    Ref<engine::Image> m_picture; // for all else

    // Without a record it picks a pet. The callback hears true for an unlock, false at the end.
    static void Show(const std::shared_ptr<IPayData>& data, int32_t payPos, const CallBack_Void_B& callback,
                     bool other);
    static void Hide();
    void init(std::shared_ptr<IPayData> data, const CallBack_Void_B& callback, bool other, int32_t payPos);
    int32_t getPayPosCustom() const { return m_payPos; }
    void OnClicUnlock();
    virtual void RefreshModel();
    virtual void OnClose();

protected:
    void onLevel(int32_t itemID) override;

private:
    void Refresh();
    void RefreshButton();
    void RefreshTexts();
    void RefreshPreview();
};

}
