/*
 * Registers a component that has no fields and no behaviour.
 */
#include "game/presentation/scripts/fish_spline_distance.h"

namespace game {

DESCRIBE(FishSplineDistance, Component)

}
