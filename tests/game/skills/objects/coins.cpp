/*
 * Checks the coins a skill lays along the road, once through the pooled "Skill/Base/Coins" object
 * and once through a bare SkillCoin component. A test sets the spacing, calls InitSpreadCoinData()
 * and then OnStart(), and steps frames while the coins appear. What lies there is read back
 * through laid(), so the checks see real pickups and not the skill's own count.
 */
#include "game/hud/run/game_run_ui.h"
#include "game/pickups/pickup_spawn.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/run_scope.h"
#include "game/skills/objects/skill_base.h"
#include "game/ui/widgets/auto_hide.h"
#include "tests/game/skills/objects/skill_objects_test.h"

#include "engine/physics/physics.h"
#include "engine/render/camera.h"

using namespace game;

struct Coins : SkillObjects {
    // Takes whatever pickup is below the run's things for a laid coin, which works because the
    // road starts out empty.
    static std::vector<PickupSpawn*> laid() { return RunScope::things().getAllBelow<PickupSpawn>(); }
};

TEST_F(Coins, LieInRowsOverAllLanesThatHaveGround) {
    Skill& skill = make("Skill/Base/Coins");
    skill.speed = 60;
    skill.spreadCoin->coinMinDistance = 8;
    skill.spreadCoin->coinDeltaDistance = 4;
    skill.InitSpreadCoinData(30, 1);
    skill.OnStart();
    until([&] { return !skill.IsPlaySkill(); });
    const auto coins = laid();
    // Rows begin at 8 and follow every 4, so a distance of 30 has room for 8, 12, 16, 20, 24 and
    // 28: six rows of three lanes.
    EXPECT_EQ(coins.size(), 6u * 3);
    for (const PickupSpawn* coin : coins) {
        engine::physics::Hit ground;
        const Vector3 place = coin->object().position();
        // A hit is required before its distance is read; a coin over a gap would have none within
        // 2.
        ASSERT_TRUE(
            engine::physics::raycast({place, -Vector3::up()}, 2, ground, engine::layers::mask({"Ground"})));
        EXPECT_NEAR(ground.distance, 0.5f, 0.1f);
    }
    // Ten seconds are 600 frames; the other 20 are slack.
    until([] { return laid().empty(); }, 620);
    EXPECT_TRUE(laid().empty()) << "what nobody takes is gone after ten seconds";
}

TEST_F(Coins, AreOrdinaryOnesOnceTaken) {
    Skill& skill = make("Skill/Base/Coins");
    skill.InitSpreadCoinData(60, 1);
    skill.OnStart();
    until([] { return !laid().empty(); });
    PickupSpawn& coin = *laid().front();
    SpawnManager::Instance()->PutbackSpawnObject(&coin.object());
    frame();
    EXPECT_FALSE(coin.object().get<AutoHide>());
}

// The runner stands and looks on for a while.
TEST_F(Coins, ShowTheirOwnViewInAChase) {
    // The level type has to be there before OnStart(), as the view is expected right after it
    // without a frame between.
    SceneObject::create("level").add<LevelModelManager>().type = LevelType::RunAfter;
    Skill& skill = make("Skill/Base/Coins");
    const engine::Camera& view = *skill.spreadCoin->camera;
    const auto isPauseOpen = [] { return GameRunUI::instance->isVisibleForGame(); };
    skill.InitSpreadCoinData(100, 1);
    skill.OnStart();
    const int enemies = engine::layers::find("Enemy");
    EXPECT_TRUE(player().isStopRun && state().isInvicinble && view.isEnabled());
    EXPECT_FALSE(CameraFollow::Instance->cam->sees(enemies) || isPauseOpen());
    // The cast drops a broken frame, and the added one makes up for it.
    frames(static_cast<int>(skill.spreadCoin->cameraShowTime * 60) + 1);
    EXPECT_TRUE(isPauseOpen());
    EXPECT_FALSE(player().isStopRun || state().isInvicinble || view.isEnabled());
    EXPECT_TRUE(CameraFollow::Instance->cam->sees(enemies));
    EXPECT_TRUE(skill.IsPlaySkill());
}

TEST_F(Coins, ComeFromARunnerOfTheirOwnToo) {
    SceneObject& object = SceneObject::create("runner");
    // Kept inactive until its fields are set, so that the component wakes up with them.
    object.setActive(false);
    auto& runner = object.add<SkillCoin>();
    runner.moveSpeed = 30;
    runner.coinMinDistance = 10;
    runner.coinDeltaDistance = 5;
    runner.startDistance = 2;
    runner.setDuration(1);
    object.setActive(true);
    // At 30 a second, 59 frames cover 29.5: past the row at 25, short of one at 30.
    frames(59);
    EXPECT_EQ(runner.row, 4) << "at 10, 15, 20 and 25";
    EXPECT_FALSE(laid().empty());
    // With these it is 62 frames, beyond the duration of one second, and the runner's object has
    // removed itself.
    frames(3);
    EXPECT_EQ(SceneObject::find("runner"), nullptr);
}
