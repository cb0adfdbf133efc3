// What a player sees of it all: a run, a video, a letter.
#include "tests/game/core/world.h"

#include "engine/base/random.h"
#include "engine/base/timer.h"
#include "engine/driver/script.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene.h"

#include <sstream>

struct WholePlatform : CoreTest {
    // Loads a scene and runs the script in it with stepped time. The scene gets three seconds to
    // start before the script's first line. A script passes if it returns 0 and no exception was
    // logged, even one that the script itself didn't notice.
    void play(const char* scene, const std::string& script) {
        // A fixed seed makes each run of a test take the same course.
        engine::random::seed(3);
        engine::useSteppedTimers();
        engine::scene::load(scene);
        std::istringstream text("seconds 3\n" + script);
        // Timers and frames get the same step, so waits in the script hold for both.
        const auto advance = [](float seconds) {
            engine::advanceTimers(static_cast<double>(seconds));
            engine::frame::advance(seconds);
        };
        EXPECT_EQ(engine::runScript(text, "script", {advance, nullptr}), 0);
        for (const Line& line : lines) EXPECT_NE(line.kind, engine::LogKind::Exception) << line.text;
    }
};

// The run has to end with a score first, which is what the wait is for. Then both boards, by score
// and by distance, must list the runner.
TEST_F(WholePlatform, ARunsBestIsOnTheBoard) {
    play("Game", R"(
        wait 150 RankManager.highestScore > 0
        call UIHighScore.OnClose
        seconds 1
        call Phone.ShowBoard(BR_RunScore2019)
        expect Phone.lastLog ~ Runner
        call Phone.ShowBoard(BR_RunDistance)
        expect Phone.lastLog ~ Runner
    )");
}

// Items are written as id_count_. The clip closed after two seconds leaves the 20 diamonds alone,
// the one left to run for eleven makes them 30, and the failing one changes nothing.
TEST_F(WholePlatform, AVideoPaysForWhoWatches) {
    play("panels", R"(
        call UniversalVideoManager.PlayVideo(-4, 1, 10)
        seconds 2
        call TestAd.Close()
        seconds 1
        expect ItemManager.GetItemDataString ~ 1_20_
        seconds 3
        call UniversalVideoManager.PlayVideo(-4, 1, 10)
        seconds 11
        expect ItemManager.GetItemDataString ~ 1_30_
        put Phone.ads fail
        call UniversalVideoManager.PlayVideo(-4, 1, 10)
        seconds 2
        expect ItemManager.GetItemDataString ~ 1_30_
    )");
}

// Reading the letter takes the unread count from 1 to 0. The letter is closed with the Escape key,
// as a player would do it.
TEST_F(WholePlatform, SwitchesAndLettersArrive) {
    play("panels", R"(
        expect QuorlinSDK.isSDKInitialized == true
        expect QuorlinSDK.getUnReadMailNum == 1
        call QuorlinSDK.showMailDialogT(normal)
        seconds 1
        expect Letter.title.text == Welcome
        key Escape
        seconds 1
        expect QuorlinSDK.getUnReadMailNum == 0
        expect ItemManager.GetItemDataString ~ 1_40_1,2_2500_1,
    )");
}

// Sends a reward as the phone would. Entry 1_1400_3 arrives as three of item 1400, while 3_0_4,
// whose middle number is 0, arrives as four of item 1150.
TEST_F(WholePlatform, AScriptSpeaksForThePhone) {
    play("panels", R"(
        call Phone.Send(JavaCallback11, giveUserReward, '{"status":1,"data":["1_1400_3","3_0_4"]}')
        seconds 1
        expect ItemManager.GetItemDataString ~ 1400_3_
        expect ItemManager.GetItemDataString ~ 1150_4_
    )");
}

// Six failures in a row must not use up the ads for good: the seventh request has to play and pay.
// It asks for item 1400 instead of diamonds, so its reward can't be confused with an earlier one.
TEST_F(WholePlatform, BrokenVideosAreReplaced) {
    std::string script = "put Phone.ads fail\n";
    for (int i = 0; i < 6; ++i) script += "call UniversalVideoManager.PlayVideo(-4, 1, 10)\nseconds 4\n";
    play("panels", script + R"(
        put Phone.ads play
        call UniversalVideoManager.PlayVideo(-4, 1400, 3)
        seconds 11
        expect ItemManager.GetItemDataString ~ 1400_3_
    )");
}
