/*
 * Reports each call through engine::notBuilt and sends no request; callbacks are not called.
 */
#include "game/sdk/bridge/u_server_test.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Empty, so callers must test it as they do when no component is registered.
Ref<UServerTest> UServerTest::Instance() { engine::notBuilt("UServerTest::Instance"); return {}; }
// The returned routine is empty and has nothing to run.
Routine UServerTest::getFromServer(std::string, std::map<std::string, std::string>, CallBack_Void_S) { engine::notBuilt("UServerTest::getFromServer"); return {}; }
void UServerTest::getFromServer_(const std::string&, const std::map<std::string, std::string>&, const CallBack_Void_S&) { engine::notBuilt("UServerTest::getFromServer_"); }
void UServerTest::onWake() { engine::notBuilt("UServerTest::onWake"); }

}
