/*
 * Checks how a delegate keeps its list of handlers and how it and `Ref` notice that an object is
 * gone. Handlers bound to a method carry their owner, and owners derive from `engine::Object`,
 * which is what lets a dead one be skipped instead of called.
 */
#include "engine/base/delegate.h"

#include <gtest/gtest.h>

#include <memory>
#include <string>

using engine::Delegate;

namespace {

struct Listener : engine::Object {
    std::string heard;
    void hear(int n) { heard += std::to_string(n); }
    int twice(int n) { return n * 2; }
};

void shout(int) {}

}

TEST(Delegate, KnowsOwnerAndMethod) {
    Listener a, b;
    Delegate<void(int)> event;
    // Calling an empty delegate does nothing.
    event(1);
    event += {&a, &Listener::hear};
    // The same owner and method are already in the list, so nothing is added and `a` hears 2 once.
    // `b` with the same method counts as another handler.
    event.addOnce({&a, &Listener::hear});
    event += {&b, &Listener::hear};
    event += shout;
    event(2);
    EXPECT_EQ(a.heard, "2");
    EXPECT_TRUE(event.has(shout));
    event -= {&a, &Listener::hear};
    event(3);
    EXPECT_EQ(a.heard, "2");
    EXPECT_EQ(b.heard, "23");
}

TEST(Delegate, SkipsTheGoneAndTheFailing) {
    auto gone = std::make_unique<Listener>();
    Listener last;
    Delegate<int(int)> event{gone.get(), &Listener::twice};
    event += [](int) -> int { throw std::runtime_error("on purpose"); };
    event += {&last, &Listener::twice};
    gone.reset();
    // The first handler's owner is gone and the second throws; neither stops the call, and the
    // result is the last one's, 4 * 2.
    EXPECT_EQ(event(4), 8);
    Delegate<int(int)> onlyGone;
    {
        Listener brief;
        onlyGone = {&brief, &Listener::twice};
        EXPECT_TRUE(bool(onlyGone));
    }
    EXPECT_FALSE(bool(onlyGone));
    // With no live handler left the result is the default value, 0.
    EXPECT_EQ(onlyGone(1), 0);
}

TEST(Delegate, HandlersMayChangeTheListWhileItIsCalled) {
    Listener a;
    Delegate<void(int)> event;
    // The handler removes itself while it runs and then uses its capture again, so it has to stay
    // alive until it returns. The listener must hear each call once, not from both the old list
    // and the new.
    event += [&](int) {
        event = nullptr;
        event += {&a, &Listener::hear};
    };
    event += {&a, &Listener::hear};
    event(1);
    event(2);
    EXPECT_EQ(a.heard, "12");
}

TEST(Ref, ReadsAsNoneOnceItsTargetIsGone) {
    engine::Ref<Listener> ref;
    EXPECT_THROW(ref->hear(1), engine::Missing);
    {
        Listener target;
        ref = &target;
        EXPECT_EQ(ref, &target);
    }
    // May get the address of the dead target, so a `Ref` cannot go by the address alone.
    Listener inTheSameSlot;
    EXPECT_EQ(ref, nullptr);
    try {
        ref->hear(1);
        FAIL();
    } catch (const engine::Missing& error) {
        EXPECT_NE(std::string(error.what()).find("Listener"), std::string::npos);
    }
}
