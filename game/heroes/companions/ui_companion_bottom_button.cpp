/*
 * Shows one of the places below the cards, with the companion's head icon and a background that
 * tells taken from empty.
 */
#include "game/heroes/companions/ui_companion_bottom_button.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/heroes/companions/companion_config.h"
#include "game/heroes/companions/companion_manager.h"

#include "engine/base/describe.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(UICompanionBottomButton, Component,
         FIELDS(m_spriteItem, m_button, m_spriteChoose, m_spriteChooseNot, m_config) METHODS(init))

void UICompanionBottomButton::onWake() {
    m_button = object().get<engine::Button>();
}

void UICompanionBottomButton::init(int32_t itemID) {
    // Null for an empty place and for an id without a row, so both look empty. The two sprites
    // below depend on this alone.
    m_config = CompanionManager::instance().getCompanionByItemID(itemID);
    GameHelper::SetSpriteCustom(m_button, m_config ? m_spriteChoose : m_spriteChooseNot);
    GameHelper::SetSpriteCustom(m_spriteItem, m_config ? m_config->headIcon : "");
}

}
