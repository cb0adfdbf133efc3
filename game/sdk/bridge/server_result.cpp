/*
 * Reads platform answers as JSON objects and takes out the members that results share.
 */
#include "game/sdk/bridge/server_result.h"

namespace game {

engine::Json JsonHelper::ParseToJson(const std::string& s) {
    engine::Json json = engine::Json::parse(s);
    // Arrays, numbers and plain text also become null, so callers need only one isNull test.
    return json.isObject() ? json : engine::Json();
}

void BaseResult::ParseFromJson(const engine::Json& json) {
    // Leaves the status at 0, which keeps "no answer" apart from the -1 of an answer without
    // status.
    if (json.isNull()) return;
    ServerData = json;
    status_ = json.getInt("status", -1);
    Msg = json.getText("msg");
}

}
