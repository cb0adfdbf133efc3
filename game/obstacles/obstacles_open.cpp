/*
 * Gives the Obstacles methods bodies that report their qualified name to engine::notBuilt and
 * change no member.
 */
#include "game/obstacles/obstacles.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void Obstacles::SetObstacleID(int32_t, int32_t, int32_t, int32_t, BuildLoadType) { engine::notBuilt("Obstacles::SetObstacleID"); }
// An ordinary function, not a coroutine: it reports at the call and returns a value-initialised
// Routine.
Routine Obstacles::SetActive() { engine::notBuilt("Obstacles::SetActive"); return {}; }
void Obstacles::OnDisableObstacle() { engine::notBuilt("Obstacles::OnDisableObstacle"); }
void Obstacles::AddDropItem(Ref<PickupSpawn>) { engine::notBuilt("Obstacles::AddDropItem"); }
void Obstacles::AddObstacles(Ref<ObstacleComponent>) { engine::notBuilt("Obstacles::AddObstacles"); }
// {} is an empty string here.
std::string Obstacles::GetObstacleName() const { engine::notBuilt("Obstacles::GetObstacleName"); return {}; }
void Obstacles::HideObstacles() { engine::notBuilt("Obstacles::HideObstacles"); }
void Obstacles::HideBuilds() { engine::notBuilt("Obstacles::HideBuilds"); }

}
