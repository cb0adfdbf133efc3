#pragma once

#include "game/core/values/callbacks.h"
#include "game/sdk/ads/ad_detail.h"

#include <map>

namespace game {

struct EventData;

// Decides what is shown: limits, chance, the best loaded unit, and no two at once.
class __InternalHelper {
public:
    using Result = engine::Delegate<void(bool isSuccess, float ecpm, const std::shared_ptr<AdDetail>& unit,
                                         AdStatus status)>;

    static inline std::map<std::string, Result> callMap;      // who waits, by unit
    static inline std::map<std::string, int32_t> PosMap;      // where a unit was last shown
    static inline std::map<AdType, bool> playStatusMap;       // one has just begun
    static inline std::map<AdType, int64_t> playResultLogMap; // the second of the last request
    static inline std::string lastSendAction;

    static void init();
    static AdStatus showAd(int32_t position, AdType poolType, bool bottom, const std::string& bgColor,
                           const Result& callback);
    // A floating icon.
    static AdStatus showAd(int32_t position, AdType poolType, const std::string& offsetX,
                           const std::string& offsetY, const Result& callback);
    static std::shared_ptr<AdDetail> getNextPlayAd(int32_t position, AdType poolType);
    static std::string getDisplayPosInfo(AdType type);
    static bool checkCanShowAdEnter(AdType type, int32_t position);
    static std::string getAdName(AdType type);
    static int32_t getPos(const std::string& plat, const std::string& unitId);
    static std::string getAdDetailKey(const AdDetail& unit);
    static int32_t GetBannerHeight();
    static bool IsBannerShown();
    static void HideBanner();
    static void CloseFloatIcon();
};

}
