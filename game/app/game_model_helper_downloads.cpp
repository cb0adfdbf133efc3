/*
 * Fetches model packs, takes one template out of each and puts it into m_dicModel. Download
 * handles one item, DownloadAll goes through the family with it, and LoadKept uses only packs
 * already stored on the device. All three leave their current request in m_assetFromWWW, from
 * which TakeModel and ProgressWWW read. A version number saved for each item is part of the
 * request, and raising it makes the next one ask for a fresh pack.
 */
#include "game/app/game_model_helper.h"
#include "game/core/values/player_utils.h"
#include "game/server/payment_sdk.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/web/pack_cache.h"

// Models that the game came without, each in a pack of its own on the web.
namespace game {

namespace {

// One list for all families: listeners get the item id and must tell from it which family it
// belongs to.
CallBack_Void_I s_callback;

std::string versionKey(int32_t itemID) {
    return engine::str("model_asset_version_", itemID);
}

}

void GameModelHelper::addListener(const CallBack_Void_I& callback) {
    s_callback += callback;
}
void GameModelHelper::removeListener(const CallBack_Void_I& callback) {
    s_callback -= callback;
}

// ---------------------------------------------------------------- versions

int32_t GameModelHelper::getVersionByItemID(int32_t itemID) const {
    // An item with nothing saved counts as version 1, so its first raise stores 2.
    return PlayerUtils::GetInt(versionKey(itemID), 1);
}
void GameModelHelper::addVersionByItemID(int32_t itemID) {
    PlayerUtils::Save(versionKey(itemID), getVersionByItemID(itemID) + 1);
}

// ---------------------------------------------------------------- downloads

void GameModelHelper::DownloadAsset(int32_t itemID) {
    stopRoutines("Download");
    startRoutine(Download(itemID), "Download");
}

void GameModelHelper::DownloadAllAssetWithClear(bool isClear) {
    stopRoutines("DownloadAll");
    startRoutine(DownloadAll(isClear), "DownloadAll");
}

void GameModelHelper::CancelDownLoadAsset() {
    if (m_assetFromWWW && m_assetFromWWW->download) m_assetFromWWW->download->cancel();
    // TakeModel reads the request without a check, so the routines that would call it have to be
    // stopped along with this.
    m_assetFromWWW = nullptr;
    stopRoutines("Download");
    stopRoutines("DownloadAll");
}

// 0 stands for no request as well as for a failed one.
float GameModelHelper::ProgressWWW() const {
    return m_assetFromWWW && m_assetFromWWW->error.empty() ? m_assetFromWWW->progress() : 0;
}

// Takes the item's model out of the pack that was asked for. False, with the reason, when there is none.
bool GameModelHelper::TakeModel(int32_t itemID, std::string& error) {
    // m_assetFromWWW must be set by now. The error is written only on failure: either the pack
    // lacks the name, or the request's own error is passed on.
    const Ref<SceneObject> model =
        m_assetFromWWW->pack ? m_assetFromWWW->pack->loadTemplate(getModelFrontName(itemID)) : nullptr;
    if (model)
        m_dicModel[itemID] = model;
    else
        error = m_assetFromWWW->pack ? "it holds no " + getModelFrontName(itemID) : m_assetFromWWW->error;
    return model;
}

Routine GameModelHelper::Download(int32_t itemID) {
    const std::string address = getAssetBundleFileName(itemID);
    m_assetFromWWW = engine::web::getPack(address, getVersionByItemID(itemID));
    co_await engine::endOf(m_assetFromWWW);
    if (std::string error; !TakeModel(itemID, error)) {
        // What is kept may be damaged: the next try asks for another version.
        if (PaymentSDK::isHaveInternet()) addVersionByItemID(itemID);
        engine::logError("loadFormCache -----> " + address + " Error. " + error);
        co_return;
    }
    // Told only after the model is in m_dicModel, so a listener can use it at once. Failures are
    // not announced.
    s_callback(itemID);
}

Routine GameModelHelper::DownloadAll(bool isClear) {
    for (int32_t i = 0; i < m_count; ++i) {
        const int32_t itemID = static_cast<int32_t>(m_itemIDStart) + i;
        if (HasModel(itemID)) continue;
        Routine download = Download(itemID);
        // One at a time, since there is a single m_assetFromWWW. A failed item does not stop the
        // rest, and it is counted below as well.
        co_await std::move(download);
        ++m_loadCount;
    }
    // Drops every template, including those held before the downloads began; HasModel is false for
    // the whole family afterwards.
    if (isClear) m_dicModel.clear();
}

Routine GameModelHelper::LoadKept() {
    for (int32_t i = 0; i < m_count; ++i) {
        const int32_t itemID = static_cast<int32_t>(m_itemIDStart) + i;
        const std::string address = getAssetBundleFileName(itemID);
        // The check and the request must use the same version, or a pack could be found kept and
        // then asked for anew.
        if (HasModel(itemID) || !engine::web::isPackKept(address, getVersionByItemID(itemID))) continue;
        m_assetFromWWW = engine::web::getPack(address, getVersionByItemID(itemID));
        if (!m_assetFromWWW->isDone)
            m_assetFromWWW->download->cancel(); // damaged; this is no time to download
        // Unlike in Download, a failure leaves the version alone and listeners are not called.
        if (std::string error; !TakeModel(itemID, error))
            engine::logError("LoadFromCache ------->" + address + " Error. " + error);
        co_await engine::nextFrame();
    }
}

}
