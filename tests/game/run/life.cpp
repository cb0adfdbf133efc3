/*
 * Plays short runs frame by frame and checks what hurts, kills, protects and revives the runner. A
 * test starts a run, causes something by dispatching a hit, calling the player or placing a
 * trigger, lets frames pass and then reads the health, the game state or the scene. The counts of
 * frames belong to the checks, as protection, fading, poison and death play out over time. Tests
 * that dispatch hits start through beginAlive, so that there is a health to take them.
 */
#include "tests/game/run/run_test.h"

#include "game/core/values/dynamic_data.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/triggers/dead_trigger.h"
#include "game/run/events.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_date.h"
#include "game/run/props/obstacle_debuff_info.h"
#include "game/track/data/obstacle_records.h"

#include "engine/animation/animator.h"
#include "engine/physics/collider.h"
#include "engine/render/renderer.h"
#include "engine/resources/resources.h"

using namespace game;
using engine::SceneObject;
using engine::Value;
using engine::Vector3;

// With a health of its own, where no model brings one.
struct Life : RunTest {
    Healthy* health = nullptr;

    // A health the run already has is kept; otherwise one is made below the player and put into
    // the shared state, so that the game and the test look at the same one. Init comes last and
    // gives either of them three points, from which the expected values count down.
    void beginAlive() {
        begin({1});
        if (!state().healthy)
            state().healthy = &SceneObject::create("health", &player().object()).add<Healthy>();
        health = state().healthy;
        health->Init(3);
    }
    // Goes through the dispatcher, as a hit in the game does, but names no obstacle. In these
    // tests types 0 and 1 cost one point, while type 2 takes all that is left.
    static void hit(int32_t type) {
        const CharacterGetObstacleEvent event(nullptr, &player(), type, 0);
        GameEventDispatcher::dispatcherEvent({}, &event);
    }
};

// From three points the first hit leaves 2, and the second, in the same frame, is ignored. At 60
// frames a second 125 frames are just over two seconds, so the next hit leaves 1 and the one after
// it kills.
TEST_F(Life, AHitProtectsForAWhileAndTheLastOneKillsOnce) {
    beginAlive();
    hit(1);
    hit(1);
    EXPECT_EQ(health->HealthyValue(), 2);
    frames(125);
    hit(0);
    EXPECT_EQ(health->HealthyValue(), 1) << "two seconds later it counts again";
    frames(125);
    hit(1);
    frame();
    EXPECT_EQ(Master::GameState(), GameState::Die);
    EXPECT_TRUE(player().IfDie);
    const Vector3 place = position();
    frames(60);
    EXPECT_LT(distance(position(), place), 0.1f) << "the dead don't run";
    // By now 1 + 60 + 40 = 101 frames have passed since the last hit, and the death must have
    // given way to a pause.
    frames(40);
    EXPECT_EQ(Master::GameState(), GameState::Pause);
}

TEST_F(Life, ProtectionsComeInTheirOrder) {
    beginAlive();
    // Pointers to members let one loop switch either flag. Each is cleared before the health is
    // read, so only one protection is at work in a round, and a type 2 hit that got through would
    // show as 0 instead of 3.
    const struct {
        const char* name;
        bool Character::*flag;
    } protections[] = {{"climbing", &Character::isClimp}, {"invincible", &Character::isInvicinble}};
    for (const auto& protection : protections) {
        state().*protection.flag = true;
        hit(2);
        state().*protection.flag = false;
        EXPECT_EQ(health->HealthyValue(), 3) << protection.name;
    }
    // This protection is weaker than the flags above: it stops type 1, so the health stays at 3,
    // but type 2 still takes it to 0.
    health->SetInvincible(5, true);
    hit(1);
    EXPECT_EQ(health->HealthyValue(), 3);
    hit(2);
    EXPECT_EQ(health->HealthyValue(), 0) << "what kills doesn't mind the flicker";
}

TEST_F(Life, WhatHidesTheDeadFadesAndComesBack) {
    beginAlive();
    frames(120);
    SceneObject& bus = clone(*engine::resources::loadTemplate("Obstacle/Bus"));
    bus.setPosition(position() + player().object().forward() * 4);
    const engine::Renderer* renderer = bus.getBelow<engine::Renderer>();
    // Kept from before the death, so that the last check can ask for the same material again and
    // not merely for one that can be seen.
    const auto usual = renderer->sharedMaterial();
    hit(2);
    frames(60);
    // An assertion, since the fading that follows means nothing while he lives.
    ASSERT_TRUE(player().IfDie);
    EXPECT_EQ(renderer->sharedMaterial()->number("_Alpha"), 0);
    player().Resurrection(true, true);
    EXPECT_EQ(renderer->sharedMaterial(), usual);
}

// Only z is kept from the run; he is put 3 to the side and 20 below the road. The revival must
// bring him 30 further along, back up to the road and into lane 1, on the side he fell from, with
// protection on.
TEST_F(Life, AFallIsRevivedOnTheRoadAhead) {
    beginAlive();
    frames(200);
    const float z = position().z;
    player().object().setPosition({3, -20, z});
    player().OnDead(DeathType::掉落死亡);
    player().Resurrection(true, true);
    EXPECT_NEAR(position().z, z + 30, 0.5f);
    EXPECT_NEAR(heightOfFeet(), 0.03f, 0.01f);
    EXPECT_EQ(state().trackId, 1);
    EXPECT_TRUE(health->IsGod());
}

TEST_F(Life, APitShowsTheDeathAndSaysWhereToGoOn) {
    begin({1});
    frames(100);
    // The box is 20 wide and high, so he can't run past it or jump over it, and at 3 ahead he
    // reaches it well within the 30 frames.
    SceneObject& pit = SceneObject::create("Pit");
    pit.setPosition(position() + Vector3{0, 0, 3});
    auto& box = pit.add<engine::BoxCollider>();
    box.setTrigger(true);
    box.setSize({20, 20, 1});
    // Counts from the pit and not from the runner: with the pit at z = 50 he has to go on at 62.
    pit.add<DeadTrigger>().resurrectPosition = {0, 0, 12};
    frames(30);
    EXPECT_EQ(Master::GameState(), GameState::Die);
    EXPECT_TRUE(player().object().getBelow<engine::Animator>()->isIn("Dead"));
    player().Resurrection(true, true);
    EXPECT_NEAR(position().z, pit.position().z + 12, 0.1f);
}

TEST_F(Life, TheCameraStaysAboveAPitWithCoins) {
    begin({1});
    frames(100);
    // Heights count from where he runs now. He is moved 5 down afterwards, so the pit's trigger
    // ends up 3.5 above him and the coin's 8 above him. The second must not keep the camera from
    // noticing the first.
    const auto put = [](const char* tag, float height) {
        SceneObject& object = SceneObject::create(tag);
        object.setTag(tag);
        object.setPosition(position() + Vector3::up() * height);
        object.add<engine::BoxCollider>().setTrigger(true);
    };
    put("Dead", -1.5f);
    put("Prop", 3);
    // Paused first, so that he doesn't run on from the place he is put at before the camera has
    // had its frame.
    Master::SetState(GameState::Pause);
    player().object().setPosition(position() - Vector3::up() * 5);
    frame();
    EXPECT_TRUE(CameraFollow::Instance->isUnderGround);
}

TEST_F(Life, AFlightClearsTheWay) {
    begin({1});
    frames(100);
    // Layer, collider and component are the same for all four; only tag and place differ. Since
    // "other" stands exactly where "ahead" does, its survival shows that the tag decides.
    const auto add = [](const char* tag, Vector3 place) {
        SceneObject& obstacle = SceneObject::create("Obstacle");
        obstacle.setPosition(position() + place);
        obstacle.setLayer(engine::layers::find("Obstacle"));
        obstacle.setTag(tag);
        obstacle.add<engine::BoxCollider>().setTrigger(true);
        obstacle.add<ObstacleComponent>();
        return Ref<SceneObject>(&obstacle);
    };
    // An obstacle may be cleared by destroying it or by switching it off; both count as gone here.
    const auto isThere = [](const Ref<SceneObject>& object) { return object && object->isActive(); };
    const Ref<SceneObject> ahead = add("Obstacle", {0, 1, 15}), beside = add("Obstacle", {3, 1, 15}),
                           far = add("Obstacle", {0, 1, 60}), other = add("Item", {0, 1, 15});
    // With true only his own lane is cleared, so the one 3 aside stays until the second call
    // passes false. The one at 60 lies beyond the reach of 30 both times.
    player().DestroyObstacles(&player().object(), 30, true, false);
    EXPECT_FALSE(isThere(ahead));
    EXPECT_TRUE(isThere(beside) && isThere(far) && isThere(other));
    player().DestroyObstacles(&player().object(), 30, false, false);
    EXPECT_FALSE(isThere(beside));
    EXPECT_TRUE(isThere(far) && isThere(other));
}

TEST_F(Life, CombosPayMoreUntilTheChainBreaks) {
    beginAlive();
    PlayerDate& data = *player().characterData;
    // Measured as a difference, so points scored before don't matter.
    const auto score = [&] {
        const float before = DynamicData::RunScore();
        data.onGotComboObj(ComboType::Track);
        return DynamicData::RunScore() - before;
    };
    // The seventh combo pays no more than the sixth: the chain stays at 1000 once it gets there.
    for (const float expected : {100, 200, 300, 500, 800, 1000, 1000}) EXPECT_NEAR(score(), expected, 0.01f);
    // Calling updateInfo directly lets the chain's time run out while the runner stays where he
    // is. After 185 calls the next combo pays 100, like a first one.
    for (int i = 0; i < 185; ++i) data.updateInfo(); // the road has combos of its own
    EXPECT_NEAR(score(), 100, 0.01f);
}

TEST_F(Life, PoisonEndsByHealingOrByTime) {
    beginAlive();
    ObstacleDebuffInfo& poison = *player().characterData->debuffInfo;
    ObstacleComponentDebuffVO record;
    record.debuffType = ObstacleDebuffType::自己;
    record.debuffLifeTime = 5;
    record.debuffAddSpeed = 1;
    record.debuffRemoveSpeed = 60;
    record.debuffCurr = 50;
    // Only prop 7 heals this poison, so 6 must leave it on.
    record.debuffSeflLiveIdList = {7};
    poison.HitDebuff(record);
    poison.HitProp(6);
    frames(2);
    EXPECT_TRUE(poison.isDebuff);
    poison.HitProp(7);
    frame();
    EXPECT_FALSE(poison.isDebuff);
    poison.HitDebuff(record);
    const SceneObject& stars = *player().object().child("Dizziness/Stars");
    // The angle between the camera's local rotation and none at all, without its sign, so a sway
    // to either side counts.
    const auto roll = [] {
        return std::abs(engine::angle(CameraFollow::Instance->animTrans->localRotation(), {}));
    };
    frames(30);
    EXPECT_TRUE(stars.isActive()) << "he is dizzy";
    EXPECT_GT(roll(), 2);
    // Together with the 30 frames above these are 310, a little over the poison's 5 seconds. Stars
    // and sway get another 120 to settle.
    frames(280);
    EXPECT_FALSE(poison.isDebuff);
    frames(120);
    EXPECT_FALSE(stars.isActive());
    EXPECT_LT(roll(), 1);
}

// One ResetRun has to undo both stops. The speed set in between doesn't move him, but it is what
// he goes on with: 24, not the 22 from before the stop.
TEST_F(Life, AStoppedRunnerKeepsItsSpeedForLater) {
    beginAlive();
    frames(60);
    player().SetMoveSpeed(22);
    player().StopRun();
    player().StopRun();
    player().SetMoveSpeed(24);
    frames(120);
    EXPECT_LT(player().GetCurrentSpeed(), 0.1f);
    player().ResetRun();
    EXPECT_FLOAT_EQ(player().currentSpeed, 24);
}

// The first run leaves behind a place to revive at, a callback and a poison. With a life of 100
// the poison can't run out during the test, so only the new run can have ended it.
TEST_F(Life, ANewRunForgetsHowTheLastOneEnded) {
    beginAlive();
    frames(300);
    player().SetResurrectDistance(Ref<SceneObject>(&player().object()));
    player().resurrectClearObstcleEvent = [](float) {};
    ObstacleComponentDebuffVO poison;
    poison.debuffMax = poison.debuffLifeTime = 100;
    poison.debuffCurr = 50;
    player().characterData->debuffInfo->HitDebuff(poison);
    GameControl::instance->ExitGame();
    GameControl::instance->StartGame();
    frames(30);
    EXPECT_FALSE(player().resurrectClearObstcleEvent);
    EXPECT_FALSE(player().characterData->debuffInfo->isDebuff);
    // A leftover place would show here as a jump: revived, he has to stay within 1 of where he is.
    const Vector3 place = position();
    player().deathType = DeathType::普通陆地死亡;
    player().Resurrection(false, true);
    EXPECT_LT(distance(position(), place), 1);
}
