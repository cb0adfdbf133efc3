/*
 * Checks how the SDK behaves in the editor, where it asks a user server over HTTP or answers by
 * itself. UserServer gives each request the same prepared reply, optionally late or cut short, and
 * keeps the path and form it was asked with. EditorTest sends a request with ask(), lets it finish
 * with wait(), and counts with complaints() what was logged on the way. The server has to exist
 * before startInEditor(), because its constructor sets the addresses that the requests go to.
 */
#include "game/sdk/bridge/u_server_test.h"
#include "game/server/quor_editor.h"
#include "game/server/rank/rank_manager.h"
#include "game/server/server_data.h"
#include "tests/engine/web/server.h"
#include "tests/game/server/server_test.h"

#include "engine/base/options.h"
#include "engine/render/texture.h"
#include "engine/web/web.h"

#include <atomic>
#include <chrono>

using namespace game;

namespace {

// A user server in all its moods.
class UserServer : public Server {
public:
    // Atomic because the test changes it while the server's own thread reads it.
    std::atomic<int> delay = 0; // in milliseconds
    std::string reply, form, path;
    // How much of the reply is really sent; npos sends the whole of it.
    size_t cutOff = std::string::npos;

    UserServer() { engine::options::set("user-server", root), engine::options::set("resource-server", root); }
    // Stops here and not in the base class, since answer() uses members of this class that are
    // gone by the time the base destructor runs.
    ~UserServer() override { stop(); }

private:
    void answer(int client, const std::string& wanted, const std::string& body) override {
        path = wanted;
        form = body;
        std::this_thread::sleep_for(std::chrono::milliseconds(delay));
        // The head always announces the full size. With a reply of 1000 bytes and a cut at 500,
        // the client waits for a half that doesn't come.
        send(client, head("200 OK", reply.size()) + reply.substr(0, cutOff));
    }
};

struct EditorTest : ServerTest {
    std::string heard;

    void ask() {
        // Tells "no answer yet" apart from an empty answer, which is what a failed request gives.
        heard = "nothing";
        sdk().getGameRank([this](const std::string& text) { heard = text; });
    }
    // Once the requests are done, two more frames let their answers reach the callbacks.
    static void wait() {
        EXPECT_TRUE(engine::web::waitForAll(5));
        frames(2);
    }
    // Counts the lines above mere information and clears the log, so each call covers the time
    // since the last one.
    int complaints() {
        int found = 0;
        for (const Line& line : lines) found += line.kind != engine::LogKind::Info;
        lines.clear();
        return found;
    }
};

}

TEST_F(EditorTest, GetsItsPackageListFromTheServer) {
    UserServer server;
    server.reply = R"({"status":1,"param":{"showFinger":1,"LowCountry":0}})";
    startInEditor();
    wait();
    EXPECT_EQ(server.path, "/greyfen/getPacksList/");
    // The editor has no account, so the app's id also stands in as the user's.
    EXPECT_EQ(server.form, engine::str("app_id=", sdk().appId, "&channel_id=&uid=", sdk().appId));
    EXPECT_EQ(ServerData::Dynamicparams.at("showFinger"), "1");
    EXPECT_TRUE(ServerData::GetBoolParam("LowCountry", true)) << "typed reads know nothing here";
}

TEST_F(EditorTest, ABadServerIsOneLineAndAnEmptyAnswer) {
    auto server = std::make_unique<UserServer>();
    startInEditor();
    wait();

    server->reply = "<html>";
    ask();
    wait();
    EXPECT_EQ(heard, "<html>") << "whatever a server says is passed on";
    EXPECT_EQ(server->path, "/greyfen/getAddRank/?app_id=221");

    server->delay = 300;
    lines.clear();
    ask();
    // The answer takes 300 ms, but five frames must pass in under 200, so the request can't be
    // holding them up.
    const auto start = std::chrono::steady_clock::now();
    frames(5);
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::milliseconds(200)) << "no frame waits";
    EXPECT_EQ(heard, "nothing");
    wait();
    EXPECT_EQ(heard, "<html>");
    EXPECT_EQ(complaints(), 0);

    server->delay = 0;
    server->reply = std::string(1000, 'x');
    server->cutOff = 500;
    ask();
    wait();
    EXPECT_EQ(heard, "");
    EXPECT_EQ(complaints(), 1);

    // The option still holds the old address, so this request finds nobody there.
    server.reset();
    ask();
    wait();
    EXPECT_EQ(heard, "");
    EXPECT_EQ(complaints(), 1);

    engine::options::set("user-server", "");
    ask();
    // No wait() is needed: without an address the empty answer comes during the call.
    EXPECT_EQ(heard, "");
    EXPECT_EQ(complaints(), 0) << "there is no server to miss";
}

TEST_F(EditorTest, AnswersTheRestByItself) {
    startInEditor();
    sdk().appId = 225;
    sdk().chanelId = "0000699";
    EXPECT_EQ(sdk().getUid(), "225");
    EXPECT_TRUE(sdk().IsHuaweiChannel());
    EXPECT_EQ(sdk().getUnReadMailNum(), 1);
    bool isFine = false;
    // The result says that no request is under way; the listener has already been told yes during
    // the call.
    EXPECT_FALSE(sdk().UpdateNickName("a", "", [&](bool result) { isFine = result; }));
    EXPECT_TRUE(isFine);
    sdk().getBeatRat(100);
    EXPECT_EQ(RankManager::instance->detail,
              "[000000]你已经超过了全国[ff0000]43%[-]的玩家。\n距离第一名还差124123积分。");
}

TEST_F(EditorTest, FetchesTheActivitysLogo) {
    UserServer server;
    startInEditor();
    // Lets the requests of the start finish before the reply becomes a picture.
    wait();
    server.reply = engine::Texture(4, 4, {1, 2, 3, 255}).toPng();
    QuorlinManager::instance->startRoutine(
        Quor_Editor::LoadActivityIcon([](const std::string& path) { sdk().activityIconPath(path); }));
    wait();
    ASSERT_TRUE(sdk().mTexLogoRes);
    // Blue was 3 in the picture sent, so the logo really came from the server.
    EXPECT_EQ(sdk().mTexLogoRes->pixel(0, 0).b, 3);
}
