/*
 * Describes BuildInfo and derives a template's name from a building's name.
 */
#include "game/obstacles/buildings/build_info.h"

#include "game/obstacles/buildings/build_component_info.h"

#include "engine/base/text.h"

namespace game {

DESCRIBE(BuildInfo, void,
         FIELDS(buildName, localPosition, localRotation, localScale, buildCompInfo, isSpawned, isHide))

std::string buildNameOf(const SceneObject& build) {
    // "Tower (3)" gives "Tower". Without a bracket, or with one in first place, the whole name is
    // kept.
    const size_t end = build.name().find('(');
    return engine::trim(std::string_view(build.name()).substr(0, end > 0 ? end : std::string::npos));
}

}
