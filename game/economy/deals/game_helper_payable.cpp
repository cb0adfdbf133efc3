/*
 * Answers what can be asked of a manager's records: which are owned, can be improved, are in use
 * or can be paid for now. The list methods hand a condition to getListByCondition(); lookups by id
 * go through one remembered record shared by all managers. The payment questions compare price
 * rows with the player's items and take nothing.
 */
#include "game/economy/deals/game_helper_payable.h"

#include "game/core/tables/item_manager.h"
#include "game/economy/deals/cost.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/types.h"

#include <algorithm>

namespace game {

namespace {

// Also keeps that record alive until another is found.
std::shared_ptr<IPayData> s_dataIManagerItem;

// Compares the kind of fragment only, neither the amount nor what the player has.
bool isPaidInFragment(int32_t payID, int32_t fragmentID) {
    const std::shared_ptr<PayConfigItem> price = PayConfigManager::getPayConfig(payID);
    return price && price->buyInFragmentId == fragmentID;
}

}

// Keeps the manager's order. The condition gets a bare pointer, while the list shares ownership of
// the records.
IManager::Records GameHelper::getListByCondition(IManager& manager, const Callback_B_IPayData& condition) {
    IManager::Records found;
    for (const std::shared_ptr<IPayData>& record : manager.IData())
        if (condition(record.get())) found.push_back(record);
    return found;
}

std::shared_ptr<IPayData> GameHelper::getDataByCondition(IManager& manager,
                                                         const Callback_B_IPayData& condition) {
    for (const std::shared_ptr<IPayData>& record : manager.IData())
        if (condition(record.get())) return record;
    return nullptr;
}

IManager::Records GameHelper::getListAvailableUnlock(IManager& manager) {
    return getListByCondition(manager, [](IPayData* d) { return !d->isGet(); });
}
IManager::Records GameHelper::getListAvailableIsGet(IManager& manager) {
    return getListByCondition(manager, [](IPayData* d) { return d->isGet(); });
}
IManager::Records GameHelper::getListAvailableUpgrade(IManager& manager) {
    return getListByCondition(manager, [](IPayData* d) { return d->isGet() && !isMaxLevel(*d); });
}
// With 10 levels a stage, 2 evolutions and no offset, levels 10 and 20 qualify; 30 is the end and
// drops out through isMaxLevel().
IManager::Records GameHelper::getListAvailableReborn(IManager& manager) {
    return getListByCondition(manager,
                              [](IPayData* d) { return d->isGet() && !isMaxLevel(*d) && isReborn(*d); });
}
IManager::Records GameHelper::getListAvailabeleUnlockDontPay(IManager& manager) {
    return getListByCondition(manager, [](IPayData* d) { return isUnlockDontPay(*d); });
}
IManager::Records GameHelper::getListAvailabeleUpgradeDontPay(IManager& manager) {
    return getListByCondition(manager, [](IPayData* d) { return isUpgradeDontPay(*d); });
}
IManager::Records GameHelper::getListDataUnlockPayByFragment(IManager& manager, int32_t fragmentID) {
    return getListByCondition(manager, [=](IPayData* d) {
        return !d->isGet() && isPaidInFragment(d->getPayConfigIDUnlock(), fragmentID);
    });
}
// A stage before the last is enough; the record needn't have reached the level where its evolution
// is due.
IManager::Records GameHelper::getListDataRebornPayByFragment(IManager& manager, int32_t fragmentID) {
    return getListByCondition(manager, [=](IPayData* d) {
        return d->isGet() && !isRebornMax(*d) && isPaidInFragment(d->getPayConfigIDQuickReborn(), fragmentID);
    });
}

std::shared_ptr<IPayData> GameHelper::getDataByItemID(IManager& manager, int32_t id) {
    const auto isIt = [id](IPayData* d) { return d->Iitem()->itemId == id; };
    // The id is compared anew on each call. A miss goes on to the search, and a search without a
    // result leaves the remembered record as it was.
    if (s_dataIManagerItem && isIt(s_dataIManagerItem.get())) return s_dataIManagerItem;
    const std::shared_ptr<IPayData> found = getDataByCondition(manager, isIt);
    if (found) s_dataIManagerItem = found;
    return found;
}

bool GameHelper::isEmptyCurrent(IManager& manager) {
    return manager.ICurrentID() == -1;
}

// Null for an empty place, and also for an id that no record has.
std::shared_ptr<IPayData> GameHelper::getDataCurrent(IManager& manager) {
    return isEmptyCurrent(manager) ? nullptr : getDataByItemID(manager, manager.ICurrentID());
}

bool GameHelper::isEmptyCurrents(IManager& manager) {
    const std::vector<int32_t> ids = manager.ICurrentIDs();
    // all_of is true for an empty list, so a manager without places counts as empty.
    return std::all_of(ids.begin(), ids.end(), [](int32_t id) { return id == -1; });
}

IManager::Records GameHelper::getDataCurrents(IManager& manager) {
    IManager::Records records;
    // Null is pushed too, so positions match those of ICurrentIDs().
    for (const int32_t id : manager.ICurrentIDs()) records.push_back(getDataByItemID(manager, id));
    return records;
}

DealReason GameHelper::getDataCurrentPayState(IManager& manager) {
    const std::shared_ptr<IPayData> current = getDataCurrent(manager);
    if (!current) return DealReason::Unlock;
    return isMaxLevel(*current) ? DealReason::Other : DealReason::Upgrade;
}

// One record that can still rise is enough for Upgrade. Places without a record are passed over,
// and if nothing is left to raise the answer is Other.
DealReason GameHelper::getDataCurrentsPayState(IManager& manager) {
    if (isEmptyCurrents(manager)) return DealReason::Unlock;
    for (const std::shared_ptr<IPayData>& record : getDataCurrents(manager))
        if (record && !isMaxLevel(*record)) return DealReason::Upgrade;
    return DealReason::Other;
}

// Enough fragments settle it at once, even for a money price; otherwise money means no. A row for
// 50 coins with 30 in hand fails the coin test and then the last line, as priceInCoin isn't 0.
// That line lets free rows through: no coins, no diamonds and fragment id -1.
bool GameHelper::isPayable(int32_t payID) {
    const std::shared_ptr<PayConfigItem> price = PayConfigManager::getPayConfig(payID);
    if (!price) return false;
    if (price->buyInFragmentId != -1 && Cost{price->buyInFragmentId, price->priceInFragment}.canPay())
        return true;
    if (price->priceInMoney > 0) return false;
    if (price->priceInCoin > 0 && isEnoughCoin(*price)) return true;
    if (price->priceInDiamond > 0 && isEnoughDiamond(*price)) return true;
    return price->priceInCoin == 0 && price->priceInDiamond == 0 && price->buyInFragmentId == -1;
}

bool GameHelper::isUnlockDontPay(const IPayData& data) {
    return !data.isGet() && isPayable(data.getPayConfigIDUnlock());
}
bool GameHelper::isUpgradeDontPay(const IPayData& data) {
    // Asks for the row of the present level, the same one termsOf() picks for an upgrade.
    return !isMaxLevel(data) && isPayable(data.getPayConfigIDUpgradeByLevel(getLevel(data)));
}

bool GameHelper::isFragmentEnough(const PayConfigItem& price) {
    const Cost fragments = Cost::inFragments(price);
    return fragments && fragments.canPay();
}
bool GameHelper::isOnlyFragment(const PayConfigItem& price) {
    return !Cost::inCurrency(price) && price.priceInMoney <= 0 && Cost::inFragments(price).count > 0;
}
// A price of 0 passes for a player with no coins, so isPayable() first asks for a price above 0.
bool GameHelper::isEnoughCoin(const PayConfigItem& price) {
    return s_itemCoin()->Count() >= price.priceInCoin;
}
bool GameHelper::isEnoughDiamond(const PayConfigItem& price) {
    return s_itemDiamond()->Count() >= price.priceInDiamond;
}

// Counts the table's entries with this tag, not how many of them the player has.
int32_t GameHelper::getItemCountByTag(std::string_view tag) {
    const auto& items = ItemManager::instance->getItems();
    return static_cast<int32_t>(std::count_if(items.begin(), items.end(),
                                              [tag](const auto& entry) { return entry.second->tag == tag; }));
}

// Adds the whole count, not the difference: with 3 in hand and a count of 5, the player ends with
// 8. The manager isn't used.
void GameHelper::AddItemTo(IManager*, int32_t itemID, int32_t count) {
    if (!Cost{itemID, count}.canPay()) ItemManager::instance->AddItem(itemID, count);
}

std::shared_ptr<Item> GameHelper::s_itemCoin() {
    return ItemManager::instance->GetItem(ItemID::Coin);
}
std::shared_ptr<Item> GameHelper::s_itemDiamond() {
    return ItemManager::instance->GetItem(ItemID::Diamond);
}

}
