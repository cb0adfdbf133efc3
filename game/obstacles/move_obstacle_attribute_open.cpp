/*
 * Gives each MoveObstacleAttribute method a body that only passes its qualified name to
 * engine::notBuilt, so none of them reads its arguments or changes the attribute's fields.
 */
#include "game/obstacles/move_obstacle_attribute.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// All three overloads pass the same text, so the name alone does not tell which one was called.
void MoveObstacleAttribute::Init(Ref<ObstacleComponent>, Ref<SceneObject>) { engine::notBuilt("MoveObstacleAttribute::Init"); }
void MoveObstacleAttribute::Init(Ref<ObstacleContainer>) { engine::notBuilt("MoveObstacleAttribute::Init"); }
void MoveObstacleAttribute::Init(Ref<SceneObject>, Ref<SceneObject>) { engine::notBuilt("MoveObstacleAttribute::Init"); }
void MoveObstacleAttribute::Reset() { engine::notBuilt("MoveObstacleAttribute::Reset"); }
void MoveObstacleAttribute::Update(float) { engine::notBuilt("MoveObstacleAttribute::Update"); }
void MoveObstacleAttribute::OnBecameVisible() { engine::notBuilt("MoveObstacleAttribute::OnBecameVisible"); }
void MoveObstacleAttribute::Deserialize(const ObstacleComponentFieldInfo&, Ref<SceneObject>) { engine::notBuilt("MoveObstacleAttribute::Deserialize"); }
void MoveObstacleAttribute::Deserialize(const ObstacleContainerFieldInfo&) { engine::notBuilt("MoveObstacleAttribute::Deserialize"); }
// The vector passed by reference is left as the caller set it, and the result is false.
bool MoveObstacleAttribute::UpdateLocalPos(Vector3&) { engine::notBuilt("MoveObstacleAttribute::UpdateLocalPos"); return {}; }
// The result is a default Vector3 whatever time is asked for.
Vector3 MoveObstacleAttribute::GetLocalPos(float) const { engine::notBuilt("MoveObstacleAttribute::GetLocalPos"); return {}; }
void MoveObstacleAttribute::KeyFrameAnimLogic(Ref<SceneObject>, Ref<engine::ClipPlayer>) { engine::notBuilt("MoveObstacleAttribute::KeyFrameAnimLogic"); }

}
