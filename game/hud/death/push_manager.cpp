/*
 * Chooses what to offer around the end of a run and which line of text goes beside it. Two tables
 * are loaded into static maps, offers by level and lines by type. getPushItem draws a row for a
 * level and moment and then rolls against its rate, calcType settles on one kind of thing that the
 * row offers and the player lacks, and getPushNotice finds the text. The rows are shared with the
 * maps, so an item that calcType writes into a row stays there until the table is loaded again.
 */
#include "game/hud/death/push_manager.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/riders/rider_manager.h"
#include "game/pets/records/pet_manager.h"

#include "engine/base/random.h"
#include "engine/base/record_results.h"

#include <algorithm>

namespace game {

DESCRIBE(PushMessage, void,
         FIELDS(id, levelId, roleId, equipId, petId, skinId, riderId, isRoleGift, isPetGift, isRiderGift,
                isPropGift, isRandomRole, isRandomPet, isRandomRider, isRandomSkin, pushTime, pushRate)
             METHODS(Init, calcType))
DESCRIBE(PushNotice, void, FIELDS(message, itemId, level, type))
DESCRIBE(PushManager, void,
         METHODS(Initialize, LoadPushItemConfig, LoadPushNoticeCfg, OnCfgUpdateResult, getPushItemID)
             RECORDS(getPushItem, getPushNotice, getRandomPushItem))

namespace {

// First item ids of three ranges. Heroes and riders are taken to follow each other without gaps,
// and a hero's skin numbers are offsets from firstSkin.
constexpr int32_t firstHero = 100, firstSkin = 900, firstRider = 930;

// The item found is used without a null check, so pass only ids that the item table knows.
bool isOwned(int32_t item) {
    return ItemManager::instance->GetItem(item)->Count() > 0;
}

// Walks a gapless range: first 100 and count 3 checks items 100, 101 and 102. A count of 0 gives
// an empty list.
std::vector<int32_t> missing(int32_t first, int32_t count) {
    std::vector<int32_t> items;
    for (int32_t item = first; item < first + count; ++item)
        if (!isOwned(item)) items.push_back(item);
    return items;
}

}

// ---------------------------------------------------------------- what the player can still have

PushTypes PushMessage::calcType() {
    RoleManager& heroes = RoleManager::instance();
    const auto missingHeroes = missing(firstHero, heroes.getRoleCount());
    const auto missingPets = missing(PetManager::firstPet, PetManager::instance().PetCount());
    const auto missingRiders =
        missing(firstRider, RiderManager::instance ? RiderManager::instance->RiderCount() : 0);

    std::vector<PushTypes> offers;
    // Lets the random draws further down skip a kind that the row already offers by a fixed id, so
    // they have to come after the fixed ones.
    const auto has = [&](PushTypes type) { return std::ranges::find(offers, type) != offers.end(); };
    const auto add = [&](bool isOffered, PushTypes type) {
        if (isOffered) offers.push_back(type);
    };
    add(petId > 0 && !isOwned(petId), PushTypes::Pet);
    add(skinId > 0 && !isOwned(skinId), PushTypes::Skin);
    add(riderId > 0 && !isOwned(riderId), PushTypes::Rider);
    add(isRiderGift > 0 && !missingRiders.empty(), PushTypes::RiderGift);
    add(isPetGift > 0 && !missingPets.empty(), PushTypes::PetGift);
    add(isRoleGift > 0 && !missingHeroes.empty(), PushTypes::RoleGift);
    // isRandomSkin decides what roleId means. Unset, it is a hero to be upgraded, offered while
    // below its top level; set, it is the hero whose missing skins are drawn from.
    if (isRandomSkin < 1) {
        const auto hero = roleId > 0 ? heroes.getRoleAttr(roleId) : nullptr;
        add(hero && ItemManager::instance->GetItem(roleId)->Level() < hero->maxLevel, PushTypes::Role);
    } else if (!has(PushTypes::Skin)) {
        // The current hero is written into the row, so later calls on this row stay with that
        // hero.
        if (roleId < 1) roleId = heroes.curRoleID();
        std::vector<int32_t> skins;
        if (const auto hero = heroes.getRoleAttr(roleId))
            for (const int32_t skin : hero->skinIds)
                if (!isOwned(firstSkin + skin)) skins.push_back(firstSkin + skin);
        if (!skins.empty()) skinId = engine::random::pick(skins);
        add(!skins.empty(), PushTypes::Skin);
    }
    add(isPropGift > 0, PushTypes::Prop);
    const auto addDrawn = [&](int32_t isRandom, const std::vector<int32_t>& items, PushTypes type,
                              int32_t& item) {
        if (isRandom < 1 || items.empty() || has(type)) return;
        // Riders are offered in order, pets and heroes by chance. With rider 930 owned and 931 and
        // 932 missing, it is 931.
        item = type == PushTypes::Rider ? items[0] : engine::random::pick(items);
        offers.push_back(type);
    };
    addDrawn(isRandomPet, missingPets, PushTypes::Pet, petId);
    addDrawn(isRandomRider, missingRiders, PushTypes::Rider, riderId);
    addDrawn(isRandomRole, missingHeroes, PushTypes::Role, roleId);
    // Each kind is in the list at most once, so all have the same chance however many items stand
    // behind them. Random is the answer when nothing is left.
    return offers.empty() ? PushTypes::Random : engine::random::pick(offers);
}

// ---------------------------------------------------------------- the tables

const std::shared_ptr<PushNotice>& PushNotice::Empty() {
    // Built on the first call and shared from then on, so callers can keep the reference but must
    // not change the notice.
    static const auto empty = [] {
        const auto notice = std::make_shared<PushNotice>();
        notice->type = notice->itemId = notice->level = -1;
        notice->message = "pushNoticeCfg.xml 缺少物品推送消息";
        return notice;
    }();
    return empty;
}

void PushManager::Initialize() {
    LoadPushItemConfig();
    LoadPushNoticeCfg();
}

void PushManager::LoadPushItemConfig() {
    Messages rows;
    FileUtil::loadConfig(Push_Cfg_Name, rows, {OnCfgUpdateResult});
    // No rows means the former offers stay in use, as with the notices below.
    if (rows.empty()) return;
    pushItemsForLevel.clear();
    // Rows of one level collect in a list, and getPushItem draws among them.
    for (const auto& row : rows) pushItemsForLevel[row->levelId].push_back(row);
}

void PushManager::LoadPushNoticeCfg() {
    Notices rows;
    FileUtil::loadConfig(PUSh_NOTICE_CFG_NAME, rows, {OnCfgUpdateResult});
    if (rows.empty()) return;
    pushNotices.clear();
    for (const auto& row : rows) pushNotices[row->type].push_back(row);
}

void PushManager::OnCfgUpdateResult(const std::string& cfgName) {
    if (cfgName == Push_Cfg_Name) LoadPushItemConfig();
    if (cfgName == PUSh_NOTICE_CFG_NAME) LoadPushNoticeCfg();
}

// ---------------------------------------------------------------- drawing

std::shared_ptr<PushMessage> PushManager::getPushItem(int32_t levelId, bool isWin, bool isResurrect) {
    const Messages* rows = pushItemsForLevel.find(levelId);
    if (!rows) return nullptr;
    // A revival outranks the result: with isResurrect set, isWin has no influence.
    const int32_t moment = isResurrect ? 3 : isWin ? 1 : 2;
    Messages fitting;
    // After a win the moment is 1, so rows with pushTime 1, 0 and 4 fit. Before a revival it is 3,
    // and only 3 and 0 fit. A rate of 0 switches a row off.
    for (const auto& row : *rows)
        if (row->pushRate > 0 &&
            (row->pushTime == moment || row->pushTime == 0 || (row->pushTime == 4 && !isResurrect)))
            fitting.push_back(row);
    if (fitting.empty()) return nullptr;
    const auto row = engine::random::pick(fitting);
    // The rate is rolled once, for the drawn row alone, and a miss doesn't try another. At a rate
    // of 30 a roll of 29 returns the row and a roll of 30 returns null.
    return row->pushRate > static_cast<float>(engine::random::range(0, 100)) ? row : nullptr;
}

std::shared_ptr<PushNotice> PushManager::getPushNotice(PushTypes, int32_t itemId, int32_t level) {
    const Notices* rows = pushNotices.find(static_cast<int32_t>(PushTypes::Random));
    if (!rows) return PushNotice::Empty();
    Notices exact, any;
    for (const auto& row : *rows) {
        // An itemId below 1 accepts lines of all items.
        if (itemId >= 1 && row->itemId != itemId) continue;
        if (row->level == level)
            exact.push_back(row);
        else if (row->level == -1)
            any.push_back(row);
    }
    // Lines for any level step in only if none matches exactly. For level 3, lines with 3 win over
    // those with -1, and lines with 5 are never considered.
    const Notices& list = exact.empty() ? any : exact;
    return list.empty() ? PushNotice::Empty() : engine::random::pick(list);
}

}
