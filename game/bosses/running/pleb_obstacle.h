#pragma once

#include "game/engine.h"
#include "game/track/data/boss_records.h"

namespace game {

class PlebControl;
class SplineInterpolator;

// A place of the road that makes a running boss come, change its speed, follow a path or leave.
class PlebObstacle : public Component {
    DESCRIBED(PlebObstacle)
public:
    PlebData plebData;
    Color color{1, 0, 0, 1};

    // Takes the record's place too.
    void SetData(const PlebData& dataVal);
    PlebData GetData();
    // Watches again.
    virtual void OnShowObstacles();
    // The path of a boss that comes, and of one that is here already.
    void InitSpline(SplineInterpolator& interp);
    void InitSplineSelf(SplineInterpolator& interp);
    void StartSpline(SplineInterpolator& interp, const std::vector<Vector3>& points, float totalTime);
    void InitPlebControlSite(PlebControl& boss);

    // For authoring.
    void ShowTemp();
    void HideTemp();
    void PathPointAdd();
    void PathPointRemove();
    void PathPointStart() {}
    void OnDrawGizmos() const;

protected:
    void onFrame() override;

private:
    void Test(Vector3 target);
    void Act();
    bool HasPath() const;
};

}
