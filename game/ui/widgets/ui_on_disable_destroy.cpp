/*
 * Describes invoke_destroy so that init can schedule it by name.
 */
#include "game/ui/widgets/ui_on_disable_destroy.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIOnDisableDestroy, Component, METHODS(init, invoke_destroy))

}
