/*
 * Moves its object by a fixed step per frame, whatever the frame's length.
 */
#include "game/menu/models/movement.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(Movement, Component, FIELDS(m_translateSpeed))

void Movement::onFrame() {
    object().move(Vector3::forward() * m_translateSpeed);
}

}
