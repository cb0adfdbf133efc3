/*
 * Calls engine::notBuilt for runners whose control reports IsPleb; others get null.
 */
#include "game/run/runner/running.h"

#include "game/run/runner/character_control.h"

#include "engine/base/log.h"

namespace game {

// None for any other runner.
Ref<PlebControl> Running::AsBoss() const {
    if (playerCtrl->IsPleb()) engine::notBuilt("PlebControl");
    return nullptr;
}

}
