/*
 * Keeps a list of listeners for each tag and calls those of an event's tag in turn. During a
 * dispatch, removals wait in cacheRemove and are carried out after the loop, because erasing would
 * shift the positions it counts by.
 */
#include "game/core/values/game_event_dispatcher.h"

#include <algorithm>
#include <string>
#include <unordered_map>
#include <utility>
#include <vector>

namespace game {
namespace {

using Listeners = std::vector<OnGameEvent>;

// Lists stay when they're empty: dispatches under way hold on to them.
std::unordered_map<std::string, Listeners> events;
std::vector<std::pair<std::string, OnGameEvent>> cacheRemove;
bool isDispatching = false;

void removeNow(const std::string& tag, const OnGameEvent& evt) {
    const auto list = events.find(tag);
    if (list == events.end()) return;
    const auto place = std::find(list->second.begin(), list->second.end(), evt);
    if (place != list->second.end()) list->second.erase(place);
}

}

void GameEventDispatcher::addListener(std::string_view tag, const OnGameEvent& evt) {
    Listeners& list = events[std::string(tag)];
    if (std::find(list.begin(), list.end(), evt) == list.end()) list.push_back(evt);
}

void GameEventDispatcher::removeListener(std::string_view tag, const OnGameEvent& evt) {
    if (isDispatching)
        cacheRemove.emplace_back(tag, evt);
    else
        removeNow(std::string(tag), evt);
}

void GameEventDispatcher::dispatcherEvent(const engine::Value& sender, const GameEvent* evt) {
    if (!evt) return;
    isDispatching = true;
    if (const auto found = events.find(evt->_TAG); found != events.end()) {
        // Stays valid if a listener adds a new tag and the map rehashes; the iterator would not.
        const Listeners& list = found->second;
        const size_t count = list.size();
        // With two listeners at the start, a third that the first one adds waits for the next
        // dispatch.
        for (size_t i = 0; i < count && i < list.size(); ++i) {
            const OnGameEvent listener = list[i]; // the list may grow meanwhile
            listener(sender, *evt);
        }
    }
    // Taking the queue out leaves it empty for the next dispatch.
    for (const auto& [tag, listener] : std::exchange(cacheRemove, {})) removeNow(tag, listener);
    isDispatching = false;
}

}
