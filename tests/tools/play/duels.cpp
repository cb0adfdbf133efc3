// From the hub into the arena and to a fight in turns, and back with what was won.
#include "tests/tools/play/program.h"

#include "engine/base/files.h"

#include <gtest/gtest.h>

namespace {

// Each piece of script begins and ends with a line break, so they can be joined as they are, and
// this one can directly follow a "set memory" line.
constexpr char toTheHub[] = R"(
call Phone.Know(packages, '{"status":1,"param":{"GeneralControl":1}}')
wait 60 SelectModelUI.object.active == true
put Phone.ads fail
put Phone.loads fail
press SelectModelUI/Adventure
)";

constexpr char toAMatch[] = R"(
press UIMain/Below/Normal/Start/Levels/Button
wait 5 UISpeak.object.active == true
call UISpeak.OnClickNextStep()
press MapCoast/Fights/Arena/Button
press UITurnBasedRegistered/Window/Next
press UITurnBasedRegistered/Window/Register
press UITurnbasedArena/Start
key Escape                              # not while the opponent is drawn
wait 60 Master.gameState == Running
expect ModelLevelManager.CurLevelID == 520
seconds 8
)";

// Begins at the window of a won fight and ends in UIMain, where the next piece presses its first
// button.
constexpr char home[] = R"(
wait 10 UITurnBasedVSWin.object.active == true
press UITurnBasedVSWin/Window/Collect
tap 360 937                             # a double tap doesn't take the card as well
seconds 0.3
expect UITurnBasedVSWinGetReward.object.active == true
key Escape                              # the card is still hidden
key Escape
wait 60 UIMain.object.active == true
seconds 1
call UIManager.HidePanel(UIADBox, false)    # it comes now and then
expect TurnBasedData.s_progress == 1
expect TurnBasedData.s_stringBigImage == 2
)";

// Nobody strikes, so the first enemy wins.
constexpr char lostFight[] = R"(
press UIMain/Below/Normal/Start/Rounds/Button
press UITurnBased/Next
key Escape
press UIMain/Below/Normal/Start/Rounds/Button
press UITurnBased/Start
wait 60 Master.gameState == Running
expect ModelLevelManager.CurLevelID == 503
wait 90 Master.gameState == Pause
seconds 4
key Escape
press UITurnBasedVSFailure/Window/Hero/Button
press UpgradeInGame/Window/Close
press UITurnBasedVSFailure/Window/Back
wait 60 UIMain.object.active == true
seconds 1
call UIManager.HidePanel(UIADBox, false)    # it comes now and then
)";

// It is as if there had been no fight, and a box comes home with the hero.
constexpr char endlessRun[] = R"(
call DataController.setIsForceTutorialEnd(true)
call DataController.setIsGetFirstDailyAd(true)
call DataController.setIsFirstEnterDailyAdToday(false)
press UIMain/Below/Normal/Start/Go
press UIReady/Bar/Normal/Start
press UIAssignment/Start
wait 60 Master.gameState == Running
expect GameRunUI.m_textCoins.object.active == true
call PlayerControl.character.healthy.SetDead(0)
wait 40 UIGameOver.object.active == true
seconds 5
key Escape
wait 9 BoxPuzzleUI.object.active == true
seconds 1
tap 360 640
tap 360 640                             # a double tap opens it and no more
seconds 0.6
expect BoxPuzzleUI.object.active == true
expect BoxPuzzleUI.m_isLock == true
)";

// The parameter is the text that goes after "set memory".
struct Duels : testing::TestWithParam<const char*> {};

}

TEST_P(Duels, AreWonAndLost) {
    std::string strikes;
    // Strikes 24 times with a second after each, which has to win the match before home waits for
    // its window.
    for (int i = 0; i < 24; ++i) strikes += "call GameRunTurnBased.OnClickSkill(0)\nseconds 1\n";
    const std::string script = engine::files::makeTemporaryFolder() + "/duels";
    // The order matters, as each piece starts on the screen where the one before stopped. A lost
    // fight leads from UIMain back to UIMain and can be played twice; the endless run stays at the
    // box and so comes last.
    engine::files::write(script, std::string("set memory ") + GetParam() + toTheHub + toAMatch + strikes +
                                     home + lostFight + lostFight + endlessRun);
    const auto [said, status] = run(program, "--headless --script " + script);
    const size_t at = said.find("error: ");
    // A failure shows up to 300 characters from the first "error: " on. When there is none the
    // text stays empty, because substr would throw on npos.
    EXPECT_EQ(status, 0) << (at == said.npos ? "" : said.substr(at, 300));
}

// The suffix makes readable test names, such as Memory/Duels.AreWonAndLost/Of400.
INSTANTIATE_TEST_SUITE_P(Memory, Duels, testing::Values("400", "4000"),
                         [](const auto& info) { return std::string("Of") + info.param; });

// The lessons wait for the first run on a road that has them.
TEST(Newcomers, FightInTurnsAtOnce) {
    const std::string script = engine::files::makeTemporaryFolder() + "/newcomer";
    // No memory is set here, so the script opens with the empty line that toTheHub starts with.
    engine::files::write(script, std::string(toTheHub) + R"(
wait 10 UIMain.object.active == true
call UIMain.OnCllickTurnbased()
press UITurnBased/Start
wait 60 Master.gameState == Running
wait 20 TurnBasedStop.m_isCountDown == true
)");
    // The exit status alone decides: it has to be 0 once the script has got as far as the
    // countdown in the fight.
    EXPECT_EQ(run(program, "--headless --lessons --script " + script).second, 0);
}
