/*
 * Loads an object template from XML, clones it and checks with rays and lookups that the
 * attributes reached the colliders, the body and the controller.
 */
#include "engine/physics/body.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/physics.h"
#include "tests/engine/resources/content.h"

using namespace engine;

class PhysicsTemplates : public ContentTest {};

TEST_F(PhysicsTemplates, FillEveryCollider) {
    write("Hall.xml", R"(<object>
    <BoxCollider center="0 1 0" size="4 2 4" isTrigger="true"/>
    <Body usesGravity="false" mass="2"/>
    <object name="Ball" position="10 0 0"><SphereCollider radius="2"/></object>
    <object name="Log" position="20 0 0"><CapsuleCollider direction="X" height="6" radius="1"/></object>
    <object name="Walker"><CharacterController radius="0.4" height="1.8" center="0 0.9 0" skinWidth="0.05"/></object>
</object>)");
    const auto hall = resources::loadTemplate("Hall");
    ASSERT_TRUE(hall) << takeErrors();
    SceneObject& copy = clone(*hall);
    EXPECT_EQ(takeErrors(), "");
    // Height of the first surface below y = 9, or -9 where the ray meets nothing.
    const auto heightAt = [](float x, float z) {
        physics::Hit hit;
        return physics::raycast({{x, 9, z}, {0, -1, 0}}, 20, hit) ? hit.point.y : -9;
    };
    // Each point lies just inside a shape's edge: the box reaches to 2 at full height 2, and the
    // log's straight part to 20 + 6 / 2 - 1 = 22.
    EXPECT_FLOAT_EQ(heightAt(1.9f, 1.9f), 2);
    EXPECT_FLOAT_EQ(heightAt(10, 0), 2);
    EXPECT_FLOAT_EQ(heightAt(21.9f, 0), 1);
    EXPECT_TRUE(copy.get<Collider>()->isTrigger());
    // The controller sits on the child Walker, so it is looked up below the copy.
    EXPECT_FLOAT_EQ(copy.getBelow<CharacterController>()->skinWidth, 0.05f);
}
