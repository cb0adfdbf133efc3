/*
 * Lists the fields and methods of SplineObstacleAttribute for the engine's description macros.
 */
#include "game/obstacles/spline_obstacle_attribute.h"

#include "game/obstacles/keyframe_anim_attribute.h"
#include "game/obstacles/obstacle_component.h"
#include "game/obstacles/spline_obstacle_interpolator.h"
#include "game/obstacles/types.h"

#include "engine/scene/scene_object.h"

namespace game {

// The method list is a selection: Init, UpdateLocalPos, both Deserialize overloads, the two
// SetupSpline methods, KeyFrameAnimLogic and DrawGizmos aren't in it, so they can't be found
// through this description.
DESCRIBE(SplineObstacleAttribute, void,
         FIELDS(Self, Child, speed, Duration, WrapMode, isLoop, AutoClose, HideOnExecute, drawGizmos,
                mSplineInterp, mTransforms, activeType, keyframeAttribute, ActiveDistance, openDistanceMode,
                triggerTarget, pathId, time, keyframeAnimPlayed, targetObs, isLocal, updateTime)
             METHODS(Reset, Update, Clear, getPointAtTime, GetQuaternionAtTime, getPoint, getQuaternion,
                     RenameChildren, Inverse, Sort, CompareString))

}
