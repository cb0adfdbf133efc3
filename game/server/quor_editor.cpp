/*
 * Plays the part of a platform's servers in the editor. Some answers are fixed, while the package
 * list and the ranking come from the server named in the options, through the routine post, which
 * runs on QuorlinManager. Those two need QuorlinManager::instance and its quorlinSDK to be set.
 * Name changes go through UServerTest instead.
 */
#include "game/server/quor_editor.h"

#include "game/core/log/log.h"
#include "game/core/tables/file_util.h"
#include "game/sdk/bridge/u_server_test.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"

#include "engine/base/files.h"
#include "engine/base/json.h"
#include "engine/base/options.h"
#include "engine/render/texture.h"
#include "engine/web/web.h"

namespace game {

namespace {

// A failure is one line in the log and an empty text.
std::string textOf(const std::string& address, const engine::web::Request& answer) {
    if (answer.error.empty()) return answer.bytes;
    engine::logWarning(engine::str(address, ": ", answer.error));
    return {};
}

// Takes path and callback by value because the routine is suspended while the request runs, and
// references to the caller's temporaries would dangle by then.
Routine post(std::string path, CallBack_Void_S callback) {
    const std::string server = engine::options::get("user-server");
    if (server.empty()) {
        callback("");
        co_return;
    }
    const auto sdk = QuorlinManager::instance->quorlinSDK;
    const engine::web::Fields form{
        {"app_id", std::to_string(sdk->appId)}, {"channel_id", sdk->getChannelID()}, {"uid", sdk->getUid()}};
    const auto answer = engine::web::post(server + path, form);
    co_await endOf(answer);
    // Called after a failure too, with an empty text, so the callback can't tell a failed request
    // from an empty answer.
    callback(textOf(server + path, *answer));
}

}

void Quor_Editor::doInitQuor(int32_t) {
    Log::d("运维初始化");
}

void Quor_Editor::getPackageListData() {
    const auto manager = QuorlinManager::instance;
    manager->startRoutine(post("/greyfen/getPacksList/", [manager](const std::string& text) {
        // Sent by name to the manager's object, where QuorlinSDK lists a method of that name; a
        // rename has to change both.
        manager->object().send("onGotPackageListData", text);
    }));
}

void Quor_Editor::getGameRank(const CallBack_Void_S& callBack) {
    QuorlinManager::instance->startRoutine(post("/greyfen/getAddRank/?app_id=221", callBack));
}

void Quor_Editor::getBeatRat(int32_t, const CallBack_Void_S& callBack) {
    callBack("43%_124123");
}

std::string Quor_Editor::getUid() {
    // The app id doubles as the user id, so editor sessions with the same appId share one user.
    return std::to_string(QuorlinManager::instance->quorlinSDK->appId);
}
std::string Quor_Editor::getChannelID() {
    return QuorlinManager::instance->quorlinSDK->chanelId;
}
std::string Quor_Editor::getNickName() {
    return "nickname-pc";
}

bool Quor_Editor::UpdateNickName(const std::string& nickName, const std::string& phoneNum,
                                 const CallBack_Void_S& callback) {
    const auto server = UServerTest::Instance();
    if (!server) {
        // Without a test server the caller still gets a reply, and gets it before this method
        // returns false.
        callback(R"({"status":1})");
        return false;
    }
    server->getFromServer_("user/updateUser", {{"nickname", nickName}, {"phone", phoneNum}}, callback);
    return true;
}

int32_t Quor_Editor::getUnReadMailNum() {
    return 1;
}
void Quor_Editor::showMailDialogT() {
    Log::d("显示邮箱");
}

Routine Quor_Editor::LoadActivityIcon(CallBack_Void_S callback) {
    const std::string address = engine::options::get("resource-server") + "/225/img_activity.png";
    const auto answer = engine::web::get(address);
    co_await endOf(answer);
    const auto picture = engine::Texture::decode(textOf(address, *answer));
    // When the bytes are no picture the routine ends without calling callback, and a failed write
    // below does the same.
    if (!picture) co_return;
    const std::string path = PathConfig::getFilePath(ConfigType::IMAGE, "img_activity", true);
    const auto& pixels = picture->pixels();
    const auto* bytes = reinterpret_cast<const char*>(pixels.data());
    // The size is in bytes, not pixels: with 4 bytes a pixel, 100 by 50 pixels make 5000 * 4 =
    // 20000.
    if (engine::files::write(path, {bytes, pixels.size() * sizeof pixels[0]})) callback(path);
}

}
