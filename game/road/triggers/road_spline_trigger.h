#pragma once

#include "game/engine.h"

namespace game {

class SplineObstacleInterpolator;
struct RoadSplineData;

// Carries the player along a curve, and sets him down in a lane at its end.
class RoadSplineTrigger : public Component {
    DESCRIBED(RoadSplineTrigger)
public:
    Ref<SplineObstacleInterpolator> mSplineInterp;
    std::vector<Ref<SceneObject>> mTransforms; // the curve's points
    float Duration = 10;                       // curve time at the last one
    float speed = 1;                           // curve time a second
    int32_t trackId = 0;                       // lane at the end
    float updateTime = 0;                      // curve time so far
    bool enabled = false;                      // carries the player

    std::shared_ptr<RoadSplineData> Serialize() const;
    void Deserialize(const RoadSplineData& data, Ref<SceneObject> parent);
    Vector3 getPointAtTime(float time) const;
    void SetupSplineInterpolator(Ref<SplineObstacleInterpolator> interp,
                                 const std::vector<Ref<SceneObject>>& trans) const;
    // For authors.
    void OnDrawGizmos() const;

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    bool LayCurve();
    void AddJump() const;
};

}
