/*
 * Runs ads through the simulated phone's own services, with no test code answering in their place.
 * Stepped timers and frames are moved on together by each test's pass(), so half a minute of
 * waiting takes no real time. The Phone component must exist before an ad is asked for, and its
 * ads field selects how the service behaves: it plays, fails, comes late or never answers. The
 * tests follow the callback and the payment, the order of the pages on the screen, and a banner
 * hidden before it arrives.
 */
#include "game/core/tables/item_manager.h"
#include "game/sdk/ads/ad_helper.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/sdk/wqzsdk.h"
#include "platform/phone.h"
#include "platform/test_ad.h"
#include "tests/game/sdk/platform_test.h"

#include "engine/base/text.h"
#include "engine/base/timer.h"
#include "engine/input/input.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"
#include "engine/ui/canvas.h"

using namespace game;
using engine::SceneObject;

// The whole way, with the clip that the phone's services play.
TEST_F(PlatformTest, OnlyAVideoWatchedToItsEndPays) {
    // Closing after 6 seconds still pays and after 2 it doesn't, so the clip counts as watched
    // somewhere in between. "never" expects an empty answer: the callback isn't called at all.
    const struct {
        const char* ads;
        int closedAfter; // seconds; 0: the player waits
        const char* answer;
    } cases[] = {{"play", 6, "True"},  {"play", 2, "False"}, {"play", 0, "True"},
                 {"fail", 0, "False"}, {"late", 0, "True"},  {"never", 0, ""}};
    engine::useSteppedTimers();
    // Moves timers and frames by the same tenth of a second, so neither runs ahead of the other.
    // pass(0.1f) is exactly one step.
    const auto pass = [](float seconds) {
        for (float time = 0; time < seconds; time += 0.1f) {
            engine::advanceTimers(0.1);
            engine::frame::advance(0.1f);
        }
    };
    SceneObject::create("Items").add<ItemManager>();
    SceneObject::create("Phone").add<platform::Phone>();
    WQZSDK::Init();
    pass(3);
    int32_t plays = 0;
    for (const auto& [ads, closedAfter, answer] : cases) {
        platform::Phone::instance->ads = ads;
        // Read anew in each round, since earlier rounds may have paid.
        const int32_t before = ItemManager::instance->GetItem(ItemID::Diamond)->Count();
        std::string heard;
        UniversalVideoManager::PlayVideo(-4, 1, 10, [&](bool isWatched) { heard += engine::str(isWatched); });
        // No answer may come from within PlayVideo itself, not even for "fail".
        EXPECT_EQ(heard, "");
        EXPECT_EQ(static_cast<bool>(SceneObject::findComponent<platform::TestAd>()),
                  ads == std::string("play"))
            << "a second tap falls on it";
        if (closedAfter > 0) {
            pass(static_cast<float>(closedAfter));
            // The key goes down while the clip is open and must not reach the game as held. It is
            // released again before the clip is closed, so the next round starts without it.
            engine::input::feedKey(engine::Key::Escape, true);
            pass(0.1f);
            EXPECT_FALSE(engine::input::isHeld(engine::Key::Escape)) << "it is none of the game's business";
            engine::input::feedKey(engine::Key::Escape, false);
            SceneObject::findComponent<platform::TestAd>()->Close();
        }
        // Long enough for an unclosed clip to end and for the late one to come and play through.
        pass(30);
        const std::string name = engine::str(ads, " closed after ", closedAfter);
        EXPECT_EQ(heard, answer) << name;
        const bool isPaid = heard == "True";
        // Only paid rounds raise the day's count for position -4. It goes 1, 1, 2, 2, 3, 3 over
        // the six cases.
        plays += isPaid;
        EXPECT_EQ(ItemManager::instance->GetItem(ItemID::Diamond)->Count(), before + (isPaid ? 10 : 0))
            << name;
        EXPECT_EQ(AdHelper::GetAdPlayedTimesToDayAtPosition(-4), plays) << name;
    }
}

TEST_F(PlatformTest, AClipLiesOverABannerThatComesLater) {
    // Clones the page and reads the order of the camera that its canvas draws with; the higher
    // order lies on top, whichever page was opened first.
    const auto order = [](const char* path) {
        const SceneObject& page = engine::clone(*engine::resources::loadTemplate(path));
        return page.get<engine::Canvas>()->camera->order;
    };
    const float clip = order("Platform/TestAd");
    EXPECT_GT(clip, order("Platform/TestBanner"));
}

TEST_F(PlatformTest, ABannerThatWasHiddenMeanwhileDoesntCome) {
    constexpr char service[] = "com.vodur.id.sdks.AdAPIV2";
    const auto pass = [](float seconds) {
        for (; seconds > 0; seconds -= 0.1f) {
            engine::advanceTimers(0.1);
            engine::frame::advance(0.1f);
        }
    };
    // Asks the service for banner b1 directly, past UniversalVideoManager, and gives it a second
    // to appear.
    const auto ask = [&] {
        engine::bridge::call(service, "ShowAd", 1, std::string(R"({"unit":"b1","revert":{"pool":2}})"));
        pass(1);
    };
    const auto isShown = [&] { return engine::bridge::call(service, "isBannerShown").toBool(); };
    engine::useSteppedTimers();
    SceneObject::create("Phone").add<platform::Phone>();
    ask();
    EXPECT_TRUE(isShown());
    engine::bridge::call(service, "hideBanner");
    platform::Phone::instance->ads = "late";
    ask();
    // The late banner is still on its way at this point. Hiding must cancel the pending request
    // too, or the banner would turn up during the 30 seconds that follow.
    engine::bridge::call(service, "hideBanner");
    pass(30);
    EXPECT_FALSE(isShown());
}
