#pragma once

#include "game/core/values/callbacks.h"
#include "game/sdk/ads/types.h"

#include "engine/base/date.h"
#include "engine/base/describe_macros.h"

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// The front door of the advertisements. A negative position is a video with a reward, any other an
// interstitial.
struct LAdsAPI {
    DESCRIBED(LAdsAPI)

    static inline bool closeAds = false; // the master switch
    static inline engine::DateTime EnterGameTime;
    static inline double TimeSinceGetAdConfig = -1;

    static void InitSDK();
    static AdStatus ShowAd(int32_t position, const engine::Delegate<void(bool, AdStatus)>& callback);
    static AdStatus ShowAd(int32_t position, const engine::Delegate<void(bool, float ecpm)>& callback);
    static AdStatus ShowBanner(int32_t position, const std::string& bgColor_argb, bool bottom,
                               const CallBack_Void_B& callback);
    static int32_t GetBannerHeight();
    static void HideBanner();
    static bool HasBannerShow();
    static AdStatus ShowFloatIcon(int32_t position, const std::string& offsetX, const std::string& offsetY,
                                  const CallBack_Void_B& callback);
    static void CloseFloatIcon();
    static bool hasReadyAd(int32_t position, AdType poolType);
    static bool canPlayToday(int32_t pos, AdType type);
    static std::string getDisplayPosInfo(AdType type);
    static bool checkCanShowEnter(AdType type, int32_t pos);
    static void ShowChargeVideo() {}

    // The day of the latest start.
    static engine::DateTime FirstInitTime();
    static void setFirstInitTime(engine::DateTime value);
    // Follows the server's clock once it has told its date.
    static engine::DateTime Now();
    static void setNow(engine::DateTime value);
};

}
