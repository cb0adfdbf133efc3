#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace engine {
class Ping;
}

namespace game {

// Tells whether the net is reached, and then our server. The answer is empty when all is well, else
// "70001-1".
class VexPing : public Component {
    DESCRIBED(VexPing)
public:
    static constexpr int32_t STATUS_UNKOWN = -1, STATUS_SUCCESS = 0, STATUS_TIMEOUT = 1, STATUS_ERROR = 2;

    CallBack_Void_S mCallback;
    std::string dnsAddress = "127.0.0.1", serverAddress = "127.0.0.1";
    float DNSTime = 3, KVIPTime = 3; // seconds left for each
    bool IsStart = false, IsFinish = false;
    std::shared_ptr<engine::Ping> PingObj;

    void StartPing(const CallBack_Void_S& callback);

protected:
    void onFrame() override;

private:
    int32_t Poll(const std::string& address, float& time);
};

}
