#pragma once

#include "game/core/values/callbacks.h"
#include "game/economy/deals/i_manager.h"

#include <cstdint>
#include <string_view>

namespace game {

class Item;
class PayConfigItem;
enum class DealReason : int32_t;

// Questions of the screens: what of a family can be had or improved, and can it be paid at once?
namespace GameHelper {

IManager::Records getListByCondition(IManager& manager, const Callback_B_IPayData& condition);
std::shared_ptr<IPayData> getDataByCondition(IManager& manager, const Callback_B_IPayData& condition);
IManager::Records getListAvailableUnlock(IManager& manager); // not owned
IManager::Records getListAvailableIsGet(IManager& manager);
IManager::Records getListAvailableUpgrade(IManager& manager);
IManager::Records getListAvailableReborn(IManager& manager);
IManager::Records getListAvailabeleUnlockDontPay(IManager& manager);
IManager::Records getListAvailabeleUpgradeDontPay(IManager& manager);
IManager::Records getListDataUnlockPayByFragment(IManager& manager, int32_t fragmentID);
IManager::Records getListDataRebornPayByFragment(IManager& manager, int32_t fragmentID);

// Remembers the last one found, whatever its family: cast the answer with a check.
std::shared_ptr<IPayData> getDataByItemID(IManager& manager, int32_t id);
template <class T> std::shared_ptr<T> getDataByItemID(IManager& manager, int32_t id) {
    return std::dynamic_pointer_cast<T>(getDataByItemID(manager, id));
}

// --- in use
bool isEmptyCurrent(IManager& manager);
std::shared_ptr<IPayData> getDataCurrent(IManager& manager);
bool isEmptyCurrents(IManager& manager);
IManager::Records getDataCurrents(IManager& manager); // with none for an empty place
DealReason getDataCurrentPayState(IManager& manager);
DealReason getDataCurrentsPayState(IManager& manager);

// --- can it be paid with what the player has?
// In fragments, coins or diamonds. A missing row can't.
bool isPayable(int32_t payID);
bool isUnlockDontPay(const IPayData& data);
bool isUpgradeDontPay(const IPayData& data);
bool isFragmentEnough(const PayConfigItem& price);
bool isOnlyFragment(const PayConfigItem& price);
bool isEnoughCoin(const PayConfigItem& price);
bool isEnoughDiamond(const PayConfigItem& price);

int32_t getItemCountByTag(std::string_view tag);
// Gives so many to a player who has fewer.
void AddItemTo(IManager* manager, int32_t itemID, int32_t count);
std::shared_ptr<Item> s_itemCoin();
std::shared_ptr<Item> s_itemDiamond();

}

}
