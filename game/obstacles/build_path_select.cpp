/*
 * Registers BuildPathSelect as a component with one field, pathId.
 */
#include "game/obstacles/build_path_select.h"

namespace game {

DESCRIBE(BuildPathSelect, Component, FIELDS(pathId))

}
