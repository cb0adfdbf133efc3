/*
 * Turns objects relative to the runner each frame, and gives clip players a random starting point
 * whenever their component is enabled. The two components share no state.
 */
#include "game/presentation/animation/look_player.h"

#include "game/run/player/player_control.h"

#include "engine/animation/clip_player.h"
#include "engine/base/random.h"

namespace game {

DESCRIBE(LookPlayer, Component)
DESCRIBE(PlayRandomAniFrame, Component)

void LookPlayer::onFrame() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player) return;
    // Points from the runner to this object, so the forward axis ends up facing away from the
    // runner. With the object at z 5 and the runner at z 2, this is (0, 0, 1).
    const Vector3 away = (object().position() - player->object().position()).normalized();
    // When both stand on the same spot there is no direction to look in, so the old rotation
    // stays.
    if (away != Vector3()) object().setRotation(Quaternion::lookRotation(away));
}

void PlayRandomAniFrame::onEnabled() {
    engine::ClipPlayer* player = object().getBelow<engine::ClipPlayer>(true);
    if (!player || player->clips.empty()) return;
    // The time is set before play(), so that the clip begins at the drawn place; 0.25 starts it a
    // quarter of the way in.
    player->defaultState().setNormalizedTime(engine::random::value());
    player->play();
}

}
