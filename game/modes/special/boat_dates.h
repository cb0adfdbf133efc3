#pragma once

#include "game/engine.h"

namespace game {

// Where people sit in a boat.
struct BoatPoses {
    DESCRIBED(BoatPoses)
    Ref<SceneObject> Pos_Player_I, Pos_Player_II, Pos_Player_III;
};

class BoatDates : public Component {
    DESCRIBED(BoatDates)
public:
    BoatPoses boatPoses;
};

// What a level of a boat costs and brings.
struct LevelDates {
    DESCRIBED(LevelDates)
    int32_t Price = 0;
    float GoldAdd = 0, IntegrationAdd = 0;
    Ref<SceneObject> BoatMod;
};

}
