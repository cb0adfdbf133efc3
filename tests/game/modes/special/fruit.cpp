/*
 * Tests the fruit that is cut in slow motion, from the balloon's arrival to the moment the runner
 * is free again. Most tests call beginSlow, which starts a run, sets the balloon on the road and
 * waits until time slows; only then is there a curWeapon to cut. Touches are fed frame by frame
 * through slash, or the cut is called directly. The time scale is shared by the whole engine, so
 * expectFree checks after each kind of ending that it is back at 1 and that the runner has his
 * control and speed again.
 */
#include "tests/game/run/run_test.h"

#include "game/core/tables/game_data_manager.h"
#include "game/modes/special/cut_melon_control.h"
#include "game/modes/special/cuter_item.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/skills/skill_control.h"

#include "engine/audio/audio_clip.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"

#include <functional>

using namespace game;
using engine::SceneObject;
using engine::TouchPhase;
using engine::Vector2;

struct Fruit : RunTest {
    // Set by throwFrom and replaced with each new balloon. The fruit itself, curWeapon, appears
    // later, so waitForSlowMotion has to come before onScreen or slash.
    Ref<CutMelonControl> play;

    // A melon comes, `ahead` from the runner on a straight road.
    void throwFrom(float ahead) {
        // Hung below the run's own things; the control sits somewhere below the template's root,
        // hence getBelow.
        SceneObject& balloon =
            clone(*engine::resources::loadTemplate("Obstacle/Special/MelonBalloon"), &RunScope::things());
        balloon.setPosition(position() + player().object().forward() * ahead);
        play = balloon.getBelow<CutMelonControl>();
    }
    void waitForSlowMotion() {
        // The start of slow motion depends on the runner's speed, so it is awaited, for 600 frames
        // at most.
        for (int i = 0; i < 600 && !isSlow(); ++i) frame();
        ASSERT_TRUE(isSlow());
    }
    void beginSlow(float speed = 20) {
        begin({1}, speed, 1, 0);
        throwFrom(75);
        waitForSlowMotion();
    }
    static bool isSlow() { return engine::frame::timeScale() < 0.5f; }
    static int32_t coins() { return GameDataManager::getVali(G_DataType::Coin_Collection); }
    Vector2 onScreen() const {
        return engine::Camera::main()->worldToScreen(play->curWeapon->object().position()).xy();
    }
    // Across the fruit, from `way` before it to as far behind.
    void slash(Vector2 way, int steps) {
        // The fruit's place is read once, so the stroke stays a straight line even if the fruit
        // moves meanwhile.
        const Vector2 middle = onScreen();
        engine::input::feedTouch(0, TouchPhase::Begin, middle - way);
        frame();
        // The factor runs up to 2, so the last step ends at middle + way. With two steps the first
        // lands on the middle; with one, the finger leaps across the fruit in a single frame.
        for (int i = 1; i <= steps; ++i) {
            engine::input::feedTouch(0, TouchPhase::Move,
                                     middle - way +
                                         way * (2.0f * static_cast<float>(i) / static_cast<float>(steps)));
            frame();
        }
        engine::input::feedTouch(0, TouchPhase::End, middle + way);
        frame();
    }
    // Everything that the slow motion takes from the runner has to be given back. His speed may
    // differ by a tenth: 20 passes between 18 and 22.
    static void expectFree(float speed) {
        EXPECT_EQ(engine::frame::timeScale(), 1);
        EXPECT_TRUE(state().isCanControl);
        EXPECT_TRUE(player().characterState->canControl);
        EXPECT_FALSE(player().isStopRun);
        EXPECT_FALSE(TutorialManager::instance->isShowUI);
        EXPECT_NEAR(player().currentSpeed, speed, speed * 0.1f);
        EXPECT_FALSE(SceneObject::findComponent<CuterItem>());
    }
};

TEST_F(Fruit, TenCutsAreFiftyCoinsAtAnySpeed) {
    for (const float speed : {18.0f, 28.0f}) {
        SCOPED_TRACE(speed);
        beginSlow(speed);
        const int32_t before = coins();
        for (int i = 1; i <= 10; ++i) {
            // The strokes come from alternate sides and take 2, 3, 1, 2 and so on steps, so a cut
            // must be noticed between two touch points as well as on one.
            slash({i % 2 ? 260.0f : -260.0f, 60}, i % 3 + 1); // however quick
            ASSERT_TRUE(play && play->curWeapon) << i;
            EXPECT_EQ(play->curWeapon->curCutCount, i);
        }
        frames(60);
        expectFree(speed);
        // The runner is free before the coins are counted; they get another 90 frames to arrive.
        frames(90);
        EXPECT_GE(coins() - before, 50);
        // A real move shows that keys reach him again, beyond what the flags say.
        press(engine::Key::Left);
        frames(2);
        EXPECT_EQ(state().trackId, -1);
    }
}

TEST_F(Fruit, OneAfterTheOtherHangsInSightOnBendsToo) {
    begin({2}, 24);
    for (int i = 0; i < 5; ++i) {
        SCOPED_TRACE(i);
        throwFrom(72);
        waitForSlowMotion();
        const engine::Vector3 view =
            engine::Camera::main()->worldToViewport(play->curWeapon->object().position());
        // The viewport runs from 0 to 1, so the fruit has to hang between 0.15 and 0.85 across and
        // between 0.45 and 0.85 in height.
        EXPECT_NEAR(view.x, 0.5f, 0.35f);
        EXPECT_NEAR(view.y, 0.65f, 0.2f);
        // Ends this one without a cut, so that the next balloon of the same run finds everything
        // reset.
        play->onMelonDied();
        frames(45);
        expectFree(24);
    }
}

TEST_F(Fruit, WhoFliesMissesIt) {
    begin({1}, 20, 1, 0);
    // The flight starts 30 frames before the balloon is set down, so he is in the air when he
    // reaches it.
    player().skillControl->StartFly(4, 0);
    frames(30);
    throwFrom(75);
    frames(120);
    EXPECT_FALSE(play->IsCanThrow);
    EXPECT_FALSE(play->curWeapon);
}

TEST_F(Fruit, TheCutAfterTheLastOneEndsItWithoutCoins) {
    beginSlow();
    CuterItem& item = *play->curWeapon;
    // Each cut adds five coins, so ten make the fifty that are expected.
    for (int i = 0; i < 10; ++i) item.onCut();
    EXPECT_EQ(item.coinList.size(), 50u);
    // The eleventh cut is the one that ends it, and it empties the list.
    item.onCut();
    EXPECT_TRUE(item.coinList.empty());
    play->destroyObjs(); // once more
    frame();
    expectFree(20);
}

TEST_F(Fruit, ATapIsNoCut) {
    beginSlow();
    // Begin and End at the fruit's place without any Move between them: touching it must not
    // count.
    engine::input::feedTouch(0, TouchPhase::Begin, onScreen());
    frames(3);
    engine::input::feedTouch(0, TouchPhase::End, onScreen());
    frames(3);
    EXPECT_EQ(play->curWeapon->curCutCount, 0);
}

TEST_F(Fruit, WhoDoesNotCutRunsOnAfterAWhile) {
    beginSlow();
    // Nine seconds without a touch, by which time it has to have ended by itself.
    frames(60 * 9);
    expectFree(20);
}

TEST_F(Fruit, ScreensKeepTheirPaceWhileItWaits) {
    beginSlow();
    const float away = distance(play->curWeapon->object().position(), position());
    Master::setGameState(GameState::Pause);
    // Twelve seconds are more than the nine after which it is over in a running game, so its clock
    // has to stand still during the pause, while time for the screens goes at full pace.
    frames(60 * 12);
    EXPECT_EQ(engine::frame::timeScale(), 1);
    Master::setGameState(GameState::Running);
    frames(2);
    EXPECT_TRUE(isSlow());
    EXPECT_NEAR(distance(play->curWeapon->object().position(), position()), away, 0.5f);
}

TEST_F(Fruit, WhateverEndsItGivesTimeAndRunnerBack) {
    // Four ways to end it from outside or by its own clock. Each takes the fixture as an argument,
    // because play is filled again by beginSlow before the end is called.
    const std::vector<std::pair<const char*, std::function<void(Fruit&)>>> ends{
        {"the scene", [](Fruit& test) { test.play->onHitPlayer(); }},
        {"the road is gone", [](Fruit& test) { engine::destroy(&test.play->object()); }},
        {"the road sleeps", [](Fruit& test) { test.play->object().setActive(false); }},
        {"ten seconds", [](Fruit& test) { test.play->curWeapon->fixTime = 10; }},
    };
    for (const auto& [name, end] : ends) {
        SCOPED_TRACE(name);
        beginSlow();
        end(*this);
        // Two frames are all that any of these endings gets to give everything back.
        frames(2);
        expectFree(20);
    }
}

TEST_F(Fruit, ADeathOrTheWayOutEndsIt) {
    beginSlow();
    state().healthy->setHealthyValue(0);
    player().OnDead(DeathType::普通陆地死亡);
    frames(60); // the hit itself stops time for a moment
    EXPECT_EQ(engine::frame::timeScale(), 1);
    EXPECT_FALSE(SceneObject::findComponent<CuterItem>());
    player().Resurrection(true, true);
    // The game doesn't run again at once after a revival, so the state is awaited before the
    // runner is checked.
    for (int i = 0; i < 600 && !Master::IsGameRun(); ++i) frame();
    frames(60);
    expectFree(20);

    // The same for leaving in the middle of it: one frame after ExitGame time has to be normal,
    // and the next run must start free.
    beginSlow();
    GameControl::instance->ExitGame();
    frame();
    EXPECT_EQ(engine::frame::timeScale(), 1);
    GameControl::instance->StartGame();
    for (int i = 0; i < 600 && !Master::IsGameRun(); ++i) frame();
    frames(30);
    expectFree(20);
}
