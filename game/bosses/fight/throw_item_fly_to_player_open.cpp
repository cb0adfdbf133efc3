/*
 * Init and OnHurt do nothing here except hand their own names to engine::notBuilt.
 */
#include "game/bosses/fight/throw_item_fly_to_player.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ThrowItemFlyToPlayer::Init(float, int32_t, int32_t) { engine::notBuilt("ThrowItemFlyToPlayer::Init"); }
void ThrowItemFlyToPlayer::OnHurt(int32_t) { engine::notBuilt("ThrowItemFlyToPlayer::OnHurt"); }

}
