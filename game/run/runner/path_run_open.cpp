/*
 * Gives bodies to path-run steps that only report a boss call as not built.
 */
#include "game/run/runner/path_run.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PathRun::InitTween(Ref<PlebObstacle>) { engine::notBuilt("PlebObstacle::InitSpline"); }
void PathRun::LeaveRoad() { engine::notBuilt("PlebManager::HidePleb"); }

}
