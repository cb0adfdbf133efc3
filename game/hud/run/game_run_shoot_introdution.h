#pragma once

#include "game/hud/run/game_run_introduction.h"

namespace game {

// What the first weapon is for.
class GameRunShootIntrodution : public GameRunIntroduction<GameRunShootIntrodution> {
    DESCRIBED(GameRunShootIntrodution)
public:
    static constexpr char c_name[] = "GameRunShootIntrodution";
};

}
