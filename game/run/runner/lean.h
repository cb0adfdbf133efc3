#pragma once

namespace game {

// How far the player leans: -1 to 1 with keys or a finger that is held beside the middle, up to twice that by
// tilting.
float leaning();

}
