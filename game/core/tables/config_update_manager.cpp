/*
 * Brings the configuration files up to the version in the slot CONFIG_VERSION. Initialize loads
 * the stored list and the built-in one, then a routine fetches a newer list if needed, merges it
 * into the stored one and compares entry by entry. A file passes through two places: it is staged
 * in a temporary path, then moved to its installed path once the groups it belongs to allow it.
 * Each entry records this in two numbers that are measured against version: downloadVer for the
 * staged file, localVer for the installed one. The list is saved after each change of these two
 * during download and installation.
 */
#include "game/core/tables/config_update_manager.h"

#include "game/core/log/log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/md5_code.h"
#include "game/core/tables/path_config.h"
#include "game/core/tables/update_info.h"
#include "game/core/values/player_utils.h"

#include "engine/base/files.h"
#include "engine/base/options.h"
#include "engine/base/text.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "engine/web/web.h"

#include <stdexcept>

namespace game {

using engine::str;
namespace files = engine::files;

DESCRIBE(UpdateItem, void, FIELDS(fileName, id, url, version, localVer, downloadVer, type))
DESCRIBE(UpdeteGroup, void, FIELDS(groupId, groupIds))
DESCRIBE(UpdateInfo, void, FIELDS(url, version, items, groups))
DESCRIBE(ConfigUpdateManager, engine::Component, METHODS(Initialize, CreateDefaultConfig))

namespace {

// Joined into "_key_v__c_v_k_" by saveVersion. getCurVersion puts its tag after the first part, so
// the tag "_c_v_k_" finds what was saved there.
constexpr char KEY_VERSION[] = "_key_v_", KEY_CONFIG_VERSION[] = "_c_v_k_";

// A download waits here until TryReloadConfig moves it to installedPath.
std::string stagedPath(const UpdateItem& item) {
    return PathConfig::getTmpFilePath(item.type, item.fileName);
}
std::string installedPath(const UpdateItem& item) {
    return PathConfig::getFilePath(item.type, item.fileName, true);
}

// Kinds and names come from outside: none may lead to another folder than that of its kind.
bool isSafe(const UpdateItem& item) {
    // The range test relies on the order of the enum: a kind declared outside XML to IMAGE is
    // refused. Any ".." in the name is refused too, so "a..b" fails as well as "../a".
    const std::string& name = item.fileName;
    return item.type >= ConfigType::XML && item.type <= ConfigType::IMAGE && !name.empty() && name != "." &&
           name.find_first_of("/\\") == name.npos && !engine::contains(name, "..");
}

bool isExternalFileExist(const UpdateItem& item) {
    // Other kinds give false, whatever lies on the disk.
    return (item.type == ConfigType::XML || item.type == ConfigType::IMAGE) &&
           files::exists(installedPath(item));
}

void deleteFile(const UpdateItem& item) {
    if (files::exists(stagedPath(item)) && files::remove(stagedPath(item)))
        Log::d("delete update temp config file " + item.fileName);
    if (files::exists(installedPath(item)) && files::remove(installedPath(item)))
        Log::d("delete update config file " + item.fileName);
}

bool stageImage(const std::string& bytes, const std::string& path) {
    // Decoding first makes bytes that are no picture fail before anything is written. What is
    // stored is the bare pixel array without width or height, so a reader has to know the size
    // beforehand.
    const auto picture = engine::Texture::decode(bytes);
    if (!picture) return false;
    const std::vector<engine::Color32>& pixels = picture->pixels();
    return files::write(path,
                        {reinterpret_cast<const char*>(pixels.data()), pixels.size() * sizeof pixels[0]});
}

// False when there is nothing to install. Plain texts are only fetched.
bool stage(const UpdateItem& item, const std::string& bytes) {
    const std::string path = stagedPath(item);
    switch (item.type) {
    case ConfigType::XML:
        // Tables go through FileUtil because its loader expects them in the envelope; packs are
        // written as they came.
        return FileUtil::writeToFile(bytes, path);
    case ConfigType::PREFAB:
        if (files::write(path, bytes)) return true;
        Log::e("download assetbounds erro : " + item.fileName);
        return false;
    case ConfigType::IMAGE:
        if (stageImage(bytes, path)) return true;
        Log::e("download img erro : " + item.fileName);
        return false;
    default:
        return true;
    }
}

}

void ConfigUpdateManager::onWake() {
    object().surviveSceneChange();
    instance = this;
}

std::string ConfigUpdateManager::getUpdateFileRootPath(ConfigType type, std::string_view fileName,
                                                       bool external, bool isTmp) {
    // A temporary path takes precedence, and external then has no effect.
    return isTmp ? PathConfig::getTmpFilePath(type, fileName)
                 : PathConfig::getFilePath(type, fileName, external);
}

void ConfigUpdateManager::Initialize() {
    if (UPDATE_FIEL_URL_ROOT.empty()) UPDATE_FIEL_URL_ROOT = engine::options::get("config-server") + "/vex/";
    // The root is static and grows by the app id on each call, so a second Initialize would add
    // that part twice. With the option "host" and the app id 12 it becomes "host/vex/12/", to
    // which loadNewConfig adds "updateConfig7.xml" for version 7.
    UPDATE_FIEL_URL_ROOT += GameDataManager::getValstr(G_DataType::GAME_APP_ID, true) + "/";
    engine::logInfo("ConfigUpdateManager Initialize");
    newVer = GameDataManager::getVali(G_DataType::CONFIG_VERSION);
    defaultFileName = str("updateConfig", newVer);
    // loadConfig returns true for a damaged download, not for success, and here that is only
    // logged. HasCfg is asked first because loading a table that doesn't exist logs an error.
    const bool wasDamaged =
        FileUtil::HasCfg(defaultFileName) && FileUtil::loadConfig(defaultFileName, mLastUpdateInfo);
    engine::logInfo(str(defaultFileName, " new config load result: _isNewVerResDirty_", wasDamaged));
    curVer = mLastUpdateInfo ? mLastUpdateInfo->version : 0;
    try {
        // Must run before the routine starts, since compare looks up each file name in the
        // built-in map. A version of 0 or less ends the start here, without any request.
        loadDefaultConfig();
        if (newVer <= 0) return;
        checkLocalFileIsNew();
        startRoutine(loadNewConfig(), "loadNewConfig");
    } catch (const std::exception& error) {
        Log::e(error);
    }
}

void ConfigUpdateManager::loadDefaultConfig() {
    UpdateInfo builtIn;
    // The last argument skips a downloaded copy, so this is the list the game shipped with, even
    // when a newer one is installed under the same name.
    if (engine::resources::load<engine::TextFile>("data/" + defaultFileName))
        FileUtil::loadConfig(defaultFileName, builtIn, {}, true);
    engine::logInfo(str("on new old load result: ", builtIn.version));
    for (const auto& item : builtIn.items)
        if (!mDefaultItemsMap.emplace(item->fileName, item).second)
            throw std::runtime_error(item->fileName + " stands twice in the built-in list");
}

void ConfigUpdateManager::checkLocalFileIsNew() {
    // An older stored list is left alone, because its versions are about to change in merge.
    if (!mLastUpdateInfo || curVer < newVer) return;
    for (const auto& item : mLastUpdateInfo->items)
        if (item->version != item->localVer || !files::exists(installedPath(*item)))
            item->localVer = item->downloadVer = 0;
}

engine::Routine ConfigUpdateManager::loadNewConfig() {
    const bool hasEntries = mLastUpdateInfo && !mLastUpdateInfo->items.empty();
    // A stored list with entries and the right version saves the request. When the request fails,
    // the routine ends without comparing anything.
    if (!hasEntries || curVer != newVer) {
        const auto answer = engine::web::get(str(UPDATE_FIEL_URL_ROOT, defaultFileName, ".xml"));
        co_await endOf(answer);
        if (!answer->error.empty()) {
            Log::e("check update list error == " + answer->error);
            co_return;
        }
        UpdateInfo news;
        // An answer that can't be parsed or has no entries changes nothing; the stored list is
        // then compared as it stands.
        if (FileUtil::parseToConfig(answer->bytes, news) && !news.items.empty()) merge(news);
    }
    if (!mLastUpdateInfo || mLastUpdateInfo->items.empty()) co_return;
    // Comes before compare, which may reach CheckUpdateResult at once and needs both the ids and
    // the groups there.
    indexEntries();
    compare();
}

void ConfigUpdateManager::merge(const UpdateInfo& news) {
    if (!mLastUpdateInfo) {
        mLastUpdateInfo = std::make_shared<UpdateInfo>();
        mLastUpdateInfo->version = news.version;
    }
    mLastUpdateInfo->groups = news.groups;
    // The keys are views into the entries' own names. They stay valid while the list grows,
    // because it holds shared pointers and the entries don't move.
    std::map<std::string_view, UpdateItem*> known;
    for (const auto& item : mLastUpdateInfo->items) known.emplace(item->fileName, item.get());
    std::map<std::string_view, const UpdateItem*> seen;
    for (const auto& item : news.items) {
        if (!seen.emplace(item->fileName, item.get()).second)
            throw std::runtime_error(item->fileName + " stands twice in the update list");
        if (const auto old = known.find(item->fileName); old != known.end()) {
            // localVer and downloadVer stay as they were, and the gap is what compare acts on:
            // version 4 over localVer 3 leads to an update.
            old->second->version = item->version;
        } else {
            item->localVer = item->downloadVer = 0; // that's for this device to say
            mLastUpdateInfo->items.push_back(item);
        }
    }
}

void ConfigUpdateManager::indexEntries() {
    mUpdateItems.clear();
    mGroups.clear();
    for (const auto& item : mLastUpdateInfo->items)
        if (!mUpdateItems.emplace(item->id, item).second)
            throw std::runtime_error(str("id ", item->id, " stands twice in the update list"));
    // Unlike a repeated entry id, a repeated group id is no error: the later group replaces the
    // earlier.
    for (const UpdeteGroup& group : mLastUpdateInfo->groups) mGroups[group.groupId] = group;
}

void ConfigUpdateManager::compare() {
    // Copies the pointers, not the entries, so changes made during the loop still land in the
    // stored list.
    const auto items = mLastUpdateInfo->items;
    const bool isDone = engine::guarded("error", [&] {
        for (const auto& item : items)
            if (isSafe(*item)) compare(item);
    });
    // The version is saved once all entries were compared, which doesn't mean installed: routines
    // started in the loop may still be downloading.
    if (isDone) saveVersion();
}

// Decides by three numbers. Take version 5: if the built-in file is also at 5, downloaded copies
// are deleted and FileUtil falls back to the built-in one. Otherwise localVer 5 with the file
// present needs nothing, localVer 3 with downloadVer 5 only needs installing, and localVer 3 with
// downloadVer 3 needs a download. A negative localVer also deletes the copies.
void ConfigUpdateManager::compare(const std::shared_ptr<UpdateItem>& item) {
    const auto builtIn = mDefaultItemsMap.find(item->fileName);
    const bool isBuiltIn = builtIn != mDefaultItemsMap.end() && builtIn->second->version == item->version;
    if (isBuiltIn || item->localVer < 0) {
        deleteFile(*item);
    } else if (item->localVer == item->version) {
        if (isExternalFileExist(*item)) return;
        engine::logInfo("file not exist and download it");
        // Without this TryReloadConfig would see localVer equal to version and leave the new
        // download in its temporary place.
        item->localVer = 0;
        startRoutine(updateConfig(item), "updateConfig");
    } else {
        const std::string state = str(item->fileName, " __", item->version, "__", item->localVer);
        if (item->downloadVer == item->version) {
            CheckUpdateResult(*item);
            engine::logInfo("config has already download but not copy : " + state);
        } else {
            engine::logInfo("update config : " + state);
            startRoutine(updateConfig(item), "updateConfig");
        }
    }
}

// Takes the pointer by value, so the entry stays alive while the routine waits for the answer.
engine::Routine ConfigUpdateManager::updateConfig(std::shared_ptr<UpdateItem> item) {
    Log::d("更新配置==" + item->fileName);
    const bool isPack = item->type == ConfigType::PREFAB;
    const auto answer =
        engine::web::get(item->url, {}, isPack ? engine::web::longestPack : engine::web::longestText);
    co_await endOf(answer);
    if (!answer->error.empty() || answer->bytes.empty()) {
        Log::d(str("download error ", answer->error, "___", item->url));
        co_return;
    }
    // Deletes the old copies only now that bytes have arrived, so a failed request leaves them in
    // place.
    deleteFile(*item);
    // Nothing counts as downloaded that isn't there: the next start tries again.
    if (!stage(*item, answer->bytes)) {
        Log::d(str("UPDATE ERROR : ", item->url, "__", item->fileName));
        co_return;
    }
    // Has to be set before CheckUpdateResult, which takes a file as ready only when downloadVer
    // equals version.
    item->downloadVer = item->version;
    save();
    CheckUpdateResult(*item);
}

// Installs files that belong together in one go. With a group of 1 and 2, finishing 1 first marks
// it as grouped, stops at 2 and installs nothing; when 2 is done, both are moved. An id that isn't
// in the list keeps its group from ever being ready.
void ConfigUpdateManager::CheckUpdateResult(UpdateItem& item) {
    std::vector<const UpdeteGroup*> ready;
    bool isGrouped = false;
    const auto isReady = [&](const UpdeteGroup& group) {
        for (const int32_t id : group.groupIds) {
            const auto member = mUpdateItems.find(id);
            if (member == mUpdateItems.end()) return false;
            const UpdateItem& other = *member->second;
            if (id == item.id) isGrouped = true;
            if (other.version != other.downloadVer) {
                Log::e("有关联文件没有下载完成 -- " + other.fileName);
                return false;
            }
            Log::e("该文件已经更新 -- " + other.fileName);
        }
        return true;
    };
    // All groups are judged before the first file moves, because installing calls the tables'
    // owners. The later lookup with at can't fail, since isReady has found each id.
    for (const auto& [id, group] : mGroups)
        if (isReady(group)) ready.push_back(&group);
    for (const UpdeteGroup* group : ready)
        for (const int32_t id : group->groupIds) TryReloadConfig(*mUpdateItems.at(id));
    if (!isGrouped) TryReloadConfig(item);
}

void ConfigUpdateManager::TryReloadConfig(UpdateItem& item) {
    // Also keeps a file that stands in two ready groups from being moved twice: the first call
    // makes localVer equal to version and the second returns here.
    if (!isSafe(item) || item.version == item.localVer || item.version != item.downloadVer) return;
    item.localVer = item.version;
    save();
    Log::e("文件更新完成--" + item.fileName);
    // The owner is told only after the move, as it reads the table from the installed path.
    if (FileUtil::MoveFile(stagedPath(item), installedPath(item)))
        FileUtil::ReloadConfig(item.fileName);
    else
        Log::e(item.fileName + "  ReloadFile Error : it can't be moved");
}

void ConfigUpdateManager::save() const {
    // Needs a list in mLastUpdateInfo, and writes it under the name from which Initialize loads it
    // at the next start.
    FileUtil::writeConfigToFile(defaultFileName, *mLastUpdateInfo, true);
}

void ConfigUpdateManager::saveVersion() const {
    PlayerUtils::Save(MD5Code::Encode(str(KEY_VERSION, KEY_CONFIG_VERSION)),
                      MD5Code::Encode(std::to_string(newVer)));
}

int32_t ConfigUpdateManager::getCurVersion(std::string_view tag) {
    const std::string saved = PlayerUtils::GetString(MD5Code::Encode(str(KEY_VERSION, tag)), "");
    return engine::parseInt(MD5Code::Decode(saved), 0);
}

void ConfigUpdateManager::CreateDefaultConfig() {
    UpdateInfo sample;
    sample.version = 1;
    // Shows that an id may stand in several groups. The entries below carry default values only
    // and need distinct ids before use, since indexEntries refuses repeated ones.
    sample.groups = {{1, {1}}, {2, {1, 2}}};
    sample.items = {std::make_shared<UpdateItem>(), std::make_shared<UpdateItem>()};
    FileUtil::writeConfigToFile("updateConfigV", sample, false);
}

}
