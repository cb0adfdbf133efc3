/*
 * Lists the row's fields for the engine's description; a new field is covered only once FIELDS
 * names it.
 */
#include "game/server/quorlin_user_info.h"

#include "game/core/log/log.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(QuorlinUserInfo, void, FIELDS(nickName, userId, score, rank, mySelf))

void QuorlinUserInfo::LogShow() const {
    Log::d(engine::str("nickName:", nickName, " userId:", userId, " rank:", rank, " score:", score));
}

}
