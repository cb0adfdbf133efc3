/*
 * Turns the skill button into an offer for a mech. A tap never fires the skill: with the mech
 * owned it ends, otherwise the game pauses and the offer opens.
 */
#include "game/hud/buttons/game_run_skill_button_mech.h"

#include "game/app/kv_ui_interface.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/ui_mech_buy.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(GameRunSkillButtonMech, GameRunSkillButton, )

bool GameRunSkillButtonMech::isGet() {
    return m_config && m_config->isGet();
}

void GameRunSkillButtonMech::RefreshSpecailModel() {
    showOwned(isGet());
}

void GameRunSkillButtonMech::OnClickSkill() {
    // PauseGame is tried last, so the game pauses only when there is something to offer.
    if (isResting() || isGet() || !m_config || !KVUIInterface::instance->PauseGame()) return;
    showOffer();
}

void GameRunSkillButtonMech::showOffer() {
    UIMechBuy::Show(std::dynamic_pointer_cast<MechConfig>(m_config), true,
                    {this, &GameRunSkillButtonMech::offerClosed});
}

}
