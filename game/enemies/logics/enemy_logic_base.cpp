#include "game/enemies/logics/enemy_logic_base.h"

namespace game {

EnemyLogicBase::~EnemyLogicBase() = default;

}
