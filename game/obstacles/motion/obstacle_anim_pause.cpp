/*
 * Freezes the playing clip while the game is paused by setting its speed to zero, and gives the
 * speed back once the game runs again.
 */
#include "game/obstacles/motion/obstacle_anim_pause.h"

#include "game/run/rules/master.h"

#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(ObstacleAnimPause, Component, FIELDS(anim, speed, state))

void ObstacleAnimPause::onWake() {
    anim = object().getBelow<engine::ClipPlayer>(true);
}

void ObstacleAnimPause::onFrame() {
    if (!anim) return;
    // A filled state marks a clip already stopped; without this check the next paused frame could
    // remember the zero speed.
    if (Master::GameState() == GameState::Pause && state.empty()) {
        engine::ClipPlayer::State* playing = anim->playing();
        if (!playing) return;
        state = playing->name;
        speed = std::exchange(playing->speed, 0.0f);
    } else if (Master::GameState() == GameState::Running && !state.empty()) {
        anim->state(state).speed = speed;
        state.clear();
    }
}

}
