/*
 * Reports both calls through engine::notBuilt; Parse returns a default message, whose status is
 * -1.
 */
#include "game/sdk/bridge/sdk_message.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

SDKMessage SDKMessage::Parse(const std::string&) { engine::notBuilt("SDKMessage::Parse"); return {}; }
std::string SDKMessage::tryGet(const std::string&, const std::string&) const { engine::notBuilt("SDKMessage::tryGet"); return {}; }

}
