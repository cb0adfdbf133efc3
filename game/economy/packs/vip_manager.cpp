/*
 * Keeps the table of VIP levels in one shared manager and answers what the player owns, what can
 * still be bought and whether a day's rewards were taken. The static methods go through
 * instance(), whose constructor loads the table, so the first use of it is enough to have levels.
 * Ownership is not stored here: it is read from the counts of the card items. Daily marks go to
 * PlayerUtils under keys that hold the date. VIPInfImp answers the screens and adds up the
 * revivals of the owned levels.
 */
#include "game/economy/packs/vip_manager.h"

#include "game/app/data_controller.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/vip_message.h"
#include "game/heroes/bonuses/addition_item.h"
#include "game/heroes/bonuses/addition_manager.h"

#include "engine/base/date.h"
#include "engine/base/random.h"
#include "engine/base/record_results.h"

#include <stdexcept>

namespace game {

DESCRIBE(VIPManager, IManager,
         METHODS(LoadCfg, OnCfgUpdateResult, getVipLevel, isVip, AddResurrectd, hasNextLevel,
                 isTodayHasCollected, setTodayHasCollected) RECORDS(getMessage, getBuyMessage, m_itemVIP))

namespace {

std::string today() {
    return engine::DateTime::today().text("y_M_d");
}

// The date is part of the key, so a mark lapses when the day changes and nothing has to reset it.
// The prefix keeps it apart from the bare date, under which AddResurrectd counts.
std::string collectedKey(int32_t itemId) {
    return engine::str("collection_vip_reward_", today(), "_", itemId);
}

}

VIPManager& VIPManager::instance() {
    static VIPManager manager;
    return manager;
}

void VIPManager::Init(const std::shared_ptr<VIPInf>&) {
    LoadCfg();
}

void VIPManager::LoadCfg() {
    instance().load();
}

void VIPManager::load() {
    std::vector<std::shared_ptr<VipMessage>> rows;
    FileUtil::loadConfig(c_name, rows, OnCfgUpdateResult);
    // A load that brings no rows leaves the earlier levels in place. With rows, the map is
    // rebuilt, and of two rows with the same card the first stays and the second is only logged.
    if (rows.empty()) return;
    levels.clear();
    for (const std::shared_ptr<VipMessage>& row : rows)
        if (levels.contains(row->itemID))
            engine::logError(engine::str("The table VipCfg has two rows for ", row->itemID));
        else
            levels[row->itemID] = row;
}

void VIPManager::OnCfgUpdateResult(const std::string& cfgName) {
    if (cfgName == c_name) LoadCfg();
}

std::shared_ptr<VipMessage> VIPManager::getMessage(int32_t level) {
    const auto& levels = instance().levels;
    if (level >= 0) {
        const auto* found = levels.find(level);
        return found ? *found : nullptr;
    }
    std::shared_ptr<VipMessage> best;
    // Each owned level replaces the one before it, so the last owned in the map's order is
    // returned, or null if none is owned.
    for (const auto& [id, message] : levels)
        if (message->isGet()) best = message;
    return best;
}

std::shared_ptr<Item> VIPManager::m_itemVIP() {
    return ItemManager::instance->GetItem(ItemID::VIP);
}
int32_t VIPManager::getVipLevel() {
    return m_itemVIP()->Count();
}
bool VIPManager::isVip() {
    return getVipLevel() > 0;
}
// The argument is not read. The card count is compared with the number of loaded rows: with three
// rows, a count of 2 gives true and 3 gives false.
bool VIPManager::hasNextLevel(int32_t) {
    return getVipLevel() < static_cast<int32_t>(instance().levels.size());
}

std::shared_ptr<VipMessage> VIPManager::getBuyMessage() {
    const Records offers = GameHelper::getListAvailableUnlock(instance());
    // There must be something to pick from. The cast below relies on IData putting nothing but
    // VipMessage objects into the records.
    if (offers.empty()) return nullptr;
    return std::static_pointer_cast<VipMessage>(engine::random::pick(offers));
}

bool VIPManager::isTodayHasCollected(int32_t itemId) {
    return PlayerUtils::GetInt(collectedKey(itemId), 0) > 0;
}
// Passing false writes 0, which isTodayHasCollected reads just like a key that was never saved.
void VIPManager::setTodayHasCollected(int32_t itemId, bool isCollection) {
    PlayerUtils::Save(collectedKey(itemId), isCollection ? 1 : 0);
}

void VIPManager::AddResurrectd() {
    PlayerUtils::Save(today(), PlayerUtils::GetInt(today(), 0) + 1);
}

const IManager::Records& VIPManager::IData() {
    if (records.empty())
        for (const auto& [id, message] : levels) records.push_back(message);
    return records;
}

int32_t VIPManager::ICurrentID() {
    throw std::logic_error("no VIP level is in use");
}
void VIPManager::setICurrentID(int32_t) {
    throw std::logic_error("no VIP level is in use");
}
std::vector<int32_t> VIPManager::ICurrentIDs() {
    throw std::logic_error("no VIP level is in use");
}
void VIPManager::setICurrentIDs(std::vector<int32_t>) {
    throw std::logic_error("no VIP level is in use");
}

// --- what the levels ask of the screens

std::string VIPInfImp::GetAdditionDesc(int32_t additionId) {
    return AdditionManager::instance().GetAddition(additionId)->desc;
}
bool VIPInfImp::GetCloseAllColliderInVIPUI() {
    return DataController::instance->GetCloseAllColliderInVIPUI(false);
}
bool VIPInfImp::GetShowFingerInButton() {
    return DataController::instance->GetShowFingerInButton(false);
}
Ref<SceneObject> VIPInfImp::RefreshModel(int32_t, int32_t, bool, const std::string&, bool) {
    throw std::logic_error("VIP cards have no model");
}

int32_t VIPInfImp::getAdditionresurrection() {
    int32_t revivals = 0;
    for (const auto& record : GameHelper::getListAvailableIsGet(VIPManager::instance())) {
        const int32_t bonus = std::static_pointer_cast<VipMessage>(record)->additionId;
        // Each value is cast to a whole number before it is added, so a fraction would be dropped
        // per level and not from the total.
        revivals +=
            static_cast<int32_t>(AdditionManager::instance().GetAddition(bonus)->resurrectionAddValue);
    }
    return revivals;
}

}
