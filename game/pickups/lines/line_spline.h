#pragma once

#include "game/run/runner/spline_controller.h"
#include "game/run/runner/spline_interpolator.h"

namespace game {

// The curve of a line of pickups. Both kinds of line have theirs under a name of their own.
class SpawnSplineInterpolator : public SplineInterpolator {
    DESCRIBED(SpawnSplineInterpolator)
};

class GoldSplineInterpolator : public SplineInterpolator {
    DESCRIBED(GoldSplineInterpolator)
};

class SpawnSplineController : public SplineController {
    DESCRIBED(SpawnSplineController)
public:
    SpawnSplineController();

    bool drawGizmos = true;

    // Fills the interpolator from the control points and starts it.
    void Setup(bool withRotations, Ref<SplineInterpolator> interpolator);
    void SetupSplineController(const std::vector<Ref<SceneObject>>& transforms);
    void Clear();
    void DrawGizmos() const;
};

class GoldSplineController : public SpawnSplineController {
    DESCRIBED(GoldSplineController)
};

using SpawnOrientationMode = eOrientationMode;
using SpawnWrapMode = eWrapMode;
using SpawnEndPointsMode = ObstacleEndPointsMode;
using GoldeOrientationMode = eOrientationMode;
using GoldeWrapMode = eWrapMode;
using GoldeEndPointsMode = ObstacleEndPointsMode;

}
