/*
 * Feeds damaged text to the readers of outside data and demands that none of them logs an
 * exception. A table pairs each reader with a proper text; damaged() derives the variants, and the
 * test passes them in one after another, looking at the log after each. Some readers are reached
 * by a message to a component, others by calling the parser directly.
 */
#include "game/sdk/bridge/on_play_game_sdk_callback.h"
#include "game/sdk/bridge/sdk_callback_inf.h"
#include "game/sdk/bridge/sdk_link_ui.h"
#include "game/sdk/user.h"
#include "game/sdk/wqzsdk.h"
#include "tests/game/sdk/damaged.h"
#include "tests/game/sdk/platform_test.h"

using namespace game;
using engine::SceneObject;

namespace {

// Every reader of what comes from outside, with a proper text.
struct Reader {
    const char* name;
    const char* proper;
    std::function<void(const std::string&)> read;
};

}

// To a method of a component.
template <class T> std::function<void(const std::string&)> message(const char* method) {
    // Just the pointer is captured, so the method's name must outlive the function, as a literal
    // does. The receiving object is made at the first text and kept for later ones of the same
    // component type; getOrAdd puts the component back if it has gone.
    return [method](const std::string& text) {
        static SceneObject& object = SceneObject::create("Receiver");
        object.getOrAdd<T>();
        object.send(method, text);
    };
}

static const Reader readers[] = {
    {"package list", R"({"status":1,"param":{"a":1,"b":"x","c":[1]}})",
     message<SDKCallbackInf>("onGotPackListData")},
    {"reward", R"({"status":1,"data":["1_2_100","3_-1_0"]})", message<SDKCallbackInf>("giveUserReward")},
    {"cost", "2_50", message<SDKCallbackInf>("reduceUserItems")},
    {"mail count", "3", message<SDKCallbackInf>("onMailCountChanged")},
    {"mode", "3", message<SDKCallbackInf>("UseUIMode")},
    {"common method", R"({"method":"a","param":"b"})", message<SDKCallbackInf>("commonMethod")},
    {"peers", R"({"status":1,"data":"room","ids":"[\"a\",\"b\"]"})",
     message<OnPlayGameSDKCallback>("OnPeerJoined")},
    {"player", R"({"status":1,"data":"{\"playerId\":\"a\",\"displayName\":\"b\"}"})",
     message<OnPlayGameSDKCallback>("OnGetPlayerId")},
    {"nickname", R"({"status":1})",
     [](const std::string& text) {
         // An answer is read only while a request waits for it, so each text needs a new request
         // first. Both WQZSDK::user and the SDKLinkUI object are used unchecked, which is why the
         // test runs WQZSDK::Init and a frame before any reader.
         WQZSDK::user->updateUserInfo("a", "", [](bool, const std::string&) {});
         SceneObject::find("SDKLinkUI")->send("OnResult", text);
     }},
    {"promotion", R"({"id":"5","title":"a","screen":1})",
     [](const std::string& text) { GameShowData::Parse(text); }},
    {"profile", R"({"id":"5","name":"a","score":1})",
     [](const std::string& text) { ThirdUser::Parse(text); }},
};

TEST_F(PlatformTest, NoReaderStumblesOverDamagedData) {
    WQZSDK::Init();
    frames();
    for (const Reader& reader : readers) {
        reader.read(reader.proper);
        for (const std::string& text : damaged(reader.proper)) {
            // Emptied for each text, so that an exception is blamed on the text that caused it.
            // Log lines of other kinds are allowed.
            lines.clear();
            reader.read(text);
            for (const Line& line : lines)
                ASSERT_NE(line.kind, engine::LogKind::Exception) << reader.name << ": " << text << "\n"
                                                                 << line.text;
        }
    }
}
