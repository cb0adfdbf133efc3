// The dialog that asks anything, and helps those who are short of coins.
#include "tests/game/economy/shop_test.h"

#include "game/economy/deals/ui_universal_view.h"

#include "engine/ui/control.h"

using namespace economy_test;

namespace {

struct Dialog : ShopTest {
    std::vector<std::array<int32_t, 3>> videos; // place, item, count
    bool isWatched = true;

    void SetUp() override {
        ShopTest::SetUp();
        play("gp");
        UIUniversalView::evtPlayVideo =
            GameHelper::evtPlayVideo = [this](int32_t place, int32_t item, int32_t count,
                                              const CallBack_Void_B& callback, const CallBack_Void&) {
                videos.push_back({place, item, count});
                callback(isWatched);
            };
    }
    void ask(const std::string& message, const std::string& cancel = "") {
        UIUniversalView::Show("", message, "", "确 定", cancel, hear());
    }
    static UIUniversalView& view() { return *UIUniversalView::instance; }
};

}

// The message decides what the buttons do. For a plain question all three clicks are answered; for
// missing tokens one of them stays silent. No video may start in either case, nor with the last
// flag of Show() set, which the check at the end covers for the whole test.
TEST_F(Dialog, AnswersByWhatItAsksAbout) {
    ask("确定放弃吗？", "取 消");
    view().OnClickOK(), view().OncllickVideoBtn(), view().OnClose();
    EXPECT_EQ(answers, "+--");
    EXPECT_TRUE(view().m_buttonCancel->object().isActive());
    EXPECT_EQ(view().m_labelCancel->text, "取 消");

    answers.clear();
    ask("升级币不足, 10金币"); // a token, whatever else it names
    EXPECT_TRUE(view().isInsuffToken);
    view().OnClickOK(), view().OncllickVideoBtn(), view().OnClose();
    EXPECT_EQ(answers, "+-");

    answers.clear();
    UIUniversalView::Show("", "下载吗？", "", "确 定", "", hear(), false, false, -1, "", {}, true);
    view().OnClickOK();
    EXPECT_EQ(answers, "+");
    EXPECT_TRUE(videos.empty());
}

// The video button's own video isn't part of the count: nine more by OK make 9 / 10. One that
// wasn't watched changes nothing, and the next by OK pays the bonus and starts again at 0.
TEST_F(Dialog, GivesABonusForEveryTenthVideo) {
    for (const bool isDiamond : {true, false}) {
        videos.clear();
        GPChargeManager::CostNullCallback(isDiamond ? diamond : coin, isDiamond ? 70 : 10000);
        EXPECT_EQ(UIUniversalView::isDiamond, isDiamond);
        view().OncllickVideoBtn();
        for (int i = 0; i < 9; ++i) view().OnClickOK();
        isWatched = false;
        view().OnClickOK(); // doesn't count
        isWatched = true;
        // The counter's text is brought up to date by a frame, not by the click.
        engine::frame::advance(0.02f);
        EXPECT_EQ(view().videoTimes->text, "9 / 10");
        // Taken right before the last click, so the difference of 150 diamonds or 15000 coins
        // leaves out what the earlier videos gave.
        const int32_t before = count(isDiamond ? diamond : coin);
        view().OnClickOK();
        engine::frame::advance(0.02f);
        EXPECT_EQ(view().videoTimes->text, "0 / 10");
        EXPECT_EQ(count(isDiamond ? diamond : coin) - before, isDiamond ? 150 : 15000);
        const std::array<int32_t, 3> once =
            isDiamond ? std::array{-24, diamond, 10} : std::array{-26, coin, 1000};
        // The two buttons report different places: the first video came from the video button, the
        // last from OK.
        EXPECT_EQ(videos.front(), once);
        EXPECT_EQ(videos.back()[0], isDiamond ? -25 : -27);
    }
    EXPECT_EQ(answers, "");
}

// A message about something else leaves the videos to the offer itself.
TEST_F(Dialog, OffersForOtherThingsCloseAndPlayOnlyWhenAsked) {
    constexpr int32_t magnet = 20;
    for (int choice = 0; choice < 3; ++choice) {
        tips(), videos.clear();
        GPChargeManager::CostNullCallback(magnet, 5);
        ASSERT_FALSE(view().isInsuffcientMoney);
        isWatched = choice != 1;
        // 0 is OK, 1 the video button with a video that isn't watched, 2 closing. The first two
        // play one video, closing plays none, and the dialog goes away after each.
        choice == 2 ? view().OnClose() : choice == 1 ? view().OncllickVideoBtn() : view().OnClickOK();
        EXPECT_EQ(videos.size(), choice == 2 ? 0u : 1u);
        EXPECT_EQ(tips(), "");
        for (int i = 0; i < 30; ++i) engine::frame::advance(0.02f);
        EXPECT_FALSE(view().object().isActive());
    }
}
