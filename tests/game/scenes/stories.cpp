/*
 * Opens dialogues over a run and checks who is shown, what moves them on and what is remembered
 * afterwards. The fixture collects the callbacks' results in answers, so its length tells how
 * often a dialogue reported and its values how. Some tests step by click, others let time pass or
 * leave early. The last one plays a delivery from the run into its cutscene and out again.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/values/player_utils.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/scenes/shows/cutscenes.h"
#include "game/scenes/stories/ui_speak.h"
#include "game/skills/skill_control.h"
#include "game/tasks/deliveries/task_manger.h"
#include "tests/game/run/run_test.h"

#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"
#include "engine/ui/graphic.h"
#include "engine/ui/image.h"

using namespace game;

struct Stories : RunTest {
    std::vector<bool> answers;

    void SetUp() override { begin({1}); }
    // The callback writes into the fixture, so it must not be called after the test has ended.
    CallBack_Void_B answer() {
        return [this](bool isDone) { answers.push_back(isDone); };
    }
    // The panel is gone, or takes no more taps.
    static bool isTalking() { return UISpeak::instance && UISpeak::instance->m_speakLevel; }
};

TEST_F(Stories, AreToldOnce) {
    UISpeak::Show(1, answer());
    ASSERT_TRUE(isTalking());
    UISpeak& panel = *UISpeak::instance;
    EXPECT_EQ(panel.m_speakItem->ID, 1);
    panel.OnClickNextStep();
    EXPECT_EQ(panel.m_speakItem->ID, 2);
    EXPECT_TRUE(answers.empty());
    panel.OnClickNextStep();
    // The third click must not report a second time, so answers still holds a single true.
    panel.OnClickNextStep(); // while it closes
    EXPECT_EQ(answers, (std::vector{true}));
    // A story that was told answers false at once and opens no panel.
    UISpeak::Show(1, answer());
    EXPECT_EQ(answers, (std::vector{true, false}));
    EXPECT_FALSE(isTalking());
    UISpeak::Show(77, answer()); // there is none
    EXPECT_EQ(answers.size(), 3u);
}

TEST_F(Stories, NobodyTalksOnAtHome) {
    UISpeak::Show(2001, answer(), "a road's key");
    KVUIInterface::instance->GotoMenuScene(0, true);
    // Eight seconds would be time enough for a dialogue that goes on by itself, so an empty list
    // means that it was dropped.
    frames(60 * 8);
    EXPECT_TRUE(answers.empty());
    EXPECT_FALSE(isTalking());
}

TEST_F(Stories, TheHeroHasHisOwnFace) {
    UISpeak::Show(1, answer());
    frame();
    UISpeak& panel = *UISpeak::instance;
    // The first line is spoken by the hero, shown as a model of his current role; the second has a
    // flat picture instead.
    EXPECT_EQ(panel.m_model->m_item->itemId, GameDataManager::getCurrentRoleId());
    EXPECT_TRUE(panel.m_model->getModel());
    EXPECT_FALSE(panel.m_imageIcon->isOn());
    panel.OnClickNextStep(); // somebody else
    frame();
    EXPECT_FALSE(panel.m_model->getModel());
    EXPECT_TRUE(panel.m_imageIcon->isOn());
}

TEST_F(Stories, SomeGoOnByThemselvesOnly) {
    UISpeak::Show(1, answer());
    // The panel is looked up at each call, since Hide() and Show() come between the two uses.
    const auto takesTaps = [] { return UISpeak::instance->object().get<engine::TapArea>()->takesTaps; };
    EXPECT_TRUE(takesTaps());
    UISpeak::Hide();
    UISpeak::Show(2001, answer(), "a road's key");
    EXPECT_FALSE(takesTaps()) << "the pause button lies below";
    // The click must change nothing here, as this dialogue goes on by time.
    UISpeak::instance->OnClickNextStep();
    ASSERT_TRUE(isTalking());
    frames(60 * 3);
    // One answer in all: the dialogue hidden above reported nothing.
    EXPECT_EQ(answers, (std::vector{true}));
    // With a key given, the dialogue is remembered under that key and not in SpeakSystem.
    EXPECT_EQ(PlayerUtils::GetInt("a road's key", 0), 1);
    EXPECT_FALSE(SpeakSystem::instance().isVisit(2001));
}

TEST_F(Stories, ALeftOneIsNotKnown) {
    UISpeak::Show(1, answer());
    UISpeak::Hide();
    frames(2);
    EXPECT_TRUE(answers.empty());
    EXPECT_FALSE(SpeakSystem::instance().isVisit(1));
}

TEST(SpeakModelLevel, TakesTheNumbersAmongItsLines) {
    SpeakModelLevel dialogue;
    // The "x" and the empty piece after the last comma are both passed over, which leaves 12 and
    // 14.
    dialogue.speaks = "12,x,14,";
    dialogue.init();
    EXPECT_EQ(dialogue.speaksList, (std::vector{12, 14}));
}

TEST_F(Stories, AParcelIsHandedOverAndTheRunGoesOn) {
    begin({12}, 22);
    const int32_t before = TaskManger::missionDeliveredNum();
    player().StartChangeToMecha(30);
    const auto runUntil = [](GameState wanted) {
        // The hero is made invincible anew before each frame, so that obstacles don't end the run
        // on the way. After 1800 frames it gives up and returns false.
        for (int i = 0; i < 60 * 30 && Master::GameState() != wanted; ++i) {
            state().isInvicinble = true;
            frame();
        }
        return Master::GameState() == wanted;
    };
    ASSERT_TRUE(runUntil(GameState::Cutscenes));
    // The robot's time must be over when the scene begins, although it was started for 30; the
    // delivery is counted right away.
    EXPECT_FALSE(player().ISMechaState());
    EXPECT_EQ(state().trackId, 0);
    EXPECT_EQ(TaskManger::missionDeliveredNum(), before + 1);
    // The shot has both of them in it until the end, and what goes from hand to hand.
    const auto show = SceneObject::findComponent<Cutscenes>();
    const engine::Camera& camera = *CameraFollow::Instance->cam;
    const SceneObject& parcel = *show->cameraPoint->parent()->child("Parcel");
    // The point is taken once, a little above the child's feet, and serves for the whole scene.
    const engine::Vector3 child = show->childAnim->object().position() + engine::Vector3::up() * 0.6f;
    frames(60);
    EXPECT_TRUE(parcel.isActive());
    EXPECT_GT(distance(parcel.position(), child), 0.3f);
    for (int i = 0; i < 70; ++i) {
        frame();
        // A share of 0.5 is the middle of the screen, so both must stay between 0.02 and 0.98 of
        // its width.
        for (const engine::Vector3 who : {child, position() + engine::Vector3::up()})
            EXPECT_NEAR(camera.worldToScreen(who).x / camera.screenSize().x, 0.5f, 0.48f);
    }
    EXPECT_LT(distance(parcel.position(), child), 0.6f);
    ASSERT_TRUE(runUntil(GameState::Running));
    // After four seconds control and speed must be back, or the next delivery couldn't be reached.
    frames(60 * 4);
    EXPECT_TRUE(state().isCanControl);
    EXPECT_FALSE(state().isCutscenes);
    EXPECT_GT(player().GetCurrentSpeed(), 15);
    ASSERT_TRUE(runUntil(GameState::Cutscenes)) << "the next child waits in vain";
}
