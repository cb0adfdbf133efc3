#include "game/server/rank/common_pvp_rank.h"

namespace game {

DESCRIBE(CommonPVPRank, Component,
         METHODS(OnSetPvpArchiveCallback, OnGetPvpArchiveCallback, OnGetPvpRankCallback, OnSetPvpRankCallback,
                 OnGetPvpRivalCallback, OnGetPvpNearUsersCallback, OnGetCommonPVPDataCallback))

}
