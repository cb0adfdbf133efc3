#pragma once

#include "game/engine.h"

namespace game {

// On a trigger volume of the road: how the run camera looks at the stretch behind it.
class ChangeCameraAttri : public Component {
    DESCRIBED(ChangeCameraAttri)
public:
    float disMulti = 0, heightMulti = 0; // factors of the camera's distance and height: 1 leaves them
    float lookHeight = 0, shiftAngle = 30;
    Vector3 delta;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
