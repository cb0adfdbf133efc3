/*
 * Tests what the engine knows of the device and how it exchanges calls with the platform. Outgoing
 * calls go through bridge::call to the services that are set, and give a neutral value when
 * nothing answers. Incoming messages are queued by bridge::send, from whichever thread, and reach
 * components by object and method name when a frame advances.
 */
#include "engine/device/device.h"
#include "engine/device/bridge.h"

#include "engine/base/files.h"
#include "engine/scene/component.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <stdexcept>
#include <thread>

#include <sys/wait.h>
#include <unistd.h>

using namespace engine;

namespace {

// Collects what the listener received, in order of arrival, each entry followed by a space.
std::string seen;

class Listener : public Component {
    DESCRIBED(Listener)
public:
    void On(const std::string& text) {
        seen += text + " ";
        if (text != "fail") return;
        // Sent while messages are being delivered, so it has to wait for the next frame.
        bridge::send("Listener", "On", "later");
        throw std::runtime_error("on purpose");
    }
    void Plain() { seen += "plain "; }
};
// Messages find their methods by these names, so a method left out here would not be reached.
DESCRIBE(Listener, Component, METHODS(On, Plain))

}

TEST(Device, KnowsTheMachine) {
    ::setenv("LC_ALL", "zh_TW.UTF-8", 1);
    // Both come from the locale set above: zh_TW gives the language and the country.
    EXPECT_EQ(device().language, Language::ChineseTraditional);
    EXPECT_EQ(device().countryCode, "TW");
    EXPECT_GT(device().memory, 100);
    EXPECT_FALSE(device().model.empty());
    EXPECT_FALSE(device().editor);
    // An unknown profile is refused with false.
    EXPECT_FALSE(useProfile("other"));
    EXPECT_EQ(device().channel, "gp");
    EXPECT_TRUE(useProfile("ios"));
    EXPECT_EQ(device().platform, Platform::IOS);
    device().networkOverride = Network::None;
    EXPECT_EQ(device().network(), Network::None);
}

TEST(Device, KeepsItsIdFromStartToStart) {
    files::useFreshPersistentFolder();
    // Each child is a start of its own.
    const auto idOfAStart = [] {
        int ends[2];
        EXPECT_EQ(::pipe(ends), 0);
        const pid_t child = ::fork();
        if (child == 0) {
            // The parent never asks for the id itself, since a forked child would inherit whatever
            // the parent holds in memory.
            const std::string id = device().id();
            ::_exit(::write(ends[1], id.data(), id.size()) != static_cast<ssize_t>(id.size()));
        }
        ::close(ends[1]);
        // Zeroed, so the 32 characters read below end in a terminator.
        char id[100]{};
        EXPECT_EQ(::read(ends[0], id, sizeof id), 32);
        ::close(ends[0]);
        ::waitpid(child, nullptr, 0);
        return std::string(id);
    };
    const std::string first = idOfAStart();
    EXPECT_EQ(idOfAStart(), first);
    // The id lives in this file, so the next start has to make a new one.
    files::remove(files::persistentFolder() + "/device-id");
    EXPECT_NE(idOfAStart(), first);
}

TEST(Bridge, CallsWhatAnswersAndStaysNeutralOtherwise) {
    struct Shop : bridge::Services {
        bool hasClass(std::string_view name) const override { return name == "shop.Main"; }
        Value call(const bridge::Call& call) override {
            if (call.method == "fail") throw std::runtime_error("no");
            return call.arguments.at(0).toInt() + call.arguments.at(1).toInt();
        }
    };
    bridge::recordCalls();
    // The neutral value reads as 0, as empty text or as false.
    EXPECT_EQ(bridge::call("shop.Main", "add", 2, 3).toInt(), 0) << "nothing stands behind it yet";
    bridge::setServices(std::make_shared<Shop>());
    // The text "3" is converted by toInt in the service: 2 + 3 = 5.
    EXPECT_EQ(bridge::call("shop.Main", "add", 2, "3").toText(), "5");
    EXPECT_EQ(bridge::call("shop.Main", "fail").toText(), "");
    EXPECT_FALSE(bridge::call("shop.Other", "add", 2, 3).toBool());
    // Calls that nobody answered or that threw are recorded too.
    ASSERT_EQ(bridge::recordedCalls().size(), 4u);
    EXPECT_EQ(bridge::recordedCalls()[1].arguments[1].toText(), "3");
}

TEST(Bridge, DeliversMessagesOnALaterFrameInOrder) {
    SceneObject::create("Listener").add<Listener>();
    // Joined before the frame advances, so every message is already waiting by then.
    std::thread([] {
        bridge::send("Listener", "On", "1");
        bridge::send("Nobody", "On", "x");
        bridge::send("Listener", "none", "x");
        bridge::send("Listener", "On", "fail");
        bridge::send("Listener", "Plain", "x");
    }).join();
    EXPECT_EQ(seen, "");
    frame::advance(0.02f);
    // Unknown receivers and methods are skipped, the exception after "fail" does not hold up
    // "plain", and Plain is called without the text it has no parameter for.
    EXPECT_EQ(seen, "1 fail plain ");
    frame::advance(0.02f);
    EXPECT_EQ(seen, "1 fail plain later ");
}
