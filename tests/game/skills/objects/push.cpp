/*
 * Checks the push skill, an object that travels along the road, knocks obstacles away and hurts
 * enemies. A test takes it from the pool, sets its fields, calls InitPushData() and then
 * OnStart(), and steps frames until IsPlaySkill() turns false. Obstacles, doors, the track
 * position and the runner's flags then tell what it touched and where it went. The later tests
 * cover its special ways: back in a chase, straight on by a flag, past the end of the road, with a
 * camera of its own and after a delay.
 */
#include "game/road/sequence/rainbow_manger.h"
#include "game/run/rules/level_model_manager.h"
#include "tests/game/skills/objects/skill_objects_test.h"

#include "engine/base/text.h"

using namespace game;

struct PushSkill : SkillObjects {
    static Skill& start(float distance, float speed = 60, float ahead = 5) {
        Skill& skill = make("Skill/Base/Push");
        // All of these are written on each use, because the pool may hand back an object that
        // still has the values of the use before. They come before OnStart(), which already puts
        // the object in its place.
        skill.speed = speed;
        skill.clearDistance = 0;
        skill.pushMove->startDistance = ahead;
        skill.InitPushData(distance, 20);
        skill.OnStart();
        return skill;
    }
};

TEST_F(PushSkill, ClearsTheRoadAheadAndGoesBackToItsPool) {
    // The skill begins 5 ahead and goes 50, so it sweeps from 5 to 55. That takes in the obstacles
    // at 30, 34 and 38, the last of them protected, but not the one at 90.
    ObstacleComponent &middle = lay("Obstacle/BarrierLow", 30), &left = lay("Obstacle/KillerBlock", 34, -1),
                      &safe = lay("Obstacle/BarrierLow", 38), &far = lay("Obstacle/BarrierLow", 90);
    safe.skillProtected = true;
    const Skill& skill = start(50);
    EXPECT_NEAR((skill.object().position() - position()).z, 5, 0.2f);
    const int took = until([&] { return !skill.IsPlaySkill(); });
    // 50 at 60 a second is 0.83 seconds, or 50 frames; the tolerance allows three frames either
    // way.
    EXPECT_NEAR(took * frameLength, 50.0f / 60, 0.05f);
    EXPECT_TRUE(middle.CheckHitFly());
    EXPECT_TRUE(left.CheckHitFly());
    EXPECT_FALSE(safe.CheckHitFly());
    EXPECT_FALSE(far.CheckHitFly());
    EXPECT_FALSE(skill.object().activeSelf());
    EXPECT_EQ(skill.object().parent(), &SpawnManager::Instance()->object());
    EXPECT_EQ(&make("Skill/Base/Push"), &skill) << "the next use takes it again";
}

TEST_F(PushSkill, HurtsEnemies) {
    EnemyBase& enemy = comes(Green, 39);
    frames(20);
    // Read right before the start, so that only what happens from then on counts as harm.
    const float before = enemy.enemyLogic->hp;
    Skill& skill = start(80);
    until([&] { return !skill.IsPlaySkill(); });
    EXPECT_LT(enemy.enemyLogic->hp, before);
}

// What it sweeps over is the runner's to take, and so are the ways up and back.
TEST_F(PushSkill, LeavesGiftsAndDoorsToTheRunner) {
    // Puts a thing 30 ahead in the middle lane, inside the 5 to 55 that the skill sweeps.
    const auto put = [](const char* path) -> engine::SceneObject& {
        engine::SceneObject& thing = engine::clone(*engine::resources::loadTemplate(path));
        thing.setPosition(position() + player().trans->forward() * 30);
        thing.setActive(true);
        return thing;
    };
    engine::SceneObject& door = *put("Obstacle/Special/RainbowDoor").child("Door");
    const engine::SceneObject* gifts[] = {&put("Pickups/Treasure"), &put("Pickups/GroupBurger")};
    const Skill& skill = start(50);
    until([&] { return !skill.IsPlaySkill(); });
    EXPECT_TRUE(door.isActive());
    EXPECT_FALSE(RainbowManger::instance->isInRainbow);
    for (const engine::SceneObject* gift : gifts) EXPECT_TRUE(gift->isActive()) << gift->name();
    // Now the runner himself arrives. This second look proves that the door and the gifts did work
    // and were merely left alone before. They all stand at the same distance, so the gifts are
    // reached along with the door.
    until([&] { return !door.isActive(); }, 120);
    EXPECT_TRUE(RainbowManger::instance->isInRainbow);
    for (const engine::SceneObject* gift : gifts) EXPECT_FALSE(gift->isActive()) << gift->name();
}

TEST_F(PushSkill, StaysOnTheRainbow) {
    // Set by hand, without a way up. The gate at 40 lies within the skill's 5 to 65, and the flag
    // would fall if the gate answered to the skill.
    RainbowManger::instance->isInRainbow = true;
    engine::SceneObject& gate = engine::clone(*engine::resources::loadTemplate("Obstacle/Special/RainbowGate"));
    gate.setPosition(position() + player().trans->forward() * 40);
    const Skill& skill = start(60);
    until([&] { return !skill.IsPlaySkill(); });
    EXPECT_TRUE(RainbowManger::instance->isInRainbow);
}

// Bends, hills, bridges, a fork.
TEST_F(PushSkill, FollowsTheRoadFromPieceToPiece) {
    for (const int32_t theme : {1, 2})
        for (int32_t piece = 1; piece <= 9; ++piece) {
            SCOPED_TRACE(engine::str("theme ", theme, ", piece ", piece));
            begin({piece}, 35, 1, 0, theme);
            frames(10);
            state().isInvicinble = true;
            // With less than 90 left on this piece, a skill that goes 200 has to cross into the
            // next one. until() returns 1200 if that never happens, which the assertion turns into
            // a failure.
            ASSERT_LT(until([] { return player().playerTrackInfo->GetLastDistance() < 90; }), 1200);
            const Ref<Ground> next = player().playerTrackInfo->curGround->nextGround;
            ASSERT_TRUE(next);
            const Skill& skill = start(200, 120);
            float farthest = 0;
            // The condition also does the measuring, since until() calls it before each frame. It
            // stops on two grounds: the skill has ended, or it has lost its track. In the second
            // case the skill still plays, and the assertion below reports how far it came.
            until([&] {
                const auto& place = skill.pushMove->trackInfo;
                if (!skill.IsPlaySkill() || !place) return true;
                farthest =
                    std::max(farthest, distance(skill.object().position(), place->GetCurrentPosition()));
                return false;
            });
            ASSERT_FALSE(skill.IsPlaySkill()) << "it left the road after " << skill.pushMove->curDistance;
            EXPECT_EQ(skill.pushMove->trackInfo->curGround, next);
            EXPECT_LT(farthest, 2);
        }
}

TEST_F(PushSkill, GoesBackInAChase) {
    // Two seconds of running leave road behind the runner for the skill to go back over.
    frames(120);
    SceneObject::create("level").add<LevelModelManager>().type = LevelType::RunAfter;
    const ObstacleComponent& behind = lay("Obstacle/BarrierLow", -15);
    const Skill& skill = start(20);
    // In a chase the start distance of 5 counts backwards. From -5 the skill goes 20 further, to
    // -25, and so passes the obstacle at -15.
    EXPECT_NEAR((skill.object().position() - position()).z, -5, 0.2f);
    until([&] { return !skill.IsPlaySkill(); });
    EXPECT_TRUE(behind.CheckHitFly());
}

TEST_F(PushSkill, FliesStraightWhereTheRoadAsksForIt) {
    begin({8}, 35); // bends
    frames(10);
    state().isInvicinble = true;
    until([] { return player().playerTrackInfo->GetPreDistance() > 100; });
    // Has to be set before the start, since the direction is compared from the first position on.
    SkillManager::isSkillPush = true;
    const Skill& skill = start(60);
    const Vector3 from = skill.object().position(), way = skill.object().forward();
    until([&] { return skill.pushMove->curDistance > 50; });
    // The place must equal the start plus the direction times the distance gone. After more than
    // 50, a skill that followed the bend would be off this line by more than 0.1.
    EXPECT_LT(distance(skill.object().position(), from + way * skill.pushMove->curDistance), 0.1f);
    EXPECT_EQ(way.y, 0);
}

TEST_F(PushSkill, FliesOnWhereTheRoadEnds) {
    EnemyTrackInfo place = *player().playerTrackInfo;
    while (place.curGround->nextGround) place.curGround = place.curGround->nextGround;
    const Skill& skill = start(3000, 600);
    // An empty trackInfo while the skill still plays means that it has run out of road.
    until([&] { return !skill.pushMove->trackInfo || !skill.IsPlaySkill(); });
    EXPECT_TRUE(skill.IsPlaySkill());
    const Vector3 before = skill.object().position();
    frame();
    // 600 a second is 10 a frame, so the skill keeps its speed without a track. The whole 3000
    // take 300 frames, and 400 are enough for the rest.
    EXPECT_NEAR(distance(before, skill.object().position()), 10, 0.1f);
    EXPECT_LT(until([&] { return !skill.IsPlaySkill(); }), 400);
}

// Whatever ends it, the runner runs again.
TEST_F(PushSkill, HoldsTheRunnerBeforeItsCamera) {
    // Starts a skill with a view of its own as a child. closeTime is written each time, or a
    // reused object would keep the 0.3 of an earlier call.
    const auto hold = [this](float distance, float closeTime) -> Skill& {
        Skill& skill = make("Skill/Base/Push");
        skill.pushMove->useCameraMode = true;
        skill.pushMove->closeCameraTime = closeTime;
        skill.pushMove->camObj = &SceneObject::create("view", &skill.object());
        skill.speed = 60;
        skill.InitPushData(distance, 1);
        skill.OnStart();
        return skill;
    };
    const auto isHeld = [] { return player().isStopRun && state().isInvicinble; };
    const auto isFree = [] { return !player().isStopRun && !state().isInvicinble; };

    hold(60, 0);
    EXPECT_TRUE(isHeld());
    // 60 at 60 a second is 60 frames: still held at 58, free at 62. A closeTime of 0 leaves the
    // hold on until the skill ends.
    frames(58);
    EXPECT_TRUE(isHeld());
    frames(4);
    EXPECT_TRUE(isFree());

    Skill& closed = hold(60, 0.3f);
    // 0.3 seconds are 18 frames, so by the 20th the runner is free although the skill goes on.
    frames(20);
    EXPECT_TRUE(isFree());
    EXPECT_TRUE(closed.IsPlaySkill());
    until([&] { return !closed.IsPlaySkill(); });

    Skill& taken = hold(60, 0);
    // Taken back in the middle of its way, the object must let go of the runner at once, without
    // another frame.
    SpawnManager::Instance()->PutbackSpawnObject(&taken.object());
    EXPECT_TRUE(isFree());

    hold(0, 0);
    frame();
    EXPECT_TRUE(isFree()) << "no way to go is over at once";
}

TEST_F(PushSkill, WaitsBeforeItGoes) {
    Skill& skill = make("Skill/Base/Push");
    skill.pushMove->moveDelayTime = 0.5f;
    skill.speed = 50;
    skill.InitPushData(40, 1);
    skill.OnStart();
    const Vector3 before = skill.object().position();
    // Half a second is 30 frames: not moved at all after 29, on its way after 33. The runner keeps
    // running meanwhile, so the waiting object doesn't go with him.
    frames(29);
    EXPECT_EQ(skill.object().position(), before);
    frames(4);
    EXPECT_NE(skill.object().position(), before);
}
