/*
 * Builds small scenes in memory, gives their objects the game's components and checks the pose,
 * material, renderer or trail that results. Time is moved by hand through step(), whose default
 * frame of 0.02 s makes 50 frames one second, so an expected number follows from a speed and a
 * count of frames. Weather is a singleton made for these cases.
 */
#include "game/core/widgets/tobrin_animator.h"
#include "game/core/widgets/tobrin_follow.h"
#include "game/core/widgets/tobrin_instance_mono.h"
#include "game/core/widgets/tobrin_look_at.h"
#include "game/core/widgets/tobrin_mono_move.h"
#include "game/core/widgets/tobrin_mono_rotation.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/core/widgets/tobrin_render_queue.h"
#include "game/core/widgets/tobrin_sorting_order.h"
#include "game/core/widgets/tobrin_uv_anim.h"
#include "game/core/widgets/trail_renderer_clear.h"

#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/render/texture.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

void step(int frames = 1, float seconds = 0.02f) {
    for (int i = 0; i < frames; ++i) engine::frame::advance(seconds);
}

class Weather : public TobrinInstanceMono<Weather> {
    DESCRIBED(Weather)
public:
    // Counts the calls of OnInstance, so that a second Weather taken for the instance would show
    // as 2.
    int established = 0;

protected:
    void OnInstance() override { ++established; }
};
DESCRIBE(Weather, Component)

}

TEST(SceneParts, FollowOnChosenAxes) {
    SceneObject &target = SceneObject::create("Target"), &object = SceneObject::create("Follower");
    object.setPosition({1, 2, 3});
    // Off until the target is set: added to an active object without one, the component disables
    // itself, as Lost shows below.
    object.setActive(false);
    auto& follow = object.add<TobrinFollow>();
    follow.isPosX = follow.isPosZ = false;
    follow.target = &target;
    object.setActive(true);
    target.setPose({7, 8, 9}, Quaternion::euler(0, 90, 0));
    step();
    EXPECT_EQ(object.position(), Vector3(1, 8, 3));
    EXPECT_NEAR(object.eulerAngles().y, 90, 0.01);

    auto& lost = SceneObject::create("Lost").add<TobrinFollow>();
    EXPECT_FALSE(lost.isEnabled());
    lost.target = &target;
    lost.SetFollow();
    EXPECT_EQ(lost.object().position(), target.position());
}

TEST(SceneParts, LookMoveAndTurn) {
    SceneObject& target = SceneObject::create("Target");
    target.setPosition({5, 0, 0});
    auto& look = SceneObject::create("Eye").add<TobrinLookAt>();
    look.target = &target;
    look.SetLook();
    EXPECT_NEAR(look.object().eulerAngles().y, 90, 0.01);

    auto& move = look.object().add<TobrinMonoMove>();
    move.moveSpeed = {0, 0, 10};
    // From here the mover alone should change the pose; the next sum needs the heading of 90
    // degrees to stay while the object passes the target at x = 5.
    look.setEnabled(false);
    step(50);
    // Its own z points along world x after the turn, so 10 a second for one second ends at x = 10.
    EXPECT_NEAR(move.object().position().x, 10, 0.01);
    move.moveSpace = Space::World;
    step(50);
    EXPECT_NEAR(move.object().position().z, 10, 0.01);

    auto& turn = SceneObject::create("Wheel").add<TobrinMonoRotation>();
    turn.rotSpeed = {0, 45, 0};
    step(50);
    EXPECT_NEAR(turn.object().eulerAngles().y, 45, 0.1);
    turn.isAngle = true;
    turn.rotAxis = {0, 1, 0};
    turn.rotAngle = -45;
    step(50);
    // Minus 45 for a second undoes the first turn. The angle may come out just below 360, so its
    // distance from 0 is measured.
    EXPECT_NEAR(engine::deltaAngle(0, turn.object().eulerAngles().y), 0, 0.1);
}

TEST(SceneParts, ScrollATextureAndPutItBack) {
    const auto material = std::make_shared<engine::Material>("Unlit/Texture");
    material->setTexture(std::make_shared<engine::Texture>(2, 2));
    material->setTextureOffset({0.9f, 0.3f});
    SceneObject& object = SceneObject::create("River");
    object.add<engine::MeshRenderer>().setMaterial(material);
    object.setActive(false);
    object.add<TobrinUVAnim>().offsetSpeed = {1, 0};
    object.setActive(true);
    step(1, 0.1f);
    step(1, 0.1f);
    // 0.9 + 2 × 0.1 s × 1 is 1.1, which wraps to 0.1; y has no speed and stays.
    EXPECT_NEAR(material->textureOffset().x, 0.1f, 1e-5);
    EXPECT_NEAR(material->textureOffset().y, 0.3f, 1e-5);
    engine::destroyNow(&object);
    // The material is shared and outlives the object, so the scrolled offset has to be undone on
    // destruction.
    EXPECT_NEAR(material->textureOffset().x, 0.9f, 1e-5);
    EXPECT_FALSE(SceneObject::create("Bare").add<TobrinUVAnim>().isEnabled());
}

TEST(SceneParts, SetDrawingOrdersOnce) {
    SceneObject& object = SceneObject::create("Glass");
    std::vector<std::shared_ptr<engine::Material>> materials;
    for (int i = 0; i < 2; ++i) {
        materials.push_back(std::make_shared<engine::Material>("Unlit/Texture"));
        object.add<engine::MeshRenderer>().setMaterials({materials.back(), nullptr});
    }
    // Both components do their work while being added and then switch themselves off, so no step()
    // is needed.
    EXPECT_FALSE(object.add<TobrinRenderQueue>().isEnabled());
    for (const auto& material : materials) EXPECT_EQ(material->renderQueue(), 3000);
    EXPECT_FALSE(object.add<TobrinSortingOrder>().isEnabled());
    EXPECT_EQ(object.getAll<engine::MeshRenderer>()[1]->sortingOrder, 200);
}

TEST(SceneParts, TrailsDontStreakWhenUsedAgain) {
    SceneObject& object = SceneObject::create("Star");
    auto& trail = object.add<engine::TrailRenderer>();
    trail.time = 0.5f;
    object.add<TrailRendererClear>();
    const auto hideFor = [&](int frames) {
        object.setActive(false);
        step(frames);
        object.setActive(true);
    };
    EXPECT_EQ(trail.time, 0.5f);
    step(50);
    hideFor(5);
    // Five frames hidden are 0.1 s, less than the trail's 0.5 s, and it comes back with its time
    // cut to 0.01. Fifty are a full second, after which it has 0.5 at once.
    EXPECT_EQ(trail.time, 0.01f);
    hideFor(50); // before it had its time back
    EXPECT_EQ(trail.time, 0.5f);
    hideFor(5);
    step(3);
    EXPECT_EQ(trail.time, 0.5f);
}

TEST(SceneParts, ExistOnceWhenAskedFor) {
    // Asking whether there is one must not create it; Instance() does, and names the object after
    // the class.
    EXPECT_FALSE(Weather::HasInstance());
    Weather& weather = Weather::Instance();
    EXPECT_EQ(weather.object().name(), "Weather");
    EXPECT_EQ(&Weather::Instance(), &weather);
    SceneObject::create("Second").add<Weather>();
    EXPECT_EQ(&Weather::Instance(), &weather);
    EXPECT_EQ(weather.established, 1);
}

TEST(SceneParts, LayersReachAllBelow) {
    SceneObject& top = SceneObject::create("Top");
    SceneObject& leaf = SceneObject::create("Leaf", &SceneObject::create("Middle", &top));
    TobrinMonoUtil::SetLayer(&top, 9);
    TobrinMonoUtil::SetLayer(nullptr, 9);
    EXPECT_EQ(leaf.layer(), 9);
}
