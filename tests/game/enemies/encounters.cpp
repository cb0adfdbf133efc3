/*
 * Drives enemies through their meetings with the runner and checks where and when they arrive. The
 * first three tests build a bare enemy with make(), switch it off and call its logic by hand, so
 * the results can be worked out on paper. The last two let whole placements play in a live run:
 * one for ways in taken from templates, one for an enemy that passes by while it is being hit.
 */
#include "game/enemies/bezier_util.h"
#include "game/enemies/kinds/green_enemy.h"
#include "game/enemies/logics/dont_meet_enemy_logic.h"
#include "game/enemies/logics/enemy_data.h"
#include "game/enemies/logics/meet_enemy_logic.h"
#include "game/run/rules/level_model_manager.h"
#include "tests/game/enemies/enemies_test.h"

#include "engine/base/text.h"
#include "engine/resources/resources.h"

using namespace game;
using engine::Quaternion;
using engine::SceneObject;
using engine::Vector3;

namespace {

// Opens what the enemy's own states call.
struct Meeting : MeetEnemyLogic {
    using EnemyAttackBehaviour::AimAtMeetingPoint;
    using EnemyAttackBehaviour::FindMeetDistance;
    using MeetEnemyLogic::MeetEnemyLogic;
};

}

struct Encounters : Enemies {
    // By itself: nothing but the test moves it.
    template <class Logic> static std::pair<GreenEnemy*, std::shared_ptr<Logic>> make(Vector3 place) {
        // A disabled enemy does not update itself, so its logic moves only when a test calls it.
        // The logic is held by both the enemy and the returned pair.
        auto& enemy = *engine::clone(*engine::resources::loadTemplate("Enemies/Green")).get<GreenEnemy>();
        enemy.setEnabled(false);
        enemy.object().setPosition(place);
        auto logic = std::make_shared<Logic>(enemy);
        logic->hp = 100;
        enemy.enemyLogic = logic;
        return {&enemy, logic};
    }
    static Vector3 ahead(float way) { return position() + player().object().forward() * way; }
};

TEST_F(Encounters, AParabolaEndsExactlyWhereItShould) {
    const auto [enemy, logic] = make<DontMeetEnemyLogic>({});
    // From the origin to (10, 4, 0) in one second with a climb of 10: y = 10t - 6t², which is 4 at
    // t = 1. The 6 is half the acceleration, hence -12 below.
    logic->InitParabolaData({}, {10, 4, 0}, 10, 1);
    logic->InitMoveOnlyData(0, false);
    EXPECT_FLOAT_EQ(logic->m_Accelerate, -12);
    while (logic->curState == EnemyBase::State_Move) {
        // The frame moves the clock on and the call after it uses the new time; with the enemy
        // switched off, nothing else would take the step.
        frame();
        logic->MoveStateLogic();
        const float t = logic->curTime;
        EXPECT_LT(distance(enemy->trans->position(), {10 * t, 10 * t - 6 * t * t, 0}), 0.001f);
    }
    // Compared without a tolerance: the last step has to land on the end point itself, not where
    // the frame's time happens to put it.
    EXPECT_EQ(enemy->trans->position(), Vector3(10, 4, 0));
    EXPECT_EQ(enemy->curState, EnemyBase::State_None) << "it has arrived";
}

TEST_F(Encounters, TheAttackBeginsEarlyEnoughToStrikeInTime) {
    const auto [enemy, logic] = make<Meeting>(ahead(50));
    enemy->attackDistance = 2;
    logic->attackKeyTime = 0.5f;
    // Chosen so that multiple times runner speed gives 10 units a second. In the 0.5 seconds
    // before the blow that is 5 units, plus the reach of 2: the attack starts at 7.
    logic->speedMultiple = 10 / player().GetCurrentSpeed();
    logic->CalculteAttackDistance(false);
    EXPECT_NEAR(logic->attackDistance, 7, 0.001f);
    // At four times the speed a new reckoning would give 2 + 0.5 * 40 = 22. The distance stays at
    // 7 because it is kept while the blow is still due.
    logic->speedMultiple *= 4;
    logic->CalculteAttackDistance(false);
    EXPECT_NEAR(logic->attackDistance, 7, 0.001f) << "until it has struck";
}

TEST_F(Encounters, AfterAHitItFindsWhereTheyMeet) {
    const auto [enemy, logic] = make<Meeting>(ahead(60));
    // With the enemy twice as fast, the runner covers d while it covers 2d. Over 60 units 3d = 60,
    // so they meet 20 ahead of him.
    logic->meetSpeed = player().GetCurrentSpeed() * 2;
    logic->minMeetAngle = 90;
    EXPECT_NEAR(logic->FindMeetDistance(false), 20, 0.3f);
    EXPECT_EQ(logic->FindMeetDistance(true), 0) << "it comes from the wrong side";
    logic->AimAtMeetingPoint(false);
    EXPECT_LT(distance(logic->target, ahead(20)), 0.5f);
    EXPECT_NEAR(logic->speedMultiple, 2, 0.05f);

    // One behind the runner catches up, but never comes at him.
    enemy->object().setPosition(ahead(-20));
    // The flag picks the side the enemy comes from: false expects it ahead, true behind. The wrong
    // side gives 0, and aiming then leaves it no speed and the runner's own place as target.
    EXPECT_EQ(logic->FindMeetDistance(false), 0);
    EXPECT_GT(logic->FindMeetDistance(true), 0);
    logic->AimAtMeetingPoint(false);
    EXPECT_EQ(logic->speedMultiple, 0);
    EXPECT_EQ(logic->target, position());
}

TEST_F(Encounters, WhateverItsWayInTheyArriveTogether) {
    for (const char* way : {"Ahead", "Swoop", "Leap"}) {
        SceneObject& object =
            engine::clone(*engine::resources::loadTemplate(engine::str("Enemies/Ways/", way)),
                          &player().playerTrackInfo->curGround->object());
        // A copy, so that going 75 units up the track does not move the runner's own track data.
        EnemyTrackInfo there = *player().playerTrackInfo;
        EnemyControl& control = *object.get<EnemyControl>();
        control.MoveForward(there, 75, false);
        object.setPose(there.GetCurrentPosition(), control.GetQuaternionLerp(there));
        control.trackPointIn = there.trackPoint;
        control.enemyId = Green;
        control.Init();
        // He changes lane, so the enemy can reach the placement without running into him.
        press(engine::Key::Left);
        EnemyBase* enemy = nullptr;
        // Runs until the runner is level with the placement. The enemy appears somewhere on the
        // way, so the latest one seen is kept.
        while (*control.enemyTrackIn - *player().playerTrackInfo > 0) {
            frame();
            if (!living().empty()) enemy = living().back();
        }
        ASSERT_TRUE(enemy) << way;
        EXPECT_LT(distance(enemy->trans->position(), object.position()), 2) << way;
        press(engine::Key::Right);
        frames(120);
    }
}

TEST_F(Encounters, HitsDontHoldUpWhoPassesBy) {
    for (const bool isEnemyLevel : {false, true}) {
        Ref<LevelModelManager> level;
        if (isEnemyLevel) {
            level = &SceneObject::create("level").add<LevelModelManager>();
            level->type = LevelType::Enemy;
        }
        EnemyControl& control = place(Green, 60, 70);
        control.crossType = EnemyCrossType::不相遇;
        control.HP = 1000;
        DontMeetEnemyData& way = *control.dontMeetEnemyData;
        way.moveType = DontMeetEnemyMoveType::空中落地移动;
        // From x = -20 to x = 20 is 40 units, two seconds at this speed or 120 frames. The loop
        // below allows 140, so there is little room for hits to delay it.
        way.moveSpeed = way.runSpeed = way.exitSpeed = 20;
        control.start->setLocalPosition({-20, 0, 0});
        control.end->setLocalPosition({-10, 0, 0});
        // Points are children of the placement, so their x is measured along the same line as
        // start and end.
        const auto point = [&](float x) {
            SceneObject& made = SceneObject::create("point", &control.object());
            made.setLocalPosition({x, 0, 0});
            made.setLocalRotation(Quaternion::euler(0, 90, 0));
            return &made;
        };
        control.end->setLocalRotation(Quaternion::euler(0, 90, 0));
        way.exitStart = point(10);
        way.exitEnd = point(20);
        frame();
        ASSERT_FALSE(living().empty());
        EnemyBase& enemy = *living().back();
        std::vector<int32_t> states;
        for (int i = 0; i < 140 && enemy.object().isActive(); ++i) {
            // Hits fall on frames 20, 60 and 100. Thirty damage in all against 1000 HP cannot kill
            // it, so whatever ends its way is not death.
            if (i % 40 == 20) enemy.EnemyHurt(10, true);
            frame();
            // Notes a state when it changes, which catches a short State_Exit that is over before
            // the loop ends.
            if (states.empty() || states.back() != enemy.curState) states.push_back(enemy.curState);
        }
        EXPECT_TRUE(std::ranges::count(states, EnemyBase::State_Exit));
        // In an Enemy level the object is switched off at the end of its way; in a plain run it
        // stays active at exitEnd.
        EXPECT_EQ(enemy.object().isActive(), !isEnemyLevel) << "it leaves, or stands there";
        EXPECT_LT(distance(enemy.trans->position(), way.exitEnd->position()), 0.5f);
        // The level goes before the closing frames, so it has no say in what follows.
        if (level) engine::destroyNow(&level->object());
        frames(120);
    }
}
