#pragma once

#include "game/engine.h"

namespace game {

// Moves and turns an object by some amount in some time.
struct ObstacleMultAnimMoveVO {
    DESCRIBED(ObstacleMultAnimMoveVO)
    Ref<SceneObject> trans;
    bool isPos = false; // moving
    Vector3 posstart, posEnd;
    float posTime = 0, posTimeCurr = 0;
    bool isRot = false;       // turning
    Vector3 rotstart, rotEnd; // degrees
    float rotTime = 0, rotTimeCurr = 0;

    void SetTrans(Ref<SceneObject> value) { trans = value; }
    void SetPosMove(Vector3 offset, float totalTime);
    void SetRotMove(Vector3 offset, float totalTime);
    void Update(float dt);
    bool IsComplete() const { return !isPos && !isRot; }
};

}
