/*
 * Registers the names of SortDirect's four values with the engine's descriptions.
 */
#include "game/ui/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(SortDirect, TopToBottm, BottomToTop, LeftToRight, RightToLeft)

}
