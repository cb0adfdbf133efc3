/*
 * Turns the platform's text messages about units into EventData and passes them to the static
 * delegates that the rest of the advertisement code subscribes to. Each handler parses its
 * message, and those for showing, closing and playing also look up the position where the unit was
 * last shown. A message for a delegate without listeners is dropped unparsed.
 */
#include "game/sdk/ads/load_events.h"

#include "game/sdk/ads/internal_helper.h"
#include "game/sdk/bridge/json_helper.h"

namespace game {

DESCRIBE(LoadEvents, Component,
         METHODS(onLoadSuccess, onLoadFail, onStartShow, onClose, onPlaySuccess, onPlayFail))

namespace {

void tellLoaded(bool isSuccess, const std::string& data) {
    if (LoadEvents::LoadResultEvent) LoadEvents::LoadResultEvent(isSuccess, LoadEvents::parse(data));
}

int32_t positionOf(const EventData& event) {
    // Gives 0 when the unit has no recorded show.
    return __InternalHelper::getPos(event.channel, event.unit);
}

void tell(const engine::Delegate<void(int32_t, const EventData&)>& listeners, const std::string& data) {
    if (!listeners) return;
    const EventData event = LoadEvents::parse(data);
    listeners(positionOf(event), event);
}

void tellPlayed(bool isSuccess, const std::string& data) {
    if (!LoadEvents::PlayResultEvent) return;
    const EventData event = LoadEvents::parse(data);
    LoadEvents::PlayResultEvent(isSuccess, positionOf(event), event);
}

}

void LoadEvents::onLoadSuccess(const std::string& data) {
    tellLoaded(true, data);
}
void LoadEvents::onLoadFail(const std::string& data) {
    tellLoaded(false, data);
}
void LoadEvents::onStartShow(const std::string& data) {
    tell(ShowEvent, data);
}
void LoadEvents::onClose(const std::string& data) {
    tell(CloseEvent, data);
}
void LoadEvents::onPlaySuccess(const std::string& data) {
    tellPlayed(true, data);
}
void LoadEvents::onPlayFail(const std::string& data) {
    tellPlayed(false, data);
}

EventData LoadEvents::parse(const std::string& data) {
    EventData event;
    const engine::Json json = JsonHelper::ParseToJson(data);
    // Without a "revert" object, channel and unit stay empty and both types stay AD. With one, a
    // missing "unitType" or "pool" becomes -1 instead.
    if (const engine::Json& unit = json["revert"]; unit.isObject()) {
        event.channel = unit.getText("channel");
        event.unit = unit.getText("unit");
        event.type = static_cast<AdType>(unit.getInt("unitType", -1));
        event.poolType = static_cast<AdType>(unit.getInt("pool", -1));
    }
    event.code = json.getInt("code");
    // The fields about the outcome stand beside "revert", not inside it.
    event.price = json.getFloat("ecpm");
    event.message = json.getText("msg");
    return event;
}

}
