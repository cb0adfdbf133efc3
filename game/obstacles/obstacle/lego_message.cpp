/*
 * Keeps showTrans hidden whenever the component is enabled or disabled, and shows it when
 * onAnimationOver arrives while the parent obstacle has totemsAniID 7. For other ids it stays
 * hidden.
 */
#include "game/obstacles/obstacle/lego_message.h"

#include "game/core/log/tobrin_log.h"
#include "game/obstacles/obstacle/obstacle_component.h"

namespace game {

DESCRIBE(LegoMessage, Component, FIELDS(showTrans) METHODS(onAnimationOver))

void LegoMessage::onEnabled() {
    if (showTrans) showTrans->setActive(false);
}

void LegoMessage::onDisabled() {
    if (showTrans) showTrans->setActive(false);
}

void LegoMessage::onAnimationOver() {
    TobrinLog::Log("onLegoAnimationOver");
    constexpr int32_t figureWithMore = 7;
    const auto parent = object().parent();
    const auto obstacle = parent ? parent->get<ObstacleComponent>() : nullptr;
    if (obstacle && obstacle->totemsAniID == figureWithMore && showTrans) showTrans->setActive(true);
}

}
