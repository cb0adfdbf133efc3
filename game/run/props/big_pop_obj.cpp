/*
 * Throws a bubble ahead of its caster and bursts it at a point fixed at the throw. setBuffInfo
 * aims and starts the flight, onFrame steers until the point is near, and obomb swaps movement for
 * a trigger that hits runners. Vanish removes the bubble 3 seconds of run after the throw, whether
 * it has burst or not. isCanMove and isActiveCollider mark the two phases.
 */
#include "game/run/props/big_pop_obj.h"

#include "game/core/log/tobrin_log.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/props/touching_runner.h"
#include "game/run/rules/master.h"
#include "game/run/rules/seconds_of_run.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_control.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(BigPopObj, Component,
         FIELDS(mTrans, isStart, info, isCanMove, targetDis, throwHeight, speedMultiple, popPrefab, targetPos,
                isActiveCollider) METHODS(obomb))

void BigPopObj::onWake() {
    mTrans = &object();
}

// Needs an info with a caster, because Aim reads both unchecked, and must come after onWake, which
// sets mTrans.
void BigPopObj::setBuffInfo(std::shared_ptr<BuffPropInfo> prop) {
    constexpr float lifetime = 3; // seconds
    info = std::move(prop);
    isActiveCollider = false;
    isCanMove = isStart = true;
    Aim();
    startRoutine(Vanish(lifetime));
}

Routine BigPopObj::Vanish(float lifetime) {
    co_await secondsOfRun(lifetime);
    engine::destroy(&object());
}

// Between two lanes, on the side of who throws it.
void BigPopObj::Aim() {
    const CharacterControl& caster = *info->buffCatser;
    const SceneObject& runner = caster.object();
    const int32_t lane = caster.character->trackId;
    const bool isLeft = lane == 0 ? engine::random::range(0, 2) == 0 : lane < 0;
    const Vector3 aside = runner.right() * caster.roadWidth;
    // Taking off lane times road width leads back to the middle lane, and half a width then goes
    // to the caster's side. From lane 1 with width 4 that is -4 + 2, so 2 right of the middle; in
    // lane 0 chance picks the side.
    targetPos = runner.position() - aside * static_cast<float>(lane) + aside * (isLeft ? -0.5f : 0.5f) +
                mTrans->forward() * targetDis;
    engine::physics::Hit hit;
    const engine::Ray down{targetPos + Vector3::up() * 100, -Vector3::up()};
    if (engine::physics::raycast(down, 1000, hit, engine::layers::mask({"Ground"})))
        targetPos = hit.point - Vector3::up() * 1.5f;
}

void BigPopObj::onFrame() {
    if (!isCanMove || !info->buffCatser || Master::GameState() == GameState::Pause) return;
    const float left = distance(mTrans->position(), targetPos);
    // The bubble counts as arrived within 2 units, as a tilted path need not pass through the
    // point itself.
    if (left < 2) {
        TobrinLog::Log("爆炸");
        return obomb();
    }
    // The pitch is at least 45, so throwHeight caps it: at 17 the tilt is 17 degrees for the whole
    // flight.
    const float pitch = 45 * std::max(1.0f, left / targetDis);
    mTrans->lookAt(targetPos);
    mTrans->setRotation(mTrans->rotation() * Quaternion::euler(-std::min(pitch, throwHeight), 0, 0));
    // A caster speed of 20 times 3 over 0.02 seconds gives a step of 1.2, never longer than the
    // way left.
    const float way = info->buffCatser->GetCurrentSpeed() * speedMultiple * engine::frame::delta();
    mTrans->move(mTrans->forward() * std::min(way, left), false);
}

// Clearing isCanMove keeps onFrame from bursting it again.
void BigPopObj::obomb() {
    isActiveCollider = true;
    isCanMove = false;
    if (!popPrefab) return;
    SceneObject& burst = engine::clone(*popPrefab, mTrans);
    burst.setLocalPosition({});
    burst.setLocalEulerAngles({0, 0, -180});
    burst.setActive(true);
    const auto reach = burst.get<engine::SphereCollider>();
    if (!reach) return;
    // The burst's sphere is copied onto the bubble's own object, where this component receives the
    // touches; its values must be read before the original is destroyed.
    auto& trigger = object().add<engine::SphereCollider>();
    trigger.setTrigger(true);
    trigger.setCenter(reach->center());
    trigger.setRadius(reach->radius());
    engine::destroy(reach);
}

// Nothing is switched off after a hit, so one burst can catch several runners, with buffReciever
// overwritten for each.
void BigPopObj::onTriggerEnter(engine::Collider& other) {
    const Ref<CharacterControl> runner = touchingRunner(other);
    if (!isActiveCollider || !runner || runner == info->buffCatser) return;
    TobrinLog::Log(engine::str("popPrefab: ", runner->object().name()));
    info->buffReciever = runner;
    if (const Ref<CharacterManager> race = CharacterManager::Instance()) race->bigPopHitCharacter(*info);
}

}
