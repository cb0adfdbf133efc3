#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"
#include "game/sdk/types.h"

#include <map>

namespace game {

// Sends the editor's test requests to the servers themselves.
class UServerTest : public Component {
    DESCRIBED(UServerTest)
public:
    USDKType mSDKType = USDKType::安卓;
    std::string version = "1";
    std::string apiServer, overseasServer; // "http://…/"; without one the request fails

    static Ref<UServerTest> Instance();

    Routine getFromServer(std::string url, std::map<std::string, std::string> datas,
                          CallBack_Void_S callback);
    void getFromServer_(const std::string& url, const std::map<std::string, std::string>& datas,
                        const CallBack_Void_S& callback);

protected:
    void onWake() override;
};

}
