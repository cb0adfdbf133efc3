/*
 * Covers what surrounds the fight on the road: the marks that call a boss, the hold on the runner
 * until it is beaten, his own attack, and the rewards. Marks are made by hand with mark() or come
 * with the queen's road from begin(), and BossControl::instance tells whether a boss has come.
 * Frame counts are chosen just before and just after a delay, so they depend on the frame length.
 */
#include "game/bosses/fight/boss_obstacle.h"
#include "game/bosses/fight/boss_system.h"
#include "game/bosses/fight/player_attack_boss_control.h"
#include "game/core/tables/item_manager.h"
#include "game/skills/skill_control.h"
#include "tests/game/bosses/fight/fight_test.h"

using namespace game;
using engine::SceneObject;

namespace {

// The object is placed along the runner's forward axis from where he is now, so the distance holds
// only as long as he stands.
BossObstacle& mark(float ahead, const BossData& data) {
    SceneObject& place = SceneObject::create("Boss");
    BossObstacle& marker = place.add<BossObstacle>();
    marker.SetData(data);
    place.setPosition(RunTest::position() + RunTest::player().trans->forward() * ahead);
    return marker;
}

}

TEST_F(Fight, AMarkCallsABossOnceHeIsNear) {
    BossData data;
    // The limit is compared with a squared distance: at 7 units 49 is above 36 and nothing
    // happens, at 5 units 25 is below it.
    data.activeDistance = 36; // within 6 units
    data.showDelay = 0.5f;
    BossObstacle& marker = mark(7, data);
    frames(5);
    EXPECT_FALSE(marker.needShow);
    marker.object().setPosition(position() + player().trans->forward() * 5);
    frame();
    EXPECT_TRUE(marker.needShow);
    // The delay of 0.5 s is about 30 frames: after 25 more the boss must not be there, and after
    // another 10 it must.
    frames(25);
    EXPECT_FALSE(BossControl::instance);
    frames(10);
    ASSERT_TRUE(BossControl::instance);
    // The data left life unset, so this is the default of BossData, passed on by the mark.
    EXPECT_EQ(boss().bossData.life, 100);
    EXPECT_FALSE(marker.isEnabled());

    // One mark is far off and one is near while a boss is present. The near one is used up without
    // a second boss, and the far one keeps waiting.
    const BossObstacle& next = mark(50, data);
    BossObstacle& second = mark(5, data);
    frames(3);
    EXPECT_TRUE(next.isEnabled()) << "its turn comes";
    EXPECT_FALSE(second.isEnabled()) << "one at a time";
    // Showing the mark again makes it ready for another use, with needShow cleared.
    second.OnShowObstacles();
    EXPECT_TRUE(second.isEnabled());
    EXPECT_FALSE(second.needShow);
}

TEST_F(Fight, AnUnknownBossDoesntCome) {
    BossData data;
    data.bossId = 77;
    const BossObstacle& marker = mark(3, data);
    frames(5);
    EXPECT_FALSE(BossControl::instance);
    EXPECT_FALSE(marker.isEnabled());
}

// The queen's road holds the runner for her.
TEST_F(RunTest, ABossHoldsTheRunnerUntilItIsBeaten) {
    begin({50, 50}, 20, 1, 1);
    SceneObject::create("level").add<LevelModelManager>().type = LevelType::Enemy;
    ASSERT_TRUE(
        Fight::until(30, [] { return BossControl::instance && Fight::boss().bossState == BossState::正常; }));
    EXPECT_TRUE(player().isStopRun);
    // Taken once the boss is in its normal state, so two seconds of standing can be told from the
    // run that follows its defeat.
    const engine::Vector3 place = position();
    frames(120);
    EXPECT_LT(distance(position(), place), 0.1f);
    Fight::boss().OnHurt(100000);
    EXPECT_TRUE(Fight::until(10, [] { return !player().isStopRun; }));
    frames(60);
    EXPECT_GT(distance(position(), place), 5);
}

// In the air, or in a robot that is as fast.
TEST_F(RunTest, NobodyPassesABoss) {
    // Lambdas without captures turn into plain function pointers, so both ways fit in one array.
    void (*const ways[])() = {[] { player().skillControl->StartFly(30, 0); },
                              [] { player().StartChangeToMecha(30); }};
    for (const auto pass : ways) {
        begin({50, 50}, 20, 1, 1);
        SceneObject::create("level").add<LevelModelManager>().type = LevelType::Enemy;
        pass();
        frames(20);
        // Makes sure that he really flies or sits in the robot; otherwise the checks below would
        // pass for a runner on foot.
        ASSERT_TRUE(state().isFly || state().isChangeToMecha);
        ASSERT_TRUE(Fight::until(
            30, [] { return BossControl::instance && Fight::boss().bossState == BossState::正常; }));
        EXPECT_TRUE(player().isStopRun);
        EXPECT_TRUE(player().skillControl->isFlyClosed);
        // He has to be back on the ground, not just halted in the air.
        EXPECT_LT(heightOfFeet(), 0.1f);
        Fight::boss().OnHurt(100000);
        EXPECT_TRUE(Fight::until(20, [] { return !player().skillControl->isFlyClosed; }));
    }
}

TEST_F(Fight, ARunnersAttackGlidesThereAndBack) {
    meet();
    ASSERT_TRUE(fights());
    PlayerAttackBossControl& attack = *boss().object().get<PlayerAttackBossControl>();
    attack.playerAttackTarget = &SceneObject::create("target");
    attack.playerAttackTarget->setPosition(position() + engine::Vector3{0, 2, 6});
    attack.playerAttackMoveTime = 0.5f;
    attack.attackCameraVO = {5, 2, 10};
    const engine::Vector3 place = position();
    // Kept to see that the camera gets its own distance back; during the attack it is 5, the first
    // value of attackCameraVO.
    const float away = CameraFollow::Instance->distance;
    EXPECT_FALSE(attack.IsAttack());
    attack.PlayerAttackBoss();
    EXPECT_EQ(Master::GameState(), GameState::Pause);
    EXPECT_EQ(CameraFollow::Instance->distance, 5);
    // One second, twice the move time, so he has arrived. He moves although the game is paused.
    frames(60);
    EXPECT_LT(distance(position(), attack.playerAttackTarget->position()), 0.01f);
    // Now 160 frames have passed. The way there and the stay end at 0.5 + 2 = 2.5 s, frame 150,
    // and the way back ends near frame 180, so he is still attacking here but no longer after 30
    // more.
    frames(100); // 2 seconds there, and on the way back
    EXPECT_TRUE(attack.IsAttack());
    EXPECT_EQ(CameraFollow::Instance->distance, away);
    frames(30);
    EXPECT_FALSE(attack.IsAttack());
    EXPECT_LT(distance(position(), place), 0.01f);
    EXPECT_EQ(Master::GameState(), GameState::Running);
}

TEST_F(Fight, RewardsComeInTurn) {
    const BossSystem& system = BossSystem::instance();
    ASSERT_EQ(system.getRewardCount(), 4);
    // Four rewards take turns, so the fifth is the first again.
    EXPECT_EQ(system.getRewardItem(5), system.getRewardItem(1));
    EXPECT_FALSE(system.getRewardItem(0).empty());

    BossConfig row;
    row.init();
    ASSERT_EQ(row.rewardsList.size(), 2u);
    EXPECT_EQ(row.rewardsList[1]->itemId, 3);
    EXPECT_EQ(row.rewardsList[1]->Count(), 3);
    // Entries are split at # and each needs an item and a count joined by _. x_1 has no number for
    // its item and 7 has no count, so 2_5 and 3_2 remain.
    row.rewards = "2_5#x_1#7#3_2";
    row.init();
    EXPECT_EQ(row.rewardsList.size(), 2u) << "what can't be read is left out";
    row.rewards = "";
    row.init();
    EXPECT_TRUE(row.rewardsList.empty());
    // With an empty table the answer has to be an empty text, not a failure.
    BossSystem::m_dictBoss.clear();
    EXPECT_TRUE(system.getRewardItem(3).empty());
}
