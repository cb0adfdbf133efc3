/*
 * Declares where remote parameters come from and holds the tables the server fills. Callers use
 * the static reads of ServerData, which go through the IServerData interface to a device or an
 * editor implementation. The tables are static and public, so the whole program shares one copy
 * and any code can change them.
 */
#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

// A declaration is enough here, because TresureBoxItemTable holds shared pointers; code that uses
// an Item needs its full definition.
class Item;

// Where the typed reads get their values.
class IServerData {
public:
    // ServerLibControl owns the implementation through a unique_ptr to this base, so deleting it
    // needs a virtual destructor.
    virtual ~IServerData() = default;
    // The caller brings the default with each read, so two places that read one key must agree on
    // it.
    virtual bool GetBoolParam(const std::string& key, bool defaultVal) = 0;
    virtual int32_t GetIntParam(const std::string& key, int32_t deaultVal) = 0;
    virtual float GetFloatParam(const std::string& key, float deaultVal) = 0;
    virtual std::string GetStringParam(const std::string& key, const std::string& defaultVal) = 0;
};

// Used on a device; it keeps no values of its own and asks WQZSDK anew at each read.
class ServerData_GP : public IServerData {
public:
    bool GetBoolParam(const std::string& key, bool defaultVal) override;
    int32_t GetIntParam(const std::string& key, int32_t deaultVal) override;
    float GetFloatParam(const std::string& key, float deaultVal) override;
    std::string GetStringParam(const std::string& key, const std::string& defaultVal) override;
};

// Knows nothing.
class ServerData_Editor : public IServerData {
public:
    bool GetBoolParam(const std::string&, bool defaultVal) override { return defaultVal; }
    // GetIntParam with default 3 gives 3 for whatever key, so in the editor the defaults in the
    // calling code decide.
    int32_t GetIntParam(const std::string&, int32_t deaultVal) override { return deaultVal; }
    float GetFloatParam(const std::string&, float deaultVal) override { return deaultVal; }
    std::string GetStringParam(const std::string&, const std::string& defaultVal) override {
        return defaultVal;
    }
};

// What the server tells the game about itself. All is empty until its package list has come.
struct ServerData {
    DESCRIBED(ServerData)
    using Table = std::vector<std::vector<int32_t>>;

    // Its parameters by name.
    static inline std::map<std::string, std::string, std::less<>> Dynamicparams;
    // The rows are separate vectors and may differ in length; check a row's size before indexing
    // it.
    static inline Table TresureBoxDropTable1, TresureBoxDropTable2, TresureBoxDropTable3;
    static inline std::vector<int32_t> TresureBoxNumTable;
    static inline std::vector<std::shared_ptr<Item>> TresureBoxItemTable;
    static inline std::vector<float> lotteryProperties;
    static inline std::vector<std::string> initAddPages;
    static inline bool isShowResurrectCloseBtn = false;

    // The platform's remote settings come first, then the package list.
    static bool GetBoolParam(const std::string& key, bool defaultVal);
    static int32_t GetIntParam(const std::string& key, int32_t deaultVal);
    static float GetFloatParam(const std::string& key, float deaultVal);
    static std::string GetStringParam(const std::string& key, const std::string& defaultVal);
};

}
