/*
 * Runs a small HTTP server with a slow, a failing, a cut-off and a normal answer, and checks that
 * UServerTest keeps the frames going while it waits. A failed request reaches its callback as an
 * empty answer and is not left without one.
 */
#include "game/sdk/bridge/u_server_test.h"
#include "tests/engine/web/server.h"
#include "tests/game/sdk/platform_test.h"

#include "engine/device/device.h"
#include "engine/web/web.h"

#include <atomic>

using namespace game;

class AccountServer : public Server {
public:
    ~AccountServer() override {
        // The /slow answer loops until this is set, so it has to be released before the server is
        // stopped. Stopping here, and not in the base class, ends the answers while this class's
        // members still exist.
        mayGoOn = true;
        stop();
    }
    std::atomic<bool> mayGoOn = false;

private:
    void answer(int client, const std::string& path, const std::string& body) override {
        // For /torn the head announces 100 bytes but 9 follow. Paths without a case of their own
        // get their request body back, which lets the test read what was sent.
        if (path == "/down")
            send(client, head("500 Broken", 5) + "stack");
        else if (path == "/torn")
            send(client, head("200 OK", 100) + "{\"status\"");
        else if (path == "/slow") {
            while (!mayGoOn) std::this_thread::sleep_for(std::chrono::milliseconds(1));
            send(client, head("200 OK", 4) + "late");
        } else
            send(client, head("200 OK", body.size()) + body);
    }
};

TEST_F(PlatformTest, TestRequestsNeverBlockAndFailQuietly) {
    engine::device().editor = true;
    AccountServer server;
    auto& test = engine::SceneObject::create("Test").add<UServerTest>();
    std::string heard;
    const auto ask = [&](const std::string& path) {
        test.getFromServer_(
            path, {{"phone", "1"}, {"nickname", "a b"}},
            [&heard, path](const std::string& answer) { heard += path + "=" + answer + ";"; });
    };
    ask("user/updateUser");
    frames();
    EXPECT_EQ(heard, "user/updateUser=;") << "without an address";
    heard.clear();

    test.apiServer = server.root + "/";
    ask("slow");
    ask("down");
    ask("torn");
    ask("user/updateUser");
    // Gives the normal answer at least two seconds, while /slow is still held back by the server.
    for (int i = 0; i < 2000 && heard.find("updateUser") == heard.npos; ++i) {
        frames();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_EQ(heard.find("slow"), heard.npos) << "the frames went on meanwhile";
    server.mayGoOn = true;
    ASSERT_TRUE(engine::web::waitForAll(10));
    frames(3);
    EXPECT_NE(heard.find("down=;"), heard.npos);
    EXPECT_NE(heard.find("torn=;"), heard.npos);
    EXPECT_NE(heard.find("slow=late;"), heard.npos);
    // version and unlock are put before the caller's own fields, and the space in the nickname is
    // sent as %20.
    EXPECT_NE(heard.find("version=1&unlock=1&nickname=a%20b&phone=1;"), heard.npos) << heard;
    EXPECT_EQ(count(server.root + "/down"), 1) << "one line for each failure";
}
