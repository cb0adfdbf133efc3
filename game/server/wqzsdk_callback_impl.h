#pragma once

#include "game/sdk/bridge/sdk_callback.h"

namespace game {

// What the platform tells and asks, passed on to the server client.
class WQZSDKCallbackImpl : public SDKCallback {
public:
    void OnMailCountChanged(int32_t count) override;
    void UseUIMode(int32_t) override {}
    void OnGotServerData(const std::string& data, const std::vector<GRewardItem>& items) override;
    std::string GetUserData() override;
    void JumpPage(const std::string&) override {}
    int32_t GetMaxScore() override;
    int32_t GetGameLevel(bool isMax) override;
    void ShowTips(const std::string& tip) override;
};

}
