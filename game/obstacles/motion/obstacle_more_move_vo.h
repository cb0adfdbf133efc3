#pragma once

#include "game/engine.h"

namespace game {

// A timed change of an object, begun when it is made. One without time is done at once.
struct ObstacleMoreMoveVO {
    virtual ~ObstacleMoreMoveVO() = default;

    Ref<SceneObject> trans;
    bool isUpdate = false;

    void SetTrans(Ref<SceneObject> value) { trans = value; }
    void Update(float dt);
    bool IsComplete() const { return !isUpdate; }
    virtual void OnUpdate(float) {}
};

// By local positions.
struct ObstacleMoreMovePosVO : ObstacleMoreMoveVO {
    ObstacleMoreMovePosVO(Ref<SceneObject> trans, Vector3 end, float totalTime);

    Vector3 posstart, posEnd;
    float posTime = 0, posTimeCurr = 0;

    void OnUpdate(float dt) override;
};

// By angles in degrees.
struct ObstacleMoreMoveRotVO : ObstacleMoreMoveVO {
    ObstacleMoreMoveRotVO(Ref<SceneObject> trans, Vector3 end, float totalTime);

    Vector3 posstart, posEnd;
    float posTime = 0, posTimeCurr = 0;

    void OnUpdate(float dt) override;
};

}
