/*
 * Holds the entries of the store in table order and finds them by position, item or flag. Loading
 * picks the table for the platform, fills the list and then takes out entries that have no place
 * in this build, so that pages and indexes count only what is left. A config update runs the same
 * load again. StoreUI takes its page count and cells from here.
 */
#include "game/economy/store/store_manager.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/tables/file_util.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"

#include "engine/base/record_results.h"

#include <algorithm>

namespace game {

DESCRIBE(StoreItemModel, void,
         FIELDS(iconName, price, count, itemId, discounts, desc, fish, isConfirm) METHODS(iconConfirm))
DESCRIBE(StoreManager, void,
         METHODS(LoadConfig, OnConfigUpdateResult, getCount, init, getStoreConfirmByItemID, isSpecial,
                 removeSpecailItem)
             RECORDS(getStoreItemByIndex, getStoreItemByFish, getStoreItemByItemIDCount))

namespace {

constexpr int32_t privilegePack = 130, placeOfFreeVideo = -4;

std::string tableName() {
    // iOS is asked first: "shopCfg-vios" there, "shopCfg-vgp" on Google Play and plain "shopCfg"
    // elsewhere.
    return std::string(StoreManager::m_stringFileName) + (GameHelper::IsIos()  ? "-vios"
                                                          : GameHelper::IsGP() ? "-vgp"
                                                                               : "");
}

}

const std::string& StoreItemModel::iconConfirm() const {
    // The found picture is kept with the entry. If no row is marked for this item the result is
    // empty, and the next call searches again.
    if (icon.empty()) icon = StoreManager::instance().getStoreConfirmByItemID(itemId);
    return icon;
}

StoreManager& StoreManager::instance() {
    static StoreManager manager;
    return manager;
}

void StoreManager::LoadConfig() {
    items.clear();
    FileUtil::loadConfig(tableName(), items,
                         {[](const std::string& name) { instance().OnConfigUpdateResult(name); }});
    // The removals work on the loaded rows and so follow each load, since a reload brings the
    // removed ones back. Off iOS, the video entry goes too when its place has no ads.
    removeSpecailItem();
    if (!GameHelper::IsIos() && !GameHelper::isposHasADS(placeOfFreeVideo))
        removeFirst([](const StoreItemModel& item) { return item.price == StoreItemModel::forVideo; });
}

void StoreManager::OnConfigUpdateResult(const std::string& cfgName) {
    // Both the plain name and the platform's name count: on Google Play an update of "shopCfg"
    // reloads "shopCfg-vgp" as well.
    if (cfgName == m_stringFileName || cfgName == tableName()) LoadConfig();
}

template <class Condition> StoreManager::Entry StoreManager::first(Condition condition) const {
    const auto found =
        std::find_if(items.begin(), items.end(), [&](const Entry& item) { return condition(*item); });
    return found == items.end() ? nullptr : *found;
}

template <class Condition> void StoreManager::removeFirst(Condition condition) {
    const Entry gone = first(condition);
    // Compares pointers, so one call drops at most the first match, even if more rows fit. With no
    // match the pointer is null and equals no entry.
    std::erase(items, gone);
}

StoreManager::Entry StoreManager::getStoreItemByIndex(int32_t index) const {
    // With 9 entries, 0 to 8 are valid; a negative index or 9 gives null.
    return index >= 0 && index < getCount() ? items[static_cast<size_t>(index)] : nullptr;
}

StoreManager::Entry StoreManager::getStoreItemByFish() const {
    return first([](const StoreItemModel& item) { return item.fish; });
}

StoreManager::Entry StoreManager::getStoreItemByItemIDCount(int32_t itemID, int32_t count) const {
    return first([=](const StoreItemModel& item) { return item.itemId == itemID && item.count == count; });
}

std::string StoreManager::getStoreConfirmByItemID(int32_t itemID) const {
    const Entry found =
        first([=](const StoreItemModel& item) { return item.isConfirm && item.itemId == itemID; });
    return found ? found->iconName : "";
}

bool StoreManager::isSpecial() {
    // Without isCardCM the answer is true before the server is asked. Otherwise it takes a server
    // with an SDK that reports IsCU or IsCX, and a missing one means false, so the pack stays.
    if (!GameHelper::isCardCM()) return true;
    const Ref<QuorlinManager> server = QuorlinManager::Instance();
    return server && server->quorlinSDK && (server->quorlinSDK->IsCU() || server->quorlinSDK->IsCX());
}

void StoreManager::removeSpecailItem() {
    // Can be called again at any time: once the pack is gone, nothing matches and the list stays
    // as it is.
    if (isSpecial()) removeFirst([](const StoreItemModel& item) { return item.itemId == privilegePack; });
}

}
