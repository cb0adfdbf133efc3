#include "game/bosses/fight/summoned_enemy.h"

namespace game {

DESCRIBE(SummonedEnemy, Component, FIELDS(curHealth) METHODS(Init, OnHurt, CheckEnemyDead))

}
