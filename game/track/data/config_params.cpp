/*
 * Keeps settings, play counters and the state of the rating question in the player's preferences.
 * The constructor loads the counters and dates and counts a session, while volumes and switches
 * wait for LoadSettings and are written by SaveSettings. The rating and counter methods change the
 * member and its stored key together, so memory and preferences agree.
 */
#include "game/track/data/config_params.h"

#include "game/track/data/string_util.h"

#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"

namespace game {
namespace {

using engine::DateTime;
using engine::preferences;

constexpr std::string_view shownOnceKey = "ShownOnce";

// Only a stored 1 counts as set; a 2 would read as false. The default becomes 0 or 1 when the key
// is missing.
bool isSet(std::string_view key, bool otherwise = false) {
    return preferences().getInt(key, otherwise) == 1;
}

// Days since the date under the key, or 0.
int32_t daysSince(std::string_view key) {
    // The division turns seconds into whole days: 259200 gives 3. A missing or unreadable date
    // gives 0.
    const auto date = DateTime::parse(preferences().getText(key));
    return date ? static_cast<int32_t>((DateTime::today() - date->date()) / 86400) : 0;
}

}

// Each construction counts as a session, so a second object would raise TotalSessions again. The
// install time starts as now, which is what a first run stores; a later run replaces it with the
// stored time.
ConfigParams::ConfigParams() : installDateTime(DateTime::now()) {
    auto& store = preferences();
    QualitySetting = static_cast<Quality>(store.getInt("Quality"));
    if (const int32_t installed = store.getInt("InstallDateInSecs"))
        installDateTime = DateUtil::ConvertToDateTime(installed);
    else
        store.setInt("InstallDateInSecs", DateUtil::ConvertToInt32(installDateTime));
    sessionsCount = store.getInt("TotalSessions") + 1;
    store.setInt("TotalSessions", sessionsCount);
    PlaysCount = store.getInt("PlaysCount");
    DeathsCount = store.getInt("DeathsCount");
    // Written before it is read below, so a first start counts as 0 days ago.
    if (store.getText("FirstStart").empty()) store.setText("FirstStart", DateTime::today().text());
    daysFromFirstStart = daysSince("FirstStart");
    daysFromLastRateQuestion = daysSince("LastRateQuestion");
    alreadyRated = isSet("Rated");
    rateAsked = isSet("AskRate");
    neverAskForRate = isSet("NeverAskForRate");
    shownOnce = isSet(shownOnceKey);
    store.flush();
}

ConfigParams& ConfigParams::Instance() {
    // The derived class is built here so that virtual calls through the base reference also save
    // and load useGore.
    static KR_ConfigParams instance;
    return instance;
}

void ConfigParams::SaveSettings() {
    auto& store = preferences();
    store.setFloat("MusicVol", musicVolume);
    store.setFloat("FXVol", fxVolume);
    store.setInt("UseGameCenter", useGameCenter);
    store.setInt("UseCloud", useCloud);
    store.setInt("UseIpodMusic", useIpodMusic);
    store.flush();
}

void ConfigParams::LoadSettings() {
    // The current members serve as defaults, so a missing key leaves its setting unchanged.
    musicVolume = preferences().getFloat("MusicVol", musicVolume);
    fxVolume = preferences().getFloat("FXVol", fxVolume);
    useGameCenter = isSet("UseGameCenter", useGameCenter);
    // On iOS the cloud is on whatever was stored.
    useCloud = isSet("UseCloud", useCloud) || engine::device().platform == engine::Platform::IOS;
    useIpodMusic = isSet("UseIpodMusic", useIpodMusic);
}

void ConfigParams::RateGame() {
    alreadyRated = true;
    preferences().setInt("Rated", 1);
    preferences().flush();
}

void ConfigParams::RateQuestionAsked() {
    // Matches what daysSince would return for the date stored below.
    daysFromLastRateQuestion = 0;
    rateAsked = true;
    preferences().setText("LastRateQuestion", DateTime::today().text());
    preferences().setInt("AskRate", 1);
    preferences().flush();
}

void ConfigParams::NeverAskForRate() {
    neverAskForRate = true;
    preferences().setInt("NeverAskForRate", 1);
    preferences().flush();
}

void ConfigParams::IncrementPlaysCount() {
    preferences().setInt("PlaysCount", ++PlaysCount);
    preferences().flush();
}

void ConfigParams::IncrementDeathsCount() {
    preferences().setInt("DeathsCount", ++DeathsCount);
    preferences().flush();
}

void ConfigParams::setShownOnce() {
    shownOnce = true;
    preferences().setInt(shownOnceKey, 1);
}

// Session count, install date and rating answers survive a reset.
void ConfigParams::ResetProgress() {
    PlaysCount = DeathsCount = 0;
    shownOnce = false;
    for (std::string_view key :
         {std::string_view("PlaysCount"), std::string_view("DeathsCount"), shownOnceKey})
        preferences().setInt(key, 0);
    preferences().flush();
}

ConfigParams::Quality ConfigParams::GetDefaultSettingsByDevice() {
    // Maker and number are sought separately, so other text may stand between them in the graphics
    // name.
    const auto has = [](std::string_view maker, std::string_view number) {
        const std::string& name = engine::device().graphics;
        return engine::contains(name, maker) && engine::contains(name, number);
    };
    if (has("Mali", "400") || has("Adreno", "320")) return Quality::High;
    return has("Tegra", "3") ? Quality::Med : Quality::Low;
}

ConfigParams::Quality ConfigParams::GetQualitySettings() {
    // A stored choice wins over the guess from the device.
    return static_cast<Quality>(
        preferences().getInt("Quality", static_cast<int32_t>(GetDefaultSettingsByDevice())));
}

void KR_ConfigParams::SaveSettings() {
    // Set before the base call, whose flush then covers this key too.
    preferences().setInt("UseGore", useGore);
    ConfigParams::SaveSettings();
}

void KR_ConfigParams::LoadSettings() {
    ConfigParams::LoadSettings();
    useGore = isSet("UseGore", true);
}

}
