#pragma once

// GameHelper is one namespace, spread over a header for each thing it helps with. Include the one you need,
// or this one for all.
#include "game/core/game_helper_run.h"
