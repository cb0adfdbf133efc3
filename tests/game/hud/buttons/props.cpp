/*
 * Checks the props offered during a run: what a tap uses up, how long a prop then rests, which
 * refusals leave the stock alone, and how the bar slides away and a prop is bought. Taps go
 * through tap(), which joins the calls the fake run noted with the tips shown. One string thus
 * tells whether a tap got as far as the run, was turned down before it, or was ignored altogether.
 */
#include "game/hud/buttons/game_run_prop_button.h"
#include "game/hud/buttons/game_run_prop_tips_ui.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/buttons/ui_game_prop_buy.h"
#include "tests/game/hud/buttons/buttons_test.h"

namespace {

// These are item ids and at the same time the numbers the run notes: tapping the shield gives
// "prop 4 ".
constexpr int32_t doubleAttack = 3, shield = 4;

struct PropButtons : ButtonsTest {
    GameRunPropUI* bar = nullptr;

    void SetUp() override {
        ButtonsTest::SetUp();
        bar = show<GameRunPropUI>("UI/Run/Props");
        GameRunUI::instance->m_propUI = bar;
    }
    GameRunPropButton& button(int32_t item) const {
        for (const auto& button : bar->m_listButton)
            if (button->m_itemID == item) return *button;
        throw std::out_of_range("no such prop");
    }
    std::string tap(int32_t item) {
        button(item).OnClickProp();
        return taken() + tips();
    }
};

}

TEST_F(PropButtons, AreUsedUpAndRest) {
    const int32_t had = count(shield);
    ASSERT_GT(had, 0);
    EXPECT_EQ(tap(shield), "prop 4 ");
    EXPECT_EQ(count(shield), had - 1);
    EXPECT_EQ(button(shield).m_time, 10);
    EXPECT_EQ(button(shield).m_textCD->text, "10");
    // During the rest the tap ends in a tip and never reaches the run, so no note precedes the
    // text.
    EXPECT_EQ(tap(shield), "道具正在恢复中！");
    EXPECT_FALSE(bar->m_objectDouble->activeSelf());
    EXPECT_EQ(tap(doubleAttack), "prop 3 ");
    EXPECT_TRUE(bar->m_objectDouble->activeSelf());
    // A little more than the ten seconds, to allow for rounding in the frames.
    seconds(10.2f);
    EXPECT_EQ(button(shield).m_time, 0);
}

TEST_F(PropButtons, AGuidedTapLetsTheRunGoOn) {
    const int32_t had = count(shield);
    bar->m_guid = guide();
    EXPECT_EQ(tap(shield), "prop 4 ");
    EXPECT_TRUE(run->isRunning);
    EXPECT_FALSE(bar->m_guid->isGuiding());
    EXPECT_EQ(count(shield), had - 1);
}

TEST_F(PropButtons, KeepWhatIsRefused) {
    const int32_t had = count(shield);
    const auto expect = [&](const char* tip) {
        EXPECT_EQ(tap(shield), tip);
        EXPECT_EQ(count(shield), had);
        EXPECT_EQ(button(shield).m_time, 0);
    };
    run->takesProps = false;
    // The run itself declined, hence the note before the tip. The refusals after this one come
    // from the button, before the run is asked.
    expect("prop 4 道具暂时不可用！");
    run->isFlying = true;
    expect("飞行中，请稍后再试!");
    run->isFlying = false;
    run->isMech = true;
    expect("机甲变身中，请稍后再试!");
    // The mech state is left on, which shows that the tutorial's refusal goes before it. A halted
    // run goes before both and says nothing.
    GameDataManager::setVal(G_DataType::Tutorial, 1);
    expect("道具暂时不可用");
    run->isRunning = false;
    expect("");
}

TEST_F(PropButtons, TheBarLeavesByItselfAndComesWhenPulled) {
    SceneObject& props = bar->m_aniamtionHide1->object();
    const float home = props.anchoredPosition().x;
    // Each call lets half a second pass for the slide, which also counts towards the bar's waiting
    // time. The objects shown for the hidden bar must always be the opposite of the bar itself.
    const auto isIn = [&] {
        seconds(0.5f);
        const bool isAtHome = std::abs(props.anchoredPosition().x - home) < 1;
        EXPECT_NE(bar->m_listObjectHide.at(0)->activeSelf(), isAtHome);
        return isAtHome;
    };
    EXPECT_TRUE(isIn());
    seconds(bar->m_waitTs);
    EXPECT_FALSE(isIn());
    bar->OnClickMoveNotAuto();
    EXPECT_TRUE(isIn());
    seconds(2);
    // After the bar was pulled in by hand, the automatic hiding has no effect; only HideProp sends
    // it away.
    bar->HidePropIsAuto(); // the player wants it here
    EXPECT_TRUE(isIn());
    bar->HideProp();
    EXPECT_FALSE(isIn());
    bar->ShowProp();
    // ShowProp starts the waiting time anew. With the half second in isIn() the first look comes
    // 0.5 seconds before its end, the second 1 second after it.
    seconds(bar->m_waitTs - 1);
    EXPECT_TRUE(isIn());
    seconds(1);
    EXPECT_FALSE(isIn());
}

TEST_F(PropButtons, ATipCountsDown) {
    GameRunPropTipsUI& tip = *bar->m_propTips;
    tip.Show(ItemManager::instance->GetItem(shield));
    // Show only prepares the tip; a remaining time above zero makes it visible. Fractions are cut
    // off, so 3.7 reads 3.
    EXPECT_FALSE(tip.object().activeSelf());
    tip.RefreshTime(3.7f);
    EXPECT_TRUE(tip.object().activeSelf());
    EXPECT_EQ(tip.m_textTime->text, "3");
    EXPECT_EQ(tip.m_textName->text, "护盾倒计时:");
    tip.RefreshTime(0);
    EXPECT_FALSE(tip.object().activeSelf());
}

TEST_F(PropButtons, FiveAreSoldAtOnce) {
    std::string answers;
    const int32_t had = count(shield);
    const auto open = [&] {
        UIGamePropBuy::Show(ItemManager::instance->GetItem(shield),
                            [&](bool isOK) { answers += isOK ? '+' : '-'; });
    };
    open();
    // A purchase that fails calls nobody back, so the offer can still be paid or closed.
    UIGamePropBuy::instance->OnClickBuy(); // too few diamonds
    EXPECT_EQ(count(shield), had);
    EXPECT_EQ(answers, "");
    own(1, 50);
    UIGamePropBuy::instance->OnClickBuy();
    EXPECT_EQ(count(shield), had + 5);
    EXPECT_EQ(answers, "+");
    // The closing has to finish before the offer is opened again.
    seconds(1);
    open();
    UIGamePropBuy::instance->OnClose();
    EXPECT_EQ(count(shield), had + 5);
    EXPECT_EQ(answers, "+-");
}
