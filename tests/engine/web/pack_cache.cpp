/*
 * Checks that downloaded packs are kept by address and version, and that answers which aren't
 * packs are not kept. A small local server counts its requests, which shows whether a pack came
 * from it or from what was kept. Requests are finished by waitForAll before their results are
 * read.
 */
#include "engine/web/pack_cache.h"

#include "engine/base/files.h"
#include "tests/engine/web/server.h"

#include <gtest/gtest.h>

#include <atomic>

using namespace engine;

namespace {

class PackServer : public Server {
public:
    // Stops serving while this class's answer and counter still exist; by the time the base
    // destructor runs they are gone.
    ~PackServer() override { stop(); }
    std::atomic<int> asked = 0;

private:
    void answer(int client, const std::string& path, const std::string&) override {
        ++asked;
        // /page is answered with 200 and /gone with 404, both with a body that is no pack, so
        // success alone can't pass for one.
        const std::string bytes = path == "/pack" ? writePack({{"Tale.txt", "once"}}) : "nothing of the kind";
        send(client, head(path == "/gone" ? "404 Not Found" : "200 OK", bytes.size()) + bytes);
    }
};

}

TEST(PackCache, KeepsEachVersionUntilTheNext) {
    files::useFreshPersistentFolder();
    PackServer server;
    const std::string address = server.root + "/pack";
    EXPECT_FALSE(web::isPackKept(address, 1));
    for (int32_t i = 0; i < 2; ++i) {
        const auto request = web::getPack(address, 1);
        ASSERT_TRUE(web::waitForAll(5));
        ASSERT_TRUE(request->isDone);
        ASSERT_TRUE(request->pack) << request->error;
        EXPECT_EQ(request->pack->load<TextFile>("Tale")->bytes, "once");
    }
    // The second round got its pack without asking the server.
    EXPECT_EQ(server.asked, 1);
    // Getting version 2 also drops version 1 of the same address.
    const auto next = web::getPack(address, 2);
    ASSERT_TRUE(web::waitForAll(5));
    EXPECT_TRUE(web::isPackKept(address, 2));
    EXPECT_FALSE(web::isPackKept(address, 1));
}

TEST(PackCache, KeepsNothingThatIsNoPack) {
    files::useFreshPersistentFolder();
    PackServer server;
    for (const std::string path : {"/page", "/gone"}) {
        const auto request = web::getPack(server.root + path, 1);
        ASSERT_TRUE(web::waitForAll(5));
        EXPECT_TRUE(request->isDone);
        EXPECT_EQ(request->pack, nullptr);
        EXPECT_FALSE(request->error.empty());
        EXPECT_FALSE(web::isPackKept(server.root + path, 1));
    }
}
