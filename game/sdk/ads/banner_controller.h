/*
 * Holds the wish for a banner in static state, so there is one request at a time and a newer one
 * replaces it. request fills the state, onBannerLoaded acts on it, and cancelReplaceLogic
 * withdraws it but leaves the stored place, colour and callback.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/sdk/ads/ad_detail.h"

#include "engine/base/describe_macros.h"
#include "engine/base/timer.h"

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// Remembers that a banner is wanted, and shows it as soon as one is loaded.
struct BannerController {
    DESCRIBED(BannerController)

    static inline bool isBannerShowRequest = false, autoShowWhenLoaded = true;
    // Empty when no timer is held; cancelReplaceLogic stops it before letting go.
    static inline std::optional<engine::Timer> mTimer;
    static inline std::shared_ptr<AdDetail> mCurrentBannerItem;
    static inline int32_t mCurrentPosition = 0;
    static inline std::string bgColor;
    static inline bool bottom = false;
    static inline CallBack_Void_B mCallback;

    static void request(int32_t position, const std::string& bgColor, bool bottom,
                        const CallBack_Void_B& callback);
    static void onBannerLoaded();
    static void doCheckReplace(const std::shared_ptr<AdDetail>& unit);
    static void cancelReplaceLogic();
};

}
