/*
 * LogShow prints no fields here; it reports its name to engine::notBuilt.
 */
#include "game/server/quorlin_user_info.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void QuorlinUserInfo::LogShow() const { engine::notBuilt("QuorlinUserInfo::LogShow"); }

}
