/*
 * Drives pack downloads through `AppBundleAgent` and `AppBundleUtils` against the phone set up by
 * the fixture. Tests start a load, let a number of frames pass, and look at the callbacks, the
 * tip's progress and whether the pack counts as present. Changing the phone's `packs` in the
 * middle makes downloads fail or work again. The reports, the size texts and the packs themselves
 * are tested more directly.
 */
#include "game/core/helper/game_helper_build.h"
#include "tests/game/app/packs/packs_test.h"

#include "engine/animation/animator_controller.h"
#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/resources/pack.h"

using namespace game;
using Status = AppBundleDownloadStatus;

TEST_F(PacksTest, ReportsReachWhoListens) {
    std::string heard;
    // Each call adds name, status and value to one text, so the order in which listeners are
    // called is tested too.
    const auto listener = [&heard](const char* name) {
        return [&heard, name](Status status, int32_t value) {
            heard += engine::str(name, " ", status, " ", value, ";");
        };
    };
    AppBundleUtils::downloadAssets("none such", listener("first"));
    // A second listener for the same pack replaces the first: "first" appears in none of the
    // expected texts.
    AppBundleUtils::downloadAssets("none such", listener("pack"));
    frames(2);
    // Drops what the two requests themselves caused, so that only the reports sent below are
    // compared.
    heard.clear();
    AppBundleUtils::addGlobalListener(listener("all"));
    // The first recorded call to the phone names the object that reports are to be sent to.
    const std::string object = platform::Arguments(engine::bridge::recordedCalls().front().arguments).text(0);
    // A fraction becomes a whole percentage, cut and not rounded: 0.256 gives 25. Without a number
    // the value is -1. A report on another pack reaches only the global listener, and one that
    // can't be read reaches nobody.
    const struct {
        const char *report, *heard;
    } cases[] = {
        {R"({"packName":"none such","code":2,"msg":"0.256"})", "pack DOWNLOADING 25;all DOWNLOADING 25;"},
        {R"({"packName":"none such","code":4})", "pack COMPLETED -1;all COMPLETED -1;"},
        {R"({"packName":"none such","code":7,"msg":"3"})", "pack WAITING_FOR_WIFI 3;all WAITING_FOR_WIFI 3;"},
        {R"({"packName":"build","code":5})", "all FAILED -1;"},
        {R"({"packName":"none such","code":2,"msg":"much"})", ""},
        {R"({"packName":"none such","code":-1})", ""},
        {R"({"packName":"none such"})", ""},
        {R"({"code":4})", ""},
        {"[4]", ""},
        {"", ""},
    };
    for (const auto& one : cases) {
        send(object, "OnMessage", one.report);
        // The exchange also empties `heard` for the next case.
        EXPECT_EQ(std::exchange(heard, {}), one.heard) << one.report;
    }
    AppBundleUtils::rmGlobalListener();
}

TEST(PackSizes, ReadAsThePlayerExpects) {
    // The unit follows the exact size, not the rounded text: 1048575 bytes are still below a
    // megabyte, and 1023.999 is written as 1024.00KB.
    const std::pair<int32_t, const char*> cases[] = {
        {0, "0B"},
        {1023, "1023B"},
        {1024, "1.00KB"},
        {1536, "1.50KB"},
        {(1 << 20) - 1, "1024.00KB"},
        {1 << 20, "1.00MB"},
        {(1 << 30) - 1, "1024.00MB"},
        {1 << 30, "1.00GB"},
    };
    for (const auto& [size, text] : cases) EXPECT_EQ(AppBundleAgent::GetSizeFormat(size), text);
}

TEST_F(PacksTest, ComeWhenTheyAreAskedFor) {
    EXPECT_FALSE(has("player3"));
    EXPECT_NE(AppBundleAgent::GetAssetSize(false, {"player3"}), "0B");
    const std::string path = "Player3/Player3Game";
    EXPECT_FALSE(AppBundleAgent::GetResource<engine::AnimatorController>("player3", path));

    size_t found = 0;
    // Adds up the assets handed over, so a second load has to bring `found` from 2 to 4. Any
    // failure fails the test.
    const auto load = [&] {
        AppBundleAgent::LoadAssetBundle<engine::AnimatorController>(
            &host(), "player3", "player3", true, true, [&](const auto& assets) { found += assets.size(); },
            [] { FAIL(); });
    };
    load();
    frames(15);
    EXPECT_FALSE(has("player3")) << "half of it is there";
    ASSERT_TRUE(isTipOpen());
    // The bounds are wide because only a download under way is meant, not an exact frame.
    const float shown = UIAssetBundleDownloadTip::instance->progress->value();
    EXPECT_GT(shown, 0.2f);
    EXPECT_LT(shown, 0.9f);
    frames(60);
    EXPECT_TRUE(has("player3"));
    EXPECT_EQ(found, 2) << "a runner's and a rival's";
    EXPECT_FALSE(isTipOpen());
    EXPECT_EQ(AppBundleAgent::GetAssetSize(false, {"player3"}), "0B");
    EXPECT_TRUE(AppBundleAgent::GetResource<engine::AnimatorController>("player3", path));

    // Forgets the calls of the first load, so that a download found below could only come from the
    // second.
    takeCalls();
    load();
    frames(5);
    EXPECT_EQ(found, 4);
    EXPECT_EQ(takeCalls().find("downloadAssets"), std::string::npos);
    AppBundleAgent::RemoveUnusedAsset("player3");
    EXPECT_FALSE(has("player3"));
}

TEST_F(PacksTest, CountOnlyWhenTheyAreWhole) {
    int failures = 0, successes = 0;
    const auto load = [&] {
        AppBundleAgent::LoadAssetBundle<SceneObject>(
            &host(), "build", "build", true, true, [&](const auto& assets) { successes += !assets.empty(); },
            [&] { ++failures; });
    };
    platform::Phone::instance->packs = "fail";
    load();
    frames(60);
    // One failed load must call back exactly once, however many frames follow.
    EXPECT_EQ(failures, 1);
    EXPECT_FALSE(has("build"));
    EXPECT_FALSE(isTipOpen());

    platform::Phone::instance->packs = "play";
    load();
    frames(8);
    // Eight frames are too few to get past half from nothing, since fifteen are about half of a
    // whole download.
    EXPECT_GT(UIAssetBundleDownloadTip::instance->progress->value(), 0.5f) << "it goes on where it ended";
    frames(60);
    EXPECT_EQ(successes, 1);
    ASSERT_TRUE(has("build"));

    const std::string file = AppBundleAgent::GetAssetPath("build", "build");
    const std::string whole = *engine::files::read(file);
    // Half a file still exists but must not count as the pack. Loading then has to fetch it again
    // and restore the same bytes.
    engine::files::write(file, whole.substr(0, whole.size() / 2));
    EXPECT_FALSE(has("build"));
    load();
    frames(60);
    EXPECT_EQ(successes, 2);
    EXPECT_EQ(engine::files::read(file), whole);
}

TEST_F(PacksTest, ClosingTheTipCancelsTheDownload) {
    int failures = 0;
    const auto routine = AppBundleAgent::LoadAssetBundle<SceneObject>(
        &host(), "player2", "player2", true, true, [](const auto&) { FAIL(); }, [&] { ++failures; });
    frames(15);
    UIAssetBundleDownloadTip::instance->OnClickClose();
    // Closing stops the routine at once, and the failure callback still runs, once. The frames
    // that follow show that the download doesn't finish unseen.
    EXPECT_FALSE(routine.isRunning());
    frames(60);
    EXPECT_EQ(failures, 1);
    EXPECT_FALSE(isTipOpen());
    EXPECT_FALSE(has("player2"));
}

TEST_F(PacksTest, AFailureEndsTheWholeList) {
    std::string loaded;
    int failures = 0;
    const std::vector<std::string> packs{"player4", "player5", "player6"};
    const auto routine = AppBundleAgent::LoadAssetBundles<SceneObject>(
        &host(), packs, packs, true, false,
        [&](const std::string& pack, const auto&) {
            loaded += pack;
            // One pack of three is done, so the common progress stands at a third.
            EXPECT_NEAR(UIAssetBundleDownloadTip::instance->progress->value(), 0.33f, 0.02f);
            // From here on the phone fails, so the second pack ends the list and the third is
            // never loaded.
            platform::Phone::instance->packs = "fail";
        },
        [&] { ++failures; });
    frames(200);
    EXPECT_EQ(loaded, "player4");
    EXPECT_EQ(failures, 1);
    EXPECT_FALSE(routine.isRunning());
    EXPECT_FALSE(has("player6"));
    EXPECT_FALSE(isTipOpen());
}

TEST_F(PacksTest, AreAllThereElsewhere) {
    for (const char* build : {"gp", "domestic", "ios"}) {
        engine::useProfile(build);
        // The flag is set by hand to match each profile, as the fixture had switched it off.
        DataController::instance->isAllResourcePackage = GameHelper::IsGP();
        EXPECT_TRUE(has("build")) << build;
        bool isCalled = false;
        AppBundleAgent::LoadAssetBundle<SceneObject>(
            &host(), "build", "build", true, true, [&](const auto&) { isCalled = true; }, [] { FAIL(); });
        frames(3);
        // The pack counts as present in all three profiles, but only in "gp" does the load call
        // back with success. In the others neither callback runs within these frames.
        EXPECT_EQ(isCalled, GameHelper::IsGP()) << build;
        EXPECT_FALSE(isTipOpen());
    }
}

// The game takes each template in a pack for a whole thing: parts of buildings lie elsewhere.
TEST_F(PacksTest, TheStoresPacksOpenWithoutAWord) {
    // Static, because the log callback captures nothing and has to reach it by name.
    static std::string errors;
    engine::subscribeLog(nullptr, [](void*, std::string_view text, std::string_view, engine::LogKind kind) {
        if (kind == engine::LogKind::Error) errors += engine::str(text, '\n');
    });
    const std::string folder = engine::files::contentFolder() + "/Packs/";
    size_t templates = 0;
    for (const std::string& name : engine::files::list(folder))
        if (name.ends_with(".pack")) templates += engine::Pack::open(folder + name)->loadTemplates().size();
    // Without this an empty folder would pass, as no pack would be opened and no error logged.
    EXPECT_GT(templates, 0u);
    EXPECT_EQ(errors, "");
}
