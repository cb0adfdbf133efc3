/*
 * Sends a play event, with its name and text unchanged, by one of two ways: through the test
 * helper in the editor, or over the bridge to the platform's AppLog class elsewhere.
 */
#include "game/sdk/log_uploader.h"

#include "game/sdk/bridge/test_helper.h"

#include "engine/base/describe.h"
#include "engine/device/bridge.h"
#include "engine/device/device.h"

namespace game {

DESCRIBE(LogUploader, void, METHODS(sendGameLog))

void LogUploader::sendGameLog(const std::string& eventName, const std::string& action) {
    static const bool isEditor = engine::device().editor; // of the first event
    if (isEditor)
        TestHelper::redirect("log_eventsLog", "GP", {{"event", eventName}, {"action", action}}, {});
    else
        engine::bridge::call("com.vodur.id.sdks.applog.AppLog", "reportGameLog", eventName, action);
}

}
