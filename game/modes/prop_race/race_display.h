#pragma once

#include "game/engine.h"

namespace engine {
class Image;
class Text;
}

namespace game {

// A racer among the places of a race.
struct RacerCell {
    DESCRIBED(RacerCell)
    Ref<engine::Image> face;
    Ref<SceneObject> own; // marks the player
    Ref<engine::Text> money;
};

// What a run shows in levels with rivals: places, money, the prop in hand, how far ahead somebody is.
class RaceDisplay : public Component {
    DESCRIBED(RaceDisplay)
public:
    std::vector<RacerCell> cells; // from the first place on
    Ref<SceneObject> places, chase, prop, missile;
    Ref<engine::Text> place, lead;
    Ref<engine::Image> chased, propIcon, missileCharge;
    float chargeTime = 8; // seconds from one missile to the next, where the road pays

    void UseProp();
    void FireMissile();

protected:
    void onEnabled() override;
    void onFrame() override;

private:
    void ShowPlaces();
    void ShowProp();
    void ShowMissile();
    void ShowChase();

    float charge_ = 0;
};

}
