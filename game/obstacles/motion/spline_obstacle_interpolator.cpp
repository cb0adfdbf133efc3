/*
 * Computes places and turns on a smooth curve through timed nodes. mState enforces the order of
 * calls: points and mode are accepted after Reset and before StartInterpolation. By then the list
 * has an outer node at each end, so every stretch between has a neighbour on both sides to shape
 * it. A query lets StretchAt find the stretch and the eased share, then blends four nodes, by a
 * Hermite curve for places and by squad for turns.
 */
#include "game/obstacles/motion/spline_obstacle_interpolator.h"

#include "game/obstacles/types.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace game {

DESCRIBE(SplineObstacleInterpolator::SplineNode, void, FIELDS(Point, Rot, Time, EaseIO))
DESCRIBE(SplineObstacleInterpolator, Component,
         FIELDS(mEndPointsMode, mNodes, mState, mRotations)
             METHODS(Reset, SetAutoCloseMode, SetExplicitMode, StartInterpolation, GetHermiteAtTime,
                     GetQuaternionAtTime, GetHermiteInternal, GetSquad, SetInput, Ease))

namespace {

// The result is not normalised; the callers choose weights that suit them.
Quaternion sum(Quaternion a, float s, Quaternion b, float t) {
    return {s * a.x + t * b.x, s * a.y + t * b.y, s * a.z + t * b.z, s * a.w + t * b.w};
}

}

void SplineObstacleInterpolator::Reset() {
    mNodes.clear();
    mRotations = false;
    mEndPointsMode = ObstacleEndPointsMode::AUTO;
    mState = "Reset";
}

void SplineObstacleInterpolator::AddPoint(Vector3 pos, Quaternion quat, float timeInSeconds,
                                          Vector2 easeInOut) {
    // A new component has no state yet, so Reset is needed even before the first point.
    if (mState != "Reset") throw std::logic_error("Cannot add points after start");
    mNodes.push_back({pos, quat, timeInSeconds, easeInOut});
}

void SplineObstacleInterpolator::SetAutoCloseMode(float joiningPointTime) {
    if (mState != "Reset") throw std::logic_error("Cannot change mode after start");
    if (mNodes.empty()) throw std::logic_error("Invalid number of points");
    mEndPointsMode = ObstacleEndPointsMode::AUTOCLOSED;
    // A copy, since it is shifted below and a reference might not survive the push_back.
    SplineNode first = mNodes.front();
    mNodes.push_back(first);
    mNodes.back().Time = joiningPointTime;
    SplineNode last = mNodes.back();
    // Two more that only bend the ends.
    const Vector3 begin = mNodes[1].Point - first.Point, end = mNodes[mNodes.size() - 2].Point - last.Point;
    // Each outer node lies towards the neighbour across the joint, so the curve arrives and leaves
    // in the same direction. For A (0,0,0), B (2,0,0) and C (0,0,3) they are (0,0,2) and (3,0,0),
    // which makes the tangents at A (1,0,-1) on leaving and (1.5,0,-1.5) on arriving.
    first.Point += end.normalized() * begin.length();
    last.Point += begin.normalized() * end.length();
    mNodes.insert(mNodes.begin(), first);
    mNodes.push_back(last);
}

void SplineObstacleInterpolator::SetExplicitMode() {
    if (mState != "Reset") throw std::logic_error("Cannot change mode after start");
    mEndPointsMode = ObstacleEndPointsMode::EXPLICIT;
}

void SplineObstacleInterpolator::StartInterpolation(bool bRotations, ObstacleWrapMode mode) {
    if (mState != "Reset") throw std::logic_error("First reset, add points and then call here");
    // The mode is only recorded. Times past the end give the end node in both states, so the
    // caller has to wrap the time of a loop.
    mState = mode == ObstacleWrapMode::LOOP ? "Loop" : "Once";
    mRotations = bRotations;
    SetInput();
}

void SplineObstacleInterpolator::SetInput() {
    // In explicit mode the caller's own first and last nodes serve as the outer ones, which leaves
    // two for the curve.
    const size_t least = mEndPointsMode == ObstacleEndPointsMode::EXPLICIT ? 4 : 2;
    if (mNodes.size() < least) throw std::logic_error("Invalid number of points");
    if (mRotations)
        for (size_t i = 1; i < mNodes.size(); ++i) {
            Quaternion& turn = mNodes[i].Rot;
            // A quaternion and its negative are the same turn, but Slerp does not choose between
            // them. Going forward, each node is matched to the one before, already corrected, so
            // blends take the shorter way.
            if (dot(turn, mNodes[i - 1].Rot) < 0) turn = {-turn.x, -turn.y, -turn.z, -turn.w};
        }
    if (mEndPointsMode == ObstacleEndPointsMode::AUTO) {
        // Doubled ends serve as the outer nodes of an open way.
        mNodes.insert(mNodes.begin(), SplineNode(mNodes.front()));
        mNodes.push_back(SplineNode(mNodes.back()));
    }
}

int32_t SplineObstacleInterpolator::StretchAt(float time, float& share) const {
    // Node 0 and the last node are outer, so the curve runs from node 1 to this one.
    const auto last = static_cast<int32_t>(mNodes.size()) - 2;
    if (last < 1) throw std::logic_error("Invalid number of points");
    if (time >= mNodes[static_cast<size_t>(last)].Time) return -1;
    // Finds the node that ends the stretch. Times 0, 5 and 10 are stored as 0, 0, 5, 10, 10; at
    // time 6 the search stops at index 3, so the stretch starts at node 2 and its share is (6 - 5)
    // / 5 = 0.2 without easing.
    size_t next = 2;
    while (static_cast<int32_t>(next) < last && mNodes[next].Time <= time) ++next;
    const SplineNode& from = mNodes[next - 1];
    const float length = mNodes[next].Time - from.Time;
    // Two nodes at the same time would divide by zero, so the share is 0; times before the start
    // also count as 0.
    share = length > 0 ? Ease(std::max(0.0f, time - from.Time) / length, from.EaseIO.x, from.EaseIO.y) : 0;
    return static_cast<int32_t>(next) - 1;
}

Vector3 SplineObstacleInterpolator::GetHermiteAtTime(float timeParam) const {
    float share = 0;
    const int32_t stretch = StretchAt(timeParam, share);
    return stretch < 0 ? mNodes[mNodes.size() - 2].Point : GetHermiteInternal(stretch, share);
}

Quaternion SplineObstacleInterpolator::GetQuaternionAtTime(float timeParam) const {
    float share = 0;
    const int32_t stretch = StretchAt(timeParam, share);
    return stretch < 0 ? mNodes[mNodes.size() - 2].Rot : GetSquad(stretch, share);
}

Vector3 SplineObstacleInterpolator::GetHermiteInternal(int32_t idxFirstPoint, float t) const {
    const auto first = static_cast<size_t>(idxFirstPoint);
    const Vector3 before = mNodes.at(first - 1).Point, from = mNodes.at(first).Point;
    const Vector3 to = mNodes.at(first + 1).Point, after = mNodes.at(first + 2).Point;
    const float t2 = t * t, t3 = t2 * t;
    // The tangent at a node is half the way between its two neighbours. At t 0 only `from` remains
    // and at t 1 only `to`, so the curve passes through the nodes.
    return from * (2 * t3 - 3 * t2 + 1) + to * (3 * t2 - 2 * t3) +
           (to - before) * (0.5f * (t3 - 2 * t2 + t)) + (after - from) * (0.5f * (t3 - t2));
}

Quaternion SplineObstacleInterpolator::GetSquad(int32_t idxFirstPoint, float t) const {
    const auto first = static_cast<size_t>(idxFirstPoint);
    const Quaternion before = mNodes.at(first - 1).Rot, from = mNodes.at(first).Rot;
    const Quaternion to = mNodes.at(first + 1).Rot, after = mNodes.at(first + 2).Rot;
    return GetQuatSquad(t, from, to, GetSquadIntermediate(before, from, to),
                        GetSquadIntermediate(from, to, after));
}

Quaternion SplineObstacleInterpolator::GetQuatConjugate(Quaternion q) {
    return {-q.x, -q.y, -q.z, q.w};
}

Quaternion SplineObstacleInterpolator::GetQuatLog(Quaternion q) {
    float scale = 1;
    if (std::abs(q.w) < 1) {
        const float angle = std::acos(q.w), sine = std::sin(angle);
        // For a tiny angle the quotient approaches 1 but its parts approach 0, so the scale stays
        // 1. GetQuatExp does the same.
        if (std::abs(double(sine)) > 0.0001) scale = angle / sine;
    }
    return {q.x * scale, q.y * scale, q.z * scale, 0};
}

Quaternion SplineObstacleInterpolator::GetQuatExp(Quaternion q) {
    const float angle = std::sqrt(q.x * q.x + q.y * q.y + q.z * q.z), sine = std::sin(angle);
    const float scale = std::abs(double(sine)) > 0.0001 ? sine / angle : 1;
    return {q.x * scale, q.y * scale, q.z * scale, std::cos(angle)};
}

float SplineObstacleInterpolator::GetQuatLength(Quaternion q) {
    return std::sqrt(dot(q, q));
}

// Without the usual choice of the shorter way: the nodes are aligned beforehand, or mean the longer one.
Quaternion SplineObstacleInterpolator::Slerp(Quaternion p, Quaternion q, float t) {
    const float cosine = dot(p, q);
    if (1 + double(cosine) > 0.00001) {
        // Nearly equal turns have a sine close to zero, which would spoil the division below; a
        // straight blend is as good there.
        if (1 - double(cosine) <= 0.00001) return sum(p, 1 - t, q, t);
        const float angle = std::acos(cosine), sine = std::sin(angle);
        return sum(p, std::sin((1 - t) * angle) / sine, q, std::sin(t * angle) / sine);
    }
    // Nearly opposite quaternions fix no direction between them and their sine is close to zero,
    // so one perpendicular to p is used.
    const float quarter = engine::pi / 2;
    return sum(p, std::sin((1 - t) * quarter), {-p.y, p.x, -p.w, p.z}, std::sin(t * quarter));
}

Quaternion SplineObstacleInterpolator::GetQuatSquad(float t, Quaternion q0, Quaternion q1, Quaternion a0,
                                                    Quaternion a1) {
    // The outer weight is 0 at both ends, so q0 and q1 are met exactly, and at most 0.5, in the
    // middle.
    return Slerp(Slerp(q0, q1, t), Slerp(a0, a1, t), 2 * t * (1 - t));
}

Quaternion SplineObstacleInterpolator::GetSquadIntermediate(Quaternion q0, Quaternion q1, Quaternion q2) {
    const Quaternion back = GetQuatConjugate(q1);
    // The neighbours are seen from q1, and their logarithms are averaged and halved with opposite
    // sign. Equal turns to either side cancel out and leave q1 itself. The conjugate stands in for
    // the inverse, which holds for unit quaternions only.
    return q1 * GetQuatExp(sum(GetQuatLog(back * q0), -0.25f, GetQuatLog(back * q2), -0.25f));
}

float SplineObstacleInterpolator::Ease(float t, float k1, float k2) {
    constexpr float half = 0.63661975f; // 2 / pi
    // These are the distances covered while speeding up, at full speed and while slowing down;
    // dividing by their sum makes the way end at 1. With k1 0.25 and k2 0.75 they are about 0.159,
    // 0.5 and 0.159, so t 0.5 gives 0.409 / 0.818 = 0.5.
    const float in = k1 * half, out = (1 - k2) * half, full = in + k2 - k1 + out;
    float way;
    if (t < k1)
        way = in * (std::sin(t / k1 * engine::pi / 2 - engine::pi / 2) + 1);
    else if (t < k2)
        way = in + t - k1;
    else
        way = in + k2 - k1 + (k2 < 1 ? out * std::sin((t - k2) / (1 - k2) * engine::pi / 2) : 0);
    return way / full;
}

}
