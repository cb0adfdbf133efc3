/*
 * Adds one to DataController's tunnel count when the player himself enters; the same mouth can
 * count again.
 */
#include "game/road/triggers/tunnel_mouth.h"

#include "game/app/data_controller.h"
#include "game/road/triggers/player_touch.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(TunnelMouth, Component)

void TunnelMouth::onTriggerEnter(engine::Collider& other) {
    if (isPlayerHimself(other)) DataController::setEnterTunnelTimes(DataController::EnterTunnelTimes() + 1);
}

}
