/*
 * Moves the object by moveSpeed times the frame's seconds, so the pace doesn't depend on the frame
 * rate.
 */
#include "game/core/widgets/tobrin_mono_move.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(TobrinMonoMove, Component, FIELDS(moveSpeed, moveSpace))

void TobrinMonoMove::onFrame() {
    object().move(moveSpeed * engine::frame::delta(), moveSpace == Space::Self);
}

}
