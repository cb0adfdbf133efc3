/*
 * Makes the flag of a component that does no work of its own known by name.
 */
#include "game/presentation/meshes/static_batching_childrens.h"

namespace game {

DESCRIBE(StaticBatchingChildrens, Component, FIELDS(isBatched))

}
