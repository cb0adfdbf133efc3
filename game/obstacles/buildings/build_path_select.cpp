/*
 * Describes BuildPathSelect with its single field, pathId.
 */
#include "game/obstacles/buildings/build_path_select.h"

namespace game {

DESCRIBE(BuildPathSelect, Component, FIELDS(pathId))

}
