/*
 * Registers the names of TypeEnemyTurnBasedDrop in the order of the enum.
 */
#include "game/arena/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(TypeEnemyTurnBasedDrop, None, 怒气, 金币, 钻石)

}
