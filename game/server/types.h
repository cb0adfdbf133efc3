#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// Why the player is told that something can't be done.
enum class NOTE_FROM : int32_t { OPEN_RANK = 1, GET_RANK_DATA, OPEN_GAME_CENTER };
enum class NOTE_REASON : int32_t { NO_NET };
ENUM_NAMES(NOTE_FROM)
ENUM_NAMES(NOTE_REASON)

enum class SDKType : int32_t { None, Qihoo, Baidu, QQ, PPS, AnZhi, Momo, LeTV, Lenvov, MI };
ENUM_NAMES(SDKType)

}
