/*
 * Runs an enemy without an entrance whose death is played by a second model: InitAfterDead swaps
 * the two and restarts the clip, and UpdateAfterDead reports the end when it stops.
 */
#include "game/enemies/kinds/fly_enemy.h"

#include "game/enemies/enemy_clips.h"

namespace game {

DESCRIBE_ENUM(FlyEnemy::ActionType, 无)
DESCRIBE(FlyEnemy, EnemyKind, FIELDS(actionType, deadAni))

std::vector<std::string> FlyEnemy::GetActionType() {
    return NamesOf(enumNames(&actionType));
}

void FlyEnemy::Initialization(int32_t actionType) {
    this->actionType = static_cast<ActionType>(actionType);
    Announce();
    Show(ani, true);
    Show(deadAni, false);
    GetReady();
}

int32_t FlyEnemy::InitAfterDead() {
    Show(ani, false);
    Show(deadAni, true);
    PlayAnew(deadAni);
    return 0;
}

bool FlyEnemy::UpdateAfterDead() {
    return !enemyClips::isPlaying(deadAni);
}

}
