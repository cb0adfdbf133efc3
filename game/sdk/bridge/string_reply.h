#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

namespace game {

// Waits for an answer of the platform, mostly on an object of its own whose name goes along with the call:
//     auto& reply = OnStringResult::createCallback("delMails", callback);
//     engine::bridge::call(GPSDK, "delMails", ids, reply.object().name(), OnStringResult::METHOD);
// The first answer ends it. It has no time limit.
class StringReply : public Component {
    DESCRIBED(StringReply)
public:
    static constexpr char METHOD[] = "OnResult";

    CallBack_Void_S callback;
    bool autoDestroy = true;

    void OnResult(const std::string& data);

protected:
    void onWake() override;

    // On a new object, named after the tag and the time.
    template <class T> static T& create(const std::string& tag, const CallBack_Void_S& callback) {
        return static_cast<T&>(create(engine::Describe::of<T>(), tag, callback));
    }

private:
    static StringReply& create(const engine::Class& type, const std::string& tag,
                               const CallBack_Void_S& callback);
};

class WQZSDK_StringCallback : public StringReply {
    DESCRIBED(WQZSDK_StringCallback)
public:
    static WQZSDK_StringCallback& createCallback(const std::string& tag, const CallBack_Void_S& callback);
    // Stays, and takes every answer.
    static WQZSDK_StringCallback& createCallbackWithoutNoDestory(const std::string& tag,
                                                                 const CallBack_Void_S& callback);
};

class OnStringResult : public StringReply {
    DESCRIBED(OnStringResult)
public:
    static OnStringResult& createCallback(const std::string& tag, const CallBack_Void_S& callback);
};

// "1" says that the player shared.
class OnShareResult : public Component {
    DESCRIBED(OnShareResult)
public:
    CallBack_Void_B callback;

    void OnResult(const std::string& data);

protected:
    void onWake() override;
};

}
