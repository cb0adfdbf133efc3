/*
 * Runs a mouse that moves about inside a barrel until the barrel is opened. The entrance ends with
 * the barrel in view; from then on the barrel states play its clips, and each update checks
 * whether the player is near enough for it to open by itself. State_Bomb opens it: the mouse
 * either dies with the barrel or jumps out and goes on as an ordinary enemy. isShowMouse marks
 * that change, and after it the barrel states are no longer handled here.
 */
#include "game/enemies/kinds/mouse_enemy.h"

#include "game/enemies/enemy_clips.h"
#include "game/enemies/enemy_manager.h"
#include "game/enemies/logics/enemy_attack_behaviour.h"
#include "game/run/player/player_control.h"
#include "game/scenes/player_model_controller.h"

#include "engine/base/random.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE_ENUM(MouseEnemy::ActionType, 无, 变成桶, 特效出场)
DESCRIBE(MouseEnemy, EnemyKind,
         FIELDS(barrelAni, barrelBombAni, actionType, changeClip, appearClip, barrelMoveClip, barrelRunClip,
                barrelExitClip, actionEffect, bombEffect, actionDelay, selfBombRange, isShowMouse, curTime,
                isSelfBomb, curSelfBombDis, isPlayBombAni, isBarrelDead, isBombDeadEffect)
             METHODS(SetSpecialData, MouseBarrelDead))

std::vector<std::string> MouseEnemy::GetActionType() {
    return NamesOf(enumNames(&actionType));
}

float MouseEnemy::GetActionDelay(int32_t actionType) {
    switch (static_cast<ActionType>(actionType)) {
    case ActionType::变成桶:
        return enemyClips::length(changeClip);
    case ActionType::特效出场:
        return actionDelay;
    default:
        return 0;
    }
}

void MouseEnemy::SetSpecialData(bool isSelfBomb, bool isBarrelDead) {
    this->isSelfBomb = isSelfBomb;
    this->isBarrelDead = isBarrelDead;
    // Drawn at each call, so mice with the same range open at different distances.
    curSelfBombDis = engine::random::range(selfBombRange.min, selfBombRange.max);
}

bool MouseEnemy::MouseBarrelDead() {
    // False when the barrel is already open or the enemy dead, so one barrel can't be killed
    // twice.
    if (isShowMouse || CheckEnemyDead()) return false;
    isBarrelDead = true;
    HandleMessage(State_Bomb);
    return true;
}

void MouseEnemy::Initialization(int32_t actionType) {
    this->actionType = static_cast<ActionType>(actionType);
    Announce();
    // CheckSelfBomb may have cleared it in an earlier life. isSelfBomb and isBarrelDead aren't
    // reset here and keep what SetSpecialData or MouseBarrelDead gave them.
    isPlayBombAni = true;
    isShowMouse = false;
    StopEffect(actionEffect);
    StopEffect(bombEffect);
    Show(barrelBombAni, false);
    // For the entrance by effect both models stay hidden until UpdateEntrance shows the barrel.
    Show(ani, this->actionType == ActionType::变成桶);
    Show(barrelAni, this->actionType == ActionType::无);
    switch (this->actionType) {
    case ActionType::无:
        GetReady();
        break;
    case ActionType::变成桶:
        HandleMessage(State_Action);
        break;
    case ActionType::特效出场:
        HandleMessage(State_Action);
        ShowEffect(actionEffect);
        curTime = 0;
        break;
    }
}

// ---------------------------------------------------------------- states

bool MouseEnemy::InitGameState(int32_t newState) {
    EnemyKind::InitGameState(newState);
    // EnemyKind's version doesn't know this state, so the ground check is set for it here.
    if (newState == State_Barrel_Dead && !IsStaticEnemyDontCheckGround()) checkGround = true;
    if (newState == State_Action) {
        if (actionType == ActionType::变成桶) enemyClips::play(ani, changeClip);
        return true;
    }
    // Once the mouse is out, false leaves its states to the common handling.
    if (isShowMouse) return false;
    switch (newState) {
    case State_Barrel_Move:
        enemyLogic->InitMoveState();
        enemyClips::play(barrelAni, barrelMoveClip);
        return true;
    case State_Barrel_Run:
        enemyLogic->InitRunState();
        enemyClips::play(barrelAni, barrelRunClip);
        return true;
    case State_Barrel_Exit:
        enemyClips::play(barrelAni, barrelExitClip);
        return true;
    case State_Bomb:
        OpenBarrel();
        return true;
    default:
        return false;
    }
}

bool MouseEnemy::UpdateGameState() {
    // During the entrance neither holds, since the barrel is still hidden, so it can't open by
    // itself before it has come in.
    if (isShowMouse)
        KeepMoving();
    else if (IsShown(barrelAni))
        CheckSelfBomb();
    if (curState == State_Action) {
        UpdateEntrance();
        return true;
    }
    if (curState != State_Barrel_Dead) return false;
    UpdateBarrelDead();
    return true;
}

void MouseEnemy::KeepMoving() {
    // Lets appearClip finish before the clip of the current state takes over.
    if (enemyClips::isPlaying(ani)) return;
    if (curState == State_Exit) enemyClips::play(ani, exitClip);
    if (curState == State_Run) enemyClips::play(ani, runClip);
    if (curState == State_Move) enemyClips::play(ani, moveClip);
}

void MouseEnemy::CheckSelfBomb() {
    if (!isSelfBomb || CheckEnemyDead()) return;
    const SceneObject& player = PlayerControl::instance->object();
    // Positive when the mouse is in front of the player: at 14 against his 10 along his forward
    // direction it is 4.
    const float ahead = dot(trans->position() - player.position(), player.forward());
    // Opens only while the player still has it before him, or behind him where IsRunAfterLevel
    // holds.
    if (IsRunAfterLevel() ? ahead >= 0 : ahead <= 0) return;
    if (distance(trans->position(), player.position()) > curSelfBombDis) return;
    // Must be cleared before the message, as OpenBarrel reads it to leave out the explosion.
    isPlayBombAni = false;
    HandleMessage(State_Bomb);
}

void MouseEnemy::UpdateEntrance() {
    if (actionType == ActionType::无) return;
    if (actionType == ActionType::特效出场) {
        if (curTime < actionDelay) curTime += engine::frame::delta();
        if (curTime < actionDelay) return;
    } else {
        if (enemyClips::isPlaying(ani)) return;
        // The mouse has finished turning into the barrel, which takes its place.
        Show(ani, false);
    }
    Show(barrelAni, true);
    GetReady();
}

void MouseEnemy::UpdateBarrelDead() {
    // With two clips in deadClip this is deadAttribute[2]. If there is no such entry the enemy is
    // recycled as soon as the barrel's clip ends.
    const size_t fade = deadClip.size(); // the one after those of its own deaths
    if (fade >= deadAttribute.size()) {
        if (!enemyClips::isPlaying(barrelBombAni)) Recycle();
    } else if (isBombDeadEffect) {
        // Reached in the updates after the fade was started below; true means it has finished.
        if (deadAttribute[fade].UpdateDeadEffect()) Recycle();
    } else if (!enemyClips::isPlaying(barrelBombAni)) {
        deadAttribute[fade].ShowDeadEffect();
        isBombDeadEffect = true;
    }
}

// ---------------------------------------------------------------- the barrel

void MouseEnemy::OpenBarrel() {
    // Set before any message is sent, so the states that follow are treated as the mouse's and not
    // the barrel's.
    isShowMouse = true;
    if (!IsShown(barrelAni)) { // it hasn't come in yet
        Show(ani, true);
        // There is no barrel to break yet, so even with isBarrelDead set this is only a hurt.
        HandleMessage(State_Hurt);
        return;
    }
    if (isBarrelDead)
        DieInBarrel();
    else
        JumpOut();
    // Hidden after the branch above and before the explosion, which has a model of its own for a
    // dead barrel and only an effect for a mouse that jumps out.
    Show(barrelAni, false);
    if (!isPlayBombAni) return;
    if (isBarrelDead) {
        Show(barrelBombAni, true);
        PlayAnew(barrelBombAni);
    } else {
        ShowEffect(bombEffect);
    }
}

void MouseEnemy::DieInBarrel() {
    const Ref<PlayerControl> player = PlayerControl::instance;
    // This death is brought about here directly, so the steps of a kill follow one by one: health,
    // collider, aiming mark, coins, state, count and lesson.
    enemyLogic->hp = 0;
    if (slideCollider) slideCollider->setEnabled(false);
    if (sightingEffect) sightingEffect->setActive(false);
    // Coins come from coinStart if it is set, else from the enemy's own place.
    LostCoin((coinStart ? coinStart : trans)->position(), player->object().rotation());
    hurtAttribute.HideHurtEffect();
    // Must precede the state, whose updates would otherwise take the fade for already started.
    isBombDeadEffect = false;
    HandleMessage(State_Barrel_Dead);
    if (EnemyManager::instance) EnemyManager::instance->Refresh();
    LeaveTutorial();
    player->ShowAction(AnimatorEventType::Attack, player->equipId != -1);
}

void MouseEnemy::JumpOut() {
    // State_Bomb is only passing; with the state of preState back, KeepMoving can choose by it
    // once appearClip is over.
    curState = preState;
    Show(ani, true);
    enemyClips::play(ani, appearClip);
    // Only a logic that attacks has this distance to work out again; for others the cast gives
    // null.
    if (auto* attacker = dynamic_cast<EnemyAttackBehaviour*>(enemyLogic.get()))
        attacker->CalculteAttackDistance(false);
}

}
