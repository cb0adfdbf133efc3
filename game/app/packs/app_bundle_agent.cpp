/*
 * Knows which packs are on the device and how large they are, and turns the store's download
 * states into progress, messages and one closing callback. Nearly every answer rests on hasStore
 * and isAllInstalled: where there is no store or nothing is left to fetch, packs count as local.
 * Sizes come from a text table that is read on first need and shared by all callers. The functions
 * that update the tip or show an alert do nothing while the tip or the UIManager is missing.
 */
#include "game/app/packs/app_bundle_agent.h"

#include "game/app/data_controller.h"
#include "game/app/packs/ui_asset_bundle_download_tip.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"

#include "engine/base/log.h"
#include "engine/base/ordered_map.h"
#include "engine/base/text.h"
#include "engine/device/device.h"

#include <algorithm>

namespace game {

namespace {

using Status = AppBundleDownloadStatus;

// Pack name to size in bytes. Empty also means not read yet, so after a missing file the next
// caller tries again.
engine::OrderedMap<std::string, int32_t> assetBundleSizeDict;

bool isAllInstalled() {
    const Ref<DataController> data = DataController::instance;
    // Without a DataController everything counts as installed, so no pack is reported as missing.
    return !data || data->isAllResourcePackage;
}

// Only a world build on a phone has a store that delivers packs.
bool hasStore() {
    return GameHelper::IsGP() && !engine::device().editor;
}

}

// A name that isn't listed here counts as built in and is left out of the total for all packs.
const std::vector<std::string> AppBundleAgent::packageName{"build",   "player2", "player3",
                                                           "player4", "player5", "player6"};

// Sizes are read and logged in all builds, but the store is only touched in a world build, where
// its engine is set up before the listener is added.
void AppBundleAgent::InitAppBundle(const AppBundleUtils::Listener& listener) {
    InitAssetBundleSize();
    for (const auto& [name, size] : assetBundleSizeDict) engine::logGame(engine::str(name, ":", size));
    if (!GameHelper::IsGP()) return;
    AppBundleUtils::initEngine();
    AppBundleUtils::addGlobalListener(listener);
}

void AppBundleAgent::InitAssetBundleSize() {
    if (!assetBundleSizeDict.empty()) return;
    const auto file = engine::resources::load<engine::TextFile>("data/abSize");
    if (!file) return;
    // One pack per line: "player2:2048" stores 2048 under "player2". Lines without exactly one
    // colon or without a readable number are skipped, and of two lines for one pack the later
    // counts.
    for (const std::string& line : engine::split(file->text(), "\n")) {
        const std::vector<std::string> parts = engine::split(line, ":");
        if (parts.size() != 2) continue;
        if (const std::optional<int32_t> size = engine::parseInt(parts[1]))
            assetBundleSizeDict[engine::trim(parts[0])] = *size;
    }
}

int32_t AppBundleAgent::SizeOf(const std::string& packName) {
    InitAssetBundleSize();
    const int32_t* const size = assetBundleSizeDict.find(packName);
    // An unknown pack counts as 0 bytes, so it adds nothing to totals or to its share of the bar.
    return size ? *size : 0;
}

// ---------------------------------------------------------------- what is there

bool AppBundleAgent::HasAssetInLocal(const std::string& packName, const std::string& assetPath) {
    // The path is asked for last, only where a store exists and packs may be missing; an empty one
    // then means that the pack has yet to be downloaded.
    return !hasStore() || isAllInstalled() || !GetAssetPath(packName, assetPath).empty();
}

bool AppBundleAgent::IsBuiltIn(const std::string& packName) {
    // Differs from HasAssetInLocal for a pack that was downloaded: that one is there, but not
    // built in.
    return !hasStore() || isAllInstalled() || !std::ranges::count(packageName, packName);
}

std::string AppBundleAgent::GetAssetPath(const std::string& packName, const std::string& assetPath) {
    if (!GameHelper::IsGP()) return {};
    const std::optional<AssetLocation> place = AppBundleUtils::getAssetsPath(packName, assetPath);
    return place ? place->path : "";
}

std::string AppBundleAgent::GetAssetSize(bool isAll, const std::vector<std::string>& nameList) {
    int32_t total = 0;
    // With isAll the nameList is ignored, and at low quality "build" is left out of the sum; a
    // list that names "build" still counts it. Packs on the device add nothing.
    for (const std::string& name : isAll ? packageName : nameList)
        if (!(isAll && name == "build" && DataController::isQualityLow) && !HasAssetInLocal(name, name))
            total += SizeOf(name);
    return GetSizeFormat(total);
}

std::string AppBundleAgent::GetSizeFormat(int32_t size) {
    if (size < 1024) return engine::str(size, "B");
    const auto in = [size](int32_t unit, const char* name) {
        return engine::formatNumber(static_cast<float>(size) / static_cast<float>(unit), "0.00") + name;
    };
    // The shift binds tighter than the comparison, so the limit is 1048576: 1536 becomes "1.50KB"
    // and 1572864 becomes "1.50MB".
    if (size < 1 << 20) return in(1 << 10, "KB");
    return size < 1 << 30 ? in(1 << 20, "MB") : in(1 << 30, "GB");
}

// ---------------------------------------------------------------- downloads

void AppBundleAgent::DownloadAssets(const std::string& packName, bool showUITip, float startProgress,
                                    float endProgress, const CallBack_Void& callback) {
    // The callback runs before this call returns, so the caller's state must be ready beforehand.
    if (!hasStore()) return callback();
    LogError("开始下载资源");
    StartDownloadPack(packName);
    // The callback carries no result: it only says that the download is over, and callers find out
    // by looking for the pack again. It runs before the alert appears.
    const auto fail = [showUITip, callback](const char* reason) {
        LogError(reason);
        callback();
        if (showUITip) ShowDownloadErrorTip(GameHelper::GetStrByKey("DownFailedTip"));
    };
    // Only the states that end a download reach the callback; waiting, progress and merging are
    // just logged. Everything is captured by copy, because states arrive after this function has
    // returned.
    AppBundleUtils::downloadAssets(packName, [=](Status status, int32_t value) {
        switch (status) {
        case Status::UNKNOWN:
            return fail("未知错误");
        case Status::PENDING:
            return LogError("等待下载");
        case Status::DOWNLOADING:
            LogError(engine::str("下载进度：", value, "%  startProgress=", startProgress,
                                 "  endProgress=", endProgress));
            // Fits the store's percentage into this pack's stretch of the bar: from 0.25 to 0.75,
            // a value of 40 gives 0.25 + 0.5 * 0.4 = 0.45.
            if (showUITip)
                UpdateDownloadProgress(startProgress +
                                       (endProgress - startProgress) * static_cast<float>(value) / 100);
            return;
        case Status::TRANSFERRING:
            return LogError("下载完成， 等待合并");
        case Status::COMPLETED:
            LogError("安装完成" + packName);
            return callback();
        case Status::FAILED:
            return fail("下载失败");
        case Status::CANCELED:
            LogError("下载取消");
            callback();
            if (showUITip) ShowDownloadErrorTip(GameHelper::GetStrByCHS("取消下载"));
            return;
        case Status::WAITING_FOR_WIFI:
            return LogError("等待玩家确认是否等待WIFI");
        case Status::NOT_INSTALLED:
            return fail("下载完成， 但是没有安装成功");
        }
    });
}

void AppBundleAgent::CancelDownload(Component* behaviour, const std::string& packName) {
    if (!GameHelper::IsGP()) return;
    AppBundleUtils::cancelDownload(packName);
    // Ends the routine that waits for the pack too, since loadings run on the behaviour that asked
    // for them.
    if (behaviour) behaviour->stopRoutines();
}

void AppBundleAgent::RemoveUnusedAsset(const std::string& packName) {
    if (GameHelper::IsGP()) AppBundleUtils::removeInstalledAssets(packName);
}
void AppBundleAgent::RemoveDownloadListener(const std::string& packName) {
    if (GameHelper::IsGP()) AppBundleUtils::rmListener(packName);
}
void AppBundleAgent::RemoveAllDownloadListeners() {
    if (GameHelper::IsGP()) AppBundleUtils::rmGlobalListener();
}

// ---------------------------------------------------------------- what the player sees

void AppBundleAgent::ShowDownloadTip(Component* behaviour, int32_t totalSize) {
    UIAssetBundleDownloadTip::Show(behaviour, totalSize);
}
void AppBundleAgent::StartDownloadPack(const std::string& packName) {
    if (const auto tip = UIAssetBundleDownloadTip::instance) tip->StartDownloadPack(packName);
}
void AppBundleAgent::HideDownloadTip() {
    UIAssetBundleDownloadTip::Hide();
}
void AppBundleAgent::UpdateDownloadProgress(float value) {
    if (const auto tip = UIAssetBundleDownloadTip::instance) tip->UpdateProgress(value);
}
void AppBundleAgent::ShowDownloadErrorTip(const std::string& message) {
    if (const Ref<UIManager> screens = UIManager::instance) screens->showAlertTip(message);
}
void AppBundleAgent::LogError(const std::string& message) {
    // Goes to the ordinary game log; progress and success pass through here as well as failures.
    engine::logGame("[AppBundle] " + message);
}

}
