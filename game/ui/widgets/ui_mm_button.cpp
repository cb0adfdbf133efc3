/*
 * Remembers where it stood on waking, then moves to m_vec3Positon on each enable.
 */
#include "game/ui/widgets/ui_mm_button.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIMMButton, Component, FIELDS(m_vec3Positon, m_vec3Start))

}
