#pragma once

#include "game/engine.h"

namespace game {

// What a motion of an obstacle may do.
struct ObstacleAttribute {
    Ref<SceneObject> Self;

    virtual ~ObstacleAttribute() = default;
    virtual void DrawGizmos() {}
    virtual void Init(Ref<SceneObject>) {}
    virtual void Logic() {}
    virtual void OnBecameVisible() {}
};

}
