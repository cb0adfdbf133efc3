/*
 * Events about riders and heroes that carry nothing but ids. Each constructor hands its own Tag to
 * GameEvent, and the ids stay 0 until someone fills them in.
 */
#pragma once

#include "game/core/values/game_event.h"

#include <cstdint>

namespace game {

struct OnRiderEquipChangeEvent : GameEvent {
    static constexpr char Tag[] = "OnRiderEquipChangeEvent";
    /* RiderManager fills both when the rider changes; -1 stands for no rider. */
    int32_t preEquipId = 0, curEquipId = 0;
    OnRiderEquipChangeEvent() : GameEvent(Tag) {}
};

struct OnRiderModelDownloadedEvent : GameEvent {
    static constexpr char Tag[] = "OnRiderModelDownloadedEvent";
    int32_t riderId = 0;
    OnRiderModelDownloadedEvent() : GameEvent(Tag) {}
};

struct OnRoleModelDownloadedEvent : GameEvent {
    static constexpr char Tag[] = "OnRoleModelDownloadedEvent";
    int32_t roleId = 0;
    OnRoleModelDownloadedEvent() : GameEvent(Tag) {}
};

struct OnRoleSkinChangeEvent : GameEvent {
    static constexpr char Tag[] = "OnRoleSkinChangeEvent";
    int32_t roleId = 0, preSkinId = 0, curSkinId = 0;
    OnRoleSkinChangeEvent() : GameEvent(Tag) {}
};

}
