/*
 * Runs a boss's minion as a state machine. Init places it under the runner and starts the fade-in;
 * from then on onFrame lets Act advance the current state, while ChangeState does what belongs to
 * entering a new one. After the rush, attacking and idling alternate. OnHurt breaks in from
 * outside, either with a short hurt state that leads back to the earlier one or with death, after
 * which the minion returns to its pool.
 */
#include "game/bosses/fight/summoned_enemy.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/enemies/enemy_clips.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/ui/panels/show.h"

#include "engine/physics/collider.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE_ENUM(SummonedEnemy::State, 渐隐出现, 向玩家冲过来, 攻击, 待机, 死亡, 受伤)

DESCRIBE(SummonedEnemy, Component,
         FIELDS(Health, AtkPoint, MoveSpeed, curHealth, col, ani, moveRenderer, showClip, moveClip,
                attackClip, idleClip, hurtClip, dieClip, showEffect, attackTime, attackDistance, attackHeight,
                idleTime, hurtEffect, dieEffect, normalMaterial, fadeMaterial, hurtSoundId, sightingEffect,
                minScaleDis, minScale, initScale)
             FIELDS(target, self, moveTargetOffset, Timer, hasAttack, state, prestate, attack_localWaitPos)
                 METHODS(Init, OnHurt, ShowHurtEffect, CheckEnemyDead, ChangeState, UpdateAlphaColor,
                         PlayHurtSound, PlayDeadSound))

using namespace enemyClips;

void SummonedEnemy::onWake() {
    // Read once, before Scale changes it. Only x is kept, as the scale is applied evenly to all
    // axes.
    initScale = object().localScale().x;
}

void SummonedEnemy::Init(float health, float attack, float movespeed) {
    Health = health;
    AtkPoint = attack;
    MoveSpeed = movespeed;
    self = &object();
    state = State::渐隐出现;
    // It can't be touched while it fades in; BeginRush switches the collider on.
    col->setEnabled(false);
    // The material goes on before the alpha is set, because UpdateAlphaColor writes to whatever
    // material the renderer has at that moment.
    if (fadeMaterial) {
        moveRenderer = ani->object().getBelow<engine::Renderer>();
        SetMaterial(fadeMaterial);
        UpdateAlphaColor(0);
    }
    show(showEffect, true);
    Timer = 0;
    curHealth = Health;
    show(sightingEffect, false);
    const Ref<SceneObject> runner = PlayerControl::Instance()->trans;
    // From here on localPosition() is measured from the runner, so the minion keeps up with him by
    // itself.
    self->setParent(runner);
    self->lookAt(runner->position());
    show(dieEffect, false);
    show(hurtEffect, false);
}

void SummonedEnemy::ChangeState(State s) {
    // Remembered for the hurt state, which returns to it. The new state is stored only after the
    // switch, when the entry steps are done.
    prestate = state;
    switch (s) {
    case State::渐隐出现:
        break;
    case State::向玩家冲过来:
        BeginRush();
        break;
    case State::攻击:
        attack_localWaitPos = PlayerControl::Instance()->trans->pointToLocal(self->position());
        play(ani, attackClip);
        queue(ani, idleClip);
        hasAttack = false;
        Timer = 0;
        break;
    case State::待机:
        Timer = 0;
        if (!isPlaying(ani, idleClip)) play(ani, idleClip);
        break;
    case State::死亡:
        show(dieEffect, true);
        play(ani, dieClip);
        if (!fadeMaterial) break;
        SetMaterial(fadeMaterial);
        UpdateAlphaColor(1);
        break;
    case State::受伤:
        play(ani, hurtClip);
        break;
    }
    state = s;
}

void SummonedEnemy::BeginRush() {
    target = PlayerControl::Instance()->trans;
    play(ani, moveClip);
    col->setEnabled(true);
    show(sightingEffect, true);
    show(showEffect, false);
    // The goal lies on the line from the runner to the minion, attackDistance away from him. From
    // (3, 0, 4) with attackDistance 2 it is (1.2, attackHeight, 1.6).
    const Vector3 way = self->localPosition().normalized(); // as the runner sees it
    moveTargetOffset = {way.x * attackDistance, attackHeight, way.z * attackDistance};
}

// ---------------------------------------------------------------- each frame

void SummonedEnemy::onFrame() {
    // self is empty until Init has run, so an unused minion does nothing.
    if (!self) return;
    const bool isPaused = Master::GameState() == GameState::Pause;
    hold(ani, isPaused);
    if (isPaused) return;
    Act();
    Scale();
}

void SummonedEnemy::Act() {
    const float dt = engine::frame::delta();
    switch (state) {
    case State::渐隐出现:
        // Alpha follows the progress of the clip from 0 to 1. When nothing plays any more, or
        // there is no showClip, the rush begins at once.
        if (const auto* clip = find(ani, showClip); clip && isPlaying(ani))
            return UpdateAlphaColor(clip->normalizedTime());
        SetMaterial(normalMaterial);
        return ChangeState(State::向玩家冲过来);
    case State::向玩家冲过来: {
        const Vector3 place = self->localPosition();
        self->setLocalPosition(place + (moveTargetOffset - place).normalized() * (MoveSpeed * dt));
        // Arrival counts from less than 1 unit away, as a step rarely ends exactly on the goal.
        if (distance(self->localPosition(), moveTargetOffset) < 1) ChangeState(State::攻击);
        return;
    }
    case State::攻击:
        return Attack(dt);
    case State::待机:
        Timer += dt;
        if (Timer >= idleTime) ChangeState(State::攻击);
        return;
    case State::死亡:
        // The same clip progress, turned round, fades it out. Only then does it go back to the
        // pool.
        if (const auto* clip = find(ani, dieClip); clip && isPlaying(ani))
            return UpdateAlphaColor(1 - clip->normalizedTime());
        show(dieEffect, false);
        SpawnManager::Instance()->PutbackSpawnObject(self);
        return;
    case State::受伤:
        if (isPlaying(ani)) return;
        show(hurtEffect, false);
        // The earlier state is entered anew: an interrupted attack starts over with Timer at 0,
        // and a rush works out its goal again from the present place.
        ChangeState(prestate);
    }
}

void SummonedEnemy::Attack(float dt) {
    Timer += dt;
    // attackTime is a share of the clip: with a clip of 2 seconds and 0.4, the hit falls at 0.8
    // seconds and idling starts at 2. hasAttack limits it to one hit per attack.
    if (!hasAttack && Timer >= length(attackClip) * attackTime) {
        hasAttack = true;
        // The cast drops any fraction of AtkPoint.
        const CharacterGetHurtEvent hurt(static_cast<int32_t>(AtkPoint));
        GameEventDispatcher::dispatcherEvent(engine::Value(this), &hurt);
    }
    if (Timer >= length(attackClip)) ChangeState(State::待机);
}

// Only before the runner.
void SummonedEnemy::Scale() {
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    const Vector3 way = self->position() - runner.position();
    const float ahead = dot(runner.forward(), way);
    // While isRunAfter() holds the sides are swapped, and a minion behind the runner is the one
    // that gets scaled.
    if (runningLevel::isRunAfter() ? ahead > 0 : ahead < 0) return;
    const float away = way.length();
    // Grows evenly with the distance and meets initScale at minScaleDis without a jump. With
    // minScale 0.5, initScale 1 and minScaleDis 10, a distance of 4 gives 0.7. A minScaleDis of 0
    // never reaches the division.
    const float scale =
        away < minScaleDis ? minScale + away * (initScale - minScale) / minScaleDis : initScale;
    self->setLocalScale(Vector3::one() * scale);
}

void SummonedEnemy::SetMaterial(const std::shared_ptr<engine::Material>& material) {
    if (moveRenderer) moveRenderer->setMaterial(material);
}

void SummonedEnemy::UpdateAlphaColor(float alpha) {
    if (moveRenderer) moveRenderer->material()->setNumber("_Alpha", alpha);
}

// ---------------------------------------------------------------- hits

void SummonedEnemy::OnHurt(int32_t attack) {
    // Further hits on a dead minion are ignored, so death isn't started twice.
    if (curHealth <= 0) return;
    curHealth -= static_cast<float>(attack);
    if (curHealth <= 0) {
        PlayDeadSound(hurtSoundId);
        col->setEnabled(false);
        show(sightingEffect, false);
        ChangeState(State::死亡);
        return;
    }
    PlayHurtSound(hurtSoundId);
    show(hurtEffect, true);
    // A hit during the hurt state costs health but doesn't enter it again; otherwise prestate
    // would become the hurt state itself and there would be no way back.
    if (state != State::受伤) ChangeState(State::受伤);
}

void SummonedEnemy::PlayHurtSound(int32_t soundId) const {
    MusicManager::PlayTouchEnemy(soundId);
}

void SummonedEnemy::PlayDeadSound(int32_t soundId) const {
    MusicManager::PlayTouchEnemyDie(soundId);
}

}
