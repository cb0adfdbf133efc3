/*
 * Defines three methods of WaveObstacleAttribute, each of which only passes its own name to
 * engine::notBuilt.
 */
#include "game/obstacles/wave_obstacle_attribute.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void WaveObstacleAttribute::Init(Ref<SceneObject>) { engine::notBuilt("WaveObstacleAttribute::Init"); }
void WaveObstacleAttribute::Update() { engine::notBuilt("WaveObstacleAttribute::Update"); }
void WaveObstacleAttribute::GetCurve() { engine::notBuilt("WaveObstacleAttribute::GetCurve"); }

}
