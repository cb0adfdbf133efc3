/*
 * Opens packs and, where they are missing, waits for their download. Both routines follow one
 * path: Open tries the pack, DownloadAssets fetches it if it isn't there, and its callback tries
 * Open again, which is how a failed download shows. Routine and callbacks share a Waiting object
 * that tells the routine when to go on. A single loading reports its own failure, while a series
 * shares one tip and one bar among its packs and ends at the first download that fails.
 */
#include "game/app/packs/app_bundle_agent.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"

#include "engine/base/log.h"

#include <numeric>

namespace game {

namespace {

// What a loading still waits for. Its callbacks may come after the routine was stopped.
struct Waiting {
    // isOpening starts as true, so the routine also waits through the time between the end of a
    // download and the answer to opening. isStopped is only used by the series.
    bool isOpening = true, isDownloading = false, isStopped = false;
};

// Tells a lost connection from other failures, so the player knows what to do about it.
void tellFailure() {
    AppBundleAgent::ShowDownloadErrorTip(
        GameHelper::GetStrByKey(GameHelper::isInternet() ? "DownFailedTip" : "DownFailedTipNetw"));
}

}

std::shared_ptr<engine::Pack> AppBundleAgent::LoadAssetBundle(const std::string& packName,
                                                              const std::string& assetPath) {
    const bool isThere = GameHelper::IsGP() && HasAssetInLocal(packName, assetPath);
    return isThere ? AppBundleUtils::LoadAssetBundle(packName, assetPath) : nullptr;
}

void AppBundleAgent::LoadAssetBundleAsyn(const std::string& packName, const std::string& assetPath,
                                         const AppBundleUtils::OnOpened& callback) {
    if (GameHelper::IsGP()) AppBundleUtils::LoadAssetBundleAsyn(packName, assetPath, callback);
}

bool AppBundleAgent::Open(const std::string& packName, const std::string& assetPath, bool autoLoad,
                          const OnPack& successCallback, const CallBack_Void& callback,
                          const CallBack_Void& failCallback) {
    if (!HasAssetInLocal(packName, assetPath)) {
        LogError(packName + "不存在");
        return false;
    }
    LogError(packName + "已存在");
    // What is built in has no file of its own.
    if (!autoLoad || GetAssetPath(packName, assetPath).empty()) {
        // Both are called before Open returns; the null pack reaches the caller as an empty list.
        successCallback(packName, nullptr);
        callback();
        return true;
    }
    // Copies are captured because the answer may come after Open and its caller have ended.
    LoadAssetBundleAsyn(packName, assetPath,
                        [=](const std::shared_ptr<engine::Pack>& pack, const std::string& message) {
                            if (!pack) {
                                LogError(packName + message);
                                return failCallback();
                            }
                            successCallback(packName, pack);
                            callback();
                        });
    return true;
}

Routine AppBundleAgent::WaitLoadAssetBundle(Ref<Component> behaviour, std::string packName,
                                            std::string assetPath, bool showUITip, bool autoLoad,
                                            OnPack successCallback, CallBack_Void failCallback) {
    engine::logGame("下载" + packName + "资源");
    // Neither callback is called here and no tip appears.
    if (!GameHelper::IsGP()) co_return;
    const auto waiting = std::make_shared<Waiting>();
    const OnPack success = [=](const std::string& name, const std::shared_ptr<engine::Pack>& pack) {
        // Closed before the caller's turn, so that a tip opened in successCallback isn't closed
        // again.
        if (showUITip) HideDownloadTip();
        successCallback(name, pack);
    };
    const CallBack_Void opened = [waiting] { waiting->isOpening = false; };
    const CallBack_Void fail = [=] {
        if (showUITip) HideDownloadTip();
        tellFailure();
        failCallback();
        waiting->isOpening = false;
    };
    // Must come before Open, which may succeed at once and hide the tip; shown afterwards, it
    // would stay.
    if (showUITip) ShowDownloadTip(behaviour, SizeOf(packName));
    // The pack is there, so the routine needn't stay: the callbacks hold all they need.
    if (Open(packName, assetPath, autoLoad, success, opened, fail)) co_return;
    // Set before the request, since its callback clears it. The other way round, an immediate
    // answer would be overwritten and the routine would wait forever.
    waiting->isDownloading = true;
    const CallBack_Void downloaded = [=] {
        waiting->isDownloading = false;
        // Runs after failed and cancelled downloads too; the pack is then still missing, Open
        // returns false and calls nothing, and fail has to do it.
        if (!Open(packName, assetPath, autoLoad, success, opened, fail)) fail();
    };
    DownloadAssets(packName, showUITip, 0, 1, downloaded);
    while (waiting->isOpening || waiting->isDownloading) co_await engine::nextFrame();
}

Routine AppBundleAgent::WaitLoadassetBundles(Ref<Component> behaviour, std::vector<std::string> packNames,
                                             std::vector<std::string> assetPaths, bool showUITip,
                                             bool autoLoad, OnPack successCallback,
                                             CallBack_Void failCallback) {
    if (!GameHelper::IsGP()) co_return;
    // Packs already on the device count as 0, so the bar only measures what is left to download.
    std::vector<int32_t> sizes;
    for (size_t i = 0; i < packNames.size(); ++i)
        sizes.push_back(HasAssetInLocal(packNames[i], assetPaths.at(i)) ? 0 : SizeOf(packNames[i]));
    const int32_t total = std::accumulate(sizes.begin(), sizes.end(), 0);
    // Packs of unknown size fill the bar one by one.
    const auto share = [total](int32_t size, float otherwise) {
        return total > 0 ? static_cast<float>(size) / static_cast<float>(total) : otherwise;
    };
    if (showUITip) ShowDownloadTip(behaviour, total);
    int32_t handled = 0;
    for (size_t i = 0; i < packNames.size(); ++i) {
        const std::string packName = packNames[i], assetPath = assetPaths[i];
        const auto waiting = std::make_shared<Waiting>();
        // One tip covers the series, so a success closes it only for the last pack; a failure
        // closes it at any point.
        const bool endsTip = showUITip && i + 1 == packNames.size();
        const OnPack success = [=](const std::string& name, const std::shared_ptr<engine::Pack>& pack) {
            if (endsTip) HideDownloadTip();
            successCallback(name, pack);
        };
        const CallBack_Void opened = [waiting] { waiting->isOpening = false; };
        // Leaves the message to the loop below, which sees isStopped once its waiting is over.
        const CallBack_Void fail = [=] {
            if (showUITip) HideDownloadTip();
            failCallback();
            waiting->isOpening = false;
            waiting->isStopped = true;
        };
        // Nobody waits for a pack that is there: if it can't be opened, the player hears it at once.
        const CallBack_Void failAtOnce = [=] {
            fail();
            tellFailure();
        };
        // A pack that is there isn't waited for, so the loop never looks at its isStopped; that's
        // why failAtOnce brings the message itself.
        if (Open(packName, assetPath, autoLoad, success, opened, failAtOnce)) continue;
        waiting->isDownloading = true;
        const CallBack_Void downloaded = [=] {
            waiting->isDownloading = false;
            if (!Open(packName, assetPath, autoLoad, success, opened, fail)) fail();
        };
        // With sizes 0, 300 and 100 the first pack is there, the second moves the bar from 0 to
        // 0.75 and the third from 0.75 to 1. If the total is 0, each runs from 0 to 1.
        DownloadAssets(packName, showUITip, share(handled, 0), share(handled + sizes[i], 1), downloaded);
        while (waiting->isOpening || waiting->isDownloading) co_await engine::nextFrame();
        if (waiting->isStopped) {
            tellFailure();
            co_return;
        }
        // Packs skipped by continue were entered with size 0, so passing over this line loses
        // nothing for them.
        handled += sizes[i];
    }
}

}
