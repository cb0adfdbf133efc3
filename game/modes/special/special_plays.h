#pragma once

namespace game {

class PlayerControl;

// On foot again, wherever he is.
void endSpecialPlays(PlayerControl& player);

}
