/*
 * Runs the real display over a level whose progress, lessons and retreats the test decides. The
 * quest tests put counters into GameDataManager or DataController, let frames pass and read what
 * the display made of them; coin progress, for one, is measured from the value the counter had
 * when the quest began. Other tests follow the same path for pauses, the retreat panel, floating
 * numbers, the helper and the flash, where waiting for an animation to end is part of the check.
 */
#include "tests/game/hud/buttons/buttons_test.h"

#include "game/core/helper/game_helper.h"
#include "game/core/values/dynamic_data.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/death/game_retreat_panel.h"
#include "game/hud/death/pause_ui.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/hud/run/game_run_tips_ui.h"
#include "game/hud/run/game_run_word_ui.h"
#include "game/hud/run/ui_game_run_white.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/tasks/quests/run_quest_controller.h"
#include "game/tasks/words/word_task_manger.h"
#include "game/ui/widgets/ui_level_star.h"

// The real display over a run whose state the test decides.
struct DisplayTest : ButtonsTest {
    // The running level as the tests need it: done and knowsFlight are input for the display, and
    // retreats shows how often a retreat was really carried out.
    struct Level : Run {
        int32_t retreats = 0;
        float done = 3; // of what the level asks for
        float getCurNum() override { return done; }
        bool knowsFlight = false;
        void OnClickRetreat() override { ++retreats; }
        bool isEndFlyTurial() override { return knowsFlight; }
    };
    std::shared_ptr<Level> level = std::make_shared<Level>();

    void SetUp() override {
        ButtonsTest::SetUp();
        clone(*engine::resources::loadTemplate("Managers/Server"));
        // The assignment inside the call makes run and level the same object, so stopping run
        // stops the level that the display asks. It comes before Show(), so that the display comes
        // up over this level.
        KVUIInterface::instance->SetUIInterface(run = level);
        GameDataManager::setVal(G_DataType::Game_Mode, static_cast<int32_t>(GameModel::冒险模式));
        GameRunUI::Show();
        engine::frame::advance(0.02f);
    }
    static GameRunUI& display() { return *GameRunUI::instance; }
    static std::shared_ptr<Quest> quest(int32_t type, float target) {
        const auto drawn = std::make_shared<Quest>();
        drawn->type = type;
        drawn->targetValue = target;
        return drawn;
    }
    // These and no others, in an order of their own.
    static void begin(const std::vector<std::shared_ptr<Quest>>& quests) {
        // The pool has to be replaced before NextQuest(), or a quest from the old pool could
        // become the current one.
        display().curQuestPool = quests;
        display().NextQuest();
        display().missionViewS->setActive(true);
    }
    static int32_t done() { return DataController::CompleteQuestCount(); }
    static void collect(int32_t coins) { GameDataManager::setVal(G_DataType::Coin_Collection, coins); }
};

TEST_F(DisplayTest, AQuestCountsFromWhereItBegan) {
    // The 30 coins collected beforehand are the quest's starting point: at 49 it stands at 49 - 30
    // = 19 of 20, a slider of 0.95, and at 50 it is complete. Counted from zero it would be
    // complete at once.
    collect(30);
    begin({quest(1, 20)});
    collect(49);
    seconds(0.1f);
    EXPECT_EQ(done(), 0);
    EXPECT_EQ(display().questSlider->text, "19/20");
    EXPECT_FLOAT_EQ(display().questShowSlider->value(), 0.95f);
    collect(50);
    seconds(0.05f);
    EXPECT_EQ(done(), 1);
    EXPECT_TRUE(display().curQuest) << "and the next one is drawn";
    seconds(0.5f);
    EXPECT_EQ(done(), 1);
}

TEST_F(DisplayTest, AQuestAsksForATunnelWhereverTheNextOneIs) {
    begin({quest(5, 1)});
    EXPECT_EQ(display().curQuest->type, 5);
    DataController::setEnterTunnelTimes(DataController::EnterTunnelTimes() + 1);
    seconds(0.05f);
    EXPECT_EQ(done(), 1);
}

TEST_F(DisplayTest, NoQuestAsksForTunnelsThatAreNotOnTheDevice) {
    DataController::instance->isAllResourcePackage = false;
    for (int i = 0; i < 5; ++i) {
        // The forbidden type stands on both sides of the permitted one, so simply taking the first
        // or the last of the pool would be caught; the rounds are repeated in case the order of
        // drawing varies.
        begin({quest(5, 1), quest(1, 20), quest(5, 1)});
        EXPECT_EQ(display().curQuest->type, 1);
    }
    for (int i = 0; i < 50; ++i) {
        display().NextQuest();
        EXPECT_NE(display().curQuest->type, 5) << "nor when the list begins anew";
    }
}

TEST_F(DisplayTest, NoQuestAsksForSkillsBeforeTheirLesson) {
    for (int i = 0; i < 5; ++i) {
        begin({quest(4, 2), quest(1, 20), quest(4, 2)});
        EXPECT_EQ(display().curQuest->type, 1);
    }
    level->knowsFlight = true;
    begin({quest(4, 2)});
    EXPECT_EQ(display().curQuest->type, 4);
}

TEST_F(DisplayTest, AWeakDeviceAsksForNoJourneys) {
    QualityManager::isLow = true;
    for (int i = 0; i < 5; ++i) {
        // Types 5 and 7 are both ruled out on a weak device, which leaves type 1 as the one
        // possible draw.
        begin({quest(5, 1), quest(1, 20), quest(7, 2)});
        EXPECT_EQ(display().curQuest->type, 1);
    }
}

TEST_F(DisplayTest, ADeliveryQuestWaitsForTheDelivery) {
    // The coin quest gets to 900 - 500 = 400. If that progress were carried over, the next quest
    // with its target of 1 would be complete before any delivery.
    collect(500);
    begin({quest(1, 1000)});
    collect(900);
    seconds(0.1f);
    begin({quest(0, 1)});
    seconds(0.5f);
    EXPECT_EQ(done(), 0) << "what the quest before it counted means nothing";
    DataController::PackageisSucceed = true;
    seconds(0.05f);
    DataController::PackageisSucceed = false;
    EXPECT_EQ(done(), 1);
}

TEST_F(DisplayTest, ANewRunBeginsItsFirstQuestAtNothing) {
    // Both counters already exceed the target of 5, so a quest that took them as they are would
    // complete at once. After ResetSomeValue() it must stand at 0/5 in spite of them.
    DataController::setJumpThroughObstacle(40); // over all runs
    DataController::setRollThroughObstacle(7);
    for (const int32_t type : {6, 9}) {
        begin({quest(type, 5)});
        display().ResetSomeValue();
        seconds(0.1f);
        EXPECT_EQ(done(), 0) << type;
        EXPECT_EQ(display().questSlider->text, "0/5") << type;
    }
}

TEST_F(DisplayTest, EqualLettersAreFoundOneByOne) {
    const auto word = WordTaskManger::instance().GetCurrentWordConfig();
    ASSERT_TRUE(word);
    // The list is changed in the configuration that the manager handed out, and this has to happen
    // before InitCloneWord() sets up the letters.
    word->wordlist = {"A", "B", "A"};
    GameRunWordUI& letters = *display().m_gameRunWordUI;
    letters.InitCloneWord();
    // Gives one character for each letter, 1 when it has the highlight colour, so "101" means that
    // both A's are lit and the B is not.
    const auto lit = [&letters] {
        std::string found;
        for (size_t i = 0; i < 3; ++i) found += letters.m_listNode[i]->color == letters.highlight ? '1' : '0';
        return found;
    };
    EXPECT_EQ(lit(), "000");
    // A letter that is not in the word lights nothing, each A lights the next dark A, and a third
    // A finds none left.
    for (const auto& [letter, found] :
         {std::pair{"X", "000"}, {"A", "100"}, {"A", "101"}, {"A", "101"}, {"B", "111"}}) {
        display().SetWordMessage(letter);
        EXPECT_EQ(lit(), found) << letter;
    }
    EXPECT_TRUE(WordTaskManger::instance().IsComplete());
    letters.InitCloneWord();
    EXPECT_EQ(lit(), "111") << "it is saved";
}

TEST_F(DisplayTest, FullEnergyGivesOneBurst) {
    DataController::setCurCollectEnergyNum(display().MaxCollectEnergy - 1);
    seconds(0.1f);
    EXPECT_FALSE(display().FullEnergy->activeSelf());
    // Three more than needed must not carry over: after the burst the energy is 0.
    DataController::setCurCollectEnergyNum(display().MaxCollectEnergy + 3);
    seconds(0.1f);
    ASSERT_TRUE(display().FullEnergy->activeSelf());
    display().OnclickSpeedUp();
    seconds(0.1f);
    EXPECT_FALSE(display().FullEnergy->activeSelf());
    EXPECT_EQ(DataController::curCollectEnergyNum(), 0);
}

TEST_F(DisplayTest, APauseNeedsARunThatIsSeen) {
    // Presses the button and reports whether the run stopped. It resumes a stopped run before
    // returning, so that each call starts from a running one.
    const auto isPaused = [this] {
        display().OnClose();
        const bool hasPaused = !run->isRunning;
        if (hasPaused) PauseUI::instance->OnClose();
        EXPECT_TRUE(run->isRunning);
        return hasPaused;
    };
    EXPECT_TRUE(isPaused());
    display().setVisibleForGame(false);
    EXPECT_FALSE(isPaused());
    display().setVisibleForGame(true);
    display().SetPauseVisible(false);
    EXPECT_FALSE(isPaused());
    display().SetPauseVisible(true);
    EXPECT_TRUE(isPaused());
}

TEST_F(DisplayTest, WhoWasAwayComesBackToAPause) {
    const auto isPausedAfter = [this](float time) {
        engine::frame::notifyPaused(true);
        seconds(time);
        engine::frame::notifyPaused(false);
        return !run->isRunning;
    };
    EXPECT_FALSE(isPausedAfter(0.5f));
    EXPECT_TRUE(isPausedAfter(2));
    PauseUI::instance->OnClose();
    // Nothing pauses while the display is hidden, but the absence is remembered: the pause comes
    // within 0.1 s of the display being seen again, and after it is closed no second one follows.
    display().setVisibleForGame(false); // a show
    EXPECT_FALSE(isPausedAfter(2));
    display().setVisibleForGame(true);
    seconds(0.1f);
    EXPECT_FALSE(run->isRunning);
    PauseUI::instance->OnClose();
    seconds(1);
    EXPECT_TRUE(run->isRunning) << "only once";
}

TEST_F(DisplayTest, ARetreatIsPaidAndHappensOnce) {
    GameDataManager::setVal(G_DataType::Game_Level, 1);
    GameRetreatPanel::Show();
    GameRetreatPanel& panel = *GameRetreatPanel::instance;
    panel.OnClickRetreat();
    seconds(1.5f);
    EXPECT_EQ(level->retreats, 0) << "nobody gave a free try";
    EXPECT_TRUE(panel.object().isActive());
    for (const int32_t retreats : {1, 2}) {
        GameRetreatPanel::Show();
        // The allowance is set after Show(), in time for the click that needs it. Two clicks and a
        // close in one showing must count as one retreat, so the round number is both the count of
        // retreats and the number of free tries used.
        panel.m_privilegeFreeCount = 2;
        panel.OnClickRetreat();
        panel.OnClickRetreat();
        panel.OnClickClose();
        seconds(1.5f);
        EXPECT_EQ(level->retreats, retreats);
        EXPECT_TRUE(display().object().isActive());
        EXPECT_EQ(panel.m_privilegeFreeUseCount(), retreats);
    }
    GameRetreatPanel::Show();
    // With 2 of 2 used the click has no effect, so the close that follows is obeyed and the
    // display goes away, unlike in the rounds before.
    panel.OnClickRetreat();
    panel.OnClickClose();
    seconds(1.5f);
    EXPECT_EQ(level->retreats, 2) << "both are spent";
    EXPECT_FALSE(display().object().isActive());
    GameDataManager::setVal(G_DataType::Game_Level, 2);
    GameRetreatPanel::Show();
    EXPECT_EQ(panel.m_privilegeFreeUseCount(), 0) << "each level has its own";
}

TEST_F(DisplayTest, WhoLosesToABossGetsNothing) {
    constexpr int32_t chase = 600;
    ModelLevelManager::instance().setCurLevelID(chase);
    GameDataManager::setVal(G_DataType::Game_Level, chase);
    const auto owned = [] { return ItemManager::instance->GetItem(ItemID::Coin)->Count(); };
    const int32_t before = owned();
    // The panel is opened twenty times so that a reward given at opening, even by chance, would
    // show up in the coins.
    for (int i = 0; i < 20; ++i) GameRetreatPanel::Show();
    EXPECT_EQ(owned(), before);
    seconds(2.5f);
    const GameRetreatPanel& panel = *GameRetreatPanel::instance;
    EXPECT_EQ(panel.m_textInfo->text, "0/1");
    EXPECT_EQ(panel.m_title->text, GameHelper::GetStrByCHS(panel.m_stringFar));
    EXPECT_FALSE(panel.object().child("Window/Buttons/Again")->isActive()) << "nobody gave a free try";
}

TEST_F(DisplayTest, ALostChaseCaughtNobody) {
    ModelLevelManager::instance().setCurLevelID(22);
    GameDataManager::setVal(G_DataType::Game_Level, 22);
    // The level reports 60, which is a time here and not a count, so it must not find its way into
    // the text.
    level->done = 60; // seconds
    GameRetreatPanel::Show();
    seconds(2.5f);
    EXPECT_EQ(GameRetreatPanel::instance->m_textInfo->text, "0/1");
}

TEST_F(DisplayTest, WhoDiedBehindTheGoalMissedTheEndOfTheRoad) {
    DynamicData::setRunDistance(540);
    // The level claims far more than its goal, yet the panel must go by the distance run: 540 on
    // the slider, with the end of the road beyond it.
    level->done = 1e5f;
    ModelLevelManager::instance().setCurLevelID(1);
    GameDataManager::setVal(G_DataType::Game_Level, 1);
    GameRetreatPanel::Show();
    seconds(2.5f);
    const GameRetreatPanel& panel = *GameRetreatPanel::instance;
    EXPECT_TRUE(panel.m_slider->object().isActive());
    EXPECT_EQ(panel.m_slider->value(), 540);
    EXPECT_GT(panel.m_slider->max, 540);
    EXPECT_EQ(panel.m_title->text, GameHelper::GetStrByCHS(panel.m_stringClose));
}

TEST_F(DisplayTest, ABossRushCountsItsQueens) {
    constexpr int32_t bossRush = 502;
    DynamicData::setRunDistance(540);
    ModelLevelManager::instance().setCurLevelID(bossRush);
    GameDataManager::setVal(G_DataType::Game_Level, bossRush);
    // Three beaten bosses of four give "3/4"; the 540 set as the distance must not appear instead.
    GameRunBossUI::s_bossIndex = 3;
    GameRetreatPanel::Show();
    seconds(2.5f);
    const GameRetreatPanel& panel = *GameRetreatPanel::instance;
    EXPECT_EQ(panel.m_textInfo->text, "3/4");
    EXPECT_EQ(panel.m_title->text, GameHelper::GetStrByCHS(panel.m_stringClose));
}

TEST_F(DisplayTest, EveryRunHasItsPropsWhateverWasHiddenBefore) {
    // Everything is hidden first, so Show() has to switch the parts on again rather than rely on
    // what was left active.
    display().HideAllUI(); // the end of a level
    GameRunUI::Hide();
    for (const GameModel mode : {GameModel::冒险模式, GameModel::Boss模式, GameModel::回合模式,
                                 GameModel::经典模式, GameModel::PK模式}) {
        GameDataManager::setVal(G_DataType::Game_Mode, static_cast<int32_t>(mode));
        GameRunUI::Show();
        seconds(0.1f);
        const GameRunPropUI& props = *display().m_propUI;
        ASSERT_EQ(props.object().isActive(), mode != GameModel::Boss模式 && mode != GameModel::回合模式);
        EXPECT_EQ(display().m_objectUI->activeSelf(), mode != GameModel::回合模式);
        EXPECT_TRUE(display().m_objectPause->activeSelf());
        if (!props.object().isActive()) continue;
        EXPECT_LT(props.m_aniamtionHide1->object().anchoredPosition().x, -100) << "the left lane is free";
        EXPECT_TRUE(props.m_listObjectHide.at(0)->isActive());
    }
}

TEST_F(DisplayTest, WhoWasHitBeforeItCameUpHasLostThatHeart) {
    SceneObject::create("Hero").add<PlayerControl>().object().add<Healthy>();
    for (const int32_t left : {3, 2}) {
        // The health is set before Show(), so the hearts must be right as soon as the display
        // comes up, without a further hit.
        Healthy::instance->setHealthyValue(left);
        GameRunUI::Show();
        EXPECT_EQ(display().m_bloods->GetBloodNumber(), left);
    }
}

TEST_F(DisplayTest, WhatFloatsIsUsedAgain) {
    const Ref<GameRunTipsUI> tips = display().object().getBelow<GameRunTipsUI>();
    ASSERT_TRUE(tips);
    const auto all = [&] {
        tips->ShowNumberFlying(25, 360, 640, 1);
        tips->ShowNumberFlyingCrit(1300, 360, 640, 1);
        tips->ShowNumberEnemy(8, 360, 640, 1);
        tips->ShowNumberEnemyTurnBased(9, 360, 640, 1);
        tips->ShowNumberPlayerTurnBased(7, 360, 640, 1);
        tips->PlayBossNotDamage(360, 640, 1);
        tips->ShowClick(360, 640, 1);
        seconds(3);
    };
    // The first round makes the objects and waits three seconds until they are switched off again.
    // Five more rounds must then find them free, so the number of children does not grow.
    all();
    const auto made = tips->m_transformParent->children().size();
    for (SceneObject* shown : tips->m_transformParent->children())
        EXPECT_FALSE(shown->isActive()) << shown->name();
    for (int i = 0; i < 5; ++i) all();
    EXPECT_EQ(tips->m_transformParent->children().size(), made);
}

TEST_F(DisplayTest, FragmentsFlyToTheirCounter) {
    for (int i = 0; i < 2; ++i) {
        display().OnShowChrisShoesFly({300, 500, 0});
        // With launches 0.2 s apart, neither fragment has arrived after 0.4 s and both have a
        // second later: the counter moves on arrival and not at the start.
        seconds(0.2f);
    }
    EXPECT_EQ(display().curFragmentCountText->text, "0") << "on their way";
    seconds(1);
    EXPECT_EQ(display().curFragmentCountText->text, "2");
    display().ResetSomeValue();
    EXPECT_EQ(display().curFragmentCountText->text, "0") << "in the next run";
}

TEST_F(DisplayTest, ARewardLineAddsToTheRun) {
    const Ref<GameRunTipsUI> tips = display().object().getBelow<GameRunTipsUI>();
    collect(10);
    for (const char* line : {"", "1_39", "1_39_x", "1_39_5_5", "1_39_50"}) {
        // Each pass checks the coins before it starts its own line, so the effect of a malformed
        // line is caught in the next pass. The last line is the one that counts: 10 + 50 = 60.
        EXPECT_EQ(GameDataManager::getVali(G_DataType::Coin_Collection), 10) << line;
        tips->startRoutine(tips->PlayBinGanAni(line), "PlayBinGanAni");
        seconds(0.1f);
    }
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Coin_Collection), 60);
}

TEST_F(DisplayTest, AHelperIsAnnouncedBeforeHeComes) {
    std::string came;
    const engine::Delegate<void(int32_t)> come = [&](int32_t hero) { came += std::to_string(hero) + " "; };
    EXPECT_EQ(display().curGameFirstHelpRoleIndex(), -1);
    for (const int32_t hero : {4, 2}) {
        display().recordHelpRoleIndex = hero;
        const float away = display().HelpRoleAnimation->object().anchoredPosition().x;
        display().RandomHelpRole(come);
        // Overwriting the index right after the call shows that the helper was settled by then:
        // the callback and the picture must still belong to the hero asked for.
        display().recordHelpRoleIndex = 0; // the next prop is placed meanwhile
        seconds(0.6f);
        EXPECT_GT(display().HelpRoleAnimation->object().anchoredPosition().x, away + 300);
        EXPECT_EQ(display().helpRoleImage->sprite->name(),
                  hero == 4 ? "UI_TeamHelp_Selvo_Image" : "UI_TeamHelp_Tarro_Image");
        seconds(3);
        EXPECT_NEAR(display().HelpRoleAnimation->object().anchoredPosition().x, away, 1);
    }
    EXPECT_EQ(came, "4 2 ") << "each once";
    EXPECT_EQ(display().curGameFirstHelpRoleIndex(), 4);
    display().RandomHelpRole(come);
    seconds(0.3f);
    // Hidden after 0.3 s, before the callback has come, so waiting three more seconds must add
    // nothing to came.
    display().HideHelpRole();
    seconds(3);
    EXPECT_EQ(came, "4 2 ") << "nobody helps the dead";
    display().ResetHelpRoleData();
    EXPECT_EQ(display().curGameFirstHelpRoleIndex(), -1);
}

TEST_F(DisplayTest, OnlyTheLastFlashChangesTheScene) {
    std::string told;
    UIGameRunWhite::Show([&] { told += 'a'; });
    seconds(0.05f);
    // The second flash starts 0.05 s into the first and replaces its callback, so "a" must not be
    // told at all.
    UIGameRunWhite::Show([&] { told += 'b'; });
    seconds(3);
    EXPECT_EQ(told, "b");
    EXPECT_FALSE(UIGameRunWhite::instance->object().isActive());
}
