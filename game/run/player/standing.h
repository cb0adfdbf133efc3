#pragma once

namespace game {

class PlayerControl;

// The hero stands while something holds him, and runs again after it. On a ride he stands anyway.
void stand(PlayerControl& player, bool isStanding);

}
