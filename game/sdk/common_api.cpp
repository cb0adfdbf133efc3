#include "game/sdk/common_api.h"

namespace game {

DESCRIBE(LSDKInterface_StringCallback, StringReply)

LSDKInterface_StringCallback& LSDKInterface_StringCallback::createCallback(const std::string& tag,
                                                                           const CallBack_Void_S& callback) {
    return create<LSDKInterface_StringCallback>(tag, callback);
}

}
