/*
 * Receives reports as JSON text and passes them to a callback as pack name, status and message.
 * newListener creates the object that carries the component, and OnMessage does the parsing.
 */
#include "game/app/packs/app_bundle_utils_listener.h"

#include "engine/base/date.h"
#include "engine/base/json.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(AppBundleUtilsListener, Component, METHODS(OnMessage))

AppBundleUtilsListener& AppBundleUtilsListener::newListener(const Callback& callback) {
    SceneObject& object =
        SceneObject::create(engine::str("____appbundel_listener____", engine::uniqueTicks()));
    auto& listener = object.add<AppBundleUtilsListener>();
    listener.callback = callback;
    return listener;
}

void AppBundleUtilsListener::onWake() {
    object().surviveSceneChange();
}

// For example, packName "a", code 2 and msg "0.5" arrive as DOWNLOADING with "0.5". A missing code
// reads as -1 and is dropped with the negative ones.
void AppBundleUtilsListener::OnMessage(const std::string& data) {
    const auto report = engine::Json::parse(data);
    if (!report.isObject()) return;
    const std::string packName = report.getText("packName");
    const int32_t code = report.getInt("code", -1);
    if (code < 0 || packName.empty()) return;
    callback(packName, static_cast<AppBundleDownloadStatus>(code), report.getText("msg"));
}

}
