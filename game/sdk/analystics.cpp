/*
 * Passes statistics events from the Analystics front to whichever IAnaly object WQZControl
 * supplies. Analy_GP sends them on to a Java class through the engine bridge, and Analy_Editor
 * swallows them. Init has to reach the Analy_GP object before the first event, because it is what
 * opens the way to Java; events sent earlier are dropped without an error.
 */
#include "game/sdk/analystics.h"

#include "game/sdk/wqz_control.h"

#include "engine/base/describe.h"
#include "engine/device/bridge.h"

namespace game {

// Init is not in this list, so it is reached by a direct C++ call and not through the described
// methods.
DESCRIBE(Analystics, void,
         METHODS(SetFirebaseUserProperty, SendTiktok, SendLog, SendStreamEvent, SendStreamEventJson))

namespace WQZSDKANALY {

class Analy_GP : public IAnaly {
public:
    // The lookup is done once and its answer kept, so later events cost only a test of a bool.
    void Init() override { mJava = engine::bridge::hasClass(Analystics); }
    void SetFirebaseUserProperty(const std::string& key, const std::string& value) override {
        call("setUserProperty", key, value);
    }
    void SendLog(const std::string& category, const std::string& action, const std::string& label) override {
        call("Send", category, action, label);
    }
    void SendStreamEvent(const std::string& eventName, const std::string& param, bool newUserEvent) override {
        // The flag crosses the bridge as an int, true as 1 and false as 0. The Java method has to
        // take an int in that place.
        call("sendStreamEvent", eventName, param, newUserEvent ? 1 : 0);
    }
    void SendStreamEventJson(const std::string& eventName, const std::string& json,
                             bool newUserEvent) override {
        call("sendStreamEventJson", eventName, json, newUserEvent ? 1 : 0);
    }
    void SendTiktok(int32_t type, const std::string& action) override { call("SendTiktok", type, action); }

private:
    // Inside Analy_GP this name hides the outer class Analystics, so the bridge calls here receive
    // the Java class name.
    static constexpr char Analystics[] = "com.vodur.id.sdks.analysis.Analystics";

    // Sends the arguments in the order given, which must match the parameters of the Java method.
    // Without the class nothing is called.
    template <class... T> void call(const char* method, const T&... arguments) {
        if (mJava) engine::bridge::call(Analystics, method, arguments...);
    }

    bool mJava = false; // the class is there
};

// SendTiktok is not overridden, so the empty body in IAnaly serves it.
class Analy_Editor : public IAnaly {
public:
    void Init() override {}
    void SetFirebaseUserProperty(const std::string&, const std::string&) override {}
    void SendLog(const std::string&, const std::string&, const std::string&) override {}
    void SendStreamEvent(const std::string&, const std::string&, bool) override {}
    void SendStreamEventJson(const std::string&, const std::string&, bool) override {}
};

// Returns the interface, so callers need not know the concrete class. The object is fresh, and its
// Init has not run yet.
std::unique_ptr<IAnaly> makeAnaly_GP() {
    return std::make_unique<Analy_GP>();
}
std::unique_ptr<IAnaly> makeAnaly_Editor() {
    return std::make_unique<Analy_Editor>();
}

}

// Like the other forwarders, it asks for the implementation at the time of the call and keeps no
// pointer to it.
void Analystics::Init() {
    WQZControl::getAnalyImpl().Init();
}
void Analystics::SetFirebaseUserProperty(const std::string& key, const std::string& value) {
    WQZControl::getAnalyImpl().SetFirebaseUserProperty(key, value);
}
void Analystics::SendTiktok(int32_t type, const std::string& action) {
    WQZControl::getAnalyImpl().SendTiktok(type, action);
}
void Analystics::SendLog(const std::string& category, const std::string& action, const std::string& label) {
    WQZControl::getAnalyImpl().SendLog(category, action, label);
}
void Analystics::SendStreamEvent(const std::string& eventName, const std::string& param, bool newUserEvent) {
    WQZControl::getAnalyImpl().SendStreamEvent(eventName, param, newUserEvent);
}
void Analystics::SendStreamEventJson(const std::string& eventName, const std::string& json,
                                     bool newUserEvent) {
    WQZControl::getAnalyImpl().SendStreamEventJson(eventName, json, newUserEvent);
}

}
