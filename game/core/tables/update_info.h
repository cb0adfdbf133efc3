#pragma once

#include "game/core/types.h"

#include "engine/base/describe.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

// A file that the configuration server offers.
struct UpdateItem {
    DESCRIBED(UpdateItem)
    std::string fileName = "fileName";
    int32_t id = 0;
    std::string url = "url";
    int32_t version = 1;
    // What this device has: installed, and downloaded but not installed. A negative localVer wants it
    // removed.
    int32_t localVer = 0, downloadVer = 0;
    ConfigType type = ConfigType::XML;
};

// Files that are installed together, by id.
struct UpdeteGroup {
    DESCRIBED(UpdeteGroup)
    int32_t groupId = 0;
    std::vector<int32_t> groupIds;
};

struct UpdateInfo {
    DESCRIBED(UpdateInfo)
    std::string url;
    int32_t version = 0;
    std::vector<std::shared_ptr<UpdateItem>> items;
    std::vector<UpdeteGroup> groups;
};

}
