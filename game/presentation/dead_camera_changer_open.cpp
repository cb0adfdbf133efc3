/*
 * Gives DeadCameraChanger's change, restore and save bodies that only call engine::notBuilt, so
 * param keeps its contents.
 */
#include "game/presentation/dead_camera_changer.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void DeadCameraChanger::ChangeCamera() { engine::notBuilt("DeadCameraChanger::ChangeCamera"); }
void DeadCameraChanger::RestoreCameraParam() { engine::notBuilt("DeadCameraChanger::RestoreCameraParam"); }
void DeadCameraChanger::SaveCameraParam() { engine::notBuilt("DeadCameraChanger::SaveCameraParam"); }

}
