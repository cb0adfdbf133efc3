#include "game/road/triggers/tunnel_mouth.h"

#include "game/app/data_controller.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/triggers/player_touch.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(TunnelMouth, Component)

bool TunnelMouth::isAhead() {
    const Ref<GroundManager> road = GroundManager::instance;
    const Ref<Ground> next = road && road->curGround ? road->curGround->nextGround : nullptr;
    return next && next->object().getBelow<TunnelMouth>();
}

void TunnelMouth::onTriggerEnter(engine::Collider& other) {
    if (isPlayerHimself(other)) DataController::setEnterTunnelTimes(DataController::EnterTunnelTimes() + 1);
}

}
