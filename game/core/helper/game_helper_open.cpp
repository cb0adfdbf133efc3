/*
 * Ignores its arguments and, where IsGP() holds, just passes a call name to engine::notBuilt.
 */
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"

#include "engine/base/log.h"

namespace game {

void GameHelper::SendGPFirebaseLog(std::string_view, std::string_view, bool) {
    if (IsGP()) engine::notBuilt("WQZSDK::SendStreamEvent");
}

}
