// All that one can look at, buy and wear is reached by hand from the title, and leads back there.
#include "tests/tools/play/program.h"

#include "engine/base/files.h"

#include <gtest/gtest.h>

namespace {

// The profile goes to --profile, title is put into the shared script just before its first press
// of Adventure, and after is added at the script's end.
struct Store {
    const char *profile, *title, *after; // what only its players meet on the title
};

struct Stores : testing::TestWithParam<Store> {};

}

TEST_P(Stores, LeadEverywhereAndBack) {
    const std::string script = engine::files::makeTemporaryFolder() + "/menus";
    std::string lines = engine::files::read("tests/tools/play/menus.script").value();
    // The shared script must contain this press: find would otherwise give npos, and insert throws
    // on that.
    const std::string start = "press SelectModelUI/Adventure";
    lines.insert(lines.find(start), GetParam().title);
    engine::files::write(script, lines + GetParam().after);
    const auto [said, status] =
        run(program, std::string("--headless --profile ") + GetParam().profile + " --script " + script);
    // The newline in front finds the word at the start of a line and not within one. If there is
    // none, the message stays empty, because substr would throw on npos.
    const size_t at = said.find("\nerror: ");
    EXPECT_EQ(status, 0) << (at == said.npos ? "" : said.substr(at, 300));
}

// The last argument names a case after its profile, as in All/Stores.LeadEverywhereAndBack/ios.
// Profiles therefore have to differ from one another and hold nothing but letters, digits and
// underscores.
INSTANTIATE_TEST_SUITE_P(All, Stores,
                         testing::Values(Store{"gp", "", R"(
press SelectModelUI/Right/Ranks
press UIChangeName/Window/Close
press UIRank/Rules
press UIRankRegular/Window/Close
press UIRank/Back
press SelectModelUI/Adventure
press UIMain/Right/Doors/Share
press UIShareFB/Shade
press UIMain/Top/Back
press SelectModelUI/Settings
key Escape
expect SelectModelUI.settingsPanel.active == false
press SelectModelUI/Settings
)"},
                                         Store{"ios", "", "press SelectModelUI/Settings\n"},
                                         Store{"domestic", "press SelectModelUI/Agreement/Box\n", R"(
press SelectModelUI/Settings
press SettingPanel/Window/Music
press SettingPanel/Window/Help
press UIHelp/Window/Close
press SettingPanel/Window/About
press AboutUI/Window/Close
press SettingPanel/Window/Close
press SelectModelUI/Settings
)"}),
                         [](const auto& info) { return info.param.profile; });

// The notice for a phone company's players leads to the card that only they have.
TEST(Menus, APhoneCompanysPlayersHaveTheirCard) {
    // The carrier is set ahead of the wait for the title, whose first press already is on the
    // notice. The card is then opened from the main page and closed again.
    const std::string script = engine::files::makeTemporaryFolder() + "/card";
    engine::files::write(script, R"(
call Phone.Know(packages, '{"status":1,"param":{}}')
set sim CU
wait 60 SelectModelUI.object.active == true
press CUUserPanel/Window/Confirm
press SelectModelUI/Adventure
press UIMain/Right/Doors/Month
press UIPackageMonth/Window/Close
press UIMain/Top/Back
)");
    EXPECT_EQ(run(program, "--headless --profile gp --script " + script).second, 0);
}

// Who taps on after a purchase buys nothing else, but more of the same for as long as he likes.
TEST(Menus, SteadyTapsRaiseAWeaponThroughItsEvolution) {
    const std::string script = engine::files::makeTemporaryFolder() + "/weapon";
    std::string taps;
    // Thirty taps on one spot with 0.2 seconds after each, so about six seconds of tapping. The
    // same text serves before and after the checks in the middle.
    for (int i = 0; i < 30; ++i) taps += "tap 340 1190\nseconds 0.2\n";
    // The first thirty taps must end at one weapon of level 1 with one step left, however many of
    // them were surplus. After a pause of 0.6 seconds the same taps have to carry it to level 6 or
    // beyond. The 100000 added at the start are there so that the taps don't run out of means.
    engine::files::write(script, R"(
call Phone.Know(packages, '{"status":1,"param":{"GeneralControl":1}}')
wait 60 SelectModelUI.object.active == true
call ItemManager.AddItem(2, 100000)
press SelectModelUI/Adventure
press UIMain/Left/Doors/Column/Gear/Weapon
seconds 1
)" + taps + R"(
expect ItemManager.GetItem(850).Count == 1
expect ItemManager.GetItem(850).Level == 1
expect EquipmentUI.m_buttonUnlock[0].m_number == 1     # the steps left
seconds 0.6
)" + taps + "expect ItemManager.GetItem(850).Level >= 6\n");
    // With a fixed seed the script meets the same chances each time.
    const auto [said, status] = run(program, "--headless --seed 1 --script " + script);
    const size_t at = said.find("\nerror: ");
    EXPECT_EQ(status, 0) << (at == said.npos ? "" : said.substr(at, 300));
}

// What the menus leave behind hides neither hints nor the buttons of the run.
TEST(Menus, LeadToARunThatCanBePaused) {
    const std::string script = engine::files::makeTemporaryFolder() + "/run";
    // Pauses the run by both routes, with Escape and with the button of GameRunPanel, and each
    // time while something else is on the screen: first the rider's hint, later the white screen.
    // The white screen must still be active after the pause is closed, and Escape must then work
    // once more.
    engine::files::write(script, R"(
call Phone.Know(packages, '{"status":1,"param":{"GeneralControl":1}}')
wait 60 SelectModelUI.object.active == true
press SelectModelUI/Adventure
wait 10 UIMain.object.active == true
call DataController.setIsForceTutorialEnd(true)
press UIMain/Below/Normal/Start/Go
seconds 2
call UIReady.OnClickStartGame()
seconds 3
call UIAssignment.OnClickStartGame()
wait 60 Master.gameState == Running
call TutorialManager.ShowTutorial(River, @)
expect TutorialUI.riderPanel.active == true
key Escape
wait 1 PauseUI.object.active == true
call PauseUI.OnClose()
wait 5 Master.gameState == Running
call TutorialManager.hideCurTutorialTip()
call PlayerControl.StartFly2()
wait 5 WhiteScreenUI.object.active == true
wait 2 Master.gameState == Running
press GameRunPanel/Pause/Button
wait 1 PauseUI.object.active == true
call PauseUI.OnClose()
wait 1 Master.gameState == Running
expect WhiteScreenUI.object.active == true
key Escape
wait 1 PauseUI.object.active == true
)");
    const auto [said, status] = run(program, "--headless --seed 1 --script " + script); // no advert in the pause
    const size_t at = said.find("\nerror: ");
    EXPECT_EQ(status, 0) << (at == said.npos ? "" : said.substr(at, 300));
}
