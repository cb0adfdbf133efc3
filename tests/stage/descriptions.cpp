/*
 * Puts each component type that can be created on a prototype, clones it and compares the types.
 */
#include "engine/scene/component.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// Templates need this of every component: it can be made, copied with its object, and ended.
TEST(Descriptions, everyComponentCanBeMadeAndCopied) {
    int count = 0;
    for (const Class* type : Class::all()) {
        // The base class itself is left out too.
        if (!type->create || !type->isA(Describe::of<Component>()) || type == &Describe::of<Component>()) continue;
        SCOPED_TRACE(type->name);
        SceneObject& prototype = SceneObject::createPrototype(type->name);
        Component& original = prototype.add(*type);
        EXPECT_EQ(&original.classOf(), type);
        SceneObject& copy = clone(prototype);
        // Stops here on a mismatch, because the next check reads the first component.
        ASSERT_EQ(copy.components().size(), prototype.components().size());
        EXPECT_EQ(&copy.components()[0]->classOf(), type);
        destroyNow(&copy);
        destroyNow(&prototype);
        ++count;
    }
    // Fails if the loop found hardly any types.
    EXPECT_GT(count, 50);
}

}
