/*
 * Sets a damage text and then restarts its animation from the beginning, so one object can serve
 * hit after hit, even while the last still plays.
 */
#include "game/hud/run/game_run_crit.h"

#include "game/ui/widgets/ui_number.h"

#include "engine/animation/animator.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunCrit, Component, FIELDS(m_number, m_animtor) METHODS(init))
DESCRIBE(GameRunEnemyText, Component, FIELDS(m_text, m_animator) METHODS(init))

void GameRunCrit::init(const std::string& text) {
    m_number->init(text);
    m_animtor->playAgain();
}

void GameRunEnemyText::init(const std::string& text) {
    m_text->text = text;
    m_animator->playAgain();
}

}
