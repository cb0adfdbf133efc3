/*
 * Reports each call through engine::notBuilt; modules and functions handed in are dropped, not
 * stored.
 */
#include "game/sdk/bridge/test_helper.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void TestHelper::setModule(Module) { engine::notBuilt("TestHelper::setModule"); }
void TestHelper::setFunction(const std::string&, const std::string&, const std::string&, Function) { engine::notBuilt("TestHelper::setFunction"); }
// The empty braces mean false, which tells the caller that nobody took the request and the
// callback will not be called.
bool TestHelper::invoke(const std::string&, const std::string&, const Datas&, const CallBack_Void_S&) { engine::notBuilt("TestHelper::invoke"); return {}; }
bool TestHelper::redirect(const std::string&, const std::string&, Datas, const CallBack_Void_S&) { engine::notBuilt("TestHelper::redirect"); return {}; }
void TestHelper::setTestConfig(const UServerTestConfig&) { engine::notBuilt("TestHelper::setTestConfig"); }
// Here the braces give nullopt, not a config with default values.
std::optional<UServerTestConfig> TestHelper::getTestConfig() { engine::notBuilt("TestHelper::getTestConfig"); return {}; }
// Gives the same empty value as a name that was not registered.
engine::Value TestHelper::invokeBlock(const std::string&, const std::string&, const std::string&, const std::vector<engine::Value>&) { engine::notBuilt("TestHelper::invokeBlock"); return {}; }

}
