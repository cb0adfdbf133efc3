/*
 * Takes a request to show an advertisement through the checks to the platform and brings the
 * result back to whoever asked. Both showAd variants go through tryToShow and show: mayShow
 * applies the rules, LoaderManager supplies a loaded unit and the platform displays it. The
 * caller's callback then waits in callMap until the play result arrives through LoadEvents, while
 * PosMap remembers the position, which parsed events do not carry. init has to run before the
 * first show, since it subscribes to the results and creates the object that receives them.
 */
#include "game/sdk/ads/internal_helper.h"

#include "game/sdk/ads/ad_helper.h"
#include "game/sdk/ads/banner_controller.h"
#include "game/sdk/ads/handler.h"
#include "game/sdk/ads/load_events.h"
#include "game/sdk/ads/loader_manager.h"
#include "game/sdk/ads/plat.h"
#include "game/sdk/ads/push_data_manager.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/device/device.h"
#include "engine/scene/frame.h"

namespace game {

namespace {

using Result = __InternalHelper::Result;
using Unit = std::shared_ptr<AdDetail>;

constexpr int64_t pauseBetweenShows = 3000;

// What became of a request, for the log.
struct Outcome {
    // These defaults are what tryToShow logs and returns when show ends without handing back an
    // outcome.
    AdStatus status = AdStatus::ERROR;
    std::string action = "error", plat;
};

template <class... T> void log(const char* pattern, const T&... parts) {
    LoaderManager::notifyLog(engine::format(pattern, parts...));
}

int64_t second() {
    return static_cast<int64_t>(engine::frame::realtime());
}

// Leaves out the unit type, unlike getAdDetailKey, since getPos is given only the channel and the
// unit id of an event.
std::string positionKey(const std::string& plat, const std::string& unitId) {
    return plat + "_" + unitId;
}

// Why nothing may be shown there now; READY when it may.
Outcome mayShow(int32_t position, AdType pool) {
    // The checks run from general to particular, and the first that fails decides the status. No
    // random number is drawn for a request that is refused anyway.
    if (!PushDataManager::HasData()) return {AdStatus::NO_CONFIG, "no_data", ""};
    if (__InternalHelper::playStatusMap[pool]) return {AdStatus::PLAYING, "playing", ""};
    const AdCoverParam* rules = PushDataManager::findConvertParam(position);
    const int32_t plays = AdHelper::GetAdPlayedTimesToDayAtPosition(position);
    if (rules && plays > rules->maxPlayTimeOneDay) {
        log("位置{0} 今日播放次数已超过上限{1} / {2}， 不播放广告", position, plays,
            rules->maxPlayTimeOneDay);
        return {AdStatus::PALY_TIMES_LIMIT, "limit", ""};
    }
    // Other pools need no rules: without them the daily limit above is skipped. Only the AD pool
    // must have rules and pass the draw below.
    if (pool != AdType::AD) return {AdStatus::READY, "", ""};
    if (!rules) {
        log("位置{0} 没有配置高级选项， 不播放插屏", position);
        return {AdStatus::NO_ADVANCE, "no_advance", ""};
    }
    const int32_t chance = engine::random::range(1, 101);
    // With a push rate of 30, a draw of 30 passes and a draw of 31 is refused. A rate of 0 refuses
    // every draw, as the lowest is 1.
    if (rules->mPushRate < chance) {
        log("位置{0} 今日已播放{1} / {2}次， 概率控制不播放插屏{3} -> {4}", position, plays,
            rules->maxPlayTimeOneDay, chance, rules->mPushRate);
        return {AdStatus::RATE_SKIP, "no_rate", ""};
    }
    log("位置{0} 今日已播放{1} / {2}次， 概率通过{3} -> {4}, 播放插屏", position, plays,
        rules->maxPlayTimeOneDay, chance, rules->mPushRate);
    return {AdStatus::READY, "", ""};
}

template <class Prepare>
Outcome show(int32_t position, AdType pool, const Result& callback, Prepare prepare) {
    // A refused caller is answered at once, with no unit, before show returns. An accepted one
    // hears nothing until the platform reports the play result.
    const auto refuse = [&](Outcome outcome) {
        callback(false, 0, nullptr, outcome.status);
        return outcome;
    };
    if (const Outcome outcome = mayShow(position, pool); outcome.status != AdStatus::READY)
        return refuse(outcome);
    const Unit unit = LoaderManager::getReadyAd(pool);
    if (!unit) {
        const Outcome refused = refuse({AdStatus::NO_READY, "no_ready", ""});
        LoaderManager::notifyLog("no ready");
        return refused;
    }
    // Callback and position are stored before ShowAd, so that a result reported during that call
    // already finds them. Showing the same unit again replaces a callback that is still waiting.
    __InternalHelper::callMap[__InternalHelper::getAdDetailKey(*unit)] = callback;
    __InternalHelper::PosMap[positionKey(unit->mAdPlat, unit->mAdUnitID)] = position;
    prepare(*unit);
    if (pool == AdType::Banner) BannerController::doCheckReplace(unit);
    PlatManager::CurrentPlat().ShowAd(position, pool, *unit);
    // With isCN set, the unit leaves the ready list as soon as it is shown; otherwise
    // LoaderManager removes it when the play result arrives. Banners stay in the list either way.
    if (PlatManager::isCN && pool != AdType::Banner) LoaderManager::removeReady(pool, unit);
    __InternalHelper::playStatusMap[pool] = true;
    // The pool is freed by time alone, 3000 ms after the show began, whether or not the
    // advertisement has been closed. The reset passes through Handler's queue, so it happens in a
    // frame on the main thread.
    GHandler::WaitForMillSeconds(pauseBetweenShows,
                                 [pool] { __InternalHelper::playStatusMap[pool] = false; });
    return {AdStatus::PLAYING, "play", unit->mAdPlat};
}

// An error counts as an outcome too.
template <class Prepare>
Outcome tryToShow(int32_t position, AdType pool, const Result& callback, Prepare prepare) {
    Outcome outcome;
    engine::guarded("ad", [&] { outcome = show(position, pool, callback, prepare); });
    const std::string name = __InternalHelper::getAdName(pool) + "Request";
    PlatManager::CurrentPlat().SendFacebookLog(name, outcome.action);
    PlatManager::CurrentPlat().SendFirebaseLog(name, outcome.action);
    return outcome;
}

void sendRequestLog(const Outcome& outcome, AdType pool, int32_t position) {
    PlatManager::CurrentPlat().SendKVLog(outcome.plat, pool, position,
                                         __InternalHelper::getAdName(pool) + "Request", outcome.action);
}

// Answers the caller that show left waiting. A unit that is not in the configuration cannot be
// turned into a key, so its result is ignored here.
void onPlayResult(bool isSuccess, int32_t, const EventData& event) {
    LoaderManager::notifyLog("播放成功: " + event.unit);
    const Unit unit = PushDataManager::findAdDetail(event.poolType, event.channel, event.unit);
    if (!unit) return;
    // Extracting removes the entry before the call, so each stored callback runs at most once, and
    // it may ask for another show without its new entry being lost.
    if (const auto waiting = __InternalHelper::callMap.extract(__InternalHelper::getAdDetailKey(*unit)))
        waiting.mapped()(isSuccess, event.price, unit, isSuccess ? AdStatus::READY : AdStatus::ERROR);
}

}

void __InternalHelper::init() {
    // Subscribed before the editor check, so results raised there by other means still reach the
    // waiting callbacks.
    LoadEvents::PlayResultEvent += onPlayResult;
    if (engine::device().editor) return;
    SceneObject& receiver = SceneObject::create("__dynamic_event__");
    receiver.surviveSceneChange();
    // The receiver must exist, and the platform must know its name, before the configuration is
    // loaded and loading can lead to events.
    receiver.add<LoadEvents>();
    PlatManager::CurrentPlat().setEventObjName(receiver.name());
    AdHelper::Instance().LoadADConfig();
}

AdStatus __InternalHelper::showAd(int32_t position, AdType poolType, bool bottom, const std::string& bgColor,
                                  const Result& callback) {
    // The lambda writes to the shared unit itself, not to a copy, and show calls it just before
    // the unit goes to the platform.
    const Outcome outcome = tryToShow(position, poolType, callback, [&](AdDetail& unit) {
        unit.bottom = bottom;
        unit.bgColor = bgColor;
    });
    // Screens that ask again and again would fill the log.
    const int64_t now = second(), last = std::exchange(playResultLogMap[poolType], now);
    // After a sent "no_ready", a request one second later is held back (101 - 100 = 1) and one two
    // seconds later is not. The time moves on with every request, so a caller asking each second
    // stays quiet.
    const bool isRepeated = (lastSendAction == "playing" || lastSendAction == "no_ready") && now - last < 2;
    // This governs only the key-value log; tryToShow has already sent the action to Facebook and
    // Firebase.
    if (outcome.action != "no_data" && outcome.action != "no_advance" && !isRepeated) {
        lastSendAction = outcome.action;
        sendRequestLog(outcome, poolType, position);
    }
    return outcome.status;
}

AdStatus __InternalHelper::showAd(int32_t position, AdType poolType, const std::string& offsetX,
                                  const std::string& offsetY, const Result& callback) {
    const Outcome outcome = tryToShow(position, poolType, callback, [&](AdDetail& unit) {
        unit.offsetX = offsetX;
        unit.offsetY = offsetY;
    });
    // This variant logs every outcome, without the repetition check, and puts 0 in place of the
    // position.
    sendRequestLog(outcome, poolType, 0);
    return outcome.status;
}

// Only looks up a candidate: nothing is shown or taken from the ready list, and neither the random
// draw nor the playing state is consulted. Null means refused or none loaded.
Unit __InternalHelper::getNextPlayAd(int32_t position, AdType poolType) {
    if (poolType == AdType::AD) {
        const AdCoverParam* rules = PushDataManager::findConvertParam(position);
        if (!rules) {
            log("位置{0} 没有配置高级选项， 不播放插屏", position);
            return nullptr;
        }
        const int32_t plays = AdHelper::GetAdPlayedTimesToDayAtPosition(position);
        if (plays > rules->maxPlayTimeOneDay) {
            log("位置{0} 今日播放次数已超过上限{1} / {2}， 不播放插屏", position, plays,
                rules->maxPlayTimeOneDay);
            return nullptr;
        }
    }
    return LoaderManager::getReadyAd(poolType);
}

std::string __InternalHelper::getDisplayPosInfo(AdType type) {
    engine::Json positions = engine::Json::array();
    for (const std::string& text : engine::split(PushDataManager::getPosStr(type), ",")) {
        const int32_t position = engine::parseInt(text, 0);
        // Positive positions are negated and others kept, so "3,7" gives an array of -3 and -7.
        positions.push(position > 0 ? -position : position);
    }
    return positions.text();
}

bool __InternalHelper::checkCanShowAdEnter(AdType type, int32_t position) {
    const std::string positions = PushDataManager::getPosStr(type);
    // An empty setting allows every position, as "all" does. With "3,7", position 3 is allowed and
    // 5 is not.
    if (positions.empty() || positions == "all") return true;
    if (positions == "none") return false;
    for (const std::string& text : engine::split(positions, ","))
        if (engine::parseInt(text, 0) == position) return true;
    return false;
}

std::string __InternalHelper::getAdName(AdType type) {
    // The names prefix the logged events, as in "VideoRequest" or "VideoPlaySuccess", so changing
    // one splits the statistics. Types without a case, such as FloatIcon, share the default name.
    switch (type) {
    case AdType::AD:
        return "ScreenAd";
    case AdType::Video:
        return "Video";
    case AdType::Banner:
        return "Banner";
    case AdType::ScreenVideo:
        return "ScreenVideo";
    case AdType::NativeModel:
        return "NativeModel";
    case AdType::NatveRendering:
        return "NativeRender";
    case AdType::OpenScreen:
        return "OpenAd";
    default:
        return "unkown";
    }
}

int32_t __InternalHelper::getPos(const std::string& plat, const std::string& unitId) {
    const auto found = PosMap.find(positionKey(plat, unitId));
    // 0 stands for a unit that has not been shown since the start.
    return found == PosMap.end() ? 0 : found->second;
}

// Used both to store and to find a waiting callback, so the two sides must build it from the same
// fields.
std::string __InternalHelper::getAdDetailKey(const AdDetail& unit) {
    return engine::str(unit.mAdPlat, "_", unit.mAdUnitType, "_", unit.mAdUnitID);
}

int32_t __InternalHelper::GetBannerHeight() {
    return PlatManager::CurrentPlat().GetBannerHeight();
}
bool __InternalHelper::IsBannerShown() {
    return PlatManager::CurrentPlat().IsBannerShown();
}
void __InternalHelper::HideBanner() {
    // Replacement is cancelled before the banner is hidden.
    BannerController::cancelReplaceLogic();
    PlatManager::CurrentPlat().HideBanner();
}
void __InternalHelper::CloseFloatIcon() {
    PlatManager::CurrentPlat().CloseFloatIcon();
}

}
