/*
 * Checks how an Event calls its two kinds of receivers: bindings, which name a described method
 * and are cloned with the component, and handlers, which code adds with += and clear removes.
 */
#include "engine/scene/event.h"
#include "engine/scene/component.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class Dimmer : public Component {
    DESCRIBED(Dimmer)
public:
    Event<float> onDimmed;
    float level = 0;
    int calls = 0;
    void Dim(float to) { level = to; }
    void Count() { ++calls; }
    void Added(float) { ++calls; }
};
// level and calls are not described, so a clone starts with both at 0.
DESCRIBE(Dimmer, Component, FIELDS(onDimmed) METHODS(Dim, Count))

}

TEST(Event, TemplatesBindingsComeFirstAndOutliveHandlersOfTheCode) {
    Dimmer& lamp = SceneObject::create("Dimmer").add<Dimmer>();
    lamp.onDimmed.bindings = {{&lamp, "Dim", {}}, {&lamp, "Count", {}}};
    lamp.onDimmed += Event<float>::Handler(&lamp, &Dimmer::Added);
    lamp.onDimmed(0.5f);
    EXPECT_EQ(lamp.level, 0.5f);
    EXPECT_EQ(lamp.calls, 2);

    Dimmer& copy = cloneOf(lamp);
    copy.onDimmed(0.25f);
    EXPECT_EQ(copy.calls, 1) << "bindings are cloned, handlers are not";
    EXPECT_EQ(copy.level, 0.25f);
    EXPECT_EQ(lamp.level, 0.5f) << "the clone's bindings reach the clone";

    lamp.onDimmed.clear();
    lamp.onDimmed(1);
    // Two calls from before and one from Count: clear dropped Added but kept the bindings.
    EXPECT_EQ(lamp.calls, 3);
    lamp.onDimmed.bindings[1].constant = 3;
    lamp.onDimmed.bindings[0].constant = 0.75f;
    lamp.onDimmed(1);
    EXPECT_EQ(lamp.level, 0.75f) << "a constant takes the argument's place";
}
