/*
 * Looks after enemies as a group: the sounds of successive kills, clearing those around the
 * runner, and the lesson that stops him before groups of enemies. The lesson runs on
 * tutorialIndex, the current group, and enemyTutorialList, its living enemies. A group first has
 * to be full, then empty, before the next one's turn comes. RemoveTutorialEnemy carries out that
 * change and ends the lesson after the last group.
 */
#include "game/enemies/enemy_manager.h"

#include "game/bosses/fight/summoned_enemy.h"
#include "game/bosses/fight/throw_item_fly_to_player.h"
#include "game/enemies/enemy_base.h"
#include "game/enemies/kinds/mouse_enemy.h"
#include "game/enemies/logics/enemy_logic_base.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/player/standing.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/tutorial_manager.h"

#include "engine/base/random.h"
#include "engine/physics/physics.h"

#include <algorithm>
#include <limits>

namespace game {

DESCRIBE(EnemyDeadSoundData, void, FIELDS(count, soundId))
DESCRIBE(EnemyManager, Component,
         FIELDS(maxAttackDistance, lessonDistance, IsPlayerHurt, clearEnemyDistance, enemyTutorialList,
                enemyTutorialCount, maxEnemyDeadCount, enemyDeadSoundData, isEnemyTutorialFull, tutorialIndex,
                enemyDeadCount)
             METHODS(Refresh, ClearEnemy, ShowTutorial, HideTutorial, CheckTutorialEnemyFull,
                     CheckTutorialEnemyEmpty, CheckTutorialEnd, GetEnemyCenterPosition, RecycleAll,
                     RemoveTutorialEnemy, ComparisonShift))

void EnemyManager::onWake() {
    instance = this;
    RunScope::watch(*this);
    // One flag for each group; the checks below use tutorialIndex for both lists.
    isEnemyTutorialFull.assign(enemyTutorialCount.size(), false);
}

// The count goes round from 1 to maxEnemyDeadCount: with 3 it runs 1, 2, 3, 1. A count without a
// sound of its own is silent.
void EnemyManager::Refresh() {
    if (enemyDeadCount <= maxEnemyDeadCount && ++enemyDeadCount > maxEnemyDeadCount) enemyDeadCount = 1;
    const auto sound =
        std::find_if(enemyDeadSoundData.begin(), enemyDeadSoundData.end(),
                     [this](const EnemyDeadSoundData& data) { return data.count == enemyDeadCount; });
    if (sound != enemyDeadSoundData.end()) MusicManager::PlayKillEnemy(sound->soundId);
}

void EnemyManager::ClearEnemy() {
    static const engine::LayerMask layers = engine::layers::mask({"Enemy"});
    const Vector3 center = PlayerControl::Instance()->trans->position();
    for (engine::Collider* collider : engine::physics::overlapSphere(center, clearEnemyDistance, layers))
        ClearAEnemy(*collider);
}

// The first kind found among the parents decides. Health is cut to 1 before the blow, so that one
// hit is enough and the death takes the usual path of being hurt. An enemy without logic, already
// dead or not open to hurt is left alone.
void EnemyManager::ClearAEnemy(engine::Collider& collider) {
    const SceneObject& object = collider.object();
    if (const auto enemy = object.getInParents<EnemyBase>()) {
        if (!enemy->enemyLogic || enemy->CheckEnemyDead() || !enemy->IsHurtEnabled()) return;
        const Ref<MouseEnemy> mouse = enemy->enemyLogic->mouseEnemy;
        // A mouse enemy for which this returns true gets no further blow.
        if (mouse && mouse->MouseBarrelDead()) return;
        enemy->enemyLogic->hp = 1;
        enemy->EnemyHurt(1, engine::random::range(0, 2) == 0);
    } else if (const auto item = object.getInParents<ThrowItemFlyToPlayer>()) {
        item->curHealth = 1;
        item->OnHurt(2);
    } else if (const auto minion = object.getInParents<SummonedEnemy>()) {
        minion->curHealth = 1;
        minion->OnHurt(2);
    }
}

void EnemyManager::RecycleAll() {
    for (EnemyBase* enemy : SceneObject::findComponents<EnemyBase>()) enemy->Recycle();
}

// ---------------------------------------------------------------- the lesson's groups

bool EnemyManager::CheckTutorialEnemyFull() {
    const auto group = static_cast<size_t>(tutorialIndex);
    if (group >= enemyTutorialCount.size()) return false;
    if (static_cast<size_t>(enemyTutorialCount[group]) == enemyTutorialList.size())
        isEnemyTutorialFull[group] = true;
    return isEnemyTutorialFull[group];
}

// Moves on to the next group as it answers, so it is true once for each group and mustn't be
// called just to look.
bool EnemyManager::CheckTutorialEnemyEmpty() {
    const auto group = static_cast<size_t>(tutorialIndex);
    if (group >= isEnemyTutorialFull.size() || !isEnemyTutorialFull[group] || !enemyTutorialList.empty())
        return false;
    ++tutorialIndex;
    return true;
}

bool EnemyManager::CheckTutorialEnd() const {
    return static_cast<size_t>(tutorialIndex) == enemyTutorialCount.size();
}

// Enemies come on by the runner's speed: he waits for a whole group, but only while he can reach one of it.
void EnemyManager::ShowTutorial() {
    if (!CheckTutorialEnemyFull()) return;
    bool isNear = false;
    for (const Ref<EnemyBase>& enemy : enemyTutorialList) {
        // The loop has no early exit, because every enemy of the group must be opened to the
        // slide, not just the first near one.
        enemy->canTutorialSlide = true;
        isNear = isNear || (enemy->slideCollider && enemy->slideCollider->isEnabled());
    }
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // Read before the runner is stopped or released, so that stand is called only when his state
    // changes.
    const bool wasHeld = player->isStopRun;
    isNear ? player->StopRun() : player->ResetRun();
    if (wasHeld != isNear) stand(*player, isNear);
    if (!isNear) return HideTutorial();
    RunScope::hold({this, &EnemyManager::HideTutorial});
    // The longest possible time keeps the tip up until HideTutorial replaces it with an empty one.
    if (TutorialManager::instance)
        TutorialManager::instance->ShowTutorialTip("有敌人！用手指划过它们。",
                                                   std::numeric_limits<float>::max());
}

void EnemyManager::HideTutorial() {
    if (TutorialManager::instance) TutorialManager::instance->ShowTutorialTip("", 0);
}

// ShowTutorial must come before CheckTutorialEnemyEmpty. After the last kill it still sees the
// full group, now empty, and releases the runner; once the index has moved on, it would return
// early at a group not yet full and leave him standing.
void EnemyManager::RemoveTutorialEnemy(Ref<EnemyBase> enemy) {
    std::erase(enemyTutorialList, enemy);
    ShowTutorial();
    if (!CheckTutorialEnemyEmpty()) return;
    HideTutorial();
    if (!CheckTutorialEnd()) return;
    if (TutorialManager::instance) TutorialManager::instance->setIsEnemyTutorial(false);
    if (LevelModelManager::Instance) LevelModelManager::Instance->isEnemyTutorial = false;
}

// The middle between the leftmost and rightmost enemy, not the average of all: sideways places of
// -2, 0 and 3 give 0.5. It needs at least one enemy and leaves the list sorted.
Vector3 EnemyManager::GetEnemyCenterPosition() {
    std::stable_sort(enemyTutorialList.begin(), enemyTutorialList.end(),
                     [this](const auto& a, const auto& b) { return ComparisonShift(a, b) < 0; });
    return (enemyTutorialList.at(0)->trans->position() +
            enemyTutorialList.at(enemyTutorialList.size() - 1)->trans->position()) /
           2;
}

// Compares how far each stands to the runner's right, negative to his left, so the order turns
// with him. Distance ahead plays no part.
int32_t EnemyManager::ComparisonShift(Ref<EnemyBase> a, Ref<EnemyBase> b) const {
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    const auto shift = [&](const EnemyBase& enemy) {
        return dot(enemy.trans->position() - runner.position(), runner.right());
    };
    const float left = shift(*a), right = shift(*b);
    return left > right ? 1 : left < right ? -1 : 0;
}

}
