/*
 * Describes PathRun as a CharacterState, with its spline, timing fields and completion callback.
 */
#include "game/run/path_run.h"

#include "game/run/character_control.h"
#include "game/run/spline_interpolator.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(PathRun, CharacterState,
         FIELDS(playerCtrl, playerTransform, spline, isOut, plebId, timeCurr, timeTotal, pathInit)
             METHODS(OnPathComplete))

}
