/*
 * Eases a local height towards the shared height times heightMulti and keeps the object 15 ahead
 * of its parent; a damp of 5 and a frame of 0.02 s give a lerp factor of 0.1.
 */
#include "game/presentation/camera/camera_target.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(CameraTarget, Component, FIELDS(player, damp, curY, heightMulti) STATICS(height))
DESCRIBE(CameraAdjustTool, Component, FIELDS(id))
DESCRIBE(CamareAttribute, void, FIELDS(info, distance, height, lookAtHeight, shiftAngle))

void CameraTarget::onFrame() {
    curY = engine::lerp(curY, height * heightMulti, damp * engine::frame::delta());
    object().setLocalPosition({0, curY, 15});
}

}
