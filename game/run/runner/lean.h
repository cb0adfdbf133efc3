#pragma once

namespace game {

// How far the player leans, from -1 to 1: by tilting, with keys, or with a finger that is held beside the middle.
float leaning();

}
