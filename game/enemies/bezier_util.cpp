/*
 * Samples a smooth curve through a row of objects into a list of places, then walks that list by
 * distance. Init must come first: it stores each place with its straight distance from the one
 * before. GetPointAtDistance adds to curDistance, finds the two places around it and goes between
 * them in a straight line.
 */
#include "game/enemies/bezier_util.h"

#include "game/track/data/road_system_math_utils.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/debug_draw.h"

#include <algorithm>
#include <cmath>

namespace game {

void BezierUtil::Init(std::vector<Ref<SceneObject>> points, float dis) {
    this->points = std::move(points);
    position.clear();
    distance.clear();
    curDistance = totalDistance = 0;
    if (this->points.empty()) return;
    const auto add = [this](Vector3 place) {
        distance.push_back(position.empty() ? 0 : (place - position.back()).length());
        totalDistance += distance.back();
        position.push_back(place);
    };
    for (size_t k = 0; k + 1 < this->points.size(); ++k) {
        const SceneObject &from = *this->points[k], &to = *this->points[k + 1];
        const float length = (to.localPosition() - from.localPosition()).length();
        const Vector3 p0 = from.position(), p1 = to.position();
        const Vector3 t0 = p0 + from.forward() * (length * 0.5f), t1 = p1 - to.forward() * (length * 0.5f);
        // Objects 10 apart with dis 0.5 give 20 steps, t running from 0 to 0.95. The end is left
        // out because the next pair begins with it, or the line after the loop adds it. Two
        // objects at one place give no steps.
        const int32_t steps = engine::toInt(std::ceil(length / dis));
        float t = 0;
        for (int32_t i = 0; i < steps; ++i, t += 1 / static_cast<float>(steps))
            add(i == 0 ? p0 : RoadSystemMathUtils::BezierDeCasteljau(p0, t0, t1, p1, t));
    }
    add(this->points.back()->position());
}

Vector3 BezierUtil::GetPointAtDistance(float deltaDis) {
    curDistance += deltaDis;
    if (curDistance == 0) return position.at(0);
    // The callback runs before curDistance is cut back, so it can get the overshoot: a step from
    // 9.8 to 10.3 on a way of 10 passes 0.3.
    if (curDistance >= totalDistance) {
        if (onFinished) {
            const OnBezierFinished finished = onFinished; // it may set another, which is lost
            finished(curDistance - totalDistance);
            onFinished = nullptr;
        }
        curDistance = totalDistance;
        return EndPoint();
    }
    // With places 0.5 apart and curDistance 1.2, way grows from 0.5 to 1.5 and i ends at 3; the
    // result lies 0.3 back from place 3.
    size_t i = 1;
    float way = distance.at(1);
    while (curDistance > way && i + 1 < distance.size()) way += distance[++i];
    curindex = static_cast<int32_t>(i);
    return position[i] - (position[i] - position[i - 1]).normalized() * (way - curDistance);
}

Vector3 BezierUtil::getNextPos() const {
    return position.at(std::min(static_cast<size_t>(curindex), position.size() - 1));
}

void BezierUtil::OnDrawGizmos(const std::vector<Ref<SceneObject>>& points, float r, float g, float b,
                              float a) {
    // Replaces this object's own way and progress, so drawing is best done on a temporary, as
    // DefendEnemyObstacle does.
    Init(points, 0.1f);
    for (size_t i = 1; i < position.size(); ++i)
        engine::debugDraw::line(position[i - 1], position[i], {r, g, b, a});
}

int32_t BezierUtil::getRotat() const {
    engine::logError(engine::str(curindex));
    return curindex;
}

// The largest result that fits is 12!, which limits GetPointAtTime to 13 points.
int32_t BezierUtil::Factorial(int32_t n) {
    int32_t product = 1;
    for (int32_t i = 2; i <= n; ++i) product *= i;
    return product;
}

Vector3 BezierUtil::GetPointAtTime(float t) const {
    const auto n = static_cast<int32_t>(points.size()) - 1;
    Vector3 sum;
    for (int32_t k = 0; k <= n; ++k) {
        // The binomial weight of point k; four points get 1, 3, 3 and 1.
        const int32_t ways = Factorial(n) / (Factorial(k) * Factorial(n - k));
        sum += points[static_cast<size_t>(k)]->position() *
               (static_cast<float>(ways) * std::pow(t, static_cast<float>(k)) *
                std::pow(1 - t, static_cast<float>(n - k)));
    }
    return sum;
}

}
