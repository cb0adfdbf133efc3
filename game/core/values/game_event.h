#pragma once

#include <string>
#include <utility>

namespace game {

// Base of what goes over the event bus. The tag says who hears of it.
struct GameEvent {
    std::string _TAG;

    explicit GameEvent(std::string tag) : _TAG(std::move(tag)) {}
    virtual ~GameEvent() = default;
};

}
