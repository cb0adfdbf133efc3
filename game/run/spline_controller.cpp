/*
 * Describes SplineController to the engine as a Component, with its settings, its interpolator,
 * its nodes and the methods that sample the curve.
 */
#include "game/run/spline_controller.h"

#include "game/run/spline_interpolator.h"
#include "game/run/types.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(SplineController, Component,
         FIELDS(SplineRoot, Duration, OrientationMode, WrapMode, AutoStart, AutoClose, HideOnExecute,
                mSplineInterp, mTransforms)
             METHODS(Setup, getPoint, getPointAtTime, getQuaternion, GetQuaternionAtTime, RenameChildren))

}
