/*
 * Holds the shared state and entry points for loading advertisements pool by pool, all of it
 * static, so the whole program works on one set of timers and one pair of delegates.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/sdk/ads/ad_detail.h"

#include "engine/base/describe_macros.h"
#include "engine/base/text.h"
#include "engine/base/timer.h"

#include <map>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

class ILoader;

// Keeps some units of every pool loaded.
struct LoaderManager {
    DESCRIBED(LoaderManager)

    static inline std::map<std::string, engine::Timer> loadTimeoutTimers; // by unit
    static inline engine::Delegate<void(AdType, const std::shared_ptr<AdDetail>&)> LoadAdEvent;
    static inline CallBack_Void_S LogEvent;

    // ILoader is only forward-declared here, so code that calls into the returned loader must
    // include its full definition.
    static ILoader& mLoader();
    static void startInit();
    static void startLoad(AdType poolType, const std::string& tag);
    static std::shared_ptr<AdDetail> getReadyAd(AdType poolType);
    static bool removeReady(AdType poolType, const std::shared_ptr<AdDetail>& unit);
    static void notifyLog(const std::string& message);
};

}
