/*
 * Reports UIPetBuy through engine::notBuilt, then makes the offer with SkillOffer and offerClosed
 * as its callback.
 */
#include "game/hud/buttons/game_run_skill_button.h"
#include "game/hud/buttons/skill_offer.h"

#include "engine/base/log.h"

namespace game {

void GameRunSkillButton::offerPet() {
    engine::notBuilt("UIPetBuy");
    SkillOffer::Show(m_config, {this, &GameRunSkillButton::offerClosed});
}

}
