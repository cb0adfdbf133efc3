#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

namespace game {

class ButtonPayConfig;
class GuidManager;
class UIModelHelper;
enum class DealReason : int32_t;

// Unlocks and improves a hero, robot or pet without a way back to the hub:
//     UpgradeInGame::Show(hero, false);
class UpgradeInGame : public Panel<UpgradeInGame, ItemScreen> {
    DESCRIBED(UpgradeInGame)
public:
    static constexpr char Name[] = "UpgradeInGame";
    static constexpr const char* c_name = Name;

    Ref<ButtonPayConfig> m_buttonUpgrade, m_buttonUnlock, m_buttonQuickUpgrade;
    // Where the buttons stand alone, and beside each other.
    Vector3 m_vec3OneUpgrade, m_vec3TwoUpgrade, m_vec3OneQuickUpgrade, m_vec3TwoQuickUpgrade;
    std::string m_stringUnlock = "解锁", m_stringUpgrade = "升级", m_stringUpgradeMax = "已满级",
                m_stringQuickUpgrade = "一键升级", m_stringQuickReborn = "一键进化";
    Ref<SceneObject> m_obejectFinger, m_objectMax;
    Ref<GuidManager> m_guid;
    Ref<UIModelHelper> m_model;
    Ref<engine::Text> m_textName;
    std::shared_ptr<IPayData> m_payData;
    std::vector<Ref<UIProperty>> m_listPropertyBefore, m_listPropertyAfter; // one for each kind of record
    Ref<SceneObject> m_objectEquipment, m_objectPet, m_objectRole;          // what holds them

    static void Show(const std::shared_ptr<IPayData>& payData, bool isGuid);
    void init(const std::shared_ptr<IPayData>& payData, bool isGuid);
    void OnClickUnlcok();
    void OnClickUpgrade();
    void OnClickQuickUpgrade();
    void OnClickVIP();
    void OnClose();
    Routine PlayModelAni();

protected:
    void onLevel(int32_t itemID) override;

private:
    void Refresh();
    template <class Record, class Card> void RefreshCards(const Ref<SceneObject>& group, int32_t next);
    void RefreshButtons();
    void RefreshModel();
    void pay(DealReason reason);
    void goOn(int32_t step); // if the guide is there
};

}
