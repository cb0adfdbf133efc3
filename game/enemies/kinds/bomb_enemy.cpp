/*
 * Runs an enemy that has no entrance and explodes after death. InitAfterDead swaps the living
 * model for one of two dead ones and works out when in its clip the explosion is due.
 * UpdateAfterDead then counts up to that moment, counts the effect down, and reports the end.
 */
#include "game/enemies/kinds/bomb_enemy.h"

#include "game/enemies/enemy_clips.h"

#include "engine/base/random.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE_ENUM(BombEnemy::ActionType, 无)
DESCRIBE(BombEnemy, EnemyKind,
         FIELDS(actionType, dead1Ani, dead2Ani, bombEffect, bomb1KeyFrame, bomb2KeyFrame, bombEffectTime,
                keyFrameTime, curTime, showBombEffect, curDeadAni, curKeyFrame))

std::vector<std::string> BombEnemy::GetActionType() {
    return NamesOf(enumNames(&actionType));
}

void BombEnemy::Initialization(int32_t actionType) {
    this->actionType = static_cast<ActionType>(actionType);
    Announce();
    Show(ani, true);
    Show(dead1Ani, false);
    Show(dead2Ani, false);
    if (bombEffect) bombEffect->setActive(false);
    // Cleared here and not in InitAfterDead, so each life must begin with Initialization.
    showBombEffect = false;
    GetReady();
}

int32_t BombEnemy::InitAfterDead() {
    Show(ani, false);
    const int32_t chosen = engine::random::range(0, 2);
    curDeadAni = chosen == 0 ? dead1Ani : dead2Ani;
    curKeyFrame = chosen == 0 ? bomb1KeyFrame : bomb2KeyFrame;
    Show(curDeadAni, true);
    PlayAnew(curDeadAni);
    // Without a dead model the time is 0 and the explosion comes at the first update.
    keyFrameTime = curDeadAni ? curKeyFrame.GetKeyFrameTime(curDeadAni->defaultState().length()) : 0;
    curTime = 0;
    return chosen;
}

bool BombEnemy::UpdateAfterDead() {
    const float dt = engine::frame::delta();
    if (!showBombEffect) {
        curTime += dt;
        if (keyFrameTime <= curTime) {
            showBombEffect = true;
            bombEffectTime = ShowEffect(bombEffect);
        }
    } else if (bombEffectTime > 0) {
        bombEffectTime -= dt;
        if (bombEffectTime <= 0 && bombEffect) bombEffect->setActive(false);
    }
    // Both must be over: with the explosion at 0.4 s and an effect of 1.5 s, a clip of 1 s still
    // waits until about 1.9 s.
    return showBombEffect && bombEffectTime <= 0 && !enemyClips::isPlaying(curDeadAni);
}

}
