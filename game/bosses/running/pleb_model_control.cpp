/*
 * Describes PlebModelControl as a PlayerModelController, with no fields or methods listed.
 */
#include "game/bosses/running/pleb_model_control.h"

namespace game {

DESCRIBE(PlebModelControl, PlayerModelController)

}
