/*
 * Describes the interpolator component and its nested node type to the engine.
 */
#include "game/obstacles/spline_obstacle_interpolator.h"

#include "game/obstacles/types.h"

namespace game {

// The node has a description of its own, under its qualified name, apart from the component's.
DESCRIBE(SplineObstacleInterpolator::SplineNode, void, FIELDS(Point, Rot, Time, EaseIO))
DESCRIBE(SplineObstacleInterpolator, Component,
         FIELDS(mEndPointsMode, mNodes, mState, mRotations)
             METHODS(Reset, SetAutoCloseMode, SetExplicitMode, StartInterpolation, GetHermiteAtTime,
                     GetQuaternionAtTime, GetHermiteInternal, Ease))

}
