#include "game/server/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(NOTE_FROM, OPEN_RANK, GET_RANK_DATA, OPEN_GAME_CENTER)
DESCRIBE_ENUM(NOTE_REASON, NO_NET)
DESCRIBE_ENUM(SDKType, None, Qihoo, Baidu, QQ, PPS, AnZhi, Momo, LeTV, Lenvov, MI)

}
