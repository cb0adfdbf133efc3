/*
 * Makes the getters of DynamicData known to the engine by name.
 */
#include "game/core/values/dynamic_data.h"

namespace game {

DESCRIBE(DynamicData, void, METHODS(RunTime, LessonTime, RunDistance, RunScore, UsePropTime))

}
