/*
 * Loads the chest tables and keeps the places for chests found in runs in the order in which they
 * open. initData has to run first, since the places are built from the loaded tables and the saved
 * order. After that refreshBoxinGame fits the status of the places to the number of chests the
 * player has, and BoxinGameReset sends an emptied place to the back. The list in memory and the
 * saved order have to stay equal, or the turn changes at the next start.
 */
#include "game/tasks/chests/chest_box_manager.h"

#include "game/core/helper/game_helper_values.h"
#include "game/core/tables/file_util.h"
#include "game/core/values/player_utils.h"

#include "engine/base/record_results.h"
#include "engine/device/preferences.h"

#include <algorithm>

namespace game {

DESCRIBE(ChestBoxManager, void,
         METHODS(BoxIndexrecord, setBoxIndexrecord, getBoxi, refreshBoxinGame, initData, InitBoxinGame,
                 getboxid) RECORDS(getChestBoxJackpotListBytye, GetJackpotByID, BoxinGameReset)
             FIELD_AS("ChestBoxShowList", ChestBoxShowList, engine::NotStored)
                 FIELD_AS("m_ChestBoxJackpotList", m_ChestBoxJackpotList, engine::NotStored)
                     STATICS(BoxInGameList))

namespace {

constexpr char orderKey[] = "BoxIndexrecord", firstOrder[] = "0_1_2";
// The default order and the check in BoxIndexrecord are written for three places, so they have to
// change together with this.
constexpr int32_t places = 3;

}

ChestBoxManager& ChestBoxManager::instance() {
    static ChestBoxManager manager;
    return manager;
}

void ChestBoxManager::initData() {
    FileUtil::loadConfig(c_fileName, ChestBoxShowList);
    std::vector<std::shared_ptr<ChestBoxJackpot>> rows;
    FileUtil::loadConfig(c_fileName2, rows);
    for (const auto& row : rows) {
        // The id is the row's position, not its jackpotID: the first row is 0. Moving a row
        // changes what the chests that name it draw from.
        const auto id = static_cast<int32_t>(m_ChestBoxJackpotList.size());
        m_ChestBoxJackpotList.push_back(std::make_shared<ChestBoxJackpotList>(id, row->jackpotContent));
    }
    InitBoxinGame();
}

void ChestBoxManager::InitBoxinGame() {
    const auto kind = getChestBoxJackpotListBytye(BoxType::游戏获得);
    if (!kind) return engine::logError("The table ChestBoxShowItem has no chest for runs");
    // Places are added without emptying the list, so this may run only once.
    for (int32_t position = 0; position < places; ++position) {
        const auto place = std::make_shared<BoxInGameitem>();
        place->boxid = getBoxi(position);
        place->rewardcount = kind->rewardCount;
        place->waitTime = kind->cycleTime;
        BoxInGameList.push_back(place);
    }
}

std::shared_ptr<ChestBoxShowItem> ChestBoxManager::getChestBoxJackpotListBytye(BoxType type) const {
    for (const auto& box : ChestBoxShowList)
        if (box->boxType == static_cast<int32_t>(type)) return box;
    return {};
}

std::shared_ptr<ChestBoxJackpotList> ChestBoxManager::GetJackpotByID(int32_t id) const {
    for (const auto& jackpot : m_ChestBoxJackpotList)
        if (jackpot->jackpotId == id) return jackpot;
    return {};
}

std::string ChestBoxManager::BoxIndexrecord() {
    std::string order = PlayerUtils::GetString(orderKey, firstOrder), sorted = order;
    std::sort(sorted.begin(), sorted.end());
    // In ASCII '_' sorts after the digits, so "1_0_2" sorts to "012__" and passes; "0_0_2" gives
    // "002__", and the default order is used instead.
    if (order.size() == 5 && sorted == "012__" && order[1] == '_' && order[3] == '_') return order;
    engine::logError("The order of the chests can't be read: " + order);
    return firstOrder;
}

void ChestBoxManager::setBoxIndexrecord(const std::string& value) {
    PlayerUtils::Save(orderKey, value);
}

int32_t ChestBoxManager::getBoxi(int32_t position) {
    return engine::parseInt(engine::split(BoxIndexrecord(), "_").at(static_cast<size_t>(position)), 0);
}

int32_t ChestBoxManager::getboxid() {
    for (int32_t id = 0; id < places; ++id)
        if (std::none_of(BoxInGameList.begin(), BoxInGameList.end(),
                         [id](const auto& place) { return place->boxid == id; }))
            return id;
    return -1;
}

void ChestBoxManager::refreshBoxinGame() {
    for (size_t position = 0; position < BoxInGameList.size(); ++position) {
        BoxInGameitem& place = *BoxInGameList[position];
        // With two chests, positions 0 and 1 are filled and position 2 is emptied. A filled place
        // keeps its status, so one that is being opened stays so.
        if (static_cast<int32_t>(position) >= GameHelper::chestboxInGameCount())
            place.setBoxStatus(-1);
        else if (place.boxStatus() == -1)
            place.setBoxStatus(0);
    }
}

void ChestBoxManager::BoxinGameReset(const std::shared_ptr<BoxInGameitem>& place) {
    const auto found = std::find(BoxInGameList.begin(), BoxInGameList.end(), place);
    if (found == BoxInGameList.end()) return;
    const auto saved = engine::preferences().group();
    // Both calls come before the rotation, since place may refer to the list's own element and
    // would then name another one.
    place->setOpenGameBoxTime(0);
    place->setBoxStatus(-1);
    // The places behind it move up and keep their order: emptying the first of 0, 1, 2 saves
    // "1_2_0".
    std::rotate(found, found + 1, BoxInGameList.end());
    std::vector<int32_t> order;
    for (const auto& other : BoxInGameList) order.push_back(other->boxid);
    setBoxIndexrecord(engine::join(order, "_"));
}

}
