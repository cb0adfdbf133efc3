/*
 * Registers five small components and defines the touch reactions of two: Troublemaker switches
 * off the obstacle it meets, PowerUp switches off itself.
 */
#include "game/obstacles/obstacle/extra_behaviours.h"

#include "game/obstacles/obstacle/obstacle_component.h"

#include "engine/physics/body.h"
#include "engine/physics/collider.h"

namespace game {

DESCRIBE(Troublemaker, Component)
DESCRIBE(PowerUp, Component)
DESCRIBE(AssistComponent, Component, FIELDS(triggerResult, CollisionNPCIdList, up, down, left, right))
DESCRIBE(BounceObstacleFixCollider, Component)
DESCRIBE(ObstacleRecycle, Component, FIELDS(distance))

// A body that code moves meets other volumes.
void Troublemaker::onEnabled() {
    object().getOrAdd<engine::Body>();
}

void Troublemaker::onTriggerEnter(engine::Collider& other) {
    if (other.object().tag() != "Obstacle") return;
    // The collider may sit on a child of the obstacle, so the component is looked for up through
    // the parents.
    if (const auto obstacle = other.object().getInParents<ObstacleComponent>()) obstacle->Deactivate();
}

void PowerUp::onTriggerEnter(engine::Collider& other) {
    if (other.object().tag() == "Player") object().setActive(false);
}

}
