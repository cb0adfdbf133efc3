/*
 * Registers DontDestroyObject with the engine, with no fields or methods listed.
 */
#include "game/ui/widgets/dont_destroy_object.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(DontDestroyObject, Component, )

}
