/*
 * Declares the loading of the ads' configuration and the play counters it depends on. The object
 * itself only holds the number of requests; the counters are static functions over DataHelper, so
 * counting needs no Instance.
 */
#pragma once

#include "game/sdk/ads/ad_detail.h"

#include "engine/base/describe_macros.h"

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// Fetches the advertisements' configuration, and counts the plays of the day.
class AdHelper {
    DESCRIBED(AdHelper)
public:
    // Grows by one with each request; above 2 LoadADConfig stops asking.
    int32_t mAdReloadTimes = 0;

    static AdHelper& Instance();
    void LoadADConfig();
    static void ParseADConfig(const engine::Json& retJson);

    // --- plays of the day, by place and by unit
    static std::string GetDayKey();
    static std::string GetUniqueKey(const AdDetail& unit);
    static int32_t GetPushItemAlreadyPlayTimesToday(const AdDetail& unit);
    static void AddPushItemAlreadyPlayTimesToday(const AdDetail& unit);
    static void SetPushItemAlreadyPlayTimesToday(const AdDetail& unit, int32_t times);
    static bool isPushItemHasPlayTimeToday(const AdDetail& unit);
    static int32_t GetAdPlayedTimesToDayAtPosition(int32_t position);
    static void AddAdPlayedTimesToDayAtPosition(int32_t position);
    static void SetAdPlayedTimesToDayAtPosition(const std::string& position, int32_t times);

private:
    void OnConfig(const std::string& answer);
};

}
