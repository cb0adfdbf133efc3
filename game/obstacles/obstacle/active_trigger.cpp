/*
 * Passes the player's entry into a trigger volume on to the ObstacleComponent of the direct
 * parent. The collider is switched off at that entry, so it fires once until the component is
 * enabled again.
 */
#include "game/obstacles/obstacle/active_trigger.h"

#include "game/obstacles/obstacle/obstacle_component.h"

#include "engine/physics/collider.h"

namespace game {

DESCRIBE(ActiveTrigger, Component)

void ActiveTrigger::onEnabled() {
    if (auto collider = object().get<engine::Collider>()) collider->setEnabled(true);
}

void ActiveTrigger::onTriggerEnter(engine::Collider& other) {
    if (other.object().tag() != "Player") return;
    object().get<engine::Collider>()->setEnabled(false);
    auto obstacle = object().parent() ? object().parent()->get<ObstacleComponent>() : nullptr;
    if (obstacle) obstacle->ActiveTriggerResult();
}

}
