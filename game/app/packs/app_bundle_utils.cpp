/*
 * Starts, cancels and removes downloads of asset packs through calls to the Java class, and opens
 * packs already on the device. Reports come back the other way: the listener object made in
 * initEngine hands them to report, which turns the message into a number and passes it to the
 * listeners in listenerMap. That map is the state shared by downloads and reports, so initEngine
 * has to run before a download can be heard. Opening a pack starts with getAssetsPath, which asks
 * Java for file and offset.
 */
#include "game/app/packs/app_bundle_utils.h"

#include "game/app/packs/app_bundle_utils_listener.h"
#include "game/sdk/bridge/string_reply.h"

#include "engine/base/date.h"
#include "engine/base/json.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/bridge.h"
#include "engine/resources/pack.h"

#include <map>

namespace game {

DESCRIBE_ENUM(AppBundleDownloadStatus, UNKNOWN, PENDING, DOWNLOADING, TRANSFERRING, COMPLETED, FAILED,
              CANCELED, WAITING_FOR_WIFI, NOT_INSTALLED)

namespace {

using Status = AppBundleDownloadStatus;

// Shares the map with the pack names, so the global listener is found, replaced and erased like
// the others.
constexpr char globalKey[] = "___WQZ_GLOBAL_DOWNLOAD_LISTENER___";
std::map<std::string, AppBundleUtils::Listener> listenerMap;

// None when the message should be a number and isn't.
std::optional<int32_t> valueOf(Status status, const std::string& message) {
    // DOWNLOADING carries a share that becomes a whole percentage, cut off rather than rounded:
    // "0.999" gives 99, and "1.7" is clamped to 100. Statuses without a number give -1, whatever
    // their message says.
    if (status == Status::WAITING_FOR_WIFI) return engine::parseInt(message);
    if (status != Status::DOWNLOADING) return -1;
    const std::optional<float> share = engine::parseFloat(message);
    if (!share) return {};
    return static_cast<int32_t>(engine::clamp(*share, 0.0f, 1.0f) * 100);
}

void report(const std::string& packName, Status status, const std::string& message) {
    const std::optional<int32_t> value = valueOf(status, message);
    if (!value) return engine::logError(engine::str(packName, ": ", status, " comes with \"", message, "\""));
    // The map is searched anew for each key, so a pack's listener that removes the global one
    // keeps it from hearing this report.
    for (const std::string& key : {packName, std::string(globalKey)})
        if (const auto found = listenerMap.find(key); found != listenerMap.end()) {
            const AppBundleUtils::Listener listener = found->second; // it may be replaced meanwhile
            listener(status, *value);
        }
}

}

void AppBundleUtils::initEngine() {
    const auto& listener = AppBundleUtilsListener::newListener(report);
    // The object's name and the method's name tell Java where to deliver its reports.
    engine::bridge::call(JAVA, "init", listener.object().name(), "OnMessage");
}

void AppBundleUtils::addGlobalListener(const Listener& listener) {
    listenerMap[globalKey] = listener;
}
void AppBundleUtils::rmGlobalListener() {
    rmListener(globalKey);
}
void AppBundleUtils::rmListener(const std::string& packName) {
    listenerMap.erase(packName);
}

void AppBundleUtils::downloadAssets(const std::string& packName, const Listener& listener) {
    // Registered before the call, so that a report sent during it finds its listener. It replaces
    // an earlier one for the pack and stays after the download ends, until rmListener.
    listenerMap[packName] = listener;
    engine::bridge::call(JAVA, "downloadAssets", packName);
}
void AppBundleUtils::cancelDownload(const std::string& packName) {
    // The listener stays registered, so reports that follow the cancelling still reach it.
    engine::bridge::call(JAVA, "cancelDownload", packName);
}
void AppBundleUtils::removeInstalledAssets(const std::string& packName) {
    engine::bridge::call(JAVA, "removeDownloadedAssets", packName);
}

std::optional<AssetLocation> AppBundleUtils::getAssetsPath(const std::string& packName,
                                                           const std::string& assetPath) {
    const std::string reply = engine::bridge::call(JAVA, "getAssetsPath", packName, assetPath).toText();
    const auto place = engine::Json::parse(reply);
    // A reply that is not a JSON object means there is no location.
    if (!place.isObject()) return {};
    return AssetLocation{place.getText("path"), 0, place.getLong("offset"), place.getLong("size")};
}

std::shared_ptr<engine::Pack> AppBundleUtils::LoadAssetBundle(const std::string& packName,
                                                              const std::string& assetPath) {
    const std::optional<AssetLocation> place = getAssetsPath(packName, assetPath);
    return place ? engine::Pack::open(place->path, place->offset) : nullptr;
}

void AppBundleUtils::LoadAssetBundleAsyn(const std::string& packName, const std::string& assetPath,
                                         const OnOpened& callback) {
    SceneObject& host = SceneObject::create(engine::str("load___", packName, "_", engine::uniqueTicks()));
    host.add<OnStringResult>().startRoutine(LoadAssetBundle(packName, assetPath, callback));
}

// The strings and the callback are taken by value, because the routine goes on after its caller
// has returned and references could dangle. Once a location is found the callback runs either way;
// a null pack marks failure.
Routine AppBundleUtils::LoadAssetBundle(std::string packName, std::string assetPath, OnOpened callback) {
    const std::optional<AssetLocation> place = getAssetsPath(packName, assetPath);
    if (!place) co_return;
    const auto opening = engine::Pack::openInBackground(place->path, place->offset);
    co_await engine::endOf(opening);
    callback(opening->pack, opening->pack ? "加载成功" : "加载错误");
}

}
