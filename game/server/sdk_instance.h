#pragma once

#include "engine/base/delegate.h"
#include "engine/base/describe_macros.h"

#include <cstdint>
#include <string>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// Screens for SDKInstance::ShowRank.
struct PanelType {
    static constexpr char Rank_UI[] = "RankUI";
};

// What a platform offers besides. The base does the little that all have in common.
class SDKInstance {
    DESCRIBED(SDKInstance)
public:
    virtual ~SDKInstance() = default;
    virtual void Login() {}
    virtual void SwitchAccount() {}
    virtual bool ShowRank(const std::string& defaultPanelName);
    virtual void SubmitScore(int32_t score);
    virtual void ExitGame();
    virtual bool ShowInitBanner(bool) { return false; }
    virtual bool ShowAD() { return false; }
    virtual void OnGamePause() {}
    virtual bool ShowBannerAd(bool) { return false; }
    virtual bool ShowInterstitialAd(bool) { return false; }
    virtual void ShowVideo(engine::Delegate<void(bool)>) {}
};

}
