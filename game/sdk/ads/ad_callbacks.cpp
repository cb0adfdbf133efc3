#include "game/sdk/ads/ad_callbacks.h"

namespace game {

DESCRIBE(ADStringCallback, StringReply)
DESCRIBE(ADChargeCallback, Component, METHODS(showAd))

ADStringCallback& ADStringCallback::newInstance(const std::string& tag, const CallBack_Void_S& callback) {
    return create<ADStringCallback>(tag, callback);
}
ADStringCallback& ADStringCallback::createCallback(const std::string& tag, const CallBack_Void_S& callback) {
    return create<ADStringCallback>(tag, callback);
}

}
