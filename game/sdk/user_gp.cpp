/*
 * Carries account calls to one Java class and brings the answers back. doInit looks for that class
 * and sets mJava, and the private call() sends nothing while it is unset, so doInit has to come
 * first. Direct answers come as an engine::Value that each method converts. Other answers need a
 * receiver in the scene: either a new object whose name is sent along, or the shared SDKLinkUI,
 * which must exist by then.
 */
#include "game/sdk/bridge/sdk_callback.h"
#include "game/sdk/bridge/sdk_callback_inf.h"
#include "game/sdk/bridge/sdk_getter.h"
#include "game/sdk/bridge/sdk_link_ui.h"
#include "game/sdk/bridge/string_reply.h"
#include "game/sdk/user.h"
#include "game/sdk/wqz_control.h"
#include "game/sdk/wqzsdk.h"

#include "engine/base/json.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/bridge.h"
#include "engine/device/device.h"
#include "engine/input/screen.h"

namespace game {

namespace {

constexpr char GPSDK[] = "com.vodur.id.sdks.account.GPSDK";

// A reply object with a fixed name.
template <class T> T& replyNamed(const char* name) {
    // The caller sets the callback on the component first and then passes the object's name to the
    // platform, so that the answer can be addressed to it.
    return SceneObject::create(name).add<T>();
}

}

// Asks the platform. Until it has started, nothing is asked and the answers are neutral.
class User_GP : public IUser {
public:
    // WQZSDK::mInf must be set by now, since it is copied into the receiver here; WQZSDK::Init
    // does so before it starts the user.
    void doInit(const Ref<SDKCallbackInf>& callback) override {
        this->callback = callback;
        // Has to precede initAPI, because call() drops everything while mJava is false.
        mJava = engine::bridge::hasClass(GPSDK);
        callback->callback = WQZSDK::mInf;
        const auto size = engine::screen::size();
        // 1920 by 1080 gives true; a square screen gives false, as the comparison is strict.
        const bool isHorizontal = size.y < size.x;
        engine::logGame(engine::str("width=", size.x));
        engine::logGame(engine::str("height=", size.y));
        engine::logGame(engine::str("isHorizontal=", isHorizontal));
        auto& getter = callback->object().getOrAdd<SDKGetterInf>();
        call("initAPI", engine::bridge::currentActivity, isHorizontal, &getter, callback->object().name());
    }

    std::string getNickName() override { return call("getNickName").toText(); }
    std::string getChannelId() override { return call("getChannelId").toText(); }
    std::string getUid() override { return call("getUid").toText(); }
    std::string getHelp() override { return call("gethelpstr").toText(); }
    std::string getAbout() override { return call("getaboutstr").toText(); }
    // Country and language come from the engine's device record, so they don't depend on the Java
    // class.
    std::string getCountry() override { return engine::device().countryCode; }
    std::string getLanguage() override { return engine::device().languageCode; }
    int32_t getNeverReadMailNum() override { return call("getNeverReadMailNum").toInt(); }
    bool isInstallFB() override { return call("isInstallFB").toBool(); }
    bool getActivityPage() override { return call("getActivityPage").toBool(); }

    void getAdPage() override { call("getAdPage"); }
    // Platforms differ: without arguments, with an empty list of them, or with an action. This bridge has one
    // way for the first two.
    void showMailDialog() override {
        if (!mJava) return;
        // Uses callOrThrow because the outcome decides whether the next form is tried. Each
        // failure is logged under its own prefix, and after the third nothing more is done.
        const auto isDone = [](const char* error, std::vector<engine::Value> arguments) {
            try {
                engine::bridge::callOrThrow({GPSDK, "showMailDialog", std::move(arguments)});
                return true;
            } catch (const std::exception& e) {
                engine::logInfo(engine::str(error, e.what()));
                return false;
            }
        };
        if (isDone("showMailDialog Err: ", {}) || isDone("showMailDialog Err2: ", {})) return;
        // The member callback is set here: mJava becomes true only in doInit, after the member is
        // stored.
        isDone("showMailDialog Err3: ", {engine::Value(&callback->object().getOrAdd<SDKAction>())});
    }
    void showActivityDialog() override { call("showActivityDialog"); }
    void jumpToGP() override { call("jumpToGP"); }
    void showGoogleReviewPage() override { call("showGoogleReviewPage"); }
    void sendJoinGroupPageShow() override { call("sendJoinGroupPageShow"); }
    void exitGame() override { call("exitGame"); }
    void jumpToFBPage(const std::string& url) override { call("jumpToFBPage", url); }
    void showToast(const std::string& msg) override { call("showToastT", msg); }
    void showTestToast(const std::string& message) override { call("showTestToast", message); }
    void showTipsDialog(const std::string& msg) override { call("showDialog", msg); }
    void requestPermission(const std::string& name) override { call("requestPermission", name); }

    void updateUserInfo(const std::string& nickname, const std::string& phone) override {
        if (!mJava) return;
        // Without this object the request still goes out, but no reply component is set up. The
        // lambda holds this, so the implementation must outlive the request.
        if (SceneObject* receiver = SceneObject::find("SDKLinkUI"))
            receiver->add<OnStringResult>().callback = [this](const std::string& reply) {
                updateUserInfoResultCallback(reply);
            };
        // The platform takes the phone before the nickname, the reverse of this method's order.
        call("updateUserInfo", phone, nickname, OnStringResult::METHOD);
    }

    void getMailList(const CallBack_Void_S& callback) override {
        // An empty text is the answer at once, whereas the other requests with a callback return
        // without calling it.
        if (!mJava) return callback("");
        auto& reply = replyNamed<OnStringResult>("getMailList_Callback_");
        reply.callback = callback;
        call("getAllMailListT", reply.object().name());
    }

    bool delMail(const std::string& mailIds, const std::string& objectName,
                 const std::string& methodName) override {
        call("delMails", mailIds, objectName, methodName);
        // call() did nothing if mJava is false, so the flag doubles as the sign that the request
        // went out.
        return mJava;
    }

    void sendGameRequest(const std::string& message, const CallBack_Void_I& callbacks) override {
        if (!mJava) return;
        auto& reply = replyNamed<OnStringResult>("App_Request_Facebook_Callback_");
        // The count comes as text: "3" gives 3, and a text that isn't a number gives 0.
        reply.callback = [callbacks](const std::string& count) { callbacks(engine::parseInt(count, 0)); };
        call("sendGameRequest", reply.object().name(), message);
    }

    void shareFackbook(const CallBack_Void_B& result, const std::string& imagePath) override {
        if (!mJava) return;
        auto& reply = replyNamed<OnShareResult>("Share_Facebook_Callback_");
        reply.callback = result;
        call("shareFBWithCallback", reply.object().name(), false, imagePath);
    }

    void uploadRankScore(int32_t score, const CallBack_Void_S& callback) override {
        if (!mJava) return;
        // SDKLinkUI has one slot for this, so a second upload replaces the callback of the first.
        if (const auto receiver = SDKLinkUI::Instance()) receiver->uploadRankCB = callback;
        call("uploadRankScoreT", score, "OnUploadRankScoreResultReceiver");
    }

    void getRankData(const CallBack_Void_S& callback) override {
        if (!mJava) return;
        if (const auto receiver = SDKLinkUI::Instance()) receiver->getRanksDataCB = callback;
        call("getRanksDataT", "OnGetRankDataResultReceiver");
    }

    std::string getRemoteStringParam(const std::string& key, const std::string& defaultVal) override {
        // The default is chosen here, because an empty Value from call() would lose it.
        return mJava ? call("getRemoteStringParam", key, defaultVal).toText() : defaultVal;
    }
    bool getRemoteBooleanParam(const std::string& key, bool defaultVal) override {
        return mJava ? call("getRemoteBooleanParam", key, defaultVal).toBool() : defaultVal;
    }
    int64_t getRemoteLongParam(const std::string& key, int64_t defaultVal) override {
        return mJava ? call("getRemoteLongParam", key, defaultVal).toLong() : defaultVal;
    }
    double getRemoteDoubleParam(const std::string& key, double defaultVal) override {
        return mJava ? call("getRemoteDoubleParam", key, defaultVal).toDouble() : defaultVal;
    }

    // Sends an empty second text, so that this form and the one with datas use the same Java
    // method.
    void sendFBEvent(const std::string& eventName) override { call("sendFBEvent", eventName, ""); }
    void sendFBEvent(const std::string& eventName, const Datas& datas) override {
        engine::Json json = engine::Json::object();
        // The pair "fb_level" and "12" becomes {"fb_level":"12"}; values stay texts.
        for (const auto& [key, value] : datas) json[key] = value;
        call("sendFBEvent", eventName, json.text());
    }
    void sendFBEvent(const std::string& eventName, double value) override {
        call("sendFBValueEvent", eventName, value);
    }

    void SetParamJson(int32_t score, int32_t levelMax, const std::string& itemStr) override {
        call("setPlayerScore", score);
        call("setPlayerLevel", levelMax);
        call("setPlayerDropCount", itemStr);
    }

private:
    template <class... T> engine::Value call(const char* method, T&&... arguments) {
        return mJava ? engine::bridge::call(GPSDK, method, std::forward<T>(arguments)...) : engine::Value();
    }

    bool mJava = false; // the class is there
    Ref<SDKCallbackInf> callback;
};

std::unique_ptr<IUser> makeUser_GP() {
    return std::make_unique<User_GP>();
}

}
