/*
 * Sends the hero from the road into the sky, by wings, shuttle or a direct call, and checks road,
 * sky, camera, music and pay on the way and after the landing. The tests follow a flight by two
 * values of the player: curFlyingObject is set while it lasts, and flyThroughBackState is 1 when
 * he is let go above the road and 3 when he is back. Conditions are awaited frame by frame with
 * runUntil(), and expectOnTheRoad() is the shared last check that nothing of a flight remains.
 */
#include "tests/game/run/run_test.h"

#include "game/bosses/road/boss_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/modes/fly/fly_coins_road.h"
#include "game/modes/fly/rainbow_fly.h"
#include "game/modes/fly/shuttle_fly.h"
#include "game/modes/fly/shuttle_pad.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/travel/time_travel_triggers.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

#include "engine/base/text.h"
#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/render/scene_settings.h"
#include "engine/resources/resources.h"

using namespace game;

namespace {

struct Flight : RunTest {
    static GroundManager& road() { return *GroundManager::instance; }
    static CameraFollow& camera() { return *CameraFollow::Instance; }
    // Height alone tells sky from road: up there he is above 700, while expectOnTheRoad() wants
    // him within 200 of zero.
    static bool isUp() { return position().y > 700 && Master::IsGameRun(); }
    static bool isBack() {
        return !player().curFlyingObject && player().flyThroughBackState == 3 && Master::IsGameRun();
    }
    // Projects a point one above his position. In the viewport x and y run from 0 to 1 across the
    // picture; z > 0 is needed as well, because a point behind the camera can give x and y in that
    // range too.
    static bool isSeen() {
        const engine::Vector3 place = camera().cam->worldToViewport(position() + engine::Vector3::up());
        return place.z > 0 && place.x > 0 && place.x < 1 && place.y > 0 && place.y < 1;
    }
    // Asks before each frame, so a condition that already holds costs none, and once more at the
    // end, so one that comes true in the last frame counts. A condition that has held is therefore
    // called a second time, which matters when it does something, as isLaunched does.
    template <class Condition> static bool runUntil(Condition condition, int seconds = 30) {
        for (int i = 0; i < seconds * 60 && !condition(); ++i) frame();
        return condition();
    }
    // The wings lie right before the hero.
    static void takeWings() {
        engine::SceneObject& wings = clone(*engine::resources::loadTemplate("Pickups/Wings"));
        wings.setPosition(position() + player().object().forward() * 2);
        // A failed assertion leaves only this function, not the test that called it. On success it
        // returns with the flight just begun and no further frame run.
        ASSERT_TRUE(runUntil([] { return player().curFlyingObject != nullptr; }, 2));
        engine::destroy(&wings);
    }
    // Nothing of the flight is left, and he does what he is told.
    static void expectOnTheRoad() {
        EXPECT_LT(std::abs(position().y), 200);
        // Pieces with a mapID above 30 belong to the sky, so a lower one shows that the road below
        // is current again.
        EXPECT_LT(road().curGround->mapID, 30);
        EXPECT_FALSE(state().isRainbowFly);
        EXPECT_TRUE(camera().Enable);
        EXPECT_FALSE(player().shipsContrl->PlayerContainer->child("Wings")->child(0)) << "he still has wings";
        ASSERT_TRUE(runUntil([] { return isGrounded() && !state().isJump; }, 3));
        frames(20);
        // The rainbow music may still be heard here, but only if its fading out has begun.
        EXPECT_FALSE(MusicManager::instance->isPlayingMusic("RainbowBgm") &&
                     !MusicManager::instance->isStartDofadeAudio);
        EXPECT_LT(distance(camera().tr->position(), position()), 25);
        const engine::Vector3 there = position();
        frames(30);
        EXPECT_GT(distance(position(), there), 2) << "he stands still";
        // Unless a portal has him.
        ASSERT_TRUE(runUntil([] { return state().isCanControl && !isTravelling() && isGrounded(); }));
        running().Jump();
        EXPECT_TRUE(state().isJump);
        for (int i = 0; i < 90; ++i) frame();
        EXPECT_LT(std::abs(offset()), 5);
    }
};

}

// Ten flights on each of three roads without a new begin(), so whatever one flight leaves behind
// meets the next.
TEST_F(Flight, LeadsToTheSkyAndBackAgainAndAgain) {
    const struct {
        const char* where;
        std::vector<int32_t> pieces;
        float speed;
    } places[] = {{"straight on", {1}, 20}, {"bends and hills", {2, 4, 7}, 28}, {"portals", {16, 1}, 28}};
    for (const auto& place : places) {
        SCOPED_TRACE(place.where);
        begin(place.pieces, place.speed);
        frames(120);
        for (int i = 0; i < 10; ++i) {
            SCOPED_TRACE(i);
            // Set anew for each flight, so that an obstacle on the road doesn't end the run
            // between two of them.
            state().isInvicinble = true;
            // Takes off only from firm ground and outside a portal, as the sky noted next has to
            // be the one he returns to.
            ASSERT_TRUE(runUntil([] { return isGrounded() && !isTravelling() && !state().isTimeTravel; }));
            const auto sky = engine::sceneSettings().sky;
            takeWings();
            // Where he left the road is noted right after the take-off. When he is let go, the
            // same piece, about the same place and about the same remaining distance have to be
            // there again, as if the road had waited.
            const engine::Ref<Ground> below = road().curGround;
            const engine::Vector3 start = road().playerPos;
            const float left = road().LastRoadDistance();
            ASSERT_TRUE(runUntil(isUp, 10));
            EXPECT_NE(engine::sceneSettings().sky, sky);
            EXPECT_GT(road().curGround->mapID, 30);
            const auto coins = GameDataManager::getVali(G_DataType::Coin_Collection);
            frames(60 * 8);
            EXPECT_TRUE(isUp());
            EXPECT_TRUE(MusicManager::instance->isPlayingMusic("RainbowBgm"));
            EXPECT_GT(GameDataManager::getVali(G_DataType::Coin_Collection), coins + 20);
            // The checks below belong to this very moment, before he drops and runs on.
            ASSERT_TRUE(runUntil([] { return player().flyThroughBackState == 1; }, 12));
            EXPECT_LT(distance(position(), start), 15);
            EXPECT_NEAR(road().LastRoadDistance(), left, 10);
            EXPECT_EQ(road().curGround, below);
            EXPECT_EQ(engine::sceneSettings().sky, sky);
            ASSERT_TRUE(runUntil(isBack, 4));
            expectOnTheRoad();
            ASSERT_GE(state().healthy->HealthyValue(), 1);
        }
    }
}

// The camera waits on the road for his landing, but not for who flies off before.
TEST_F(Flight, TheHeroIsSeenWhateverFollowsHisReturn) {
    // start is how many frames he runs on piece 4 before he takes the wings, which decides the
    // slope he comes back to. slope is a limit for the road's direction: above 0.1 is uphill,
    // below -0.1 downhill, and exactly 0 flat.
    const struct {
        const char* name;
        int start; // frames
        float slope;
    } places[] = {{"flat", 60, 0}, {"uphill", 280, 0.1f}, {"downhill", 700, -0.1f}};
    // begin is a plain function pointer, so these lambdas can't capture anything and reach the
    // hero through the static helpers.
    const struct {
        const char* what;
        void (*begin)();
        bool isWaiting; // the camera, half a second later
    } cases[] = {
        {"nothing", [] {}, true},
        {"a flight", [] { player().skillControl->StartFly(4, 2); }, false},
        {"a slingshot",
         [] {
             const engine::Vector3 ahead = player().object().forward();
             running().BounceToPosition(position(), position() + ahead * 60, 25, 20, nullptr);
         },
         false},
        {"a swipe aside", [] { press(engine::Key::Right); }, true},
    };
    for (const auto& place : places)
        for (const auto& each : cases) {
            SCOPED_TRACE(engine::str(each.what, ", ", place.name));
            // Starts a new run for each pair of place and case, so that start counts from the same
            // point.
            begin({4});
            state().isInvicinble = true;
            frames(place.start);
            takeWings();
            // The whole flight has to pass here, so it gets 40 seconds and not the usual 30.
            ASSERT_TRUE(runUntil([] { return player().flyThroughBackState == 1; }, 40));
            // Makes sure that start still leads to the intended slope; without it a changed piece
            // 4 would quietly turn the case into another one.
            const float slope = running().groundTrackInfo->direct.y;
            ASSERT_TRUE(place.slope > 0   ? slope > place.slope
                        : place.slope < 0 ? slope < place.slope
                                          : slope == 0);
            // The camera is 4 above the road and playerPos 5, hence 4 - 5 = -1.
            EXPECT_NEAR(camera().tr->position().y - road().playerPos.y, -1, 0.1f) << "4 above the road, he 5";
            frames(15);
            each.begin();
            for (int i = 0; i < 180; ++i) {
                frame();
                // 15 frames before the case began and 21 in this loop make 36, a little over half
                // a second. Enable is false while the camera waits.
                if (i == 20) {
                    EXPECT_EQ(!camera().Enable, each.isWaiting);
                    // On a slope as on the flat.
                    if (each.isWaiting) EXPECT_NEAR(distance(position(), road().playerPos), 10, 3);
                }
                // With the 15 frames before the loop he has half a second to drop into the
                // picture; from then on he must not leave it.
                if (i < 15) continue; // he comes from above
                ASSERT_TRUE(isSeen()) << "frame " << i;
            }
            // Three seconds later the camera follows him again in each of the cases, whether it
            // had waited or not.
            EXPECT_TRUE(camera().Enable);
            EXPECT_LT(distance(camera().tr->position(), position()), 15);
            EXPECT_FALSE(player().curFlyingObject) << "the rainbow isn't over";
        }
}

// Big things stand right before the camera that waits for him.
TEST_F(Flight, NothingHidesWhoComesBack) {
    begin({1});
    takeWings();
    ASSERT_TRUE(runUntil([] { return player().flyThroughBackState == 1; }, 40));
    engine::SceneObject& crate = clone(*engine::resources::loadTemplate("Models/World/Obstacles/Crate"));
    const auto look = crate.getBelow<engine::MeshRenderer>();
    // Noted before the crate is in the way. What hides him is given another material, so comparing
    // the two tells whether that has happened.
    const auto solid = look->sharedMaterial();
    // Puts the crate on the line of sight, three tenths of the way from the camera to him.
    crate.setPosition(lerp(camera().tr->position(), position(), 0.3f));
    frames(40);
    EXPECT_FALSE(camera().Enable);
    EXPECT_NE(look->sharedMaterial(), solid);
    ASSERT_TRUE(runUntil(isBack, 4));
    frames(2);
    // Two frames after his return the crate has its own material back, the same object and not
    // merely a similar one.
    EXPECT_EQ(look->sharedMaterial(), solid);
}

// He drops from the rainbow into a portal, and takes off on the way down.
TEST_F(Flight, APortalBelowTheRainbowKeepsItsCamera) {
    begin({16, 1});
    // Also keeps him invincible, as runUntil() calls this before each frame on the way to the
    // portal.
    const auto isNearPortal = [] {
        state().isInvicinble = true;
        for (const auto* portal : engine::SceneObject::findComponents<TimeTravelStartTrigger>())
            if (distance(portal->object().position(), position()) < 14.5f) return true;
        return false;
    };
    ASSERT_TRUE(runUntil(isNearPortal));
    // He comes back close to where he took off, so wings taken just short of the portal drop him
    // into it.
    takeWings();
    ASSERT_TRUE(runUntil([] { return state().isTimeTravel; }, 40));
    // The portal takes him while the return is still going on; state 3 hasn't been reached.
    EXPECT_EQ(player().flyThroughBackState, 1);
    ASSERT_TRUE(runUntil([] { return !state().isTimeTravel; }, 2));
    // The second flight has to begin in the air, with the return and the travel only just behind
    // him.
    ASSERT_FALSE(isGrounded());
    player().skillControl->StartFly(4, 2);
    for (int i = 0; i < 180; ++i) {
        frame();
        ASSERT_TRUE(isSeen()) << "frame " << i;
    }
    EXPECT_TRUE(state().isFly && camera().Enable);
}

TEST_F(Flight, LeavesTheTigerBelow) {
    begin({1});
    frames(60);
    player().skillControl->startDriverTiger();
    frames(60);
    ASSERT_TRUE(state().isDriverTiger);
    takeWings();
    // Asked with no frame in between: the ride has to end in the moment the flight begins.
    EXPECT_FALSE(state().isDriverTiger);
}

// Breaks off a flight at five moments in four ways. Each way runs through all the moments in one
// run, so leftovers of an earlier break would show in a later one.
TEST_F(Flight, CanBeLeftAtAnyTime) {
    const struct {
        const char* when;
        int frames;
    } moments[] = {
        {"at once", 1}, {"rising", 70}, {"covered", 200}, {"above", 400}, {"on the way down", 60 * 17}};
    const auto again = [] { GameControl::instance->ResetGame(); };
    // Leaving the game has to end the flight at once, before any frame is run; only then does the
    // new run start.
    const auto anew = [] {
        GameControl::instance->ExitGame();
        EXPECT_FALSE(player().curFlyingObject);
        frame();
        GameControl::instance->StartGame();
        ASSERT_TRUE(runUntil([] { return Master::IsGameRun(); }));
    };
    // After the revival the flight isn't ended by the test: curFlyingObject has to go by itself.
    const auto dead = [] {
        state().healthy->SetDead(DeathType::普通陆地死亡);
        frames(150);
        player().Resurrection(true, true);
        ASSERT_TRUE(runUntil([] { return Master::IsGameRun(); }));
        ASSERT_TRUE(runUntil([] { return !player().curFlyingObject; }));
    };
    // Where pausing is refused this does nothing, and the flight simply runs to its end in the
    // wait after leave(). Otherwise he has to hang still for 400 frames and finish the flight once
    // the game runs again.
    const auto paused = [] {
        if (!KVUIInterface::instance->PauseGame()) return; // not while he rises
        const engine::Vector3 there = position();
        frames(400);
        EXPECT_LT(distance(position(), there), 0.1f);
        Master::setGameState(GameState::Running);
        ASSERT_TRUE(runUntil([] { return !player().curFlyingObject; }));
    };
    const struct {
        const char* how;
        std::function<void()> leave;
    } ways[] = {{"again", again}, {"a new run", anew}, {"death", dead}, {"pause", paused}};
    for (const auto& way : ways) {
        begin({1, 2}, 25);
        frames(120);
        for (const auto& moment : moments) {
            SCOPED_TRACE(engine::str(way.how, ", ", moment.when));
            state().isInvicinble = true;
            ASSERT_TRUE(runUntil([] { return isGrounded() && Master::IsGameRun(); }));
            // Noted for each moment, as he has run on since the last one.
            const auto sky = engine::sceneSettings().sky;
            takeWings();
            frames(moment.frames);
            state().isInvicinble = false;
            way.leave();
            ASSERT_TRUE(runUntil([] { return !player().curFlyingObject && Master::IsGameRun(); }));
            frames(200); // what was on its way comes too late
            EXPECT_EQ(engine::sceneSettings().sky, sky);
            expectOnTheRoad();
        }
    }
}

TEST_F(Flight, PaysMore) {
    begin({1});
    frames(120);
    takeWings();
    ASSERT_TRUE(runUntil(isUp, 10));
    // No frame passes between the two readings, so the difference is what AddRunScore(10) gave: 10
    // * 2.5 = 25.
    const float score = DynamicData::RunScore();
    player().AddRunScore(10);
    EXPECT_FLOAT_EQ(DynamicData::RunScore() - score, 25);
    // For coins only the extra is kept here: 100 collected ones make 150 more, which is 2.5 times
    // in all.
    EXPECT_FLOAT_EQ(player().flyAddCoins, 1.5f * GameDataManager::getVali(G_DataType::Coin_Collection));
}

// In the sky, and then over the next scene.
TEST_F(Flight, TheShuttleFliesTwice) {
    begin();
    for (int i = 0; i < 2; ++i) {
        SCOPED_TRACE(i);
        ASSERT_TRUE(runUntil([] { return isGrounded() && Master::IsGameRun(); }));
        const int32_t scene = road().curGround->SceneID;
        // Looked up again in each round, before the launch, to follow the state of this flight.
        const auto& fly = *player().object().getBelow<ShuttlePad>(true)->fly;
        // Tries to launch before each frame until it works. runUntil() calls it once more after
        // that, so Launch() also meets a flight that has just begun.
        const auto isLaunched = [] { // not out of a boat
            player().object().getBelow<ShuttlePad>(true)->Launch();
            return !!player().curFlyingObject;
        };
        ASSERT_TRUE(runUntil(isLaunched, 30));
        ASSERT_TRUE(runUntil(isUp, 10));
        // isNormalFly marks the second part, over the ground of another scene. The roads of this
        // part fill roadList and have to be gone from it when the flight is over.
        ASSERT_TRUE(runUntil([&] { return fly.isNormalFly; }, 30));
        EXPECT_NE(road().curGround->SceneID, scene);
        const auto coins = GameDataManager::getVali(G_DataType::Coin_Collection);
        frames(120);
        EXPECT_FALSE(isGrounded());
        EXPECT_FALSE(fly.roadList.empty());
        ASSERT_TRUE(runUntil([] { return !player().curFlyingObject; }, 15));
        EXPECT_GT(GameDataManager::getVali(G_DataType::Coin_Collection), coins);
        EXPECT_TRUE(fly.roadList.empty());
        ASSERT_TRUE(Master::IsGameRun());
        expectOnTheRoad();
    }
}

// What it has begun is over before the boss comes. Who fights one stays below, and so does he whom the road
// leads.
TEST_F(Flight, WaitsForABossAndTheRoad) {
    begin({1});
    frames(120);
    BossManager& bosses = *BossManager::instance;
    // An empty object is enough: that a boss is active is what holds the flight back.
    bosses.activeBoss = &SceneObject::create("Boss");
    player().StartFly2();
    EXPECT_FALSE(player().curFlyingObject);
    EXPECT_FALSE(state().isRainbowFly);
    // Removed at once and not at the end of a frame, so that the next refusal can only come from
    // TakeOver().
    engine::destroyNow(bosses.activeBoss);
    player().TakeOver();
    player().StartFly2();
    EXPECT_FALSE(player().curFlyingObject);
    player().GiveBack();
    player().StartFly2();
    // With the boss gone and control given back, the same call works, so neither refusal has left
    // a lasting block.
    EXPECT_TRUE(player().curFlyingObject);
}

// Coins may win a level up there.
TEST_F(Flight, ALevelMayEndMeanwhile) {
    // Frames after the take-off, from half a second to 15 seconds, so the level ends in different
    // parts of the flight.
    for (const int moment : {30, 150, 400, 60 * 15}) {
        SCOPED_TRACE(moment);
        begin({1, 2});
        frames(120);
        player().StartFly2();
        frames(moment);
        Master::setGameState(GameState::LevelComplete);
        frames(300);
        // Whatever the flight still does in these five seconds must not set the game running
        // again.
        EXPECT_EQ(Master::GameState(), GameState::LevelComplete);
        GameControl::instance->ExitGame();
        EXPECT_FALSE(player().curFlyingObject);
        frame();
        GameControl::instance->StartGame();
        ASSERT_TRUE(runUntil([] { return Master::IsGameRun(); }));
        frames(60);
        expectOnTheRoad();
    }
}

TEST_F(Flight, ACoinRoadShowsItsRowsAndGoesOnceHeHasPassed) {
    begin({1});
    frames(60);
    engine::SceneObject& object = clone(*engine::resources::loadTemplate("Fly/CoinRoad"));
    object.setPosition(position() + engine::Vector3{0, 0, 20});
    PickupSpawnGroup& kept = *object.child("Left")->get<PickupSpawnGroup>();
    // Set before Init(), this keeps the group from spawning with the others; the last group, left
    // as it was, does spawn.
    kept.isTriggerCreate = true;
    // The Ref becomes empty when its object is destroyed, which is what the wait below looks for.
    const engine::Ref<FlyCoinsRoad> coins = object.get<FlyCoinsRoad>();
    int gone = 0;
    coins->Init([&](engine::Ref<FlyCoinsRoad>) { ++gone; });
    EXPECT_EQ(coins->pickupGroups.back()->object().name(), "Across") << "sorted from the start";
    frames(2);
    EXPECT_FALSE(kept.isSpawned);
    EXPECT_TRUE(coins->pickupGroups.back()->isSpawned);
    // 0.1 for each of the 32 makes 3.2.
    EXPECT_NEAR(coins->startTime, 0.1f * (10 + 10 + 12), 0.001f);
    // Puts him 29 past the end, from where he runs on until the coin road removes itself. The
    // callback has to come just once.
    player().ResetPosition(coins->end->position() + engine::Vector3{0, 0, 29});
    state().isInvicinble = true;
    EXPECT_EQ(gone, 0);
    ASSERT_TRUE(runUntil([&] { return !coins; }, 2));
    EXPECT_EQ(gone, 1);
}
