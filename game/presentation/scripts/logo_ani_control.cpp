/*
 * Each time the object is enabled, a routine plays one clip, waits out its length and then starts
 * the other.
 */
#include "game/presentation/scripts/logo_ani_control.h"

#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(LogoAniControl, Component, FIELDS(ani) METHODS(PlayLogo))

void LogoAniControl::onWake() {
    ani = object().get<engine::ClipPlayer>();
}

void LogoAniControl::onEnabled() {
    // A routine still waiting from an earlier enabling would switch clips in the middle of the new
    // entrance.
    stopRoutines("PlayLogo");
    startRoutine("PlayLogo");
}

Routine LogoAniControl::PlayLogo() {
    ani->play("LogoAni");
    co_await engine::seconds(ani->state("LogoAni").length());
    ani->play("LogoLoopAni");
}

}
