#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

namespace game {

class ButtonPayConfig;
class PetAttribute;
class PreviewHelper;
class SkillV2;

// A pet's skill at work, and how soon and how long that is possible.
class UIPetSkill : public Panel<UIPetSkill, ItemScreen> {
    DESCRIBED(UIPetSkill)
public:
    static constexpr char c_name[] = "UIPetSkill";

    Ref<PreviewHelper> m_preview;
    Ref<engine::Text> m_textName, m_textDescription, m_textPetName, m_textCDTime, m_textDuraTime;
    Ref<SceneObject> m_objectMin, m_objectMax; // for who is owned
    Ref<ButtonPayConfig> m_buttonPay;
    std::string m_stringUnlock = "解锁", m_stringQuickReborned = "一键进化",
                m_stringQuickUpgrade = "一键升级", m_stringUpgradeMax = "确定";

    static void Show(const std::shared_ptr<PetAttribute>& pet, int32_t skillId);
    static std::string GetLanByKey(const std::string& key);
    void OnClickUnlock();
    void OnClose();

protected:
    void onLevel(int32_t itemID) override;

private:
    void init(const std::shared_ptr<PetAttribute>& pet, int32_t skillId);
    void Refresh();
    void RefreshButton();
    void RefreshRange();

    std::shared_ptr<PetAttribute> m_payData;
    std::shared_ptr<SkillV2> m_skill;
};

}
