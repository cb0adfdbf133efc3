/*
 * Declares the parsed form of a platform message and the component that receives such messages.
 * The delegates are static, so listeners can subscribe before the component exists.
 */
#pragma once

#include "game/engine.h"
#include "game/sdk/ads/types.h"

#include "engine/base/delegate.h"

namespace game {

// What the platform says about one unit.
struct EventData {
    std::string channel, unit;
    // "type" is the unit's own kind, while "poolType" names the pool it was requested for and is
    // the one used to find it again.
    AdType type = AdType::AD, poolType = AdType::AD;
    int32_t code = 0;
    std::string message;
    float price = 0;
};

// Receives the platform's news of advertisements, on the object "__dynamic_event__".
class LoadEvents : public Component {
    DESCRIBED(LoadEvents)
public:
    static inline engine::Delegate<void(bool isSuccess, const EventData&)> LoadResultEvent;
    static inline engine::Delegate<void(int32_t position, const EventData&)> ShowEvent, CloseEvent;
    // The position is looked up from the last show.
    static inline engine::Delegate<void(bool isSuccess, int32_t position, const EventData&)> PlayResultEvent;

    void onLoadSuccess(const std::string& data);
    void onLoadFail(const std::string& data);
    void onStartShow(const std::string& data);
    void onClose(const std::string& data);
    void onPlaySuccess(const std::string& data);
    void onPlayFail(const std::string& data);

    static EventData parse(const std::string& data);
};

}
