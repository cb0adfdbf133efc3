/*
 * Defines the events that game code sends over the bus. Each constructor hands the struct's own
 * tag to GameEvent, and the bus finds listeners by that text alone. A listener gets a GameEvent
 * reference and must cast it to the struct that belongs to the tag before it can read further
 * fields. Events without fields only tell that something has changed.
 */
#pragma once

#include "game/core/types.h"
#include "game/core/values/game_event.h"

namespace game {

// --- changes of run values, sent by GameDataManager

struct G_CollectionCoinEvent : GameEvent {
    static constexpr char Tag[] = "G_CollectionCoinEvent";
    G_CollectionCoinEvent() : GameEvent(Tag) {}
};

struct G_ConsumeEvent : GameEvent {
    static constexpr char Tag[] = "G_ConsumeEvent";
    int32_t itemId = 0;
    explicit G_ConsumeEvent(int32_t itemId) : GameEvent(Tag), itemId(itemId) {}
};

struct G_GameStatusEvent : GameEvent {
    static constexpr char Tag[] = "G_GameStatusEvent";
    G_GameStatusEvent() : GameEvent(Tag) {}
};

struct G_HealthEvent : GameEvent {
    static constexpr char Tag[] = "G_HealthEvent";
    G_HealthEvent() : GameEvent(Tag) {}
};

struct G_KillNpcEvent : GameEvent {
    static constexpr char Tag[] = "G_KillNpcEvent";
    G_KillNpcEvent() : GameEvent(Tag) {}
};

struct G_StartGameEvent : GameEvent {
    static constexpr char EVT_TAG[] = "G_StartGameEvent";
    // Stays -999 unless the sender fills it in, since the constructor takes no level.
    int32_t curLevelId = -999;
    G_StartGameEvent() : GameEvent(EVT_TAG) {}
};

struct G_TaskProgressChangeEvent : GameEvent {
    static constexpr char Tag[] = "G_TaskProgressChangeEvent";
    G_TaskProgressChangeEvent() : GameEvent(Tag) {}
};

struct G_TimeRemainChangeEvent : GameEvent {
    // Unlike its neighbours, the text differs from the struct's name, so listeners should use the
    // constant.
    static constexpr char Tag[] = "TimeRemainChangeEvent";
    G_TimeRemainChangeEvent() : GameEvent(Tag) {}
};

// --- changes of the inventory, sent by ItemManager

struct ItemCountChangeEvent : GameEvent {
    static constexpr char ITEM_COUNT_CHAGE_EVENT_TAG[] = "ItemCountChangeEvent";
    ItemID itemId = ItemID::None;
    int32_t nums = 0; // negative when items went
    // The constructor leaves needSendLog true; a sender that wants otherwise sets it before
    // dispatching.
    bool isConsume = false, needSendLog = true;
    ItemCountChangeEvent(ItemID itemId, int32_t nums, bool isConsume)
        : GameEvent(ITEM_COUNT_CHAGE_EVENT_TAG), itemId(itemId), nums(nums), isConsume(isConsume) {}
};

struct ItemUpgradeEvent : GameEvent {
    static constexpr char ITEM_UPGRADE_EVENT_TAG[] = "ItemUpgradeEvent";
    ItemID itemId = ItemID::None;
    explicit ItemUpgradeEvent(ItemID itemId) : GameEvent(ITEM_UPGRADE_EVENT_TAG), itemId(itemId) {}
};

}
