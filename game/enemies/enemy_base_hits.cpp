/*
 * Takes hits for the enemy and passes its own touch on to the runner. OnHurt and OnSkillHurt each
 * have their own conditions and both lead to EnemyHurt, which lowers the hp kept in the logic and
 * chooses between the hurt and the dead state. A touch goes from onTriggerEnter to AttackPlayer as
 * an event. Recycle gives the object back to the pool and tells those who follow it.
 */
#include "game/core/log/tobrin_log.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/enemies/defend/defend_enemy_obstacle.h"
#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_lost_item_manager.h"
#include "game/enemies/enemy_manager.h"
#include "game/enemies/hp_bar_ctrl.h"
#include "game/enemies/kinds/mouse_enemy.h"
#include "game/enemies/logics/defend_enemy_logic.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/types.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/tasks/chains/task_manager.h"
#include "game/track/data/enemy_records.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/physics/collider.h"

#include <algorithm>
#include <utility>

// What happens to it and by it: hits, the touch of the runner, its way back to the pools.
namespace game {

// A refused hit returns before the camera or the hp is touched.
bool EnemyBase::OnHurt(float attack, bool isLeft) {
    if (CheckEnemyDead() || !IsHurtEnabled() || isPushEnemy || (isTutorial && !canTutorialSlide))
        return false;
    if (CameraFollow::Instance) CameraFollow::Instance->upDownEffect.Refresh();
    EnemyHurt(attack, isLeft);
    return true;
}

void EnemyBase::OnSkillHurt(float attack, bool isLeft) {
    if (isTutorial) return;
    // A defender takes the skill only if CheckEnemyData holds, and a protected one only while its
    // slide collider is on.
    if (const auto* defender = dynamic_cast<const DefendEnemyLogic*>(enemyLogic.get()))
        if (!defender->CheckEnemyData() ||
            (defender->IsSkillProtected() && !(slideCollider && slideCollider->isEnabled())))
            return;
    TobrinLog::Log(object().name() + " 受到技能伤害：" + engine::str(attack));
    if (CheckEnemyDead()) return;
    // When this returns true the hit is spent on it and EnemyHurt isn't reached.
    if (enemyLogic->mouseEnemy && enemyLogic->mouseEnemy->MouseBarrelDead()) return;
    EnemyHurt(attack, isLeft);
}

void EnemyBase::EnemyHurt(float attack, bool isLeft) {
    float& hp = enemyLogic->hp;
    if (CanLostBlood()) {
        // Kept from going under 0: 30 hp and an attack of 50 leave 0. The bar gets a share of the
        // full HP, so 20 left of 100 shows 0.2.
        hp = std::max(0.0f, hp - attack);
        if (hpbar) hpbar->SetValue(hp / HP);
        const Ref<PlayerControl> player = PlayerControl::Instance();
        player->ShowAction(AnimatorEventType::Attack, player->equipId != -1);
    }
    if (enemySound) enemySound->PlayHurtSound(hurtSoundId);
    // An enemy that can't lose blood keeps its hp and still goes through the hurt state.
    if (hp > 0) {
        isHurtDirLeft = isLeft;
        PlayEffect(hurtEffect);
        HandleMessage(State_Hurt);
        return;
    }
    if (hpbar) hpbar->object().setActive(false);
    if (enemySound) enemySound->PlayDeadSound(hurtSoundId);
    SetSighted(false);
    LostCoin(coinStart ? coinStart->position() : trans->position(),
             PlayerControl::Instance()->trans->rotation());
    Vector3 ground;
    // Settled before HandleMessage, because EnterDead chooses between the flying and the ordinary
    // clips by it. With no ground below, it dies the ordinary way.
    needDropToGroundWhenDie = needDropToGroundWhenDie && FindGround(ground);
    HandleMessage(State_Dead);
    hurtAttribute.HideHurtEffect();
    if (EnemyManager::instance) EnemyManager::instance->Refresh();
    LeaveTutorial();
}

void EnemyBase::LostCoin(Vector3 position, Quaternion rotation) {
    if (EnemyLostItemManager::instance)
        EnemyLostItemManager::instance->CreateCoin(m_lostCoin, position, rotation);
    if (const Ref<LevelModelManager> level = LevelModelManager::Instance)
        if (level->CompareEnemyTarget(enemyId)) level->AddLevelTargetProgress(1);
}

void EnemyBase::Recycle() {
    LeaveTutorial();
    SpawnManager::Instance()->PutbackSpawnObject(&object());
    RemoveEnemyList();
    if (const Ref<TaskManager> tasks = TaskManager::instance) tasks->SetTargetEnemy(enemyId);
}

void EnemyBase::RemoveEnemyList() {
    // The delegate is emptied before it is called, so its listener hears of this enemy once,
    // though both a death and Recycle come here, and even if the listener leads back here.
    std::exchange(RemoveEnemyEvt, {})(this);
}

void EnemyBase::LeaveTutorial() {
    // The flag is cleared even without a manager, and a second call does nothing.
    if (std::exchange(isTutorial, false) && EnemyManager::instance)
        EnemyManager::instance->RemoveTutorialEnemy(this);
}

void EnemyBase::AttackPlayer() {
    if (EnemyManager::instance && !EnemyManager::instance->IsPlayerHurt) return;
    const CharacterGetHurtEvent hurt(1);
    // The event lives on this stack, so a listener mustn't keep the pointer after the call.
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &hurt);
}

void EnemyBase::onTriggerEnter(engine::Collider& other) {
    if (!enemyLogic || CheckEnemyDead()) return;
    const Ref<MouseEnemy> mouse = enemyLogic->mouseEnemy;
    // A defender touches only waiting obstacles and never hurts the runner here. One whose mouse
    // isn't shown is treated like the other enemies.
    if (const auto* defender = dynamic_cast<const DefendEnemyLogic*>(enemyLogic.get());
        defender && !(mouse && !mouse->isShowMouse)) {
        const auto obstacle = other.object().get<DefendEnemyObstacle>();
        if (defender->isHitObstacale() && obstacle && obstacle->curState == DefendEnemyObstacle::State_Wait)
            obstacle->SetState(DefendEnemyObstacle::State_Hit);
        return;
    }
    if (other.object().tag() != "Player" || other.object().name() != "Player") return;
    AttackPlayer();
    if (mouse) mouse->MouseBarrelDead();
}

}
