#pragma once

#include "game/engine.h"

#include <array>

namespace game {

class Item;

// Who opens a box. One result is under way at a time.
class IOpenTresureBox : public engine::Object {
public:
    virtual void GetItems(const std::vector<std::shared_ptr<Item>>& items) = 0;
    virtual void SendCardToServer() = 0;
};

// How often boxes lie among the coins, and what they hold.
class ItemDropMgr : public Component {
    DESCRIBED(ItemDropMgr)
public:
    using Row = std::vector<int32_t>; // percents, by item

    static inline Ref<ItemDropMgr> instance;
    static inline float BoxDropRate = 10, boxDropRate = 10; // percent; the second one is this run's

    float delayTime = 2; // for the server's answer
    int32_t randomCardNum = 10;
    int32_t cardMinDis = 1000, cardMaxDis = 2000; // of the run, before the next card
    std::vector<std::string> TresureBoxItemTable, TresureBoxItemTableEndless, TresureBoxItemTableRed,
        TresureBoxItemTableCalls;            // "item_count", or "0" for nothing
    std::vector<int32_t> TresureBoxNumTable; // up to so many boxes a row counts
    std::vector<Row> TresureBoxDropTable1, TresureBoxDropTable2, TresureBoxDropTable3,
        TresureBoxDropTableEndless, TresureBoxDropTableRed, TresureBoxDropTableCalls;
    bool waitServerCallback = false, isClientCallback = false;
    std::vector<std::shared_ptr<Item>> DropItems; // only the first is ever there
    Ref<IOpenTresureBox> openTresurBoxTarget;

    ItemDropMgr();
    static bool IsDropBox();
    static void LevelInit();
    static void AddBox();
    static int32_t ownBox(); // saved
    static void setOwnBox(int32_t count);
    static int32_t GetBoxCount() { return ownBox(); }
    int32_t CardMinDistance() const { return cardMinDis; }
    int32_t CardMaxDistance() const { return cardMaxDis; }
    int32_t GetNextCardDistance() const;

    void OpenTresureBox(Ref<IOpenTresureBox> value);
    void OpenTresureBoxEndless(Ref<IOpenTresureBox> value);
    void OpenTresureBoxCalls(Ref<IOpenTresureBox> value);
    void OpenTresureBoxRed(Ref<IOpenTresureBox> value);
    std::shared_ptr<Item> GetDropItem(const Row& dropTable);
    std::shared_ptr<Item> GetDropItemEndless(const Row& dropTable);
    std::shared_ptr<Item> GetDropItemCalls(const Row& dropTable);
    std::shared_ptr<Item> GetDropItemRed(const Row& dropTable);
    static int32_t GetDropItemID(const Row& dropTable);
    void ServerCallback(int32_t value);
    static void CallGame() {}

protected:
    void onWake() override;

private:
    void OnGotPackageListData();
    Routine GetItemDelay();
    void HandOver();
    void Open(Ref<IOpenTresureBox> value, const std::vector<Row>& table,
              std::shared_ptr<Item> (ItemDropMgr::*draw)(const Row&));
    std::shared_ptr<Item> Draw(const std::vector<std::string>& items, const Row& row, bool isOfCountry);
};

}
