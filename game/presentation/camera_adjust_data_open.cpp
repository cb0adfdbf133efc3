/*
 * Defines the two conversions between CameraAdjustData and CameraFollow as bodies that only call
 * engine::notBuilt, copying nothing.
 */
#include "game/presentation/camera_adjust_data.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void CameraAdjustData::Serialize(const CameraFollow&) { engine::notBuilt("CameraAdjustData::Serialize"); }
void CameraAdjustData::Deserialize(CameraFollow&) const { engine::notBuilt("CameraAdjustData::Deserialize"); }

}
