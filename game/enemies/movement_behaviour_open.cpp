/*
 * Hands the name of each of the seven MovementBehaviour methods to engine::notBuilt; those with a
 * result then return a value-initialised one. The place passed in is neither read nor changed, so
 * a move leaves its piece, index and distance as they were. movement_behaviour.cpp defines the
 * same functions, so only one of the two files can be linked into a program.
 */
#include "game/enemies/movement_behaviour.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

Vector3 MovementBehaviour::MoveForward(EnemyTrackInfo&, float, bool) { engine::notBuilt("MovementBehaviour::MoveForward"); return {}; }
Vector3 MovementBehaviour::MoveBack(EnemyTrackInfo&, float, bool) { engine::notBuilt("MovementBehaviour::MoveBack"); return {}; }
void MovementBehaviour::RefreshGroundNode(EnemyTrackInfo&) { engine::notBuilt("MovementBehaviour::RefreshGroundNode"); }
Vector3 MovementBehaviour::GetDirectionLerp(const EnemyTrackInfo&) { engine::notBuilt("MovementBehaviour::GetDirectionLerp"); return {}; }
Quaternion MovementBehaviour::GetQuaternionLerp(const EnemyTrackInfo&) { engine::notBuilt("MovementBehaviour::GetQuaternionLerp"); return {}; }
Vector3 MovementBehaviour::GetNextDirection(const EnemyTrackInfo&) { engine::notBuilt("MovementBehaviour::GetNextDirection"); return {}; }
Quaternion MovementBehaviour::GetNextQuaternoin(const EnemyTrackInfo&) { engine::notBuilt("MovementBehaviour::GetNextQuaternoin"); return {}; }

}
