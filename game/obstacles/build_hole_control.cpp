/*
 * Registers the hideHoles field and two argument-free methods of BuildHoleControl.
 */
#include "game/obstacles/build_hole_control.h"

namespace game {

DESCRIBE(BuildHoleControl, Component, FIELDS(hideHoles) METHODS(GetHideHolesIndex, Serialize))

}
