#pragma once

#include "game/engine.h"

namespace game {

// Draws a building of many pieces at once. They must share a material.
class CombineBuildMaterial : public Component {
    DESCRIBED(CombineBuildMaterial)
public:
    bool combinePrefab = false; // as soon as it comes up

    void CombineWithLightMap();
    void GetChildMaterial();
    // Gives the pieces back what they were in the building's template.
    void ResetChildMaterial();

protected:
    void onWake() override;
};

}
