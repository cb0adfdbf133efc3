/*
 * Loads the game scene and watches the shows that come before a run, up to the moment when control
 * and camera pass to the player. Transformation starts with an empty persistent folder and waits
 * until the show is open, so its tests begin in the middle of it. LevelOpening starts a given
 * level and hands back the show that was asked for. Both wait by playing frames with a limit, and
 * the tests then check the run's state, the cameras and the hero's animation.
 */
#include "game/core/values/player_utils.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/rules/plain_run_display.h"
#include "game/scenes/openings/game_boss_fight.h"
#include "game/scenes/openings/game_brimble_open.h"
#include "tests/game/run/run_test.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/options.h"
#include "engine/render/camera.h"
#include "engine/render/material.h"
#include "engine/render/scene_settings.h"
#include "engine/ui/canvas.h"

using namespace game;

struct Transformation : RunTest {
    GameBrimbleOpen* show = nullptr;

    void SetUp() override {
        engine::files::useFreshPersistentFolder();
        Master::SetState(GameState::None);
        engine::scene::load("Game");
        engine::scene::step();
        // findComponent() may find nothing for some frames, and a show that was found may not be
        // open yet; both are waited for.
        for (int i = 0; i < 600 && !(show && show->m_open); ++i) {
            frame();
            show = engine::SceneObject::findComponent<GameBrimbleOpen>();
        }
        ASSERT_TRUE(show && show->m_open);
    }
    // The end of the touch is fed but not played, so it is seen in the next frame. A check right
    // after tap() thus knows just the finger going down.
    static void tap() {
        engine::input::feedTouch(0, engine::TouchPhase::Begin, {300, 300});
        frame();
        engine::input::feedTouch(0, engine::TouchPhase::End, {300, 300});
    }
};

TEST_F(Transformation, LeadsIntoTheRunWithItsCamera) {
    EXPECT_FALSE(CameraFollow::Instance->cam->isEnabled());
    EXPECT_TRUE(player().Animator()->animator->isIn("DaBianShen"));
    float seconds = 0;
    engine::Vector3 last;
    // The position is taken before each frame, so last holds the final place of the show's camera
    // before the run begins. The following camera must be within half a unit of it, or the picture
    // would jump. The limit of 10 seconds ends the loop if no run comes.
    for (; !Master::IsGameRun() && seconds < 10; seconds += frameLength) {
        last = show->cam->object().position();
        frame();
    }
    EXPECT_NEAR(seconds, 2.6f, 0.2f);
    EXPECT_TRUE(CameraFollow::Instance->cam->isEnabled());
    EXPECT_LT(distance(last, CameraFollow::Instance->cam->object().position()), 0.5f);
    EXPECT_FALSE(show->object().isActive());
    EXPECT_EQ(PlayerUtils::GetInt("PlayerNotEnterGame", 0), 1);
}

TEST_F(Transformation, StandsBeforeNoCurtain) {
    const auto display = engine::SceneObject::findComponent<PlainRunDisplay>();
    ASSERT_TRUE(display && display->curtain);
    EXPECT_FALSE(display->curtain->object().isActive());
}

TEST_F(Transformation, IsSkippedByADoubleTapOnly) {
    tap();
    // The two touches begin 13 frames apart, which is already too slow for a double tap.
    frames(12); // 0.22 s
    tap();
    frames(2);
    EXPECT_FALSE(Master::IsGameRun());
    // The pause keeps the next tap from pairing with the last one. The two that follow begin 9
    // frames apart, about 0.15 s, and do skip.
    frames(20);
    tap();
    frames(8);
    tap();
    EXPECT_TRUE(Master::IsGameRun());
    frames(15);
    EXPECT_TRUE(player().Animator()->animator->hasTag("Run")) << "he goes on transforming";
    tap();
    tap(); // nothing more to skip
    frames(200);
    EXPECT_TRUE(Master::IsGameRun());
    EXPECT_TRUE(CameraFollow::Instance->cam->isEnabled());
}

TEST_F(Transformation, IsSkippedByTheBackKey) {
    press(engine::Key::Escape);
    frames(3);
    EXPECT_TRUE(Master::IsGameRun()) << "and it pauses nothing";
}

struct LevelOpening : RunTest {
    // The options are set before the scene is loaded, and the mode is cleared after its first step
    // so that it doesn't reach other tests. The result is null if the show hasn't come within 600
    // frames, so callers must check it.
    template <class Show> static Show* begin(const char* level) {
        engine::files::useFreshPersistentFolder();
        engine::options::set("mode", "level");
        engine::options::set("level", level);
        Master::SetState(GameState::None);
        engine::scene::load("Game");
        engine::scene::step();
        engine::options::set("mode", "");
        Show* show = nullptr;
        for (int i = 0; i < 600 && !show; ++i) {
            frame();
            show = engine::SceneObject::findComponent<Show>();
        }
        return show;
    }
};

TEST_F(LevelOpening, TheFirstLevelBeginsWithTheBossOfTheRoad) {
    // The Ref notices when the show is destroyed, which a plain pointer couldn't tell at the check
    // near the end.
    engine::Ref<GameBossFight> show = LevelOpening::begin<GameBossFight>("1");
    ASSERT_TRUE(show);
    const engine::SceneObject& lorry = *show->bossAnim->object().child("Lorry");
    frames(30);
    // The lorry starts behind him; 150 frames into the show it must be more than ten units ahead.
    EXPECT_LT(lorry.position().z, position().z);
    frames(120);
    EXPECT_GT(lorry.position().z, position().z + 10) << "over him and away";
    for (int i = 0; i < 300 && !Master::IsGameRun(); ++i) frame();
    ASSERT_TRUE(Master::IsGameRun());
    frames(60);
    EXPECT_FALSE(show);
    EXPECT_TRUE(CameraFollow::Instance->cam->isOn());
    EXPECT_TRUE(player().Animator()->animator->hasTag("Run"));
}

TEST_F(LevelOpening, ANightLevelBeginsAtNight) {
    ASSERT_TRUE(LevelOpening::begin<GameBrimbleOpen>("12"));
    EXPECT_EQ(engine::sceneSettings().sky->name(), "Night");
    EXPECT_FALSE(engine::followSky(0).before) << "the day is still seen";
}
