#include "game/server/rank/common_rank.h"

namespace game {

DESCRIBE(CommonRank, Component, METHODS(OnSetRanksCallback, OnGetRanksCallback))
DESCRIBE(URankModule_StringCallback, StringReply)

std::string URankModule_StringCallback::newInstance(const std::string& tag, const CallBack_Void_S& callback) {
    return callback ? create<URankModule_StringCallback>(tag, callback).object().name() : std::string();
}

}
