/*
 * Puts a globe with a flight of known length between the menu and a run, and checks when that
 * flight ends, what cuts it short, and that loading goes on without it. The tests first call
 * beginWith, which replaces whatever globe is loaded, then set the state to None and call
 * StartLoadGame. Where the end of the flight matters, a counter in enterCutSceneCallback marks it,
 * and stepping frames moves everything along.
 */
#include "tests/game/run/run_test.h"

#include "game/app/data_controller.h"
#include "game/menu/stage/fly_earth_control.h"
#include "game/menu/title/cover_scene.h"
#include "game/scenes/ships_control.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"
#include "engine/input/input.h"

using namespace game;

namespace {

// With a globe that is flown over in so many seconds; 0 is none.
struct Earth : RunTest {
    // The loaded globe goes at once through destroyNow, so it cannot linger beside the one built
    // here. A flight of 0 or less returns early and leaves the test without a globe.
    void beginWith(float flight) {
        begin({1});
        if (FlyEarthControl::instance) engine::destroyNow(&FlyEarthControl::instance->object());
        DataController::setGameOverPanelHasFirstShow(true);
        if (flight <= 0) return;
        SceneObject& earth = SceneObject::create("FlyEarth");
        SceneObject& plane = SceneObject::create("Plane", &earth);
        SceneObject::create("Player", &SceneObject::create("Wing", &plane));
        const auto clip = std::make_shared<engine::Clip>();
        clip->length = flight;
        plane.add<engine::ClipPlayer>().add(clip, "Flight");
        plane.get<engine::ClipPlayer>()->clips.push_back(clip);
        // Added last, when the plane, the player's place and the clip already exist for it to
        // find.
        earth.add<FlyEarthControl>();
    }
    static Ref<SceneObject> hero() { return ShipsControl::instance->Boat; }
};

}

TEST_F(Earth, IsFlownOverOnTheWayToARun) {
    beginWith(2);
    Master::SetState(GameState::None);
    int cuts = 0;
    CoverScene::instance->enterCutSceneCallback = [&] { ++cuts; };
    GameControl::instance->StartLoadGame();
    ASSERT_TRUE(FlyEarthControl::instance->object().isActive());
    frame();
    EXPECT_EQ(hero()->parent(), FlyEarthControl::instance->parent);
    // The end of the 2 s is bracketed: no cut after 1 + 110 frames, exactly one after 20 more.
    frames(110);
    EXPECT_EQ(cuts, 0);
    frames(20);
    EXPECT_EQ(cuts, 1);
    EXPECT_FALSE(FlyEarthControl::instance->object().isActive());
    EXPECT_FALSE(Master::IsGameRun());
    for (int i = 0; i < 900 && !Master::IsGameRun(); ++i) frame();
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_TRUE(hero()->isChildOf(player().object())) << "he runs again";
}

TEST_F(Earth, WhoTapsHasSeenEnough) {
    beginWith(2);
    Master::SetState(GameState::None);
    int cuts = 0;
    CoverScene::instance->enterCutSceneCallback = [&] { ++cuts; };
    GameControl::instance->StartLoadGame();
    frames(10);
    EXPECT_EQ(cuts, 0);
    // Ten frames are far short of 2 s, so the cut that follows must come from this touch.
    engine::input::feedTouch(0, engine::TouchPhase::Begin, {360, 640});
    frame();
    EXPECT_EQ(cuts, 1);
    EXPECT_FALSE(FlyEarthControl::instance->startPlaneAnim->isPlaying())
        << "the next flight begins at its start";
    frames(5);
    EXPECT_FALSE(CoverScene::instance->scenes->isActive()) << "nor does he wait for the rest of the way";
}

TEST_F(Earth, WhoTappedOnTheWayOutSeesNoMoreOfIt) {
    beginWith(2);
    Master::SetState(GameState::None);
    CoverScene::instance->enterCutSceneCallback = [] {};
    // Set by hand in place of a tap during the flight out; 5 frames could not use up a flight of 2
    // s.
    CoverScene::instance->isWaySkipped = true;
    GameControl::instance->StartLoadGame();
    frames(5);
    EXPECT_FALSE(FlyEarthControl::instance->object().isActive());
    // The panel may never have been made, so null passes just like a hidden one.
    const SceneObject* tip = UIManager::instance->GetPanel("GameSendPanel");
    EXPECT_FALSE(tip && tip->isActive()) << "what names the city goes with the flight";
}

TEST_F(Earth, NobodyWaitsForAGlobeThatIsMissing) {
    beginWith(0);
    Master::SetState(GameState::None);
    GameControl::instance->StartLoadGame();
    for (int i = 0; i < 600 && !Master::IsGameRun(); ++i) frame();
    EXPECT_TRUE(Master::IsGameRun());
}
