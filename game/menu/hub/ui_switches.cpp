/*
 * Both components settle what is visible at the moment they are enabled and don't look again until
 * the next enabling. They set on and off explicitly, so whatever an earlier enabling left behind
 * doesn't matter.
 */
#include "game/menu/hub/ui_switches.h"

#include "game/hud/results/ui_game_result_button_helper.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"

namespace game {

DESCRIBE(UIMobileHelper, Component, FIELDS(m_listMobile, m_listMobileNot) METHODS(m_isShowMobile))
DESCRIBE(UIShowOne, Component, FIELDS(m_objectVIP, m_objectWing))

bool UIMobileHelper::m_isShowMobile() {
    return !UIGameResultButtonHelper::s_isShowPackage();
}

void UIMobileHelper::onEnabled() {
    const bool isPlain = m_isShowMobile();
    for (const auto& object : m_listMobile) object->setActive(isPlain);
    for (const auto& object : m_listMobileNot) object->setActive(!isPlain);
}

void UIShowOne::onEnabled() {
    // One draw feeds both calls, so the two objects can't end up both shown or both hidden.
    const bool isVIP = engine::random::range(0, 2) == 0;
    m_objectVIP->setActive(isVIP);
    m_objectWing->setActive(!isVIP);
}

}
