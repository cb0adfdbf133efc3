#pragma once

#include "game/app/packs/app_bundle_utils.h"

namespace game {

// Hears the store's reports. Those without a pack or a status are none.
class AppBundleUtilsListener : public Component {
    DESCRIBED(AppBundleUtilsListener)
public:
    using Callback = engine::Delegate<void(const std::string& packName, AppBundleDownloadStatus status,
                                           const std::string& message)>;
    Callback callback;

    // On an object of its own, for the rest of the game.
    static AppBundleUtilsListener& newListener(const Callback& callback);
    void OnMessage(const std::string& data);

protected:
    void onWake() override;
};

}
