/*
 * Posts test requests from the editor straight to a configured server and returns the answer as
 * text. onWake registers the component as the shared instance, getFromServer_ starts the work as a
 * routine, and the routine builds the form fields, waits for the post and calls back. Outside the
 * editor it registers nothing and sends nothing.
 */
#include "game/sdk/bridge/u_server_test.h"

#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"

#include "engine/base/log.h"
#include "engine/device/device.h"
#include "engine/web/web.h"

namespace game {

DESCRIBE(UServerTest, Component, FIELDS(mSDKType, version, apiServer, overseasServer))

namespace {

Ref<UServerTest> instance;

}

Ref<UServerTest> UServerTest::Instance() {
    // The hint is logged on each call for as long as no instance is registered.
    if (!instance && engine::device().editor)
        engine::logGame("你可以在场景中挂载UServerTest脚本，用来在PC上测试服务器的一些访问请求,手机无效");
    return instance;
}

void UServerTest::onWake() {
    if (!engine::device().editor) return;
    object().surviveSceneChange();
    // The last component to wake becomes the instance.
    instance = this;
}

// The parameters are taken by value because the routine goes on after its caller has returned;
// references could then point to objects that are gone.
Routine UServerTest::getFromServer(std::string url, std::map<std::string, std::string> datas,
                                   CallBack_Void_S callback) {
    // Ends without calling back, so outside the editor the caller gets no answer at all.
    if (!engine::device().editor || !callback) co_return;
    const std::string& server = mSDKType == USDKType::海外IOS ? overseasServer : apiServer;
    engine::web::Fields fields;
    // Without a manager the request still goes out, just without the channel, app and user fields.
    if (const auto manager = QuorlinManager::Instance()) {
        const auto sdk = manager->quorlinSDK;
        const std::string uid = sdk->getUid();
        fields = {{"channel_id", sdk->getChannelID()},
                  {"app_id", std::to_string(sdk->appId)},
                  {"guid", uid},
                  {"uid", uid}};
    }
    fields.emplace_back("version", version);
    fields.emplace_back("unlock", "1");
    // Appended, not merged: a "version" in datas is sent in addition to the one above.
    fields.insert(fields.end(), datas.begin(), datas.end());
    if (server.empty()) {
        callback("");
        co_return;
    }
    // The two texts are joined as they are, so the server address has to end with its slash.
    auto answer = engine::web::post(server + url, fields);
    co_await endOf(answer);
    if (!answer->error.empty()) engine::logWarning(server + url + ": " + answer->error);
    // A failed request and a missing server address both arrive as empty text; only the log shows
    // the difference.
    callback(answer->error.empty() ? answer->bytes : "");
}

void UServerTest::getFromServer_(const std::string& url, const std::map<std::string, std::string>& datas,
                                 const CallBack_Void_S& callback) {
    startRoutine(getFromServer(url, datas, callback));
}

}
