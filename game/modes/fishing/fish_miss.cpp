/*
 * Places a mark at a given point plus a fixed offset, leaves it for 1.8 seconds, then destroys its
 * object.
 */
#include "game/modes/fishing/fish_miss.h"

namespace game {

DESCRIBE(FishMiss, Component, FIELDS(m_vec3, m_vec3offsetBefore) METHODS(init))

void FishMiss::init(float x, float y, float z) {
    m_vec3 = {x, y, z};
    startRoutine(ShowMiss());
}

Routine FishMiss::ShowMiss() {
    object().setLocalPosition(m_vec3 + m_vec3offsetBefore);
    co_await engine::seconds(1.5f);
    co_await engine::seconds(0.3f);
    destroy(&object());
}

}
