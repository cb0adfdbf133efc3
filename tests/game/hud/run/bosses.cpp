/*
 * Checks the parts of a run's display that deal with bosses and enemies: health bars, warnings,
 * finger hints, the introduction and the reward boxes. The fixture brings up the shared GameRunUI,
 * and part() fetches the component under test from below it. A test then calls the component, lets
 * time pass with seconds() and reads texts, sliders and active flags midway and at the end. Where
 * a callback is given, its calls are counted or recorded, so a repeated answer fails.
 */
#include "tests/game/hud/buttons/buttons_test.h"

#include "game/bosses/fight/boss_system.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/hud/run/game_run_boss_special_ui.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/hud/run/game_run_endless_introdution.h"
#include "game/hud/run/game_run_enemy_ui.h"
#include "game/hud/run/game_run_tips_ui.h"

#include "engine/ui/control.h"
#include "engine/ui/text.h"

// What a run's display has for bosses and enemies.
struct BossDisplay : ButtonsTest {
    void SetUp() override {
        ButtonsTest::SetUp();
        GameRunUI::Show();
        seconds(0.02f);
        GameRunUI::instance->m_objectUI->setActive(true); // as in a run
        for (const auto& group : GameRunUI::instance->m_listObjectOther) group->setActive(true);
    }
    template <class T> static T& part() { return *GameRunUI::instance->object().getBelow<T>(true); }
};

TEST_F(BossDisplay, HealthRunsDownAndGoes) {
    auto& boss = part<GameRunBossUI>();
    boss.Show(1000);
    EXPECT_EQ(boss.m_textBossBlood->text, "1000/1000");
    boss.RefreshBlood(700);
    seconds(boss.m_Fduration / 2);
    // Halfway from 1000 to 700 the bar must still stand above 720, which a bar that jumped
    // straight to its target would fail.
    EXPECT_GT(boss.m_sliderBoss->value(), 720);
    boss.RefreshBlood(400); // from where it is now
    // The second hit lands while the first is still running down; one duration later the bar must
    // rest at exactly 400, with 0.05 s to spare for the last frame.
    seconds(boss.m_Fduration + 0.05f);
    EXPECT_FLOAT_EQ(boss.m_sliderBoss->value(), 400);
    EXPECT_EQ(boss.m_objectBossShake->localPosition().x, 0) << "at rest";
    boss.RefreshBlood(0);
    EXPECT_EQ(boss.m_textBossBlood->text, "0/1000");
    EXPECT_FALSE(boss.m_sliderBoss->object().activeSelf());
    boss.Show(50);
    EXPECT_TRUE(boss.m_sliderBoss->object().isActive());
    GameRunUI::instance->HideAllUI();
    EXPECT_FALSE(boss.m_sliderBoss->object().isActive()) << "with all else, when a try is lost";
}

TEST_F(BossDisplay, TheWarningCallsBackOnce) {
    auto& boss = part<GameRunBossUI>();
    int calls = 0;
    GameDataManager::setVal(G_DataType::Game_Level, -1);
    boss.ShowBossTips([&] { ++calls; });
    EXPECT_NE(boss.m_textWave->text.find('1'), std::string::npos);
    seconds(1);
    EXPECT_EQ(calls, 0);
    seconds(2);
    EXPECT_EQ(calls, 1);
    EXPECT_FALSE(boss.m_animatorTips->object().activeSelf());
}

TEST_F(BossDisplay, AFingerForEachEnemy) {
    auto& enemies = part<GameRunEnemyUI>();
    const auto shown = [&] {
        return std::ranges::count_if(enemies.m_listFinger, [](const auto& f) { return f->isActive(); });
    };
    enemies.Show({{100, 300, 5}, {200, 300, 5}, {300, 300, 5}});
    EXPECT_EQ(shown(), 3);
    enemies.OnClickHideTeachingUI();
    EXPECT_EQ(shown(), 3) << "no lesson";
    // One finger is asked for after three, so the two left over must be switched off.
    enemies.Show({{100, 300, 5}});
    EXPECT_EQ(shown(), 1);
    enemies.ShowTeaching();
    EXPECT_EQ(shown(), 0);
    enemies.OnClickHideTeachingUI();
    EXPECT_FALSE(enemies.object().activeSelf());
}

TEST_F(BossDisplay, TheIntroductionTellsOnceThatItIsClosed) {
    int calls = 0;
    GameRunEndlessIntrodution::Show([&] { ++calls; });
    GameRunEndlessIntrodution::instance->OnClose();
    GameRunEndlessIntrodution::instance->OnClose();
    EXPECT_EQ(calls, 1);
}

TEST_F(BossDisplay, EachBeatenBossHasItsBox) {
    const int32_t coins = count(2);
    // Item 2 is summed over the rewards of all five bosses, and four seconds per box let the
    // payment finish before the next. The static s_bossIndex has to stand at 0 when the test
    // begins, or i + 1 would not match.
    int32_t expected = 0;
    for (int32_t i = 0; i < 5; ++i) {
        for (const auto& item : BossSystem::instance().getRewardItem(i))
            if (item->itemId == 2) expected += item->Count();
        part<GameRunTipsUI>().PlayBossBoxAnimation();
        seconds(4);
        EXPECT_EQ(GameRunBossUI::s_bossIndex, i + 1);
    }
    EXPECT_EQ(count(2), coins + expected);
    // Five boxes leave four entries, and entry 0 holds its reward twice: the fifth box, index 4,
    // falls back on it, as 4 % 4 = 0.
    ASSERT_EQ(GameRunBossUI::s_bossCount.size(), 4u);
    EXPECT_EQ(GameRunBossUI::s_bossCount[0][2], 2 * BossSystem::instance().getRewardItem(0)[0]->Count());
}

struct SpecialBoss : BossDisplay {
    GameRunBossSpecialUI* boss = nullptr;
    void SetUp() override {
        BossDisplay::SetUp();
        // The panel hangs below the run's display, so the display has to be up before the template
        // is cloned.
        boss =
            clone(*engine::resources::loadTemplate("UI/GameRunBossSpecialUI"), &GameRunUI::instance->object())
                .get<GameRunBossSpecialUI>();
    }
};

TEST_F(SpecialBoss, ShownHealthRunsAfterTheRealOne) {
    boss->initHP(1000);
    // At 500 a second the bar falls by 100 in 0.2 s, from 1000 to 900; the tolerance of 15 is 0.03
    // s of movement. The whole drop of 200 takes 0.4 s and is over by the last check.
    boss->m_HPSpeed = 500;
    boss->SetBlood(800);
    seconds(0.2f);
    EXPECT_NEAR(boss->m_sliderBlood->value(), 900, 15);
    seconds(0.5f);
    EXPECT_EQ(boss->m_textBlood->text, "800/1000");
}

TEST_F(SpecialBoss, AButtonAnswersOnce) {
    std::vector<std::pair<bool, int>> answers;
    const GameRunBossSpecialUI::CallBack_Void_BI answer = [&](bool isDone, int hurt) {
        answers.emplace_back(isDone, hurt);
    };
    GameRunBossSpecialButton& button = *boss->m_listBossSpecialButton[1];
    boss->ShowBossButton(1, answer);
    EXPECT_TRUE(button.object().isActive());
    seconds(button.m_time / 2);
    button.OnClickNext();
    // The first click comes in time and gives true; this second one and the time running out must
    // add nothing. The button shown again is left until its time is over, which gives false, and
    // the late click is ignored.
    button.OnClickNext();
    seconds(button.m_time);
    boss->ShowBossButton(1, answer);
    seconds(button.m_time + 0.1f);
    button.OnClickNext();
    EXPECT_EQ(answers, (std::vector<std::pair<bool, int>>{{true, button.m_hurt}, {false, button.m_hurt}}));
    boss->ShowBossButton(9, answer);
    EXPECT_FALSE(button.object().isActive());
}

TEST_F(SpecialBoss, OffersWhatIsntOwnedUntilClosed) {
    int closed = 0;
    boss->HideBossDead([&] { ++closed; });
    EXPECT_TRUE(boss->m_buttonMech->object().isActive());
    EXPECT_EQ(boss->m_buttonRole->object().isActive(), boss->m_rolePush() != nullptr);
    own(static_cast<int32_t>(ItemID::Diamond), 1000);
    boss->OnClickMech();
    EXPECT_TRUE(boss->m_packageMech()->isGet());
    EXPECT_TRUE(run->isRunning) << "on again";
    EXPECT_EQ(boss->m_animatorBossDead->speed, 1);
    boss->OnClickClose();
    boss->OnClickClose();
    EXPECT_EQ(closed, 1);
}

TEST_F(SpecialBoss, TheWarningWaitsForTheRun) {
    run->isRunning = false;
    boss->Show(true);
    // Longer than the delay passes while the run stands still, and the warning must not come up.
    seconds(boss->m_delay + 1);
    EXPECT_FALSE(boss->m_objectWarnning->isActive());
    run->isRunning = true;
    seconds(boss->m_delay + 0.2f);
    EXPECT_TRUE(boss->m_objectWarnning->isActive());
    seconds(3);
    EXPECT_FALSE(boss->m_objectWarnning->isActive());
}
