/*
 * Runs one enemy of a turn-based fight as a state machine: it stands, attacks on a cooldown, dies,
 * waits out a delay and goes back to SpawnManager. initData fills it from its placer;
 * setEnemyActived(true) then starts its frames and makes it the shared instance that OnHeal
 * reaches. While the game runs, a frame moves the state, checks whether an attack clip has passed
 * its moment of impact, and fades the hurt flash. OnHurt lowers the health and at zero starts the
 * way through Dead and Recycle to OnDead, which runs the callback.
 */
#include "game/arena/battle/enemy_turn_based.h"

#include "game/arena/battle/enemy_turn_based_control.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/values/dynamic_data.h"
#include "game/enemies/enemy_clips.h"
#include "game/enemies/hp_bar_ctrl.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/tasks/chains/task_manager.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/render/material.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE_ENUM(EnemyTurnBased::TypeEnemyTurnBasedState, Stand, Attack, Dead, Recycle)
DESCRIBE(EnemyTurnBased, Component,
         FIELDS(uiOneButton, m_animaiton, animationStand, animationAttack, animationHurt, animationDead,
                attackFrame, m_isAttack, m_isInterruptByHurt, m_deadDelayTime, m_objectDeadEffect,
                m_objectHurtEffect, m_renderHurt, m_FhurtDuration, m_FhurtMax, m_FhurtSpeed, m_minSize, blood)
             FIELDS(enemyID, m_HP, m_HPMAX, m_level, m_attackCD, m_attackCDMax, m_attack, m_damageAdd,
                    m_damageAddTmp, m_dropType, m_dropCount)
                 FIELDS(m_state, m_animationClip, m_progressCur, m_progressPre, m_deadTime, m_FhurtTime,
                        m_isShaderUp, m_vec3LoaclScale, m_isActived)
                     METHODS(OnHurt, initHP, setEnemyActived, SetState, OnDead, OnHeal, OnHeal1, getHPMAX,
                             CheckEnemyDead, initDataForNext, UpdateLogic, ShowUIHurt, ShowUIDead))

namespace {

using State = EnemyTurnBased::TypeEnemyTurnBasedState;

void burst(const Ref<SceneObject>& effect) {
    if (!effect) return;
    effect->setActive(true);
    CharacterControl::PlayEffect(effect);
}
void hide(const Ref<SceneObject>& effect) {
    if (effect) effect->setActive(false);
}

}

void EnemyTurnBased::onWake() {
    m_vec3LoaclScale = object().localScale();
}

void EnemyTurnBased::onDisabled() {
    initDataForNext();
    if (instance == this) instance = nullptr;
}

// The cooldown starts full. initDataForNext is virtual and comes last, so a derived enemy's own
// reset runs from here too, with the placer's values already copied.
void EnemyTurnBased::initData(EnemyTurnBasedControl& placer) {
    m_attackCD = m_attackCDMax = placer.enemyAttackCD;
    m_dropType = placer.deadDropType;
    m_dropCount = placer.deadDropCount;
    m_attack = placer.enemyAttack;
    m_damageAdd = placer.damageAdd;
    m_damageAddTmp = 0;
    enemyID = placer.enemyID;
    initHP(static_cast<float>(placer.enmeyHP));
    initDataForNext();
}

void EnemyTurnBased::initHP(float hp) {
    m_HP = m_HPMAX = hp;
    // 300 health makes level 3; 50 gives less than one and is raised to 1. The bar works in
    // fractions, so it starts at 1 of 1, in line with the m_HP / m_HPMAX sent later.
    m_level = std::max(1, engine::toInt(hp / 100));
    if (blood) blood->SetInitValue(1, 1, m_level);
}

void EnemyTurnBased::initDataForNext() {
    m_FhurtTime = 0;
    m_isActived = false;
    hide(m_objectDeadEffect);
    hide(m_objectHurtEffect);
    if (const auto material = hurtMaterial()) material->setColor({1, 1, 1, 0});
    SetState(State::Stand);
}

// Turning an enemy off leaves instance as it is; the places that clear it first check that it
// still points to this enemy, so a successor isn't lost.
void EnemyTurnBased::setEnemyActived(bool isActived) {
    m_isActived = isActived;
    if (isActived) instance = this;
}

// ---------------------------------------------------------------- what it does

void EnemyTurnBased::SetAnimation(const Clips& clips) {
    // A hurt clip doesn't break off a strike, or the strike's moment of impact might not be
    // reached. The lists are compared by address, so callers must pass the member itself, not a
    // copy.
    const bool isStriking = std::ranges::find(animationAttack, m_animationClip) != animationAttack.end();
    if (!m_animaiton || clips.empty() || (&clips == &animationHurt && isStriking)) return;
    m_animationClip = engine::random::pick(clips);
    if (enemyClips::play(m_animaiton, m_animationClip)) m_animaiton->rewind(m_animationClip->name());
}

void EnemyTurnBased::SetState(TypeEnemyTurnBasedState state) {
    // A dying enemy is still active and can be hit again; this keeps a late blow from restarting
    // the death clip, its effect and the wait.
    if (state == State::Dead && (m_state == State::Dead || m_state == State::Recycle)) return;
    if (state == State::Attack && !m_isAttack) state = State::Stand;
    m_state = state;
    // -1 lies before the start of a clip, so a moment of 0 still counts as passed at the first
    // check.
    m_progressCur = m_progressPre = -1;
    switch (state) {
    case State::Stand:
        return SetAnimation(animationStand);
    case State::Attack:
        return SetAnimation(animationAttack);
    case State::Dead:
        SetAnimation(animationDead);
        return burst(m_objectDeadEffect);
    case State::Recycle:
        m_deadTime = DynamicData::RunTime() + m_deadDelayTime;
    }
}

void EnemyTurnBased::onFrame() {
    if (!Master::IsGameRun() || !m_isActived) return;
    UpdateLogic();
    // UpdateLogic may have ended in OnDead, which gives the object back; the hit check and the
    // flash must not run on it after that.
    if (!m_isActived) return;
    CheckHit();
    Flash();
}

void EnemyTurnBased::Idle() {
    if (m_animationClip && !enemyClips::isPlaying(m_animaiton)) SetAnimation(animationStand);
}

// Time beyond zero is dropped: with m_attackCDMax 10, a cooldown that ends at -0.02 begins again
// at 10, not 9.98. SetState(Attack) starts a strike of its own and leaves this clock alone.
void EnemyTurnBased::UpdateAttack() {
    m_attackCD -= engine::frame::delta();
    if (m_attackCD <= 0) {
        m_attackCD = m_attackCDMax;
        SetAnimation(animationAttack);
    }
    Idle();
}

void EnemyTurnBased::UpdateLogic() {
    switch (m_state) {
    case State::Stand:
        return Idle();
    case State::Attack:
        return UpdateAttack();
    case State::Dead:
        if (!m_animaiton || (m_animationClip && !enemyClips::isPlaying(m_animaiton)))
            SetState(State::Recycle);
        return;
    case State::Recycle:
        if (DynamicData::RunTime() >= m_deadTime) OnDead();
    }
}

// The blow lands in the frame whose step crosses the clip's moment: with 0.5, going from 0.48 to
// 0.52 hits, and the next step, which starts at 0.52, doesn't.
void EnemyTurnBased::CheckHit() {
    const auto clip = enemyClips::find(m_animaiton, m_animationClip);
    if (!clip) return;
    m_progressCur = static_cast<float>(clip->time);
    const auto attack = std::ranges::find(animationAttack, m_animationClip);
    if (m_state == State::Attack && attack != animationAttack.end()) {
        // attackFrame runs parallel to animationAttack; at() throws if a clip has no entry, so
        // both lists must grow together.
        const float moment = attackFrame.at(static_cast<size_t>(attack - animationAttack.begin()));
        if (m_progressPre < moment && moment <= m_progressCur)
            PlayerControl::Instance()->OnHurtTurnBased(engine::toInt(m_attack));
    }
    m_progressPre = m_progressCur;
}

// ---------------------------------------------------------------- blows

std::shared_ptr<engine::Material> EnemyTurnBased::hurtMaterial() const {
    return m_renderHurt ? m_renderHurt->material() : nullptr;
}

void EnemyTurnBased::Flash() {
    const auto material = hurtMaterial();
    if (!material) return;
    const Color color = material->color();
    if (DynamicData::RunTime() > m_FhurtTime) {
        if (color.a != 0) material->setColor(color.withAlpha(0));
        return;
    }
    // Alpha swings between 0 and m_FhurtMax, starting from what the material holds now. With a
    // maximum of 1, speed 4 and frames of 0.1 s, 0.9 goes to 1.3, is held at 1 and turns, then
    // falls to 0.6.
    const float alpha = color.a + (m_isShaderUp ? 1 : -1) * m_FhurtSpeed * engine::frame::delta();
    if (alpha >= m_FhurtMax) m_isShaderUp = false;
    if (alpha <= 0) m_isShaderUp = true;
    material->setColor(color.withAlpha(engine::clamp(alpha, 0.0f, m_FhurtMax)));
}

void EnemyTurnBased::OnHurt(float damage, int32_t skillID) {
    if (!m_isActived) return;
    MusicManager::PlayOneShotGame("turnbasedEnemyHurt");
    constexpr int32_t defenceBreaker = 1;
    // Defence breaks before the damage is counted, so this same blow profits. With m_damageAdd
    // 0.25 and damage 20, the first blow of this skill takes 25, the second 30.
    if (skillID == defenceBreaker) BreakDefence();
    m_FhurtTime = DynamicData::RunTime() + m_FhurtDuration;
    m_HP = std::max(0.0f, m_HP - (m_damageAddTmp + 1) * damage);
    if (blood) blood->SetValue(m_HP / m_HPMAX);
    if (m_isInterruptByHurt) {
        SetAnimation(animationHurt);
        burst(m_objectHurtEffect);
    }
    if (m_HP > 0) return;
    // Heals must no longer reach the dying enemy, but m_isActived stays on, because onFrame still
    // has to drive the death clip and the wait.
    if (instance == this) instance = nullptr;
    SetState(State::Dead);
}

void EnemyTurnBased::BreakDefence() {
    Vector3 scale = object().localScale();
    // Each such blow takes a quarter of the waking scale. From 1 with a minimum of 0.4: 0.75, 0.5,
    // then 0.25 is raised to 0.4; after that the size stays while the damage bonus keeps growing.
    if (scale.x > m_vec3LoaclScale.x * m_minSize) {
        scale -= m_vec3LoaclScale * 0.25f;
        object().setLocalScale(scale.x < m_minSize ? Vector3::one() * m_minSize : scale);
    }
    m_damageAddTmp += m_damageAdd;
    GameHelper::ShowAlertTipStright(
        engine::str(GameHelper::GetStrByCHS("怪物防御力-"), engine::toInt(m_damageAdd * 100 + 0.001f), "%"));
}

void EnemyTurnBased::OnHeal(float fraction) {
    if (instance) instance->OnHeal1(fraction);
}

void EnemyTurnBased::OnHeal1(float fraction) {
    if (!m_isActived) return;
    // The fraction is of full health, not of what is left: with m_HPMAX 200, 0.25 gives back 50,
    // cut off at 200.
    m_HP = std::min(m_HPMAX, m_HP + m_HPMAX * fraction);
    if (blood) blood->SetValue(m_HP / m_HPMAX);
}

void EnemyTurnBased::OnDead() {
    m_deadTime = 0;
    // Set directly, since SetState would begin a stand clip on an enemy about to be given back.
    m_state = State::Stand;
    m_isActived = false;
    if (instance == this) instance = nullptr;
    SpawnManager::Instance()->PutbackSpawnObject(&object());
    // The member is emptied before the call, so the callback runs once and may set a new one
    // without losing it. By then the enemy has already been handed to SpawnManager.
    std::exchange(m_callback, {})(this);
    if (TaskManager::instance) TaskManager::instance->SetTargetEnemy(enemyID);
}

}
