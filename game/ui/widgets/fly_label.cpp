/*
 * Puts a random line, passed through GetStrByCHS, into the label; with no lines the label stays
 * unchanged.
 */
#include "game/ui/widgets/fly_label.h"

#include "game/core/helper/game_helper_texts.h"

#include "engine/base/random.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(FlyLabel, Component, FIELDS(m_string, m_label) METHODS(playFly))

void FlyLabel::playFly() {
    if (m_string.empty()) return;
    m_label->text = GameHelper::GetStrByCHS(engine::random::pick(m_string));
}

}
