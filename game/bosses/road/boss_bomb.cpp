/*
 * Lets a bomb bob around the height at which it began and replaces it with an explosion on the
 * first touch.
 */
#include "game/bosses/road/boss_bomb.h"

#include "game/pickups/boxes/bobbing.h"
#include "game/run/rules/run_scope.h"

namespace game {

DESCRIBE(BossBomb, Component, FIELDS(Self, WaterClip, TempPos, explosion, ks) METHODS(GetCurve))

void BossBomb::onFirstFrame() {
    Self = &object();
    TempPos = object().position();
}

void BossBomb::onFrame() {
    const Vector3 place = object().localPosition();
    object().setLocalPosition({place.x, TempPos.y + bob(object(), WaterClip), place.z});
}

void BossBomb::onTriggerEnter(engine::Collider&) {
    // Placed under the run's things and not under the bomb, which is destroyed next.
    engine::clone(*explosion, object().position() + Vector3::up(), Quaternion(), &RunScope::things());
    engine::destroy(&object());
}

void BossBomb::GetCurve() {
    ks = makeBob(WaterClip);
}

}
