/*
 * Splits a JSON answer into status, data and a text map of the other members, then looks texts up
 * in that map.
 */
#include "game/sdk/bridge/sdk_message.h"

#include "engine/base/json.h"

namespace game {

// {"status":1,"data":"a","x":2} gives status 1, data "a" and values with x as "2".
SDKMessage SDKMessage::Parse(const std::string& message) {
    SDKMessage result;
    const engine::Json json = engine::Json::parse(message);
    for (const auto& [key, value] : json.members()) {
        if (key == "status")
            result.status = value.toInt();
        else if (key == "data")
            result.data = value.toText();
        else
            result.values[key] = value.toText();
    }
    return result;
}

// The default is only for a missing key; a key with empty text returns that. "status" and "data"
// are kept outside the map, so asking for them gives the default.
std::string SDKMessage::tryGet(const std::string& key, const std::string& def) const {
    const auto found = values.find(key);
    return found == values.end() ? def : found->second;
}

}
