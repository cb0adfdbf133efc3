/*
 * Plays a short run with fixed keys and a fixed random seed, disturbs the game, leaves it, starts
 * again and compares the new run with the first, sample by sample. play() records, restart() leads
 * from one run to the next, expectSame() compares, and events() supplies the disturbances, first
 * singly and then in random rows. The other tests look at narrower parts of an ending: its log
 * entry, a pause screen closed late, what RunScope holds, and an endless run after a level. They
 * work on the game's global instances, so a state left behind by one run can reach the next.
 */
#include "tests/game/run/run_test.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/values/dynamic_data.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/healthy.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/spline_run.h"

#include "engine/base/options.h"
#include "engine/device/bridge.h"
#include "engine/render/camera.h"

#include <algorithm>
#include <functional>
#include <random>

using namespace game;
using engine::Key;
using engine::SceneObject;
using engine::Vector3;

struct WayOut : RunTest {
    using Trace = std::vector<std::pair<const char*, Vector3>>;

    // What a player sees of the first seconds, with the same fingers and the same chances.
    static Trace play() {
        // Seeding again here makes chance the same from the first recorded frame, however many
        // random numbers the opening has drawn.
        engine::random::seed(7);
        Trace trace;
        const Key keys[] = {Key::Left, Key::Up, Key::Right, Key::Right, Key::Down};
        for (int i = 0; i < 200; ++i) {
            // Keys fall in frames 20, 60, 100, 140 and 180. Frame 140, for example, gives 140 % 40
            // = 20 and 140 / 40 = 3, the second Right.
            if (i % 40 == 20) press(keys[i / 40]);
            frame();
            // Frames 0, 20 and so on up to 180 are recorded after they were played, which makes
            // ten samples of five entries. expectSame() relies on that five, so another entry here
            // needs another divisor there.
            if (i % 20) continue;
            const engine::Camera& camera = *CameraFollow::Instance->cam;
            trace.emplace_back("hero", position());
            trace.emplace_back("camera", camera.object().position());
            // Plain numbers are packed into a Vector3 so that one distance check serves them as
            // well as the positions.
            trace.emplace_back("lens", Vector3{camera.fieldOfView, camera.far, 0});
            trace.emplace_back("speed and lane", Vector3{player().GetCurrentSpeed(), player().currentSpeed,
                                                         static_cast<float>(state().trackId)});
            // The time scale is recorded too, so slow motion carried over from an earlier run
            // shows up here.
            trace.emplace_back("account", Vector3{DynamicData::RunDistance(), DynamicData::RunTime(),
                                                  engine::frame::timeScale()});
        }
        return trace;
    }
    // The seed is set after the exit and its frame, so random numbers drawn while leaving can't
    // shift those of the opening. The wait gives up after 600 frames without reporting anything;
    // the comparison that follows has to show it.
    static void restart() {
        GameControl::instance->ExitGame();
        frame();
        engine::random::seed(7);
        GameControl::instance->StartGame();
        for (int i = 0; i < 600 && !Master::IsGameRun(); ++i) frame(); // the opening
    }
    // The assertion returns at the first difference, so one deviation isn't reported fifty times.
    // Entry 37 is named "lens" and 37 / 5 * 20 = 140 frames. The second trace must be at least as
    // long as the first, which holds because both come from play().
    static void expectSame(const Trace& first, const Trace& now) {
        for (size_t i = 0; i < first.size(); ++i)
            ASSERT_LT(distance(first[i].second, now[i].second), 0.01f)
                << first[i].first << " after " << i / 5 * 20 << " frames: " << now[i].second.x << ' '
                << now[i].second.y << ' ' << now[i].second.z << " instead of " << first[i].second.x << ' '
                << first[i].second.y << ' ' << first[i].second.z;
    }
};

// Whatever skills, enemies, shows and flights may do to a run.
static const std::vector<std::pair<const char*, std::function<void()>>>& events() {
    // Both helpers look up the instance at the moment of the call, since the list outlives the
    // single run. They are static so that the lambdas below can use them without a capture and
    // without a dangling reference.
    static const auto runner = []() -> PlayerControl& { return *PlayerControl::instance; };
    static const auto camera = []() -> CameraFollow& { return *CameraFollow::Instance; };
    static const std::vector<std::pair<const char*, std::function<void()>>> all{
        {"held", [] { runner().StopRun(); }},
        {"without input", [] { runner().EnableInput = false; }},
        {"before an enemy", [] { runner().isDefendEnemyStop = true; }},
        {"invincible", [] { runner().character->isInvicinble = true; }},
        {"in a skill's show", [] { runner().character->isSkillEquip = true; }},
        {"without control", [] { runner().characterState->canControl = false; }},
        {"without lanes", [] { runner().character->isCanShift = false; }},
        {"carried", [] { runner().character->isAutoMove = true; }},
        {"without a body", [] { runner().charCtrl->setEnabled(false); }},
        {"grown",
         [] {
             runner().object().setLocalScale({2, 2, 2});
         }},
        {"on a spline", [] { runner().characterState = runner().splineRun; }},
        {"faster", [] { runner().SetMoveSpeed(40); }},
        {"accelerated", [] { runner().running->StartAcc(3, nullptr, true, false); }},
        {"to a lane", [] { runner().MoveToTargetTrack(1, 3); }},
        {"thrown",
         [] {
             // The target is reckoned from where he is now, because the event may strike at
             // different points of a run.
             const Vector3 place = runner().object().position();
             runner().running->BounceToPosition(place, place + Vector3{0, 5, 30}, 20, 40, nullptr);
         }},
        {"in front of the lens", [] { runner().characterMoveToCamera(); }},
        {"slow motion", [] { engine::frame::setTimeScale(0.4f); }},
        {"slow game", [] { GameControl::gameTimeScale = 0.5f; }},
        {"a layer unseen", [] { camera().cam->setSees(engine::layers::find("Obstacle"), false); }},
        {"a lens", [] { camera().fieldOfView = 30; }},
        {"a flight of the camera",
         [] {
             camera().cameraSplineEvt = [] {
                 camera().cam->object().move({0, 0, 0.1f});
                 return false;
             };
         }},
        {"a still camera", [] { camera().Disable(); }},
        {"shaken", [] { camera().ShakeCamera(1, 3); }},
        {"something worn", [] { SceneObject::create("Shield", &runner().object()); }},
        {"a hit",
         [] {
             // Without a healthy component this event does nothing.
             if (runner().character->healthy) runner().character->healthy->SetDead(DeathType::普通陆地死亡);
         }},
        {"a fall", [] { runner().OnDead(DeathType::掉落死亡); }},
        {"revived", [] { runner().Resurrection(true, true); }},
        {"pause", [] { Master::setGameState(GameState::Pause); }},
    };
    return all;
}

TEST_F(WayOut, ARunIsLoggedOnceThoughPauseAndLevelBothEndIt) {
    begin({1});
    // Recording starts after begin(), so the calls counted below come from the two endings.
    engine::bridge::recordCalls();
    for (int i = 0; i < 2; ++i) KVUIInterface::instance->mInf->EndGame();
    EXPECT_EQ(std::ranges::count_if(engine::bridge::recordedCalls(),
                                    [](const engine::bridge::Call& call) {
                                        // The method name is tested first, so the argument is read
                                        // just for calls that are known to carry one.
                                        return call.method == "reportGameLog" &&
                                               call.arguments.at(0).toText() == "level";
                                    }),
              1);
}

TEST_F(WayOut, AScreenThatClosesLaterStartsNothing) {
    begin({1});
    ASSERT_TRUE(KVUIInterface::instance->PauseGame());
    GameControl::instance->ExitGame();
    // The run was left while paused, so the late resume must not bring it back: the state stays
    // Start. The loop below asks the same of three other states that a resume must leave alone.
    KVUIInterface::instance->ResumeGame(false);
    EXPECT_EQ(Master::GameState(), GameState::Start);
    for (const GameState now : {GameState::FlyScene, GameState::Die, GameState::LevelComplete}) {
        Master::SetState(now);
        KVUIInterface::instance->ResumeGame(false);
        EXPECT_EQ(Master::GameState(), now);
    }
}

TEST_F(WayOut, EveryRunBeginsAsTheFirst) {
    // The opening draws random numbers as well, so the first run needs the seed before begin(),
    // just as restart() sets it before StartGame().
    engine::random::seed(7);
    begin({}, 20, 7);
    const Trace first = play();
    restart();
    expectSame(first, play());
    // If a plain restart already differs, the disturbances below would add nothing but repeated
    // failures.
    if (HasFailure()) return;
    for (const auto& [name, event] : events()) {
        SCOPED_TRACE(name);
        event();
        // A few frames let the event take effect before the run is left.
        frames(3);
        restart();
        expectSame(first, play());
    }
    // The test has a generator of its own because restart() and play() reset the engine's. With
    // its fixed seed the same 25 rows of events come up each time.
    std::minstd_rand chance(3);
    // The loop stops after the first row that fails, and the trace then lists its six events in
    // order.
    for (int run = 0; run < 25 && !HasFailure(); ++run) {
        std::string happened = "after:";
        for (int i = 0; i < 6; ++i) {
            const auto& [name, event] = events()[chance() % events().size()];
            happened += std::string(" ") + name;
            event();
            // Between 0 and 39 frames pass, so events may also strike within the same frame.
            frames(static_cast<int>(chance() % 40));
        }
        SCOPED_TRACE(happened);
        restart();
        expectSame(first, play());
    }
}

TEST_F(WayOut, HoldsEndWithTheHeroAndThingsWithTheRun) {
    begin();
    std::string ended;
    // A hold without a second argument ends when the hero dies, and one with Until::End waits
    // until the run is over. The two short ones end in reverse order, giving "ca"; "b" follows at
    // the restart.
    RunScope::hold([&] { ended += "a"; });
    RunScope::hold([&] { ended += "b"; }, Until::End);
    RunScope::hold([&] { ended += "c"; });
    // The Ref turns false once the object is destroyed, so it can be asked after the run. The
    // thing must outlast death and revival and go with the run itself.
    const engine::Ref<SceneObject> thing = &SceneObject::create("Bullet", &RunScope::things());
    player().OnDead(DeathType::普通陆地死亡);
    EXPECT_EQ(ended, "ca") << "the latest first";
    player().Resurrection(true, true);
    frames(30);
    EXPECT_TRUE(thing);
    restart();
    EXPECT_EQ(ended, "cab");
    frame();
    EXPECT_FALSE(thing);
}

TEST_F(WayOut, AnEndlessRunFollowsALevel) {
    engine::options::set("mode", "level");
    engine::options::set("level", "4");
    begin();
    // He is left far below the road, so the next run has to put him back on it.
    player().object().setPosition({0, -50, 0});
    player().OnDead(DeathType::掉落死亡);
    Master::setGameState(GameState::Pause);
    KVUIInterface::instance->mInf->EndGame();
    KVUIInterface::instance->GotoMenuScene(0, true);
    runAgain();
    EXPECT_TRUE(reaches(Master::IsGameRun));
    frames(120);
    // The option is global and is cleared before the checks. The wait above is an EXPECT, so this
    // line is reached even when the second run fails to start.
    engine::options::set("mode", "");
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_FALSE(GameControl::instance->isLevelMode);
    EXPECT_GT(position().z, 10);
    EXPECT_LT(heightOfFeet(), 1);
}
