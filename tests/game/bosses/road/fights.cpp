/*
 * Plays the road boss to its end with and without a steering player, and then checks the movie
 * that introduces a fight boss. RoadBossFight presses what a steering function decides and steps
 * one frame at a time until either side is beaten. Movie starts a BossMovie over a standing runner
 * and a cloned boss, and compares both with the places noted before it began. Both fixtures also
 * leave the run midway, to see that nothing stays behind.
 */
#include "game/bosses/fight/boss_control.h"
#include "game/bosses/road/boss_movie.h"
#include "game/presentation/camera/camera_follow.h"
#include "tests/game/bosses/road/steering.h"

#include "engine/animation/clip_player.h"
#include "engine/physics/collider.h"
#include "engine/render/camera.h"

using namespace game;
using engine::Key;
using engine::Ref;
using engine::SceneObject;

struct RoadBossFight : RoadBoss {
    BossSteering steering;

    // Seconds until one of them is beaten.
    template <class Steer> float fight(float limit, Steer steer) {
        // The Ref turns empty when the boss object is destroyed, while the raw boss pointer would
        // dangle. That is why it is tested before boss->state.
        const Ref<SceneObject> whole = &boss->object();
        for (int32_t i = 0; i < limit * 60; ++i) {
            if (!whole || boss->state == BossCtrl::BossState::Exit || player().IfDie)
                return static_cast<float>(i) / 60;
            if (const Key key = steer(i); key != Key::None) press(key);
            frame();
        }
        return limit;
    }
};

TEST_F(RoadBossFight, WhoReadsTheSignsWins) {
    for (const uint64_t seed : {1, 2, 3}) {
        begin({7}, 22, seed);
        meet();
        const float time = fight(150, [&](int32_t i) { return steering.decide(i); });
        EXPECT_FALSE(player().IfDie) << "seed " << seed << ", after " << time;
        EXPECT_EQ(boss->state, BossCtrl::BossState::Exit)
            << "seed " << seed << ", its health: " << robot->Health;
        // The steering keeps what it has seen between calls, so each seed starts with a fresh one.
        steering = {};
    }
}

TEST_F(RoadBossFight, WhoStandsStillLoses) {
    meet();
    // fight() returns its limit when nobody is beaten, so a result under 60 also means that the
    // fight came to an end.
    EXPECT_LT(fight(120, [](int32_t) { return Key::None; }), 60);
    EXPECT_TRUE(player().IfDie);
}

TEST_F(RoadBossFight, NothingIsLeftWhenTheRunIsLeft) {
    // Leaves at three different points of the fight, so that different things are about when the
    // run ends.
    for (const float moment : {1.0f, 12.0f, 32.0f}) {
        begin({7}, 22);
        // Enough hearts for a runner who never dodges to last until the latest moment.
        state().healthy->setHealthyValue(100);
        meet();
        frames(static_cast<int>(moment * 60));
        // Read before EndGame(), for the failure message only.
        const float distance = CameraFollow::Instance->targetDisMulti;
        KVUIInterface::instance->mInf->EndGame();
        frames(5);
        EXPECT_EQ(count<BossCtrl>() + count<ChildRobotCtrl>() + count<BossBomb>(), 0u)
            << moment << ' ' << distance;
        EXPECT_FALSE(slot().activeBoss);
        EXPECT_EQ(GroundManager::Instance()->groundType, GroundType::Normal);
        for (const PickupSpawn* coin : SceneObject::findComponents<PickupSpawn>())
            EXPECT_TRUE(coin->object().parent()) << "a coin lies about";
    }
}

// ---------------------------------------------------------------- the movie of fight bosses

struct Movie : RoadBoss {
    BossControl* queen = nullptr;
    BossMovie* movie = nullptr;
    engine::Vector3 place, queenPlace;
    int ends = 0;
    engine::Vector3 placeAtEnd;

    void SetUp() override {
        RoadBoss::SetUp();
        player().StopRun();
        frames(30);
        SceneObject& object =
            engine::clone(*engine::resources::loadTemplate("Boss/Boss1"), &RunScope::things());
        object.setPosition(position() + engine::Vector3(0, 0, 40));
        queen = object.get<BossControl>();
        // Both places are noted before OnStart() moves the two onto the stage.
        place = position();
        queenPlace = object.position();
        movie = engine::clone(*engine::resources::loadTemplate("Build/BOSS_MOVIE"), &RunScope::things())
                    .get<BossMovie>();
        movie->OnStart(queen, {this->movie, [this] {
                                   ++ends;
                                   // Records where he is at the very moment of the call, which
                                   // tells whether it comes before or after he is put back.
                                   placeAtEnd = position();
                               }});
    }
};

TEST_F(Movie, ShowsBothOnItsStageAndPutsThemBack) {
    // Watches for the end of the movie: it turns empty once the stage is destroyed, and from then
    // on the movie pointer must not be used.
    const Ref<SceneObject> stage = &movie->object();
    frames(60);
    EXPECT_EQ(player().trans->parent(), movie->playerParent.get());
    EXPECT_EQ(queen->object().parent(), movie->bossParent.get());
    EXPECT_FALSE(CameraFollow::Instance->cam->isOn());
    EXPECT_TRUE(queen->anim->isPlaying());
    EXPECT_EQ(position(), movie->playerParent->position()) << "he stands";
    ASSERT_TRUE(until(6, [&] { return !stage; }));
    EXPECT_EQ(ends, 1);
    // The stage lies far above the road, so a height over 100 means that he had not been put back
    // yet.
    EXPECT_GT(placeAtEnd.y, 100) << "called while they are still there";
    EXPECT_LT(distance(position(), place), 0.1f);
    EXPECT_EQ(queen->object().position(), queenPlace);
    EXPECT_TRUE(CameraFollow::Instance->cam->isOn());
    EXPECT_FALSE(player().isRoadSpline);
    // The boss and its parts have to get their own layers back after the movie, and the weak point
    // is checked too although it belongs to the second stage.
    EXPECT_EQ(engine::layers::nameOf(queen->object().layer()), "Enemy");
    EXPECT_EQ(engine::layers::nameOf(queen->collider->object().layer()), "Slide");
    EXPECT_EQ(queen->bossStageCfgs.at(1).weakObj->layer(), engine::layers::find("Slide"));
}

TEST_F(Movie, LeavesTheRunnerWhenTheRunIsLeft) {
    frames(60);
    KVUIInterface::instance->mInf->EndGame();
    frames(5);
    ASSERT_TRUE(PlayerControl::instance);
    // During the movie he is a child of the stage. He has to be taken out before it is destroyed,
    // or he would go with it.
    EXPECT_FALSE(player().trans->parent());
    // Detaching alone isn't enough: he must also be down from the stage's height.
    EXPECT_LT(position().y, 10);
    EXPECT_EQ(count<BossMovie>(), 0u);
}
