/*
 * Adds up frame time in curT and destroys the object once that exceeds DestroyTime.
 */
#include "game/ui/widgets/destory_particles.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(DestoryParticles, Component, FIELDS(DestroyTime, curT))

void DestoryParticles::onFrame() {
    curT += engine::frame::delta();
    if (curT > DestroyTime) engine::destroy(&object());
}

}
