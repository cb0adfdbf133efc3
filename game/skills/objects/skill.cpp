/*
 * Drives a skill object through one use. An Init call hands one of the three logics to Take, which
 * makes it curLogic; OnStart then starts it and clears the surroundings of the runner, and onFrame
 * asks it each frame whether it is done. Once it is, the object goes back to SpawnManager.
 * playSkill marks the time between, and tells onDisabled whether the use was cut short.
 */
#include "game/skills/objects/skill.h"

#include "game/pickups/spawn_manager.h"
#include "game/pickups/types.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"
#include "game/skills/objects/skill_hits.h"
#include "game/skills/skill_manager.h"

#include "engine/physics/physics.h"
#include "engine/render/particles.h"

namespace game {

DESCRIBE_ENUM(Skill::RoleAniType, 不做技能动作, 一号动作对应人物动画控制器里的SkillAni_1,
              二号动作对应人物动画控制器里的SkillAni_2)
DESCRIBE(Skill, MovementBehaviour,
         FIELDS(skillType, speed, pushMove, fallTrace, spreadCoin, trailRenderers, trailTimes, playSkill,
                roleAniId, useShakeScreen, shakeTime, shakeIntensity, useAccEffect, attackDistance,
                clearDistance) FIELD_AS("curLogic", curLogic, engine::NotStored)
             METHODS(InitPushData, InitSpreadCoinData, OnStart, IsPlaySkill, GetPushObjCount, UseShield,
                     UseMagnet, LetGo))
DESCRIBE(SkillMech, Skill, FIELDS(m_transformTrack))
DESCRIBE(SkillTrigger, Component)

void Skill::onWake() {
    // An empty renderer still gets an entry, so that index i means the same trail in both lists
    // when ResetTrails reads them.
    trailTimes.clear();
    for (const Ref<engine::TrailRenderer>& trail : trailRenderers)
        trailTimes.push_back(trail ? trail->time : 0);
}

// The logic learns its skill and its attack power here, before the caller's own Init and before
// Start; curLogic also decides later who receives touches.
void Skill::Take(const std::shared_ptr<SkillLogicBase>& logic, float attackPoint) {
    logic->SetSkillInfo(this);
    logic->SetAttackPoint(attackPoint);
    curLogic = logic;
}

void Skill::InitPushData(float distance, float attackPoint) {
    Take(pushMove, attackPoint);
    pushMove->Init(distance, speed);
    pushMove->SetShakeCamera(useShakeScreen, shakeTime, shakeIntensity);
    pushMove->SetAttackDistance(attackDistance);
}

void Skill::InitFallTraceData(std::vector<Ref<SceneObject>>& oldList, float distance, int32_t index,
                              float attackPoint) {
    Take(fallTrace, attackPoint);
    fallTrace->Init(oldList, distance, speed, index);
    fallTrace->SetShakeCamera(useShakeScreen, shakeTime, shakeIntensity);
}

void Skill::InitSpreadCoinData(float distance, float attackPoint) {
    Take(spreadCoin, attackPoint);
    spreadCoin->Init(distance, speed);
    spreadCoin->SetAttackDistance(attackDistance);
}

void Skill::OnStart() {
    // Set even without a logic; onFrame then does nothing, and the object stays until something
    // else takes it away.
    playSkill = true;
    if (curLogic) curLogic->Start(180);
    startRoutine(ResetTrails(), "ResetTrails");
    ClearAround();
}

// Else they would lead here from where it was last.
Routine Skill::ResetTrails() {
    const auto setTimes = [this](bool isOn) {
        for (size_t i = 0; i < trailRenderers.size(); ++i)
            if (trailRenderers[i]) trailRenderers[i]->time = isOn ? trailTimes.at(i) : 0;
    };
    // A time of 0 for one frame drops the old trail points; the stored times come back on the next
    // frame.
    setTimes(false);
    co_await engine::nextFrame();
    setTimes(true);
}

void Skill::ClearAround() {
    static const engine::LayerMask layers = engine::layers::mask({"Obstacle", "Enemy"});
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    for (engine::Collider* other : engine::physics::overlapSphere(runner.position(), clearDistance, layers)) {
        // What clear has dealt with is not hurt as well. Without a logic there is no attack power,
        // so the rest is left alone.
        if (skillHits::clear(*other, runner.forward(), runner.up()) || !curLogic) continue;
        if (other->object().layer() == curLogic->enemyLayer)
            skillHits::hurt(other->object(), curLogic->GetAttackPoint());
    }
}

void Skill::onFrame() {
    if (!curLogic || !playSkill || !curLogic->Logic()) return;
    // Lowered before the object goes back: if that disables it, onDisabled must not take a
    // finished use for a broken one and call LetGo.
    playSkill = false;
    SpawnManager::Instance()->PutbackSpawnObject(&object());
}

void Skill::onDisabled() {
    // Disabled in mid-use, for example when the run is torn down, so the logic has to give back
    // what it holds.
    if (playSkill) LetGo();
    playSkill = false;
}

void Skill::LetGo() {
    // Tests the bare instance because the player may already be gone when the object is disabled.
    if (curLogic && PlayerControl::instance) curLogic->LetGo();
}

void Skill::onTriggerEnter(engine::Collider& other) {
    OnTouched(other);
}

void Skill::OnTouched(engine::Collider& other) {
    if (!curLogic) return;
    // Compares pointers, so a touch reaches just the logic in use; a falling strike ignores
    // touches, as it finds its target itself.
    if (curLogic == pushMove) pushMove->DoAttack(other);
    if (curLogic == spreadCoin) spreadCoin->DoAttack(other);
}

void Skill::UseShield() {
    SkillManager::Instance()->UseProp(static_cast<int32_t>(TypeProp::Shield), propSeconds);
}

void Skill::UseMagnet() {
    SkillManager::Instance()->UseProp(static_cast<int32_t>(TypeProp::Magnet), propSeconds);
}

void SkillMech::InitPushData(float distance, float attackPoint) {
    Skill::InitPushData(distance, attackPoint);
    const PlayerControl& player = *PlayerControl::Instance();
    // Lane -1 shifts the track one road width to the left, 0 leaves it in the middle, 1 shifts it
    // to the right.
    const auto lane = static_cast<float>(player.character->trackId);
    m_transformTrack->setLocalPosition(Vector3::right() * (player.roadWidth * lane));
}

void SkillTrigger::onTriggerEnter(engine::Collider& other) {
    if (const auto skill = object().getInParents<Skill>()) skill->OnTouched(other);
}

}
