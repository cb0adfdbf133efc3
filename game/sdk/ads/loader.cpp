/*
 * Keeps the state of each unit between request and show, and picks what to load or show next. A
 * unit moves from the configured items to Loadings, and from there to Readys on success or to
 * Fails for 30 seconds on failure. Failure counts outlast that rest, so a unit that keeps failing
 * is left out until ResetFailStatus forgets it. Loader_ECPM builds its choices on these lists, and
 * LoaderManager calls addReady, AddLoading and loadResult to keep them up to date.
 */
#include "game/sdk/ads/loader.h"

#include "game/sdk/ads/ad_helper.h"
#include "game/sdk/ads/data_helper.h"
#include "game/sdk/ads/handler.h"
#include "game/sdk/ads/loader_manager.h"

#include "engine/base/date.h"
#include "engine/base/log.h"
#include "engine/base/text.h"

#include <algorithm>

namespace game {

namespace {

using Unit = ILoader::Unit;
using Pools = PushDataManager::Pools;

// In milliseconds.
constexpr int64_t restAfterFailure = 30'000;

const AdDetails& listOf(const Pools& pools, AdType type) {
    // A missing pool yields one shared empty list, so that reading never adds an entry to the map.
    static const AdDetails none;
    const auto found = pools.find(type);
    return found == pools.end() ? none : found->second;
}
bool has(const Pools& pools, AdType type, const Unit& unit) {
    // Compares pointers, not contents: a unit is recognised only if the caller passes the same
    // shared object that was put in the list.
    return std::ranges::find(listOf(pools, type), unit) != listOf(pools, type).end();
}

std::string failureKey(const AdDetail& unit) {
    // The pool is not part of the key, so a unit configured in two pools has one failure count for
    // both.
    return unit.mAdPlat + "_" + unit.mAdUnitID;
}
int64_t currentSecond() {
    return engine::DateTime::now().ticks / engine::DateTime::second;
}
int32_t setting(const char* name, AdType poolType) {
    // The pool's number is appended to the name, so each pool has its own setting. Unset, the
    // setting is 3.
    return DataHelper::GetInt(name + std::to_string(static_cast<int32_t>(poolType)), 3);
}

template <class... T> void log(const char* pattern, const T&... parts) {
    LoaderManager::notifyLog(engine::format(pattern, parts...));
}

}

Pools& ILoader::Items() {
    // The configuration may arrive late, so an empty copy is fetched again at each call. Once
    // filled, it is not refreshed here.
    if (_items.empty()) _items = PushDataManager::copyAds();
    return _items;
}

void ILoader::addReady(AdType poolType, const Unit& unit) {
    // A unit that has used up its plays for today is dropped even though it has loaded.
    if (!AdHelper::isPushItemHasPlayTimeToday(*unit)) return;
    AdDetails& ready = Readys[poolType];
    ready.push_back(unit);
    // Highest ECPM first, and equal ones in order of loading: 5, 8, 5 becomes 8, 5, 5 with the
    // earlier 5 still ahead. getNextReadyAd relies on this order.
    std::ranges::stable_sort(ready, std::ranges::greater(),
                             [](const Unit& entry) { return entry->mAdUnitECPM; });
}

bool ILoader::RemoveReady(AdType poolType, const Unit& unit) {
    AdDetails& ready = Readys[poolType];
    std::erase(ready, unit);
    return !ready.empty();
}

void ILoader::AddLoading(AdType poolType, const Unit& unit) {
    if (!isInLoadings(poolType, unit)) Loadings[poolType].push_back(unit);
}

void ILoader::loadResult(bool isSuccess, AdType poolType, const Unit& unit) {
    if (!unit) return;
    // Whatever the result, the unit is no longer loading and its old failure time no longer holds;
    // a new failure sets a fresh one below.
    failTimeMap.erase(unit);
    std::erase(Loadings[poolType], unit);
    const std::string key = failureKey(*unit);
    if (isSuccess) {
        LoadFailTimesMap.erase(key);
        log("{0}, 加载成功[{1}, {2}]， 清除失败次数", key, poolType, unit->mAdUnitType);
        std::erase(Fails[poolType], unit);
        return;
    }
    // A new key starts at 0, so the first failure counts as 1.
    const int32_t times = ++LoadFailTimesMap[key];
    log("{0}, 加载失败[{1}, {2}]， 当前失败次数为: {3}", key, poolType, unit->mAdUnitType, times);
    failTimeMap[unit] = currentSecond();
    if (!isInFailList(poolType, unit)) Fails[poolType].push_back(unit);
    // The timer keeps this loader's address, so the loader must outlive it. Only the rest ends
    // here; the failure count stays. If a success has already cleared the unit from Fails, nothing
    // is erased or logged.
    GHandler::WaitForMillSeconds(restAfterFailure, [this, poolType, unit] {
        if (std::erase(Fails[poolType], unit))
            log("[{0}, {1}]失败30s, 被移除失败列表", unit->mAdUnitType, unit->mAdUnitID);
    });
}

void ILoader::ResetFailStatus() {
    const int64_t delay = GetResetDelay();
    // A delay below 1 switches forgetting off.
    if (delay < 1) return;
    std::erase_if(failTimeMap, [&](const auto& entry) {
        const auto& [unit, second] = entry;
        const AdType pool = unit->mPoolType;
        // A pool that still has something ready or loading keeps its failures, so they are
        // forgotten only when the pool has run dry.
        if (!listOf(Readys, pool).empty() || !listOf(Loadings, pool).empty()) return false;
        // With a delay of 5 minutes, a failure at second 1000 is kept until second 1299 and
        // forgotten from 1300 on.
        if (currentSecond() - second < delay * 60) return false;
        const std::string key = failureKey(*unit);
        LoadFailTimesMap.erase(key);
        std::erase(Fails[pool], unit);
        engine::logInfo("可重新加载: " + key);
        return true;
    });
}

int32_t ILoader::GetResetDelay() {
    return DataHelper::GetInt("resetDelay", 5);
}
bool ILoader::isInLoadings(AdType poolType, const Unit& unit) const {
    return has(Loadings, poolType, unit);
}
bool ILoader::isInFailList(AdType poolType, const Unit& unit) const {
    return has(Fails, poolType, unit);
}
bool ILoader::isInReadyList(AdType poolType, const Unit& unit) const {
    return has(Readys, poolType, unit);
}
int32_t ILoader::getLoadFailTimes(const Unit& unit) const {
    const auto found = LoadFailTimesMap.find(failureKey(*unit));
    return found == LoadFailTimesMap.end() ? 0 : found->second;
}
int64_t ILoader::getLastLoadFailTime(const Unit& unit) const {
    const auto found = failTimeMap.find(unit);
    // -1 means no failure on record.
    return found == failTimeMap.end() ? -1 : found->second;
}

// --- the best paid first

AdDetails Loader_ECPM::getNextLoadItems(AdType poolType) {
    const AdDetails& pool = listOf(Items(), poolType);
    if (pool.empty()) return {};
    const int32_t batchSize = getBatchSize(poolType), cacheSize = getReadyCacheSize(poolType);
    AdDetails batch;
    // Units are taken in the order of Items, with no sorting here, so the best paid come first
    // only if the configuration lists them so.
    for (const Unit& unit : pool) {
        if (!checkCanLoad(poolType, unit)) continue;
        batch.push_back(unit);
        const auto count = static_cast<int32_t>(batch.size());
        // With both settings at 3 and the second of five units already loading, the batch is the
        // first, third and fourth.
        if (count >= batchSize || count > cacheSize) break;
    }
    if (batch.empty())
        log("{0} 广告池暂时没有可以缓存的广告", poolType);
    else
        log("{0} 存在可请求广告 {1}", poolType, batch.front()->mAdUnitID);
    return batch;
}

Unit Loader_ECPM::getNextReadyAd(AdType poolType) {
    const AdDetails& ready = listOf(Readys, poolType);
    return ready.empty() ? nullptr : ready.front();
}

bool Loader_ECPM::NeedCacheNext(AdType poolType) {
    if (listOf(Items(), poolType).empty()) return false;
    // Units still loading count as well: with a cache size of 3, one ready and two loading are
    // enough. Banner and OpenScreen ask for more only when they have neither.
    const auto count = listOf(Readys, poolType).size() + listOf(Loadings, poolType).size();
    if (poolType == AdType::Banner || poolType == AdType::OpenScreen) return count == 0;
    return static_cast<int32_t>(count) < getReadyCacheSize(poolType);
}

bool Loader_ECPM::CheckCanLoadAd(AdType poolType) {
    return std::ranges::any_of(listOf(Items(), poolType),
                               [&](const Unit& unit) { return checkCanLoad(poolType, unit); });
}

void Loader_ECPM::printStatus(AdType poolType) {
    const AdDetails& pool = listOf(Items(), poolType);
    if (pool.empty()) return log("广告池 {0}没有广告配置数据", poolType);
    const auto emptyLines = [] {
        for (int i = 0; i < 3; ++i) LoaderManager::notifyLog("");
    };
    emptyLines();
    log(">>>>>>>>>> 广告池 {0} 的当前状态开始 <<<<<<<<<<", poolType);
    for (const Unit& unit : pool) {
        const char* pattern = isInReadyList(poolType, unit)  ? "[{0}, {1}, {2}] 缓存成功"
                              : isInLoadings(poolType, unit) ? "[{0}, {1}, {2}] 缓存中"
                                                             : "[{0}, {1}, {2}] 失败: {3}, 失败列表? {4}";
        log(pattern, unit->mAdPlat, unit->mAdUnitID, unit->mAdUnitECPM, getLoadFailTimes(unit),
            isInFailList(poolType, unit));
    }
    if (listOf(Readys, poolType).empty()) log("广告池{0}没有加载好的广告位", poolType);
    log(">>>>>>>>>> 广告池 {0} 的当前状态结束 <<<<<<<<<<", poolType);
    emptyLines();
}

bool Loader_ECPM::checkCanLoad(AdType poolType, const Unit& unit) {
    // Banners are exempt from the daily play limit at this point, though addReady still applies it
    // to them.
    if (poolType != AdType::Banner && !AdHelper::isPushItemHasPlayTimeToday(*unit)) return false;
    if (isInFailList(poolType, unit) || isInLoadings(poolType, unit) || isInReadyList(poolType, unit))
        return false;
    // Passing the three lists is not enough: a unit that has rested but failed too often is still
    // refused.
    return checkIsFailTimeLimit(poolType, unit);
}

bool Loader_ECPM::checkIsFailTimeLimit(AdType poolType, const Unit& unit) {
    // True means another try is allowed. With a limit of 3, two failures still pass and the third
    // shuts the unit out until its count is cleared. "huaweiad" has a fixed limit of 2 that no
    // setting changes.
    return getLoadFailTimes(unit) < (unit->mAdPlat == "huaweiad" ? 2 : setting("retryTimes_", poolType));
}

int32_t Loader_ECPM::getBatchSize(AdType poolType) {
    return setting("batchSize_", poolType);
}
int32_t Loader_ECPM::getReadyCacheSize(AdType poolType) {
    return setting("readyCacheSize_", poolType);
}

}
