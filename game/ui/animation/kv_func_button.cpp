/*
 * Registers a button class that adds nothing to engine::Button's behaviour.
 */
#include "game/ui/animation/kv_func_button.h"

namespace game {

DESCRIBE(KVFuncButton, engine::Button)

}
