/*
 * Runs an enemy that can enter by an effect followed by a fade. InitGameState hides the model and
 * starts the effect, UpdateGameState waits actionDelay, then Appear shows the model in a
 * see-through material whose alpha follows the entrance clip. When the clip ends the usual
 * material returns and GetReady is called.
 */
#include "game/enemies/kinds/green_enemy.h"

#include "game/enemies/enemy_clips.h"

#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE_ENUM(GreenEnemy::ActionType, 无, 特效动画渐显出场)
DESCRIBE(GreenEnemy, EnemyKind,
         FIELDS(actionType, curTime, moveRenderer, actionClip, actionEffect, actionMaterial, actionDelay))

std::vector<std::string> GreenEnemy::GetActionType() {
    return NamesOf(enumNames(&actionType));
}

float GreenEnemy::GetActionDelay(int32_t actionType) {
    const bool fadesIn = static_cast<ActionType>(actionType) == ActionType::特效动画渐显出场;
    // The effect runs first and the clip after it: 0.5 + 1.2 gives 1.7.
    return fadesIn && actionClip ? actionClip->length + actionDelay : 0;
}

void GreenEnemy::Initialization(int32_t actionType) {
    this->actionType = static_cast<ActionType>(actionType);
    Announce();
    StopEffect(actionEffect);
    if (this->actionType == ActionType::特效动画渐显出场) {
        HandleMessage(State_Action);
    } else if (this->actionType == ActionType::无) {
        Show(ani, true);
        GetReady();
    }
}

bool GreenEnemy::InitGameState(int32_t newState) {
    if (newState != State_Action) return EnemyKind::InitGameState(newState);
    // UpdateGameState takes a hidden model as the sign that Appear is still to come.
    Show(ani, false);
    ShowEffect(actionEffect);
    curTime = 0;
    return true;
}

bool GreenEnemy::UpdateGameState() {
    if (curState != State_Action) return false;
    // Tested before adding, so the model appears in the frame after the delay has run out.
    if (curTime < actionDelay) {
        curTime += engine::frame::delta();
        return true;
    }
    if (!IsShown(ani)) Appear();
    if (enemyClips::isPlaying(ani)) {
        // normalizedTime runs from 0 to 1 over the clip and serves directly as the alpha.
        if (const auto* state = enemyClips::find(ani, actionClip)) SetAlpha(state->normalizedTime());
        return true;
    }
    if (moveRenderer) moveRenderer->setMaterial(initMaterial);
    // Dropped after the material is restored, so SetAlpha can't reach the usual one.
    moveRenderer = nullptr;
    GetReady();
    return true;
}

void GreenEnemy::Appear() {
    Show(ani, true);
    enemyClips::play(ani, actionClip);
    // Without the fading material the clip plays all the same, and moveRenderer isn't looked up.
    if (!actionMaterial || !ani) return;
    moveRenderer = ani->object().getBelow<engine::Renderer>(true);
    if (moveRenderer) moveRenderer->setMaterial(actionMaterial);
    // Otherwise the first frame could show it with whatever alpha the material had.
    SetAlpha(0);
}

void GreenEnemy::SetAlpha(float alpha) {
    if (moveRenderer && moveRenderer->material()->has("_Alpha"))
        moveRenderer->material()->setNumber("_Alpha", alpha);
}

}
