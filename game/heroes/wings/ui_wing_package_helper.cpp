/*
 * Describes the helper to the engine as a kind of UIMainPackageHelper.
 */
#include "game/heroes/wings/ui_wing_package_helper.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIWingPackageHelper, UIMainPackageHelper)

}
