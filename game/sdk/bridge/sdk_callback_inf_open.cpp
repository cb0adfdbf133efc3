/*
 * Each handler reports its own name through engine::notBuilt and ignores the message text. Nothing
 * is parsed, the callback field is not touched and the static data of WQZSDK stays as it was. A
 * handler added to the header needs a body here as well.
 */
#include "game/sdk/bridge/sdk_callback_inf.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void SDKCallbackInf::onMailCountChanged(const std::string&) { engine::notBuilt("SDKCallbackInf::onMailCountChanged"); }
void SDKCallbackInf::giveUserReward(const std::string&) { engine::notBuilt("SDKCallbackInf::giveUserReward"); }
void SDKCallbackInf::reduceUserItems(const std::string&) { engine::notBuilt("SDKCallbackInf::reduceUserItems"); }
void SDKCallbackInf::commonMethod(const std::string&) { engine::notBuilt("SDKCallbackInf::commonMethod"); }
void SDKCallbackInf::onGotPackListData(const std::string&) { engine::notBuilt("SDKCallbackInf::onGotPackListData"); }
void SDKCallbackInf::jumpPage(const std::string&) { engine::notBuilt("SDKCallbackInf::jumpPage"); }
void SDKCallbackInf::UseUIMode(const std::string&) { engine::notBuilt("SDKCallbackInf::UseUIMode"); }
// Does not ask for the object to survive a scene change.
void SDKCallbackInf::onWake() { engine::notBuilt("SDKCallbackInf::onWake"); }

}
