#pragma once

#include "game/menu/models/item_screen.h"
#include "game/ui/panels/panel.h"

namespace game {

class ButtonPayConfig;
class PreviewHelper;
class RoleAttr;
class SkillV2;

// A hero's skill at work: it can be bought, tried for a video and improved.
//     UIRoleSkill::Show(hero, hero->skillID, {});
class UIRoleSkill : public Panel<UIRoleSkill, ItemScreen> {
    DESCRIBED(UIRoleSkill)
public:
    static constexpr char c_name[] = "UIRoleSkill";

    Ref<engine::Text> skillName, description, rest, lasts, heroName;
    Ref<ButtonPayConfig> unlock, upgrade, quickUpgrade;
    std::string unlockLabel = "解锁", upgradeLabel = "升级", topLabel = "已满级", quickLabel = "一键升级";
    Vector3 upgradeStart, upgradeEnd; // where its button stands beside the quick one, and alone
    Ref<SceneObject> topMark, tryButton, corner;
    Ref<PreviewHelper> preview;

    static void Show(const std::shared_ptr<RoleAttr>& roleAttr, int32_t skillID,
                     const CallBack_Void& callback);
    void OnClickUnlock(); // and improves it
    void OnClickQuickUpgrade();
    void OnClickTry();
    void OnClose();

protected:
    void onLevel(int32_t itemID) override;

private:
    void Refresh();
    void RefreshButtons();
    bool isTrialOffered() const;
    void RefreshTimes();

    std::shared_ptr<RoleAttr> hero;
    std::shared_ptr<SkillV2> skill;
    CallBack_Void callback;
};

}
