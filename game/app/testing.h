#pragma once

#include "game/core/types.h"
#include "game/engine.h"

namespace game {

// Changes what the player has and writes tables with default rows, for developers.
class Testing : public Component {
    DESCRIBED(Testing)
public:
    ItemID itemId{};
    int32_t value1 = 0, value2 = 0;
    std::string filePath = "d:/test.txt";

    void AddItem();
    void AddItem2();
    void SetGameData();
    void GetGameData();
    void ShowItemData();
    void TestPickUpPet();
    void SetGuidFinish();
    void GiveStar();

    // --- tables: downloaded ones come before those that ship with the game
    void CreatePropPageConfig();
    void CreateDefaultPushConfig();
    void CreateDefaultShopCfg();
    void CreateDefaultVIPMessage();
    void CreateDeafultLevelGiftCfg();
    void CreateDefaultPlayerLevelExpCfg();
    void CreateDefaultPayConfig() {}
    void CreateDefaultRoleAttrConfig();
    void CreateDefaultAdditioniCfg();
    void CreateDefaultPushNoticeConfig();

    // --- the file at filePath
    void Write();
    void Read();
    void Read2();
    void Read3();
    void Create() {}
    void Write2() {}
    void Wdddrite11111111() {}
};

}
