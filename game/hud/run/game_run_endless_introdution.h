#pragma once

#include "game/hud/run/game_run_introduction.h"

namespace game {

// Bosses that come wave after wave.
class GameRunEndlessIntrodution : public GameRunIntroduction<GameRunEndlessIntrodution> {
    DESCRIBED(GameRunEndlessIntrodution)
public:
    static constexpr char c_name[] = "GameRunEndlessIntrodution";
};

}
