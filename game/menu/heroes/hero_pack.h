#pragma once

#include "game/core/values/callbacks.h"

namespace engine {
class Component;
}

namespace game {

class RoleAttr;

// The pack with a hero's model, "player2" to "player6". World builds get it from their store; everywhere
// else, and for the first hero, it is there.
namespace HeroPack {

bool isMissing(const RoleAttr& hero);
// With its progress on the screen, while the host lives; without one, whatever screens come and go.
void Download(const RoleAttr& hero, engine::Component* host = nullptr, const CallBack_Void& then = {});
// Asks first.
void Offer(const RoleAttr& hero, engine::Component* host = nullptr, const CallBack_Void& then = {});

}

}
