#pragma once

#include "game/tasks/chests/chest_box_records.h"
#include "game/tasks/types.h"

#include <memory>

namespace game {

// Chests: those in the shop, and up to three found in runs, which open one after the other.
class ChestBoxManager {
    DESCRIBED(ChestBoxManager)
public:
    static constexpr char c_fileName[] = "ChestBoxShowItem", c_fileName2[] = "ChestBoxJackpot";

    std::vector<std::shared_ptr<ChestBoxShowItem>> ChestBoxShowList;
    std::vector<std::shared_ptr<ChestBoxJackpotList>> m_ChestBoxJackpotList;
    static inline std::vector<std::shared_ptr<BoxInGameitem>> BoxInGameList; // the first may be opened

    static ChestBoxManager& instance();
    void initData();
    void InitBoxinGame();

    std::shared_ptr<ChestBoxShowItem> getChestBoxJackpotListBytye(BoxType type) const; // or none
    std::shared_ptr<ChestBoxJackpotList> GetJackpotByID(int32_t id) const;             // or none
    // The places by number, in the order in which they open: "0_1_2".
    static std::string BoxIndexrecord();
    static void setBoxIndexrecord(const std::string& value);
    static int32_t getBoxi(int32_t position);
    static int32_t getboxid(); // one that is in no list, else -1
    // As many places are filled as the player has chests.
    void refreshBoxinGame();
    // It was opened: its place is empty, and the last one in turn.
    void BoxinGameReset(const std::shared_ptr<BoxInGameitem>& place);

private:
    ChestBoxManager() = default;
};

}
