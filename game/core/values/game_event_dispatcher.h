#pragma once

#include "game/core/values/game_event.h"

#include "engine/base/delegate.h"
#include "engine/base/value.h"

#include <string_view>

namespace game {

// The sender is an object, a text or none. The event is only valid during the call.
using OnGameEvent = engine::Delegate<void(const engine::Value& sender, const GameEvent& evt)>;

// The event bus. Listeners of a tag are called in the order in which they came:
//     GameEventDispatcher::addListener(ItemUpgradeEvent::ITEM_UPGRADE_EVENT_TAG, {this, &Shop::OnUpgrade});
// Adding a known listener again does nothing. What is removed during a dispatch is still called in it.
class GameEventDispatcher {
public:
    static void addListener(std::string_view tag, const OnGameEvent& evt);
    static void removeListener(std::string_view tag, const OnGameEvent& evt);
    static void dispatcherEvent(const engine::Value& sender, const GameEvent* evt);
};

}
