/*
 * Makes the two size fields known to the engine by name.
 */
#include "game/core/widgets/screen_autoset.h"

namespace game {

DESCRIBE(ScreenAutoset, Component, FIELDS(scaleWidth, scaleHeight))

}
