#pragma once

#include "game/hud/types.h"

#include "engine/base/describe.h"
#include "engine/base/ordered_map.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

// What to offer around the end of a run on a level: a row of "pushCfg".
class PushMessage {
    DESCRIBED(PushMessage)
public:
    int32_t id = 0, levelId = 0;
    int32_t roleId = 0, equipId = 0, petId = 0, skinId = 0, riderId = 0; // items, 0 for none
    int32_t isRoleGift = 0, isPetGift = 0, isRiderGift = 0, isPropGift = 0;
    int32_t isRandomRole = 0, isRandomPet = 0, isRandomRider = 0, isRandomSkin = 0;
    int32_t pushTime = 0; // 0 always, 1 won, 2 lost, 3 before a revival, 4 won or lost
    float pushRate = 0;   // percent

    void Init() {}
    // One of what the player can still have. The row keeps the item that was drawn for it.
    PushTypes calcType();
};

// A line beside an offered item: a row of "pushNoticeCfg".
class PushNotice {
    DESCRIBED(PushNotice)
public:
    std::string message; // key of the text
    int32_t itemId = 31;
    int32_t level = -1; // of the item, -1 for any
    int32_t type = static_cast<int32_t>(PushTypes::Random);

    static const std::shared_ptr<PushNotice>& Empty();
};

// Draws offers and their lines.
class PushManager {
    DESCRIBED(PushManager)
public:
    static constexpr char Push_Cfg_Name[] = "pushCfg", PUSh_NOTICE_CFG_NAME[] = "pushNoticeCfg";
    using Messages = std::vector<std::shared_ptr<PushMessage>>;
    using Notices = std::vector<std::shared_ptr<PushNotice>>;

    static inline engine::OrderedMap<int32_t, Messages> pushItemsForLevel;
    static inline engine::OrderedMap<int32_t, Notices> pushNotices; // by type

    static void Initialize();
    static void LoadPushItemConfig();
    static void LoadPushNoticeCfg();
    static void OnCfgUpdateResult(const std::string& cfgName);
    static std::shared_ptr<PushMessage> getPushItem(int32_t levelId, bool isWin, bool isResurrect); // or none
    // Lines are always drawn from those of the type Random.
    static std::shared_ptr<PushNotice> getPushNotice(PushTypes type, int32_t itemId, int32_t level);
    static std::shared_ptr<PushMessage> getRandomPushItem() { return nullptr; }
    static int32_t getPushItemID() { return -1; }
};

}
