#pragma once

#include "game/engine.h"

namespace game {

// A point to look at ahead of its parent, that rises to a height of its own.
class CameraTarget : public Component {
    DESCRIBED(CameraTarget)
public:
    static inline float height = 11;

    Ref<SceneObject> player;
    float damp = 5, curY = 0, heightMulti = 1;

protected:
    void onFrame() override;
};

// Marks the rig whose settings become a level's record.
class CameraAdjustTool : public Component {
    DESCRIBED(CameraAdjustTool)
public:
    int32_t id = 0;
};

struct CamareAttribute {
    DESCRIBED(CamareAttribute)
    std::string info;
    float distance = 0, height = 0, lookAtHeight = 0, shiftAngle = 0;
};

}
