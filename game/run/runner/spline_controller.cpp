/*
 * Turns a row of scene objects into timed keys of the SplineInterpolator on the same object, then
 * samples positions and rotations from it. Setup fetches the interpolator, fills it and starts it,
 * and the getters read through that same reference. Shares of the way are scaled by Duration to
 * become times.
 */
#include "game/run/runner/spline_controller.h"

#include "game/run/runner/spline_interpolator.h"
#include "game/run/types.h"

#include "engine/base/text.h"
#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(SplineController, Component,
         FIELDS(SplineRoot, Duration, OrientationMode, WrapMode, AutoStart, AutoClose, HideOnExecute,
                mSplineInterp, mTransforms)
             METHODS(Setup, getPoint, getPointAtTime, getQuaternion, GetQuaternionAtTime, RenameChildren))

void SplineController::Setup(bool _isRot) {
    mSplineInterp = object().get<SplineInterpolator>();
    SetupSplineInterpolator(mSplineInterp, mTransforms);
    mSplineInterp->StartInterpolation(_isRot, WrapMode == eWrapMode::LOOP ? ObstacleWrapMode::LOOP
                                                                          : ObstacleWrapMode::ONCE);
}

void SplineController::SetupSplineInterpolator(Ref<SplineInterpolator> interp,
                                               const std::vector<Ref<SceneObject>>& trans) {
    interp->Reset();
    const size_t count = trans.size();
    // A closed curve has one stretch per node, an open one has one fewer. With Duration 12 and
    // four nodes, closed keys lie at 0, 3, 6 and 9, and open ones at 0, 4, 8 and 12. The max keeps
    // the unsigned count from wrapping below zero.
    const auto steps = static_cast<float>(AutoClose ? count : std::max<size_t>(count, 2) - 1);
    const float step = steps > 0 ? Duration / steps : 0;
    for (size_t i = 0; i < count; ++i) {
        const SceneObject& node = *trans[i];
        Quaternion turn = node.rotation();
        // The last node of an open curve has nothing to look at and keeps its own rotation; on a
        // closed one the remainder leads back to node 0.
        if (OrientationMode == eOrientationMode::TANGENT && (i + 1 < count || AutoClose))
            turn = Quaternion::lookRotation(trans[(i + 1) % count]->position() - node.position(), node.up());
        interp->AddPoint(node.position(), turn, step * static_cast<float>(i), {0, 1});
    }
    // This time equals Duration, as the last stretch returns to the start.
    if (AutoClose) interp->SetAutoCloseMode(step * static_cast<float>(count));
}

Vector3 SplineController::getPoint(float percent) {
    return getPointAtTime(Duration * percent);
}

Vector3 SplineController::getPointAtTime(float time) {
    return mSplineInterp->GetHermiteAtTime(time);
}

Quaternion SplineController::getQuaternion(float percent) {
    return GetQuaternionAtTime(Duration * percent);
}

Quaternion SplineController::GetQuaternionAtTime(float time) {
    return mSplineInterp->GetQuaternionAtTime(time);
}

void SplineController::RenameChildren() {
    int32_t number = 0;
    for (const Ref<SceneObject>& node : mTransforms) node->setName(engine::format("pivot{0:D2}", ++number));
}

}
