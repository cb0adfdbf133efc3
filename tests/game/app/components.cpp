#include "engine/scene/component.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace engine;

// A component may find nothing of what it needs. It may say so; it must not bring the game down.
TEST(Components, StandAloneWithoutHarm) {
    for (const Class* type : Class::all()) {
        if (!type->create || !type->isA(Describe::of<Component>())) continue;
        SCOPED_TRACE(type->name);
        const Ref<SceneObject> object = &SceneObject::create("Player"); // some end it themselves
        object->add(*type);
        frame::advance(0.02f);
        frame::advance(0.02f);
        if (object) destroy(object);
        frame::advance(0.02f);
    }
}
