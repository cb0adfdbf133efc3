/*
 * Watches each frame whether the player is flying and, while the score object is active, shows the
 * points gained since the flight began.
 */
#include "game/hud/run/game_run_wing_ui.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/values/dynamic_data.h"
#include "game/ui/widgets/ui_number.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(GameRunWingUI, Component,
         FIELDS(m_objectScore, m_textScore, m_Iscore)
             METHODS(Show, Hide, ShowScore, getScore, getScoreMultiple))

void GameRunWingUI::Show() {
    object().setActive(true);
    m_objectScore->setActive(false);
}

void GameRunWingUI::Hide() {
    object().setActive(false);
}

void GameRunWingUI::ShowScore(bool isShow) {
    // The score at take-off is the base: with 500 stored and 560 now, the text shows 60. Hiding
    // leaves the base as it was.
    if (isShow) m_Iscore = getScore();
    m_objectScore->setActive(isShow);
}

int32_t GameRunWingUI::getScore() const {
    return engine::toInt(DynamicData::RunScore());
}

void GameRunWingUI::onFrame() {
    const Ref<KVUIInterface> run = KVUIInterface::instance;
    const bool isFlying = run && run->mInf && run->mInf->isFly();
    // Acts only on a change; calling it each frame of a flight would renew the base and hold the
    // display at 0.
    if (isFlying != std::exchange(wasFlying_, isFlying)) ShowScore(isFlying);
    if (m_objectScore && m_objectScore->activeSelf()) m_textScore->init(engine::str(getScore() - m_Iscore));
}

}
