/*
 * Checks whom GameEventDispatcher calls, in which order, and when changes to its list take effect.
 * Each Listener appends its letter to calls, so the string from dispatch() shows the sequence, and
 * act lets a listener change the list in the middle of a dispatch.
 */
#include "game/core/values/core_events.h"
#include "game/core/values/game_event_dispatcher.h"

#include <gtest/gtest.h>

#include <functional>
#include <stdexcept>

using namespace game;
using engine::Value;

namespace {

std::string calls;

struct Listener {
    char name;
    std::function<void()> act = {};
    void hear(const Value&, const GameEvent&) {
        calls += name;
        if (act) act();
    }
    // Made anew each time, so leave() works only because handlers with the same object and method
    // count as equal.
    OnGameEvent handler() { return {this, &Listener::hear}; }
    void listen(const char* tag = "tag") { GameEventDispatcher::addListener(tag, handler()); }
    void leave(const char* tag = "tag") { GameEventDispatcher::removeListener(tag, handler()); }
};

std::string dispatch(const GameEvent& event = GameEvent("tag")) {
    calls.clear();
    GameEventDispatcher::dispatcherEvent({}, &event);
    return calls;
}

struct EventBus : testing::Test {
    Listener a{'a'}, b{'b'}, c{'c'}, d{'d'};
    void SetUp() override { a.listen(), b.listen(), c.listen(); }
};

}

TEST_F(EventBus, CallsEachOnceInOrder) {
    // Adding a again neither doubles nor moves it.
    a.listen();
    EXPECT_EQ(dispatch(), "abc");
    EXPECT_EQ(dispatch(GameEvent("Tag")), "");
    b.leave();
    b.leave();
    d.leave();
    EXPECT_EQ(dispatch(), "ac");
}

TEST_F(EventBus, ListenersMayChangeTheListMeanwhile) {
    // Nothing changes until the dispatch is over. Then a, b and c are gone and d is in; b stays
    // out although it was added again last.
    a.act = [&] { a.leave(), c.leave(), d.listen(), b.leave(), b.listen(); };
    EXPECT_EQ(dispatch(), "abc") << "those removed are still called, a new one isn't yet";
    EXPECT_EQ(dispatch(), "d") << "removed and added again ends removed";
}

TEST_F(EventBus, ADispatchInsideAnotherAppliesWhatIsRemoved) {
    a.act = [&] {
        c.leave();
        const GameEvent other("nobody listens");
        // Even with no listener for its tag, the inner dispatch carries out the pending removal,
        // so the outer one no longer reaches c.
        GameEventDispatcher::dispatcherEvent({}, &other);
    };
    EXPECT_EQ(dispatch(), "ab");
}

TEST_F(EventBus, AFailingListenerEndsOnlyItsOwnCall) {
    a.act = [&] {
        b.leave();
        throw std::runtime_error("broken");
    };
    EXPECT_EQ(dispatch(), "abc");
    a.act = nullptr;
    EXPECT_EQ(dispatch(), "ac");
}

TEST_F(EventBus, NoEventDoesNothing) {
    a.act = [&] {
        // Had the null event ended the running dispatch, the removal of b would take effect at
        // once and the result would be "ac".
        GameEventDispatcher::dispatcherEvent({}, nullptr);
        b.leave();
    };
    EXPECT_EQ(dispatch(), "abc") << "still the same dispatch";
    EXPECT_EQ(dispatch(), "ac");
}
