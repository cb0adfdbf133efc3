#pragma once

#include "game/core/values/callbacks.h"
#include "game/sdk/ui/types.h"

#include "engine/base/describe_macros.h"
#include "engine/base/math.h"

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// How every screen plays a video for a reward, an interstitial, or shows the banner.
//     UniversalVideoManager::PlayVideo(-4, 1, 10, callback); // ten diamonds
class UniversalVideoManager {
    DESCRIBED(UniversalVideoManager)
public:
    static inline float cameraHeight = 1; // the share of the screen that a banner leaves
    static inline float bannerHeight = 0; // in pixels
    static inline bool isHidebanner = true;

    // Lets the core play videos, through GameHelper.
    static void Connect();

    static void PlayVideo(int32_t _pos, int32_t _itemId, int32_t _itemCount,
                          const CallBack_Void_B& _callBack = {}, const CallBack_Void& = {});
    // May a button for this video show?
    static bool isAdsOpen(int32_t AdsPos);
    static void ShowBanner(int32_t pos, bool bottom, bool isAdaptUI = true,
                           const CallBack_Void_B& callback = {}, bool isUseBannerHeightOver = true);
    static void HideBanner();
    static void SetBannerHeight();
    static void SetCameraH(float height = 0);
    // "0xAARRGGBB"
    static std::string ColorToString(const engine::Color& color);
    static void PlayVideoByOpenViewTimes(IosThirdADType ADType, const std::string& name);
    static void DeleteVideoKey();
};

// A simpler way, with texts of its own.
struct GPVideoManager {
    static void PlayGpFreeVideo(int32_t _pos, int32_t _itemId, int32_t _itemCount,
                                const CallBack_Void_B& _callBack);
};

}
