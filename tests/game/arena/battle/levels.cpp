// The levels of fights in turns, from their start to the end that the player earns.
#include "game/arena/battle/enemy_turn_based.h"
#include "game/arena/battle/turn_based_stop.h"
#include "game/arena/screens/turn_based_data.h"
#include "game/arena/screens/ui_turn_based_vs_failure.h"
#include "game/core/values/dynamic_data.h"
#include "game/economy/packs/ui_package_pet.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/hud/death/ui_resurrection.h"
#include "game/presentation/animation/animator_control.h"
#include "game/server/server_data.h"
#include "game/skills/skill_control.h"
#include "tests/game/run/pilot.h"
#include "tests/game/run/run_test.h"

#include "engine/animation/animator.h"
#include "engine/base/options.h"
#include "engine/base/text.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

#include <set>

using namespace game;

using OneKey = GameRunTurnBased::TypeEnemyOneKey;

// Enters a level of fights and plays it through. The fixture notes what was met on the way: fights
// counts the different stops and seen collects the kinds of enemy, so a test can compare the whole
// way and not just its end.
struct TurnLevel : RunTest {
    int32_t fights = 0;
    std::set<OneKey> seen;

    void enter(int32_t level, uint64_t seed = 1) {
        // One of the first league.
        TurnBasedData::s_attack = 4;
        TurnBasedData::s_defense = 1;
        TurnBasedData::s_enmeyHP = 1100;
        engine::options::set("mode", "level");
        engine::options::set("level", engine::str(level));
        begin({}, 20, seed);
        // The level has begun by now, and the mode is a global option, so it is cleared to keep
        // later tests from starting in it.
        engine::options::set("mode", "");
        state().healthy->Init(0);
    }
    static GameRunTurnBased& display() { return *GameRunTurnBased::Find(); }
    static int32_t health() { return state().healthy->HealthyValue(); }

    // Steers between the fights. In them he heals when he must, else strikes as hard as he can.
    void play(bool isFighting, float most = 240) {
        Pilot pilot;
        Ref<TurnBasedStop> last;
        // Ends with the level, with the hero's death or after 240 seconds of game time, so a fight
        // that never finishes makes the test fail and not hang.
        for (int i = 0; i < most / frameLength && Master::GameState() != GameState::LevelComplete; ++i) {
            if (player().IfDie || Master::GameState() == GameState::Die) return;
            if (const Ref<TurnBasedStop> fight = TurnBasedStop::instance) {
                // The same stop is there for many frames, so a fight is counted when the stop
                // differs from the last one.
                if (fight != last) ++fights;
                last = fight;
                if (EnemyTurnBased::instance) seen.insert(EnemyTurnBased::instance->uiOneButton);
                // Striking every tenth frame is enough, since a press during a running skill is
                // ignored.
                if (isFighting && i % 10 == 0) strike();
            } else if (const engine::Key key = pilot.decide(player(), i);
                       !player().isStopRun && key != engine::Key::None) {
                press(key);
            }
            frame();
        }
    }
    // Anything but OneKey::None is settled with the single button. In a true fight the choice
    // hangs on 70% of m_blood: with 100 in all, 60 health and 2 energy give the healing skill 2,
    // while 75 health and 3 energy give skill 1. Without enough energy it is skill 0.
    static void strike() {
        if (display().m_typeBox != OneKey::None) return display().OnClickOpenBox();
        const bool isWeak = static_cast<float>(health()) < display().m_blood * 0.7f;
        display().OnClickSkill(isWeak && display().m_energy() >= 2    ? 2
                               : !isWeak && display().m_energy() >= 3 ? 1
                                                                      : 0);
    }
};

// A level, and who is met there.
struct Encounter {
    int32_t level;
    std::set<OneKey> kinds;
};
// Runs the tests below once for each Encounter, with the level number as the suffix of the test's
// name.
struct EachTurnLevel : TurnLevel, testing::WithParamInterface<Encounter> {};
INSTANTIATE_TEST_SUITE_P(Levels, EachTurnLevel,
                         testing::Values(Encounter{503, {OneKey::None, OneKey::宝箱}},
                                         Encounter{504, {OneKey::None, OneKey::人物, OneKey::宠物}},
                                         Encounter{505, {OneKey::None, OneKey::翅膀, OneKey::腰带}},
                                         Encounter{506, {OneKey::None, OneKey::武器}},
                                         Encounter{507, {OneKey::None, OneKey::宝箱, OneKey::武器}},
                                         Encounter{520, {OneKey::None}}),
                         [](const auto& info) { return engine::str(info.param.level); });

TEST_P(EachTurnLevel, IsWonByWhoFights) {
    enter(GetParam().level);
    play(true);
    EXPECT_EQ(Master::GameState(), GameState::LevelComplete) << fights << " fights, health " << health();
    // Both sets have to match exactly, so a kind that fails to appear is found as well as one that
    // shouldn't be there.
    EXPECT_EQ(seen, GetParam().kinds);
}

TEST_P(EachTurnLevel, IsLostByWhoOnlyWatches) {
    enter(GetParam().level);
    play(false);
    EXPECT_EQ(health(), 0);
    // Without strikes the first fight can't be left, so he falls there. This also shows that what
    // is met first in these levels is a true fight.
    EXPECT_EQ(fights, 1);
}

TEST_F(TurnLevel, TheCardsOfWonMatchesCount) {
    // Set before entering, so that the level takes them into account; enter() itself overwrites
    // the other TurnBasedData values but not these two.
    TurnBasedData::setS_addHP(3);
    TurnBasedData::setS_addAttack(2);
    enter(520);
    const int32_t full = health(), attack = AdditionManager::instance().CalcAttack() + 102;
    EXPECT_EQ(display().m_textPlayerBlood->text, engine::str(full, '/', full));
    EXPECT_EQ(display().m_textFightingPlayer->text, engine::str(attack));
    // At full health there is nothing left to heal, so the amount given is 0.
    EXPECT_EQ(state().healthy->addHealthyTurnBased(0.3f), 0);
    EXPECT_EQ(health(), full) << "a healing takes nothing away";
}

// ---------------------------------------------------------------- the first fight

struct TurnFight : TurnLevel {
    // Runs through level 503 up to its first stop and leaves the fight untouched. If none comes
    // within 3600 frames, the failed assertion keeps the test body from running.
    void SetUp() override {
        enter(503);
        Pilot pilot;
        for (int i = 0; i < 3600 && !TurnBasedStop::instance; ++i) {
            if (const engine::Key key = pilot.decide(player(), i);
                !player().isStopRun && key != engine::Key::None)
                press(key);
            frame();
        }
        ASSERT_TRUE(TurnBasedStop::instance);
        ASSERT_TRUE(EnemyTurnBased::instance);
    }
    // Both accessors may be used just while the fight lasts: the instance is gone once it is over,
    // which is what the loops below wait for.
    static EnemyTurnBased& enemy() { return *EnemyTurnBased::instance; }
    static TurnBasedStop& stop() { return *TurnBasedStop::instance; }
};

TEST_F(TurnFight, TheEnemyStrikesAtOnceAndThenByItsClock) {
    const int32_t before = health();
    const float period = enemy().m_attackCDMax;
    const auto blow = engine::toInt(enemy().m_attack);
    frames(40);
    EXPECT_EQ(health(), before - blow);
    // The frames are chosen around the second blow. With a period of 3 seconds the checks come
    // after 40, 160 and 220 frames, so the second blow, due 180 frames after the first, falls
    // between the last two.
    frames(static_cast<int>((period - 1) * 60));
    EXPECT_EQ(health(), before - blow);
    frames(60);
    EXPECT_EQ(health(), before - 2 * blow);
}

TEST_F(TurnFight, TheSecondSkillBreaksDefenceBeforeItHurts) {
    enemy().initHP(1000);
    // Both scales are set to one, so that the shrinking below starts from a known size.
    enemy().m_vec3LoaclScale = Vector3::one();
    enemy().object().setLocalScale(Vector3::one());
    // Each use of skill 1 adds a tenth to the damage of 100, beginning with its own blow and
    // lasting for the ones after it. Skill 2 therefore does 110 after one use, and skill 0 does
    // 120 after two.
    const std::vector<std::pair<int32_t, float>> blows{{0, 100}, {1, 110}, {2, 110}, {1, 120}, {0, 120}};
    float left = 1000;
    for (const auto& [skill, damage] : blows) {
        enemy().OnHurt(100, skill);
        left -= damage;
        EXPECT_NEAR(enemy().m_HP, left, 0.01f) << skill;
    }
    // A blow takes 0.1 off the size however much it hurts: five blows leave 0.5, and one of a
    // single point still brings it to 0.4, the lowest.
    EXPECT_FLOAT_EQ(enemy().object().localScale().x, 0.5f);
    enemy().OnHurt(1, 1);
    EXPECT_FLOAT_EQ(enemy().object().localScale().x, 0.4f) << "it gets no smaller";
    enemy().OnHurt(1, 1);
    EXPECT_FLOAT_EQ(enemy().object().localScale().x, 0.4f);
}

TEST_F(TurnFight, EnergyPaysForSkills) {
    display().OnClickSkill(2);
    EXPECT_EQ(display().m_sliderProgress, 0) << "there was none";
    // Ten points of progress make one energy, so 25 counts as 2. Skill 2 takes 20 of them and
    // leaves 5.
    display().SetSlider(25);
    EXPECT_EQ(display().m_energy(), 2);
    display().OnClickSkill(2);
    EXPECT_EQ(display().m_sliderProgress, 5);
    display().OnClickSkill(0);
    EXPECT_EQ(display().m_sliderProgress, 5) << "the last skill isn't over";
    // Far more than fits, to show that the energy stops at its maximum.
    display().AddEnergyProgress(1000);
    EXPECT_EQ(display().m_energy(), display().m_energyMax);
}

TEST_F(TurnFight, ItsTimeRunsOutAndBeginsAnewForWhoComesBack) {
    // The enemy is kept from striking, so that nothing but the clock can end the fight.
    enemy().m_isAttack = false;
    enemy().SetState(EnemyTurnBased::TypeEnemyTurnBasedState::Stand);
    const float hp = enemy().m_HP = 123;
    // Stops half a second before the end of the time; the next 60 frames go half a second past it.
    frames(static_cast<int>(stop().overTime * 60) - 30);
    EXPECT_EQ(Master::GameState(), GameState::Running);
    frames(60);
    EXPECT_EQ(Master::GameState(), GameState::Die);
    EXPECT_FALSE(stop().m_isCountDown);
    player().Resurrection(true, true);
    EXPECT_TRUE(stop().m_isCountDown);
    // overTime is a length and m_overTime the moment it ends, so coming back moves that moment to
    // a full length from now.
    EXPECT_FLOAT_EQ(stop().m_overTime, DynamicData::RunTime() + stop().overTime);
    EXPECT_EQ(enemy().m_HP, hp);
}

TEST_F(TurnLevel, WhateverCarriedTheHeroEndsBeforeTheEnemy) {
    enter(503);
    frames(30);
    state().healthy->time = 60;
    player().skillControl->StartFly(60, 0);
    for (int i = 0; i < 3600 && !TurnBasedStop::instance; ++i) {
        // When neither flight nor speed carries him he is sped up again, so that he reaches the
        // stop in the middle of one of them.
        if (!state().isFly && !state().isAcc) player().characterState->StartAcc(60, {}, true, false);
        frame();
    }
    ASSERT_TRUE(TurnBasedStop::instance);
    // Half a second to come down and settle; from then on he may not move.
    frames(30);
    const engine::Vector3 place = position();
    frames(60);
    EXPECT_LT(distance(position(), place), 0.1f);
    EXPECT_LT(heightOfFeet(), 0.1f) << "he hangs in the air";
}

TEST_F(TurnFight, WhoIsCarriedAwayRunsOn) {
    stop().object().setActive(false); // with its road
    EXPECT_FALSE(TurnBasedStop::instance);
    // Switching the stop off has to free the hero as well, or he would stand for ever at a fight
    // that is no longer there.
    EXPECT_FALSE(player().isStopRun || player().isDefendEnemyStop);
}

TEST_F(TurnFight, WhoWinsInTheLastSecondHasWon) {
    // The time runs out about six frames from now, while the beaten enemy is still on its way out.
    // The game has to be running in each of those frames, so the clock may not kill a hero who has
    // already won.
    stop().m_overTime = DynamicData::RunTime() + 0.1f;
    enemy().OnHurt(enemy().m_HP, 0);
    for (int i = 0; i < 300 && TurnBasedStop::instance; ++i) {
        frame();
        ASSERT_TRUE(Master::IsGameRun());
    }
    EXPECT_FALSE(player().isStopRun);
}

TEST_F(TurnFight, WhoWinsRunsOnHealed) {
    const float before = position().z;
    // A low value, so that the full health after the victory can't be what was left over.
    state().healthy->setHealthyValue(7);
    player().OnAttackBox();
    for (int i = 0; i < 300 && TurnBasedStop::instance; ++i) frame();
    EXPECT_FALSE(player().isStopRun);
    EXPECT_FALSE(player().isDefendEnemyStop);
    EXPECT_EQ(static_cast<float>(health()), display().m_blood);
    EXPECT_EQ(display().m_dictDrop[TypeEnemyTurnBasedDrop::怒气], 15);
    frames(120);
    EXPECT_GT(position().z, before + 20);
}

TEST_F(TurnFight, WhoFallsMayGoOnWithTheSameEnemy) {
    const float hp = enemy().m_HP = 321;
    state().healthy->setHealthyValue(1);
    // The panel's object can exist while hidden, so its being there isn't enough.
    const auto isAsked = [] {
        return UIResurrection::instance && UIResurrection::instance->object().isActive();
    };
    for (int i = 0; i < 900 && !isAsked(); ++i) frame();
    ASSERT_TRUE(isAsked());
    const auto isLying = [] { return player().Animator()->animator->hasTag("Dead"); };
    EXPECT_TRUE(isLying());
    UIResurrection::instance->OnResurrection();
    for (int i = 0; i < 300 && !Master::IsGameRun(); ++i) frame();
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_FALSE(isLying());
    // He is alive again but still held, because the fight goes on: the enemy has the 321 it had
    // before.
    EXPECT_TRUE(player().isStopRun);
    EXPECT_GT(health(), 20);
    EXPECT_EQ(enemy().m_HP, hp);
    // Leaves the enemy almost beaten, since what matters from here is that the revived hero can
    // win and run on.
    enemy().m_HP = 10;
    for (int i = 0; i < 300 && TurnBasedStop::instance; ++i) {
        if (i % 30 == 0) strike();
        frame();
    }
    frames(60);
    EXPECT_FALSE(player().isStopRun);
}

TEST_F(TurnFight, WhoGivesUpHasLost) {
    // More than he has, so he falls at once, and the slider has to stop at 0.
    player().OnHurtTurnBased(1000);
    const auto isOpen = [](const auto& panel) { return panel && panel->object().isActive(); };
    for (int i = 0; i < 900 && !isOpen(UIResurrection::instance); ++i) frame();
    ASSERT_TRUE(isOpen(UIResurrection::instance));
    EXPECT_EQ(display().m_sliderPlayer->value(), 0);
    UIResurrection::instance->OnClose();
    frames(30);
    EXPECT_TRUE(isOpen(UITurnBasedVSFailure::instance));
}

// ---------------------------------------------------------------- the one button

struct OneButton : TurnFight {
    void SetUp() override {
        TurnFight::SetUp();
        // Stilled, so that a change of its state can come from the button alone.
        enemy().m_isAttack = false;
        enemy().SetState(Doing::Stand);
    }
    using Doing = EnemyTurnBased::TypeEnemyTurnBasedState;
    static bool isOpen(const auto& panel) { return panel && panel->object().isActive(); }
};

TEST_F(OneButton, EndsWhatIsMetWithOnePress) {
    display().OnClickOpenBox();
    EXPECT_EQ(enemy().m_state, Doing::Stand) << "a fight has no such button";
    // Turns the fight into a meeting with a pet, for which the button works. The press both ends
    // the enemy and locks the display.
    display().ShowStart(60, 300, 1, OneKey::宠物, 1);
    display().OnClickOpenBox();
    EXPECT_EQ(enemy().m_state, Doing::Dead);
    EXPECT_TRUE(display().m_isLock);
}

// If the server wants it, an offer comes first, and the run rests meanwhile.
TEST_F(OneButton, MayOfferAPackFirst) {
    ServerData::Dynamicparams["showRandomPackage_nextWave"] = "0";
    display().ShowStart(60, 300, 1, OneKey::宠物, 1);
    display().OnClickOpenBox();
    EXPECT_TRUE(isOpen(UIPackagePet::instance));
    EXPECT_EQ(Master::GameState(), GameState::Pause);
    EXPECT_EQ(enemy().m_state, Doing::Stand);
    UIPackagePet::instance->OnClose();
    frames(60);
    EXPECT_TRUE(Master::IsGameRun());
    // Closing the offer carries on with the press that was held back; no second one is needed.
    EXPECT_NE(enemy().m_state, Doing::Stand);
}

TEST_F(OneButton, OffersNothingToTheBeaten) {
    ServerData::Dynamicparams["ShowRandomPackage_turnbased"] = "1";
    ServerData::Dynamicparams["ShowRandomPackage_turnbased_probability"] = "100";
    const auto offer = [] {
        display().ShowRandomPackage();
        frames(2);
        return UIManager::instance->GetTopPanel();
    };
    // The first offer proves that these settings do bring up a pack, so its absence after the fall
    // can be put down to the hero's state.
    const Ref<SceneObject> pack = offer();
    ASSERT_TRUE(pack->name().starts_with("UIPackage"));
    // Which pack came up isn't known here, so it is closed by the name of its method.
    pack->send("OnClose");
    frames(60);
    ASSERT_TRUE(Master::IsGameRun());
    player().OnHurtTurnBased(health());
    EXPECT_FALSE(offer()->name().starts_with("UIPackage"));
}

TEST_F(OneButton, AsksForTenSecondsWhetherToGoOn) {
    int asked = 0;
    display().ShowResurrection([&asked] { ++asked; });
    frames(200);
    // 200 frames are a little over 3 seconds, which takes the count from 10 to 7.
    EXPECT_EQ(display().m_textResurrectionTime->text, "7");
    display().OnClickOpenBox();
    // The second press does nothing while the first is being answered.
    display().OnClickOpenBox();
    EXPECT_EQ(asked, 1);
    frames(200);
    EXPECT_EQ(display().m_Itime, 7) << "it waits for the answer";
    display().SetUnlockResurrection();
    // The count goes on from 7 and not from 10, so seven seconds are enough to reach the failure
    // screen.
    frames(420);
    EXPECT_FALSE(display().isResurrection());
    EXPECT_TRUE(isOpen(UITurnBasedVSFailure::instance));
}
