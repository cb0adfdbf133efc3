/*
 * Makes the objects that answers about ads come back to: text replies under a tag, plain or read
 * into a type first, and a single shared component for charge videos. The typed factory only wraps
 * its delegate in a text one and goes on through createCallback.
 */
#pragma once

#include "game/sdk/bridge/server_result.h"
#include "game/sdk/bridge/string_reply.h"

namespace game {

class ADStringCallback : public StringReply {
    DESCRIBED(ADStringCallback)
public:
    static ADStringCallback& newInstance(const std::string& tag, const CallBack_Void_S& callback);
    static ADStringCallback& createCallback(const std::string& tag, const CallBack_Void_S& callback);
    template <class T>
    static ADStringCallback& CreateCallback(const std::string& tag,
                                            const engine::Delegate<void(const T&)>& callback) {
        return createCallback(tag,
                              [callback](const std::string& s) { ServerResultCall::Call<T>(s, callback); });
    }
};

class ADChargeCallback : public Component {
    DESCRIBED(ADChargeCallback)
public:
    /* Empty until the first newInstance; later calls then reuse it. */
    static inline Ref<ADChargeCallback> ins;
    bool autoDestroy = false;

    static Ref<ADChargeCallback> newInstance();
    void showAd();

protected:
    void onWake() override;
};

}
