/*
 * Reports a button tap as one fixed event; page, button and parameter are dropped.
 */
#include "game/app/debug_log.h"

#include "game/core/helper/game_helper_hooks.h"

namespace game {

void DebugLog::SendButtonLog(int32_t, int32_t, const std::string&) {
    GameHelper::SendGPFirebaseLog("Entergamelog", "游戏界面", false);
}

}
