/*
 * Applies the settings of an enemy's swim and eat clips on the first frame, then cross-fades to
 * one of them when PlayAnims is called.
 */
#include "game/presentation/animation/enemy_anim_sc.h"

#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(enemyAnim, void, FIELDS(Swim, SwimValue, Eat, EatValue))
DESCRIBE(EnemyAnimSc, Component, FIELDS(EnemyAnim, PlayID, Self) METHODS(AnimSet, PlayAnims))

void EnemyAnimSc::onFirstFrame() {
    Self = object().get<engine::ClipPlayer>();
    if (Self) AnimSet();
}

void EnemyAnimSc::AnimSet() {
    EnemyAnim.SwimValue.set(Self, EnemyAnim.Swim);
    EnemyAnim.EatValue.set(Self, EnemyAnim.Eat);
}

// Needs Self, so it belongs after the first frame. A PlayID other than 1 or 2 changes nothing.
void EnemyAnimSc::PlayAnims() {
    if (PlayID == 1 && EnemyAnim.Swim) Self->crossFade(EnemyAnim.Swim->name(), 0.4f);
    if (PlayID == 2 && EnemyAnim.Eat) Self->crossFade(EnemyAnim.Eat->name(), 0.2f);
}

}
