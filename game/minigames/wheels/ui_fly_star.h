#pragma once

#include "game/engine.h"

#include "engine/tween/ease.h"

namespace game {

// A star on its way between the wheel and the row.
class UIFlyStar : public Component {
    DESCRIBED(UIFlyStar)
public:
    Vector3 targetposition;
    engine::Ease moveType = engine::Ease::InCubic;
    float movetime = 1, delay = 0;
    Vector3 changescale = Vector3::one();

    void SetParams(float x, float y, float z, engine::Ease ease, float time, float wait, float scaleX,
                   float scaleY, float scaleZ);
    void AnimationEnd();

protected:
    void onEnabled() override;
};

}
