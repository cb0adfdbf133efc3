/*
 * Registers the component whose two methods set a map figure's scale to zero or to 25.
 */
#include "game/levels/map/map_role_scale_controller.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(MapRoleScaleController, Component, METHODS(StartScaleTweenSmall, StartScaleTweenBig))

}
