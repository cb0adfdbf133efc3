#pragma once

#include "game/engine.h"

#include <functional>

namespace game {

// A smooth way through a row of objects, as they stood at Init, and a place on it that moves along. It leaves
// and reaches each object in the direction that this one faces.
class BezierUtil {
public:
    using OnBezierFinished = std::function<void(float)>; // gets how far the last step went past the end

    std::vector<Ref<SceneObject>> points;
    bool ShowGizmos = false;
    std::vector<float> distance;   // from the place before
    std::vector<Vector3> position; // places along the way
    float curDistance = 0, totalDistance = 0;
    OnBezierFinished onFinished; // called once
    int32_t curindex = 0;        // the next place ahead

    // With places about so far apart.
    void Init(std::vector<Ref<SceneObject>> points, float dis);
    void OnFinished(OnBezierFinished evt) { onFinished = std::move(evt); }
    // Moves on by so much, and tells where that is.
    Vector3 GetPointAtDistance(float deltaDis);
    Vector3 getNextPos() const;
    Vector3 EndPoint() const { return position.at(position.size() - 1); }
    void OnDrawGizmos(const std::vector<Ref<SceneObject>>& points, float r, float g, float b, float a);
    int32_t getRotat() const;
    static int32_t Factorial(int32_t n);

private:
    // All points as one curve.
    Vector3 GetPointAtTime(float t) const;
};

}
