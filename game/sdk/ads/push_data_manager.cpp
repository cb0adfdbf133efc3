/*
 * Keeps the ad units of each pool together with the display rules of each position, and answers
 * which unit may still be played. Units enter through addAdPoolDatas, and sort then puts the best
 * paid first. Lookups take the first match in pool order, so they favour high ECPM only after sort
 * has run. All of it is shared static state.
 */
#include "game/sdk/ads/push_data_manager.h"

#include "game/sdk/ads/ad_helper.h"
#include "game/sdk/ads/log_helper.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"

#include <algorithm>

namespace game {

DESCRIBE(PushDataManager, void, METHODS(getPosStr, checkCanPlayToday, getTotalCanPlayVideoTimes, HasData))

namespace {

// Looks up with find because operator[] would add an empty pool for an unknown type, and HasData
// would then be true. The static empty list gives the returned reference something lasting to
// point to.
const AdDetails& poolOf(AdType type) {
    static const AdDetails none;
    const auto found = PushDataManager::mAdMap.find(type);
    return found == PushDataManager::mAdMap.end() ? none : found->second;
}

template <class Test> std::shared_ptr<AdDetail> findIn(AdType type, Test test) {
    const AdDetails& pool = poolOf(type);
    const auto found = std::ranges::find_if(pool, [&](const auto& unit) { return test(*unit); });
    // Null when no unit passes, so every caller has to test the result.
    return found == pool.end() ? nullptr : *found;
}

}

void PushDataManager::addConvertItem(const std::optional<AdCoverParam>& rules) {
    // Missing rules are skipped, and a second set for the same position replaces the first.
    if (rules) mConvertParams[rules->position] = *rules;
}

const AdCoverParam* PushDataManager::findConvertParam(int32_t position) {
    const auto found = mConvertParams.find(position);
    // Points into the map itself, so the caller must not delete it, and null means the position
    // has no rules.
    return found == mConvertParams.end() ? nullptr : &found->second;
}

void PushDataManager::addAdPoolDatas(AdType poolType, const AdDetails& units, const std::string& positions) {
    AdDetails& pool = mAdMap[poolType];
    // Units pile up over several calls, but the positions are replaced: adding 2 units and then 3
    // leaves 5 units and the second positions text.
    pool.insert(pool.end(), units.begin(), units.end());
    mPosControl[poolType] = positions;
}

std::string PushDataManager::getPosStr(AdType type) {
    const auto found = mPosControl.find(type);
    return found == mPosControl.end() ? "" : engine::trim(found->second);
}

void PushDataManager::sort() {
    for (auto& [type, pool] : mAdMap) {
        // Highest ECPM first. Being stable, it keeps equal units in the order they were added: 5,
        // 8, 5 becomes 8, then the two fives in their old order.
        std::ranges::stable_sort(pool, std::ranges::greater(),
                                 [](const auto& unit) { return unit->mAdUnitECPM; });
        std::string text = engine::str("广告池[", type, "]的排序为： ");
        for (const auto& unit : pool) text += "\n\t" + unit->ToString();
        LogHelper::logI(text);
    }
}

std::shared_ptr<AdDetail> PushDataManager::findAdDetail(AdType poolType, const std::string& plat,
                                                        const std::string& unitId) {
    return findIn(poolType,
                  [&](const AdDetail& unit) { return unit.mAdPlat == plat && unit.mAdUnitID == unitId; });
}

int32_t PushDataManager::findAdDetailIndex(AdType poolType, const std::shared_ptr<AdDetail>& unit) {
    const AdDetails& pool = poolOf(poolType);
    // Compares pointers, not contents: a copy of a unit with equal fields is not found and gives
    // -1.
    const auto found = std::ranges::find(pool, unit);
    return found == pool.end() ? -1 : static_cast<int32_t>(found - pool.begin());
}

bool PushDataManager::checkCanPlayToday(int32_t position, AdType poolType) {
    if (poolType == AdType::AD) {
        const AdCoverParam* rules = findConvertParam(position);
        // A position without rules cannot be played at all. With a maximum of 3, two plays pass
        // and a third one closes the position for the day.
        if (!rules || AdHelper::GetAdPlayedTimesToDayAtPosition(position) >= rules->maxPlayTimeOneDay)
            return false;
    }
    // Passing the position is not enough; at least one unit of the pool must still have plays left
    // today. For pools other than AD this is the only test.
    return findIn(poolType, AdHelper::isPushItemHasPlayTimeToday) != nullptr;
}

std::shared_ptr<AdDetail> PushDataManager::getFirstCanPlayVideoAd() {
    return findIn(AdType::Video, AdHelper::isPushItemHasPlayTimeToday);
}

std::shared_ptr<AdDetail> PushDataManager::getAdDetailByUnitId(const std::string& unitId) {
    // Searches the Video pool alone; a unit of another pool gives null.
    return findIn(AdType::Video, [&](const AdDetail& unit) { return unit.mAdUnitID == unitId; });
}

int32_t PushDataManager::getTotalCanPlayVideoTimes() {
    int32_t times = 0;
    // Units that are used up add nothing: with limits 5 and 3 and the second used up, the result
    // is 5.
    for (const auto& unit : poolOf(AdType::Video))
        if (AdHelper::isPushItemHasPlayTimeToday(*unit)) times += unit->mAdUnitLimit;
    return times;
}

bool PushDataManager::HasData() {
    // Counts pools, not units: a pool added with an empty list is enough to make this true.
    return !mAdMap.empty();
}

PushDataManager::Pools PushDataManager::copyAds() {
    // The map and its lists are copied, so the caller may reorder or remove entries freely, but
    // the units are held by shared_ptr and a change to one shows up here too.
    return mAdMap;
}

}
