/*
 * Connects the game with the platform's account class: cancelling an account, reading game info,
 * opening information pages and fetching invitations to other games. Calls that need an answer
 * create a LSDKInterface_StringCallback and pass on its object name, so the reply finds its way
 * back to the lambda. In the editor, game info and invitations come from TestHelper instead.
 * Random text for other uses is made here as well.
 */
#include "game/sdk/common_api.h"

#include "game/sdk/bridge/test_helper.h"

#include "engine/base/date.h"
#include "engine/base/random.h"
#include "engine/device/bridge.h"
#include "engine/device/device.h"

namespace game {

DESCRIBE(LSDKInterface_StringCallback, StringReply)
DESCRIBE(LCommonAPI, void, METHODS(AccountCancellation, GetGameLicense, ShowPersionInfo, ShowSDKInfo))
DESCRIBE(UserJumpAPI, void, METHODS(jumpUserprivacyPage, jumpUserServerPage))

namespace {

// The full Java class name that the bridge looks up; it must match the class in the Android
// package exactly.
constexpr char GPSDK[] = "com.vodur.id.sdks.account.GPSDK";

}

LSDKInterface_StringCallback& LSDKInterface_StringCallback::createCallback(const std::string& tag,
                                                                           const CallBack_Void_S& callback) {
    return create<LSDKInterface_StringCallback>(tag, callback);
}

// --- the game and its player

void LCommonAPI::AccountCancellation(const CallBack_Void_B& callback) {
    // Holds the callback by copy, since the platform may answer long after this function has
    // returned.
    const CallBack_Void_S answer = [callback](const std::string& reply) {
        callback(JsonHelper::ParseToJson(reply).getInt("status") == 1);
    };
    // Where there is no platform to ask, the callback runs before this function returns. The empty
    // reply has no status 1, so it hears false.
    if (engine::device().editor || !engine::bridge::hasClass(GPSDK)) return answer("");
    auto& reply = LSDKInterface_StringCallback::createCallback("AccountCancellation", answer);
    // The Java method is called AccountLogout, unlike the tag of the reply, which only shapes the
    // object's name.
    engine::bridge::call(GPSDK, "AccountLogout", reply.object().name(), StringReply::METHOD);
}

const GameInfo& LCommonAPI::GetGameInfo() {
    // Runs once, on the first call, and the result is kept for the rest of the run. A uid that
    // changes later does not show up here, so the first call must not come before the platform
    // knows the player.
    static const GameInfo info = [] {
        const engine::Value text =
            engine::device().editor
                ? TestHelper::invokeBlock("UTestHelper", "UTest_Utils", "getTestGameInfo", {"GP"})
                : engine::bridge::call(GPSDK, "getGameInfo");
        // Text that is no JSON object becomes null first, so the reads below work on either an
        // object or nothing.
        const engine::Json json = JsonHelper::ParseToJson(text.toText());
        // Filled by position, so this order must follow the fields of GameInfo.
        return GameInfo{json.getInt("appId"), json.getText("channel_id"), json.getInt("version"),
                        json.getText("device"), json.getText("uid")};
    }();
    return info;
}

std::string LCommonAPI::GetGameLicense() {
    // Only the editor shows a text; on a device the result is empty.
    return engine::device().editor ? "备案号-PC测试" : "";
}
void LCommonAPI::ShowPersionInfo(const std::string& nickname) {
    // Unlike the calls above, this goes to the bridge without asking whether the editor is
    // running.
    engine::bridge::call(GPSDK, "openPersonalInfoPage", nickname);
}
void LCommonAPI::ShowSDKInfo() {
    engine::bridge::call(GPSDK, "openSDKListPage");
}

void UserJumpAPI::jumpUserprivacyPage() {
    engine::bridge::call(GPSDK, "openPrivacyPage");
}
void UserJumpAPI::jumpUserServerPage() {
    engine::bridge::call(GPSDK, "openUserServerPage");
}

// --- invitations to other games

std::shared_ptr<LInnerPushModel> LInnerPushModel::parse(const engine::Json& json, LInnerPushType type) {
    auto model = std::make_shared<LInnerPushModel>();
    // Keeps the whole entry, so members not read below can still be reached through the model.
    model->jsonData = json;
    model->mType = type;
    model->imgUrl = json.getText("img_url");
    model->jumpImgUrl = json.getText("jump_img_url");
    model->jumpAddress = json.getText("jump_addr");
    model->sort = json.getInt("sort");
    model->dayPushTimes = json.getInt("day_times");
    model->pushAppPkg = json.getText("package");
    return model;
}

// The callback gets two lists or two nullopts. Nullopts mean that no request was made, and empty
// lists mean that an answer came but offered nothing to show.
void LInnerPushAPI::getInnerPushConfig(const Callback& callback) {
    // Only the editor knows any.
    if (!engine::device().editor) return callback(std::nullopt, std::nullopt);
    auto& reply = LSDKInterface_StringCallback::createCallback(
        "getInnerPushConfig", [callback](const std::string& text) {
            Models icons, posters;
            const engine::Json json = JsonHelper::ParseToJson(text);
            // Leaves out games that are already installed. IsInstalledPkg says false for every
            // package, so at present each object entry is kept.
            const auto read = [&](const char* key, LInnerPushType type, Models& models) {
                for (const engine::Json& entry : json["data"][key].items())
                    if (entry.isObject() && !LSDKHelper::IsInstalledPkg(entry.getText("package")))
                        models.push_back(LInnerPushModel::parse(entry, type));
            };
            // Another status leaves both lists empty, and the callback still runs.
            if (json.getInt("status") == 1) {
                read("icon", LInnerPushType::ICON, icons);
                read("poster", LInnerPushType::Banner, posters);
            }
            callback(icons, posters);
        });
    // Only the name goes into the lambda below. The reply destroys its object after the first
    // answer, so a reference to it could outlive it.
    const std::string name = reply.object().name();
    const bool isSent = TestHelper::invoke("getInnerPushConfig", "GP", {}, [name](const std::string& text) {
        // Takes the same way as a platform answer: the object is found by name and OnResult is
        // called on it. A second answer finds no object and is dropped.
        if (SceneObject* object = SceneObject::find(name)) object->send(StringReply::METHOD, text);
    });
    // Nobody took the request, so the caller is told here; the reply's own callback would not run.
    if (!isSent) callback(std::nullopt, std::nullopt);
}

bool LSDKHelper::IsInstalledPkg(const std::string&) {
    return false;
}

// A len of 0 or less gives an empty string. The random source is seeded on the first call and
// shared by later ones, so two calls continue one sequence instead of starting it again.
std::string LSDKInterfaceUtils::getRndString(int32_t len) {
    // Not of the game's own source: a run with the same seed must not repeat them.
    static engine::RandomSource chance(static_cast<uint64_t>(engine::uniqueTicks()));
    std::string text;
    // The bound 36 must be kept in step with the length of letters.
    for (int32_t i = 0; i < len; ++i) text += letters[chance.range(0, 36)];
    return text;
}

}
