// Before the Big Brute's level: a scene on the last stretch, then the gate.
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/death/pause_ui.h"
#include "game/hud/results/ui_game_result.h"
#include "game/hud/results/ui_high_score.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/table/model_level_message.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/triggers/building_road_scene.h"
#include "game/run/rules/game_over.h"
#include "game/scenes/stories/game_special_scene.h"
#include "game/scenes/stories/ui_speak.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"
#include "game/skills/skill_v2.h"
#include "tests/game/run/run_test.h"

#include "engine/render/camera.h"

using namespace game;
using engine::SceneObject;

namespace {

// Every test begins on a fresh run. TearDown hides the three panels in which a run can end, so
// that one left open by a test doesn't reach the next.
struct StoryScene : RunTest {
    void SetUp() override { start(); }
    void TearDown() override {
        for (const char* panel : {UIHighScore::c_name, UIGameResult::c_name, GameRetreatPanel::c_name})
            GameHelper::HidePanelPoor(UIManager::instance, panel, true);
    }
    // The mode is "level" only while begin runs and is emptied afterwards, but the level option
    // stays at 19. A test may call this again in the middle of a run.
    void start() {
        engine::options::set("mode", "level");
        engine::options::set("level", "19");
        begin({1, 52}, 18, 1, 1);
        engine::options::set("mode", "");
    }
    // Steps at 60 frames a second until the condition holds, so reach(20, ...) gives up after 1200
    // frames. A condition that already holds costs no frame. It is asked once more at the end, so
    // it must not change anything itself. The player is made invincible again before each frame,
    // so that obstacles on the way don't end the run.
    template <class Condition> static bool reach(float seconds, Condition&& condition) {
        for (int i = 0; i < engine::toInt(seconds * 60) && !condition(); ++i) {
            state().isInvicinble = true;
            frame();
        }
        return condition();
    }
    static bool isShown() {
        return GameSpecialScene::instance && GameSpecialScene::instance->object().isActive();
    }
    static bool isOpen(const auto& panel) { return panel && panel->object().isActive(); }
    static bool isNear() {
        const auto stage = SceneObject::findComponent<BuildingRoadScene>();
        return stage && distance(stage->object().position(), position()) < 85;
    }
    static bool isTalking() { return UISpeak::instance && UISpeak::instance->m_speakLevel; }
    // A failed ASSERT leaves only this helper and the test goes on, already marked as failed.
    // "nothing" and "missed" match no branch and use no skill.
    static void use(std::string_view skill) {
        if (skill == "flight") {
            ASSERT_EQ(player().skillControl->StartFly(60, 0), "OK");
        } else if (skill == "robot") {
            ASSERT_EQ(player().StartChangeToMecha(60), "OK");
        } else if (skill == "pet") {
            GameDataManager::setVal(G_DataType::Pet_ID, 0);
            const auto help = SkillConfigManager::getSkill(11);
            help->initByLevel(1);
            ASSERT_EQ(SkillManager::instance->UsePetSkill(help), "OK");
        }
    }
    // The scene's instance must be gone here, not just hidden, so callers step one more frame
    // after isShown turns false.
    static void expectTheRunBack() {
        EXPECT_TRUE(CameraFollow::Instance->cam->isEnabled());
        EXPECT_TRUE(isOpen(GameRunUI::instance));
        EXPECT_FALSE(GameSpecialScene::instance);
    }
};

struct StoryBefore : StoryScene, testing::WithParamInterface<const char*> {};
INSTANTIATE_TEST_SUITE_P(TheGate, StoryBefore,
                         testing::Values("nothing", "missed", "flight", "robot", "pet"));

}

TEST_P(StoryBefore, LeavesTheWayToIt) {
    const bool isMissed = GetParam() == std::string("missed");
    // With 3 items the gate stays shut and the run is lost; 55 are enough to open it.
    GameDataManager::setVal(G_DataType::Collect_Item, isMissed ? 3 : 55);
    ASSERT_TRUE(reach(60, isNear));
    use(GetParam());

    ASSERT_TRUE(reach(20, isShown));
    EXPECT_EQ(Master::GameState(), GameState::Pause);
    EXPECT_FALSE(isOpen(GameRunUI::instance));
    const engine::Vector3 place = position();
    ASSERT_TRUE(reach(30, [] { return !isShown(); }));
    // The player must stand still through the whole scene, even one who came flying or as a robot.
    EXPECT_LT(distance(position(), place), 1);
    EXPECT_EQ(Master::GameState(), GameState::LevelComplete);
    frame();
    expectTheRunBack();

    const auto isLost = [] { return isOpen(GameRetreatPanel::instance); };
    // Waits for whichever end comes first, the retreat panel or the closing of the run's own UI,
    // so that the checks below can tell a loss from a win.
    ASSERT_TRUE(reach(20, [&] { return isLost() || !isOpen(GameRunUI::instance); }));
    EXPECT_FALSE(state().isFly || state().isChangeToMecha);
    EXPECT_EQ(SceneObject::findComponent<GameOver>()->opendoor, !isMissed);
    EXPECT_EQ(isLost(), isMissed);
    if (!isMissed) {
        EXPECT_EQ(ModelLevelManager::instance().getModelLevelMessage()->star(), 2);
    }
}

TEST_F(StoryScene, WaitsForWhoPauses) {
    ASSERT_TRUE(reach(60, isTalking));
    // Closing the run's UI pauses the game. The scene must hold back for those 300 frames, then
    // appear within a second of the pause panel's closing.
    GameRunUI::instance->OnClose();
    ASSERT_EQ(Master::GameState(), GameState::Pause);
    EXPECT_FALSE(reach(5, isShown));
    PauseUI::instance->OnClose();
    EXPECT_TRUE(reach(1, isShown));
}

TEST_F(StoryScene, BeginsAnewInTheNextRun) {
    ASSERT_TRUE(reach(60, isShown));
    ASSERT_TRUE(reach(5, isTalking));
    // Breaks off a scene that is both shown and talking. Neither may be left over, and the new run
    // must play the scene through to its end again.
    start();
    EXPECT_FALSE(isShown());
    EXPECT_FALSE(isTalking());
    ASSERT_TRUE(reach(60, isShown));
    ASSERT_TRUE(reach(30, [] { return !isShown(); }));
    frame();
    expectTheRunBack();
}
