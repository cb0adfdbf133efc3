#pragma once

#include "game/run/rules/master.h"

#include "engine/scene/frame.h"

namespace game {

// To await: no pause takes anything off them.
inline Routine secondsOfRun(float seconds) {
    while (seconds > 0) {
        co_await engine::nextFrame();
        if (Master::GameState() != GameState::Pause) seconds -= engine::frame::delta();
    }
}

}
