/*
 * Starts the built program through a shell and judges it from outside, by what it prints, its exit
 * status and the log it leaves. Refused options come first, then starts without content, with
 * earlier saves, in a window and where nothing can be written. Tests that need files work in a
 * fresh temporary folder, so that they don't meet each other's saves.
 */
#include "tests/tools/play/program.h"

#include "engine/base/files.h"

#include <gtest/gtest.h>

// A window that nobody sees and sound that nobody hears: looking for a sound server stops a sanitized
// program.
static const std::string unseen = " SDL_VIDEODRIVER=offscreen ALSOFT_DRIVERS=null ";

TEST(Options, WhatIsWrongIsOneLineThatSaysWhatWouldBeRight) {
    // The whole output is compared, so a second line would fail the case as well. The reasons come
    // from checkOption and readOptions, which stop at the first thing that is wrong.
    const std::pair<const char*, const char*> cases[] = {
        {"fast", "fast is no option, see --help"},
        {"--fly", "there is no option --fly, see --help"},
        {"--mode endles", "--mode is endless, level or pk, not \"endles\""},
        {"--seed many", "--seed is a whole number from 0 on"},
        {"--profile web", "--profile is gp, domestic or ios, not \"web\""},
        {"--headless", "--headless needs --script FILE"},
        {"--saves there", "--saves needs --headless"},
        {"--script nowhere", "there is no script nowhere"}};
    for (const auto& [options, reason] : cases) {
        const auto [said, status] = run(program, options);
        EXPECT_EQ(said, std::string("error: ") + reason + "\n");
        EXPECT_EQ(status, 1);
    }
    // The lists of levels and scenes are read from the content, so that just their beginnings are
    // compared.
    EXPECT_NE(run(program, "--mode level --level 99").first.find("--level is 1, "), std::string::npos);
    EXPECT_NE(run(program, "--scene Nowhere").first.find("--scene is DeliveryMap, Game, "),
              std::string::npos);
    EXPECT_EQ(run(program, "--help").second, 0);
}

TEST(Options, WithoutContentItSaysSo) {
    const std::string folder = engine::files::makeTemporaryFolder();
    // A copy in an empty folder has no content beside it, whereas the built program does find its
    // own.
    std::filesystem::copy(program, folder + "/brimble");
    const auto [said, status] = run("cd " + folder + " && ./brimble", "--mode endless");
    EXPECT_EQ(said, "error: the game's folder \"content\" isn't beside the program or above it\n");
    EXPECT_EQ(status, 1);
}

TEST(Options, TheNextStartGoesOnWithWhatWasSaved) {
    const std::string folder = engine::files::makeTemporaryFolder(), script = folder + "/script";
    // Each call is a process of its own, so the three items seen by the second can come from
    // nowhere but the saves folder.
    const auto play = [&](const char* line) {
        engine::files::write(script,
                             std::string("wait 30 SelectModelUI.object.active == true\n") + line + "\n");
        return run(program, "--headless --saves " + folder + "/saves --script " + script);
    };
    EXPECT_EQ(play("call ItemManager.AddItem(1150, 3)").second, 0);
    const auto [said, status] = play("expect ItemManager.GetItem(1150).Count == 3");
    EXPECT_EQ(status, 0) << said;

    // Beside an open one it would write over what that one earns.
    engine::files::setPersistentFolder(folder + "/saves");
    // The test itself holds the lock in place of an open game. The second start has to give up
    // before its script is run.
    ASSERT_TRUE(engine::files::lockPersistentFolder());
    const auto second = play("expect ItemManager.GetItem(1150).Count == 3");
    EXPECT_EQ(second.first, "error: the game is already open\n");
    EXPECT_EQ(second.second, 1);
}

TEST(Options, WithoutAnyTheGameOpensAndStaysOpen) {
    const std::string folder = engine::files::makeTemporaryFolder();
    const std::string player = "XDG_DATA_HOME=" + folder + unseen;
    // Stands for the log of an earlier start, which must be moved to log-before.txt and not
    // written over.
    engine::files::write(folder + "/brimble/log.txt", "the last crash");
    const auto [said, status] = run(player + "timeout -s KILL 10 " + program.string(), "");
    // 128 + 9 reports an end by signal 9, which timeout sends after ten seconds. Any other status
    // means that the program stopped before that.
    EXPECT_EQ(status, 128 + 9) << "it ended by itself: " << said;
    const std::string log = engine::files::read(folder + "/brimble/log.txt").value_or("");
    EXPECT_NE(log.find("Graphics: "), std::string::npos) << log;
    for (const char* trouble : {"\nerror: ", "\nexception: "})
        EXPECT_EQ(log.find(trouble), std::string::npos) << log;
    EXPECT_EQ(engine::files::read(folder + "/brimble/log-before.txt"), "the last crash");
}

TEST(Options, AScriptInAWindowEndsWithIt) {
    const std::string folder = engine::files::makeTemporaryFolder();
    // An hour is far longer than the test takes, so the script can't end first.
    engine::files::write(folder + "/script", "seconds 3600");
    // The program runs in the background until its log mentions the graphics, and is then sent
    // SIGTERM. `wait $!` passes on its own status instead of that of kill. The brackets make it
    // one command, so the redirections that run adds hold for all of it.
    const auto [said, status] =
        run("(export XDG_DATA_HOME=" + folder + unseen + "; " + program.string() + " --script " + folder +
                "/script & until grep -qs \"Graphics: \" " + folder +
                "/brimble/log.txt; do sleep 0.1; done; kill -TERM $!; wait $!)",
            "");
    EXPECT_NE(said.find("the window was closed"), std::string::npos) << said;
    EXPECT_EQ(status, 1);
}

TEST(Options, WhereNothingCanBeWrittenItSaysSoOnce) {
    const std::string folder = engine::files::makeTemporaryFolder();
    // A plain file where the data folder belongs: no folder can be made below it, not even by
    // root, whom permissions wouldn't stop.
    engine::files::write(folder + "/file", "");
    engine::files::write(folder + "/script", "seconds 1");
    const auto [said, status] = run("XDG_DATA_HOME=" + folder + "/file" + unseen + program.string(),
                                    "--script " + folder + "/script");
    EXPECT_EQ(status, 0) << said;
    EXPECT_TRUE(said.starts_with("error: nothing can be saved in " + folder)) << said;
    // The expected message opens the output and has no newline before it, so a match here would be
    // a second error.
    EXPECT_EQ(said.find("\nerror: "), std::string::npos) << said;
    EXPECT_EQ(said.find("Graphics: "), std::string::npos) << "the whole log";
}
