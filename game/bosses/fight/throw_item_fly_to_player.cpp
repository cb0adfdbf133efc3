#include "game/bosses/fight/throw_item_fly_to_player.h"

namespace game {

DESCRIBE(ThrowItemFlyToPlayer, Component, FIELDS(curHealth) METHODS(Init, OnHurt))

}
