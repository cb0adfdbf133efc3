/*
 * Leads a part along a curve through guide points. Deserialize or SetupSplineController supplies
 * the points, Init finds or adds the interpolator, and SetupSplineInterpolator turns the points
 * into timed nodes. Update then poses the part at updateTime and advances it, while UpdateLocalPos
 * advances the same clock but only hands the position out. Changed points or settings reach the
 * curve only when it is built again, for which Reset also sets the clock back.
 */
#include "game/obstacles/motion/spline_obstacle_attribute.h"

#include "game/core/log/tobrin_log.h"
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/authoring/obstacle_container_field_info.h"
#include "game/obstacles/motion/keyframe_anim_attribute.h"
#include "game/obstacles/motion/obstacle_motion.h"
#include "game/obstacles/motion/spline_obstacle_interpolator.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/types.h"

#include "engine/animation/clip_player.h"
#include "engine/base/text.h"
#include "engine/render/debug_draw.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <algorithm>

namespace game {

DESCRIBE(SplineObstacleAttribute, void,
         FIELDS(Self, Child, speed, Duration, WrapMode, isLoop, AutoClose, HideOnExecute, drawGizmos,
                mSplineInterp, mTransforms, activeType, keyframeAttribute, ActiveDistance, openDistanceMode,
                triggerTarget, pathId, time, keyframeAnimPlayed, targetObs, isLocal, updateTime)
             METHODS(Reset, Update, Clear, getPointAtTime, GetQuaternionAtTime, getPoint, getQuaternion,
                     RenameChildren, Inverse, Sort, CompareString, Init, KeyFrameAnimLogic, DrawGizmos))

void SplineObstacleAttribute::Init(Ref<SceneObject> trans, Ref<SceneObject> child) {
    Self = trans;
    Child = child;
    mSplineInterp = &Self->getOrAdd<SplineObstacleInterpolator>();
    drawGizmos = true;
    updateTime = 0;
    targetObs = Self->get<ObstacleComponent>();
    // A plan gives obstacles their points later.
    if (!mTransforms.empty()) SetupSplineInterpolator(mSplineInterp, mTransforms);
}

void SplineObstacleAttribute::Reset() {
    keyframeAnimPlayed = false;
    time = 0;
    // Without an owner only the clip's clock and mark are cleared, and the curve stays as it was.
    if (!Self) return;
    updateTime = 0;
    if (!mSplineInterp) mSplineInterp = Self->get<SplineObstacleInterpolator>();
    if (mSplineInterp) SetupSplineInterpolator(mSplineInterp, mTransforms);
}

void SplineObstacleAttribute::SetupSplineInterpolator(Ref<SplineObstacleInterpolator> interp,
                                                      const std::vector<Ref<SceneObject>>& trans) {
    // This must come first, because the interpolator takes points only in its reset state. With
    // too few points it stays in that state, which HasCurve reports as no curve.
    interp->Reset();
    const size_t count = trans.size();
    // A closed way can do with one point, since closing it adds another node at the same place.
    if (count < (AutoClose ? 1u : 2u))
        return TobrinLog::Error(engine::str(Self ? Self->name() : "", " has too few points for a curve"));
    // A closed way has one stretch more. Four points and a Duration of 10 give steps of 2.5 when
    // closed, with the return to the first point at 10; open, the step is 10 / 3 and the last
    // point itself lies at 10.
    const float step = Duration / static_cast<float>(AutoClose ? count : count - 1);
    Quaternion turn;
    for (size_t i = 0; i < count; ++i) {
        const SceneObject& point = *trans[i];
        // Each node looks towards the next one. The last node of an open way has no next and keeps
        // the turn of the one before; on a closed way it looks at the first.
        if (i + 1 < count || AutoClose)
            turn =
                Quaternion::lookRotation(trans[(i + 1) % count]->position() - point.position(), point.up());
        // Easing bounds of 0 and 1 mean none: the share of a stretch grows evenly with time.
        interp->AddPoint(isLocal ? point.localPosition() : point.position(), turn,
                         step * static_cast<float>(i), {0, 1});
    }
    // Closing has to happen before the start, after which the interpolator refuses a change of
    // mode.
    if (AutoClose) interp->SetAutoCloseMode(Duration);
    interp->StartInterpolation(true, WrapMode);
}

bool SplineObstacleAttribute::HasCurve() const {
    // Asking an interpolator that was reset but not started would throw, so the motions check this
    // first.
    return mSplineInterp && (mSplineInterp->mState == "Once" || mSplineInterp->mState == "Loop");
}

void SplineObstacleAttribute::Update(float deltaTime) {
    // The hold is tested last because it also advances the clip's clock, which should not run
    // without a part and a curve.
    if (!Child || !HasCurve() || motion::isHeldByKeyframe(*this, deltaTime)) return;
    // The pose is set before the clock moves on, so the first call after Reset puts the part at
    // the very start.
    Child->setPose(getPointAtTime(updateTime), GetQuaternionAtTime(updateTime));
    updateTime += speed * deltaTime;
    const bool isOver = updateTime >= Duration;
    // Subtracting keeps the surplus and so an even pace: 10.3 with a Duration of 10 goes on at
    // 0.3.
    if (isOver && isLoop) updateTime -= Duration;
    motion::carryPlayer(targetObs, *Child);
    // updateTime stays beyond Duration, where the curve answers with its end point, so a further
    // call reports the end again.
    if (isOver && !isLoop && targetObs) targetObs->EndAutoMove();
}

bool SplineObstacleAttribute::UpdateLocalPos(Vector3& localOffsetPos) {
    localOffsetPos = {};
    // Without a curve the offset is zero, and a single way counts as finished at once, so a caller
    // waiting for the end is not kept waiting.
    if (!HasCurve()) return !isLoop;
    localOffsetPos = getPointAtTime(updateTime);
    // When the first point does not hang directly below the owner, its rotation is applied to the
    // offset.
    if (mTransforms[0]->parent() != Self) localOffsetPos = mTransforms[0]->rotation() * localOffsetPos;
    updateTime += engine::frame::delta() * speed;
    const bool isOver = updateTime >= Duration;
    if (isOver && isLoop) updateTime -= Duration;
    return isOver && !isLoop;
}

Vector3 SplineObstacleAttribute::getPointAtTime(float atTime) const {
    return mSplineInterp->GetHermiteAtTime(atTime);
}

Quaternion SplineObstacleAttribute::GetQuaternionAtTime(float atTime) const {
    return mSplineInterp->GetQuaternionAtTime(atTime);
}

Vector3 SplineObstacleAttribute::getPoint(float percent) const {
    return getPointAtTime(Duration * percent);
}

Quaternion SplineObstacleAttribute::getQuaternion(float percent) const {
    return GetQuaternionAtTime(Duration * percent);
}

void SplineObstacleAttribute::SetupSplineController(const std::vector<Ref<SceneObject>>& transforms) {
    // Only the list is replaced; Init or Reset has to follow before the curve runs through these
    // points.
    mTransforms = transforms;
}

void SplineObstacleAttribute::Clear() {
    // The points are forgotten, not destroyed, and a curve already built keeps its nodes.
    mTransforms.clear();
}

// ---------------------------------------------------------------- records

void SplineObstacleAttribute::TakeWay(const auto& info, SceneObject& parent) {
    isLoop = info.isLoop;
    AutoClose = info.AutoClose;
    speed = info.moveSpeed;
    openDistanceMode = info.openDistanceMode;
    ActiveDistance = info.activeDistance;
    activeType = info.activeType;
    // The points in the list are treated as owned, even those handed in through
    // SetupSplineController. Destroying them keeps repeated loading from piling up pivots below
    // the parent.
    for (const Ref<SceneObject>& point : mTransforms)
        if (point) engine::destroyNow(point);
    mTransforms.clear();
    for (size_t i = 0; i < info.splineNodePos.size(); ++i) {
        SceneObject& point = SceneObject::create("pivot", &parent);
        point.setLocalPosition(info.splineNodePos[i]);
        // There may be fewer rotations than positions; the remaining points keep the rotation they
        // were created with.
        if (i < info.splineNodeRot.size()) point.setLocalRotation(info.splineNodeRot[i]);
        mTransforms.push_back(&point);
    }
    RenameChildren();
}

void SplineObstacleAttribute::Deserialize(const ObstacleComponentFieldInfo& info, Ref<SceneObject> parent) {
    TakeWay(info, *parent);
    keyframeAttribute = info.keyframeAttribute;
    if (activeType == ActiveType::触发器激活 && info.triggerTargetInfo)
        motion::placeTriggerBox(triggerTarget, *info.triggerTargetInfo, *parent);
}

void SplineObstacleAttribute::Deserialize(const ObstacleContainerFieldInfo& info, Ref<SceneObject> parent) {
    parent->getOrAdd<SplineObstacleInterpolator>();
    TakeWay(info, *parent);
}

// ---------------------------------------------------------------- authoring

void SplineObstacleAttribute::KeyFrameAnimLogic(Ref<SceneObject> trans, Ref<engine::ClipPlayer> anim) {
    if (!keyframeAttribute) return;
    mSplineInterp = &trans->getOrAdd<SplineObstacleInterpolator>();
    SetupSplineInterpolator(mSplineInterp, mTransforms);
    if (!HasCurve()) return;
    // The meeting is in seconds and the curve in its own time, hence the division here and the
    // product below: Duration 10 at speed 2 lasts 5 seconds, and a meeting after 3 lies at curve
    // time 6.
    const float meeting = motion::meetingTime(*keyframeAttribute, speed > 0 ? Duration / speed : 0, anim);
    // Turning the difference back gives the place as seen from the object, without regard to its
    // scale.
    keyframeAttribute->position =
        trans->rotation().inverse() * (getPointAtTime(meeting * speed) - trans->position());
    keyframeAttribute->KeyFrameAnimLogic(trans, anim, pathId - 1);
}

void SplineObstacleAttribute::DrawGizmos(Ref<SceneObject> trans) {
    const auto interp = trans->get<SplineObstacleInterpolator>();
    // The setup reads through every point, so a single empty entry rules out drawing.
    if (!drawGizmos || !interp || mTransforms.size() < 2 || std::ranges::count(mTransforms, nullptr)) return;
    SetupSplineInterpolator(interp, mTransforms);
    const SceneObject& first = *mTransforms[0];
    Vector3 last = first.position();
    for (float at = 0; at < Duration;) {
        // The last step may go beyond Duration, which still yields the end point, so the line
        // reaches the end.
        at += 0.01f;
        Vector3 place = interp->GetHermiteAtTime(at);
        if (first.parent() != trans) place = first.rotation() * place;
        if (isLocal) place += first.position();
        engine::debugDraw::line(last, place, {0, 1, 0, 1});
        last = place;
    }
}

void SplineObstacleAttribute::RenameChildren() {
    for (size_t i = 0; i < mTransforms.size(); ++i)
        mTransforms[i]->setName(engine::str("pivot", i < 9 ? "0" : "", i + 1));
}

void SplineObstacleAttribute::Inverse() {
    std::ranges::reverse(mTransforms);
}

void SplineObstacleAttribute::Sort() {
    // The arguments are swapped, so the test asks whether a has the smaller number. Equal numbers
    // give false both ways, as the sort requires, and keep their order.
    std::ranges::stable_sort(
        mTransforms, [](const auto& a, const auto& b) { return CompareString(b->name(), a->name()) > 0; });
    for (size_t i = 0; i < mTransforms.size(); ++i) TobrinLog::Log(engine::str("id:", i));
}

int32_t SplineObstacleAttribute::CompareString(const std::string& a, const std::string& b) {
    const auto numberOf = [](const std::string& name) {
        // Just the length of the prefix counts, not its text: ScenePoint__7 gives 7, and a name of
        // twelve characters or fewer gives 0.
        constexpr size_t prefix = std::string_view("ScenePoint__").size();
        return name.size() > prefix ? engine::parseInt(name.substr(prefix), 0) : 0;
    };
    return numberOf(a) > numberOf(b) ? 1 : -1;
}

}
