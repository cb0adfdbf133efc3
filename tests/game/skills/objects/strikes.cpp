/*
 * Checks the strike skill, which picks a target as it starts and falls on it. The pick can be read
 * from fallTrace right after start(): an obstacle, an enemy, another kind of target, or none, with
 * a spot near the runner instead. Most tests then step frames to see the hit, the effect and the
 * end.
 */
#include "game/bosses/fight/summoned_enemy.h"
#include "tests/game/skills/objects/skill_objects_test.h"

#include "engine/physics/collider.h"

using namespace game;

struct Strikes : SkillObjects {
    // Shared by all strikes of a test, so that a later one can tell what is already picked. With a
    // list for each, they would all take the nearest.
    std::vector<Ref<SceneObject>> struck;

    Skill& start(float distance = 60) {
        Skill& skill = make("Skill/Base/Strike");
        skill.clearDistance = 0;
        skill.InitFallTraceData(struck, distance, 0, 50);
        skill.OnStart();
        return skill;
    }
    static void finish(const Skill& skill) {
        EXPECT_LT(until([&] { return !skill.IsPlaySkill(); }), 300);
    }
};

TEST_F(Strikes, EachTakesAnotherAndThenTheyBeginAgain) {
    const ObstacleComponent &near = lay("Obstacle/BarrierLow", 28), &far = lay("Obstacle/BarrierLow", 34);
    Skill& first = start();
    EXPECT_EQ(first.fallTrace->obstacleComp, &near);
    // No frame has passed, so the first target still stands and is left out only because it is
    // picked already.
    EXPECT_EQ(start().fallTrace->obstacleComp, &far);
    EXPECT_EQ(start().fallTrace->obstacleComp, &near) << "nobody else is left";
    finish(first);
    EXPECT_TRUE(near.CheckHitFly());
}

TEST_F(Strikes, PreferEnemiesToObstacles) {
    // Nearer than the enemy at 39, so distance alone would choose wrongly.
    lay("Obstacle/BarrierLow", 25);
    EnemyBase& enemy = comes(Green, 39);
    const float before = enemy.enemyLogic->hp;
    Skill& skill = start(100);
    EXPECT_EQ(skill.fallTrace->enemy, &enemy);
    finish(skill);
    EXPECT_LT(enemy.enemyLogic->hp, before);
}

TEST_F(Strikes, TakeWhatABossSends) {
    SceneObject& object = SceneObject::create("minion");
    object.setLayer("Enemy");
    object.setPosition(position() + Vector3{0, 0.5f, 30});
    object.add<engine::SphereCollider>();
    auto& minion = object.add<SummonedEnemy>();
    EXPECT_FALSE(start().fallTrace->target) << "it is dead";
    // Nothing but the health changes between the two starts, so it alone decides whether the
    // minion counts as a target.
    minion.curHealth = 10;
    EXPECT_EQ(start().fallTrace->otherTypeTarget, &object);
}

TEST_F(Strikes, FallBesideTheRunnerWithoutATarget) {
    lay("Obstacle/BarrierLow", -10); // behind
    Skill& skill = start();
    EXPECT_FALSE(skill.fallTrace->target);
    const Vector3 spot = skill.fallTrace->localEndPoint;
    EXPECT_GT(spot.z, 20);
    until([&] { return skill.fallTrace->waitRecycle; });
    // The spot is kept in the runner's space and turned into a world position only now, since he
    // has moved on during the fall.
    EXPECT_LT(distance(skill.object().position(), player().trans->pointToWorld(spot)), 1);
    EXPECT_FALSE(skill.object().child("Body")->activeSelf());
    // After landing the body is hidden and the hit effect stays for its time; only then is the
    // skill over.
    const int shown = until([&] { return !skill.IsPlaySkill(); });
    EXPECT_NEAR(shown * frameLength, skill.fallTrace->hitEffectShowTime, 0.05f);
    start();
    frames(2);
    EXPECT_TRUE(skill.object().child("Body")->activeSelf()) << "the next use shows it again";
}

TEST_F(Strikes, GiveUpATargetThatIsGone) {
    ObstacleComponent& crate = lay("Obstacle/BarrierLow", 40);
    Skill& skill = start();
    frames(3);
    // Knocked away by something else while the strike is falling. The strike must drop the target
    // and still finish.
    crate.OnHitFly(Vector3::forward(), Vector3::up());
    frames(2);
    EXPECT_FALSE(skill.fallTrace->target);
    finish(skill);
}
