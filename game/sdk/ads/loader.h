/*
 * Declares the bookkeeping of units by pool and, on top of it, a strategy for choosing among them.
 * ILoader holds the lists and handles results, while its pure virtual methods leave the choice of
 * what to load or show to a derived class. LoaderManager works through the ILoader interface.
 */
#pragma once

#include "game/sdk/ads/push_data_manager.h"

namespace game {

// Knows which units are loaded, loading or resting after a failure.
class ILoader {
public:
    using Unit = std::shared_ptr<AdDetail>;

    // A unit is loading, ready or resting; code that moves it must take it out of the old list,
    // since nothing else keeps them apart.
    PushDataManager::Pools Readys, Loadings, Fails;
    std::map<Unit, int64_t> failTimeMap; // the second of the last failure
    // Keyed by platform and unit id, while failTimeMap is keyed by the shared object.
    std::map<std::string, int32_t> LoadFailTimesMap;

    virtual ~ILoader() = default;
    virtual AdDetails getNextLoadItems(AdType poolType) = 0;
    virtual Unit getNextReadyAd(AdType poolType) = 0;
    virtual bool NeedCacheNext(AdType poolType) = 0;
    virtual bool CheckCanLoadAd(AdType poolType) = 0;
    virtual void printStatus(AdType poolType) = 0;

    PushDataManager::Pools& Items();
    void addReady(AdType poolType, const Unit& unit);
    // Whether others are left.
    bool RemoveReady(AdType poolType, const Unit& unit);
    void AddLoading(AdType poolType, const Unit& unit);
    void loadResult(bool isSuccess, AdType poolType, const Unit& unit);
    void ResetFailStatus();
    int32_t GetResetDelay(); // in minutes
    bool isInLoadings(AdType poolType, const Unit& unit) const;
    bool isInFailList(AdType poolType, const Unit& unit) const;
    bool isInReadyList(AdType poolType, const Unit& unit) const;
    int32_t getLoadFailTimes(const Unit& unit) const;
    int64_t getLastLoadFailTime(const Unit& unit) const;

protected:
    PushDataManager::Pools _items;
};

// Loads the best paid first.
class Loader_ECPM : public ILoader {
public:
    AdDetails getNextLoadItems(AdType poolType) override;
    Unit getNextReadyAd(AdType poolType) override;
    bool NeedCacheNext(AdType poolType) override;
    bool CheckCanLoadAd(AdType poolType) override;
    void printStatus(AdType poolType) override;

    // Tests one unit; CheckCanLoadAd asks whether any unit of the pool passes.
    bool checkCanLoad(AdType poolType, const Unit& unit);
    bool checkIsFailTimeLimit(AdType poolType, const Unit& unit);
    int32_t getBatchSize(AdType poolType);
    int32_t getReadyCacheSize(AdType poolType);
};

}
