/*
 * Checks what is particular to each kind of enemy: its entrances, how it takes hits and how it
 * dies. One test takes all kinds through all their entrances to the end; the others look at the
 * bomb's explosion, the flame's throw and the mouse's barrel. They steer the enemy by its
 * placement before it appears and by direct calls afterwards.
 */
#include "game/enemies/kinds/bomb_enemy.h"
#include "game/enemies/kinds/fire_enemy.h"
#include "game/enemies/kinds/green_enemy.h"
#include "game/enemies/kinds/mouse_enemy.h"
#include "game/enemies/logics/enemy_logic_base.h"
#include "tests/game/enemies/enemies_test.h"

#include "engine/animation/clip_player.h"
#include "engine/resources/resources.h"

using namespace game;
using engine::SceneObject;

struct Kinds : Enemies {
    template <class T> static T& comes(Kind kind, int32_t action = 0, float ahead = 39) {
        EnemyControl& control = place(kind, ahead);
        // Set between placing and the frame in which the enemy appears, since the entrance starts
        // there. A different class in the scene makes the cast throw and the test fail.
        control.actionType = action;
        frame();
        return dynamic_cast<T&>(*living().back());
    }
};

TEST_F(Kinds, EveryEntranceAndDeathComesToItsEnd) {
    for (int32_t kind = Bomb; kind <= Mouse; ++kind) {
        // Kinds count from 1 and the list from 0: Bomb is at 0, Mouse at 4.
        const auto source = SpawnManager::Instance()->enemys.at(static_cast<size_t>(kind - 1));
        // Asked of the template, so an entrance added there is tested without a change here.
        const auto entrances = static_cast<int32_t>(source->get<EnemyBase>()->GetActionType().size());
        for (int32_t action = 0; action < entrances; ++action) {
            EnemyControl& control = place(static_cast<Kind>(kind), 39);
            control.actionType = action;
            frame();
            EnemyBase& enemy = *living().back();
            const float delay = enemy.GetActionDelay(action);
            // Entrance 0 leaves it open to hits from the start; with the others it can't be hurt
            // until the entrance's delay is over.
            EXPECT_EQ(enemy.IsHurtEnabled(), action == 0) << source->name();
            for (float time = 0; time < delay + 0.1f; time += frameLength) frame();
            EXPECT_TRUE(enemy.IsHurtEnabled()) << source->name() << action;
            // Two hits, because a mouse in its barrel loses just the barrel to the first one.
            for (int hits = 0; hits < 2 && !enemy.CheckEnemyDead(); ++hits)
                EXPECT_TRUE(enemy.OnHurt(200, true));
            EXPECT_TRUE(enemy.CheckEnemyDead());
            frames(240);
            EXPECT_FALSE(enemy.object().isActive()) << source->name() << action;
        }
    }
}

TEST_F(Kinds, ABombIsThereUntilItHasExploded) {
    auto& bomb = comes<BombEnemy>(Bomb);
    // Dying goes in two steps: first the body gives way to a separate death animation, later the
    // explosion starts. The loops wait for the flag of each step.
    bomb.OnHurt(1000, true);
    while (!bomb.IsAfterDeadState) frame();
    EXPECT_TRUE(bomb.curDeadAni->object().isActive());
    EXPECT_FALSE(bomb.ani->object().isActive());
    while (!bomb.startDeadEffect) frame();
    EXPECT_TRUE(bomb.showBombEffect);
    EXPECT_LE(bomb.bombEffectTime, 0);
}

TEST_F(Kinds, AFlameIsThrownToTheSideOfTheHitOnce) {
    for (const bool isLeft : {true, false}) {
        EnemyControl& control = place(Fire, 39);
        control.HP = 1000;
        control.needCheckGround = false;
        frame();
        auto& flame = dynamic_cast<FireEnemy&>(*living().back());
        // With this off, a hit during the throw must not start another one.
        flame.isHurtBreak = false;
        flame.OnHurt(10, isLeft);
        const std::string clip = (isLeft ? flame.leftHurtClip : flame.rightHurtClip)->name();
        EXPECT_TRUE(flame.ani->isPlaying(clip));
        frames(10);
        // No frame passes between this reading and the comparison below, so the times must be
        // equal. A restarted clip would be back at 0.
        const double time = flame.ani->state(clip).time;
        flame.OnHurt(10, !isLeft);
        EXPECT_TRUE(flame.ani->isPlaying(clip));
        EXPECT_EQ(flame.ani->state(clip).time, time);
        flame.Recycle();
    }
}

TEST_F(Kinds, AMouseJumpsOutNearTheRunner) {
    auto& mouse = comes<MouseEnemy>(Mouse);
    // With these flags the mouse leaves its barrel by itself once the runner is within
    // curSelfBombDis.
    mouse.SetSpecialData(true, false);
    EXPECT_GE(mouse.curSelfBombDis, mouse.selfBombRange.min);
    while (!mouse.isShowMouse) {
        // The distance may already be a little under the limit before the next frame acts on it,
        // hence the 2 units to spare.
        EXPECT_GT(distance(mouse.trans->position(), position()), mouse.curSelfBombDis - 2);
        frame();
    }
    EXPECT_LE(distance(mouse.trans->position(), position()), mouse.curSelfBombDis);
    EXPECT_EQ(mouse.curState, EnemyBase::State_Run) << "it goes on";
    EXPECT_TRUE(mouse.ani->object().isActive());
    EXPECT_FALSE(mouse.barrelAni->object().isActive());
    EXPECT_FALSE(mouse.MouseBarrelDead());
}

TEST_F(Kinds, ABarrelMayBeTheMousesEnd) {
    auto& mouse = comes<MouseEnemy>(Mouse);
    mouse.SetSpecialData(false, true);
    // One point of damage is enough here: with the second flag set, breaking the barrel kills,
    // whatever HP is left.
    EXPECT_TRUE(mouse.OnHurt(1, true));
    EXPECT_TRUE(mouse.CheckEnemyDead());
    EXPECT_EQ(mouse.curState, MouseEnemy::State_Barrel_Dead);
    EXPECT_TRUE(mouse.barrelBombAni->object().isActive());
    frames(120);
    EXPECT_FALSE(mouse.object().isActive());
}
