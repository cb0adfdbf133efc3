/*
 * Runs the part of the display that deals with weapons: it passes the owned ones to the switching
 * button and shows a tip about a new one for a few seconds. Show and init begin with the tip
 * hidden. ShowTips sets a timer that calls invoke_hideTips by name.
 */
#include "game/hud/buttons/game_run_equipment_ui.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/stage_name.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/hud/buttons/game_run_equipment_switching_button.h"
#include "game/hud/run/game_run_ui.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/base/text.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunEquipmentUI, Component,
         FIELDS(m_equipmentSwitchingButton, m_objectEquipmentTips, m_textEquipmentTips, m_stringFormat,
                m_FTimeTips) METHODS(Show, init, Hide, Refresh, RefreshSwitching, ShowTips, invoke_hideTips)
             STATICS(s_isShowStrenthID))

// In a run.
static const DeveloperScreens::Entry part("GameRunEquipmentUI", [] {
    GameRunUI::instance->object().getBelow<GameRunEquipmentUI>(true)->Show();
});

void GameRunEquipmentUI::Show() {
    object().setActive(true);
    init();
}
void GameRunEquipmentUI::init() {
    invoke_hideTips();
    RefreshSwitching();
}
void GameRunEquipmentUI::Hide() {
    object().setActive(false);
}

void GameRunEquipmentUI::RefreshSwitching() {
    // Only owned weapons are passed on; the button adds others itself if there are fewer than two.
    m_equipmentSwitchingButton->Show(GameHelper::getListAvailableIsGet(EquipmentManage::instance()));
}

void GameRunEquipmentUI::ShowTips(int32_t id) {
    const auto weapon = EquipmentManage::instance().getEquipmentByItemID(id);
    // Call this before the weapon is added to the player's items, or nothing is shown.
    if (!weapon || weapon->isGet()) return;
    m_objectEquipmentTips->setActive(true);
    m_textEquipmentTips->text = engine::format(GameHelper::GetStrByCHS(m_stringFormat),
                                               GameHelper::GetStrByCHS(stageName(*weapon->Iitem())));
    for (auto* tween : m_objectEquipmentTips->getAllBelow<engine::TweenAnimation>(true)) tween->restart();
    // Drops the hiding still due from an earlier tip. With tips at 0 and 2 seconds, the second
    // stays until 5 instead of vanishing at 3.
    cancelCalls("invoke_hideTips");
    callLater("invoke_hideTips", m_FTimeTips);
}

void GameRunEquipmentUI::invoke_hideTips() {
    // The animations go back to their start before the tip is switched off, so it doesn't keep a
    // half-played pose.
    for (auto* tween : m_objectEquipmentTips->getAllBelow<engine::TweenAnimation>(true)) tween->rewind();
    m_objectEquipmentTips->setActive(false);
}

}
