#pragma once

namespace engine {
class Collider;
}

namespace game {

// By its tag; some volumes also want the name "Player", which leaves out what the player carries.
bool isPlayer(const engine::Collider& other);
bool isPlayerHimself(const engine::Collider& other);

}
