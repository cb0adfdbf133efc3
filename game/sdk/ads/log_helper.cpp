/*
 * Writes developer logs and reports how many advertisements were watched. Log lines go either to
 * the current platform or to the engine, depending on useSDKLog. The milestones keep their
 * counters in DataHelper and send an event through the platform when a count reaches a multiple of
 * a fixed step.
 */
#include "game/sdk/ads/log_helper.h"

#include "game/sdk/ads/ads_api.h"
#include "game/sdk/ads/data_helper.h"
#include "game/sdk/ads/plat.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(LogHelper, void, STATICS(openLog, useSDKLog) METHODS(logI, logE))

void LogHelper::logI(const std::string& message) {
    if (!openLog) return;
    useSDKLog ? PlatManager::CurrentPlat().log(message) : engine::logInfo(message);
}

// Goes through logAlways and so ends in engine::logGame, while logI ends in engine::logInfo.
void LogHelper::logE(const std::string& message) {
    if (openLog) logAlways(message);
}

void LogHelper::logAlways(const std::string& message) {
    useSDKLog ? PlatManager::CurrentPlat().log(message) : engine::logGame(message);
}

// --- milestones

namespace {

// Starts from 0 and returns the count that includes this call, so the first result is 1.
int32_t countUp(const std::string& key) {
    const int32_t count = DataHelper::GetInt(key, 0) + 1;
    DataHelper::SetInt(key, count);
    return count;
}

void sendMultiples(const char* name, int32_t count) {
    // One count can send several events: 18 is a multiple of 3, 6 and 9, so three go out, and 7
    // sends none. A count of 0 would match every step, but callers count up first.
    for (const int32_t step : {3, 6, 9, 15})
        if (count % step == 0) PlatManager::CurrentPlat().SendFirebaseLog(engine::str(name, step), "");
}

}

void VideoEvents::sendEventLogs(const std::string&, AdType type) {
    if (type != AdType::AD && type != AdType::Video) return;
    if (type == AdType::Video) {
        // The order matters: countUp runs only if isFirstDay holds, so later videos leave this
        // counter alone. The stored 1 keeps VideoLike from being sent again.
        if (isFirstDay() && countUp("video_success_times__") >= 3 &&
            DataHelper::GetInt("__VideoLike__Send__", 0) != 1) {
            DataHelper::SetInt("__VideoLike__Send__", 1);
            PlatManager::CurrentPlat().SendFirebaseLog("VideoLike", "");
        }
        sendMultiples("VideoCount_", countUp("VideoSuccessCount"));
    } else {
        countUp("ScreenSuccessCount");
    }
    // Read after countUp has stored its result, so this advertisement is included: 4 videos and 2
    // screens make 6, which sends the events for 3 and 6.
    sendMultiples("AdCount_",
                  DataHelper::GetInt("VideoSuccessCount", 0) + DataHelper::GetInt("ScreenSuccessCount", 0));
}

bool VideoEvents::isFirstDay() {
    // Measures the time passed since the first init, not a change of calendar date; a difference
    // of exactly 86400 still counts.
    return engine::DateTime::now() - LAdsAPI::FirstInitTime() <= 86400;
}

}
