/*
 * Keeps a widget in step with the weapon that unlockToRole() returns, hiding the widget when there
 * is none. Each widget is listed in s_listUnlockRole from waking to removal, so ShowUnlockRole
 * reaches hidden ones too, while it listens for level changes only when enabled. A tap opens
 * UIEquipmentSkill in its hero mode.
 */
#include "game/heroes/weapons/ui_equipment_to_unlock_role.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/weapons/ui_equipment_skill.h"
#include "game/hud/run/game_run_ui.h"

#include "engine/base/describe.h"
#include "engine/ui/image.h"

#include <algorithm>

namespace game {

DESCRIBE(UIEquipmentToUnlockRole, Component,
         STATICS(s_listUnlockRole) FIELDS(m_config, m_iamgeUnlockRole)
             METHODS(ShowUnlockRole, Refresh, OnClickBuy, OnClickBuyGame))

void UIEquipmentToUnlockRole::onWake() {
    s_listUnlockRole.push_back(this);
}

void UIEquipmentToUnlockRole::onRemoved() {
    std::erase(s_listUnlockRole, Ref<UIEquipmentToUnlockRole>(this));
}

void UIEquipmentToUnlockRole::onEnabled() {
    GameHelper::addListenerLevel({this, &UIEquipmentToUnlockRole::onLevel});
    Refresh();
}

void UIEquipmentToUnlockRole::onDisabled() {
    GameHelper::removeListenerLevel({this, &UIEquipmentToUnlockRole::onLevel});
}

void UIEquipmentToUnlockRole::ShowUnlockRole(bool isShow) {
    for (const auto& widget : s_listUnlockRole)
        if (widget) widget->object().setActive(isShow);
}

void UIEquipmentToUnlockRole::Refresh() {
    m_config = EquipmentManage::instance().unlockToRole();
    object().setActive(m_config != nullptr);
    // spriteName holds names separated by '|', and the weapon's reborn count picks which one is
    // drawn.
    if (m_config)
        GameHelper::SetSpriteCustom(m_iamgeUnlockRole,
                                    GameHelper::splitByIndex(m_config->Iitem()->spriteName,
                                                             GameHelper::getRebornCount(*m_config), '|'));
}

void UIEquipmentToUnlockRole::OnClickBuy() {
    if (m_config) UIEquipmentSkill::Show(m_config, TypeEquipmentSkill::UnlockRole, {});
}

void UIEquipmentToUnlockRole::OnClickBuyGame() {
    GameHelper::sendLogButton("运行界面", "已拥有按钮", "");
    // The weapon is copied into the lambda because Refresh may replace m_config before Pause runs
    // it. The resume is the panel's callback, so the run goes on when the skill panel closes, paid
    // or not.
    const auto open = [weapon = m_config] {
        UIEquipmentSkill::Show(weapon, TypeEquipmentSkill::UnlockRole,
                               [] { KVUIInterface::instance->ResumeGame(false); });
    };
    if (m_config) GameRunUI::instance->Pause(open);
}

}
