/*
 * Turns the lucky wheel and compares the needle, the items and the display with the row that was
 * drawn. The prize is booked on the tap and shown when the wheel stops, so tests read the counts
 * both during and after a turn. Some overwrite the table to make the draw certain.
 */
#include "game/minigames/wheels/luck_wheel_manager.h"
#include "game/minigames/wheels/luck_wheel_ui.h"
#include "tests/game/minigames/minigame_test.h"

#include "engine/base/text.h"
#include "engine/ui/text.h"

#include <map>

using namespace game;

namespace {

struct LuckyWheel : MinigameTest {
    void SetUp() override {
        MinigameTest::SetUp();
        // Set before the panel opens and cleared in TearDown, because the device outlives the
        // test.
        engine::device().editor = true; // every video is watched at once
        LuckWheelUI::Show();
    }
    void TearDown() override { engine::device().editor = false; }
    static LuckWheelUI& wheel() { return *LuckWheelUI::instance; }
    static std::vector<LuckWheelConfig>& rows() { return LuckWheelManager::Instance().luckWheelCfgList; }
    static void spin() {
        wheel().OnClickStartBtn();
        // Without this check a refused turn would end the wait at once and look like a finished
        // one.
        ASSERT_TRUE(wheel()._isRotating);
        ASSERT_LT(until([] { return !wheel()._isRotating; }), 600);
    }
};

}

TEST_F(LuckyWheel, StopsWithinTheSectorItPays) {
    ASSERT_EQ(rows().size(), 10u);
    for (int i = 0; i < 12; ++i) {
        // All counts are noted beforehand, since the prize is known only after the turn.
        std::map<int32_t, int32_t> before;
        for (const LuckWheelConfig& row : rows()) before[row.itemID] = count(row.itemID);
        spin();
        const LuckWheelConfig& prize = rows()[static_cast<size_t>(wheel().targetAward)];
        EXPECT_EQ(count(prize.itemID), before[prize.itemID] + prize.itemNum);
        const float centre = 36 * static_cast<float>(wheel().targetAward);
        // Each of the ten sectors covers 36 degrees. The remainder takes the short way round: -30
        // against a centre of 324 is 6 away. Up to 11 stays clear of the border at 18.
        const float away = std::remainder(wheel().objNeedle->localEulerAngles().z - centre, 360.0f);
        EXPECT_LE(std::abs(away), 11);
    }
}

// The game may be closed while it turns.
TEST_F(LuckyWheel, ATurnIsPaidAtOnceAndShownAtItsEnd) {
    // Equal rows make the prize 500 coins whichever is drawn.
    for (LuckWheelConfig& row : rows()) row = {2, 500, 1};
    const int32_t coins = count(2);
    const auto shown = [] {
        return engine::parseInt(wheel().object().child("Coins/Count")->get<engine::Text>()->text, 0);
    };
    wheel().OnClickStartBtn();
    EXPECT_EQ(count(2), coins + 500);
    seconds(1);
    EXPECT_EQ(shown(), coins);
    until([] { return !wheel()._isRotating; });
    EXPECT_EQ(shown(), coins + 500);
    EXPECT_EQ(count(2), coins + 500);
}

TEST_F(LuckyWheel, DrawsByWeight) {
    for (LuckWheelConfig& row : rows()) row.itemWeight = 0;
    rows()[6].itemWeight = 5;
    // The panel is opened anew, so whatever it reads from the rows on opening is the changed
    // table.
    LuckWheelUI::close();
    LuckWheelUI::Show();
    for (int i = 0; i < 3; ++i) {
        spin();
        EXPECT_EQ(wheel().targetAward, 6);
    }
}

TEST_F(LuckyWheel, GivesDiamondsForWhatThereIsOnlyOneOf) {
    for (LuckWheelConfig& row : rows()) row = {36, 1, 1};
    spin();
    const int32_t diamonds = count(1);
    // The item is owned by now, so the second turn pays 10 diamonds in its place.
    spin();
    EXPECT_EQ(count(36), 1);
    EXPECT_EQ(count(1), diamonds + 10);
}

TEST_F(LuckyWheel, TurnsTwentyTimesADay) {
    // One turn is left. The second tap must not count, or the total would pass 20.
    DataController::setTodayLottertTimes(19);
    wheel().OnClickStartBtn();
    wheel().OnClickStartBtn();
    wheel().OnClose();
    EXPECT_TRUE(isOpen(LuckWheelUI::c_name)) << "not while it turns";
    EXPECT_EQ(DataController::TodayLottertTimes(), 20);
    EXPECT_EQ(wheel().TimesLimit->text, "");
    until([] { return !wheel()._isRotating; });
    wheel().OnClickStartBtn();
    EXPECT_FALSE(wheel()._isRotating);
    wheel().OnClose();
    EXPECT_FALSE(isOpen(LuckWheelUI::c_name));
}
