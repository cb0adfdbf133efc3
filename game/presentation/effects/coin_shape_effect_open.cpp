/*
 * Gives CoinShapeEffect's start and frame methods bodies that only call engine::notBuilt. A
 * program links either these or coin_shape_effect.cpp's definitions.
 */
#include "game/presentation/effects/coin_shape_effect.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CoinShapeEffect::ShowCoinShapeEffect(EnemyLostItemMoveType, float, float, float, Vector3, Quaternion, Vector3) { engine::notBuilt("CoinShapeEffect::ShowCoinShapeEffect"); }
bool CoinShapeEffect::Logic() { engine::notBuilt("CoinShapeEffect::Logic"); return {}; }

}
