/*
 * Gives CoinFlyEffect's methods bodies that only call engine::notBuilt. coin_fly_effect.cpp
 * defines the same members, so a program can link only one of the two.
 */
#include "game/presentation/effects/coin_fly_effect.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CoinFlyEffect::ShowCoinEffect(Vector3) { engine::notBuilt("CoinFlyEffect::ShowCoinEffect"); }
void CoinFlyEffect::GetHeightValue() { engine::notBuilt("CoinFlyEffect::GetHeightValue"); }
float CoinFlyEffect::MoveShift() { engine::notBuilt("CoinFlyEffect::MoveShift"); return {}; }
float CoinFlyEffect::MoveHeight() { engine::notBuilt("CoinFlyEffect::MoveHeight"); return {}; }
float CoinFlyEffect::MoveDistance() { engine::notBuilt("CoinFlyEffect::MoveDistance"); return {}; }
// False tells the caller that the coin isn't being moved, even when showEffect is set.
bool CoinFlyEffect::Logic() { engine::notBuilt("CoinFlyEffect::Logic"); return {}; }

}
