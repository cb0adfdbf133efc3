/*
 * Gives answers about ads two ways into the game: a reply object that hands its text to a
 * delegate, and one scene component through which a charge video is asked for. Both are made by
 * static factories.
 */
#include "game/sdk/ads/ad_callbacks.h"

#include "game/sdk/ads/ads_api.h"
#include "game/sdk/ads/log_helper.h"

namespace game {

DESCRIBE(ADStringCallback, StringReply)
DESCRIBE(ADChargeCallback, Component, FIELDS(autoDestroy) METHODS(showAd))

ADStringCallback& ADStringCallback::newInstance(const std::string& tag, const CallBack_Void_S& callback) {
    return createCallback(tag, callback);
}
ADStringCallback& ADStringCallback::createCallback(const std::string& tag, const CallBack_Void_S& callback) {
    return create<ADStringCallback>(tag, [callback](const std::string& data) {
        callback(data);
        LogHelper::logI("ADStringCallback OnResult: " + data);
    });
}

Ref<ADChargeCallback> ADChargeCallback::newInstance() {
    if (!ins) ins = &SceneObject::create("AdChargeObj").add<ADChargeCallback>();
    return ins;
}

void ADChargeCallback::onWake() {
    // The static ins points at this component, so its object must outlive the scene it was made
    // in.
    object().surviveSceneChange();
}

void ADChargeCallback::showAd() {
    LogHelper::logI("request showAd");
    LAdsAPI::ShowChargeVideo();
}

}
