/*
 * Passes on trigger events only for colliders whose own object has a Wanderer; other bodies go
 * through unnoticed.
 */
#include "game/playground/zone.h"

#include "engine/physics/collider.h"
#include "game/playground/wanderer.h"

namespace game {

DESCRIBE(Zone, Component, FIELDS(onEntered, onLeft))

void Zone::onTriggerEnter(engine::Collider& other) {
    if (other.object().get<Wanderer>()) onEntered();
}

void Zone::onTriggerExit(engine::Collider& other) {
    if (other.object().get<Wanderer>()) onLeft();
}

}
