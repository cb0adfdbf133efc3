#pragma once

#include "engine/base/describe_macros.h"
#include "engine/base/ordered_map.h"

#include <cstdint>
#include <memory>
#include <string>

namespace engine {
struct Class;
struct Describe;
}

namespace game {

class PayConfigItem;

// All prices of the game, by the ids that records and screens name.
class PayConfigManager {
    DESCRIBED(PayConfigManager)
public:
    static inline std::string Pay_Config_File_Name = "pay_config"; // or a variant for the channel
    static inline engine::OrderedMap<int32_t, std::shared_ptr<PayConfigItem>> configs;

    static void Initialize();
    // None for an unknown id, -1 for example.
    static std::shared_ptr<PayConfigItem> getPayConfig(int32_t configId);
    static void OnConfigUpdateResult(const std::string& param);

private:
    static void load();
};

}
