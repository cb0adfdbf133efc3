// From the activities to the pool, and back with the catch, twice; the fair's bosses wait behind the same
// door.
#include "tests/tools/play/program.h"

#include "engine/base/files.h"

#include <gtest/gtest.h>

namespace {

// Ends in the hub behind the title, where both toThePool and meetBosses start, so it has to come
// first.
constexpr char toTheHub[] = R"(
call Phone.Know(packages, '{"status":1,"param":{"GeneralControl":1}}')
wait 60 SelectModelUI.object.active == true
put Phone.ads fail
call DataController.setIsForceTutorialEnd(true)
call ItemManager.AddItem(1150, 5)
press SelectModelUI/Adventure
press DailyAdReward/Window/Close
press SevenDayReward/Window/Area/Collect
)";

constexpr char toThePool[] = R"(
press UIMain/Right/Doors/Activities
press UIActivity/Entries/Fish
press UIActivityIntroduction/Window/Fish/Go
wait 60 FishPool.isOn == true
)";

// Joined to the first trip alone, as the lesson's page isn't expected on a second visit.
constexpr char firstLesson[] = R"(
wait 3 UIFishGameIntrodution.object.active == true
key Escape
seconds 1
)";

// Leaves half a second on the pool's clock, so that the round ends by itself and brings up its
// result. It stops in UIMain, where toThePool begins, which lets the trips be chained.
constexpr char andBack[] = R"(
put FishPool.timeLeft 0.5
wait 10 UIGameOver.object.active == true
seconds 2
press UIGameOver/Buttons/Home
wait 60 UIMain.object.active == true
seconds 3
call UIManager.HidePanel(UIADBox, false)    # they come now and then, one after the other
seconds 1
call UIManager.HidePanel(DailyAdReward, false)
seconds 1
)";

constexpr char meetBosses[] = R"(
press UIMain/Right/Doors/Activities
press UIActivity/Entries/Shoot
press UIActivityIntroduction/Window/Shoot/Start
wait 60 Master.gameState == Running
expect LevelModelManager.levelID == 502
)";

// Prints at most 300 characters from the first error line. Without such a line find gives npos,
// which min turns into the text's size, so that substr returns nothing instead of throwing.
int play(const std::string& lines) {
    const std::string script = engine::files::makeTemporaryFolder() + "/play";
    engine::files::write(script, lines);
    const auto [said, status] = run(program, "--headless --script " + script);
    if (status != 0) std::puts(said.substr(std::min(said.size(), said.find("\nerror: ")), 300).c_str());
    return status;
}

}

TEST(Activities, LeadToThePoolAndBackTwice) {
    const std::string twice = std::string(toTheHub) + toThePool + firstLesson + andBack + toThePool + andBack;
    EXPECT_EQ(play(twice), 0);
    // The same trips with device().memory at 400, set before the first step of the script.
    EXPECT_EQ(play("set memory 400\n" + twice), 0);
}

TEST(Activities, LeadToTheBosses) {
    EXPECT_EQ(play(std::string(toTheHub) + meetBosses), 0);
}
