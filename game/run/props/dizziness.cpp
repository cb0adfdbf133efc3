/*
 * Shows the player's poison by switching the stars and rolling the camera as long as
 * debuffInfo->isDebuff holds. The stars follow the debuff even while the game isn't running, but
 * the sway then stands still.
 */
#include "game/run/props/dizziness.h"

#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_date.h"
#include "game/run/props/obstacle_debuff_info.h"
#include "game/run/rules/master.h"

#include "engine/scene/frame.h"

#include <cmath>

namespace game {

DESCRIBE(Dizziness, Component, FIELDS(player, stars, sway, pace))

void Dizziness::onLateFrame() {
    const bool isDizzy = player && player->characterData->debuffInfo->isDebuff;
    if (stars) stars->setActive(isDizzy);
    // Restarting from 0 makes the next sway begin level, since sin(0) is 0. At pace 3.5 one full
    // swing takes about 1.8 seconds.
    if (!isDizzy) time = 0;
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (!isDizzy || !Master::IsGameRun() || !camera || !camera->animTrans) return;
    time += engine::frame::delta();
    // Afterwards the camera comes back by itself.
    camera->animTrans->setLocalRotation(Quaternion::euler(0, 0, sway * std::sin(time * pace)));
}

}
