#pragma once

#include "game/engine.h"

namespace game {

// Marks for a moment where a shot caught nothing.
class FishMiss : public Component {
    DESCRIBED(FishMiss)
public:
    Vector3 m_vec3, m_vec3offsetBefore;

    void init(float x, float y, float z);

private:
    Routine ShowMiss();
};

}
