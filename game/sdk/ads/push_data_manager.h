/*
 * Keeps ad units and place rules in static maps that belong to the type, so the whole program
 * shares one set and no object is needed. Units and position strings are keyed by AdType, rules by
 * an int32_t position.
 */
#pragma once

#include "game/sdk/ads/ad_detail.h"

#include "engine/base/describe_macros.h"

#include <map>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// The units by pool, the best paid first, and the rules of each place.
struct PushDataManager {
    DESCRIBED(PushDataManager)

    using Pools = std::map<AdType, AdDetails>;
    // A std::map walks its keys in ascending order, so a pool under AdType::Null (-1) comes before
    // AD (0). Reading with operator[] adds an empty entry for a missing key, while find does not.
    static inline Pools mAdMap;
    static inline std::map<int32_t, AdCoverParam> mConvertParams;
    static inline std::map<AdType, std::string> mPosControl;

    static void addConvertItem(const std::optional<AdCoverParam>& rules);
    static const AdCoverParam* findConvertParam(int32_t position);
    static void addAdPoolDatas(AdType poolType, const AdDetails& units, const std::string& positions);
    static std::string getPosStr(AdType type);
    static void sort();
    static std::shared_ptr<AdDetail> findAdDetail(AdType poolType, const std::string& plat,
                                                  const std::string& unitId);
    static int32_t findAdDetailIndex(AdType poolType, const std::shared_ptr<AdDetail>& unit);
    static bool checkCanPlayToday(int32_t position, AdType poolType);
    static std::shared_ptr<AdDetail> getFirstCanPlayVideoAd();
    static std::shared_ptr<AdDetail> getAdDetailByUnitId(const std::string& unitId);
    static int32_t getTotalCanPlayVideoTimes();
    static bool HasData();
    // The map comes back by value, so adding or removing pools in the result leaves mAdMap as it
    // was.
    static Pools copyAds();
};

}
