/*
 * Carries a changed count of unread mail; -1 stands until a sender sets it.
 */
#pragma once

#include "game/core/values/game_event.h"

#include <cstdint>

namespace game {

struct OnMailCountChangeEvent : GameEvent {
    static constexpr char EVT_TAG[] = "OnMailCountChangeEvent";
    int32_t curCount = -1; // unread
    OnMailCountChangeEvent() : GameEvent(EVT_TAG) {}
};

}
