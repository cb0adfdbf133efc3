#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

namespace game {

class ButtonPayConfig;
class EquipmentConfig;
class PreviewHelper;
class SkillV2;
class UIModelHelper;

// What UIEquipmentSkill is opened for: a weapon's skill before or after its evolution, in the menus or in a
// run; or the hero of a weapon that the player has without him.
enum class TypeEquipmentSkill : int32_t { None, Evolution, UnlockRole, None_Game, Evolution_Game };
ENUM_NAMES(TypeEquipmentSkill)

// What a weapon's skill does, and what leads to it.
class UIEquipmentSkill : public Panel<UIEquipmentSkill, ItemScreen> {
    DESCRIBED(UIEquipmentSkill)
public:
    static constexpr char c_name[] = "UIEquipmentSkill";

    std::shared_ptr<EquipmentConfig> m_equipmentConfig;
    TypeEquipmentSkill m_type = TypeEquipmentSkill::None;
    CallBack_Void m_callback;

    std::vector<Ref<ButtonPayConfig>> m_buttonPay;
    std::string m_stringNoting = "确定", m_stringQuickReborn = "一键进化", m_stringUpgrade = "升级",
                m_stringReborn = "进化", m_stringUnlock = "解锁";
    std::vector<Ref<engine::Text>> m_textSkillName, m_textSkillDescirption, m_textEquipmentName,
        m_textFighting, m_textRole;
    std::vector<Ref<engine::Image>> m_imageEquipment, m_listImageGrade;
    std::vector<Ref<SceneObject>> m_listObjectUIShowEquipment, m_listObjectUIBuyRole, m_listObjectGame;
    Ref<SceneObject> m_objectToUnlockRole;
    Ref<engine::Image> hero;       // whom the weapon waits for
    Ref<engine::Text> rest, lasts; // the skill's times
    Ref<PreviewHelper> m_helper;
    Ref<UIModelHelper> m_model; // in a run, where there's no preview

    static void Show(const std::shared_ptr<EquipmentConfig>& ec, TypeEquipmentSkill mode,
                     const CallBack_Void& callback);
    void init(const std::shared_ptr<EquipmentConfig>& ec, TypeEquipmentSkill mode,
              const CallBack_Void& callback);
    TypeEquipmentSkill getType() const { return m_type; }
    void OnClickPay();
    void OnClose();
    void close();

protected:
    void onLevel(int32_t itemID) override;

private:
    bool isEvolved() const;
    bool isInGame() const;
    bool isHero() const { return m_type == TypeEquipmentSkill::UnlockRole; }
    int32_t stages() const; // reached, from 0
    std::shared_ptr<SkillV2> skill() const;

    void Refresh();
    void RefreshButtons();
    void RefreshTexts();
    void RefreshPreview();
    void logClick() const;
};

}
