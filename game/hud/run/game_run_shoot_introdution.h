#pragma once

#include "game/hud/run/game_run_introduction.h"

namespace game {

// Levels in which the hero shoots.
class GameRunShootIntrodution : public GameRunIntroduction<GameRunShootIntrodution> {
    DESCRIBED(GameRunShootIntrodution)
public:
    static constexpr char c_name[] = "GameRunShootIntrodution";
};

}
