/*
 * Gives ObstacleContainer's methods and engine callbacks bodies that report their qualified name
 * to engine::notBuilt. No body touches a member, so calling them leaves the container's state as
 * it was.
 */
#include "game/obstacles/obstacle_container.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ObstacleContainer::Init() { engine::notBuilt("ObstacleContainer::Init"); }
void ObstacleContainer::UpdateLate(float) { engine::notBuilt("ObstacleContainer::UpdateLate"); }
void ObstacleContainer::AddChildInSplineMode() { engine::notBuilt("ObstacleContainer::AddChildInSplineMode"); }
void ObstacleContainer::Deserialize(const ObstacleContainerFieldInfo&) { engine::notBuilt("ObstacleContainer::Deserialize"); }
// Past the report this yields an empty shared_ptr, so test the result before reading it.
std::shared_ptr<ObstacleContainerFieldInfo> ObstacleContainer::Serialized() { engine::notBuilt("ObstacleContainer::Serialized"); return {}; }
void ObstacleContainer::onWake() { engine::notBuilt("ObstacleContainer::onWake"); }
void ObstacleContainer::onFrame() { engine::notBuilt("ObstacleContainer::onFrame"); }
void ObstacleContainer::onTriggerEnter(engine::Collider&) { engine::notBuilt("ObstacleContainer::onTriggerEnter"); }

}
