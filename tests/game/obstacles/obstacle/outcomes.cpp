/*
 * Runs single obstacles against a live runner and checks what comes of it: hearts lost, bounces,
 * changes of speed, lifts, deaths and revivals, and what becomes of the obstacle itself. Obstacles
 * are cloned from their templates, given a place relative to the runner and initialised; then
 * frames pass, with a key press at the right moment. Where waiting for contact would be in the
 * way, a test calls the outcome directly. Several tests show an obstacle again or hand it on,
 * since it must come back without traces of its last use.
 */
#include "game/core/helper/game_helper.h"
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/motion/obstacle_motor_cs.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/obstacle/on_collide_camera.h"
#include "game/obstacles/obstacle/trigger_result_data.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/fading_model.h"
#include "game/presentation/effects/splinters.h"
#include "game/road/builder/curved_shader_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_date.h"
#include "game/run/props/obstacle_debuff_info.h"
#include "game/track/data/obstacle_records.h"
#include "tests/game/run/run_test.h"

#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"
#include "engine/render/debug_draw.h"
#include "engine/render/renderer.h"
#include "engine/resources/resources.h"

using namespace game;
using engine::Key;

namespace {

struct Obstacles : RunTest {
    void SetUp() override {
        begin({1});
        frames(60);
    }

    // As a plan places it.
    static ObstacleComponent& put(const std::string& name, float ahead, float aside = 0) {
        // A clone of its own, not one from the pools, so changes to its settings stay in the test.
        SceneObject& object = clone(*engine::resources::loadTemplate("Obstacle/" + name));
        auto& obstacle = *object.get<ObstacleComponent>();
        // The template's own record with just place and turn changed, so everything else loads as
        // it was authored.
        const auto info = obstacle.Serialized();
        const SceneObject& runner = player().object();
        info->localPosition = position() + runner.forward() * ahead + runner.right() * aside;
        info->localPosition.y = position().y;
        info->localRotation = runner.rotation();
        obstacle.Deserialize(*info, true);
        obstacle.Init();
        return obstacle;
    }
    static int32_t health() { return state().healthy->HealthyValue(); }
};

// What each kind does to a runner who makes no move, and to one who makes the right one.
struct Case {
    const char* name;
    Key dodge; // half a second before
    int lost;  // hearts, without it
    // Whether it disappears once it has been run into; the arm, the crate and the pads stay.
    bool isGone;
    float ahead = 13; // where it stands
};

TEST_F(Obstacles, HurtOnlyThoseWhoDontDodge) {
    const Case cases[] = {
        {"BarrierLow", Key::Up, 1, true},     {"BarrierLog", Key::Up, 1, true},
        {"BarHigh", Key::Down, 1, true},      {"BarHighJungle", Key::Down, 1, true},
        {"Truck", Key::Left, 1, true, 18},    {"Bus", Key::Left, 1, true, 18},
        {"FenceStriped", Key::Left, 1, true}, {"RotatingArm", Key::Up, 1, false},
        {"Crate", Key::None, 0, false},       {"Star", Key::None, 0, true},
        {"SpeedPad", Key::None, 0, false},    {"GiftCrate", Key::None, 0, true},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.name);
        for (const bool isDodging : {true, false}) {
            if (state().trackId != 0) press(state().trackId < 0 ? Key::Right : Key::Left);
            // Outlasts both the change of lanes and the time after a hit in which the next one
            // would not count.
            frames(130); // nobody is hurt again at once
            // Set anew each time, as the hits of the whole table together would kill him.
            state().healthy->setHealthyValue(5);
            const int32_t before = health();
            const Ref<SceneObject> object = &put(test.name, test.ahead).object();
            if (isDodging) {
                // What does no harm has no right move, so just the round without one says
                // something.
                if (test.dodge == Key::None) continue;
                frames(18);
                press(test.dodge);
            }
            frames(isDodging ? 30 : 45);
            EXPECT_EQ(before - health(), isDodging ? 0 : test.lost) << (isDodging ? "dodged" : "hit");
            if (!isDodging) {
                // Looked at only after a hit, as a dodged obstacle stays behind either way.
                EXPECT_EQ(object->isActive(), !test.isGone);
            }
            engine::destroy(object);
        }
    }
}

// For the quests.
TEST_F(Obstacles, WhoJumpsOverOneIsCountedOnce) {
    // Each row gives the place and the moment of the jump. The arm comes twice, once a lane to the
    // side, because a jump past its sweep counts as well.
    struct {
        const char* name;
        float ahead; // far enough for what rolls or falls
        float from;  // he jumps this far before it
        float aside = 0;
    } cases[] = {{"BarrierLow", 30, 7},     {"BarrierLog", 30, 7}, {"RotatingArm", 30, 7},
                 {"RotatingArm", 30, 7, 3}, {"Barrel", 60, 10},    {"LogRoll", 60, 10},
                 {"Crab", 30, 7},           {"Coconut", 60, 7}};
    for (const auto& test : cases) {
        SCOPED_TRACE(engine::str(test.name, " aside ", test.aside));
        frames(60);
        ObstacleComponent& obstacle = put(test.name, test.ahead, test.aside);
        // The inner part is what rolls or falls, so the distance is taken to it and not to the
        // root, which stays.
        const SceneObject& body = *obstacle.object().child("Body");
        // Its movement would make the moment of the jump a matter of chance.
        if (const auto motor = obstacle.object().get<ObstacleMotorCS>())
            motor->setEnabled(false); // comes and goes
        const int32_t before = DataController::JumpThroughObstacle(), hearts = health();
        const auto away = [&] { return body.position().z - position().z; };
        for (int i = 0; i < 300 && away() > test.from; ++i) frame();
        press(Key::Up);
        // He runs on until it is 10 behind him, so that a second count, if there were one, would
        // be seen.
        for (int i = 0; i < 60 && away() > -10; ++i) frame();
        EXPECT_EQ(DataController::JumpThroughObstacle(), before + 1);
        EXPECT_EQ(health(), hearts);
        engine::destroy(&obstacle.object());
    }
}

// ---------------------------------------------------------------- other outcomes

TEST_F(Obstacles, OneKillsAtOnceAndIsGoneForWhoIsRevived) {
    ObstacleComponent& killer = put("KillerBlock", 12);
    // One fence within the 50 units to be cleared, one well beyond, and a pad within them that
    // does no harm and so may stay.
    const Ref<SceneObject> near = &put("FenceStriped", 25).object(), far = &put("FenceStriped", 160).object();
    const Ref<SceneObject> pad = &put("SpeedPad", 30).object();
    frames(45);
    EXPECT_EQ(health(), 0);
    // Death leaves a callback on the player, and calling it with a distance is how a revival
    // clears the road. Until then the killer stands where it was.
    EXPECT_TRUE(player().resurrectClearObstcleEvent);
    EXPECT_TRUE(killer.object().isActive());
    player().resurrectClearObstcleEvent(50);
    EXPECT_FALSE(killer.object().isActive());
    EXPECT_FALSE(near->isActive());
    EXPECT_TRUE(far->isActive());
    EXPECT_TRUE(pad->isActive());
}

TEST_F(Obstacles, TrampolinesThrowTheRunnerAhead) {
    put("Trampoline", 12);
    // The height and length are measured from where the bounce begins, not from where the test
    // does.
    for (int i = 0; i < 60 && !state().isBounce; ++i) frame();
    ASSERT_TRUE(state().isBounce);
    const Vector3 start = position();
    float top = 0;
    for (int i = 0; i < 200 && state().isBounce; ++i) {
        frame();
        top = std::max(top, position().y - start.y);
    }
    EXPECT_NEAR(top, 5, 1);
    // Straight distance between start and landing, so it includes any difference in height.
    EXPECT_NEAR(distance(position(), start), 32, 3);
}

TEST_F(Obstacles, PadsChangeTheSpeedOnce) {
    for (const char* name : {"SpeedPad", "SlowPad"}) {
        SCOPED_TRACE(name);
        // Leaves time for the change made by the pad before, as the new one is compared with the
        // speed right now.
        frames(240);
        const float before = player().GetCurrentSpeed();
        ObstacleComponent& pad = put(name, 10);
        // The pad notes whom it has touched; a first entry there means that contact was made.
        for (int i = 0; i < 60 && pad.CollisionPlayerNPCId.empty(); ++i) frame();
        frames(30);
        const float now = player().GetCurrentSpeed();
        EXPECT_EQ(player().speedUpParticle->isActive(), pad.triggerResult == TriggerResult::加速);
        // At least 2 units a second in the pad's own direction, so ordinary changes of pace can't
        // pass for its effect.
        EXPECT_TRUE(pad.triggerResult == TriggerResult::加速 ? now > before + 2 : now < before - 2) << now;
        // The flag is cleared by hand to see whether a second contact sets it. It doesn't, as the
        // pad still knows this runner; hiding and showing the pad makes it forget him.
        state().isAcc = false;
        pad.GetObstacle(&player());
        EXPECT_FALSE(state().isAcc);
        pad.object().setActive(false);
        pad.object().setActive(true);
        pad.GetObstacle(&player());
        EXPECT_TRUE(state().isAcc);
    }
}

TEST_F(Obstacles, PoisonAndBendsWorkOnThePlayerAndAreGone) {
    const Ref<SceneObject> poison = &put("Poison", 10).object();
    // Kept now, because the object goes back under the spawn manager and no longer tells where it
    // lay.
    const Vector3 place = poison->position();
    frames(40);
    EXPECT_TRUE(player().characterData->debuffInfo->isDebuff);
    EXPECT_EQ(poison->parent(), SpawnManager::instance->Self);
    const auto bubbles = SceneObject::find("Bubbles(Clone)"); // they stay where it was
    ASSERT_TRUE(bubbles);
    // The bubbles must not travel with the object they came from.
    EXPECT_NEAR(bubbles->position().z, place.z, 0.5f);
    const ObstacleComponent& bend = put("BendPad", 10);
    // Copied before the contact, after which the pad is hidden.
    const Vector2 target = bend.obstacleCurved->target;
    frames(40);
    // The new bend is taken over as a target at once, while the bend in use moves towards it over
    // a longer time than these frames.
    EXPECT_EQ(CurvedShaderManager::Instance()->curvedTarget->target.x, target.x);
    EXPECT_FALSE(bend.object().isActive());
    put("BendPad", 10); // as beside the first one, for who changes lanes
    frames(40);
    EXPECT_NE(CurvedShaderManager::Instance()->curvedOffset.x, target.x) << "it takes its time";
}

TEST_F(Obstacles, KnockedAwayOnesFlyForTwoSecondsAndStandAgainWhenShownAnew) {
    ObstacleComponent& crate = put("Crate", 10);
    frames(50);
    EXPECT_TRUE(crate.isTriggered);
    // The inner part flies and the root stays, so their distance is the length of the flight.
    EXPECT_GT(distance(crate.obstacleTrans->position(), crate.object().position()), 5);
    // 160 frames in all, more than the 120 of a flight.
    frames(110);
    EXPECT_FALSE(crate.object().isActive());
    crate.object().setActive(true);
    // Shown anew, it needs Init to bring the part back to the root and to clear the mark of the
    // hit.
    crate.Init();
    EXPECT_EQ(crate.obstacleTrans->localPosition(), Vector3());
    EXPECT_FALSE(crate.isTriggered);

    ObstacleComponent& fence = put("FenceStriped", 40);
    // Thrown by a direct hit, the root itself flies, unlike the crate before.
    fence.OnHitFly(Vector3::forward(), Vector3::up());
    const Vector3 before = fence.object().position();
    frames(30);
    // Half a second in, it is 30 up and 100 ahead, in the two directions that were given.
    EXPECT_NEAR(fence.object().position().y - before.y, 30, 0.5f);
    EXPECT_NEAR(fence.object().position().z - before.z, 100, 1);
    // While it flies it is no target for a skill.
    EXPECT_FALSE(fence.CanUseSkill());
    frames(100);
    EXPECT_FALSE(fence.object().isActive());
}

TEST_F(Obstacles, ATapSendsACrateAway) {
    ObstacleComponent& crate = put("TapCrate", 14);
    const auto tap = [&](Vector3 place) {
        // The camera moves with the runner, so the pixel is worked out right before the touch.
        // Beginning and end on the same pixel make it a tap and not a swipe.
        const Vector3 pixel = engine::Camera::main()->worldToScreen(place);
        engine::input::feedTouch(0, engine::TouchPhase::Begin, {pixel.x, pixel.y});
        engine::input::feedTouch(0, engine::TouchPhase::End, {pixel.x, pixel.y});
        frames(3);
    };
    frames(2);
    // Two and a half units to the side misses; this shows that the place counts and not merely
    // that there was a tap.
    tap(crate.object().position() + Vector3(2.5f, 1, 0));
    EXPECT_FALSE(crate.isTriggered);
    tap(crate.object().position() + Vector3::up());
    EXPECT_TRUE(crate.isTriggered);
    frames(130);
    EXPECT_FALSE(crate.object().isActive());
}

TEST_F(Obstacles, LooseOnesSmackAgainstThePictureOnceAvoided) {
    for (const char* name : {"BarrierLoose", "BarHighLoose"}) {
        SCOPED_TRACE(name);
        ObstacleComponent& barrier = put(name, 13);
        frames(20);
        // The barrier says itself which way it wants to be avoided, by a jump or else by a slide.
        press(barrier.triggerType == TriggerType::上跳 ? Key::Up : Key::Down);
        // The pause marks the moment it was avoided and its part comes loose.
        for (int i = 0; i < 60 && !barrier.isPause; ++i) frame();
        ASSERT_TRUE(barrier.isPause);
        const OnCollideCamera& effect = *barrier.object().getBelow<OnCollideCamera>();
        frames(25);
        EXPECT_TRUE(effect.isFall);
        // Near the camera after 25 frames, though the barrier itself is left behind on the road.
        EXPECT_LT(distance(effect.object().position(), engine::Camera::main()->object().position()), 5);
        frames(60);
        // Ready to be taken back afterwards, and the show has cost no heart.
        EXPECT_TRUE(barrier.isRecycle);
        EXPECT_EQ(health(), 5);
    }
}

TEST_F(Obstacles, ToyBlocksBuildTheirFigureAsTheRunnerComes) {
    ObstacleComponent& blocks = put("BlockFigure", 60);
    blocks.totemsAniID = 3;
    blocks.isFowardPlay = false;
    blocks.Init();
    // Joins the names of what is visible, first the parts of the figure and then the colliders, so
    // one comparison also notices anything shown too much.
    const auto shown = [&] {
        std::string names;
        for (const SceneObject* part : blocks.anim->object().children())
            if (part->activeSelf()) names += part->name() + " ";
        for (const SceneObject* part : blocks.object().children())
            if (part->activeSelf() && part->name().starts_with("Collider")) names += part->name();
        return names;
    };
    frame();
    // The collider of the chosen figure is there from the start, its picture not until the runner
    // is nearer.
    EXPECT_EQ(shown(), "Collider_3");
    frames(100);
    EXPECT_EQ(shown(), "jimu3-01 Collider_3");
    // Played backwards, as isFowardPlay is off.
    EXPECT_LT(blocks.anim->state("积木动画三").speed, 0);
    blocks.totemsAniID = 7;
    blocks.Init();
    // Another number after Init swaps the collider and hides the figure already begun.
    EXPECT_EQ(shown(), "Collider_7");
}

TEST_F(Obstacles, OneClipFollowsTheOther) {
    ObstacleComponent& pillar = put("FallingPillar", 60);
    SceneObject& foot = *pillar.object().child("Body/Foot");
    pillar.animType = ObstacleAnimType::时间触发连环动画;
    pillar.multiAnimTriggerData->activeTime = 1;
    for (int i = 0; i < 3; ++i) {
        auto& step = *pillar.multiAnimList.emplace_back(std::make_shared<ObstacleMultiAnimData>());
        step.animTarget = &foot;
        step.animName = "Toppling";
        // The waits after the three clips are 0.5, 0 and 0.5 seconds.
        step.nextTime = i == 1 ? 0 : 0.5f;
    }
    pillar.Init();
    frame();
    // With a time of 1 the chain doesn't start yet; raised to 10, it does in the next frame. The
    // index names the step that comes next, so it goes to 1.
    EXPECT_EQ(pillar.multiAnimInd, 0);
    pillar.multiAnimTriggerData->activeTime = 10;
    frame();
    EXPECT_EQ(pillar.multiAnimInd, 1);
    frames(25);
    // 26 frames after the start are less than the half second the first clip takes. 8 more are
    // beyond it, and then the second and third begin together.
    EXPECT_EQ(pillar.multiAnimInd, 1);
    frames(8);
    EXPECT_EQ(pillar.multiAnimInd, 3); // the second takes no time
}

TEST_F(Obstacles, RampsLeadOntoRoofs) {
    const std::pair<const char*, const char*> ways[] = {{"TruckRamp", "Truck"}, {"RuinRamp", "RuinBlock"}};
    for (const auto& [ramp, truck] : ways) {
        SCOPED_TRACE(truck);
        const Vector3 start = position();
        // A ramp and two roofs in a row, their middles 9 apart, so he also has to cross the seam
        // between them.
        put(ramp, 20);
        put(truck, 26.5f);
        put(truck, 35.5f);
        // One limit of 5 seconds for both loops; a runner who is stopped ends them, and the checks
        // below fail.
        float time = 0;
        while (position().z < start.z + 22 && time < 5) frame(), time += frameLength;
        for (; position().z < start.z + 39 && time < 5; time += frameLength) {
            frame();
            // From here he is past the slope and has to keep to the roof's height, with an
            // assertion in each frame to catch a short drop too.
            if (position().z > start.z + 23) {
                ASSERT_NEAR(position().y - start.y, 2.2f, 0.15f) << position().z;
            }
        }
        EXPECT_TRUE(player().isInRoof);
        // A second later he has come down behind the second truck, unhurt.
        frames(60);
        EXPECT_NEAR(position().y, start.y, 0.1f);
        EXPECT_EQ(health(), 5);
    }
}

TEST_F(Obstacles, WhoSteersIntoATruckIsHurtOnce) {
    put("Truck", 14, 3);
    // By now he is beside the truck, so the key steers him into its flank and not its front.
    frames(36);
    press(Key::Right);
    frames(60);
    EXPECT_EQ(health(), 4);
    // One heart is the whole price: he still arrives in the lane and stands on the road.
    EXPECT_NEAR(offset(), 3, 0.1f);
    EXPECT_TRUE(isGrounded());
}

TEST_F(Obstacles, RampsStandInNobodysWay) {
    // Four distances let him meet the ramp at different places along its length. Wherever he comes
    // in, he has to end in the lane, on the ground and unhurt.
    for (const float ahead : {4.0f, 5.5f, 7.0f, 8.5f}) {
        SCOPED_TRACE(ahead);
        put("TruckRamp", ahead, 3);
        put("Truck", ahead + 6.5f, 3);
        press(Key::Right);
        frames(90);
        EXPECT_NEAR(offset(), 3, 0.05f);
        EXPECT_TRUE(isGrounded());
        EXPECT_EQ(health(), 5);
        press(Key::Left);
        // Back to the middle with time for the ramp and truck to fall behind, since they aren't
        // removed.
        frames(130);
    }
}

TEST_F(Obstacles, WhoIsRevivedRunsOnUnharmed) {
    for (const char* deadly : {"KillerBlock", "FenceStriped"}) {
        SCOPED_TRACE(deadly);
        // With one heart left the fence is as deadly as the block, so the two rounds differ just
        // in the kind of death.
        state().healthy->setHealthyValue(1);
        put(deadly, 12);
        // Stands right behind the first, where the revived runner would meet it at once if it
        // weren't cleared away.
        const Ref<SceneObject> next = &put("KillerBlock", 19).object();
        frames(45);
        ASSERT_EQ(health(), 0);
        frames(180);
        // The game waits in its pause for a decision; the revival starts from there.
        ASSERT_EQ(Master::GameState(), GameState::Pause);
        player().Resurrection(true, true);
        const Vector3 start = position();
        frames(240);
        EXPECT_TRUE(Master::IsGameRun());
        EXPECT_FALSE(next->isActive());
        // Being alive isn't enough: he must have run on for more than 30 units in 4 seconds.
        EXPECT_GT(position().z - start.z, 30);
        EXPECT_GT(health(), 0);
        // Lets the effects of the revival end before the next round.
        frames(300);
    }
}

TEST_F(Obstacles, ARaceEndsUnderItsArchAndAPuddleSplashes) {
    put("Splash", 10);
    frames(40);
    EXPECT_TRUE(CameraFollow::Instance->waterEffect->isActive());
    put("FinishArch", 10);
    // Nothing before the arch may have ended the race, the puddle included.
    EXPECT_FALSE(GameHelper::isPkEnd);
    frames(40);
    EXPECT_TRUE(GameHelper::isPkEnd);
    // Shared by the whole program, so it is put back for the tests that follow.
    GameHelper::isPkEnd = false;
}

// A taken star lies in another plan soon; the first one has no say in it any more.
TEST_F(Obstacles, CollectedOnesBelongToTheirNextPlan) {
    SpawnManager& pools = *SpawnManager::instance;
    // One prefab and empty pools, so that obstacle 1 is the star and a star given back is the one
    // handed out next.
    pools.prefabs = {engine::resources::loadTemplate("Obstacle/Star")};
    pools.objectDicPool.clear();
    const auto plan = [](float ahead) -> ObstacleGroup& {
        ObstacleGroupData data;
        auto& star = *data.obstacleInfoList.emplace_back(std::make_shared<ObstacleComponentFieldInfoData>());
        star.obstacleID = 1;
        star.localPosition = position() + Vector3::forward() * ahead;
        star.localRotation = {};
        star.localScale = Vector3::one();
        auto& group = SceneObject::create("plan").add<ObstacleGroup>();
        // The group gets its own copy of the record; the obstacles appear with ShowObstacles.
        group.CreateObstacleGroup(std::make_shared<ObstacleGroupData>(data), true);
        group.ShowObstacles(BuildStyle::普通);
        frames(2);
        return group;
    };
    ObstacleGroup& first = plan(8);
    const Ref<SceneObject> star = first.obstacleObjs.at(0);
    ASSERT_TRUE(star);
    frames(40);
    // Taken by the runner, it is free for other plans while the first still lists it.
    ASSERT_FALSE(star->isActive());
    ObstacleGroup& second = plan(60);
    // The premise of the test: both plans now hold the very same object.
    ASSERT_EQ(second.obstacleObjs.at(0), star);
    // The first plan gives back its obstacles but must pass over the one that has a new owner. The
    // second, who owns it, does take it away.
    first.PutbackObstacles();
    EXPECT_TRUE(star->isActive());
    second.PutbackObstacles();
    EXPECT_FALSE(star->isActive());
}

// ---------------------------------------------------------------- loading a place

TEST_F(Obstacles, TakeTheirSettingsFromTheirPlace) {
    ObstacleComponent& fence = put("FenceStriped", 60);
    const std::string name = fence.object().name();
    const auto info = fence.Serialized();
    info->activeAnimDis = 1;
    info->left = true;
    info->up = info->down = info->right = false;
    info->cameraParamType = CameraParamType::替换相机参数加自动恢复;
    info->cameraParameterRecorderData = std::make_shared<CameraParameterRecorderData>();
    info->cameraParameterRecorderData->name = "camera";
    fence.Deserialize(*info, true);
    // A recorded distance of 1 loads as 35, while the 1.5 below is kept as it is.
    EXPECT_EQ(fence.activeAnimDis, 35);
    // Left alone gives 2; with no direction set at all it is 4.
    EXPECT_EQ(fence.GetMoveDir(), 2);
    // The record for the camera has a name of its own, which must not end up on the obstacle.
    EXPECT_EQ(fence.object().name(), name);
    info->activeAnimDis = 1.5f;
    info->left = false;
    fence.Deserialize(*info, true);
    EXPECT_EQ(fence.activeAnimDis, 1.5f);
    EXPECT_EQ(fence.GetMoveDir(), 4);
}

TEST_F(Obstacles, SleepInAPauseAndFarBelow) {
    ObstacleComponent& pillar = put("FallingPillar", 30);
    const auto isFalling = [&] { return pillar.isPlayActiveAnim; };
    Master::setGameState(GameState::Pause);
    frames(5);
    EXPECT_FALSE(isFalling());
    Master::setGameState(GameState::Running);
    // Far below the road it has to stay asleep even in a running game, and wake when it is brought
    // back by the same distance.
    pillar.object().move({0, -250, 0});
    frames(5);
    EXPECT_FALSE(isFalling());
    pillar.object().move({0, 250, 0});
    frames(5);
    EXPECT_TRUE(isFalling());
}

TEST_F(Obstacles, WhatLeavesWhileItLiftsTheRunnerLiftsNobodyWhenShownAnew) {
    ObstacleComponent& truck = put("Truck", 60);
    // Invincibility together with the open jump is what turns a contact with the truck into a lift
    // instead of a hit.
    state().healthy->SetInvincible(5, true);
    PlayerControl::isOpenPlayerJumpTruck = true;
    PlayerControl::ObstacleHeight = 3;
    truck.GetObstacle(&player());
    // The lift must have begun, for the truck is to leave in the middle of it.
    ASSERT_TRUE(truck.isJumpPlayer);
    truck.Deactivate();
    frames(30);
    truck.object().setActive(true);
    truck.Init();
    const float height = position().y;
    // If the lift were still noted on the truck, its first frames would move the runner up again.
    frames(10);
    EXPECT_NEAR(position().y, height, 0.3f);
}

TEST_F(Obstacles, WhoWasJustRevivedIsLiftedOverATruck) {
    player().OnDead(DeathType::普通陆地死亡);
    player().Resurrection(true, true);
    // A second passes, but the protection after the revival still has to hold when he reaches the
    // truck.
    frames(60);
    const int32_t before = health();
    put("Truck", 16);
    float highest = 0;
    for (int i = 0; i < 150; ++i) {
        frame();
        highest = std::max(highest, position().y);
    }
    EXPECT_EQ(health(), before);
    // Unhurt could also mean that he ran through it, so his height has to show the lift, and his
    // feet have to be back on the road at the end.
    EXPECT_GT(highest, 1.5f);
    EXPECT_NEAR(heightOfFeet(), 0, 0.1f);
}

// Which climbs on while it lifts him.
TEST_F(Obstacles, WhoIsLiftedOnAHillStaysAboveTheRoad) {
    begin({4}, 30);
    // 30 seconds, with the invincibility and the jump renewed in each frame so that neither can
    // run out.
    for (int i = 0; i < 60 * 30; ++i) {
        state().healthy->SetInvincible(5, true);
        PlayerControl::isOpenPlayerJumpTruck = true;
        if (i % 60 == 0) {
            player().getObstacleHeight();
            // The truck is 200 ahead and the contact is made by hand, which gives a new lift each
            // second.
            put("Truck", 200).GetObstacle(&player());
        }
        frame();
        // Measured from the road and not from the world's zero, so the climb itself doesn't count;
        // lifts that added up would break the bound.
        ASSERT_LT(heightOfFeet(), 30) << "frame " << i;
    }
}

TEST_F(Obstacles, AreTakenBackWhenTheirTimeIsOver) {
    SceneObject& object = clone(*engine::resources::loadTemplate("Obstacle/Star"));
    auto& obstacle = *object.get<ObstacleComponent>();
    // Started by name with half a second to wait: after 20 frames, a third of a second, it is
    // still there, and after 40 it is gone.
    obstacle.startRoutine("Recycle", 0.5f);
    frames(20);
    EXPECT_TRUE(object.isActive());
    frames(20);
    EXPECT_FALSE(object.isActive());
}

}

TEST(ObstacleDrawing, ShowsTheWayOfABounce) {
    // Marks are recorded instead of drawn, which lets them be read without a screen.
    engine::debugDraw::setSink(engine::debugDraw::Sink::Recorded);
    auto& board = SceneObject::create("Board").add<ObstacleComponent>();
    board.triggerResult = TriggerResult::弹跳;
    board.triggerData->bounceStart = &board.object();
    board.triggerData->bounceTarget = &SceneObject::create("Roof");
    board.triggerData->bounceTarget->setPosition({0, 2, 20});
    board.OnDrawGizmos();
    ASSERT_FALSE(engine::debugDraw::marks().empty());
    // The last piece of the curve has to end at the target, within one unit.
    EXPECT_LT(distance(engine::debugDraw::marks().back().to, {0, 2, 20}), 1);
    // Turned off again, so that other tests don't go on recording.
    engine::debugDraw::setSink(engine::debugDraw::Sink::Off);
}

TEST_F(Obstacles, WhoRunsIntoOneSeesItSolidAndThenItsSplinters) {
    ObstacleComponent& barrier = put("BarHigh", 13);
    const auto model = barrier.object().getBelow<FadingModel>();
    // Taken before the contact, while the barrier still has its whole mesh.
    const auto colors = barrier.object().getBelow<engine::MeshRenderer>()->mesh()->colors();
    const int32_t before = health();
    for (int i = 0; i < 60 && health() == before; ++i) {
        // He neither slides nor is past it, so it must look solid right up to the hit.
        EXPECT_FALSE(model->isFading());
        frame();
    }
    const auto pieces = SceneObject::findComponent<Splinters>();
    ASSERT_TRUE(pieces);
    const auto& shown = *pieces->object().get<engine::MeshRenderer>();
    // The pieces may show just colours the barrier had, which ties them to this one.
    for (const engine::Color32 color : shown.mesh()->colors())
        EXPECT_NE(std::ranges::find(colors, color), colors.end());
    const engine::Vector3 start = shown.bounds().center;
    frames(10);
    // Measured along the runner's direction: more than 2 units ahead after 10 frames.
    EXPECT_GT(dot(shown.bounds().center - start, player().object().forward()), 2) << "they fly ahead";
    frames(60);
    // About a second after the hit they have removed themselves.
    EXPECT_FALSE(SceneObject::findComponent<Splinters>());
}

TEST_F(Obstacles, AHighOneFadesForWhoSlidesBelowIt) {
    const auto model = put("BarHigh", 13).object().getBelow<FadingModel>();
    // He gets close first, so that he slides beneath the bar and not before it.
    frames(15);
    press(Key::Down);
    bool hasFaded = false;
    for (int i = 0; i < 60; ++i) {
        frame();
        // Once seen is enough, as the fading may end again within these frames.
        hasFaded |= model->isFading();
    }
    EXPECT_TRUE(hasFaded);
}

TEST_F(Obstacles, AHighOneFadesForWhoTakesItsLaneBehindIt) {
    const auto model = put("BarHigh", 13, player().roadWidth).object().getBelow<FadingModel>();
    const float start = position().z;
    while (std::abs(position().z - start) < 14.5f) frame();
    // After 14.5 units he is just past the bar, which stood 13 ahead, but one lane beside it,
    // where it hides nothing from him.
    EXPECT_FALSE(model->isFading()) << "beside it";
    press(Key::Right);
    bool hasFaded = false;
    // The change of lanes puts the bar between him and the camera, and a third of a second has to
    // be enough for the fading to begin.
    for (int i = 0; i < 20; ++i) {
        frame();
        hasFaded |= model->isFading();
    }
    EXPECT_TRUE(hasFaded);
}
