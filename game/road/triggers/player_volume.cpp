#include "game/road/triggers/player_volume.h"

#include "game/road/triggers/player_touch.h"

namespace game {

DESCRIBE(PlayerVolume, Component, FIELDS(onEntered))

void PlayerVolume::onTriggerEnter(engine::Collider& other) {
    if (isPlayerHimself(other)) onEntered();
}

}
