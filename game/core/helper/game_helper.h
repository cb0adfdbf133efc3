#pragma once

// GameHelper is one namespace, spread over a header for each thing it helps with. Include the one you need,
// or this one for all but the tables' (game_helper_files.h).
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_items.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/core/helper/game_helper_run.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/helper/game_helper_values.h"
