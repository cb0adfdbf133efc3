/*
 * Passes the PathRun steps to engine::notBuilt by name; the PlebObstacle given to Reset and
 * InitTween is not followed, so it may be empty.
 */
#include "game/run/path_run.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PathRun::Init() { engine::notBuilt("PathRun::Init"); }
void PathRun::Move() { engine::notBuilt("PathRun::Move"); }
void PathRun::Reset(Ref<PlebObstacle>) { engine::notBuilt("PathRun::Reset"); }
void PathRun::InitTween(Ref<PlebObstacle>) { engine::notBuilt("PathRun::InitTween"); }
void PathRun::OnPathComplete() { engine::notBuilt("PathRun::OnPathComplete"); }

}
