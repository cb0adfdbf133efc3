#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace game {

// What state the game is in: nearly every per-frame handler asks this first. The state outlives scenes.
class Master : public Component {
    DESCRIBED(Master)
public:
    static inline game::GameMode gameMode = game::GameMode::NormalRun;
    static inline game::GameMode preGameMode = game::GameMode::None;
    static inline game::GameState gameState = game::GameState::None;
    static inline game::GameState preGameState =
        game::GameState::Pause; // to go back to after an interruption
    static inline game::ParticleMode particleMode = game::ParticleMode::Play;
    static inline bool isLevelMode = false, showMibo = false, showMonkey = false;

    static game::GameState GameState() { return gameState; }
    // Pauses or resumes the player's animator too.
    static void setGameState(game::GameState value);
    // Leaves the animator alone.
    static void SetState(game::GameState state) { gameState = state; }
    static void SetPreState(game::GameState state) { preGameState = state; }
    static bool IsGameRun() { return gameState == game::GameState::Running; }
    // Both log the state kept so far.
    static game::GameState PreGameState();
    static void setPreGameState(game::GameState value);
};

}
