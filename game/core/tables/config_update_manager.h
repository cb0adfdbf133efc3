#pragma once

#include "game/core/types.h"

#include "engine/base/ordered_map.h"
#include "engine/scene/component.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>

namespace game {

struct UpdateInfo;
struct UpdateItem;
struct UpdeteGroup;

// Fetches newer tables from the configuration server, installs them and has their owners read them again. The
// server's address is the option "config-server"; without one the game plays with what it has.
class ConfigUpdateManager : public engine::Component {
    DESCRIBED(ConfigUpdateManager)
public:
    static inline engine::Ref<ConfigUpdateManager> instance;
    static inline std::string UPDATE_FIEL_URL_ROOT; // empty: taken from the option

    // Once, when the slots GAME_APP_ID and CONFIG_VERSION are known.
    void Initialize();
    static std::string getUpdateFileRootPath(ConfigType type, std::string_view fileName, bool external,
                                             bool isTmp);
    static int32_t getCurVersion(std::string_view tag);
    // For developers: a list that shows the form.
    static void CreateDefaultConfig();

protected:
    void onWake() override;

private:
    void loadDefaultConfig();
    void checkLocalFileIsNew();
    engine::Routine loadNewConfig();
    void merge(const UpdateInfo& news);
    void indexEntries();
    void compare();
    void compare(const std::shared_ptr<UpdateItem>& item);
    engine::Routine updateConfig(std::shared_ptr<UpdateItem> item);
    void CheckUpdateResult(UpdateItem& item);
    void TryReloadConfig(UpdateItem& item);
    void save() const;
    void saveVersion() const;

    std::string defaultFileName = "updateConfig";
    std::shared_ptr<UpdateInfo> mLastUpdateInfo;                         // the stored list
    std::map<std::string, std::shared_ptr<UpdateItem>> mDefaultItemsMap; // the built-in one, by file name
    std::map<int32_t, std::shared_ptr<UpdateItem>> mUpdateItems;         // the stored one, by id
    engine::OrderedMap<int32_t, UpdeteGroup> mGroups;
    int32_t curVer = 0, newVer = 0;
};

}
