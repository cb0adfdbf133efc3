#pragma once

#include "game/engine.h"

namespace engine {
class Material;
}

namespace game {

// Lets the hour of the day go along with the road: the sun turns with its bends, so that the runner always
// sees the lit side of things, and a theme can have skies of its own: "SkyBox/Theme2/Noon" stands in for
// "SkyBox/Noon".
class RoadLight : public Component {
    DESCRIBED(RoadLight)
public:
    float turnDamping = 0.8f; // how fast the sun follows, a second

protected:
    void onLateFrame() override;

private:
    void FollowRoad(float heading) const;
    void TakeSkyOfTheme(int32_t newTheme);

    std::shared_ptr<engine::Material> sky; // seen to last, in this theme
    int32_t theme = 0;
};

}
