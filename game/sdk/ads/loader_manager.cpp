/*
 * Keeps the pools filled. startInit subscribes to the platform's events and starts a load for each
 * type; startLoad asks the loader for a batch, hands it to the platform and gives each unit a
 * minute to answer. A result, a timeout or a closed advertisement updates the loader and may lead
 * back to startLoad, so loading continues by itself until the pool has enough. When no unit can be
 * loaded, a timer tries again a minute later. Play results also update the play counts and the
 * statistics here.
 */
#include "game/sdk/ads/loader_manager.h"

#include "game/sdk/ads/ad_helper.h"
#include "game/sdk/ads/banner_controller.h"
#include "game/sdk/ads/handler.h"
#include "game/sdk/ads/internal_helper.h"
#include "game/sdk/ads/load_events.h"
#include "game/sdk/ads/loader.h"
#include "game/sdk/ads/log_helper.h"
#include "game/sdk/ads/plat.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"

namespace game {

DESCRIBE(LoaderManager, void, METHODS(startLoad))

namespace {

// In milliseconds.
constexpr int64_t minute = 60'000;

template <class... T> void log(const char* pattern, const T&... parts) {
    LoaderManager::notifyLog(engine::format(pattern, parts...));
}

void loadInAMinute(AdType poolType, const char* tag) {
    GHandler::WaitForMillSeconds(minute, [=] { LoaderManager::startLoad(poolType, tag); });
}

void resetFailuresRegularly() {
    GHandler::WaitForMillSeconds(minute, [] {
        engine::logInfo("重置广告失败状态");
        LoaderManager::mLoader().ResetFailStatus();
        // Each run arranges the next, so this goes on as long as the program does.
        resetFailuresRegularly();
    });
}

std::shared_ptr<AdDetail> unitOf(const EventData& event) {
    return PushDataManager::findAdDetail(event.poolType, event.channel, event.unit);
}

void sendLog(const EventData& event, int32_t position, const std::string& message) {
    PlatManager::CurrentPlat().SendKVLog(event.channel, event.poolType, position, message, event.unit);
}

std::string failureOf(const EventData& event) {
    return engine::str(event.code, "_", event.message);
}

void loadMore(const EventData& event) {
    const AdType pool = event.poolType;
    ILoader& loader = LoaderManager::mLoader();
    // OpenScreen is loaded by startInit and not again after a result.
    if (pool == AdType::OpenScreen) return LoaderManager::notifyLog("开屏广告不尝试重新加载");
    if (!loader.NeedCacheNext(pool)) return log("广告池{0}, 不需要加载广告", pool);
    if (loader.CheckCanLoadAd(pool))
        return LoaderManager::startLoad(pool, "startInit > loadCB > NeedCacheNext > CheckCanLoadAd");
    LoaderManager::notifyLog("当前没有可以加载的广告， 等1分钟之后进行重新尝试");
    // For this channel startLoad runs at once. If it finds no unit either, it sets the one-minute
    // wait itself.
    if (event.channel == "huaweiad")
        LoaderManager::startLoad(pool, "startInit > loadCB > huaweiad");
    else
        loadInAMinute(pool, "startInit > loadCB > wait60");
}

void onLoadResult(bool isSuccess, const EventData& event) {
    const auto unit = unitOf(event);
    ILoader& loader = LoaderManager::mLoader();
    // A success for a unit that is not configured is handled as a failure, in the log only,
    // because loadResult ignores a null unit.
    if (unit && isSuccess) {
        loader.addReady(event.poolType, unit);
        if (event.poolType == AdType::Banner)
            BannerController::onBannerLoaded();
        else
            sendLog(event, 0, "loaded");
    } else {
        sendLog(event, 0, failureOf(event));
    }
    // Stopping the timer keeps onTimeout from counting a failure for a unit that has answered. A
    // result that comes after the timeout finds no timer here but is still recorded.
    if (unit)
        if (const auto timer = LoaderManager::loadTimeoutTimers.extract(unit->mAdUnitID)) {
            timer.mapped().stop();
            log("[{0}, {1}, {2}], 加载结果{3} 取消加载超时等待", unit->mAdPlat, unit->mAdUnitType,
                unit->mAdUnitID, isSuccess);
        }
    // Must come before loadMore: until the unit leaves Loadings, NeedCacheNext would count it
    // twice after a success, or still count it after a failure.
    loader.loadResult(isSuccess, event.poolType, unit);
    loadMore(event);
    loader.printStatus(event.poolType);
}

void onPlayResult(bool isSuccess, int32_t position, const EventData& event) {
    const auto unit = unitOf(event);
    const bool isPlayed = unit && isSuccess;
    const std::string name =
        __InternalHelper::getAdName(event.poolType) + (isPlayed ? "PlaySuccess" : "PlayFail");
    IPlat& plat = PlatManager::CurrentPlat();
    plat.SendFirebaseLog(name, event.channel);
    plat.SendFirebaseLog(name + "_" + event.channel, "");
    plat.SendFacebookLog(name, event.channel);
    sendLog(event, position, isPlayed ? "1" : failureOf(event));
    if (isPlayed) VideoEvents::sendEventLogs(event.channel, event.poolType);
    ILoader& loader = LoaderManager::mLoader();
    if (unit) {
        // Only a successful play counts toward the daily limits of the position and the unit.
        if (isSuccess) {
            AdHelper::AddAdPlayedTimesToDayAtPosition(position);
            AdHelper::AddPushItemAlreadyPlayTimesToday(*unit);
        }
        // The counterpart of the removal in __InternalHelper's show, which does it when isCN is
        // set. A failed play uses up the unit too.
        if (!PlatManager::isCN && event.poolType != AdType::Banner) loader.RemoveReady(event.poolType, unit);
        log("[{0}, {1}, {2}, {3}] 播放成功, 已播放次数为: {4} / {5}", event.poolType, unit->mAdPlat,
            unit->mAdUnitID, unit->mAdUnitECPM, AdHelper::GetPushItemAlreadyPlayTimesToday(*unit),
            unit->mAdUnitLimit);
    }
    loader.printStatus(event.poolType);
}

void onShow(int32_t position, const EventData& event) {
    sendLog(event, position, __InternalHelper::getAdName(event.poolType));
}

void onClose(int32_t, const EventData& event) {
    if (event.poolType != AdType::OpenScreen && LoaderManager::mLoader().NeedCacheNext(event.poolType))
        LoaderManager::startLoad(event.poolType, "startInit > CloseEvent NeedCacheNext");
}

void onTimeout(AdType poolType, const std::shared_ptr<AdDetail>& unit) {
    log("[{0}, {1}, {2}] 加载超时， 尝试下一家加载", unit->mAdPlat, unit->mAdUnitType, unit->mAdUnitID);
    // A timeout is recorded as a failure, which moves the unit from Loadings to Fails. The
    // startLoad below then sees a free place and chooses another unit.
    LoaderManager::mLoader().loadResult(false, poolType, unit);
    LoaderManager::loadTimeoutTimers.erase(unit->mAdUnitID);
    LoaderManager::startLoad(poolType, "startLoad > wait60 > timeout");
}

}

ILoader& LoaderManager::mLoader() {
    // Created at first use and kept to the end of the program, which the loader's own timers
    // depend on.
    static Loader_ECPM loader;
    return loader;
}

void LoaderManager::startInit() {
    resetFailuresRegularly();
    // Listeners are added before the first loads, so no result is missed. Call this once: a second
    // call would add them again and count each play twice.
    LoadEvents::LoadResultEvent += onLoadResult;
    LoadEvents::PlayResultEvent += onPlayResult;
    LoadEvents::ShowEvent += onShow;
    LoadEvents::CloseEvent += onClose;
    // Runs through the enum by number, so a type outside AD to FloatIcon is not loaded at the
    // start.
    for (auto type = static_cast<int32_t>(AdType::AD); type <= static_cast<int32_t>(AdType::FloatIcon);
         ++type)
        startLoad(static_cast<AdType>(type), "startInit");
}

void LoaderManager::startLoad(AdType poolType, const std::string& tag) {
    log("[{0}]开始加载广告池: {1}", tag, poolType);
    // A pool without configured units also stops here, and then no retry is arranged.
    if (!mLoader().NeedCacheNext(poolType)) return log("当前不需要再缓存广告， 本次请求终止[{0}]", poolType);
    const AdDetails batch = mLoader().getNextLoadItems(poolType);
    if (batch.empty()) {
        log("当前没有可以缓存的广告版位， 本次请求终止[{0}]， 等1分钟之后进行重新尝试", poolType);
        return loadInAMinute(poolType, "startLoad > wait60 > no items");
    }
    for (const auto& unit : batch) LoadAdEvent(poolType, unit);
    PlatManager::CurrentPlat().LoadAd(poolType, batch);
    for (const auto& unit : batch) {
        mLoader().AddLoading(poolType, unit);
        // Keyed by unit id alone, so the result handler can find the timer from the unit it looked
        // up.
        loadTimeoutTimers[unit->mAdUnitID] =
            GHandler::WaitForMillSeconds(minute, [=] { onTimeout(poolType, unit); });
    }
}

std::shared_ptr<AdDetail> LoaderManager::getReadyAd(AdType poolType) {
    return mLoader().getNextReadyAd(poolType);
}
bool LoaderManager::removeReady(AdType poolType, const std::shared_ptr<AdDetail>& unit) {
    return mLoader().RemoveReady(poolType, unit);
}
void LoaderManager::notifyLog(const std::string& message) {
    LogEvent(message);
    LogHelper::logI(message);
}

}
