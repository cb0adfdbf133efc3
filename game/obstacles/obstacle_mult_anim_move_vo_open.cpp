/*
 * Both setters and Update only report their qualified names to engine::notBuilt, so targets, times
 * and the isPos and isRot flags stay unchanged.
 */
#include "game/obstacles/obstacle_mult_anim_move_vo.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleMultAnimMoveVO::SetPosMove(Vector3, float) { engine::notBuilt("ObstacleMultAnimMoveVO::SetPosMove"); }
void ObstacleMultAnimMoveVO::SetRotMove(Vector3, float) { engine::notBuilt("ObstacleMultAnimMoveVO::SetRotMove"); }
void ObstacleMultAnimMoveVO::Update(float) { engine::notBuilt("ObstacleMultAnimMoveVO::Update"); }

}
