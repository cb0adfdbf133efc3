#include "game/server/quorlin_user_info.h"

#include "game/core/log/log.h"

#include "engine/base/text.h"

namespace game {

void QuorlinUserInfo::LogShow() const {
    Log::d(engine::str("nickName:", nickName, " userId:", userId, " rank:", rank, " score:", score));
}

}
