/*
 * Checks how answers from the phone and the server find their way back into the game. An answer is
 * sent as text to a scene object by name and a method, and arrives with a later frame at the
 * components there, which hand it to a callback. The tests cover how long such receivers live, how
 * their text is turned into messages and results when it is cut off or of the wrong kind, and how
 * sign-in and room events reach a listener. The fixture's send also advances a frame, so an answer
 * has arrived when it returns.
 */
#include "game/sdk/bridge/play_game_api.h"
#include "game/sdk/bridge/sdk_link_ui.h"
#include "game/sdk/bridge/sdk_message.h"
#include "game/sdk/bridge/server_result.h"
#include "game/sdk/bridge/string_reply.h"
#include "game/sdk/bridge/test_helper.h"
#include "tests/game/sdk/platform_test.h"

using namespace game;
using engine::SceneObject;

struct RepliesTest : PlatformTest {
    std::string heard;
    // Answers are joined with semicolons in one string, so their number and order are checked
    // together. The callback writes into the fixture and must not be called after it is gone.
    CallBack_Void_S hear = [this](const std::string& text) { heard += text + ";"; };
};

TEST_F(RepliesTest, OneAnswerEndsAReplyObject) {
    const std::string name = WQZSDK_StringCallback::createCallback("tag", hear).object().name();
    EXPECT_TRUE(name.starts_with("tag_Result_Callback_"));
    // Sent through the bridge directly, because the fixture's own send would advance a frame and
    // hide the delay checked next.
    engine::bridge::send(name, "OnResult", "a");
    EXPECT_EQ(heard, "") << "answers come with a later frame";
    frames();
    EXPECT_EQ(heard, "a;");
    EXPECT_FALSE(SceneObject::find(name));
    // The object went with its first answer; a second one to the same name finds nobody and is
    // dropped quietly.
    send(name, "OnResult", "b");
    EXPECT_EQ(heard, "a;");

    // This kind of receiver stays after an answer and has a name of its own although the tag is
    // the same, so answers to the two can't be mixed up.
    const std::string kept =
        WQZSDK_StringCallback::createCallbackWithoutNoDestory("tag", hear).object().name();
    EXPECT_NE(kept, name);
    send(kept, "OnResult", "c");
    send(kept, "OnResult", "d");
    EXPECT_EQ(heard, "a;c;d;");
}

TEST_F(RepliesTest, SharedReceiverLosesOnlyTheReplyComponents) {
    auto& receiver = SceneObject::create("SDKLinkUI");
    receiver.add<SDKLinkUI>().uploadRankCB = hear;
    receiver.add<OnStringResult>().callback = hear;
    // Two requests wait on one object, and a single answer ends both, hence "both;both;". The
    // object and its SDKLinkUI remain: "late" finds no waiting reply, but scores are still heard,
    // each time one comes.
    receiver.add<OnStringResult>().callback = hear;
    send("SDKLinkUI", "OnResult", "both");
    EXPECT_EQ(heard, "both;both;");
    send("SDKLinkUI", "OnResult", "late");
    send("SDKLinkUI", "OnUploadRankScoreResultReceiver", "score");
    send("SDKLinkUI", "OnUploadRankScoreResultReceiver", "again");
    EXPECT_EQ(heard, "both;both;score;again;");
}

TEST_F(RepliesTest, ShareSaysOneForYes) {
    for (const auto& [text, isShared] : {std::pair{"1", true}, {"0", false}, {"", false}, {"word", false}}) {
        // Being optional, it tells a callback that was never called from one called with false.
        std::optional<bool> result;
        SceneObject::create("Share").add<OnShareResult>().callback = [&](bool v) { result = v; };
        send("Share", "OnResult", text);
        EXPECT_EQ(result, isShared) << text;
        // The object must be gone before the next round creates another of the same name.
        EXPECT_FALSE(SceneObject::find("Share"));
    }
}

TEST_F(RepliesTest, MessagesAreTakenApart) {
    // Status is -1 when the text is no complete object or has no status, and 0 when the status is
    // there but isn't a number. A quoted "1" is read as 1. Data that isn't a string is kept as its
    // JSON text, so 12 becomes "12".
    for (const auto& [text, status, data] : {std::tuple{"", -1, ""},
                                             {"[1]", -1, ""},
                                             {"{\"status\":1", -1, ""},
                                             {"{}", -1, ""},
                                             {R"({"status":"x"})", 0, ""},
                                             {R"({"status":"1","data":"abc"})", 1, "abc"},
                                             {R"({"status":1,"data":12})", 1, "12"},
                                             {R"({"status":1,"data":{"a":[1]}})", 1, R"({"a":[1]})"}}) {
        const SDKMessage message = SDKMessage::Parse(text);
        EXPECT_EQ(message.status, status) << text;
        EXPECT_EQ(message.data, data) << text;
        EXPECT_TRUE(message.values.empty());
    }
    const SDKMessage message = SDKMessage::Parse(R"({"data":"","ids":["a"],"n":5})");
    // Members other than status and data are found by tryGet: the list comes back as its JSON
    // text, 5 as "5", and the missing x as the given default, which together make ["a"]5-.
    EXPECT_EQ(message.tryGet("ids", "-") + message.tryGet("n", "-") + message.tryGet("x", "-"), "[\"a\"]5-");
}

struct Result : BaseResult, IResult {
    // Returns whether the status means success, not whether the text could be read.
    bool Parse(const engine::Json& dict) override {
        ParseFromJson(dict);
        return Success();
    }
};

TEST_F(RepliesTest, ResultsTellNoAnswerFromABadOne) {
    // Status 0 stands for no usable object at all, -1 for an object without a usable status.
    // 3000000000 is above 2147483647, the largest 32-bit value, and so gives -1 too.
    for (const auto& [text, status] : {std::pair{"", 0},
                                       {"[]", 0},
                                       {"null", 0},
                                       {"{", 0},
                                       {"{}", -1},
                                       {R"({"status":1,"msg":"fine"})", 1},
                                       {R"({"status":3000000000})", -1}}) {
        int calls = 0;
        ServerResultCall::Call<Result>(text, [&](const Result& result) {
            ++calls;
            EXPECT_EQ(result.StatusCode(), status) << text;
            EXPECT_EQ(result.Success(), status == 1);
            EXPECT_EQ(result.Msg, status == 1 ? "fine" : "");
        });
        // The callback has to come exactly once even for unreadable text; without this count, the
        // checks inside it could be left out unnoticed.
        EXPECT_EQ(calls, 1);
    }
}

TEST_F(RepliesTest, TestModuleIsOptional) {
    // Without a module, redirect returns false and leaves the callback alone, so the caller can go
    // on with the real request.
    EXPECT_FALSE(TestHelper::redirect("tag", "GP", {}, hear));
    EXPECT_FALSE(TestHelper::getTestConfig());
    std::string asked;
    TestHelper::setModule({[&](const auto& tag, const auto& plat, const auto& datas, const auto& callback) {
                               asked = tag + plat;
                               for (const auto& [key, value] : datas) asked += " " + key + "=" + value;
                               callback("answer");
                           },
                           {},
                           {}});
    EXPECT_TRUE(TestHelper::redirect("tag", "GP", {{"a", "b"}}, hear));
    // The module is given one entry more than the caller passed: server_redirect=1 is added on the
    // way.
    EXPECT_EQ(asked, "tagGP a=b server_redirect=1");
    EXPECT_EQ(heard, "answer;");
}

// Writes down the events the test looks at; those with an empty body leave no trace in heard. join
// puts the peers after the room's name, and gives the name alone when there are none.
struct Room : OnPlayGameListener {
    std::string heard;
    void add(const std::string& text) { heard += text + ";"; }
    static std::string join(const std::string& room, const Ids& ids) {
        std::string text = room;
        for (const std::string& id : ids) text += " " + id;
        return text;
    }
    void OnNoLogin() override { add("no login"); }
    void OnInRoomError() override {}
    void OnRoomCreated(const std::string& id) override { add("created " + id); }
    void OnPeerJoined(const std::string& id, const Ids& ids) override { add("joined " + join(id, ids)); }
    void OnRoomConnecting(const std::string&) override {}
    void OnConnectedToRoom(const std::string&) override {}
    void OnPeersConnected(const std::string&, const Ids&) override {}
    void OnRoomConnected(const std::string&) override {}
    void OnGameStart() override { add("start"); }
    void OnLeftRoom(const std::string&) override {}
    void OnDisconnectedFromRoom(const std::string&) override {}
    void OnPeerLeft(const std::string&, const Ids&) override {}
    void OnPeersDisconnected(const std::string&, const Ids&) override {}
    void OnJoinedRoom(const std::string&) override {}
    void OnError(const std::string& message) override { add("error " + message); }
    void OnMessage(const std::string& id, const std::string& name, const std::string& message) override {
        add(id + "/" + name + " says " + message);
    }
};

TEST_F(RepliesTest, SignsInAndHearsOfItsRoom) {
    std::string signs;
    const CallBack_Void_B sign = [&](bool isIn) { signs += isIn ? "in " : "out "; };
    SignAPI::loginPlayGame(sign);
    frames();
    SignAPI::loginPlayGame({});
    EXPECT_EQ(signs, "in ");
    EXPECT_TRUE(takeCalls().ends_with("doPlayZoredSignManual(\"\")\n"));

    int everybody = 0;
    PlayGameAPI::GameDelegate::OnPeerJoinedDelegate += [&](const auto&, const auto&) { ++everybody; };
    const auto room = std::make_shared<Room>();
    RealGameAPI::startQuickGame(1, 3, room);
    // The name of the object that takes the room's events is the last argument of the newest call,
    // so it must be read before anything else calls the phone.
    const std::string name = engine::bridge::recordedCalls().back().arguments.back().toText();
    frames();
    // The ids are a JSON list inside a string and have to be parsed a second time. A message
    // without them still arrives, with an empty list, just as one without a name gives "a/ says
    // hi".
    send(name, "OnPeerJoined", R"({"data":"r","ids":"[\"a\",\"b\"]"})");
    send(name, "OnPeerJoined", R"({"data":"r"})");
    send(name, "OnMessage", R"({"id":"a","data":"hi"})");
    send(name, "OnGameStart", "");
    EXPECT_EQ(room->heard, "created room1;joined r a b;joined r;a/ says hi;start;");
    // The shared delegate hears both joins beside the room's own listener.
    EXPECT_EQ(everybody, 2);

    // A byte is sent as the one character with that code, not as the digit "7".
    RealGameAPI::sendMessageToRoom(uint8_t{7});
    EXPECT_EQ(engine::bridge::recordedCalls().back().arguments.front().toText(), "\x07");
}
