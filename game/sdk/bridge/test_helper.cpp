/*
 * Keeps a replaceable set of test functions and sends editor requests to them. Requests by tag go
 * through the module, while invokeBlock looks up single functions by a joined name. Both stores
 * are global to the program and start empty, and an empty one leads to a quiet "nothing there"
 * result rather than a failure.
 */
#include "game/sdk/bridge/test_helper.h"

namespace game {

namespace {

TestHelper::Module module;
std::map<std::string, TestHelper::Function> functions;

// "UTestHelper", "UTest_Utils" and "getTestGameInfo" give
// "UTestHelper/UTest_Utils.getTestGameInfo". Setting and looking up both use it, so the form can
// change only here.
std::string nameOf(const std::string& dll, const std::string& tname, const std::string& mname) {
    return dll + "/" + tname + "." + mname;
}

}

void TestHelper::setModule(Module next) {
    // Replaces all three parts together; one left out of the new module is gone, not kept from the
    // old.
    module = std::move(next);
}
void TestHelper::setFunction(const std::string& dll, const std::string& tname, const std::string& mname,
                             Function function) {
    // A second function under the same name replaces the first.
    functions[nameOf(dll, tname, mname)] = std::move(function);
}

bool TestHelper::invoke(const std::string& tag, const std::string& PLAT, const Datas& datas,
                        const CallBack_Void_S& callback) {
    if (!module.getFromServer_) return false;
    module.getFromServer_(tag, PLAT, datas, callback);
    // True says that the module took the request, not that an answer has come.
    return true;
}

bool TestHelper::redirect(const std::string& tag, const std::string& PLAT, Datas datas,
                          const CallBack_Void_S& callback) {
    // datas is a copy, so the caller's map stays unchanged. An entry already under this key is
    // overwritten.
    datas["server_redirect"] = "1";
    return invoke(tag, PLAT, datas, callback);
}

void TestHelper::setTestConfig(const UServerTestConfig& config) {
    if (module.setConfig) module.setConfig(config);
}
std::optional<UServerTestConfig> TestHelper::getTestConfig() {
    // nullopt tells "no module part" apart from a config with default values.
    return module.getConfig ? std::optional(module.getConfig()) : std::nullopt;
}

engine::Value TestHelper::invokeBlock(const std::string& dll, const std::string& tname,
                                      const std::string& mname, const std::vector<engine::Value>& param) {
    const auto found = functions.find(nameOf(dll, tname, mname));
    // An unknown name gives an empty value, so the caller can't tell it from a function that
    // returned one.
    return found == functions.end() ? engine::Value() : found->second(param);
}

}
