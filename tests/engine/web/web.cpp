/*
 * Requests go to a loopback server inside the test process, and the tests pump `web::deliver`,
 * `web::waitForAll` or whole frames until the answers are in. They then look at bytes, status,
 * progress and error. The server's threads and the test steer each other through the atomics of
 * `TestServer`. File addresses, the opener and `Ping` are tried without that server.
 */
#include "engine/web/web.h"

#include "engine/base/files.h"
#include "engine/scene/component.h"
#include "engine/scene/frame.h"
#include "engine/web/ping.h"
#include "tests/engine/web/server.h"

#include <gtest/gtest.h>

#include <atomic>
#include <chrono>
#include <thread>

using namespace engine;

// What the tests ask for: most paths answer with themselves and what was sent.
class TestServer : public Server {
public:
    // The flag has to be set before `stop`, which joins the connection threads: one still held in
    // /slow would never end.
    ~TestServer() override {
        mayGoOn = true;
        stop();
    }
    std::atomic<bool> mayGoOn = false;
    std::atomic<int> waiting = 0, broken = 0;

private:
    // /short promises 100 bytes and sends nine, so its connection closes on an incomplete answer.
    void answer(int client, const std::string& path, const std::string& body) override {
        if (path == "/missing")
            send(client, head("404 Not Found", 4) + "gone");
        else if (path == "/short")
            send(client, head("200 OK", 100) + "only this");
        else if (path == "/moved")
            send(client, "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nContent-Length: 0\r\n\r\n");
        else if (path == "/slow") {
            // Five of the ten promised bytes go out before the wait, which holds a client at a
            // progress of 0.5 for as long as the test likes.
            send(client, head("200 OK", 10) + "12345");
            ++waiting;
            while (!mayGoOn) std::this_thread::sleep_for(std::chrono::milliseconds(1));
            if (!send(client, "67890")) ++broken;
        } else {
            const std::string text = path + "|" + body;
            send(client, head("200 OK", text.size()) + text);
        }
    }
};

namespace {

class Reader : public Component {
    DESCRIBED(Reader)
public:
    std::string text;
    Routine Read(std::string address) {
        const auto answer = web::get(address);
        // The routine sleeps here until the request is done. One that is stopped meanwhile never
        // reaches the line that changes `text`.
        co_await endOf(answer);
        text += answer->bytes;
    }
};
DESCRIBE(Reader, Component, FIELDS(text))

bool waitUntil(auto condition) {
    // The sleeps alone allow about five seconds. The condition is asked once more after the loop,
    // so that success in the last round still counts.
    for (int i = 0; i < 5000 && !condition(); ++i) {
        web::deliver();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return condition();
}
}

TEST(Web, AnswersOnTheMainThreadInsideDeliver) {
    TestServer server;
    std::string seen;
    const auto main = std::this_thread::get_id();
    web::get(server.root + "/a b/я?x=1", [&](const web::Request& request) {
        EXPECT_EQ(std::this_thread::get_id(), main);
        EXPECT_EQ(request.error, "");
        seen = request.bytes;
    });
    // Time enough for the server to answer, but nobody calls `deliver` meanwhile, so the callback
    // must not have run.
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    EXPECT_EQ(seen, "");
    ASSERT_TRUE(web::waitForAll(5));
    // The space and the letter я arrive percent-encoded as UTF-8, while the slashes, ? and = of
    // the address stay as they are. Nothing follows the bar because a GET sends no body.
    EXPECT_EQ(seen, "/a%20b/%D1%8F?x=1|");

    const auto form = web::post(server.root + "/form", {{"z", "1 & 2"}, {"a", ""}, {"имя", "x=y"}});
    ASSERT_TRUE(web::waitForAll(5));
    // The fields keep their order. Inside a value & and = are encoded too, or "x=y" would read as
    // another pair; an empty value leaves "a=".
    EXPECT_EQ(form->bytes, "/form|z=1%20%26%202&a=&%D0%B8%D0%BC%D1%8F=x%3Dy");
    EXPECT_EQ(form->status, 200);
    EXPECT_EQ(form->progress, 1.0f);
}

TEST(Web, SeveralAtOnceWithProgressAndCancelling) {
    TestServer server;
    int called = 0;
    const auto slow = web::get(server.root + "/slow");
    const auto cancelled = web::get(server.root + "/slow", [&](const web::Request&) { ++called; });
    web::get(server.root + "/slow"); // held by nobody
    const auto quick = web::get(server.root + "/quick");
    // That the quick one is done while others are held shows that requests don't queue behind each
    // other.
    ASSERT_TRUE(waitUntil([&] { return quick->isDone && slow->progress == 0.5f && server.waiting >= 2; }));
    EXPECT_FALSE(slow->isDone);
    cancelled->cancel();
    EXPECT_TRUE(cancelled->isDone) << "a routine that waits for it goes on";
    server.mayGoOn = true;
    ASSERT_TRUE(waitUntil([&] { return slow->isDone; }));
    EXPECT_EQ(slow->bytes, "1234567890");
    EXPECT_EQ(called, 0);
}

TEST(Web, SaysWhatWentWrong) {
    TestServer server;
    const auto missing = web::get(server.root + "/missing"), torn = web::get(server.root + "/short"),
               moved = web::get(server.root + "/moved"), refused = web::get("http://127.0.0.1:1/"),
               strange = web::get("ftp://127.0.0.1/x"), empty = web::get(""),
               none = web::get("file:///no/such/file");
    ASSERT_TRUE(web::waitForAll(10));
    // A 404 counts as an error, yet its body is kept.
    EXPECT_EQ(missing->status, 404);
    EXPECT_EQ(missing->bytes, "gone");
    for (const auto& request : {missing, torn, moved, refused, strange, empty, none}) {
        EXPECT_TRUE(request->isDone);
        EXPECT_NE(request->error, "");
    }
    EXPECT_EQ(moved->bytes, "") << "no server may point to local files";
}

TEST(Web, ReadsFileAddresses) {
    files::useFreshPersistentFolder();
    // The length is given because the bytes begin with a zero, where a plain C string would end.
    const std::string file = files::persistentFolder() + "/a 包.bin", bytes("\0\xFF", 2);
    ASSERT_TRUE(files::write(file, bytes));
    // Two or three slashes before the path must lead to the same file, even with a space and a
    // Chinese letter left unencoded.
    const auto plain = web::get("file://" + file), doubled = web::get("file:///" + file);
    ASSERT_TRUE(web::waitForAll(5));
    EXPECT_EQ(plain->bytes, bytes) << plain->error;
    EXPECT_EQ(doubled->bytes, bytes) << doubled->error;
    // The limit of one byte is below the file's two, and nothing of the file is handed over.
    const auto tooLong = web::get("file://" + file, {}, 1);
    ASSERT_TRUE(web::waitForAll(5));
    EXPECT_EQ(tooLong->error, "the answer is longer than 1 bytes");
    EXPECT_EQ(tooLong->bytes, "");
}

TEST(Web, ARoutineWaitsForItsAnswer) {
    TestServer server;
    Reader& reader = SceneObject::create("a").add<Reader>();
    reader.startRoutine(reader.Read(server.root + "/x"));
    const RoutineHandle stopped = reader.startRoutine(reader.Read(server.root + "/y"));
    // Stopped before a frame has passed, so "/y|" must not turn up in the text.
    stopped.stop();
    for (int i = 0; i < 5000 && reader.text.empty(); ++i) {
        frame::advance(0.02f);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_EQ(reader.text, "/x|");
    EXPECT_TRUE(web::waitForAll(0)) << "the stopped one is gone too";
}

TEST(Web, OpensOnlyWebAddresses) {
    // Static, so that the opener reaches it without a capture and it outlives the test.
    static std::string opened;
    web::setOpener([](const std::string& address) { opened += address; });
    web::open("https://example.org/a");
    web::open("/etc/passwd");
    web::open("--help");
    EXPECT_EQ(opened, "https://example.org/a");
}

TEST(Ping, TellsTheLivingFromTheDead) {
    // The ending .invalid is reserved and never resolves. A negative time stands for no reply.
    const Ping here("127.0.0.1"), nowhere("no-such-machine.invalid");
    ASSERT_TRUE(waitUntil([&] { return here.isDone() && nowhere.isDone(); }));
    EXPECT_GE(here.time(), 0);
    EXPECT_LT(nowhere.time(), 0);
}
