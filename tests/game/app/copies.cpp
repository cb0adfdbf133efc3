/*
 * Puts each component class that can be created on a prototype, clones that, and expects the
 * copy's first component to be of the very same class, not a base of it.
 */
#include "engine/scene/component.h"

#include <gtest/gtest.h>

using namespace engine;

// Templates need this of every component.
TEST(Components, CanBeCopied) {
    for (const Class* type : Class::all()) {
        if (!type->create || !type->isA(Describe::of<Component>())) continue;
        SCOPED_TRACE(type->name);
        SceneObject& prototype = SceneObject::createPrototype(type->name);
        prototype.add(*type);
        SceneObject& copy = clone(prototype);
        ASSERT_FALSE(copy.components().empty());
        EXPECT_EQ(&copy.components()[0]->classOf(), type);
        destroyNow(&copy);
        destroyNow(&prototype);
    }
}
