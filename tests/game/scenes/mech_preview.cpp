/*
 * Sets up the robot preview on a stage of its own while a run exists below, and follows it through
 * its whole round. show() clones the stage and starts it with a model number; framesUntil() then
 * plays frames until the preview reaches the next phase. The first test goes from car to robot to
 * a fresh start, counting the obstacles thrown. The second switches the stage off midway and
 * checks what remains.
 */
#include "tests/game/run/run_test.h"

#include "game/menu/models/preview_mech.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/animation/animator_control.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/player_model_controller.h"

#include "engine/animation/animator.h"
#include "engine/physics/collider.h"
#include "engine/resources/resources.h"

using namespace game;

namespace {

// High above the run.
struct MechPreview : RunTest {
    PreviewMech* stage = nullptr;

    void show(int32_t mech) {
        begin({1});
        frames(30); // all models are there
        SceneObject& place = SceneObject::create("Stage");
        place.setPosition({0, 200, 0});
        stage = clone(*engine::resources::loadTemplate("UIScenes/MechCourse"), &place).get<PreviewMech>();
        stage->init(mech);
    }
    MechModelControl& mech() const { return *stage->m_model->get<MechModelControl>(); }
    // Gives up after 1200 frames and doesn't fail by itself, so the checks after each wait must
    // tell whether the phase was reached.
    template <class Condition> static int framesUntil(Condition&& holds) {
        int count = 0;
        while (count < 1200 && !holds()) frame(), ++count;
        return count;
    }
    // Counts the obstacles that have been hit so far; the sum works because a bool adds as 0 or 1.
    int flying() const {
        int count = 0;
        for (const Ref<ObstacleComponent>& obstacle : mech().obstacleComps) count += obstacle->CheckHitFly();
        return count;
    }
};

}

TEST_F(MechPreview, DrivesStandsUpSmashesAndBeginsAgain) {
    show(1602);
    ASSERT_TRUE(stage->m_model);
    EXPECT_FALSE(mech().obstacleComps.empty());
    const Ref<SceneObject> hero = &mech().m_player->object();
    EXPECT_EQ(hero->parent(), &stage->object());
    framesUntil([&] { return !mech().isMechaStart; });
    EXPECT_EQ(hero->parent(), mech().m_transformParent.get());

    // The bumper reaches three units ahead.
    float gap = 0;
    // Once something flies, gap keeps its value from the frame before, as the thrown parts have
    // moved by now. Until then it starts anew at 100 and shrinks to the nearest tagged collider
    // ahead of him.
    framesUntil([&] {
        if (flying() > 0) return true;
        gap = 100;
        for (const engine::Collider* collider : stage->obstacle->getAllBelow<engine::BoxCollider>())
            if (collider->object().tag() == "Obstacle")
                gap = std::min(gap, collider->bounds().closestPoint(hero->position()).z - hero->position().z);
        return false;
    });
    EXPECT_TRUE(mech().isMechaCar);
    EXPECT_NEAR(gap, 3, 0.3f); // he leans as he drives

    framesUntil([&] { return !mech().isMechaCar; });
    EXPECT_TRUE(mech().m_animator->isIn("CarToMecha"));
    // What the car has thrown is noted first, so that a larger count later must come from the
    // robot's blow.
    const int hitAsCar = flying();
    framesUntil([&] { return mech().IsAttackAnimPlaying(); });
    framesUntil([&] { return flying() > hitAsCar; });
    EXPECT_GT(flying(), hitAsCar);

    // The start flag returns when the round begins again; the hero, the model and the obstacles
    // must then be back in their first places.
    framesUntil([&] { return mech().isMechaStart; });
    EXPECT_TRUE(mech().isMechaCar);
    EXPECT_EQ(hero->parent(), &stage->object());
    EXPECT_EQ(stage->m_model->localPosition(), Vector3());
    EXPECT_EQ(flying(), 0);
    for (SceneObject* part : stage->obstacle->children()) EXPECT_TRUE(part->activeSelf());
}

TEST_F(MechPreview, ClosingLeavesNothingBehind) {
    show(1600);
    // References turn false when their objects are destroyed, so they can be asked after the stage
    // is closed.
    const Ref<SceneObject> hero = &mech().m_player->object(), model = stage->m_model;
    frames(200);
    stage->object().setActive(false);
    frames(2);
    EXPECT_FALSE(hero || model || stage->m_model);
    // obstaclesPos and the children share their order, so index i means the same part in both.
    for (size_t i = 0; i < stage->obstaclesPos.size(); ++i) {
        const SceneObject& part = *stage->obstacle->child(static_cast<int>(i));
        EXPECT_FALSE(part.activeSelf());
        EXPECT_EQ(part.localPosition(), stage->obstaclesPos[i]);
    }
    stage->object().setActive(true);
    stage->init(1599);
    EXPECT_FALSE(stage->m_model) << "that is no robot";
}
