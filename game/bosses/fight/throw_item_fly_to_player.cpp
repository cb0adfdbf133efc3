/*
 * Moves a thrown item from its appearance to the runner. Init resets it and draws a direction,
 * then onFixedStep leads it through waiting, popping out and flying. The flight ends in Hit, which
 * sends the damage, or in OnHurt, which shoots it down. Either way it goes back to the pool, after
 * a hit at once and after being shot down a second later. timer and bounceTarget are reused by
 * several states with different meanings.
 */
#include "game/bosses/fight/throw_item_fly_to_player.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/ui/panels/show.h"

#include "engine/base/random.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <cmath>

namespace game {

DESCRIBE_ENUM(ThrowItemFlyToPlayer::State, 无, 等待, 蹦出来, 飞向玩家, 死亡)

DESCRIBE(ThrowItemFlyToPlayer, Component,
         FIELDS(obj, hitEffect, DelayTime, flySpeed, flyAcc, bounceLength, Angle, dieEffect, col,
                sightingEffect) FIELDS(self, playerTrans, state, timer, AttackPoint, curHealth, bounceDir,
                                       bounceTarget, bounceCenter, bounceStart, bounceEnd, flyForce, left,
                                       angle, distance, curDis, tempv) METHODS(Init, OnHurt))

void ThrowItemFlyToPlayer::onWake() {
    self = &object();
    // Stays hidden and idle until Init is called.
    for (SceneObject* child : object().children()) child->setActive(false);
    state = State::无;
    playerTrans = PlayerControl::Instance()->trans;
}

void ThrowItemFlyToPlayer::Init(float delayTime, int32_t atk, int32_t health) {
    self = &object();
    for (SceneObject* child : object().children()) child->setActive(false);
    state = State::等待;
    timer = 0;
    DelayTime = delayTime;
    AttackPoint = atk;
    // Sideways either way, but upwards and against z without exception, as b is at least 0.1 and c
    // at most -0.1. The sign of a also picks the side to which the later arc leans.
    const float a = engine::random::range(-0.5f, 0.5f);
    const float b = engine::random::range(0.1f, 1.0f);
    const float c = engine::random::range(-1.0f, -0.1f);
    left = a < 0;
    bounceDir = Vector3(a, b, c).normalized();
    bounceTarget = self->localPosition() + bounceDir * bounceLength;
    flyForce = flySpeed;
    curHealth = static_cast<float>(health);
    // Must follow the loop that hides the children, or obj would vanish again if it is one of
    // them.
    show(obj, true);
    col->setEnabled(false);
    show(sightingEffect, false);
    show(dieEffect, false);
}

void ThrowItemFlyToPlayer::onFixedStep() {
    if (Master::GameState() == GameState::Pause) return;
    const float dt = engine::frame::delta();
    switch (state) {
    case State::无:
        return;
    case State::等待:
        timer += dt;
        if (timer <= DelayTime) return;
        timer = 0;
        state = State::蹦出来;
        return;
    case State::蹦出来:
        return PopOut(dt);
    case State::飞向玩家:
        return Fly(dt);
    case State::死亡:
        timer += dt;
        if (timer < 1) return;
        show(dieEffect, false);
        SpawnManager::Instance()->PutbackSpawnObject(self);
    }
}

void ThrowItemFlyToPlayer::PopOut(float dt) {
    timer += dt;
    // timer is the longest step allowed and keeps growing, so the item speeds up. With steps of
    // 0.02 seconds it moves 0.02, 0.04, 0.06 and so on, and covers 3 units in about 17 steps.
    self->setLocalPosition(engine::moveTowards(self->localPosition(), bounceTarget, timer));
    if (engine::distance(self->localPosition(), bounceTarget) >= 0.2f) return;
    timer = 0;
    state = State::飞向玩家;
    col->setEnabled(true);
    show(sightingEffect, true);
    BeginFlight();
}

// ---------------------------------------------------------------- the flight

// Around a centre that lies off to the side.
void ThrowItemFlyToPlayer::BeginFlight() {
    angle = left ? Angle : -Angle;
    // From now on bounceTarget is the goal of the flight, a fixed point in the runner's space, and
    // no longer the end of popping out.
    bounceTarget = {0, 1.5f, 0.5f};
    const Vector3 place = self->localPosition(), up = Vector3::up();
    distance = engine::distance(place, bounceTarget);
    const Vector3 back = (place - bounceTarget).normalized();
    tempv = cross(back, up);
    // Rounding can push the product slightly past 1, for which asin has no result; hence the
    // clamp.
    float lean = std::asin(std::clamp(-dot(up, back), -1.0f, 1.0f)) * engine::radiansToDegrees;
    if (lean < 0) lean = 90 - lean;
    tempv = (Quaternion::angleAxis(lean - 90, tempv) * -up).normalized();
    tempv = (Quaternion::angleAxis(angle, back) * tempv).normalized();
    // The centre is 0.8 of the distance away from the midpoint: 4 units for a flight of 5.
    bounceCenter = (bounceTarget + place) / 2 + tempv * (distance * 0.8f);
    // Both ends are stored relative to the centre because slerp turns about the origin. Fly adds
    // the centre back.
    bounceStart = place - bounceCenter;
    bounceEnd = bounceTarget - bounceCenter;
}

void ThrowItemFlyToPlayer::Fly(float dt) {
    // The waiting state compared DelayTime but didn't use it up, so its full value is counted down
    // here a second time.
    if (DelayTime > 0) {
        DelayTime -= dt;
        return;
    }
    // Here timer is the share of the arc, worked out anew in each step and not summed. The item
    // advances because flyAcc raises flyForce: at 0.02 seconds a flyForce of 25 puts it halfway.
    timer = dt * flyForce;
    flyForce += flyAcc * dt;
    curDis = engine::distance(self->localPosition(), bounceTarget);
    self->setLocalPosition(slerp(bounceStart, bounceEnd, timer) + bounceCenter);
    // curDis was taken before this step's move, so the hit comes one step after the item gets
    // within 0.5.
    if (curDis < 0.5f) Hit();
}

void ThrowItemFlyToPlayer::Hit() {
    if (hitEffect && !QualityManager::isLow) {
        SceneObject& effect = clone(*hitEffect, &RunScope::things());
        effect.setPosition(self->position());
        effect.setRotation({});
        destroy(&effect, 1);
    }
    const CharacterGetHurtEvent hurt(AttackPoint);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &hurt);
    SpawnManager::Instance()->PutbackSpawnObject(self);
}

void ThrowItemFlyToPlayer::OnHurt(int32_t damage) {
    // Once shot down it ignores further hits, which would restart the second that dieEffect is
    // shown.
    if (curHealth <= 0) return;
    curHealth -= static_cast<float>(damage);
    if (curHealth > 0) return;
    curHealth = 0;
    show(dieEffect, true);
    show(obj, false);
    col->setEnabled(false);
    show(sightingEffect, false);
    timer = 0;
    state = State::死亡;
}

}
