#include "game/hud/buttons/game_run_skill_button.h"

#include "game/heroes/records/role_attr.h"
#include "game/hud/buttons/skill_offer.h"
#include "game/skills/skill_v2.h"

#include "engine/base/log.h"

namespace game {

// A hero's flight is bought as such.
void GameRunSkillButton::showOffer() {
    engine::notBuilt("UIRoleSkill, UIMechSkillPush, UIPetBuy");
    const bool isHero = std::dynamic_pointer_cast<RoleAttr>(m_config) != nullptr;
    SkillOffer::Show(isHero ? m_skill : m_config, {this, &GameRunSkillButton::offerClosed});
}

}
