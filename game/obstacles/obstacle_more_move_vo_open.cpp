/*
 * Gives the update methods and constructors of these types bodies that just report their qualified
 * name to engine::notBuilt.
 */
#include "game/obstacles/obstacle_more_move_vo.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleMoreMoveVO::Update(float) { engine::notBuilt("ObstacleMoreMoveVO::Update"); }
// There is no initialiser list, so members keep their in-class defaults and the three arguments
// are dropped.
ObstacleMoreMovePosVO::ObstacleMoreMovePosVO(Ref<SceneObject>, Vector3, float) { engine::notBuilt("ObstacleMoreMovePosVO::ObstacleMoreMovePosVO"); }
void ObstacleMoreMovePosVO::OnUpdate(float) { engine::notBuilt("ObstacleMoreMovePosVO::OnUpdate"); }
ObstacleMoreMoveRotVO::ObstacleMoreMoveRotVO(Ref<SceneObject>, Vector3, float) { engine::notBuilt("ObstacleMoreMoveRotVO::ObstacleMoreMoveRotVO"); }
void ObstacleMoreMoveRotVO::OnUpdate(float) { engine::notBuilt("ObstacleMoreMoveRotVO::OnUpdate"); }

}
