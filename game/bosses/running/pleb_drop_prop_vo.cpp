/*
 * Registers the position, rotation and scale of PlebDropPropVO through DESCRIBE.
 */
#include "game/bosses/running/pleb_drop_prop_vo.h"

namespace game {

DESCRIBE(PlebDropPropVO, void, FIELDS(pos, rot, scale))

}
