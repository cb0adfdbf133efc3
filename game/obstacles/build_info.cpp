/*
 * Registers the fields of BuildInfo by name, including its two progress flags.
 */
#include "game/obstacles/build_info.h"

#include "game/obstacles/build_component_info.h"

namespace game {

DESCRIBE(BuildInfo, void,
         FIELDS(buildName, localPosition, localRotation, localScale, buildCompInfo, isSpawned, isHide))

}
