/*
 * Decides whether a box lies on the road, keeps the saved count of boxes and draws what they hold.
 * An Open call picks a table row by the Box value, puts the drawn item into DropItems and hands
 * the list to openTresurBoxTarget. That happens at once or, for some cards, on ServerCallback or
 * after delayTime, whichever comes first. waitServerCallback and isClientCallback together keep
 * the delayed handover from happening twice.
 */
#include "game/pickups/boxes/item_drop_mgr.h"

#include "game/app/kv_ui_interface.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/pickups/cash/calls_manager.h"
#include "game/server/quorlin_sdk.h"

#include "engine/base/random.h"
#include "engine/base/text.h"

#include <algorithm>

namespace game {

DESCRIBE(ItemDropMgr, Component,
         STATICS(BoxDropRate, boxDropRate)
             FIELDS(delayTime, randomCardNum, cardMinDis, cardMaxDis, TresureBoxItemTable,
                    TresureBoxItemTableEndless, TresureBoxItemTableRed, TresureBoxItemTableCalls,
                    TresureBoxNumTable, waitServerCallback, isClientCallback, DropItems)
                 METHODS(IsDropBox, LevelInit, AddBox, ownBox, setOwnBox, GetBoxCount, CardMinDistance,
                         CardMaxDistance, GetNextCardDistance, ServerCallback, OpenTresureBox,
                         OpenTresureBoxEndless, OpenTresureBoxCalls, OpenTresureBoxRed, CallGame))

namespace {

constexpr int32_t firstCard = 201, lastCard = 204, ofCountry = 2000;
constexpr char boxesKey[] = "ownBox";

}

ItemDropMgr::ItemDropMgr() {
    // The place in such a list is the column in its drop table. "2_50" is 50 of item 2.
    TresureBoxItemTable = {"0", "2_50", "2_100", "2_200", "2_500", "2_1000"};
    TresureBoxItemTableRed = TresureBoxItemTableCalls = TresureBoxItemTable;
    TresureBoxItemTableEndless = {"0", "2_50", "2_100", "2001_1", "2_250", "2001_2", "2001_3"};
    // Counts up to 5 use the first row, 6 to 10 the second, and so on to the sixth.
    TresureBoxNumTable = {5, 10, 15, 20, 25, 9999};
    // Each row adds up to 100. The first one gives "2_50" in 60 percent of the draws and "2_100"
    // in 40.
    TresureBoxDropTable1 = {{0, 60, 40, 0, 0, 0},   {0, 50, 40, 10, 0, 0},   {0, 40, 30, 20, 10, 0},
                            {0, 30, 20, 30, 20, 0}, {0, 20, 20, 30, 20, 10}, {0, 0, 10, 30, 30, 30}};
    TresureBoxDropTableEndless = {{0, 100, 0, 0, 0, 0, 0},     {0, 50, 40, 10, 0, 0, 0},
                                  {0, 40, 30, 20, 10, 0, 0},   {0, 20, 20, 30, 20, 10, 0},
                                  {0, 20, 20, 20, 20, 10, 10}, {0, 0, 10, 20, 20, 30, 20}};
    // All the weight lies on column 0, whose text is "0", so with these values the red and calls
    // boxes hold nothing.
    TresureBoxDropTableRed = TresureBoxDropTableCalls = std::vector<Row>(6, {100, 0, 0, 0, 0, 0});
    const auto row = [](std::initializer_list<std::pair<size_t, int32_t>> weights) {
        // Columns that are not named stay at 0, so {7, 5} puts 5 percent on column 7 of 17.
        Row made(17);
        for (const auto& [item, weight] : weights) made[item] = weight;
        return made;
    };
    TresureBoxDropTable2 = {row({{0, 100}}),
                            row({{0, 75}, {7, 5}, {8, 5}, {9, 5}, {10, 5}, {11, 5}}),
                            row({{0, 40}, {7, 10}, {8, 10}, {9, 10}, {10, 15}, {11, 15}}),
                            row({{7, 20}, {8, 20}, {9, 20}, {10, 20}, {11, 20}}),
                            row({{7, 25}, {8, 25}, {9, 25}, {10, 10}, {11, 15}}),
                            row({{7, 25}, {8, 25}, {9, 25}, {10, 15}, {11, 10}})};
    TresureBoxDropTable3 = {row({{0, 100}}),         row({{0, 100}}),         row({{0, 90}, {6, 10}}),
                            row({{0, 70}, {6, 30}}), row({{0, 70}, {6, 30}}), row({{0, 70}, {6, 30}})};
}

void ItemDropMgr::onWake() {
    instance = this;
    QuorlinSDK::OnGotPackageListData += {this, &ItemDropMgr::OnGotPackageListData};
}

void ItemDropMgr::OnGotPackageListData() {
    TobrinLog::Log("OnGotPackageListData===============");
    const auto take = [](int32_t& value, G_DataType slot) {
        // A value of 0 or less counts as not sent and leaves the present setting.
        if (const int32_t sent = GameDataManager::getVali(slot); sent > 0) value = sent;
    };
    take(cardMaxDis, G_DataType::Card_Max_Distance);
    take(cardMinDis, G_DataType::Card_Min_Distance);
    take(randomCardNum, G_DataType::Random_Card_Num);
}

// ---------------------------------------------------------------- a run's boxes

bool ItemDropMgr::IsDropBox() {
    // The comparison is strict and the draw starts at 0, so a rate of 0 never gives a box.
    return static_cast<float>(engine::random::range(0, 100)) < boxDropRate;
}

void ItemDropMgr::LevelInit() {
    // A run begins with one box, whatever count was saved before, and with the rate set back to
    // BoxDropRate.
    setOwnBox(1);
    boxDropRate = BoxDropRate;
}

void ItemDropMgr::AddBox() {
    setOwnBox(ownBox() + 1);
}

int32_t ItemDropMgr::ownBox() {
    // The count is stored as text, and a missing entry reads as "0".
    return engine::parseInt(PlayerUtils::GetString(boxesKey, "0"), 0);
}

void ItemDropMgr::setOwnBox(int32_t count) {
    PlayerUtils::Save(boxesKey, engine::str(count));
}

int32_t ItemDropMgr::GetNextCardDistance() const {
    return engine::random::range(cardMinDis, cardMaxDis);
}

// ---------------------------------------------------------------- what they hold

void ItemDropMgr::OpenTresureBox(Ref<IOpenTresureBox> value) {
    Open(value, TresureBoxDropTable1, &ItemDropMgr::GetDropItem);
}
void ItemDropMgr::OpenTresureBoxEndless(Ref<IOpenTresureBox> value) {
    Open(value, TresureBoxDropTableEndless, &ItemDropMgr::GetDropItemEndless);
}
void ItemDropMgr::OpenTresureBoxCalls(Ref<IOpenTresureBox> value) {
    Open(value, TresureBoxDropTableCalls, &ItemDropMgr::GetDropItemCalls);
}
void ItemDropMgr::OpenTresureBoxRed(Ref<IOpenTresureBox> value) {
    Open(value, TresureBoxDropTableRed, &ItemDropMgr::GetDropItemRed);
}

std::shared_ptr<Item> ItemDropMgr::GetDropItem(const Row& dropTable) {
    // With false, Draw leaves id 2000 as it is; the three draws below have it replaced by
    // getCountryID.
    return Draw(TresureBoxItemTable, dropTable, false);
}
std::shared_ptr<Item> ItemDropMgr::GetDropItemEndless(const Row& dropTable) {
    return Draw(TresureBoxItemTableEndless, dropTable, true);
}
std::shared_ptr<Item> ItemDropMgr::GetDropItemCalls(const Row& dropTable) {
    return Draw(TresureBoxItemTableCalls, dropTable, true);
}
std::shared_ptr<Item> ItemDropMgr::GetDropItemRed(const Row& dropTable) {
    return Draw(TresureBoxItemTableRed, dropTable, true);
}

void ItemDropMgr::Open(Ref<IOpenTresureBox> value, const std::vector<Row>& table,
                       std::shared_ptr<Item> (ItemDropMgr::*draw)(const Row&)) {
    openTresurBoxTarget = value;
    // Finds the first limit that is not below the Box value: 5 gives row 0, 6 gives row 1 and 26
    // gives row 5.
    const auto bound =
        std::ranges::lower_bound(TresureBoxNumTable, GameDataManager::getVali(G_DataType::Box));
    const auto row = static_cast<size_t>(bound - TresureBoxNumTable.begin());
    DropItems.assign(3, nullptr);
    // Cleared before the draw, because Draw sets it when the item has to wait for the server.
    waitServerCallback = false;
    stopRoutines("GetItemDelay"); // of a box before this one
    // A value above the last limit, 9999, falls back to row 0. The min keeps the index inside a
    // table that has fewer rows than there are limits.
    DropItems[0] =
        (this->*draw)(table.at(bound == TresureBoxNumTable.end() ? 0 : std::min(row, table.size() - 1)));
    if (waitServerCallback)
        startRoutine(GetItemDelay(), "GetItemDelay");
    else
        HandOver();
}

std::shared_ptr<Item> ItemDropMgr::Draw(const std::vector<std::string>& items, const Row& row,
                                        bool isOfCountry) {
    const std::string& drawn = items.at(static_cast<size_t>(GetDropItemID(row)));
    TobrinLog::Log("dropItemStr:" + drawn);
    // An empty result is still handed over, as a null first entry of DropItems.
    if (drawn == "0") return {};
    const auto parts = engine::split(drawn, "_");
    int32_t id = engine::parseInt(parts.at(0), 0);
    // Entry 201 stands for a random card, so its id is drawn anew from 201 upwards.
    if (id == firstCard) id = engine::random::range(0, 4) + firstCard;
    if (id == ofCountry && isOfCountry) id = CallsManager::instance().getCountryID();
    const auto item = ItemManager::instance->CloneItem(id, engine::parseInt(parts.at(1), 1));
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    // A card drawn while the total count is 15 or more makes Open wait for the server. Without a
    // KVUIInterface it is handed over at once.
    if (id >= firstCard && id <= lastCard && screens && screens->GetItemTotalCount() > 14)
        waitServerCallback = true;
    return item;
}

// Adds up the weights until the sum reaches the draw. With {0, 50, 40, 10} a draw of 50 gives
// column 1 and a draw of 51 gives column 2, since the sums are 0, 50, 90. A column of weight 0 is
// never chosen by the sum. If the weights end before the draw is reached, the result is column 0.
int32_t ItemDropMgr::GetDropItemID(const Row& dropTable) {
    const int32_t draw = engine::random::range(1, 101);
    int32_t drawn = 0, sum = 0;
    for (size_t i = 0; i < dropTable.size(); ++i) {
        sum += dropTable[i];
        if (sum < draw) continue;
        if (i > 0) TobrinLog::Log(engine::str("totalPro:", sum - dropTable[i]));
        drawn = static_cast<int32_t>(i);
        break;
    }
    TobrinLog::Log(engine::str("targetID:", drawn));
    return drawn;
}

void ItemDropMgr::HandOver() {
    // If the target is gone by the time a delayed result is due, the result is dropped.
    if (openTresurBoxTarget) openTresurBoxTarget->GetItems(DropItems);
}

Routine ItemDropMgr::GetItemDelay() {
    isClientCallback = false;
    co_await engine::seconds(delayTime);
    // The timeout hands over only if ServerCallback has not done so.
    if (!waitServerCallback || isClientCallback) co_return;
    isClientCallback = true;
    HandOver();
}

// An answer counts only while a card is waiting, and its value is ignored. It ends the timeout and
// sets the flag, so a second answer does nothing.
void ItemDropMgr::ServerCallback(int32_t) {
    if (!waitServerCallback || isClientCallback) return;
    stopRoutines("GetItemDelay");
    isClientCallback = true;
    HandOver();
}

}
