/*
 * Checks what flies or runs on its own: shots sent in a direction or after a collider, an effect
 * that moves beside the road, and the powers lying on the road that fell a distant fence once the
 * runner takes them. A shot removes itself at its end, so it is watched through a Ref that turns
 * empty; the effect merely goes inactive.
 */
#include "game/skills/objects/road_move_base.h"
#include "game/skills/objects/skill_rabbit.h"
#include "tests/game/skills/objects/skill_objects_test.h"

#include "engine/physics/collider.h"

using namespace game;

using Shots = SkillObjects;

TEST_F(Shots, FlyStraightOrAfterATarget) {
    const auto shoot = [] {
        SceneObject& object = SceneObject::create("shot");
        object.setPosition(position() + Vector3::up());
        return Ref<SkillRabbit>(&object.add<SkillRabbit>());
    };
    const Ref<SkillRabbit> straight = shoot();
    straight->Init(Vector3::forward(), 60);
    // 60 at 150 a second takes 0.4 seconds, or 24 frames.
    EXPECT_NEAR(until([&] { return !straight; }) * frameLength, 60.0f / 150, 0.04f);

    const ObstacleComponent& crate = lay("Obstacle/BarrierLow", 60);
    engine::Collider& target = *crate.object().getBelow<engine::Collider>();
    const Ref<SkillRabbit> hunter = shoot();
    hunter->Init(&target);
    EXPECT_LT(until([&] { return !hunter; }), 60);
    EXPECT_TRUE(crate.CheckHitFly());

    const Ref<SkillRabbit> late = shoot();
    late->Init(&target);
    // The shot flies one frame with its target there before the target is switched off, and must
    // still come to an end.
    frame();
    crate.object().setActive(false);
    EXPECT_LT(until([&] { return !late; }), 120) << "it ends where the target was";
}

TEST_F(Shots, EffectsRunBesideTheRoadForTheirTime) {
    auto& effect = SceneObject::create("fire").add<SkillShipFire>();
    effect.Init(2, 40, {0, 0, 5});
    const Vector3 start = effect.object().position();
    EXPECT_NEAR((start - position()).x, RoadMoveBase::roadW, 0.5f);
    const int took = until([&] { return !effect.object().activeSelf(); });
    EXPECT_NEAR(took * frameLength, 2, 0.04f);
    // Two seconds at 40 a second make 80 along the road.
    EXPECT_NEAR(effect.object().position().z - start.z, 80, 2);
}

TEST_F(Shots, LieOnTheRoadForWhoTakesThem) {
    for (const char* power : {"PowerBoulder", "PowerCoins", "PowerShots"}) {
        SceneObject& taken =
            clone(*engine::resources::loadTemplate(std::string("Obstacle/Special/") + power));
        // Near enough for the runner to take it within the 120 frames, while the fence at 50 is
        // what the power has to hit.
        taken.setPosition(position() + player().trans->forward() * 10);
        const ObstacleComponent& fence = lay("Obstacle/FenceStriped", 50);
        until([&] { return fence.CheckHitFly(); }, 120);
        EXPECT_TRUE(fence.CheckHitFly()) << power;
        EXPECT_FALSE(taken.child("Bubble")->activeSelf()) << power;
        frames(240); // until nothing is on its way any more
    }
}
