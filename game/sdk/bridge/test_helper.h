#pragma once

#include "game/core/values/callbacks.h"

#include "engine/base/value.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

namespace game {

struct UServerTestConfig {
    int32_t appId = 0;
    std::string channelId = "9999999", uid, version = "1", uuid, idfv, idfa, androidid;
    int32_t serverId = 0, serverType = -1;
    std::map<std::string, std::string> extras;
};

// Answers the editor's requests to the platform, when somebody put in a module for that.
class TestHelper {
public:
    using Datas = std::map<std::string, std::string>;
    using Function = std::function<engine::Value(const std::vector<engine::Value>&)>;

    // Its three parts; any may be missing.
    struct Module {
        std::function<void(const std::string& tag, const std::string& PLAT, const Datas& datas,
                           const CallBack_Void_S& callback)>
            getFromServer_;
        std::function<void(const UServerTestConfig&)> setConfig;
        std::function<UServerTestConfig()> getConfig;
    };
    static void setModule(Module module);
    // For invokeBlock, by module, type and function name.
    static void setFunction(const std::string& dll, const std::string& tname, const std::string& mname,
                            Function function);

    // False when nobody takes it; then the callback is never called.
    static bool invoke(const std::string& tag, const std::string& PLAT, const Datas& datas,
                       const CallBack_Void_S& callback);
    static bool redirect(const std::string& tag, const std::string& PLAT, Datas datas,
                         const CallBack_Void_S& callback);
    static void setTestConfig(const UServerTestConfig& config);
    static std::optional<UServerTestConfig> getTestConfig();
    static engine::Value invokeBlock(const std::string& dll, const std::string& tname,
                                     const std::string& mname, const std::vector<engine::Value>& param);
};

}
