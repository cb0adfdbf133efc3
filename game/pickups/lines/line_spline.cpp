/*
 * Turns control points into a curve for a line of pickups and can draw it. SetupSplineController
 * stores the points, Setup fills an interpolator from them and starts it, and DrawGizmos samples
 * that interpolator, so Setup has to run before the drawing.
 */
#include "game/pickups/lines/line_spline.h"

#include "engine/render/debug_draw.h"
#include "engine/scene/scene_object.h"

#include <algorithm>

namespace game {

DESCRIBE(SpawnSplineInterpolator, SplineInterpolator, )
DESCRIBE(GoldSplineInterpolator, SplineInterpolator, )
DESCRIBE(SpawnSplineController, SplineController, FIELDS(drawGizmos) METHODS(Clear, DrawGizmos))
DESCRIBE(GoldSplineController, SpawnSplineController, )

SpawnSplineController::SpawnSplineController() {
    Duration = 10;
    AutoClose = false;
}

void SpawnSplineController::Setup(bool withRotations, Ref<SplineInterpolator> interpolator) {
    mSplineInterp = interpolator;
    SetupSplineInterpolator(interpolator, mTransforms);
    // Whatever isn't LOOP runs once.
    interpolator->StartInterpolation(withRotations, WrapMode == eWrapMode::LOOP ? ObstacleWrapMode::LOOP
                                                                                : ObstacleWrapMode::ONCE);
    drawGizmos = true;
}

void SpawnSplineController::SetupSplineController(const std::vector<Ref<SceneObject>>& transforms) {
    mTransforms = transforms;
}

void SpawnSplineController::Clear() {
    mTransforms.clear();
}

void SpawnSplineController::DrawGizmos() const {
    // A curve needs two points, and a point that was destroyed meanwhile reads as null; in both
    // cases nothing is drawn.
    if (!drawGizmos || mTransforms.size() < 2 || std::ranges::count(mTransforms, nullptr)) return;
    Vector3 last = mTransforms[0]->position();
    // Steps of 0.01 make about 1000 segments for a Duration of 10. The test looks at the start of
    // a segment, so the last one reaches the end of the curve.
    for (int step = 1; static_cast<float>(step - 1) * 0.01f < Duration; ++step) {
        const Vector3 place = mSplineInterp->GetHermiteAtTime(static_cast<float>(step) * 0.01f);
        engine::debugDraw::line(last, place, {1, 0.92156863f, 0.015686275f, 1});
        last = place;
    }
}

}
