/*
 * Flies a missile in two phases split by isStart: it hovers over its caster for stayTime, then
 * chases buffReciever. Without a receiver it flies straight on and is destroyed after 5 seconds. A
 * hit goes to the race manager through hitTarget, and onRemoved clears the manager's mark for a
 * rival's missile however the missile ended.
 */
#include "game/run/props/seeker_bomb_obj.h"

#include "game/modes/prop_race/character_manager.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/rules/master.h"
#include "game/run/rules/seconds_of_run.h"
#include "game/run/runner/character_control.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(SeekerBombObj, Component,
         FIELDS(speed, stayTime, mTrans, info, isStart, autoDetroyTime) METHODS(hitTarget))

void SeekerBombObj::onWake() {
    mTrans = &object();
}

void SeekerBombObj::setBuffInfo(std::shared_ptr<BuffPropInfo> prop) {
    info = std::move(prop);
    // Without an info there is nobody to hover over or chase, so the object is only scheduled for
    // removal.
    if (!info) return engine::destroy(&object(), 3);
    // A stayTime of 0 or less skips the hover and flies at once.
    isStart = stayTime <= 0;
    if (!isStart) startRoutine(Hover());
}

Routine SeekerBombObj::Hover() {
    co_await secondsOfRun(stayTime);
    isStart = true;
}

void SeekerBombObj::onFrame() {
    if (Master::GameState() == GameState::Pause) return;
    constexpr float pursuit = 150, strayPace = 50, strayTime = 5;
    const float dt = engine::frame::delta();
    if (!isStart) {
        if (!info || !info->buffCatser) return;
        const SceneObject& caster = info->buffCatser->object();
        // Set anew each frame, so the missile keeps 4 units above a moving caster.
        return mTrans->setPosition(caster.position() + caster.up() * 4);
    }
    if (info && info->buffReciever) {
        const Vector3 target = info->buffReciever->object().position();
        mTrans->lookAt(target);
        // At 150 units a second, a frame of 0.02 seconds moves it 3 units, and it stops at the
        // target instead of passing it.
        mTrans->setPosition(engine::moveTowards(mTrans->position(), target, pursuit * dt));
        if (distance(mTrans->position(), target) <= speed) hitTarget();
        return;
    }
    // Speed 3 times 50 is again 150 units a second. The time counted here isn't reset if a
    // receiver turns up later.
    mTrans->move(mTrans->forward() * (speed * strayPace * dt), false);
    autoDetroyTime += dt;
    if (autoDetroyTime >= strayTime) engine::destroy(&object());
}

void SeekerBombObj::hitTarget() {
    isStart = false;
    const Ref<CharacterManager> race = CharacterManager::Instance();
    if (race && info && info->buffReciever) race->seekerBombHitCharacter(*info);
    engine::destroy(&object());
}

void SeekerBombObj::onRemoved() {
    // A caster who no longer exists counts as a rival, so the mark is cleared then too. The info
    // must be read before it is dropped below.
    const bool isPlayers = info && info->buffCatser && info->buffCatser->IsPlayer();
    if (info && !isPlayers && CharacterManager::instance) CharacterManager::instance->isNpcSeekerBomb = false;
    info = nullptr;
    isStart = false;
}

}
