/*
 * Answers a touch of the Ground layer with an effect: a ray straight down finds the point on the
 * road, and without a hit nothing is made.
 */
#include "game/obstacles/obstacle/on_hit_ground.h"

#include "game/core/log/tobrin_log.h"

#include "engine/physics/physics.h"

#include <cmath>

namespace game {

DESCRIBE(OnHitGround, Component, FIELDS(particle))

void OnHitGround::onTriggerEnter(engine::Collider& other) {
    TobrinLog::Log(other.object().name());
    if (other.object().layer() != engine::layers::find("Ground") || !particle) return;
    engine::physics::Hit hit;
    const engine::Ray down{object().position(), -Vector3::up()};
    if (engine::physics::raycast(down, INFINITY, hit, engine::layers::mask({"Ground"})))
        engine::clone(*particle, hit.point, {}).setActive(true);
}

}
