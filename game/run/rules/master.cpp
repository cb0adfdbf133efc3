/*
 * Keeps the game's state in static variables, with the player's animator following changes made
 * through setGameState. The state to return to is kept separately: nothing here copies the current
 * state into it, so callers set it themselves.
 */
#include "game/run/rules/master.h"

#include "game/core/log/tobrin_log.h"
#include "game/run/player/player_control.h"
#include "game/run/types.h"

namespace game {

DESCRIBE(Master, Component,
         METHODS(GameState, setGameState, SetState, SetPreState, IsGameRun, PreGameState, setPreGameState)
             STATICS(gameMode, preGameMode, gameState, preGameState, particleMode, isLevelMode, showMibo,
                     showMonkey))

void Master::setGameState(game::GameState value) {
    gameState = value;
    // Any value but Pause resumes the animator, even if the state was the same before. Without a
    // player just the state changes.
    if (const Ref<PlayerControl> player = PlayerControl::Instance())
        value == game::GameState::Pause ? player->PauseAnimator() : player->ResumeAnimator();
}

game::GameState Master::PreGameState() {
    TobrinLog::Log("get preGameState:", preGameState);
    return preGameState;
}

void Master::setPreGameState(game::GameState value) {
    // Logged before the assignment, so the log shows the value being replaced.
    TobrinLog::Log("set preGameState:", preGameState);
    preGameState = value;
}

}
