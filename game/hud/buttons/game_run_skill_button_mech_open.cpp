/*
 * Reports UIMechBuy through engine::notBuilt, then offers the mech with SkillOffer, which gets
 * offerClosed as its callback.
 */
#include "game/hud/buttons/game_run_skill_button_mech.h"
#include "game/hud/buttons/skill_offer.h"

#include "engine/base/log.h"

namespace game {

void GameRunSkillButtonMech::showOffer() {
    engine::notBuilt("UIMechBuy");
    SkillOffer::Show(m_config, {this, &GameRunSkillButtonMech::offerClosed});
}

}
