// The end of a level: the runner stops where the closing shot wants him, then come stars or another try.
#include "tests/game/run/scout.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_high_score.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_message.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/pieces/ground.h"
#include "game/road/triggers/create_equip_trigger.h"
#include "game/run/rules/debug_panels.h"
#include "game/run/rules/game_over.h"
#include "game/run/rules/level_model_manager.h"
#include "game/scenes/equip_mode_info.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"

#include "engine/base/options.h"
#include "engine/render/camera.h"

using namespace game;
using engine::SceneObject;

namespace {

// Plays a level until its end. GameOver leads the runner through the closing: the tests see it in
// State_Init while the goal is still open, in State_End while he runs to his stop, and in
// State_None once he stands there. After that comes either a result with stars or the panel that
// offers another try.
struct LevelEnd : RunTest {
    void SetUp() override { start("1"); }
    // The options count while begin() runs, and mode is cleared right after it, so that a later
    // begin() doesn't start a level by accident. A test may call this again to change from level 1
    // to another.
    void start(const char* level) {
        engine::options::set("mode", "level");
        engine::options::set("level", level);
        begin();
        engine::options::set("mode", "");
    }
    // The condition is asked before each frame and once more at the end, so one with side effects
    // runs again there. ASSERT_TRUE leaves only this helper: after a timeout the failure is
    // recorded, but the calling test goes on.
    template <class Condition> static void runUntil(float seconds, Condition&& condition) {
        for (int i = 0; i < engine::toInt(seconds * 60) && !condition(); ++i) {
            state().isInvicinble = true;
            frame();
        }
        ASSERT_TRUE(condition());
    }
    // Null until the closing scene has been created, hence the check in the conditions that wait
    // for it.
    static GameOver* end() { return SceneObject::findComponent<GameOver>().get(); }
    // The way measured in the runner's direction: positive while the stop lies ahead, 0 beside it,
    // negative behind it. A shift to the side doesn't count.
    static float wayTo(const engine::Ref<SceneObject>& stop) {
        return dot(player().object().forward(), stop->position() - position());
    }
};

}

TEST_F(LevelEnd, WhoMeetsTheGoalRunsThroughTheGateAndGetsStars) {
    // Set before the run, so that the goal is met whatever he picks up on the way.
    GameDataManager::setVal(G_DataType::Coin_Collection, 500);
    runUntil(150, [] { return end() && end()->curState == GameOver::State_End; });
    EXPECT_EQ(Master::GameState(), GameState::LevelComplete);
    EXPECT_TRUE(end()->opendoor);
    EXPECT_TRUE(end()->scene->isActive());
    EXPECT_FALSE(SkillManager::canUseSkill);
    // From here on the closing scene decides the pace, until he stands.
    EXPECT_FLOAT_EQ(player().currentSpeed, end()->speed);
    runUntil(5, [] { return end()->curState == GameOver::State_None; });
    EXPECT_NEAR(wayTo(end()->successStopTrans), 0, 0.01f);
    EXPECT_FLOAT_EQ(player().currentSpeed, 0);
    runUntil(10, [] { return UIHighScore::instance || UIGameOver::instance; });
    EXPECT_EQ(ModelLevelManager::instance().getModelLevelMessage()->star(), 3);
}

TEST_F(LevelEnd, CoinsThatArriveBehindTheGateCountForTheStars) {
    const auto own = [](int32_t coins) { GameDataManager::setVal(G_DataType::Coin_Collection, coins); };
    runUntil(150, [&] {
        // Sets the number anew in each frame, so that coins from the road don't add to it. The
        // level is complete with 120.
        own(120);
        return LevelModelManager::Instance->isComplete;
    });
    // Has to follow runUntil, whose last look at the condition sets 120 again. The three stars
    // must come from the 250.
    own(250);
    runUntil(15, [] { return UIHighScore::instance || UIGameOver::instance; });
    EXPECT_EQ(ModelLevelManager::instance().getModelLevelMessage()->star(), 3)
        << "as many as the result shows";
}

// The game may be closed before the result comes.
TEST_F(LevelEnd, AWinIsSavedOnceAtTheLine) {
    runUntil(20, [] { return GameRunUI::instance && GameRunUI::instance->getType() == 1; });
    const LevelRow row = ModelLevelManager::instance().getModelLevelMessage();
    LevelModelManager& level = *LevelModelManager::Instance;
    // Each row has the kind of level, the number reached, the stars right after the line and those
    // 45 frames later. A run for distance has its 3 at once, coins have 0 first and 3 later, and a
    // number of 1 never gets any.
    for (const auto& [type, number, atOnce, soon] :
         {std::tuple(LevelType::RunTime, 1000.0f, 3, 3),
          {LevelType::GetCoins, 1000.0f, 0, 3}, // some still arrive
          {LevelType::RunTime, 1.0f, 0, 0}}) {
        SCOPED_TRACE(testing::Message() << static_cast<int>(type) << " " << number);
        // The stars of the row before would otherwise hide a missing save.
        row->setStar(0);
        level.Initialize();
        Master::setGameState(GameState::Running);
        level.type = type;
        level.curNum = level.showNum = number;
        GameDataManager::setVal(G_DataType::Coin_Collection, engine::toInt(number));
        level.OnLevelComplete(0.5f);
        EXPECT_EQ(row->star(), atOnce);
        // Three quarters of a second, longer than the half second given to OnLevelComplete.
        frames(45);
        EXPECT_EQ(row->star(), soon);
    }
    level.Initialize();
    Master::setGameState(GameState::Running);
    level.type = LevelType::RunTime;
    level.curNum = level.showNum = 1000;
    level.OnLevelComplete(0);
    // Takes away the stars that were just saved. If the result screen saved them a second time,
    // they would be back.
    row->setStar(0);
    runUntil(10, [] { return UIHighScore::instance || UIGameOver::instance; });
    EXPECT_EQ(row->star(), 0) << "the result only shows it";
}

// A boss: what counts is that he is beaten, the stars are for the time.
struct TimedLevel : LevelEnd {
    static LevelRow row() { return ModelLevelManager::instance().getModelLevelMessage(); }
    void SetUp() override {
        // The level has to be started first, since that sets up the row and the rules which are
        // changed here.
        LevelEnd::SetUp();
        row()->Star_Condition_Str = "1000#30#20";
        // The new text has no effect on the stars until it has been analyzed.
        ASSERT_TRUE(row()->analyzeData());
        LevelModelManager::Instance->type = LevelType::BossWar;
        LevelModelManager::Instance->targetNum = 1;
    }
};

TEST_F(TimedLevel, GivesStarsForTheTime) {
    LevelModelManager::Instance->timeLimit = 40;
    // A little more than 25 seconds is within 1000 and 30 but not within 20, which makes two stars
    // of three.
    runUntil(60, [] { return DynamicData::RunTime() > 25; });
    // Reaches the target of 1, so the boss counts as beaten at this moment.
    GameDataManager::setVal(G_DataType::Kill_NPC, 1);
    // The run to the gate takes more time, and this must not cost him a star.
    runUntil(170, [] { return UIHighScore::instance || UIGameOver::instance; });
    EXPECT_EQ(row()->star(), 2) << "for the moment in which he was beaten";
}

TEST_F(TimedLevel, GivesNothingToWhoDiesEarly) {
    const auto coins = [] { return ItemManager::instance->GetItem(ItemID::Coin)->Count(); };
    const int32_t before = coins();
    // Five seconds of play without protection, unlike runUntil, which makes him invincible.
    for (int i = 0; i < 300; ++i) frame();
    state().healthy->setHealthyValue(0);
    player().GameOver();
    for (int i = 0; i < 600 && !GameRetreatPanel::instance; ++i) frame();
    ASSERT_TRUE(GameRetreatPanel::instance);
    // A lost level must not pay out any coins.
    EXPECT_EQ(coins(), before);
}

TEST_F(LevelEnd, WhoMissesItStandsBeforeTheGateAndMayTryAgain) {
    const auto isThere = [] { return end() && end()->curState == GameOver::State_Init; };
    // The closing scene has to exist before the target changes, so that it is judged while he is
    // on his way to the gate.
    runUntil(150, isThere);
    // A million is out of reach, so he is sure to miss the goal.
    LevelModelManager::Instance->targetNum = 1e6f;
    runUntil(60, [] { return end()->curState == GameOver::State_End; });
    EXPECT_FALSE(end()->opendoor);
    EXPECT_FALSE(end()->scene->isActive());
    runUntil(5, [] { return end()->curState == GameOver::State_None; });
    // He has a stop of his own for this case, before the closed gate.
    EXPECT_NEAR(wayTo(end()->failedStopTrans), 0, 0.01f);
    runUntil(10,
             [] { return GameRetreatPanel::instance && GameRetreatPanel::instance->object().isActive(); });
    EXPECT_EQ(ModelLevelManager::instance().getModelLevelMessage()->star(), 0);
}

struct LevelEndWith : LevelEnd, testing::WithParamInterface<const char*> {};
INSTANTIATE_TEST_SUITE_P(Skills, LevelEndWith, testing::Values("flight", "robot"));

TEST_P(LevelEndWith, TheRunnerCheersOnHisFeet) {
    GameDataManager::setVal(G_DataType::Coin_Collection, 500);
    // Less than 100 before the stop, so that the skill is still at work when the closing begins.
    runUntil(150, [] { return end() && wayTo(end()->successStopTrans) < 100; });
    // The parameter is a char pointer; comparing it with a std::string compares the text and not
    // the address.
    if (GetParam() == std::string("robot"))
        player().StartChangeToMecha(60);
    else
        player().skillControl->StartFly(60, 0);
    // Half a second for the change to take effect, otherwise the check below would come too early.
    for (int i = 0; i < 30; ++i) frame();
    ASSERT_TRUE(state().isFly || state().isChangeToMecha);
    runUntil(30, [] { return end()->curState == GameOver::State_None; });
    // Both skills were started for 60, longer than the 30 seconds allowed here, so it is the
    // closing that has to end them.
    EXPECT_FALSE(state().isFly || state().isChangeToMecha);
    EXPECT_LT(heightOfFeet(), 0.1f);
}

// He looks back from his cart. A robot and a flight take him off it, and the camera keeps to the pursuers.
TEST_P(LevelEndWith, WhoIsChasedLeavesHisCartMeanwhile) {
    start("6");
    SceneObject& models = *player().shipsContrl->object().parent();
    // Used as a condition, so its checks run in each frame: the camera looks against the running
    // direction, and the cart is shown exactly while the models look back.
    const auto isOnCart = [&] {
        EXPECT_LT(dot(CameraFollow::Instance->cam->object().forward(), player().object().forward()), 0);
        const bool looksBack = dot(models.forward(), player().object().forward()) < 0;
        EXPECT_EQ(models.child("ChaseRide")->isActive(), looksBack);
        return looksBack;
    };
    // Starts the skill and gives him one second to get off the cart.
    const auto leave = [&](float duration) {
        if (GetParam() == std::string("robot"))
            player().StartChangeToMecha(duration);
        else
            player().skillControl->StartFly(duration, 0);
        runUntil(1, [&] { return !isOnCart(); });
    };
    frames(120);
    // Twice, because the return to the cart must leave everything ready for the next time.
    for (int times = 0; times < 2; ++times) {
        ASSERT_TRUE(isOnCart());
        leave(2);
        runUntil(5, isOnCart);
        // He may be back on the cart before he has landed; the next skill waits for both.
        runUntil(3, [&] { return isOnCart() && isGrounded(); });
    }
    leave(60);
    // Resets in the middle of a long skill: 90 frames later he must be on his cart, although the
    // skill had most of its time left.
    GameControl::instance->ResetGame();
    frames(90);
    EXPECT_TRUE(isOnCart());

    runUntil(150, [] { return end() && wayTo(end()->successStopTrans) < 100; });
    // Without the cart into the closing: it must not put him back on it when the skill ends.
    leave(60);
    runUntil(30, [] { return end()->curState == GameOver::State_None; });
    EXPECT_FALSE(models.child("ChaseRide")->isActive());
    EXPECT_LT(heightOfFeet(), 0.1f);
}

TEST_F(LevelEnd, ALevelWhoseTimeIsUpIsLost) {
    // The panel has to come within 12 seconds, long before he could reach the gate.
    LevelModelManager::Instance->timeLimit = 5;
    runUntil(12,
             [] { return GameRetreatPanel::instance && GameRetreatPanel::instance->object().isActive(); });
    EXPECT_EQ(Master::GameState(), GameState::Pause);

    const LevelRow row = ModelLevelManager::instance().getModelLevelMessage();
    // The new try takes its time from the row of the level, so this too is set to a few seconds.
    row->limitTime = 5;
    GameRetreatPanel::instance->Retreat();
    for (int i = 0; i < 60; ++i) frame();
    // If the old time still counted, the level would be lost again at once.
    EXPECT_TRUE(Master::IsGameRun()) << "with new time";
    EXPECT_TRUE(GameRunUI::instance->m_objectUI->isActive());
}

TEST_F(LevelEnd, WhoDiesMayTryAgain) {
    // An empty object is enough, as the test only asks if it is active.
    SceneObject& pet = SceneObject::create("Pet");
    player().shipsContrl->Pet = &pet;
    player().OnDead(DeathType::普通陆地死亡);
    // activeSelf() looks at the pet's own switch, whatever its parents do.
    EXPECT_FALSE(pet.activeSelf());
    state().healthy->setHealthyValue(0);
    player().GameOver();
    for (int i = 0; i < 600 && !GameRetreatPanel::instance; ++i) frame();
    ASSERT_TRUE(GameRetreatPanel::instance);
    EXPECT_TRUE(GameRetreatPanel::instance->object().isActive());

    // Puts him by hand into the middle of a death, with its camera running, so that Retreat() has
    // all of this to undo.
    player().IfDie = true;
    player().DieTime = 1;
    player().StartDieCamera();
    GameRetreatPanel::instance->Retreat();
    for (int i = 0; i < 60; ++i) frame();
    EXPECT_FALSE(player().IfDie);
    EXPECT_EQ(player().DieTime, 0) << "the next death is shown as long";
    EXPECT_TRUE(pet.activeSelf());
    // The camera of the death must not leave its view behind: enemies have to be drawn in the next
    // try.
    EXPECT_TRUE(engine::Camera::main()->sees(engine::layers::find("Enemy")));
}

// He goes on behind the gate, and comes to the next one.
TEST_F(LevelEnd, WhoIsCaughtBeforeTheGateTriesAgainAndWins) {
    start("6");
    constexpr int32_t gatePiece = 10;
    // He is already on the piece with the gate, but the level isn't complete yet. This is the
    // moment in which a reset could lose the goal.
    runUntil(150, [] { return GroundManager::Instance()->curGround->mapID == gatePiece; });
    GameControl::instance->ResetGame();
    const float from = position().z;
    // The second try goes on from here and needs a further gate, for which it has the full 150
    // seconds.
    runUntil(150, [] { return LevelModelManager::Instance->isComplete; });
    EXPECT_GT(position().z, from);
    EXPECT_LT(heightOfFeet(), 0.1f);
}

TEST_F(LevelEnd, AnotherTryBeginsOnFoot) {
    // Resets and gives him a second and a half to stand on the road again, in the middle of his
    // path.
    const auto again = [] {
        GameControl::instance->ResetGame();
        frames(90);
        EXPECT_TRUE(isGrounded());
        EXPECT_LT(std::abs(offset()), 0.1f);
    };
    ASSERT_EQ(player().skillControl->StartFly(20, 0), "OK");
    // The flight doesn't begin in the frame of the call, so the test waits for it before it
    // resets.
    runUntil(3, [] { return state().isFly; });
    again();
    EXPECT_FALSE(state().isFly);
    ASSERT_EQ(player().StartChangeToMecha(20), "OK");
    // Here the reset comes at once, while the change into the robot has only been ordered.
    again();
    EXPECT_FALSE(state().isChangeToMecha);
    running().BounceToPosition(position(), position() + Vector3(0, 0, 200), 30, 20, nullptr);
    // A third of a second into a bounce of 200 he is still far from its end.
    frames(20);
    again();
    EXPECT_FALSE(state().isBounce);
}

// Some for feet of each kind, from the first to the last. build/bench_levels plays all, races among them.
struct WholeLevel : RunTest, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(Levels, WholeLevel, testing::Values(1, 3, 4, 7, 11, 12, 18, 22, 23, 28, 32, 36, 38));

TEST_P(WholeLevel, IsWonByWhoLooksAhead) {
    engine::options::set("mode", "level");
    engine::options::set("level", std::to_string(GetParam()));
    begin();
    engine::options::set("mode", "");
    Scout scout;
    // Ends with whichever result screen comes first, or after 200 seconds.
    for (int i = 0; i < 60 * 200 && !UIHighScore::instance && !UIGameOver::instance; ++i) {
        ASSERT_FALSE(player().IfDie) << "on " << Scout::place();
        // Nothing is pressed while a scene or a panel has the screen, where a key could mean
        // something else.
        if (Master::IsGameRun())
            if (const engine::Key key = scout.decide(i); key != engine::Key::None) press(key);
        frame();
    }
    // One star is enough: the test asks if the level can be won, not how well.
    EXPECT_GE(ModelLevelManager::instance().getModelLevelMessage()->star(), 1);
}

TEST(DeveloperCurve, RisesFromZeroToOne) {
    float last = TobrinGameTestHelp::Ease(0, 0.3f, 0.7f);
    EXPECT_NEAR(last, 0, 1e-6f);
    for (float t = 0.05f; t <= 1; t += 0.05f) {
        const float now = TobrinGameTestHelp::Ease(t, 0.3f, 0.7f);
        // Strictly greater, so a flat stretch fails as much as a step back.
        EXPECT_GT(now, last);
        last = now;
    }
    // Asked on its own, because 0.05 isn't exact as a float and the sum in the loop may miss 1.
    EXPECT_NEAR(TobrinGameTestHelp::Ease(1, 0.3f, 0.7f), 1, 1e-6f);
}
