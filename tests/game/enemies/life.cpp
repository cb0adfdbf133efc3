/*
 * Follows enemies from their placement to their end in a live run: appearing when the runner is
 * near, meeting him, taking hits, dying into coins and going back to the pool. Other tests cover
 * what interrupts this, such as a pause, the hero's death, a missing template, a piece of road
 * that leaves and the end of the run. The last two use the placement and coin burst previews that
 * serve while a road is being made.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/enemies/enemy_lost_item_group.h"
#include "game/enemies/enemy_lost_item_manager.h"
#include "game/enemies/enemy_manager.h"
#include "game/enemies/kinds/mouse_enemy.h"
#include "game/enemies/logics/enemy_data.h"
#include "game/enemies/logics/enemy_logic_base.h"
#include "game/pickups/pickup_spawn.h"
#include "game/track/data/enemy_records.h"
#include "tests/game/enemies/enemies_test.h"

#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"
#include "engine/render/debug_draw.h"
#include "engine/render/renderer.h"

using namespace game;
using engine::Key;
using engine::SceneObject;

TEST_F(Enemies, ComeWhenTheRunnerIsNearAndMeetHimInHisLaneOnly) {
    for (const bool dodges : {false, true}) {
        const EnemyControl& control = place(Green, 60);
        const auto ahead = [&] { return *control.enemyTrackIn - *player().playerTrackInfo; };
        // The placement's distance is 40. Half a unit is left over because the runner covers some
        // way in a frame; the four frames after the loop take him across the line.
        for (; ahead() > 40.5f; frame()) ASSERT_TRUE(living().empty()) << ahead();
        frames(4);
        ASSERT_EQ(living().size(), 1u);
        const int before = health();
        if (dodges) press(Key::Left);
        frames(150);
        // The flag counts as 0 or 1: staying in the lane costs exactly one health, dodging costs
        // none.
        EXPECT_EQ(health(), before - !dodges);
        frames(60);
        EXPECT_TRUE(living().empty()) << "left behind";
    }
    // Two enemies came one after the other, yet the pool holds one object, so the second was the
    // first one used again.
    EXPECT_EQ(pooled(), 1u) << "used again";
}

TEST_F(Enemies, TakeHitsUntilTheyDieInABurstOfCoins) {
    EnemyControl& control = place(Green, 39);
    // Of 250 HP the first hit of 100 leaves 150, which the second of 200 more than uses up.
    control.HP = 250;
    frame();
    EnemyBase& enemy = *living().at(0);
    EXPECT_EQ(enemy.enemyLogic->level, 2);
    int removals = 0;
    // Counts the enemy's removals: none while it is merely hurt, and exactly one after its death.
    enemy.RemoveEnemyEvt = [&](Ref<EnemyBase>) { ++removals; };
    const float away = distance(enemy.trans->position(), position());
    EXPECT_TRUE(enemy.OnHurt(100, true));
    EXPECT_EQ(enemy.curState, EnemyBase::State_Hurt);
    frames(40);
    // The runner has kept running for these 40 frames, so a greater distance means it was thrown
    // further than he ran.
    EXPECT_GT(distance(enemy.trans->position(), position()), away) << "thrown back";
    EXPECT_EQ(removals, 0);
    const int coins = GameDataManager::getVali(G_DataType::Coin_Collection);
    EXPECT_TRUE(enemy.OnHurt(200, true));
    EXPECT_EQ(enemy.curState, EnemyBase::State_Dead);
    // A dead enemy refuses hits, so it cannot die a second time.
    EXPECT_FALSE(enemy.OnHurt(1, true));
    frames(300);
    EXPECT_EQ(removals, 1);
    EXPECT_GE(GameDataManager::getVali(G_DataType::Coin_Collection), coins + 8);
    EXPECT_TRUE(living().empty());
    EXPECT_EQ(pooled(), 1u);
}

TEST_F(Enemies, AreLeftOutOfThePictureOfTheDead) {
    place(Green, 39);
    frames(10);
    ASSERT_EQ(living().size(), 1u);
    player().StartDieCamera();
    const SceneObject& enemy = living()[0]->object();
    // What matters is the layer of each drawn part: the death camera must leave them all out. The
    // Slide child keeps its own layer, as swipes are looked up there.
    for (const auto* part : enemy.getAllBelow<engine::Renderer>(true))
        EXPECT_FALSE(engine::Camera::main()->sees(part->object().layer())) << part->object().name();
    EXPECT_EQ(enemy.child("Slide")->layer(), engine::layers::find("Slide")) << "fingers still find it";
}

TEST_F(Enemies, StandStillDuringAPause) {
    const EnemyBase& enemy = comes();
    frames(10);
    Master::SetState(GameState::Pause);
    // One frame lets the pause take hold before position and clip time are noted; after that both
    // must stay exactly equal.
    frame();
    const auto time = [&] { return enemy.ani->playing()->time; };
    const engine::Vector3 place = enemy.trans->position();
    const double clip = time();
    frames(30);
    EXPECT_EQ(enemy.trans->position(), place);
    EXPECT_EQ(time(), clip);
    Master::SetState(GameState::Running);
    frames(10);
    EXPECT_NE(time(), clip);
}

TEST_F(Enemies, ABarrelTakesOneHitAndNoSkill) {
    auto& mouse = dynamic_cast<MouseEnemy&>(comes(Mouse));
    const float hp = mouse.enemyLogic->hp;
    // Far more than its HP, but the barrel takes the whole hit: the mouse comes out with its HP
    // untouched.
    mouse.OnHurt(1000, true);
    EXPECT_TRUE(mouse.isShowMouse);
    EXPECT_EQ(mouse.enemyLogic->hp, hp);
    auto& other = dynamic_cast<MouseEnemy&>(comes(Mouse));
    // The first mouse is still alive, so this makes sure that the skill hits a new one that has
    // its barrel.
    EXPECT_NE(&other, &mouse);
    other.OnSkillHurt(1, true);
    // Against a skill the barrel is no help: a single point of damage kills.
    EXPECT_TRUE(other.CheckEnemyDead());
}

TEST_F(Enemies, WithoutATemplateOrAPieceOfRoadThereIsNone) {
    // No template belongs to this id. At 20 ahead the runner is already near enough, so distance
    // is not what keeps it away.
    place(static_cast<Kind>(99), 20);
    frames(2);
    EXPECT_TRUE(living().empty());
    // The piece leaves while the enemy appears.
    EnemyControl& control = place(Green, 39);
    // An entrance that takes time, so the enemy is still appearing when its placement is switched
    // off.
    control.actionType = 1;
    frame();
    ASSERT_EQ(living().size(), 1u);
    control.object().setActive(false);
    frames(240);
    EXPECT_TRUE(living().empty());
}

TEST_F(Enemies, AreClearedAroundTheRunnerAndGoneAfterTheRun) {
    place(Bomb, 20);
    place(Fire, 30);
    place(Fly, 39);
    frames(2);
    ASSERT_EQ(living().size(), 3u);
    // Wide enough for all three, which stand between 20 and 39 ahead.
    EnemyManager::instance->clearEnemyDistance = 200;
    EnemyManager::instance->ClearEnemy();
    // They are dead at once but still in the scene. ExitGame() and one frame then have to remove
    // them along with any coins.
    for (const EnemyBase* enemy : living()) EXPECT_TRUE(enemy->CheckEnemyDead());
    GameControl::instance->ExitGame();
    frame();
    EXPECT_TRUE(living().empty());
    EXPECT_TRUE(SceneObject::findComponents<PickupSpawn>().empty());
}

TEST_F(Enemies, CanBeSeenAndTimedWhileARoadIsMade) {
    // At 80 ahead no enemy comes by itself, so what is seen below is made by ShowEnemy().
    EnemyControl& control = place(Bomb, 80);
    Vector3 place;
    ASSERT_TRUE(control.GetActivePosition(place));
    // The active position is where the runner will set the enemy off, 40 units from the placement.
    EXPECT_NEAR(distance(place, control.object().position()), control.distance, 0.5f);
    control.enemyDeadBack = {std::make_shared<EnemyDeadBackData>()};
    control.enemyDeadBack[0]->animationName = "Dead";
    control.enemyDeadBack[0]->backDistance = 9;
    // The update must keep values that were set by hand, so the 9 is still there afterwards.
    control.UpdateEnemyDeadBack();
    EXPECT_EQ(control.enemyDeadBack.at(0)->backDistance, 9);
    control.ShowEnemy();
    // Showing twice must not leave two enemies under the start point.
    control.ShowEnemy();
    EXPECT_EQ(control.start->childCount(), 1);
    control.HideEnemy();
    EXPECT_EQ(control.start->childCount(), 0);
    // Marks are recorded so the test can see that something was drawn; the sink is turned off
    // again for the tests that follow.
    engine::debugDraw::setSink(engine::debugDraw::Sink::Recorded);
    control.OnDrawGizmos();
    EXPECT_FALSE(engine::debugDraw::marks().empty());
    engine::debugDraw::setSink(engine::debugDraw::Sink::Off);
}

TEST_F(Enemies, BurstsAreSeenAsCoinsWhileTheyAreMade) {
    EnemyLostItemGroup& burst = *EnemyLostItemManager::instance->lostItemGroups.at(1);
    // Reads the places of the direct children anew at each call, in order, so comparing two
    // results also shows a point that was added, lost or swapped.
    const auto places = [&] {
        std::vector<Vector3> result;
        for (const SceneObject* point : burst.object().children()) result.push_back(point->localPosition());
        return result;
    };
    const auto before = places();
    burst.ShowItems();
    // One coin for each point. They go below the points, whose own number and places stay the
    // same, and hiding takes away nothing but the coins.
    EXPECT_EQ(burst.object().getAllBelow<PickupSpawn>(true).size(), before.size());
    EXPECT_EQ(places(), before);
    burst.HideItems();
    EXPECT_TRUE(burst.object().getAllBelow<PickupSpawn>(true).empty());
    EXPECT_EQ(places(), before);
}
