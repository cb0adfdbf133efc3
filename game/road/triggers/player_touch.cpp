/*
 * Compares a collider's object with "Player", by tag alone or by tag and name.
 */
#include "game/road/triggers/player_touch.h"

#include "engine/physics/collider.h"

namespace game {

bool isPlayer(const engine::Collider& other) {
    return other.object().tag() == "Player";
}

bool isPlayerHimself(const engine::Collider& other) {
    return isPlayer(other) && other.object().name() == "Player";
}

}
