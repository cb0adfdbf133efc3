/*
 * Stores small numbers by key, either in a file of its own or, without USE_CUSTOM_SAVER, in the
 * preferences. The file is read into a map on first use; reads and writes then work on the map,
 * which goes back to disk every 30 seconds or through save and saveChanges. Loading also drops the
 * counters of an earlier day.
 */
#include "game/sdk/ads/data_helper.h"

#include "game/sdk/ads/ads_api.h"
#include "game/sdk/ads/handler.h"

#include "engine/base/describe.h"
#include "engine/base/files.h"
#include "engine/base/json.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

#include <optional>

namespace game {

DESCRIBE(DataHelper, void, STATICS(USE_CUSTOM_SAVER) METHODS(GetInt, SetInt, load, save, SAVER_PATH))

namespace {

constexpr char lastDay[] = "ads__last_day";
constexpr int64_t savePeriod = 30'000;

// Empty means not loaded yet, which is different from loaded without entries.
std::optional<std::map<std::string, std::string>> configMap;
bool isChanged = false;

void saveRegularly() {
    GHandler::WaitForMillSeconds(savePeriod, [] {
        DataHelper::save();
        saveRegularly();
    });
}

}

const std::string& DataHelper::SAVER_PATH() {
    static const std::string path = engine::files::persistentFolder() + "/configs/__sdk_ads.conf";
    return path;
}

void DataHelper::load() {
    if (configMap) return;
    configMap.emplace();
    const std::string today = LAdsAPI::Now().text("yyyy-MM-dd");
    const std::string previous = engine::preferences().getText(lastDay);
    const std::string text = engine::files::read(SAVER_PATH()).value_or("");
    const engine::Json file = engine::Json::parse(text);
    if (!text.empty() && !file.isObject()) engine::logError("e: the counters of the ads can't be read");
    for (const auto& [key, value] : file.members()) {
        // Only keys that contain the day of the previous load are dropped, and only once that day
        // is over. Settings such as "resetDelay" have no day in them and stay.
        if (!previous.empty() && previous != today && engine::contains(key, previous))
            engine::logInfo("skip: " + key);
        else
            (*configMap)[key] = value.toText();
    }
    engine::preferences().setText(lastDay, today);
    // Reached once, as later calls return at the top; a second call would start a second chain of
    // timers.
    saveRegularly();
}

std::map<std::string, std::string>& DataHelper::getMap() {
    load();
    return *configMap;
}

void DataHelper::save(bool) {
    // Before load there is nothing to write, and the file must stay as it is.
    if (!configMap) return;
    isChanged = false;
    engine::Json file = engine::Json::object();
    for (const auto& [key, value] : *configMap) file[key] = value;
    // Not files::write: waiting for the disk would be felt.
    const std::string fresh = SAVER_PATH() + ".new";
    // append adds to what is there, so the rest of an interrupted save must go first.
    engine::files::remove(fresh);
    // The old file is replaced only when the write has succeeded.
    if (engine::files::append(fresh, file.text())) engine::files::move(fresh, SAVER_PATH());
}

int32_t DataHelper::GetInt(const std::string& key, int32_t defaultValue) {
    if (!USE_CUSTOM_SAVER) return engine::preferences().getInt(key, defaultValue);
    const auto& map = getMap();
    const auto found = map.find(key);
    return found == map.end() ? defaultValue : engine::parseInt(found->second, defaultValue);
}

void DataHelper::SetInt(const std::string& key, int32_t value) {
    if (USE_CUSTOM_SAVER) {
        getMap()[key] = std::to_string(value);
        isChanged = true;
    } else {
        engine::preferences().setInt(key, value);
        engine::preferences().flush();
    }
}

void DataHelper::saveChanges() {
    if (isChanged) save();
}

}
