#pragma once

#include "engine/scene/component.h"

#include "game/track/data/record.h"

namespace game {

// A place on a spline.
struct SplineTrackInfo {
    Vector3 position;
    int32_t wayPointIndex = 0; // the last point passed
    float deltaDistance = 0;   // and the way past it
};

// A line through scene objects, measured along its length.
class Spline : public engine::Component {
    DESCRIBED(Spline)
public:
    std::vector<engine::Ref<engine::SceneObject>> nodes;
    int32_t firstNode = 0; // its number on the whole road
    std::vector<Vector3> point;
    std::vector<float> length; // from the point before
    float lengthTotal = 0;

    // Takes the points from where the nodes are now.
    void Init();
    void Reset(std::vector<Vector3> points);

    SplineTrackInfo GetPointAtDistance(float distance) const;
    // Goes on along the last stretch.
    SplineTrackInfo GetPointAtLineDistance(float distance) const;
    // Runs one node ahead of the position.
    Quaternion GetQuaternionAtDistance(float distance) const;
    Vector3 GetForward(float distance, float totalLen) const;
    float GetDistanceByPosition(Vector3 position) const;
    void OnDrawGizmos() const;
};

}
