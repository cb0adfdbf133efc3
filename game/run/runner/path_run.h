#pragma once

#include "game/run/runner/character_state.h"

namespace game {

class PlebObstacle;
class SplineInterpolator;

// Along a timed curve that a running boss's path mark gives, onto the road or off it.
class PathRun : public CharacterState {
    DESCRIBED(PathRun)
public:
    Ref<CharacterControl> playerCtrl;
    Ref<SceneObject> playerTransform;
    Ref<SplineInterpolator> spline;
    bool isOut = false; // leaves the road at the end
    int32_t plebId = 0;
    float timeCurr = 0, timeTotal = 0;
    bool pathInit = false;

    void Init() override;
    void Move() override;

    void Reset(Ref<PlebObstacle> plebObs);
    void InitTween(Ref<PlebObstacle> plebObs);
    void OnPathComplete();
};

}
